using Engine;

namespace Game;

// The country panel: lists of countries and organizations, diplomacy, government.
partial class GamePlayScr
{
    static readonly HashSet<string> countryPages = ["mtb", "ttl", "ctl", "gvm", "nwl", "nwm", "orl", "orm", "dio", "dil", "mpl", "mpm", "mpb", "mpg"];

    /// <summary>What its controls send. A press here stops what still runs in this panel, and nothing else of the game.</summary>
    ButtonEntry<ButtonRun> CRN_P_Buttons => field ??= Entry(Click);

    protected override ButtonEntry<ButtonRun> EntryOf(string name) => countryPages.Contains(PanelOf(name)) ? CRN_P_Buttons : Buttons;

    /// <param name="_Mode">"-" stops the action last started so; "+" runs beside it.</param>
    /// <param name="_WhatAction">"dio set accepted", "dio set rejected", "dio set sent", "ctl ctr set both", "orl set" ...</param>
    public void CRN_P_Do_Actions(string _Mode, string _WhatAction, int _HelpInt_A = -1, int _HelpInt_B = -1) { }

    public void CRN_P_DIO_M1_Do_Refresh_MajorButtons() { }
}
