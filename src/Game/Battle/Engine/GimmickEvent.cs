namespace VIDA;

public enum eGimmickEventType
{
    USE_SKILL = 0,
    UNIT_KILL = 1,
}

public enum GimmickEventTriggerType
{
    None = 0,
    DamageCount = 1,
    DeadUnit = 2,
    OnGrid = 3,
    HpLower = 4,
    HpLowerRatio = 5,
}

/// <summary>Something that a map does by itself when its condition is met.</summary>
public sealed class GimmickEvent
{
    public eGimmickEventType ev_type;
    public List<string> skills = [];
    public List<Unit> users = [];
    public List<Unit> targets = [];
    public List<TrickData> td_targets = [];
    public string? td_iname;
    public string? td_tag;
    public GimmickEventCondition condition = new();

    /// <summary>How far the condition has come.</summary>
    public int count;
    public bool IsCompleted;

    /// <summary>Whoever completes the condition becomes a target too.</summary>
    public bool IsStarter;
    public Unit? starter;
}

public sealed class GimmickEventCondition
{
    public GimmickEventTriggerType type;
    public List<Unit> units = [];
    public List<Unit> targets = [];
    public List<TrickData> td_targets = [];
    public string? td_iname;
    public string? td_tag;
    public List<Grid>? grids;
    public int count;
}
