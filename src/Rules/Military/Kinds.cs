namespace Rules;

/// <summary>What is done with an army and its divisions.</summary>
public enum ArmyAction { Hire, Disband, Heal }

/// <summary>How an army goes: into a region without an army, or in exchange with the one that stands there.</summary>
public enum March { Move, Swap }

/// <summary>What becomes of a region without war.</summary>
public enum RegionAction { Colonise, Ruin, RestoreGarrison }

public enum Weapon { Missile, Plane }

/// <summary>What can be told of a division.</summary>
public enum DivisionValue { Type, Bar, Morale, Rank, Class, Flag, Home }
