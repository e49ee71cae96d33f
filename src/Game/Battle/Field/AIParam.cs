namespace VIDA;

/// <summary>How a unit plays when nobody steers it: what it weighs, when it heals or flees, what it never does.</summary>
public partial class AIParam
{
    public string iname;
    public RoleTypes role;
    public ParamTypes param;
    public ParamPriorities param_prio;
    public AIFlags flags;
    public int escape_border; // percent of HP; 0: never flees
    public int heal_border; // percent of HP below which an ally needs healing
    public int gems_border; // gems to hold before skills are thought of
    public int buff_border;
    public int cond_border; // lowest chance worth trying; 0: any
    public int safe_border;
    public int gosa_border; // damage this close counts as equal
    public int DisableSupportActionHpBorder;
    public int DisableSupportActionMemberBorder;
    public SkillCategory[]? SkillCategoryPriorities;
    public ParamTypes[]? BuffPriorities;
    public EUnitCondition[]? ConditionPriorities;

    public bool Deserialize(JSON_AIParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        role = (RoleTypes)json.role;
        param = (ParamTypes)json.prm;
        param_prio = (ParamPriorities)json.prmprio;
        escape_border = json.sos;
        heal_border = json.heal;
        gems_border = json.gems;
        buff_border = json.buff_border;
        cond_border = json.cond_border;
        safe_border = json.safe_border;
        gosa_border = json.gosa_border;
        DisableSupportActionHpBorder = json.notsup_hp;
        DisableSupportActionMemberBorder = json.notsup_num;
        SkillCategoryPriorities = json.skil_prio?.Select(n => (SkillCategory)n).ToArray();
        BuffPriorities = json.buff_prio?.Select(n => (ParamTypes)n).ToArray();
        ConditionPriorities = json.cond_prio?.Select(n => (EUnitCondition)(1L << n)).ToArray();
        ReadFlags(json);
        return true;
    }

    public bool CheckFlag(AIFlags flag) => (flags & flag) != 0;

    private void ReadFlags(JSON_AIParam json)
    {
        Set(AIFlags.Positioning, json.best);
        Set(AIFlags.Sneaking, json.sneak);
        Set(AIFlags.DisableMove, json.notmov);
        Set(AIFlags.DisableAction, json.notact);
        Set(AIFlags.DisableSkill, json.notskl);
        Set(AIFlags.DisableAvoid, json.notavo);
        Set(AIFlags.CastSkillFriendlyFire, json.csff);
        Set(AIFlags.DisableJewelAttack, json.notmpd);
        Set(AIFlags.SelfBuffOnly, json.buff_self);
        Set(AIFlags.DisableTargetPriority, json.notprio);
        Set(AIFlags.UseOldSort, json.use_old_sort);
    }

    private void Set(AIFlags flag, int value)
    {
        if (value != 0) flags |= flag;
    }
}
