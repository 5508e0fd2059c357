namespace Game;

// The country panel: lists of countries and organizations, diplomacy, government.
partial class GamePlayScr
{
    /// <param name="_Mode">"-" stops the action last started so; "+" runs beside it.</param>
    /// <param name="_WhatAction">"dio set accepted", "dio set rejected", "dio set sent", "ctl ctr set both", "orl set" ...</param>
    public void CRN_P_Do_Actions(string _Mode, string _WhatAction, int _HelpInt_A = -1, int _HelpInt_B = -1) { }

    public void CRN_P_DIO_M1_Do_Refresh_MajorButtons() { }
}
