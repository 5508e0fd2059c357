/*
 * Connects the buttons of the two country cards with what they do. A flag's handler takes the
 * pressed id from its card and gives it back to ShowMet, while the button that leads on goes
 * through LeadOn to an organization's tab or through GoTo to the talks. Both write the chosen id
 * down before they open a page, because opening refreshes it at once.
 */
using Engine;

namespace Game;

// What a press on a card does: flags show whose they are, and one button leads on to him.
partial class CountryPanel
{
    [Button("uui country circle a")] void OwnFlag() => OwnCard.ShowMet(OwnCard.TakeFlag(isOrganization: false), isOrganization: false);
    [Button("uui country circle b")] void OtherFlag() => OtherCard.ShowMet(OtherCard.TakeFlag(isOrganization: false), isOrganization: false);
    [Button("ctl ctr circle button organization a")] void OwnOrganization() => OwnCard.ShowMet(OwnCard.TakeFlag(isOrganization: true), isOrganization: true);
    [Button("ctl ctr circle button organization b")] void OtherOrganization() => OtherCard.ShowMet(OtherCard.TakeFlag(isOrganization: true), isOrganization: true);
    /// <summary>
    /// The suzerain is looked up at the press. Show hides this button from a country without one; a
    /// -1 would merely bring the statistics back.
    /// </summary>
    [Button("ctl ctr circle button owner a")] void OwnOverlord() => OwnCard.ShowMet(World.Ctrs_Is_VassalOf[OwnCard.Country], isOrganization: false);
    [Button("ctl ctr circle button owner b")] void OtherOverlord() => OtherCard.ShowMet(World.Ctrs_Is_VassalOf[OtherCard.Country], isOrganization: false);
    [Button("ctl ctr negotiations close a")] void OwnBack() => OwnCard.ShowMet(-1, isOrganization: false);
    [Button("ctl ctr negotiations close b")] void OtherBack() => OtherCard.ShowMet(-1, isOrganization: false);
    [Button("ctl ctr negotiations start a")] void OwnLeadsOn() => LeadOn(OwnCard);
    [Button("ctl ctr negotiations start b")] void OtherLeadsOn() => LeadOn(OtherCard);
    /// <summary>
    /// The card on the left keeps this button hidden, as CountryCard.Show asks for side "b".
    /// </summary>
    [Button("ctl ctr go to country a", OnlyCode = true)] void GoToOwn() => GoTo(OwnCard.Country);
    [Button("ctl ctr go to country b")] void GoToOther() => GoTo(OtherCard.Country);

    /// <summary>The organization that its tab opens with.</summary>
    public int Scene_SelectedOrganization_A_ID_Currenting { get; set; } = -1;

    void LeadOn(CountryCard card)
    {
        if (!card.MetIsOrganization)
        {
            GoTo(card.Met);
            return;
        }
        Scene_SelectedOrganization_A_ID_Currenting = card.Met;
        ShowTab(2);
    }

    /// <summary>To the own country, or to the talks with another one.</summary>
    public void GoTo(int country)
    {
        if (country == Own)
        {
            ShowTab(0);
            return;
        }
        // Must come before Show, whose refresh fills the other card from this number. The page is
        // opened directly, since ShowTab would reset the number to -1 if the panel were closed.
        World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting = country;
        Show<NegotiationsPage>();
    }
}
