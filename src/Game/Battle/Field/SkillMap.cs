namespace VIDA;

/// <summary>
/// What the AI works with in one unit's turn: its skills by category, and for each skill where the unit could stand, where it
/// could aim from there and what would come of it.
/// </summary>
public sealed partial class SkillMap
{
    private Unit? m_Owner;
    private readonly uint[] m_SkillSeed = new uint[4];
    private readonly List<Data> m_List = [];
    private BattleCore.SkillResult? m_UseSkill;
    private AIAction? m_Action;
    private bool m_IsNoExecActionSkill;
    private readonly List<SkillData> m_AllSkills = [];
    private int m_AttackHeight;
    private int m_UseSkillNum;
    private readonly List<List<SkillData>?> m_UseSkillLists = [];
    private readonly List<SkillData> m_ForceSkillList = [];

    public Unit? owner { get => m_Owner; set => m_Owner = value; }

    /// <summary>A copy of the battle's generator; setting it copies as many words as both sides hold.</summary>
    public uint[] skillSeed
    {
        get => m_SkillSeed;
        set => value.AsSpan(0, Math.Min(value.Length, m_SkillSeed.Length)).CopyTo(m_SkillSeed);
    }

    public List<Data> list => m_List;

    /// <summary>The scripted action was not carried out this turn.</summary>
    public bool isNoExecActionSkill { get => m_IsNoExecActionSkill; set => m_IsNoExecActionSkill = value; }
    public List<SkillData> allSkills => m_AllSkills;
    public int attackHeight { get => m_AttackHeight; set => m_AttackHeight = value; }
    public int useSkillNum { get => m_UseSkillNum; set => m_UseSkillNum = value; }
    public List<List<SkillData>?> useSkillLists => m_UseSkillLists;
    public List<SkillData> forceSkillList => m_ForceSkillList;
    public List<SkillData> healSkills { get; } = new(5);
    public List<SkillData> damageSkills { get; } = new(5);
    public List<SkillData> supportSkills { get; } = new(5);
    public List<SkillData> cureConditionSkills { get; } = new(5);
    public List<SkillData> failConditionSkills { get; } = new(5);
    public List<SkillData> disableConditionSkills { get; } = new(5);
    public List<SkillData> transformSkills { get; } = new(5);
    public List<SkillData> protectSkills { get; } = new(5);
    public List<SkillData> manipulateSkills { get; } = new(5);
    public List<SkillData> exeSkills { get; } = new(5);

    /// <summary>Forgets everything, at the start of a unit's turn.</summary>
    public void Clear()
    {
        m_AllSkills.Clear();
        m_UseSkill = null;
        m_Action = null;
        m_UseSkillNum = 0;
        ClearSkillLists();
        Reset();
        m_IsNoExecActionSkill = false;
    }

    public void ClearSkillLists()
    {
        m_UseSkillLists.Clear();
        m_ForceSkillList.Clear();
        foreach (var category in new[]
                 {
                     healSkills, damageSkills, supportSkills, cureConditionSkills, failConditionSkills, disableConditionSkills,
                     transformSkills, protectSkills, manipulateSkills, exeSkills,
                 })
            category.Clear();
    }

    /// <summary>Forgets what the skills could do, before it is worked out anew.</summary>
    public void Reset()
    {
        m_List.Clear();
        m_AttackHeight = 0;
    }

    public Data[] ToArray() => [.. m_List];

    public void Add(Data data) => m_List.Add(data);

    public Data? Get(SkillData? skill) =>
        skill is null ? null : m_List.Find(data => data.skill is not null && data.skill.SkillID == skill.SkillID);

    public void SetUseSkill(BattleCore.SkillResult? result) => m_UseSkill = result;
    public BattleCore.SkillResult? GetUseSkill() => m_UseSkill;
    public bool HasUseSkill() => m_UseSkill is not null;

    /// <summary>The n-th list to try; after all of them come the forced skills.</summary>
    public List<SkillData>? GetSkillList(int n) =>
        n < m_UseSkillLists.Count ? m_UseSkillLists[n] : n == m_UseSkillLists.Count ? m_ForceSkillList : null;

    public List<SkillData>? GetSkillList() => GetSkillList(m_UseSkillNum);

    public void NextSkillList() => m_UseSkillNum++;

    public void SetAction(AIAction? action) => m_Action = action;
    public AIAction? GetAction() => m_Action;

    /// <summary>Lets the owner jump to another of its scripted actions.</summary>
    public AIAction? SetAction(int index)
    {
        if (m_Owner?.SetAIAction(index) is not { } action) return null;
        return m_Action = action;
    }

    public void NextAction(bool isMove) => NextAction(isMove, null);
    public void NextAction(BattleCore.SkillResult? result) => NextAction(false, result);

    /// <summary>Goes on in the owner's script if what the unit just did finishes the current action.</summary>
    public void NextAction(bool isMove, BattleCore.SkillResult? result)
    {
        if (m_Action is not { } action) return;
        bool done = action.notBlock || IsDone(action, isMove, result?.skill);
        if (action.nextTurnAct != eAIActionNextTurnAct.NONE && m_IsNoExecActionSkill)
        {
            done = action.nextTurnAct == eAIActionNextTurnAct.NEXT_ACTION;
            if (action.nextTurnAct == eAIActionNextTurnAct.SPECIFIED_ACTION && action.turnActIdx > 0 &&
                m_Owner?.SetAIAction(action.turnActIdx - 1) is not null)
            {
                m_Action = null;
                return;
            }
        }
        if (!done) return;
        m_Action = null;
        m_Owner?.NextAIAction();
    }

    private bool IsDone(AIAction action, bool isMove, SkillData? used)
    {
        if (isMove) return action.type == 2;
        if (used is null) return action.type == 0;
        if (!string.IsNullOrEmpty(action.skill)) return action.skill == used.SkillID;
        return action.type == 1 ? m_Owner?.GetAttackSkill() is { } attack && attack.SkillID == used.SkillID : action.type == 2;
    }

    /// <summary>The key of a cell, for x from 0 to 1023.</summary>
    public static int GetHash(int x, int y) => x + y * 1024;

    public static int GetHash(IntVector2 pos) => GetHash(pos.x, pos.y);
}
