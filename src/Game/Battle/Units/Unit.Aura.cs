namespace VIDA;

/// <summary>Buffs that depend on where units stand, and those of a leader's card, which grow with the party's cards.</summary>
public partial class Unit
{
    /// <summary>Copies the buffs that allies next to a cell spread. True when the unit's status must be worked out anew.</summary>
    public bool setRelatedBuff(int grid_x, int grid_y, bool is_direct = false)
    {
        if (BattleCore.Current is not { CurrentMap: { } map } battle) return false;
        bool changed = mBuffAttachments.Exists(static buff =>
            buff.CheckTiming != EffectCheckTimings.Moment && buff.Param is { mEffRange: EEffRange.SelfNearAlly });
        var neighbours = new List<Unit>();
        for (int i = 0; i < DIRECTION_MAX; i++)
        {
            if (map[grid_x + DIRECTION_OFFSETS[i, 0], grid_y + DIRECTION_OFFSETS[i, 1]] is not { } cell) continue;
            var unit = is_direct ? battle.DirectFindUnitAtGrid(cell) : battle.FindUnitAtGrid(cell);
            if (unit is not null && unit != this && unit.mSide == mSide && unit.mBuffAttachments.Exists(Spreads)) neighbours.Add(unit);
        }
        foreach (var neighbour in neighbours)
        {
            foreach (var buff in neighbour.mBuffAttachments.FindAll(Spreads))
            {
                if (buff.skill?.GetBuffEffect(buff.skilltarget) is { } effect && !effect.CheckEnableBuffTarget(this)) continue;
                var copy = new BuffAttachment();
                buff.CopyTo(copy);
                (copy.CheckTiming, copy.IsPassive, copy.turn) = (EffectCheckTimings.Moment, false, 1);
                if (mBuffAttachments.Exists(held => held.user == copy.user && held.IsSame(copy))) continue;
                SetBuffAttachment(copy);
                changed = true;
            }
        }
        return changed;

        static bool Spreads(BuffAttachment buff) => buff.CheckTiming != EffectCheckTimings.Moment && buff.Param is { mEffRange: not EEffRange.None };
    }

    /// <summary>Renews what depends on places, for all units, after this one has moved.</summary>
    public void RefreshMomentBuff(List<Unit>? others, bool is_direct = false, int grid_x = -1, int grid_y = -1)
    {
        foreach (var unit in others ?? [])
        {
            if (is_direct && unit == this) unit.RefreshMomentBuff(this, true, grid_x, grid_y);
            else unit.RefreshMomentBuff(this, is_direct, -1, -1);
        }
    }

    public void RefreshMomentBuff(bool is_direct = false, int grid_x = -1, int grid_y = -1) => RefreshMomentBuff(this, is_direct, grid_x, grid_y);

    private void RefreshMomentBuff(Unit moving, bool is_direct, int grid_x, int grid_y)
    {
        int cx = is_direct && grid_x >= 0 ? grid_x : x, cy = is_direct && grid_y >= 0 ? grid_y : y;
        var (hp, gems) = (mCurrentStatus.param.hp, mCurrentStatus.param.mp);
        UpdateBuffEffectTurnCount(EffectCheckTimings.Moment, moving);
        bool changed = UpdateBuffEffects();
        changed |= setRelatedBuff(cx, cy, is_direct);
        changed |= TrickData.MomentBuff(this, cx, cy, EffectCheckTimings.Moment);
        if (changed) CalcCurrentStatusWith(hp, gems);
    }

    /// <summary>
    /// What a unit has from its place goes and comes back one by one, and health goes with it. Only what is missing in the end may take any.
    /// </summary>
    internal void CalcCurrentStatusWith(int hp, short gems)
    {
        (mCurrentStatus.param.hp, mCurrentStatus.param.mp) = (hp, gems);
        CalcCurrentStatus(false, false);
    }

    public bool IsBuffConceptCardLS(BuffAttachment? ba, Unit? leader_unit, SkillData? leader_skill) =>
        ba is { IsPassive: true, Param: { chk_timing: EffectCheckTimings.Eternal, mIsUpBuff: false } } &&
        leader_unit is not null && leader_skill is not null && ba.user == leader_unit && ba.skill == leader_skill;

    public bool IsAttachConceptCardLS(Unit? leader_unit, SkillData? leader_skill) =>
        mBuffAttachments.Exists(buff => IsBuffConceptCardLS(buff, leader_unit, leader_skill));

    /// <summary>Gives a leader's card buffs their strength, in parts of ten thousand.</summary>
    public void ApplyConceptCardLS(Unit? leader_unit, SkillData? leader_skill, int coef)
    {
        if (leader_skill is not { Condition: ESkillCondition.CardLsSkill }) return;
        foreach (var buff in mBuffAttachments)
        {
            if (!IsBuffConceptCardLS(buff, leader_unit, leader_skill)) continue;
            if (BuffEffect.CreateBuffEffect(buff.Param, leader_skill.Rank, leader_skill.GetRankCap()) is not { } effect) continue;
            buff.status.Clear();
            effect.CalcBuffStatus(buff.status, Element, buff.BuffType, true, buff.IsNegativeValueIsBuff, buff.CalcType, 0, coef);
        }
    }
}
