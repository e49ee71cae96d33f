namespace VIDA;

/// <summary>The master record of an effect that gives conditions to units, takes them away or protects from them.</summary>
public partial class CondEffectParam
{
    public string iname;

    // Whom it may touch; what is empty or 0 allows everybody.
    public string job;
    public string buki;
    public string birth;
    public ESex sex;
    public EElement elem;
    public string[]? tags;
    public string un_group;
    public string[]? custom_targets;

    public ConditionEffectTypes type;
    public ESkillCondition cond;
    public int value_ini; // chance of the condition itself
    public int value_max;
    public int rate_ini; // chance that the effect fires at all
    public int rate_max;
    public int turn_ini; // 0: as long as the condition usually lasts
    public int turn_max;
    public EffectCheckTargets chk_target;
    public EffectCheckTimings chk_timing;
    public EUnitCondition[]? conditions;
    public string[]? BuffIds; // buffs that come with the condition at the same place

    // Strength of single conditions; 0 leaves it to the fixed values.
    public int v_poison_rate;
    public int v_poison_fix;
    public int v_paralyse_rate;
    public int v_blink_hit;
    public int v_blink_avo;
    public int v_death_count;
    public int v_berserk_atk;
    public int v_berserk_def;
    public int v_fast;
    public int v_slow;
    public int v_donmov;
    public int v_auto_hp_heal;
    public int v_auto_hp_heal_fix;
    public int v_auto_mp_heal;
    public int v_auto_mp_heal_fix;
    public int curse;

    /// <summary>Linked buffs take over the user, the skill and the count of stacks of their condition.</summary>
    public bool IsLinkBuffDupli { get; private set; }

    /// <summary>Linked buffs can be resisted.</summary>
    public bool IsLinkBuffResist { get; private set; }

    public bool Deserialize(JSON_CondEffectParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        job = json.job;
        buki = json.buki;
        birth = json.birth;
        sex = (ESex)json.sex;
        elem = (EElement)json.elem;
        type = (ConditionEffectTypes)json.type;
        cond = (ESkillCondition)json.cond;
        value_ini = json.vini;
        value_max = json.vmax;
        rate_ini = json.rini;
        rate_max = json.rmax;
        turn_ini = json.tini;
        turn_max = json.tmax;
        chk_target = (EffectCheckTargets)json.chktgt;
        chk_timing = (EffectCheckTimings)json.timing;
        conditions = json.conds?.Select(bit => bit >= 0 ? (EUnitCondition)(1L << bit) : 0).ToArray();
        BuffIds = json.buffs?.ToArray();
        v_poison_rate = json.v_poi;
        v_poison_fix = json.v_poifix;
        v_paralyse_rate = json.v_par;
        v_blink_hit = json.v_blihit;
        v_blink_avo = json.v_bliavo;
        v_death_count = json.v_dea;
        v_berserk_atk = json.v_beratk;
        v_berserk_def = json.v_berdef;
        v_fast = json.v_fast;
        v_slow = json.v_slow;
        v_donmov = json.v_don;
        v_auto_hp_heal = json.v_ahp;
        v_auto_hp_heal_fix = json.v_ahpfix;
        v_auto_mp_heal = json.v_amp;
        v_auto_mp_heal_fix = json.v_ampfix;
        curse = json.curse;
        IsLinkBuffDupli = json.is_lb_dupli != 0;
        IsLinkBuffResist = json.is_lb_resist != 0;
        if (!string.IsNullOrEmpty(json.tag)) tags = json.tag.Split(',');
        un_group = json.un_group;
        custom_targets = json.custom_targets?.ToArray();
        return true;
    }

    public static bool IsFailCondition(ConditionEffectTypes type) => type is ConditionEffectTypes.FailCondition
        or ConditionEffectTypes.ForcedFailCondition or ConditionEffectTypes.RandomFailCondition;

    /// <summary>The buff that comes with a condition.</summary>
    public string? GetLinkageBuffId(EUnitCondition condition)
    {
        if (conditions == null || BuffIds == null) return null;
        var index = Array.IndexOf(conditions, condition);
        return (uint)index < (uint)BuffIds.Length ? BuffIds[index] : null;
    }
}
