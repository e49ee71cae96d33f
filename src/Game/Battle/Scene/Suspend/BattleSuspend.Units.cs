namespace VIDA;

using UnitInfo = BattleSuspend.Data.UnitInfo;

// How a unit is written down; taking it back is up to the unit.
public static partial class BattleSuspend
{
    /// <param name="isForOther">For another player's game, which gives up the passive effects of its cards before it takes these.</param>
    private static UnitInfo Describe(BattleCore battle, Unit unit, bool isForOther = false)
    {
        var info = new UnitInfo
        {
            nam = unit.UnitName ?? "", nhp = unit.CurrentStatus.param.hp, chp = unit.UnitChangedHp, gem = unit.Gems,
            ugx = unit.x, ugy = unit.y, uix = unit.initX, uiy = unit.initY, dir = unit.Direction,
            ufg = unit.UnitFlag, isb = unit.IsSub, crt = unit.ChargeTime,
            tgi = GetIdxFromAllUnits(battle, unit.Target), rti = GetIdxFromAllUnits(battle, unit.RageTarget), cti = -1,
            dct = unit.DeathCount, ajw = unit.AutoJewel, wtt = unit.WaitClock, mvt = unit.WaitMoveTurn,
            acc = unit.ActionCount, tuc = unit.TurnCount, trc = unit.EventTrigger?.Count ?? 0, klc = unit.KillCount,
            etr = [.. (unit.EntryTriggers ?? []).Select(static trigger => trigger.on ? 1 : 0)],
            aid = unit.AIActionIndex, atu = unit.AIActionTurnCount, apt = unit.AIPatrolIndex,
            boi = unit.CreateBreakObjId ?? "", boc = unit.CreateBreakObjClock, tid = unit.TeamId, fst = unit.FriendStates,
            ist = unit.InfinitySpawnTag, isd = unit.InfinitySpawnDeck,
            did = unit.DtuParam?.Iname ?? "", dfu = GetIdxFromAllUnits(battle, unit.DtuFromUnit), drt = unit.DtuRemainTurn,
            okd = unit.OverKillDamage, bhp = unit.BossLongCurHP,
        };
        DescribeCast(battle, unit, info);
        DescribeSkills(unit, info);
        info.bfl = [.. unit.BuffAttachments.Where(buff => IsKept(buff, isForOther)).Select(buff => Describe(battle, buff))];
        info.cdl = [.. unit.CondAttachments.Where(cond => IsKept(cond.IsPassive, cond.UseCondition, cond.skill, isForOther)).Select(cond => Describe(battle, cond))];
        info.shl =
        [
            .. unit.Shields.Select(static shield => new UnitInfo.Shield
            {
                inm = shield.skill_param?.iname ?? "", nhp = shield.hp, mhp = shield.hpMax, ntu = shield.turn, mtu = shield.turnMax,
                drt = shield.damage_rate, dvl = shield.damage_value,
            }),
        ];
        info.mhl = [.. unit.MhmDamageLists.Select(static loss => new UnitInfo.MhmDmg { typ = loss.mType, dmg = loss.mDamage })];
        info.tfl = [.. unit.FtgtTargetList.Select(Taunt)];
        info.ffl = [.. unit.FtgtFromList.Select(Taunt)];
        info.protects = [.. unit.Protects.Select(Cover)];
        info.guards = [.. unit.Guards.Select(Cover)];
        return info;

        UnitInfo.Ftgt Taunt(Unit.UnitForcedTargeting taunt) => new() { uni = GetIdxFromAllUnits(battle, taunt.mUnit), tur = taunt.mTurn };

        UnitInfo.Protect Cover(Unit.UnitProtect cover) =>
            new() { target = GetIdxFromAllUnits(battle, cover.target), value = cover.value, skillIname = cover.skillIname };
    }

    private static void DescribeCast(BattleCore battle, Unit unit, UnitInfo info)
    {
        if (unit.CastSkill is not { } skill) return;
        (info.csi, info.ctm, info.cid) = (skill.SkillID ?? "", unit.CastTime, unit.CastIndex);
        info.cti = GetIdxFromAllUnits(battle, unit.UnitTarget);
        var gone = info.cti < 0 ? unit.UnitTarget : null; // foes that keep coming leave the list when they fall, and the skill goes to where they stood
        (info.ctx, info.cty) = unit.GridTarget is { } cell ? (cell.x, cell.y) : gone is not null ? (gone.x, gone.y) : (-1, -1);
        if (unit.CastSkillGridMap is not { } area) return;
        (info.cgw, info.cgh, info.cgm) = (area.w, area.h, [.. area.data.Select(static marked => marked ? 1 : 0)]);
    }

    private static void DescribeSkills(Unit unit, UnitInfo info)
    {
        info.iil =
        [
            .. unit.InspInsList.Select(static insp => new UnitInfo.Insp
                { aii = (int)insp.mArtifact.UniqueID, sno = insp.mSlotNo, val = insp.mValid ? 1 : 0, cct = insp.mCheckCtr }),
        ];
        info.iul = [.. unit.InspUseList.Select(static insp => (int)insp.mArtifact.UniqueID)];
        info.acl = [.. unit.AbilityChangeLists.Where(static change => change.mDataLists.Count > 0).Select(Steps)];
        info.aal = [.. unit.AddedAbilitys.Select(static added => new UnitInfo.AddedAbil { aid = added.AbilityID ?? "", exp = added.Exp, nct = added.IsNoneCategory })];
        info.sul = [.. unit.GetSkillUseCount().Select(static count => new UnitInfo.SkillUse { sid = count.Key.SkillID ?? "", ctr = count.Value })];
        info.hpi = [.. unit.JudgeHpLists.Select(static skill => skill.SkillID ?? "")];
        info.revivals = [.. unit.RevivalList.Select(static used => new UnitInfo.Revival { iname = used.iname, count = used.cnt })];
        info.autoHpJudges =
        [
            .. unit.AutoHpJudgeSkillList.Where(static used => used.usedSkills.Count > 0)
                .Select(static used => new UnitInfo.AutoHpJudge { skillId = used.skillId, usedSkills = [.. used.usedSkills] }),
        ];
        info.manipulates =
        [
            .. unit.SkillManipulate.Select(static own => new UnitInfo.SkillManipulate
                { value = own.value, skillIname = own.skillIname, damageType = own.damageType, elem = own.element, passive = own.passive }),
        ];
        info.manipulateBreaks = [.. unit.SkillManipulateBreak.Select(static broken => new UnitInfo.SkillManipulateBreak { iname = broken.Iname })];

        static UnitInfo.AbilChg Steps(Unit.AbilityChange change) => new()
        {
            acd =
            [
                .. change.mDataLists.Select(static step => new UnitInfo.AbilChg.Data
                {
                    fid = step.mFromAp.iname, tid = step.mToAp.iname, tur = step.mTurn, irs = step.mIsReset ? 1 : 0, exp = step.mExp,
                    iif = step.mIsInfinite ? 1 : 0,
                }),
            ],
        };
    }

    /// <summary>What passive effects give by themselves comes back by itself.</summary>
    private static bool IsKept(bool passive, ESkillCondition use, SkillData? skill, bool isForOther) =>
        !passive || use == ESkillCondition.Weather || skill is not null && (isForOther || !skill.IsSubActuate());

    private static bool IsKept(BuffAttachment buff, bool isForOther) =>
        buff.CheckTiming != EffectCheckTimings.Moment && !(isForOther && buff.CheckTiming == EffectCheckTimings.MomentStart) &&
        (buff.Param is { mIsUpBuff: true } || IsKept(buff.IsPassive, buff.UseCondition, buff.skill, isForOther));

    private static UnitInfo.Buff Describe(BattleCore battle, BuffAttachment buff) => new()
    {
        sid = buff.skill?.SkillID ?? "", stg = buff.skilltarget, bid = buff.Param?.iname ?? "", tur = buff.turn,
        uni = GetIdxFromAllUnits(battle, buff.user), cui = GetIdxFromAllUnits(battle, buff.CheckTarget),
        tim = buff.CheckTiming, ipa = buff.IsPassive, ucd = buff.UseCondition,
        btp = buff.BuffType, vtp = buff.IsNegativeValueIsBuff ? 1 : 0, ctp = buff.CalcType, lid = buff.LinkageID, ubc = buff.UpBuffCount,
        bss = buff.skill is { AbsorbAndGive: not eAbsorbAndGive.None } ? buff.status.ToSuspendString() : "",
        rsl = [.. (buff.ResistStatusBuffList ?? []).Select(static resist => new UnitInfo.Buff.ResistStatus { rst = resist.mType, rsv = resist.mVal })],
        lad = buff.LastAtkDetailType,
    };

    private static UnitInfo.Cond Describe(BattleCore battle, CondAttachment cond) => new()
    {
        sid = cond.skill?.SkillID ?? "", stg = cond.skilltarget, cid = cond.CondId, tur = cond.turn,
        uni = GetIdxFromAllUnits(battle, cond.user), cui = GetIdxFromAllUnits(battle, cond.CheckTarget),
        tim = cond.CheckTiming, ipa = cond.IsPassive, ucd = cond.UseCondition, cdt = cond.CondType, cnd = cond.Condition, icu = cond.IsCurse,
        lid = cond.LinkageID, dmg = cond.Damage, jwl = cond.CostJewel, hct = cond.HealCount,
    };
}
