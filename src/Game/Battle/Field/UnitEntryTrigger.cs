namespace VIDA;

public enum UnitEntryTypes
{
    None = 0,
    DecrementMember = 1,
    DecrementHp = 2,
    DeadEnemy = 3,
    UsedSkill = 4,
    OnGridEnemy = 5,
    TransformUnit = 6,
    WithdrawEnemy = 7,
    DecrementUnit = 8,
}

/// <summary>What brings a waiting unit onto the map.</summary>
public sealed partial class UnitEntryTrigger
{
    public int type;
    public string unit = "";
    public string skill = "";
    public int value;
    public int x;
    public int y;

    /// <summary>Has happened.</summary>
    [NonSerialized] public bool on;

    /// <summary>Forgets what it waits for, but not of which kind that is.</summary>
    public void Clear()
    {
        unit = skill = "";
        value = x = y = 0;
    }
}
