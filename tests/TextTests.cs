using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The words of both scenes, in every language.</summary>
public sealed class TextTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public TextTests() => game = GamePlayScr.Open(stage.Stage, map: 0, new Dice(1));
    public void Dispose() => stage.Dispose();

    [Fact]
    public void EveryLanguageCanBeSwitchedOnInBothScenes()
    {
        var menu = new MainMenuScr(stage.Stage);
        foreach (var language in Language.All)
        {
            menu.Texts.Language_Do_Set(language.Code);
            game.Texts.Language_Do_Set(language.Code);
            Assert.All([menu.Texts.CommodWords_Ss[0], game.Texts.PAU_P_Title_T.Text, game.Texts.Phrases_Ss[13]], Assert.NotEmpty);
        }
    }

    [Theory]
    [InlineData("AR")]
    [InlineData("DE")]
    [InlineData("XX")]
    public void TheFirstLanguageLeavesNothingBlank(string code)
    {
        var menu = new LanguageMenuScr();
        menu.Language_Do_Set(code);
        Assert.Equal(("United Kingdom", "Not set country", "Russian Tsardom"), (menu.MAP_Scenarios_Official_Countries_Names[0][1][0],
            menu.MAP_Scenarios_Official_Countries_Names[0][1][119], menu.MAP_Scenarios_Official_Organizations_Names[0][8][10]));
    }

    [Fact]
    public void TheAgeDecidesWhichTroopsAndUpgradesAreOnOffer()
    {
        var words = game.Texts;
        Assert.Equal((words.Technologies_Titles_L_Troops_A_Ss[0], "Missiles"), (words.Technologies_Titles_Ss[36], words.CH_P_M_AddUpgrades_Upgrades_Names[5].Text));
        game.ARC_P_ID_Of_Age = 3;
        words.Language_Do_CorrectForAge();
        Assert.Equal((words.Technologies_Titles_L_Troops_C_Ss[0], "Wall"), (words.Technologies_Titles_Ss[36], words.CH_P_M_AddUpgrades_Upgrades_Names[1].Text));
        Assert.Equal("<b><color=#54a650>Ural:</color></b> ", words.ColoredWords_MapZones_Ss[0]);
    }
}
