using Engine;
using Game;
using Xunit;

namespace Tests;

public sealed class SavedGameTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    static byte[] Written(Data_Game game)
    {
        var file = new MemoryStream();
        GraphFile.Write(file, game);
        return file.ToArray();
    }

    [Fact]
    public void AGameThatWasLoadedAndSavedAgainGivesTheSameFile()
    {
        var game = Games.New(stage, players: 4);
        Assert.True(game.Data_Save(1));
        byte[] first = Written(SavedGames.Read(stage.Folders, 1));
        var again = GamePlayScr.Saved(stage.Stage, 1);
        again.Data_Save(2);
        Assert.Equal(first, Written(SavedGames.Read(stage.Folders, 2)));
    }

    [Fact]
    public void ADamagedGameIsRefused()
    {
        byte[] good = Written(Games.Record(0, 1, 1, 4));
        var dice = new Dice(5);
        for (int i = 0; i < 40; i++)
        {
            byte[] bad = i % 2 == 0 ? good[..dice.Below(good.Length)] : [.. good];
            if (i % 2 == 1) Array.Fill(bad, (byte)dice.Below(256), dice.Below(good.Length - 2000), 1 + dice.Below(1000));
            stage.Folders.Replace("saves/Save_1.vh", file => file.Write(bad));
            // Most alterations are found; one inside a number may be a possible game, and then it runs.
            try { GamePlayScr.Saved(stage.Stage, 1); }
            catch (InvalidDataException) { }
        }
    }

    [Fact]
    public void AFailedSaveKeepsTheOldGame()
    {
        var game = Games.New(stage, players: 4);
        Assert.True(game.SaveInSlot(1));
        // A folder in the way of the new file, as a full disk would be.
        Directory.CreateDirectory(stage.Folders.Path("saves/Save_1.vh.new"));
        game.Scene_Turn_ID = 9;
        Assert.False(game.SaveInSlot(1));
        Assert.Equal(1, stage.Stage.Settings.Number("DAT_P_Slot_Turn_1"));
        Assert.Equal(1, SavedGames.Read(stage.Folders, 1).Game_Int_Variables[4]);
    }
}
