namespace Rules;

// What stands in which place of a saved game's rows. Whoever reads or writes a row names the place as here.

public static class GameInt
{
    public const int Current = 0, Map = 1, Age = 2, Difficulty = 3, Turn = 4, Winner = 5, Mode = 6, Version = 7, LastWar = 8;
}

/// <summary>Characters of Scene_Game_Params.</summary>
public static class GameStatus
{
    public const int WinnerIsTold = 0, EndIsTold = 1;
}

/// <summary>Place 0 is Scene_GameMode_ID.</summary>
public static class RuleSwitch
{
    public const int Watching = 0, Additions = 1, Everywhere = 2, ResearchAtOnce = 3, NothingCosts = 4, ComputersAgree = 5, NoDiplomacy = 6;
}

public static class NewsInt
{
    public const int Id = 0, Turn = 1, SideA = 2, SideB = 3;
}

public static class NewsText
{
    public const int Status = 0, Votes = 1, Data = 2, NameA = 3, NameB = 4;
}

/// <summary>Of the four offers, each stands in the place given here or in one of the three after it.</summary>
public static class OrganizationInt
{
    public const int Founder = 0, Flag = 2, Offers = 3, Proposers = 7, Targets = 11, Identity = 15;
}

public static class OrganizationText
{
    public const int Status = 0, Name = 1, Members = 2, Votes = 3;
}

/// <summary>Characters of its status.</summary>
public static class OrganizationStatus
{
    public const int Exists = 0, Type = 1;
}

/// <summary>"Since" is the turn of the last change.</summary>
public static class CountryInt
{
    public const int Threat = 0, ThreatSince = 1, Suzerain = 2, Capital = 3, Flag = 4, Opponent = 5, OpponentSince = 6, Governance = 7, Ideology = 8;

    /// <summary>Each is the first of three: turns that are left, line of technologies, step.</summary>
    public const int Research = 15, SecondResearch = 18, ThirdResearch = 37;
    public const int TurnsOfWarOrPeace = 21, Founded = 22, CapitalSince = 23, ReasonOfCapital = 24, GovernanceSince = 25, IdeologySince = 26;
    public const int LastRebellion = 27, LastRebels = 28, Nation = 29, RebelledAgainst = 30, Id = 31;
    public const int TiredOfWar = 32, TiredOfTaxes = 33, TiredOfDraft = 34, TaxesSince = 35, DraftSince = 36;

    /// <summary>Aim is the first of four places.</summary>
    public const int Goal = 40, GoalSince = 41, Aim = 42;
    public const int Formable = 46, SuzerainSince = 47, Identity = 48, Path = 49, Step = 50, StepSince = 51, DependsOn = 52, ChoiceOfColor = 53;
}

public static class CountryText
{
    public const int Status = 0, Name = 1, Color = 2;
}

/// <summary>Characters of its status: '+' or '-', and the levels of both laws.</summary>
public static class CountryStatus
{
    public const int Alive = 0, Player = 1, TakesRecruits = 2, Taxes = 3, Draft = 4;
}

/// <summary>Masks of a country: a character for each other one.</summary>
public static class TieText
{
    public const int War = 0, Vassals = 1, Alliance = 2, Trade = 3, Pact = 4, Pass = 5, PassOfThem = 6;
}

/// <summary>What one country remembers of another.</summary>
public static class PairInt
{
    public const int Relations = 0, RelationsSince = 1, WarOrPeaceSince = 2, AllianceSince = 3, PactSince = 4;

    /// <summary>ReasonOfWar has four places more, from WarFor on.</summary>
    public const int WhoBeganWar = 5, WarFor = 6, RegionsAtWarsBegin = 10, ReasonOfWar = 11;
}

public static class LandInt
{
    public const int FirstOwner = 0, Owner = 1, OwnerSince = 2, ArmyOwner = 3, ArmyMoves = 4, MissileMoves = 6, PlaneMoves = 7, ArmyPattern = 8, Occupant = 9, OccupantSince = 10;
}

public static class LandFloat
{
    public const int Population = 0, Stability = 1, WarSupport = 2;
}

public static class LandText
{
    public const int Army = 1, Upgrades = 2, Buildings = 3, UpgradeLevels = 4, BuildingHealth = 5, ArmyTypes = 6, ArmyRanks = 7, ArmyBars = 8, ArmyFlags = 9,
        GarrisonTypes = 10, GarrisonRanks = 11, GarrisonBars = 12, GarrisonFlags = 13, Missiles = 14, Planes = 15, ArmyMorales = 18, ArmyHomes = 19;
}

public static class SeaInt
{
    public const int ArmyOwner = 0, ArmyMoves = 1, ArmyPattern = 3;
}

public static class SeaText
{
    public const int Army = 0, ArmyTypes = 1, ArmyRanks = 2, ArmyBars = 3, ArmyFlags = 4, ArmyMorales = 5, ArmyHomes = 6;
}
