using Engine;

namespace Game;

// What the player reads when a kind of troops can't be hired here, and the barracks that can be built for it at once.
partial class CataloguePanel
{
    public Question NoTechnology => With(G_Ico_Technologies, Heading.NoTechnology, Phrase.NoTechnology, Accept, GoToTechnologies) with { Title = TitleOfInformation };

    public Question NoBarrack(int troops)
    {
        bool canAdd = Game.RegionPanel.ControlsShown;
        var add = Yes(() => BuildBarrack(troops)) with { Icon = G_Ico_Gold, Words = Texts.Other_AddBarrack_S, Refusal = canAdd ? "" : Texts[Warning.OnlyOwnRegions] };
        string text = $"{Texts[Phrase.NoBarrack]}{Texts[Fact.Gold]}{World.PriceOfBarracks(Game.Selection.Shown, troops).Gold}";
        return About(Heading.NoBarrack, text, Accept, add) with { Picture = G_Ico_Upgrade_Barrack, Title = TitleOfInformation, Usual = canAdd ? 1 : 0 };
    }

    void BuildBarrack(int troops)
    {
        if (!Game.MainScreen.Tell(World.BuildBarracks(Own, Game.Selection.Shown, troops))) return;
        Stage.Speaker.Play(AUD_Upgrade_Added);
        RefreshPrices();
    }
}
