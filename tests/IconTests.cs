/*
 * Checks the pictures of the game from three sides: the tables that list them, the sources that
 * name them and the panels that show them. The names from icon-names.tsv and the fields of Icons
 * are gathered once and shared by the tests. Some tests compare these lists, measure outlines or
 * search the sources for unknown names. Two others draw sheets to be looked at, and the last one
 * opens a game and changes its age to see which pictures the catalogue takes.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

public sealed class IconTests
{
    static readonly string assets = Art.Folder();
    /// <summary>
    /// Static fields are set in the order they stand in, so this must come after assets. A line
    /// needs at least one character, for its first one tells whether it is a remark.
    /// </summary>
    static readonly string[] names = [.. File.ReadLines(Path.Combine(assets, "icon-names.tsv")).Where(line => line[0] != '#').Select(line => line.Split('\t')[0])];

    /// <summary>Every field that holds a picture's name, lists included.</summary>
    static readonly string[] fields = [.. typeof(Icons).GetFields(BindingFlags.Static | BindingFlags.Public)
        .SelectMany(field => field.GetValue(null) as string[] ?? [field.GetValue(null) as string ?? ""])];

    [Fact]
    public void EveryPictureOfTheGameHasItsLineAndNoneIsNamedTwice()
    {
        // Distinct drops repeated names, so a name that stands twice makes the numbers differ.
        Assert.Equal(names.Length, names.Distinct().Count());
        // Sorted, the two lists are equal when they hold the same names equally often. Names
        // without G_ have no field and are left out.
        Assert.Equal(fields.Order(), names.Where(name => name.StartsWith("G_", StringComparison.Ordinal)).Order());
    }

    [Fact]
    public void EveryLineHasAnOutlineThatFillsItsSquareAndAColour()
    {
        var art = new Art(assets);
        foreach (string name in names)
        {
            var (path, extent) = art.Icon(name);
            bool isEmpty = art.Drawn(name) == "own:nothing";
            // The longer side must exceed a third of the square, so a thin, long picture passes.
            // The picture that is meant to be empty is excused from this alone.
            Assert.True(isEmpty || Math.Max(path.TightBounds.Width, path.TightBounds.Height) > extent / 3, name);
            // A twentieth of the square may stick out on each side: with an extent of 100, from -5
            // to 105.
            Assert.True(SKRect.Create(-extent / 20, -extent / 20, extent * 1.1f, extent * 1.1f).Contains(path.TightBounds), name);
            // Besides a colour that Skia can parse, the cell may be empty or say "bright".
            Assert.True(art.ColorOf(name) is "" or "bright" || SKColor.TryParse(art.ColorOf(name), out _), name);
        }
    }

    /// <summary>A wrong one would be noticed only by who opens its window. Code and tables say "ph:x-bold", tables also G_Ico_Gold.</summary>
    [Fact]
    public void EveryIconThatIsNamedExists()
    {
        string root = Path.GetDirectoryName(assets)!;
        // A name is known if it begins a line in either table.
        var known = File.ReadLines(Path.Combine(assets, "icons.tsv")).Select(line => line.Split('\t')[0]).Concat(names).ToHashSet();
        string[] sources = [.. new[] { "*.cs", "*.txt" }.SelectMany(kind => Directory.GetFiles(Path.Combine(root, "src"), kind, SearchOption.AllDirectories))];
        foreach (string path in sources.Append(Path.Combine(assets, "icon-names.tsv")))
        {
            var file = new DataFile(Path.GetRelativePath(root, path), File.ReadLines(path));
            // The lookahead refuses a name that goes on with a hyphen, so a beginning like
            // "ph:x-", to which code adds the rest, isn't taken for a name. Names with G_ are
            // sought in .txt files alone, with an index such as [2] if there is one.
            var icon = new Regex(@"\b(gi|ph|own|cloth):(\w+-)*\w+(?![\w-])" + (path.EndsWith(".txt", StringComparison.Ordinal) ? @"|\bG_\w+(\[\d\])?" : ""));
            foreach (var line in file.Lines)
                foreach (string name in line.Cells.SelectMany(cell => icon.Matches(cell)).Select(match => match.Value).Where(name => !known.Contains(name)))
                    file.Wrong(line, $"there is no icon {name}");
            // Called once the file has been gone through, so that its unknown names have all been
            // noted by then.
            file.Check();
        }
    }

    /// <summary>All of them in their own colours, in build/pictures/icons.png.</summary>
    [Fact]
    public void EveryPictureIsDrawn()
    {
        using var stage = new TestStage();
        var sheet = new Scene();
        sheet.Add(new Image { Color = new Theme().Panel }.Size(800, 450));
        // Eighteen columns of 44 make 792, which fits the width of 800.
        const int Row = 18, Step = 44;
        for (int i = 0; i < names.Length; i++)
        {
            // Whole division gives the row, the remainder the column, and the half puts the
            // picture in the middle of its cell. Number 19 is in column 1 of row 1: x = -334, y =
            // 190.5.
            float x = -400 + Step * (i % Row + .5f), y = 225 - 23 * (i / Row + .5f);
            sheet.Add(new Image(names[i]).Size(14, 14).At(x, y + 4));
            sheet.Add(new Label(TextStyle.Caption, Align.Center) { Text = names[i].Replace("G_Ico_", "") }.Size(Step - 1, 7).At(x, y - 7));
        }
        // Three pixels for each unit of the 800 × 450 scene.
        stage.Picture(sheet, "icons", 2400, 1350);
    }

    /// <summary>What an army wears and carries in each age, as large as on a screen: build/pictures/ages.png.</summary>
    [Fact]
    public void TheAgesAreDrawn()
    {
        using var stage = new TestStage();
        var sheet = new Scene();
        sheet.Add(new Image { Color = new Theme().Panel }.Size(800, 450));
        // One row for each age, the newest first. The loop below relies on the order within a row:
        // troops, then their colours, then everything that is drawn small. The two oldest ages
        // have no missiles or planes.
        string[][][] ages =
        [
            [Icons.G_Ico_Troops_Modern, Icons.G_Ico_Troops_Color_Modern, Icons.G_Ico_Troops_Titles_Modern, Icons.G_Ico_Buildings_Modern, Icons.G_Ico_Missiles_Modern, Icons.G_Ico_Planes_Modern],
            [Icons.G_Ico_Troops_WW2, Icons.G_Ico_Troops_Color_WW2, Icons.G_Ico_Troops_Titles_WW2, Icons.G_Ico_Buildings_WW2, Icons.G_Ico_Missiles_WW2, Icons.G_Ico_Planes_WW2],
            [Icons.G_Ico_Troops_WW1, Icons.G_Ico_Troops_Color_WW1, Icons.G_Ico_Troops_Titles_WW1, Icons.G_Ico_Buildings_WW1],
            [Icons.G_Ico_Troops_1800, Icons.G_Ico_Troops_Color_1800, Icons.G_Ico_Troops_Titles_1800, Icons.G_Ico_Buildings_1800],
        ];
        for (int age = 0; age < 4; age++)
        {
            float y = 165 - 110 * age, x = -370;
            // The tinted colour and the troop share a place, the colour added first. After seven
            // steps x is -6, and the small pictures go on from there.
            for (int i = 0; i < 7; i++, x += 52)
                sheet.Add([new Image(ages[age][1][i]) { Color = Color.Hex(0xC4687A) }.Size(49, 50).At(x, y), new Image(ages[age][0][i]).Size(30, 30).At(x, y)]);
            // What is prepended last comes first, so the general stands before the admiral and
            // both before the lists.
            foreach (string picture in ages[age][2..].SelectMany(list => list).Prepend(Icons.G_Ico_Map_Admirals_ico_AllAges[age]).Prepend(Icons.G_Ico_Map_Generals_ico_AllAges[age]))
            {
                sheet.Add(new Image(picture).Size(19, 19).At(x - 12, y));
                sheet.Add(new Image(picture).Size(9, 9).At(x - 12, y - 22));
                x += 20;
            }
        }
        string[] moves =
        [
            Icons.G_Move_Walk, Icons.G_Move_Rail, Icons.G_Move_Parachute, Icons.G_Move_Swim, Icons.G_Move_Swap, Icons.G_Move_Talk,
            Icons.G_Move_Attack, Icons.G_Move_Colonise, Icons.G_Move_Strike, Icons.G_Move_Rebase, Icons.G_Move_Deoccupy,
        ];
        // The same eleven pictures twice, 30 apart: plain and round from -370 on, as buttons from
        // 20 on.
        for (int i = 0; i < moves.Length; i++)
            sheet.Add([new Image(moves[i]) { Round = true }.Size(16, 16).At(-370 + 30 * i, -210), new Button("", moves[i], Look.Tile).Size(26, 26).At(20 + 30 * i, -210)]);
        stage.Picture(sheet, "ages");
    }

    [Fact]
    public void PanelsAndArmiesWearTheLookOfTheirAge()
    {
        using var stage = new TestStage();
        var game = GamePlayScr.Open(stage.Stage, map: 0, new Dice(1));
        // Gathers pictures over all four ages. Add returns false for one that is already there,
        // which makes the assertion in the loop fail.
        var seen = new HashSet<string>();
        foreach (int age in new[] { 0, 1, 2, 3 })
        {
            game.World.Game_Do_Set_Age(age);
            Assert.Equal(age == 0, game.CataloguePanel.CH_P_M_AM_ADD_Buttons_GOB.Shown);
            // Nothing is left over from another age, and nothing is shown that isn't on offer.
            Assert.True(seen.Add(game.CataloguePanel.G_Ico_Map_General_ico_Selected)
                && seen.Add(game.CataloguePanel.CH_P_M_HT_Troop_ICOs[6].Picture) && seen.Add(game.CataloguePanel.CH_P_M_HT_Uniform_CLRs[0].Picture));
            Assert.Equal(AgeRules.WordsOfUpgrades(age).Count(), game.CataloguePanel.CH_P_M_AddUpgrades_IMGs.Count(card => card.Shown));
        }
        // The loop has left the game in age 3, and the expectations from here to the next change
        // of age hold for that one.
        Assert.Equal([Icons.G_Ico_Upgrade_Barrack, Icons.G_Ico_Upgrade_Wall, Icons.G_Ico_Upgrade_Fort, Icons.G_Ico_Upgrade_Garrison, Icons.G_Ico_Upgrade_Port],
            game.CataloguePanel.CH_P_M_AddUpgrades_ICOs[..5].Select(icon => icon.Picture));
        Assert.Equal("", game.CataloguePanel.CH_P_M_AddUpgrades_Mini_ICOs[5]);
        Assert.Equal(("+ 75", "2 600"), (game.CataloguePanel.CH_P_M_BuildBuildings_Buildings_Profit_1_TXTs[5].Text, game.CataloguePanel.CH_P_M_AM_Missiles_Price_1_TXTs[5].Text));
        // Age 1 is the one whose pictures end in WW2.
        game.World.Game_Do_Set_Age(1);
        Assert.Equal((Icons.G_Ico_Upgrade_Missiles_WW2, Icons.G_Ico_UpgradeMini_Missiles_WW2), game.CataloguePanel.PicturesOfUpgrade('m'));
    }
}
