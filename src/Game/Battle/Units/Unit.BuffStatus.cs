/*
 * Turns the buffs lying on a unit into the sums of a status calculation. CalcBuffStatus tests
 * whether one attachment works now, asks CountTimes how often it counts, and hands the values to
 * AddSingle or, for several equal ones, to AddStack. These write to static sums that don't belong
 * to one unit, so calculations must not be mixed on them. A stack goes in as a whole and marks its
 * members with IsCalculated; the marks must be gone before the next calculation, or the stack is
 * left out.
 */
namespace VIDA;

public partial class Unit
{
    /// <summary>Adds one buff, with all equal ones, to the sums of the running calculation; tells whether it is a card's.</summary>
    private bool CalcBuffStatus(BuffAttachment? buff, int dead)
    {
        if (buff is null || buff.IsCalculated) return false;
        // The giver gets nothing from a buff meant for its neighbours only. The copies they hold
        // have Moment timing and pass.
        if (buff.CheckTiming != EffectCheckTimings.Moment && buff.Param is { mEffRange: EEffRange.NearAllyOnly } && buff.user == this) return false;
        bool passive = buff.skill is not null && buff.skill.IsPassiveSkill();
        if (!buff.IsPassive && !passive && buff.Param is not { IsNoDisabled: true } && !IsEnableBuffEffect(buff.BuffType)) return false;
        if (buff.UseCondition == ESkillCondition.JudgeHP && !IsJudgeHP(buff.skill)) return false;
        if (buff.UseCondition == ESkillCondition.Dying && !IsDying()) return false;
        if (!CountTimes(buff, dead, out int extra)) return false;

        // Equal ones are gathered from the unit's list; a buff that isn't in it stands for itself.
        var gathered = GetBuffAttachmentStatuses(buff);
        if (gathered.Count == 0) gathered.Add(buff.status);
        // Equal buffs have equal values, unless the unit resisted some of them in part.
        bool each = IsIncludeBuffAttachmentResistStatusBuff(buff);
        var copies = new BaseStatus[gathered.Count];
        for (int i = 0; i < copies.Length; i++)
        {
            copies[i] = each ? gathered[i] : i == 0 ? buff.status : copies[0];
            // Unless each has its own values, all places share the first object, which already
            // holds the extra times. Multiplying again at i > 0 would count them twice.
            if (extra < 1 || !each && i > 0) continue;
            copies[i] = new BaseStatus(copies[i]);
            for (int n = 0; n < extra; n++) copies[i].Add(gathered[i]);
        }

        bool card = buff.skill is { Condition: ESkillCondition.CardSkill };
        // A card's buff whose good values are negative is compared as a lowering one, and such a
        // debuff as a raising one.
        bool raising = (buff.BuffType == BuffTypes.Buff) ^ (card && buff.IsNegativeValueIsBuff);
        // Equal passive buffs of a card don't add up: each comes through here unmarked, and the
        // replacing sums keep only the strongest.
        if (copies.Length < 2 || card && passive)
        {
            AddSingle(copies[0], buff.CalcType, passive, card, raising);
            return card;
        }
        AddStack(copies, buff.CalcType, passive, card, raising);
        foreach (var held in mBuffAttachments)
            if (held.IsSame(buff)) held.IsCalculated = true;
        return card;
    }

    /// <summary>How many times more a buff counts, by fallen enemies, own kills and allies near; false when it doesn't count at all.</summary>
    private bool CountTimes(BuffAttachment buff, int dead, out int extra)
    {
        extra = 0;
        if (buff.Param is not { } param) return true;
        if (param.mAppType != EAppType.Standard)
        {
            int kills = param.mAppType == EAppType.AllKillCount ? dead : mKillCount;
            if (kills == 0) return false;
            // The first time is the buff itself: 3 kills with a limit of 5 give 2 extra. Allies
            // are added to that, not multiplied: 2 near allies make it 3.
            extra = Math.Min(kills, param.mAppMct) - 1;
        }
        if (param.mEffRange is EEffRange.SelfNearAlly or EEffRange.NearAllyOnly && param.mAppMct > 0)
        {
            int allies = GetAllyUnitNum(buff.user);
            if (allies == 0) return false;
            extra += Math.Min(allies, param.mAppMct) - 1;
        }
        return true;
    }

    private static void AddSingle(BaseStatus values, SkillParamCalcTypes calc, bool passive, bool card, bool raising)
    {
        if (calc == SkillParamCalcTypes.Scale)
        {
            if (passive && !card) PassiveWorkScaleStatus.Add(values);
            else if (raising) (card ? BuffConceptCardScaleStatus : BuffWorkScaleStatus).ReplaceHighest(values);
            else (card ? DebuffConceptCardScaleStatus : DebuffWorkScaleStatus).ReplaceLowest(values);
        }
        else if (calc == SkillParamCalcTypes.Add)
        {
            if (!card) BuffWorkStatus.Add(values);
            else if (raising) BuffConceptCardStatus.ReplaceHighest(values);
            else DebuffConceptCardStatus.ReplaceLowest(values);
        }
    }

    // Equal buffs add up among themselves before they are compared with others.
    private static void AddStack(BaseStatus[] copies, SkillParamCalcTypes calc, bool passive, bool card, bool raising)
    {
        bool scale = calc == SkillParamCalcTypes.Scale;
        // These go into adding sums anyway, so the stack needs no total of its own.
        if (!card && (!scale || passive))
        {
            foreach (var copy in copies) (scale ? PassiveWorkScaleStatus : BuffWorkStatus).Add(copy);
            return;
        }
        var sum = !scale || passive ? DupliConceptCardStatus : raising ? BuffDupliScaleStatus : DebuffDupliScaleStatus;
        // The total is scratch space left from the last stack. Two equal buffs of 10 make 20 here
        // and so beat a single 15.
        sum.Clear();
        foreach (var copy in copies) sum.Add(copy);
        if (raising) (!card ? BuffWorkScaleStatus : scale ? BuffConceptCardScaleStatus : BuffConceptCardStatus).ReplaceHighest(sum);
        else (!card ? DebuffWorkScaleStatus : scale ? DebuffConceptCardScaleStatus : DebuffConceptCardStatus).ReplaceLowest(sum);
    }

    /// <summary>Allies on the four cells around a unit.</summary>
    public static int GetAllyUnitNum(Unit? target)
    {
        if (target is null || target.IsDead || BattleCore.Current is not { CurrentMap: { } map } battle) return 0;
        // While the unit whose turn it is tries out a cell, its neighbours are counted from there.
        var (cx, cy) = target == battle.CurrentUnit && battle.TriedCell is { } tried ? (tried.x, tried.y) : (target.x, target.y);
        int count = 0;
        for (int i = 0; i < DIRECTION_MAX; i++)
            if (map[cx + DIRECTION_OFFSETS[i, 0], cy + DIRECTION_OFFSETS[i, 1]] is { } cell && battle.DirectFindUnitAtGrid(cell)?.mSide == target.mSide) count++;
        return count;
    }
}
