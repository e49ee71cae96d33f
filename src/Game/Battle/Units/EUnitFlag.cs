namespace VIDA;

/// <summary>States of a unit in a battle.</summary>
[Flags]
public enum EUnitFlag : long
{
    /// <summary>On the map and taking part.</summary>
    Entried = 1L << 0,
    Moved = 1L << 1,
    Action = 1L << 2,

    /// <summary>The unit's AI is awake: it found an opponent or was hurt.</summary>
    Searched = 1L << 3,
    Defended = 1L << 4,

    /// <summary>While one hit is worked out that strikes from the side.</summary>
    SideAttack = 1L << 5,

    /// <summary>While one hit is worked out that strikes from behind.</summary>
    BackAttack = 1L << 6,
    Escaped = 1L << 7,
    Sneaking = 1L << 8,
    Paralysed = 1L << 9,

    /// <summary>A move is taken without asking whether the cell can be reached.</summary>
    ForceMoved = 1L << 10,
    ForceEntried = 1L << 11,
    ForceAuto = 1L << 12,

    /// <summary>Left the map dead or removed.</summary>
    EntryDead = 1L << 13,
    FirstAction = 1L << 14,
    DisableFirstVoice = 1L << 15,

    /// <summary>Damage wakes the unit's AI.</summary>
    DamagedActionStart = 1L << 16,
    TriggeredAutoSkills = 1L << 17,
    DisableUnitChange = 1L << 18,
    UnitChanged = 1L << 19,
    UnitWithdraw = 1L << 20,
    CreatedBreakObj = 1L << 21,
    Reinforcement = 1L << 22,
    ToDying = 1L << 23,

    /// <summary>Belongs to a team whose turn it isn't; can't enter.</summary>
    OtherTeam = 1L << 24,
    IsHelp = 1L << 25,
    IsDynamicTransform = 1L << 26,
    InfinitySpawn = 1L << 27,

    /// <summary>Transformed away: another form stands on the map.</summary>
    UnitTransformed = 1L << 28,
    IsDtuExec = 1L << 29,
    IsDtuUscInitialized = 1L << 30,

    /// <summary>The spent commands carry over into the unit's next turn start.</summary>
    IsSaveCommandMove = 1L << 31,

    /// <summary>The next turn start goes on with the same turn.</summary>
    IsTurnNoChange = 1L << 32,
    isOnceAgain = 1L << 33,
}

/// <summary>Commands that a unit has spent in its turn.</summary>
[Flags]
public enum EUnitCommandFlag
{
    Move = 1,
    Action = 2,
}

/// <summary>Marks of the skill that a unit is using.</summary>
[Flags]
public enum EUseSkillFlag
{
    IsRevival = 1,
}
