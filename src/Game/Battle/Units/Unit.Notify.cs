namespace VIDA;

/// <summary>What a unit does when the engine tells it of maps, turns and continues.</summary>
public partial class Unit
{
    public void NotifyMapStart()
    {
        SetUnitFlag(EUnitFlag.Moved | EUnitFlag.Action | EUnitFlag.Sneaking | EUnitFlag.Paralysed | EUnitFlag.ForceMoved |
            EUnitFlag.EntryDead | EUnitFlag.TriggeredAutoSkills | EUnitFlag.UnitChanged | EUnitFlag.UnitWithdraw | EUnitFlag.ToDying, false);
        if (!IsUnitFlag(EUnitFlag.InfinitySpawn)) SetUnitFlag(EUnitFlag.Reinforcement, false);
        mBuffAttachments.RemoveAll(static buff => !buff.IsLasting);
        mCondAttachments.RemoveAll(static cond => !cond.IsLasting);
        ClearMhmDamage();
        mAbilityChangeLists.Clear();
        RefreshBattleAbilitysAndSkills();
        UpdateBuffEffects();
        UpdateCondEffects();
        CalcCurrentStatus(false, false);
        InitializeSkillUseCount();
        ClearJudgeHpLists();
    }

    /// <summary>Leaves behind what it had to do with foes of the last map. What asks for turns counts those of one map.</summary>
    public void NotifyNextMap(UnitSetting? place)
    {
        CancelCastSkill();
        CancelProtect(null);
        CancelForcedTargeting();
        (mChargeTime, mActionCount) = (0, 0);
        if (place is null) return;
        (mGridPosition, mGridPositionInit, Direction) = (place.pos, place.pos, (EUnitDirection)place.dir);
        SetStartCharge(place.startCtCalc, place.startCtVal);
    }

    /// <summary>The player goes on after a defeat: everything is full again.</summary>
    public void NotifyContinue()
    {
        NoteHighestHp();
        Recover();
        CancelCastSkill();
        CancelProtect(null);
        ClearSkillRevival();
        ClearSkillAutoHpJudge();
        ClearSkillManipulate();
        mBuffAttachments.RemoveAll(static buff => buff.CheckTiming == EffectCheckTimings.Moment); // a neighbour's gift would keep out the unit's own of the same kind
        NotifyMapStart();
        Recover(); // also what withering had taken for good
        mChargeTime = ChargeTimeMax;

        void Recover()
        {
            (mCurrentStatus.param.hp, mCurrentStatus.param.mp) = (mMaximumStatus.param.hp, mMaximumStatus.param.mp);
            NoteHighestHp();
        }
    }

    public void NotifyCommandStart()
    {
        if (mSide == EUnitSide.Player) GlobalVars.MaxLevelInBattle = Math.Max(GlobalVars.MaxLevelInBattle, mUnitData.Lv);
        CalcCurrentStatus(false, false);
    }

    /// <summary>Frees the commands of a new turn; a unit that still has to wait counts as having moved.</summary>
    public void NotifyActionStartSetCommand()
    {
        SetUnitFlag(EUnitFlag.Moved, mMoveWaitTurn > 0);
        SetUnitFlag(EUnitFlag.Action | EUnitFlag.Escaped | EUnitFlag.Sneaking | EUnitFlag.Paralysed | EUnitFlag.ForceMoved, false);
        SetCommandFlag(EUnitCommandFlag.Move | EUnitCommandFlag.Action, false);
    }

    public void NotifyActionStart(List<Unit>? others, bool IsNotUpdateTurn = false)
    {
        if (IsNotUpdateTurn)
        {
            (mGridPositionTurnStart, mTurnStartDir) = (mGridPosition, Direction);
            NotifyActionStartSetCommand();
            return;
        }
        foreach (var other in others ?? []) other.CountDown(this, EffectCheckTimings.ActionStart, EffectCheckTimings.Moment, EffectCheckTimings.MomentStart);
        UpdateShieldTurn();
        UpdateProtectTurn();
        UpdateManipulateTurn();
        UpdateForcedTargetingTurn();
        UpdateDeathSentence();
        if (mRageTarget is not null && mRageTarget.IsDeadCondition()) CureCondEffects(EUnitCondition.Rage, forced: true);
        (mGridPositionTurnStart, mTurnStartDir) = (mGridPosition, Direction);
        SpeakFirst();
        NotifyActionStartSetCommand();
        mMoveWaitTurn = Math.Max(mMoveWaitTurn - 1, 0);
        mActionCount++;
        if (mAIActionIndex < mAIActionTable.actions.Count) mAIActionTurnCount++;
    }

    public void NotifyActionEnd()
    {
        UpdateAbilityChange();
        ChargeTimeDec();
        SetCommandFlag(EUnitCommandFlag.Move | EUnitCommandFlag.Action, false); // paid, also for a shape that it takes before its next turn
        CalcCurrentStatus(false, false);
    }

    public void NotifyActionEndAfter(List<Unit>? others)
    {
        foreach (var other in others ?? []) other.CountDown(this, EffectCheckTimings.ActionEnd, EffectCheckTimings.Moment);
    }

    /// <summary>Counts down powers that turn damage aside, and drops those that have run out in any way.</summary>
    public void UpdateManipulateTurn()
    {
        foreach (var entry in mSkillManipulateList)
            if (entry is { eternal: false, type: ProtectTypes.Turn }) entry.value = Math.Max(entry.value - 1, 0);
        mSkillManipulateList.RemoveAll(static entry => entry is { value: < 1 });
    }

    // The moments are those of what a unit has from its place, which is renewed at once.
    private void CountDown(Unit acting, EffectCheckTimings turn, params EffectCheckTimings[] moments)
    {
        var (hp, gems) = (mCurrentStatus.param.hp, mCurrentStatus.param.mp);
        UpdateCondEffectTurnCount(turn, acting);
        UpdateCondEffects();
        UpdateBuffEffectTurnCount(turn, acting);
        foreach (var moment in moments) UpdateBuffEffectTurnCount(moment, acting);
        UpdateBuffEffects();
        setRelatedBuff(x, y);
        foreach (var moment in moments) TrickData.MomentBuff(this, x, y, moment);
        CalcCurrentStatusWith(hp, gems);
    }

    private void NoteHighestHp()
    {
        if (mSide == EUnitSide.Player) GlobalVars.MaxHpInBattle = Math.Max(GlobalVars.MaxHpInBattle, mCurrentStatus.param.hp);
    }

    private void SpeakFirst()
    {
        if (IsDead || !IsEntry || IsUnitFlag(EUnitFlag.FirstAction)) return;
        if (IsPartyMember && !IsUnitFlag(EUnitFlag.DisableFirstVoice) &&
            BattleCore.Current is { } battle && (!battle.IsMultiPlay || battle.MultiFinishLoad))
            PlayBattleVoice("battle_0030");
        SetUnitFlag(EUnitFlag.FirstAction, true);
    }

    public void LoadBattleVoice()
    {
        if (mBattleVoice is null && mUnitData.GetUnitSkinVoiceSheetName() is { Length: > 0 } sheet)
            mBattleVoice = new MySound.Voice("VO_" + sheet, sheet, mUnitData.GetUnitSkinVoiceCueName() + "_");
    }

    public void UnloadBattleVoice()
    {
        mBattleVoice?.Cleanup();
        mBattleVoice = null;
    }

    /// <summary>Lets the unit speak, once its voice is loaded.</summary>
    public void PlayBattleVoice(string cue_id) => mBattleVoice?.Play(cue_id);
}
