using Engine;

namespace Game;

// Actions that rules and panels start by their text.
partial class World
{
    ActionEntry ActionsOfTheGame => field ??= new(Scene.Tasks, MUI_P_Do_Actions_IE);

    /// <param name="_Mode">"-" stops the one that was last started so; "+" runs beside the others.</param>
    public void MUI_P_Do_Actions(string _Mode, string _WhatAction, int _HelpInt_A = -1, int _HelpInt_B = -1) =>
        ActionsOfTheGame.Do(_Mode, _WhatAction, _HelpInt_A, _HelpInt_B);

    /// <summary>Builds the action without starting it, for who wants to wait for it.</summary>
    public IEnumerator<Wait> MUI_P_Do_Actions_IE(string _WhatAction, int _HelpInt_A, int _HelpInt_B)
    {
        if (_WhatAction == "trn p turn complete scroll") return LetCountriesPlay(_HelpInt_A);
        return AtOnce(_WhatAction, _HelpInt_A, _HelpInt_B);
    }

    IEnumerator<Wait> AtOnce(string action, int a, int b)
    {
        if (action == "mui refresh main bar") Scene.MainScreen.RefreshMainBar(a);
        if (action == "mui refresh events") Scene.EventsBar.RefreshEventsBar(a);
        if (action.StartsWith("uui ", StringComparison.Ordinal)) Scene.MapView.ColorSmallMap(action, a, b);
        yield break;
    }
}
