/*
 * Plays one long game through the commands that buttons send, and looks into the world after each
 * stage to see whether the diplomacy took effect. The stages build on each other: the organization
 * founded in the middle is the one that later declares war, and the news of that war is what the
 * end opens and reads. Where others must first agree, loops repeat an offer and call EndTurn until
 * the world shows the result or the evening is over.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>An evening of words: Poland buys an ally, threatens and has to fight, founds an organization, goes to war with it, and reads of it.</summary>
public sealed class StoryTests : IDisposable
{
    /// <summary>
    /// The last turn in which the loops try again. After it they give up, so a refusal ends in a
    /// failed assertion and not in an endless test.
    /// </summary>
    const int evening = 10;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    World World => game.World;

    public StoryTests() => game = Games.New(stage, map: 0, scenario: 0, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    int Country(string name) => Enumerable.Range(0, World.Scene_NumberOf_Countries).First(c => World.Country_Do_Return_Name(c) == name);

    /// <summary>
    /// Waits for the notice of the next turn, then opens the organizations again, where the loops
    /// go on pressing.
    /// </summary>
    void EndTurn()
    {
        game.Frame(() => game.Keyboard.Press(Key.Escape));
        game.Do("mui open trn p, eve button a, trn p button skip");
        game.Until(() => game.Panel<TurnNotice>().IsOpen);
        game.Do("act open/close, mui open organizations");
    }

    [Fact]
    public void AnAllianceAThreatAndAWarOfFriends()
    {
        int ukraine = Country("Ukraine"), belarus = Country("Belarus"), russia = Country("Russia");
        game.Do("mui open diplomacy, dil country: Ukraine, mpm negotiations, dio add an offer, dio offer button: Alliance, dio add an offer, dio offer button: Send gold");
        game.Keyboard.Type("500");
        game.Do("act m5 button a, dio send offer");
        Assert.True(World.Ctrs_Classes[poland].Octrs_Has_Alliance[ukraine]);

        game.Do("ttl back, dil country: Belarus, mpm negotiations, dio add an offer, dio offer button: Exchange regions");
        // The test for r >= 0 comes first, since a negative number would fail as an index.
        game.PressRegion(r => r >= 0 && World.LandReg_Owner_Currenting[r] == belarus);
        game.Do("act m10 button accept, dio ultimatum offer, act m9 button accept, dio require offer");
        Assert.True(World.Ctrs_Classes[belarus].Octrs_Has_War[poland]);

        game.Do("mtb 2, orl create organization");
        game.Keyboard.Type("Intermarium");
        game.Do("act m11 button accept");
        int o = Array.FindIndex(World.Org_Classes, organization => organization.Name == "Intermarium");
        // The founder is the first member, so two means that Lithuania has joined. A turn ends
        // only while it hasn't.
        while (World.Org_Classes[o].NumOf_Members < 2 && World.Scene_Turn_ID <= evening)
        {
            game.Do("orm m1 add offer button, orm m1 title button 1, orm offer invite, act m12 country: Lithuania, orm vote up 0");
            if (World.Org_Classes[o].NumOf_Members < 2) EndTurn();
        }
        // The kind of A is checked along with its ID, because a country can have the same number
        // as the organization.
        bool IsTold() => Enumerable.Range(0, World.Scene_NumberOf_News)
            .Any(n => World.News_Classes[n].Kind == NewsKind.War && World.News_Classes[n].A.Kind == Actor.Organization && World.News_Classes[n].A.ID == o);
        while (!IsTold() && World.Scene_Turn_ID <= evening)
        {
            // While an offer of war is still open no second one is made; the turn just ends.
            if (!World.Organization_Do_Check_If_Has_Offer_By_ID(o, Decision.War))
                game.Do("orm m1 add offer button, orm m1 title button 2, orm offer peace break, act m12 country: Russia, orm vote up 0");
            EndTurn();
        }
        Assert.True(World.Ctrs_Classes[poland].Octrs_Has_War[russia]);

        game.Do("mtb 1, nwl title button 1");
        // Rows are numbered before hidden ones are passed over, so a row's number stays the index
        // of its news and of its button.
        var war = Hand.All(game.Scene).OfType<Choice>().Where(row => row.Sends == "nwl news button").Index()
            .First(row => row.Item.ShownInTree && World.News_Classes[row.Index].A.ID == o && World.News_Classes[row.Index].A.Kind == Actor.Organization);
        game.Do($"nwl news button {war.Index}");
        stage.Picture(game, "story");
        Assert.Contains($"<b>Intermarium</b> declared war on <b>{World.Country_Do_Return_Name(russia)}</b>",
            Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));
    }
}
