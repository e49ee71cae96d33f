namespace VIDA;

public enum SkillLockTypes
{
    None = 0,
    PartyMemberUpper = 1,
    PartyMemberLower = 2,
    EnemyMemberUpper = 3,
    EnemyMemberLower = 4,
    HpUpper = 5,
    HpLower = 6,
    OnGrid = 7,
}

/// <summary>What must hold before a skill or a scripted action is free.</summary>
public sealed partial class SkillLockCondition
{
    public int type;
    public int value;
    public List<int> x = [];
    public List<int> y = [];

    /// <summary>Result of the last test.</summary>
    public bool unlock;

    public void Clear()
    {
        value = 0;
        (x, y) = ([], []);
    }

    public void CopyTo(SkillLockCondition dsc)
    {
        (dsc.type, dsc.value, dsc.unlock) = (type, value, unlock);
        (dsc.x, dsc.y) = ([.. x ?? []], [.. y ?? []]); // others may send none
    }

    public void CopyTo(JSON_SkillLockCondition dsc)
    {
        (dsc.type, dsc.value) = (type, value);
        (dsc.x, dsc.y) = ([.. x ?? []], [.. y ?? []]);
    }
}
