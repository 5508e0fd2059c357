/*
 * Checks the words of menu and game from two sides: as the word objects give them after a switch
 * of language, and as they lie in the text files. The objects fill gaps from other languages, so
 * what a language itself lacks can be seen only in the files, which Texts() reads into a
 * dictionary from place to text. Marks() reduces a text to the parts that a translation must keep.
 * Other tests hold the words against the tables of rules, the fonts and the age of the game. Each
 * test case has its own game, so a switch of language in one doesn't reach another.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>The words of both scenes, in every language.</summary>
public sealed class TextTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public TextTests() => game = GamePlayScr.Open(stage.Stage, map: 0, new Dice(1));
    public void Dispose() => stage.Dispose();

    // As players of these languages know them, with what a language takes from another one.
    [Theory]
    [InlineData("EN", "Accept", "Pause panel", "Republic", "Democratic", "Germany", "United Kingdom", "New game", "Clean map I")]
    [InlineData("RU", "Принять", "Пауза", "Республика", "Демократическая", "Германия", "Великобритания", "Новая игра", "Чистая карта I")]
    [InlineData("ES", "Aceptar", "Pausa", "República", "Democrática", "Alemania", "Reino Unido", "Nueva campaña", "Mapa limpio I")]
    [InlineData("DE", "Accept", "Pause panel", "Republic", "Democratic", "Germany", "United Kingdom", "Neues Spiel", "Temiz harita I")]
    [InlineData("PT", "Aceitar", "Pausa", "República", "Democrática", "Alemania", "Reino Unido", "Novo jogo", "Mapa limpo I")]
    [InlineData("PL", "Akceptuj", "Pauza", "República", "Demokratyczna", "Germany", "United Kingdom", "Nowa gra", "Czysta mapa I")]
    [InlineData("TR", "Kabul et", "Duraklatıldı", "Cumhuriyet", "Demokratik", "Germany", "United Kingdom", "Yeni oyun", "Temiz harita I")]
    [InlineData("AR", "Kabul et", "Duraklatıldı", "Cumhuriyet", "Demokratik", "Germany", "United Kingdom", "Yeni oyun", "Temiz harita I")]
    public void ASwitchSpeaksTheLanguageAndKeepsWhatItDoesNotWrite(string code, string accept, string pause, string republic, string democratic,
        string identity, string flag, string newGame, string scenario)
    {
        // Menu and game have separate word objects, and a switch of one doesn't reach the other,
        // so both are set in each round.
        var (menu, words) = (new LanguageMenuScr(), game.Texts);
        // Turkish goes first to leave something that can be kept. The German row therefore expects
        // "Temiz harita I" for the scenario, while its "Accept" comes from English.
        foreach (string language in new[] { "TR", code })
        {
            menu.Language_Do_Set(language);
            words.Language_Do_Set(language);
        }
        // The gender entry decides which list of adjectives is read: "f" takes the feminine forms,
        // anything else the neutral ones.
        var adjectives = words.Ideologies_All_gender_Ss[1] == "f" ? words.Ideologies_All_stic_female_Ss : words.Ideologies_All_stic_neutral_Ss;
        // The accepting word is expected twice because it is read from two places, by its name and
        // from the button that shows it.
        Assert.Equal([accept, accept, pause, republic, democratic, identity, flag, newGame, scenario],
        [
            words[CommonWord.Accept], words.STK_P_Buttons_BTs.Accept.Text, words.PAU_P_Title_T.Text, words.Governances_All_Ss[1], adjectives[1],
            words.CountriesIdentities_Name_Ss[0], words.UUI_Flag_Desc[0], menu[MenuWord.NewGame].Text, menu.Map_Scenarios_Official_Names[0][30],
        ]);
        // What a flag is searched by keeps the English names in each language and gets the local
        // one at the end, so for Spanish it ends in "/Reino Unido".
        Assert.Equal("uk/gb/united kingdom/great britain/british/britain/" + flag, words.UUI_Flag_Name[0]);
    }

    /// <summary>Whoever adds a text adds it in each of these; the others take what they have no words for from one of them.</summary>
    static readonly string[] complete = ["EN", "ES", "RU"];

    [Fact]
    public void ACompleteLanguageHasEveryTextAndKeepsItsTagsAndLines()
    {
        // English is the measure, so a text that only another language has isn't reported.
        var english = Texts("EN");
        foreach (string language in complete[1..])
        {
            var texts = Texts(language);
            // Places with "_stic_" hold the adjectives by gender, and a language may do without
            // some of them.
            Assert.Empty(english.Keys.Except(texts.Keys).Where(place => !place.Contains("_stic_")).Select(place => $"{language} lacks {place}"));
            // Only texts present in both are compared; the check before reports the missing ones.
            // Marks are sorted, so a translation may move a tag or placeholder within the
            // sentence, but not drop or add one.
            Assert.Empty(english.Where(text => texts.TryGetValue(text.Key, out string? other) && Marks(other) != Marks(text.Value))
                .Select(text => $"{language} {text.Key}: {Marks(texts[text.Key])} where English has {Marks(text.Value)}"));
        }
    }

    /// <summary>These speak the whole menu, and take names of countries and the like from another one.</summary>
    [Theory]
    [InlineData("PL")]
    [InlineData("PT")]
    [InlineData("TR")]
    public void ALanguageOfTheMenuHasAllThatMenuAndGameShare(string language) =>
        Assert.Empty(Texts("EN").Keys.Where(place => place.StartsWith("Both ", StringComparison.Ordinal)).Except(Texts(language).Keys));

    [Fact]
    public void EveryTextWithANameIsThereInEveryLanguage()
    {
        // Finds by reflection each indexer that takes a single enum, such as
        // menu[MenuWord.NewGame], and asks it for every name of that enum. A new enum name or
        // indexer is thus covered without a change here. The word objects are made anew for each
        // language, so none can hide a gap with words left from the language before.
        var missing =
            from language in Language.All
            from words in new SharedWords[] { new LanguageMenuScr(), new LanguageScr(game.World) }.Select(words => In(language.Code, words))
            from list in words.GetType().GetProperties()
            where list.GetIndexParameters() is [{ ParameterType.IsEnum: true }]
            from name in Enum.GetValues(list.GetIndexParameters()[0].ParameterType).Cast<object>()
            where Words(list.GetValue(words, [name])).Contains("")
            select $"{language.Code}: {name.GetType().Name}.{name}";
        Assert.Empty(missing);

        // Returns the object it was given, so that the switch fits into the query and comes before
        // any word is read.
        static SharedWords In(string language, SharedWords words)
        {
            words.Language_Do_Set(language);
            return words;
        }

        // Takes a named entry apart into its texts: a label gives one, a tuple those of all its
        // parts, however nested. A null becomes an empty text and so counts as missing, and one
        // empty part is enough to report the whole entry.
        static IEnumerable<string> Words(object? named) => named switch
        {
            Label label => [label.Text],
            ITuple several => Enumerable.Range(0, several.Length).SelectMany(i => Words(several[i])),
            _ => [$"{named}"],
        };
    }

    [Fact]
    public void WhatSeveralMapsShareHasOneNameInALanguage()
    {
        // Keys look like "Map0 [list] 5", so the second part is the list. English texts that are
        // equal within a list form a group across the maps, and the translations of a group must
        // all be the same.
        var english = Texts("EN").Where(text => text.Key.StartsWith("Map", StringComparison.Ordinal)).ToArray();
        foreach (string language in complete[1..])
        {
            var texts = Texts(language);
            // The lookup by key throws if the language lacks the text, so this relies on the
            // completeness that another test checks.
            Assert.Empty(english.GroupBy(text => (List: text.Key.Split(' ')[1], text.Value), text => texts[text.Key])
                .Where(names => names.Distinct().Count() > 1).Select(names => $"{language} {names.Key}: {string.Join(", ", names)}"));
        }
    }

    // Small headings are drawn in capitals, and only Turkish makes İ of i and I of ı.
    [Fact]
    public void SmallTurkishHeadingsAreWrittenInCapitals()
    {
        // Has to come before the two scenes are opened, since they take their language from this
        // setting.
        stage.Stage.Settings.Set("SET_P_Language", "TR");
        var menu = new MainMenuScr(stage.Stage);
        var other = GamePlayScr.Open(stage.Stage, map: 0, new Dice(1));
        var turkish = Texts("TR").Values.ToHashSet();
        foreach (var (scene, words) in ((SharedScr, SharedWords)[])[(menu, menu.Texts), (other, other.Texts)])
        {
            // Keeps only headings that the Turkish files write themselves; borrowed ones don't
            // follow Turkish spelling. The files have their texts in quotes, so the label's text
            // gets them too before it is looked up.
            string[] headings = [.. ControlFields.Of(words).Select(place => place.Control).OfType<Label>().Where(label => label.Style == TextStyle.Caption).Select(label => label.Text)
                .Where(text => turkish.Contains($"\"{text}\""))];
            // Without this, a filter that matches nothing would let the two checks below pass.
            Assert.NotEmpty(headings);
            Assert.DoesNotContain(headings, text => Markup.InCapitals(text, scene.Scene.DotsCapitals).Any(char.IsLower));
            Assert.DoesNotContain(headings, text => text.Count(letter => letter is 'i' or 'İ') != Markup.InCapitals(text, scene.Scene.DotsCapitals).Count(letter => letter == 'İ'));
        }
    }

    /// <summary>Tags, numbers of rules, line breaks, and the blank that a number follows; in news the places of the two names.</summary>
    static string Marks(string text) =>
        string.Join(' ', Regex.Matches(text, @"</?(b|color)[^>]*>|\{[^}]*\}|\\n|\\r|^"" | ""$|^""[12]| [12](?="")").Select(mark => mark.Value).Order(StringComparer.Ordinal));

    /// <summary>The files of a language as they lie in the program: each place with its scene and its text.</summary>
    static Dictionary<string, string> Texts(string language)
    {
        var texts = new Dictionary<string, string>();
        // The scene becomes the first part of each key, so equal places in two scenes stay apart.
        foreach (string scene in new[] { "Both", "Game", "Map0", "Map1", "Map2", "Menu", "Flags" })
            foreach (var file in DataFile.Below(typeof(Language), $"Texts/{language}/{scene}"))
            {
                // The heading in brackets that was read last. It starts empty in each file, so
                // none carries over from the file before.
                string list = "";
                foreach (string line in file.Lines.Select(line => line.Cells[0]))
                    if (line[0] == '[') list = line;
                    else if (line.Split(" = ", 2) is [var place, var words]) texts.Add($"{scene} {(char.IsDigit(place[0]) ? list : "")} {place}", words);
            }
        return texts;
    }

    [Fact]
    public void TheFontsHaveEveryLetter()
    {
        string[] fonts = Directory.GetFiles(Path.Combine(Art.Folder(), "fonts"), "*.ttf");
        // An empty folder would otherwise pass, as the loop would have nothing to check.
        Assert.NotEmpty(fonts);
        // The languages' own names are added because they are shown too. Blanks and control
        // characters need no picture and are left out.
        var letters = Language.All.SelectMany(language => Texts(language.Code).Values.Append(language.Name)).SelectMany(text => text).Where(letter => letter > ' ').ToHashSet();
        foreach (string font in fonts)
        {
            using var face = SKTypeface.FromFile(font);
            using var pen = new SKFont(face);
            // Glyph 0 is what a font gives for a letter it lacks. Each font is asked for all
            // letters, since any of them may have to write any language.
            Assert.DoesNotContain(letters, letter => pen.GetGlyph(letter) == 0);
            // The second argument of Range is a count, so this runs from 0x20 to 0x301F. Within
            // that, each letter that Own claims must be in the font.
            Assert.DoesNotContain(Enumerable.Range(' ', 0x3000), letter => SystemLetters.Own.Contains((char)letter) && pen.GetGlyph(letter) == 0);
        }
    }

    /// <summary>Where the system has a font for them; a bare machine has none.</summary>
    [Theory]
    [InlineData("Saqartvelo საქართველო")]
    [InlineData("Հայաստան")]
    [InlineData("中国 日本")]
    public void NamesInOtherScriptsAreWrittenWithTheSystemsFonts(string name)
    {
        var letters = new Letters(new Art(Art.Folder()));
        var font = letters.Font(TextStyle.Title, 1);
        var pieces = letters.Others.Pieces(name, font);
        // Joined again, the pieces must give the whole name: nothing lost, doubled or moved where
        // the font changes.
        Assert.Equal(name, string.Concat(pieces.Select(piece => piece.Text)));
        // Only pieces in another font are checked for their letters. Those left in the game's own
        // font may lack some, as happens where the system has no font for them.
        Assert.All(pieces.Where(piece => piece.Font != font), piece => Assert.DoesNotContain(piece.Text, letter => piece.Font.GetGlyph(letter) == 0));
        // Layout uses Width and drawing uses the pieces, so the two must agree but for rounding.
        Assert.Equal(letters.Width(name, TextStyle.Title), pieces.Sum(piece => piece.Font.MeasureText(piece.Text)), tolerance: .01f);
        // A widespread font that has the first two.
        if (File.Exists("/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf") && name[0] < 0x2000) Assert.Contains(pieces, piece => piece.Font != font);
    }

    // A country that is renamed in another language would forget its plans.
    [Fact]
    public void ACountryIsKnownByItsNameInEveryCompleteLanguage()
    {
        // Democratic Syria has no words; those of Britain, Wallachia and Greenland run together in places.
        int[] unknown = [70, 3, 138, 195];
        foreach (string language in complete)
        {
            game.Texts.Language_Do_Set(language);
            var (names, words) = (game.Texts.CountriesIdentities_Name_Ss, game.Texts.CountriesIdentities_Search_Ss);
            // A country passes when one of its search words, parted by slashes, occurs in its
            // name, both in small letters: "germany" is found in "Germany". Empty words are
            // skipped because each name contains them, and countries without a name aren't judged.
            Assert.Empty(from identity in Enumerable.Range(0, names.Length)
                         where names[identity] != "" && !unknown.Contains(identity)
                         where !words[identity].ToLowerInvariant().Split('/').Any(word => word != "" && names[identity].ToLowerInvariant().Contains(word))
                         select $"{language}: {names[identity]}");
        }
    }

    /// <summary>In English; the other complete languages have what English has. Whoever offers something new is told its line.</summary>
    [Fact]
    public void WhatTheTablesOfferHasWords()
    {
        var menu = new LanguageMenuScr();
        menu.Language_Do_Set("EN");
        var scenarios = DataFile.Beside(typeof(GamePlayScr), "scenarios.txt");
        foreach (var line in scenarios.Lines)
        {
            // The first two cells are the map and the scenario, and they serve directly as indexes
            // into the lists of names.
            int map = scenarios.Number(line, 0), scenario = scenarios.Number(line, 1);
            if (menu.Map_Scenarios_Official_Names[map][scenario] == "") scenarios.Wrong(line, "the scenario has no name");
            // IndexOf gives the first country without a name, so a line reports one at a time; -1
            // means that all have one.
            int country = Array.IndexOf(menu.MAP_Scenarios_Official_Countries_Names[map][scenario], "");
            if (country >= 0) scenarios.Wrong(line, $"its country {country} has no name");
        }
        scenarios.Check();

        var (words, ages) = (game.Texts, DataFile.Beside(typeof(World), "ages.txt"));
        for (int age = 0; age < 4; age++)
        {
            // The age is set before any word is read, because the same index can stand for
            // something else in another age.
            game.World.Game_Do_Set_Age(age);
            // Upgrades and buildings have no number in the table. Their index is their place among
            // the lines valid in this age, so the counting begins again with each age, and the
            // order of lines matters.
            int upgrades = 0, buildings = 0;
            foreach (var line in ages.Lines.Where(line => ages.Numbers(line, 1).Contains(age)))
            {
                // Technologies lie in threes: cells 12 and 0 give 3 * 12 + 0 = 36. For other kinds
                // the 0 isn't used.
                int technology = line.Cells[0] == "technology" ? 3 * ages.Number(line, 2) + ages.Number(line, 3) : 0;
                // Name and description belong to the same index, so the counter moves on only
                // after the second has been read. Kinds of line not listed here give no texts and
                // can't be reported.
                string[] texts = line.Cells[0] switch
                {
                    "upgrade" => [words.CH_P_M_AddUpgrades_Upgrades_Names[upgrades].Text, words.CH_P_M_AddUpgrades_Upgrades_Descriptions[upgrades++]],
                    "building" => [words.CH_P_M_BuildBuildings_Buildings_Names[buildings++].Text],
                    "technology" => [words.Technologies_Titles_Ss[technology], words.Technologies_Descriptions_Ss[technology]],
                    _ => [],
                };
                if (texts.Contains("")) ages.Wrong(line, $"the {line.Cells[0]} has no words in age {age}");
            }
        }
        ages.Check();
    }

    [Fact]
    public void EveryLanguageTellsTheNumbersOfTheRules()
    {
        var words = game.Texts;
        // The third cell names the state and the numbers begin at the fifth; in the prices the
        // name is first and the numbers follow at once.
        var changes = Numbers("ages.txt", line => line.Cells[0] is "governance" or "ideology", state: 2, first: 4);
        var prices = Numbers("prices.txt", _ => true, state: 0, first: 1);
        foreach (var language in Language.All)
        {
            words.Language_Do_Set(language.Code);
            var told = new Dictionary<string, string>
            {
                ["Trade"] = words.Dio_RejectedReason_Ss[(int)Objection.PriceOfTrade],
                ["Pact"] = words.Dio_RejectedReason_Ss[(int)Objection.PriceOfPact],
                ["Passage"] = words.Dio_RejectedReason_Ss[(int)Objection.PriceOfPassage],
                ["AnyRegion"] = words.Dio_RejectedReason_Ss[(int)Objection.PriceOfRegion],
                ["AnyRegionForAlly"] = words.Dio_RejectedReason_Ss[(int)Objection.PriceOfRegionForAlly],
            };
            // Both sides are sequences, so a text must tell the same numbers in the same order as
            // the table. A state that the table lacks gives an empty sequence, and its text may
            // then contain no number at all.
            foreach (var (price, text) in told) Assert.Equal(prices[price], In(text));
            foreach (var governance in Enum.GetValues<GovernanceType>()) Assert.Equal(changes[$"{governance}"], In(words.Governances_All_Descriptions_Ss[(int)governance]));
            foreach (var ideology in new[] { IdeologyType.Democracy, IdeologyType.Liberalism }) Assert.Equal(changes[$"{ideology}"], In(words.Ideologies_All_Descriptions_Ss[(int)ideology]));
            Assert.Equal([World.EnoughFor(CountryGoalType.FormingCountry)], In(words.Other_GoalCanBeCompleted_at_80_conquered_S));
            Assert.Equal([World.EnoughFor(CountryGoalType.LiberatingCountry)], In(words.Other_GoalCanBeCompleted_at_80_controlled_S));
            Assert.Equal([World.EnoughFor(CountryGoalType.IdeologicalExpansion)], In(words.Other_GoalIdeologyCanBeCompleted_at_80_S));
        }

        // Signs are dropped, because In() reads only digits and a text may say in words whether
        // something rises or falls.
        static ILookup<string, int> Numbers(string table, Func<DataLine, bool> counts, int state, int first) => DataFile.Beside(typeof(World), table).Lines.Where(counts)
            .SelectMany(line => line.Cells[first..].Select(cell => (State: line.Cells[state], Number: Math.Abs(int.Parse(cell))))).ToLookup(line => line.State, line => line.Number);

        // A blank before three digits counts as parting thousands, so "1 500" is read as 1500 and
        // not as two numbers.
        static IEnumerable<int> In(string text) => Regex.Matches(text, @"\d+( \d{3})*").Select(number => int.Parse(number.Value.Replace(" ", "")));
    }

    [Theory]
    [InlineData("AR")]
    [InlineData("DE")]
    [InlineData("XX")]
    public void TheFirstLanguageLeavesNothingBlank(string code)
    {
        // A new object has no earlier language to keep words from, unlike in the test that sets
        // Turkish first. What the code doesn't write must therefore come from English, also for
        // XX.
        var menu = new LanguageMenuScr();
        menu.Language_Do_Set(code);
        Assert.Equal(("United Kingdom", "Not set country", "Russian Tsardom"), (menu.MAP_Scenarios_Official_Countries_Names[0][1][0],
            menu.MAP_Scenarios_Official_Countries_Names[0][1][119], menu.MAP_Scenarios_Official_Organizations_Names[0][8][10]));
    }

    [Theory]
    [InlineData("EN", "Socialistic\nRepublic", "Neutral\nCountry", "st nd rd th th th st")]
    [InlineData("RU", "Социалистическая\nРеспублика", "Нейтральная\nстрана", "-й -й -й -й -й -й -й")]
    [InlineData("ES", "República\nSocialista", "País\nneutral", "º º º º º º º")]
    [InlineData("TR", "Sosyalist\nCumhuriyet", "Neutral\nCountry", "th th th th th th th")]
    public void WordsArePutTogetherAsTheLanguageDoes(string code, string course, string neutral, string endings)
    {
        // The scene takes its language when it is opened, so the setting comes first and the game
        // made by the constructor isn't used here.
        stage.Stage.Settings.Set("SET_P_Language", code);
        var spoken = GamePlayScr.Open(stage.Stage, map: 0, new Dice(1));
        // The order of the words is the language's own: the same two numbers give "Socialistic"
        // before "Republic" in English, but "República" before "Socialista" in Spanish.
        Assert.Equal((course, neutral), (spoken.Texts.PoliticalCourse(3, 1), spoken.Texts.PoliticalCourse(0, 0)));
        // English goes by the last digit, so 21 and 101 end in "st", but 11 and 13 in "th". The
        // other rows have one ending for all numbers.
        Assert.Equal(endings, string.Join(' ', new[] { 21, 2, 3, 4, 11, 13, 101 }.Select(spoken.Texts.String_Do_Return_Th_For_Number)));
    }

    [Fact]
    public void TheAgeDecidesWhichTroopsAndUpgradesAreOnOffer()
    {
        var words = game.Texts;
        // Index 36 is the first of the troops, whose titles come from list A now and from list C
        // in age 3.
        Assert.Equal((words.Technologies_Titles_L_Troops_A_Ss[0], "Missiles"), (words.Technologies_Titles_Ss[36], words.CH_P_M_AddUpgrades_Upgrades_Names[5].Text));
        game.World.ARC_P_ID_Of_Age = 3;
        // Called after the age is set, since it fills the lists by the age it finds. The places
        // shift as well: "Missiles" was read at 5, "Wall" is read at 1.
        words.Language_Do_CorrectForAge();
        Assert.Equal((words.Technologies_Titles_L_Troops_C_Ss[0], "Wall"), (words.Technologies_Titles_Ss[36], words.CH_P_M_AddUpgrades_Upgrades_Names[1].Text));
        Assert.Equal("<b><color=#54a650>Ural:</color></b> ", words.ColoredWords_MapZones_Ss[0]);
    }
}
