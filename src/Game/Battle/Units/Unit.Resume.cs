namespace VIDA;

using UnitInfo = BattleSuspend.Data.UnitInfo;

/// <summary>Taking the state that another player's machine sent, after this one had lost the room. The unit then goes on in step with theirs.</summary>
public partial class Unit
{
    /// <param name="buffskill">The skill, its user and the unit checked, for each buff sent; likewise for conditions.</param>
    public bool SetupResume(MultiPlayResumeUnitData data, Unit? target, Unit? rage, Unit? casttarget,
        List<MultiPlayResumeSkillData> buffskill, List<MultiPlayResumeSkillData> condskill)
    {
        if (UnitParam.iname != data.iname)
        {
            DebugUtility.LogError($"Host unit: '{data.iname}' and Client unit: '{UnitParam.iname}' do not match. Unit will not be initialized.");
            return false;
        }
        var battle = BattleCore.Current;
        var info = ToSuspended(data);
        RestoreValues(battle, info);
        (mGridPositionTurnStart, mTurnStartDir) = (mGridPosition, Direction);
        NoteHighestHp();
        (Target, mRageTarget, OwnerPlayerIndex) = (target, rage, data.own);
        if (data.entry != 0) IsSub = false;

        if (!string.IsNullOrEmpty(data.castskill))
        {
            var aimedCell = mGridTarget;
            RestoreCast(battle, info);
            if (data.ctx == -1 || data.cty == -1) mGridTarget = aimedCell;
            mUnitTarget = casttarget;
        }
        SuspendClearBuffCondEffects(true);
        if (battle is not null)
        {
            ResumeBuffs(battle, info, buffskill);
            ResumeConditions(battle, info, condskill);
        }
        RestoreLists(battle, info);
        if (battle is not null) RestoreCover(battle, info);
        RestorePowers(info);
        (mCurrentStatus.param.hp, mUnitFlag) = (data.hp, data.flag);
        FinishRestoring();
        EntryUnit = data.entry != 0;
        return true;
    }

    private void ResumeBuffs(BattleCore battle, UnitInfo info, List<MultiPlayResumeSkillData> skills)
    {
        foreach (var (saved, given) in info.bfl.Zip(skills))
        {
            if (given.skill is not { } skill)
            {
                if (saved.ucd == ESkillCondition.Weather) SetSuspendWeatherBuff(saved.bid, saved.tur);
                else TakeGimmickBuff(given.user, saved.tur);
                continue;
            }
            if (EffectOf(skill, saved) is not { } effect || Rebuild(battle, saved, given.user, skill, effect) is not { } buff) continue;
            if (!(skill.Condition == ESkillCondition.CardSkill && skill.IsPassiveSkill())) MakeRoom(buff);
            mBuffAttachments.Add(buff);
        }
    }

    private void ResumeConditions(BattleCore battle, UnitInfo info, List<MultiPlayResumeSkillData> skills)
    {
        var own = mCondAttachments.ToHashSet(); // what the unit has by itself; a skill can have given the others more than once
        foreach (var (saved, given) in info.cdl.Zip(skills))
        {
            if (Rebuild(battle, saved, given.user, given.check, given.skill) is not { } cond) continue;
            int same = cond.skill is null ? -1 : mCondAttachments.FindIndex(held => own.Contains(held) &&
                held.skill?.SkillID == cond.skill.SkillID && held.CondType == cond.CondType && held.Condition == cond.Condition);
            if (same >= 0) mCondAttachments.RemoveAt(same);
            mCondAttachments.Add(cond);
            LinkBuff(cond, info);
        }
    }

    /// <summary>Both ways of going on know the same things about a unit; only their records differ.</summary>
    internal static UnitInfo ToSuspended(MultiPlayResumeUnitData data) => new()
    {
        nhp = data.hp, chp = data.chp, gem = data.gem, ugx = data.x, ugy = data.y, uix = data.initx, uiy = data.inity, dir = (EUnitDirection)data.dir,
        crt = data.chargetime, csi = data.castskill ?? "", ctm = data.casttime, cid = data.castindex, ctx = data.ctx, cty = data.cty,
        cgw = data.grid_w, cgh = data.grid_h, cgm = data.castgrid ?? [], dct = data.deathcnt, ajw = data.autojewel, wtt = data.waitturn,
        mvt = data.moveturn, acc = data.actcnt, tuc = data.turncnt, trc = data.trgcnt, klc = data.killcnt, etr = data.etr ?? [],
        aid = data.aiindex, atu = data.aiturn, apt = data.aipatrol, boi = data.boi ?? "", boc = data.boc, ist = data.ist, isd = data.isd,
        did = data.did ?? "", dfu = data.dfu, drt = data.drt, okd = data.okd,
        acl =
        [
            .. (data.abilchgs ?? []).Where(static change => change.acd is not null).Select(static change => new UnitInfo.AbilChg
            {
                acd = [.. change.acd.Select(static step => new UnitInfo.AbilChg.Data { fid = step.fid, tid = step.tid, tur = step.tur, irs = step.irs, exp = step.exp, iif = step.iif })],
            }),
        ],
        aal = [.. (data.addedabils ?? []).Select(static added => new UnitInfo.AddedAbil { aid = added.aid, exp = added.exp, nct = added.nct })],
        sul = [.. (data.skillname ?? []).Zip(data.skillcnt ?? [], static (skill, count) => new UnitInfo.SkillUse { sid = skill, ctr = count })],
        bfl = [.. (data.buff ?? []).Select(ToSuspendedBuff)],
        cdl = [.. (data.cond ?? []).Select(ToSuspendedCond)],
        shl =
        [
            .. (data.shields ?? []).Select(static shield => new UnitInfo.Shield
                { inm = shield.inm, nhp = shield.nhp, mhp = shield.mhp, ntu = shield.ntu, mtu = shield.mtu, drt = shield.drt, dvl = shield.dvl }),
        ],
        hpi = [.. data.hpis ?? []],
        mhl = [.. (data.mhm_dmgs ?? []).Select(static loss => new UnitInfo.MhmDmg { typ = (eTypeMhmDamage)loss.typ, dmg = loss.dmg })],
        tfl = [.. (data.tfl ?? []).Select(static taunt => new UnitInfo.Ftgt { uni = taunt.uni, tur = taunt.tur })],
        ffl = [.. (data.ffl ?? []).Select(static taunt => new UnitInfo.Ftgt { uni = taunt.uni, tur = taunt.tur })],
        protects = [.. (data.protects ?? []).Select(ToSuspendedCover)],
        guards = [.. (data.guards ?? []).Select(ToSuspendedCover)],
        revivals = [.. (data.revivals ?? []).Select(static revival => new UnitInfo.Revival { iname = revival.iname, count = revival.count })],
        autoHpJudges = [.. (data.autohpjudges ?? []).Select(static used => new UnitInfo.AutoHpJudge { skillId = used.skillId, usedSkills = used.usedSkills })],
        manipulates =
        [
            .. (data.Manipulates ?? []).Select(static own => new UnitInfo.SkillManipulate
                { value = own.value, skillIname = own.skillIname, damageType = own.damageType, elem = own.elem, passive = own.passive }),
        ],
        manipulateBreaks = [.. (data.ManipulateBreaks ?? []).Select(static broken => new UnitInfo.SkillManipulateBreak { iname = broken.iname })],
    };

    private static UnitInfo.Protect ToSuspendedCover(MultiPlayResumeProtect cover) =>
        new() { target = cover.target, value = cover.value, skillIname = cover.skillIname };

    private static UnitInfo.Buff ToSuspendedBuff(MultiPlayResumeBuff buff) => new()
    {
        stg = (SkillEffectTargets)buff.skilltarget, bid = buff.bc_id, tur = buff.turn, tim = (EffectCheckTimings)buff.timing, ipa = buff.passive,
        ucd = (ESkillCondition)buff.condition, btp = (BuffTypes)buff.type, vtp = buff.vtp, ctp = (SkillParamCalcTypes)(byte)buff.calc,
        lid = buff.lid, ubc = buff.ubc, bss = buff.bss, lad = (AttackDetailTypes)buff.lad,
        rsl = [.. (buff.rsl ?? []).Select(static resist => new UnitInfo.Buff.ResistStatus { rst = (StatusTypes)resist.rst, rsv = resist.rsv })],
    };

    private static UnitInfo.Cond ToSuspendedCond(MultiPlayResumeBuff cond) => new()
    {
        stg = (SkillEffectTargets)cond.skilltarget, cid = cond.bc_id, tur = cond.turn, tim = (EffectCheckTimings)cond.timing, ipa = cond.passive,
        ucd = (ESkillCondition)cond.condition, cdt = (ConditionEffectTypes)cond.type, cnd = (EUnitCondition)cond.calc, icu = cond.curse != 0,
        lid = cond.lid, dmg = cond.dmg, jwl = cond.jwl, hct = cond.hct,
    };
}
