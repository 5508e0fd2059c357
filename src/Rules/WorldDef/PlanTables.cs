/*
 * Fills the country identities with plans from a text file whose lines build on each other: an
 * identity line opens a record, a path line adds a plan to it, and other lines are steps of the
 * latest plan. SetPlans keeps the open record from line to line and lets ReadStep make each step.
 * Names are looked up in tables that the constructor filled before, so SetPlans must run after
 * those reads.
 */
using Engine;

namespace Rules;

// The plans that the computer follows for a country, by who that is: plans-map0.txt and so on, where the words are explained.
partial class MapFacts
{
    void SetPlans()
    {
        var file = DataFile.Beside(typeof(MapFacts), $"plans-map{map}.txt");
        var identity = new CountryIdentity();
        file.Read(line =>
        {
            switch (line.Cells[0])
            {
                case "identity":
                    // One record serves all names on the line, so paths and steps read later reach
                    // each of these countries.
                    identity = new CountryIdentity();
                    foreach (string name in line.Cells[1..])
                    {
                        int place = file.Place(line, name, identityNames);
                        (IdnCtrs_IsSet[place], IdnCtrs_Classes[place]) = (true, identity);
                    }
                    break;
                case "path":
                    // Paths_Max is both the count and the next free place: the first path takes 0
                    // and leaves 1. There is room for 8.
                    var path = identity.Paths[identity.Paths_Max++];
                    foreach (int age in file.Numbers(line, 1)) path.AvaliableAges[age] = true;
                    if (line.Cells.Length > 2) path.PlannedRegions = Regions(file, line, 2);
                    if (line.Cells.Length > 3) file.Numbers(line, 3).CopyTo(path.PathTags, 0);
                    break;
                default:
                    // Needs a path line since the last identity line; otherwise the index is -1
                    // and throws.
                    int last = identity.Paths_Max - 1;
                    identity.Paths[last].Steps[identity.Paths_Steps_Max[last]++] = ReadStep(file, line);
                    break;
            }
        });
    }

    Step ReadStep(DataFile file, DataLine line)
    {
        string verb = line.Cells[0];
        // Options begin after the arguments: become has none, give and jump have two, the others
        // one.
        var options = ReadOptions(file, line, from: verb is "become" ? 1 : verb is "give" or "jump" ? 3 : 2);
        int Number(string option) => options.TryGetValue(option, out string? text) ? file.Number(line, text) : -1;
        int Word(string option, string[] list) => options.TryGetValue(option, out string? text) ? file.Place(line, text, list) : -1;
        int Identity() => file.Place(line, file.Text(line, 1), identityNames);
        int Organization() => file.Place(line, file.Text(line, 1), organizationNames);
        int[] Nations() => [.. file.Text(line, 1).Split(", ").Select(name => file.Place(line, name, [.. RebCtrs_Classes.Select(nation => nation.Ctr_ID_of_name)]))];
        // The order is that of Int_1 to Int_5 in StepType.Become, and unite shares it.
        int[] Look() => [Number("flag"), Word("ideology", Enum.GetNames<IdeologyType>()), Word("governance", Enum.GetNames<GovernanceType>()),
            Word("name", arisingNames), Number("colour")];

        var step = verb switch
        {
            "conquer" => NewStep(StepType.Goal, (int)CountryGoalType.AI_ConquerSpecialRegions, Regions(file, line, 1)),
            "provoke" => NewStep(StepType.Goal, (int)CountryGoalType.ProvokeRebellion, Nations()),
            "become" => NewStep(StepType.Become, -1, Look()),
            "separate" => NewStep(StepType.Separate, -1, Nations()),
            "raise" => NewStep(StepType.Raise, -1, Nations()),
            "give" => NewStep(StepType.Give, Identity(), Regions(file, line, 2)),
            "join" => NewStep(StepType.Join, Organization()),
            "leave" => NewStep(StepType.Leave, Organization()),
            "defend" => NewStep(StepType.Defend, -1, Identity()),
            "submit" => NewStep(StepType.Submit, -1, Identity()),
            "jump" => NewStep(StepType.Jump, -1, [Identity(), .. file.Numbers(line, 2)]),
            "unite" => NewStep(StepType.Unite, Identity(), Look()),
            _ => Step.None,
        };
        if (step == Step.None) file.Wrong(line, $"'{verb}' is no kind of step");
        // Without "within", the 300 turns of Step stay. The number after "then" or "else" fills
        // all four places, so chance changes nothing: "then 5" gives 5, 5, 5, 5, and no "then"
        // gives -1 four times, the following step.
        return step with
        {
            ExpireTurns = options.ContainsKey("within") ? Number("within") : step.ExpireTurns,
            RequiredMapZones = options.ContainsKey("holding") ? [Word("holding", zoneNames)] : [],
            IfPass = World.Fill(4, Number("then")),
            IfFail = World.Fill(4, Number("else")),
        };
    }

    static readonly string[] optionWords = ["flag", "ideology", "governance", "name", "colour", "within", "holding", "then", "else", "#"];

    /// <summary>Cells such as "within 25"; '#' begins a note.</summary>
    static Dictionary<string, string> ReadOptions(DataFile file, DataLine line, int from)
    {
        var options = new Dictionary<string, string>();
        // Splits at the first space only, so a value may hold spaces itself. Of an option given
        // twice the last counts.
        foreach (string cell in line.Cells.Skip(from))
            if (cell.Split(' ', 2) is [var option, var value] && optionWords.Contains(option)) options[option] = value;
            else file.Wrong(line, $"'{cell}' says nothing about a step");
        return options;
    }

    static Step NewStep(StepType type, int main, params int[] arguments)
    {
        // Two arguments fill Int_1 and Int_2 and leave Int_3 to Int_6 at -1.
        int Argument(int place) => place < arguments.Length ? arguments[place] : -1;
        return new Step
        {
            Type = (int)type,
            Int_Main = main,
            Int_1 = Argument(0),
            Int_2 = Argument(1),
            Int_3 = Argument(2),
            Int_4 = Argument(3),
            Int_5 = Argument(4),
            Int_6 = Argument(5),
        };
    }
}
