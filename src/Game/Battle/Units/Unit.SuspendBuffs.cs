/*
 * Turns a unit's saved buff and condition records back into live attachments. RestoreBuffs and
 * RestoreConditions walk the records, look up the user and its skill, and then build a new
 * attachment, keep or refresh a passive one that is already there, or pass weather effects to
 * methods of their own. Passive buffs therefore have to be on the unit before RestoreBuffs runs,
 * or they are built anew. A condition can have a linked buff, which LinkBuff lays on the unit with
 * the turns found among the buff records.
 */
namespace VIDA;

using UnitInfo = BattleSuspend.Data.UnitInfo;

/// <summary>Buffs and conditions are kept as plain values; here they become again what a skill had left on the unit.</summary>
public partial class Unit
{
    /// <summary>Makes room for what is brought back. What passive skills give stays, since it has come by itself.</summary>
    public void SuspendClearBuffCondEffects(bool is_multi)
    {
        // The && binds first: with is_multi set, whatever ComesBack accepts goes, lasting or not;
        // in either mode, buffs of Auto skills go unless they are lasting.
        mBuffAttachments.RemoveAll(buff => is_multi && ComesBack(buff) || !buff.IsLasting && buff.skill is { Timing: ESkillTiming.Auto });
        // Weather conditions go too, even without a skill, because RestoreConditions adds them
        // again from their records.
        mCondAttachments.RemoveAll(static cond => !cond.IsLasting && (cond.skill is { Timing: ESkillTiming.Auto } || cond.UseCondition == ESkillCondition.Weather));

        static bool ComesBack(BuffAttachment buff) =>
            buff.skill is { } skill && (skill.Condition == ESkillCondition.CardSkill || buff.IsPassive && skill.DuplicateCount >= 1);
    }

    /// <summary>
    /// Skills are compared by id, not by object, since a restored skill may be another object. A
    /// null user matches a buff from anyone.
    /// </summary>
    public bool ContainsResumeBuffAttachment(SkillData skill, BuffTypes buffType, SkillParamCalcTypes calcType, bool isNegativeValueIsBuff, Unit? user) =>
        mBuffAttachments.Exists(held => held.BuffType == buffType && held.CalcType == calcType && held.IsNegativeValueIsBuff == isNegativeValueIsBuff &&
            held.skill?.SkillID == skill.SkillID && (user is null || held.user == user));

    public bool ContainsSkillCondAttachment(SkillData skill) => mCondAttachments.Exists(held => held.skill?.SkillID == skill.SkillID);

    /// <summary>
    /// Needs the current weather, which supplies both the effect and the unit that counts as its
    /// giver; without weather, id or effect nothing happens.
    /// </summary>
    public void SetSuspendWeatherBuff(string? buff_id, int turn)
    {
        if (string.IsNullOrEmpty(buff_id) || WeatherData.CurrentWeatherData is not { } weather || weather.CreateBuff(buff_id) is not { } effect) return;
        // Nothing saved says whether the buff is passive, so it is derived from the effect:
        // Eternal timing means passive.
        bool passive = effect.param!.chk_timing == EffectCheckTimings.Eternal;
        BuffEffectParam.CalcBuffEffect(weather.ModifyUnit, this, null, SkillEffectTargets.Self, effect, turn, passive, 0, false);
    }

    /// <summary>
    /// The weather supplies the giver and the parameters, while turns, timing and damage come from
    /// the saved values. Nothing is added if the weather, the battle or the parameters' conditions
    /// are missing.
    /// </summary>
    public void SetSuspendWeatherCond(string? cond_id, int tur, EffectCheckTimings tim, ConditionEffectTypes cdt, bool ipa, ESkillCondition ucd,
        EUnitCondition cnd, bool icu, int dmg, int jwl, int hct, uint lid, Unit? unit_check, UnitInfo? unit_info)
    {
        if (string.IsNullOrEmpty(cond_id) || WeatherData.CurrentWeatherData is not { } weather || BattleCore.Current is not { } battle) return;
        var param = weather.CreateCond(cond_id)?.param;
        if (param?.conditions is null) return;
        var cond = battle.CreateCondAttachment(weather.ModifyUnit, this, null, SkillEffectTargets.Self, param, cdt, ucd, cnd, EffectCheckTargets.Target,
            tim, tur, ipa, icu, dmg, jwl, hct);
        if (cond is null) return;
        (cond.CheckTarget, cond.CondId, cond.LinkageID) = (unit_check, cond_id, lid);
        mCondAttachments.Add(cond);
        // The linked buff needs the saved buff records for its turns, so without any it is not
        // laid on here.
        if (unit_info is { bfl.Count: > 0 }) LinkBuff(cond, unit_info);
    }

    private void RestoreBuffs(BattleCore battle, UnitInfo info)
    {
        foreach (var saved in info.bfl)
        {
            // Weather records are dealt with before the lookups, as they are rebuilt from the
            // current weather and not from a user's skill.
            if (saved.ucd == ESkillCondition.Weather)
            {
                SetSuspendWeatherBuff(saved.bid, saved.tur);
                continue;
            }
            // A missing user is allowed, since the skill may still be found elsewhere; a missing
            // check unit drops the record.
            var user = UnitAt(battle, saved.uni);
            if (UnitAt(battle, saved.cui) is null) continue;
            if (SavedSkill(battle, user, saved.sid, saved.ipa) is not { } skill)
            {
                // A record without a skill may stem from a gimmick, whose event trigger can make
                // the buff again. Passive records are dropped.
                if (!saved.ipa) TakeGimmickBuff(user, saved.tur);
                continue;
            }
            // Skips the record when the skill has no usable effect, or when a passive buff is
            // already in place; adding it here would make it count twice.
            if (EffectOf(skill, saved) is not { } effect || saved.ipa && RefreshPassive(saved, user, skill, effect.param!)) continue;
            if (Rebuild(battle, saved, user, skill, effect) is { } buff) mBuffAttachments.Add(buff);
        }
        // Has to wait until the loop is done, since it sorts the whole list of attachments.
        OrderLike(info.bfl);
    }

    /// <summary>Buffs come back in another order than they were given. What wasn't kept stays behind its neighbour.</summary>
    private void OrderLike(List<UnitInfo.Buff> saved)
    {
        // Saved entries keep their original place, as matched ones are taken out of the list. The
        // -1 puts attachments that precede the first match at the very front.
        var (left, last) = (saved.Select(static (buff, place) => (buff, place)).ToList(), -1);
        // The sort is stable, so equal places keep their present order. With A, B, C saved and C,
        // X, A held, C gets 2, X takes over 2 and A gets 0, which gives A, C, X.
        var ordered = mBuffAttachments.Select(held =>
        {
            // Ids that are null on the attachment are compared as empty strings.
            int match = left.FindIndex(entry => entry.buff is var buff && buff.bid == (held.Param?.iname ?? "") && buff.sid == (held.skill?.SkillID ?? "") &&
                buff.btp == held.BuffType && buff.ctp == held.CalcType);
            if (match >= 0)
            {
                last = left[match].place;
                // Each saved entry serves one attachment only, so two equal buffs take two
                // different places.
                left.RemoveAt(match);
            }
            return (held, last);
        }).OrderBy(static entry => entry.last).Select(static entry => entry.held).ToList();
        // The ordered list is complete by now, so clearing the source loses nothing.
        mBuffAttachments.Clear();
        mBuffAttachments.AddRange(ordered);
    }

    private void RestoreConditions(BattleCore battle, UnitInfo info)
    {
        foreach (var saved in info.cdl)
        {
            var (user, check) = (UnitAt(battle, saved.uni), UnitAt(battle, saved.cui));
            // Weather conditions are passed on even when the check unit is null; the others are
            // dropped in that case below.
            if (saved.ucd == ESkillCondition.Weather)
            {
                SetSuspendWeatherCond(saved.cid, saved.tur, saved.tim, saved.cdt, saved.ipa, saved.ucd, saved.cnd, saved.icu, saved.dmg, saved.jwl, saved.hct,
                    saved.lid, check, info);
                continue;
            }
            var skill = SavedSkill(battle, user, saved.sid, saved.ipa);
            // A passive condition is left out if its skill is unknown, is sub-actuated or already
            // has a condition here. One that isn't passive may go on without a skill, as its
            // parameters can be found by the condition's id.
            if (check is null || saved.ipa && (skill is null || skill.IsSubActuate() || ContainsSkillCondAttachment(skill))) continue;
            if (Rebuild(battle, saved, user, check, skill) is not { } cond) continue;
            mCondAttachments.Add(cond);
            LinkBuff(cond, info);
        }
    }

    /// <summary>
    /// The skill as its user has it: of its own, of what it was before it turned into another, of its artifacts; or of an item. The map may also have
    /// had the user do what it doesn't know.
    /// </summary>
    private static SkillData? SavedSkill(BattleCore battle, Unit? user, string sid, bool isPassive)
    {
        // Goes back through the former forms for as long as each is flagged as a transformation;
        // the nearest form that has the skill wins.
        for (var unit = user; unit is not null; unit = unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) ? unit.mDtuFromUnit : null)
            if (unit.GetSkillData(sid) is { } own) return own;
        // Artifacts are searched on the present user only, then items, and last a new skill is
        // made from the bare id.
        return user?.SearchArtifactSkill(sid) ?? SearchItemSkill(battle, sid) ?? SkillOfNobody(user, sid, isPassive);
    }

    /// <summary>
    /// A skill that nobody here has: of endless foes, who leave the battle when they fall, while what they did to others lasts, or of the map. Nobody
    /// knows its rank any more.
    /// </summary>
    internal static SkillData? SkillOfNobody(Unit? user, string? sid, bool isPassive) =>
        user is not null && isPassive || string.IsNullOrEmpty(sid) || KnownSkill(sid) is null ? null : BattleCore.NewSkill(sid);

    /// <summary>
    /// Does nothing unless the user has an event trigger. The new buff's own turns are overwritten
    /// with those that were left.
    /// </summary>
    private void TakeGimmickBuff(Unit? gimmick, int turn)
    {
        if (gimmick?.mEventTrigger is not { } trigger) return;
        var buff = trigger.MakeBuff(gimmick, this);
        buff.turn = turn;
        mBuffAttachments.Add(buff);
    }

    /// <summary>The skill's buff. Skills that bring units back have none of this kind; theirs is given at once.</summary>
    private BuffEffect? EffectOf(SkillData skill, UnitInfo.Buff saved)
    {
        // An effect without parameters is useless to the callers, which read param unchecked, so
        // it counts as none.
        if (skill.GetBuffEffect(saved.stg) is { } effect) return effect.param is null ? null : effect;
        SetRevivalBuffAttachment(skill, EffectCheckTimings.Eternal, saved.lad);
        return null;
    }

    /// <summary>Passive buffs have come back by themselves; those that grow only need their count. False when there is none to refresh.</summary>
    private bool RefreshPassive(UnitInfo.Buff saved, Unit? user, SkillData skill, BuffEffectParam param)
    {
        // A sub-actuated skill passes without a matching buff; any other needs one from the same
        // user, else the caller builds it.
        if (!skill.IsSubActuate() && !ContainsResumeBuffAttachment(skill, saved.btp, saved.ctp, saved.vtp != 0, user)) return false;
        // True means the record is settled: a buff that doesn't grow needs no change.
        if (!param.mIsUpBuff) return true;
        var held = mBuffAttachments.FindAll(buff => buff.skill?.SkillID == skill.SkillID && buff.Param?.iname == param.iname && buff.skilltarget == saved.stg);
        foreach (var buff in held) ChangeBuffEffectCount(buff, saved.ubc);
        // With no buff to take the count, false makes the caller build one that carries it.
        return held.Count > 0;
    }

    /// <summary>
    /// Computes the values again from the skill as it is now, then puts the saved turns, link and
    /// count on the new attachment. Null if the calculation type is unknown or no attachment could
    /// be made.
    /// </summary>
    private BuffAttachment? Rebuild(BattleCore battle, UnitInfo.Buff saved, Unit? user, SkillData skill, BuffEffect effect)
    {
        // Slots 0 to 2 hold the buff values and 3 to 5 the debuff values, each in the order add,
        // add with negative values as a buff, scale.
        BaseStatus[] parts = [new(), new(), new(), new(), new(), new()]; // as in BuffParts
        skill.BuffSkill(skill.Timing, Element, parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], null, saved.stg, is_resume: true);
        // Cards of the user can strengthen the skill; without a user there are none to add.
        foreach (var added in (user?.mUnitData.ConceptCards ?? []).OfType<ConceptCardData>()
                     .SelectMany(card => card.GetEnableCardSkillAddBuffs(user!.mUnitData, skill.SkillParam)))
        {
            var more = new BuffParts(added, Element);
            for (int i = 0; i < parts.Length; i++) parts[i].Add(more[i]);
        }
        // The decrease comes after the cards' share has been added, so it lowers both together.
        if (skill.IsNeedDecreaseEffect())
            foreach (var part in parts) part.SubRateRoundDown(skill.DecreaseEffectRate);
        SetRevivalBuffAttachment(skill, EffectCheckTimings.Eternal, saved.lad);

        bool harm = saved.btp != BuffTypes.Buff;
        List<BuffAttachment.ResistStatusBuff>? resisted = null;
        if (saved.rsl.Count > 0)
        {
            resisted = [.. saved.rsl.Select(static resist => new BuffAttachment.ResistStatusBuff(resist.rst, resist.rsv))];
            int[] statuses = BuffAttachment.GetResistStatusBuffList(resisted);
            // Resistances touch only the three slots of the buff's own kind.
            foreach (var part in parts[harm ? 3.. : ..3]) ApplyStatusResistBuff(statuses, part);
        }
        int? place = saved.ctp switch
        {
            SkillParamCalcTypes.Add => saved.vtp != 0 ? 1 : 0,
            SkillParamCalcTypes.Scale => 2,
            _ => null,
        };
        // Calculation types other than Add and Scale have no slot, so no buff is made.
        if (place is null) return null;
        // A debuff of type Add with vtp 0 takes slot 0 + 3 = 3; a Scale debuff takes 2 + 3 = 5.
        var values = parts[place.Value + (harm ? 3 : 0)];
        // For skills that absorb or give, the values are read from the saved text and not taken
        // from the calculation above.
        if (skill.AbsorbAndGive != eAbsorbAndGive.None) values.FromSuspendString(saved.bss);

        var param = effect.param!;
        var buff = battle.CreateBuffAttachment(user, this, skill, saved.stg, effect, harm ? BuffTypes.Debuff : BuffTypes.Buff, saved.vtp != 0, saved.ctp,
            values, param.cond, saved.tur, param.chk_target, param.chk_timing, saved.ipa, skill.DuplicateCount);
        if (buff is null) return null;
        (buff.turn, buff.LinkageID, buff.UpBuffCount) = (saved.tur, saved.lid, saved.ubc); // the turns left are what they are, whatever the user's gifts
        // Runs after UpBuffCount has been restored, so that the update meets the saved count and
        // not that of a fresh buff.
        UpdateUpBuffEffect(buff, EffectCheckTimings.ActionStart, false);
        buff.ResistStatusBuffList = resisted;
        return buff;
    }

    /// <summary>
    /// The skill's own effect is preferred; without it the parameters come from the master data by
    /// the saved condition id. They may stay null and are passed on like that.
    /// </summary>
    private CondAttachment? Rebuild(BattleCore battle, UnitInfo.Cond saved, Unit? user, Unit? check, SkillData? skill)
    {
        var param = skill?.GetCondEffect(saved.stg)?.param;
        if (param is null && !string.IsNullOrEmpty(saved.cid)) param = GameManager.Instance.MasterParam.GetCondEffectParam(saved.cid);
        var cond = battle.CreateCondAttachment(user, this, skill, saved.stg, param, saved.cdt, saved.ucd, saved.cnd, EffectCheckTargets.Target,
            saved.tim, saved.tur, saved.ipa, saved.icu, saved.dmg, saved.jwl, saved.hct);
        if (cond is not null) (cond.CheckTarget, cond.LinkageID, cond.CondId) = (check, saved.lid, saved.cid);
        return cond;
    }

    /// <summary>Lays the buff that belongs to a condition on the unit, for as long as it had left.</summary>
    private void LinkBuff(CondAttachment cond, UnitInfo info)
    {
        // 0 stands for no linked buff.
        if (cond.LinkageID == 0) return;
        // If a saved buff shares the link id, its turns count: with 2 left there and 3 on the
        // condition, the linked buff gets 2. Otherwise it lasts as long as the condition.
        CondLinkageBuffAttach(cond, info.bfl.Find(buff => buff.lid == cond.LinkageID)?.tur ?? cond.turn, false);
    }
}
