namespace VIDA;

using UnitInfo = BattleSuspend.Data.UnitInfo;

/// <summary>
/// Takes back what a saved battle knows of the unit; <c>BattleSuspend.Units.cs</c> wrote it. Later steps need what earlier ones brought back, so their
/// order counts.
/// </summary>
public partial class Unit
{
    public bool SetupSuspend(BattleCore? bc, UnitInfo? unit_info)
    {
        if (bc is null || unit_info is null) return false;
        mUnitFlag = unit_info.ufg;
        IsSub = unit_info.isb;
        mTeamId = unit_info.tid;
        mFriendStates = unit_info.fst;
        (Target, mRageTarget) = (UnitAt(bc, unit_info.tgi), UnitAt(bc, unit_info.rti));
        RestoreValues(bc, unit_info);
        mInspInsList.Clear();
        foreach (var insp in unit_info.iil) EntryInspIns(insp.aii, insp.sno, insp.val != 0, insp.cct);
        mInspUseList.Clear();
        foreach (int artifact in unit_info.iul) EntryInspUse(artifact);
        if (!string.IsNullOrEmpty(unit_info.csi))
        {
            RestoreCast(bc, unit_info);
            mUnitTarget = UnitAt(bc, unit_info.cti);
        }
        RestoreCover(bc, unit_info);
        RestorePowers(unit_info);
        SuspendClearBuffCondEffects(false);
        RestoreBuffs(bc, unit_info);
        RestoreConditions(bc, unit_info);
        RestoreLists(bc, unit_info);
        mCurrentStatus.param.hp = unit_info.nhp;
        SetBossCurrentHP(unit_info.bhp);
        FinishRestoring();
        return true;
    }

    private static Unit? UnitAt(BattleCore battle, int index) => BattleSuspend.GetUnitFromAllUnits(battle, index);

    private void RestoreValues(BattleCore? battle, UnitInfo info)
    {
        (mCurrentStatus.param.hp, mUnitChangedHp, Gems) = (info.nhp, info.chp, info.gem);
        (mGridPosition, mGridPositionInit) = (new IntVector2(info.ugx, info.ugy), new IntVector2(info.uix, info.uiy));
        (Direction, mChargeTime) = (info.dir, info.crt);
        mDeathCount = info.dct;
        mAutoJewel = info.ajw;
        mWaitEntryClock = info.wtt;
        mMoveWaitTurn = info.mvt;
        (mActionCount, mTurnCount, mKillCount) = (info.acc, info.tuc, info.klc);
        if (mEventTrigger is not null) mEventTrigger.Count = info.trc;
        foreach (var (trigger, on) in (mEntryTriggers ?? []).Zip(info.etr)) trigger.on = on != 0;
        (mAIActionIndex, mAIActionTurnCount, mAIPatrolIndex) = (info.aid, info.atu, info.apt);
        (mCreateBreakObjId, mCreateBreakObjClock) = (info.boi, info.boc);
        (mInfinitySpawnTag, mInfinitySpawnDeck) = (info.ist, info.isd);
        mDtuParam = string.IsNullOrEmpty(info.did) ? null : GameManager.Instance.MasterParam.GetDynamicTransformUnitParam(info.did);
        mDtuFromUnit = BattleSuspend.GetUnitFromAllUnits(battle, info.dfu);
        (mDtuRemainTurn, mOverKillDamage) = (info.drt, info.okd);
    }

    // After the abilities: the skill can be one that the unit has gained in battle.
    private void RestoreCast(BattleCore? battle, UnitInfo info)
    {
        (mCastSkill, mCastTime, mCastIndex) = (GetSkillData(info.csi), info.ctm, info.cid);
        if (battle?.CurrentMap is { } map) mGridTarget = map[info.ctx, info.cty];
        if (info.cgm.Length == 0) return;
        mCastSkillGridMap = new GridMap<bool>(info.cgw, info.cgh);
        for (int i = 0; i < info.cgm.Length; i++) mCastSkillGridMap.set(i, info.cgm[i] != 0);
    }

    internal void RestoreAbilities(UnitInfo info)
    {
        var master = GameManager.Instance.MasterParam;
        mAbilityChangeLists.Clear();
        foreach (var saved in info.acl)
        {
            var change = new AbilityChange();
            foreach (var step in saved.acd)
                if (master.GetAbilityParam(step.fid) is { } from && master.GetAbilityParam(step.tid) is { } to)
                    change.Add(from, to, step.tur, step.irs != 0, step.exp, step.iif != 0);
            if (change.mDataLists.Count > 0 && change.mDataLists.Count == saved.acd.Count) mAbilityChangeLists.Add(change);
        }
        mAddedAbilitys.Clear();
        mAddedSkills.Clear();
        foreach (var added in info.aal)
            if (master.GetAbilityParam(added.aid) is { } param) CreateAddedAbilityAndSkills(param, added.exp, added.nct);
        if (info.aal.Count > 0) RefreshBattleAbilitysAndSkills();

        // Of several skills with one id, each gets its own count back.
        var seen = new Dictionary<string, int>();
        foreach (var use in info.sul)
        {
            int earlier = seen.GetValueOrDefault(use.sid);
            seen[use.sid] = earlier + 1;
            if (GetSkillForUseCount(use.sid, earlier) is { } skill) mSkillUseCount[skill] = use.ctr;
        }
    }

    private void RestoreCover(BattleCore battle, UnitInfo info)
    {
        ClearProtect();
        foreach (var cover in info.protects) ResumeProtect(cover, battle, false);
        ClearGuard();
        foreach (var cover in info.guards) ResumeProtect(cover, battle, true);
    }

    private void RestorePowers(UnitInfo info)
    {
        ClearSkillRevival();
        foreach (var revival in info.revivals) ResumeRevival(revival);
        ClearSkillAutoHpJudge();
        foreach (var used in info.autoHpJudges) ResumeAutoHpJudge(used);
        ClearSkillManipulate();
        foreach (var manipulate in info.manipulates) ResumeSkillManipulate(manipulate);
        foreach (var broken in info.manipulateBreaks) ResumeSkillManipulateBreak(broken);
    }

    private void RestoreLists(BattleCore? battle, UnitInfo info)
    {
        ClearShield();
        foreach (var shield in info.shl)
            AddShieldSuspend(KnownSkill(shield.inm), shield.nhp, shield.mhp, shield.ntu, shield.mtu, shield.drt, shield.dvl);
        ClearJudgeHpLists();
        foreach (string skill in info.hpi) AddJudgeHpLists(GetSkillData(skill));
        ClearMhmDamage();
        foreach (var loss in info.mhl) AddMhmDamage(loss.typ, loss.dmg);
        Replace(mFtgtTargetList, Taunts(info.tfl));
        Replace(mFtgtFromList, Taunts(info.ffl));

        List<UnitForcedTargeting> Taunts(List<UnitInfo.Ftgt> saved) =>
        [
            .. saved.Select(taunt => (Unit: BattleSuspend.GetUnitFromAllUnits(battle, taunt.uni), taunt.tur))
                .Where(static taunt => taunt.Unit is not null).Select(static taunt => new UnitForcedTargeting(taunt.Unit!, taunt.tur)),
        ];
    }

    private void FinishRestoring()
    {
        UpdateBuffEffects();
        UpdateCondEffects();
        CalcCurrentStatus(false, false);
    }

    private static SkillParam? KnownSkill(string? iname) => MasterParam.Current?.FindSkillParam(iname);

    public void ClearProtect() => mProtects.Clear();
    public void ClearGuard() => mGuards.Clear();

    public void ResumeProtect(UnitInfo.Protect protect, BattleCore? btl, bool isGuard)
    {
        if (KnownSkill(protect.skillIname) is not { ProtectSkill: { } cover } skill) return;
        if (BattleSuspend.GetUnitFromAllUnits(btl, protect.target) is not { } target) return;
        (isGuard ? mGuards : mProtects).Add(new UnitProtect
        {
            target = target, skillIname = protect.skillIname, value = protect.value,
            type = cover.Type, damageType = cover.DamageType, range = cover.Range, height = cover.Height,
            eternal = cover.IsProtectEternal(protect.value), passive = skill.timing is ESkillTiming.Auto or ESkillTiming.Passive,
        });
    }

    public void ResumeRevival(UnitInfo.Revival? revival)
    {
        if (GetSkillData(revival?.iname) is not null) // also of an ability that it has exchanged since, and may take again
            mSkillRevivalList.Add(new UnitRevival { iname = revival!.iname, cnt = revival.count });
    }

    public void ResumeAutoHpJudge(UnitInfo.AutoHpJudge? autoHpJudge)
    {
        if (autoHpJudge is { usedSkills: { Count: > 0 } used })
            mSkillAutoHpJudgeList.Add(new UnitAutoHpJudge { skillId = autoHpJudge.skillId, usedSkills = [.. used] });
    }

    public void ResumeSkillManipulate(UnitInfo.SkillManipulate manipulate)
    {
        if (string.IsNullOrEmpty(manipulate.skillIname) || SkillManipulateParam.GetSkillManipulateParam(manipulate.skillIname) is not { } param) return;
        mSkillManipulateList.Add(new UnitManipulate
        {
            skillIname = manipulate.skillIname, value = manipulate.value, damageType = manipulate.damageType, element = manipulate.elem,
            passive = manipulate.passive, type = param.Type, manipulate = param.Manipulate, ratio = param.Ratio, eternal = param.IsEternal,
            effect = param.Effect,
        });
    }

    public void ResumeSkillManipulateBreak(UnitInfo.SkillManipulateBreak manipulateBreak)
    {
        if (!string.IsNullOrEmpty(manipulateBreak.iname) && SkillManipulatePierceParam.GetSkillManipulatePierceParam(manipulateBreak.iname) is { } param)
            mSkillManipulatePierceSaveList.Add(param);
    }
}
