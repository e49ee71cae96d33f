namespace VIDA;

/// <summary>One condition on one unit: a single flag, who brought it and how long it stays.</summary>
public sealed partial class CondAttachment
{
    public Unit? user;

    /// <summary>The unit whose deeds count it down; without one, its carrier's.</summary>
    public Unit? CheckTarget;
    public int turn;
    public bool IsPassive;
    public SkillData? skill;
    public SkillEffectTargets skilltarget;

    /// <summary>The record, for conditions that come from traps and weather.</summary>
    public string CondId = "";
    private CondEffectParam? mParam;

    /// <summary>Survives cures and its turns; ends with the unit that laid it.</summary>
    public bool IsCurse;
    public BuffEffect? LinkageBuff;
    public uint LinkageID;

    /// <summary>Damage that a bomb or a wound holds.</summary>
    public int Damage;

    /// <summary>Gems still to be lost before a bomb is harmless.</summary>
    public int CostJewel;

    /// <summary>Heals still needed before a wound closes.</summary>
    public int HealCount;

    public CondAttachment()
    {
    }

    public CondAttachment(CondEffectParam? param) => mParam = param;

    public EffectCheckTimings CheckTiming { get; set; }
    public ESkillCondition UseCondition { get; set; }
    public ConditionEffectTypes CondType { get; set; }
    public EUnitCondition Condition { get; set; }
    public CondEffectParam? Param => mParam;

    public bool IsLasting => IsPassive || skill is not null && skill.IsPassiveSkill();

    public bool IsFailCondition() => CondEffectParam.IsFailCondition(CondType);

    public bool ContainsCondition(EUnitCondition flags) => (flags & Condition) != 0;

    public bool IsSame(CondAttachment? other, bool is_ignore_timing = false) =>
        other is not null && skill is not null && other.skill is not null && skill.SkillID == other.skill.SkillID &&
        IsPassive == other.IsPassive && CondType == other.CondType && Condition == other.Condition && UseCondition == other.UseCondition &&
        (is_ignore_timing || CheckTiming == other.CheckTiming);

    public void CopyTo(CondAttachment dsc)
    {
        dsc.user = user;
        dsc.skill = skill;
        dsc.skilltarget = skilltarget;
        dsc.CondId = CondId;
        dsc.mParam = mParam;
        dsc.turn = turn;
        dsc.IsPassive = IsPassive;
        dsc.CondType = CondType;
        dsc.Condition = Condition;
        (dsc.CheckTarget, dsc.CheckTiming, dsc.UseCondition) = (CheckTarget, CheckTiming, UseCondition);
        (dsc.Damage, dsc.CostJewel, dsc.HealCount) = (Damage, CostJewel, HealCount);
    }

    /// <summary>Finds the buff that comes with this condition.</summary>
    public void SetupLinkageBuff()
    {
        LinkageBuff = null;
        if (skill is null || mParam?.GetLinkageBuffId(Condition) is not { Length: > 0 } id) return;
        var param = GameManager.Instance.MasterParam.GetBuffEffectParam(id);
        LinkageBuff = BuffEffect.CreateBuffEffect(param, skill.Rank, skill.GetRankCap());
    }

    /// <summary>What it takes to make a new bomb harmless; false when the unit can't carry another.</summary>
    [Fractions]
    public static bool CalcBombParam(Unit? target, out int cost_jewel)
    {
        cost_jewel = 0;
        if (target is null) return false;
        var fix = GameManager.Instance.MasterParam.FixParam;
        var held = target.CondAttachments.FindAll(static cond => cond.IsFailCondition() && cond.Condition == EUnitCondition.Bomb);
        if (target.IsUnitCondition(EUnitCondition.Bomb) && held.Count >= fix.CondBombDupliMax) return false;
        if (target.CondAttachments.Find(static cond => cond.Condition == EUnitCondition.Bomb) is { } first)
        {
            cost_jewel = first.CostJewel;
            return true;
        }
        cost_jewel = (int)Math.Ceiling(target.CurrentStatus.param.mp * 100.0 * fix.CondBombCostJewelRate / 10000.0);
        return cost_jewel != 0;
    }

    /// <summary>Turns the damage of a hit into that of a wound; a new wound closes together with an old one.</summary>
    public static bool CalcSlipParam(Unit? target, ref int damage, out int heal_count)
    {
        heal_count = 0;
        if (target is null) return false;
        var fix = GameManager.Instance.MasterParam.FixParam;
        damage = (int)Math.Max((long)damage * fix.CondSlipDamageRate * 100 / 10000, 1);
        heal_count = target.CondAttachments.Find(static cond => cond.Condition == EUnitCondition.Slip)?.HealCount ?? fix.CondSlipHealCount;
        return true;
    }
}
