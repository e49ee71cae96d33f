/*
 * Works out whole battles in small steps without a scene, and also handles suspended battles and
 * orders from other players. ArenaCalcStart sets the state, ArenaCalcStep is called until it
 * returns true, and ArenaCalcFinish then lowers mIsArenaCalc. Between calls mArenaCalcTypeNext
 * holds the next step; TakeArenaStep carries it out and chooses the one after it.
 * ArenaResetQuestData can rebuild the battle from what ArenaKeepQuestData stored.
 */
namespace VIDA;

/// <summary>Battles that are worked out first and shown afterwards, battles that are put away, and commands from other players.</summary>
public sealed partial class BattleCore
{
    private const int ArenaStepsAtOnce = 64;

    public bool CheckEnableSuspendSave() => mQuestParam!.CheckEnableSuspendStart() && !IsMultiPlay;
    public bool SaveSuspendData() => BattleSuspend.SaveData();
    public static void RemoveSuspendData() => BattleSuspend.RemoveData();

    public bool CheckEnableSuspendStart() => !GameManager.Instance.MasterParam.FixParam.IsDisableSuspend && CheckEnableSuspendSave() && BattleSuspend.IsExistData();

    public bool LoadSuspendData()
    {
        if (!GlobalVars.BtlIDStatus) return false;
        using var call = Change();
        bool loaded = BattleSuspend.LoadData();
        // The mark is used up by the attempt, whether or not the data could be loaded, so a second
        // call returns at once.
        GlobalVars.BtlIDStatus.Set(false);
        if (!loaded) return false;
        Logs.Reset();
        // The weather stands still while NextOrder runs for the restored battle. Both switches are
        // true afterwards, whatever they were before.
        WeatherData.IsExecuteUpdate = WeatherData.IsEntryConditionLog = false;
        NextOrder(true);
        WeatherData.IsExecuteUpdate = WeatherData.IsEntryConditionLog = true;
        return true;
    }

    public void SetBattleID(long btlid) => mBtlID = btlid;

    /// <summary>
    /// Taking the larger value first keeps the unsigned count from wrapping below zero: 10 less 3
    /// leaves 7, and 3 less 5 becomes 5 less 5, which is 0.
    /// </summary>
    public uint ArenaSubActionCount(uint count) => mArenaActionCount = Math.Max(mArenaActionCount, count) - count;

    /// <summary>Keeps what a battle began with, so that it can be played again.</summary>
    public void ArenaKeepQuestData(string quest_id, Json_Battle json_btl, int max_action_num)
    {
        (mArenaQuestID, mArenaQuestJsonBtl) = (quest_id, json_btl);
        // Zero or less keeps the earlier limit, and so no negative number reaches the cast.
        if (max_action_num > 0) mArenaActionCountMax = (uint)max_action_num;
    }

    public bool ArenaResetQuestData()
    {
        // The count is refilled even when nothing was kept and the method returns false.
        mArenaActionCount = mArenaActionCountMax;
        if (string.IsNullOrEmpty(mArenaQuestID) || mArenaQuestJsonBtl is null) return false;
        using var call = Change();
        Empty();
        Deserialize(mArenaQuestID, mArenaQuestJsonBtl, 0, null, null, true);
        return true;
    }

    /// <summary>
    /// Takes the limit set by ArenaKeepQuestData. It starts no map itself; the first ArenaCalcStep
    /// does that.
    /// </summary>
    public void ArenaCalcStart()
    {
        (mArenaCalcResult, mIsArenaCalc, mArenaActionCount) = (QuestResult.Pending, true, mArenaActionCountMax);
        mArenaCalcTypeNext = eArenaCalcType.MAP_START;
    }

    public void ArenaCalcFinish() => mIsArenaCalc = false;

    /// <summary>Works out a part of the battle. True when it is over.</summary>
    public bool ArenaCalcStep(int most = ArenaStepsAtOnce)
    {
        using var call = Change();
        for (int i = 0; i < most; i++)
        {
            // The end is handled on the pass after the one that found it. If that was the last
            // pass of a call, the call returns false and the next one finishes the battle.
            if (mArenaCalcTypeNext == eArenaCalcType.MAP_END)
            {
                // An open turn is closed before the map, and the result is read after both.
                if (IsBattleFlag(EBattleFlag.UnitStart)) UnitEnd();
                if (IsBattleFlag(EBattleFlag.MapStart)) MapEnd(false);
                mArenaCalcResult = GetQuestResult();
                return true;
            }
            TakeArenaStep();
            // Overrules whatever TakeArenaStep chose, so a decided battle takes no further turn.
            if (!IsBattleFlag(EBattleFlag.MapStart) || GetQuestResult() != QuestResult.Pending) mArenaCalcTypeNext = eArenaCalcType.MAP_END;
        }
        return false;
    }

    public bool UpdateMapAI(bool forceAI)
    {
        // CommandFreely goes to UpdateMapAI_Impl directly, as it already runs inside the Change
        // that ArenaCalcStep holds.
        using var call = Enter(new(BattleStep.Machine, Sure: forceAI));
        return UpdateMapAI_Impl(forceAI);
    }

    /// <summary>Carries out what another player ordered.</summary>
    public bool EntryBattleMultiPlay(EBattleCommand type, Unit current, Unit? enemy, SkillData? skill, ItemData? item, int gx, int gy, bool unitLockTarget) =>
        ExecMultiPlayerCommandCore(type, current, enemy, skill, item, gx, gy, unitLockTarget);

    public static bool CheckSkillScopeMultiPlay(Unit self, Unit target, int gx, int gy, SkillData skill) => true;

    /// <summary>
    /// A throw passes on the enemy's cell as well as the aimed one; without an enemy it is used
    /// like any other skill. A Skill order without a skill, and commands not listed here, return
    /// false and do nothing.
    /// </summary>
    private bool ExecMultiPlayerCommandCore(EBattleCommand type, Unit current, Unit? enemy, SkillData? skill, ItemData? item, int gx, int gy,
        bool unitLockTarget) => type switch
        {
            EBattleCommand.Skill when skill is not null => skill.EffectType == SkillEffectTypes.Throw && enemy is not null
                ? UseSkill(current, gx, gy, skill, unitLockTarget, enemy.x, enemy.y)
                : UseSkill(current, gx, gy, skill, unitLockTarget),
            EBattleCommand.Attack => UseSkill(current, gx, gy, current.GetAttackSkill()!, unitLockTarget),
            _ => false,
        };

    /// <summary>
    /// Without a current order this falls to UNIT_START.
    /// </summary>
    private void judgeStartTypeArenaCalc() =>
        mArenaCalcTypeNext = CurrentOrderData is { IsCastSkill: true } ? eArenaCalcType.CAST_SKILL_START : eArenaCalcType.UNIT_START;

    private void TakeArenaStep()
    {
        switch (mArenaCalcTypeNext)
        {
            case eArenaCalcType.MAP_START:
                MapStart();
                mArenaCalcTypeNext = eArenaCalcType.UNIT_START;
                break;
            case eArenaCalcType.UNIT_START:
                if (UnitStart())
                {
                    judgeStartTypeArenaCalc(); // another turn has come instead, or a cast that is done
                    break;
                }
                // The start alone can end the turn, and the machine is then not asked.
                mArenaCalcTypeNext = mHasEndedTurn ? eArenaCalcType.UNIT_END : eArenaCalcType.AI;
                break;
            case eArenaCalcType.AI:
                CommandFreely();
                // Until the turn has ended the next step stays AI, so a unit can give several
                // commands, one per step.
                if (mHasEndedTurn) mArenaCalcTypeNext = eArenaCalcType.UNIT_END;
                break;
            case eArenaCalcType.UNIT_END:
                UnitEnd();
                judgeStartTypeArenaCalc();
                break;
            case eArenaCalcType.CAST_SKILL_START:
                CastSkillStart();
                // Start and end of a cast are separate steps, so ArenaCalcStep looks at the result
                // between them and may go to the map's end instead.
                mArenaCalcTypeNext = eArenaCalcType.CAST_SKILL_END;
                break;
            case eArenaCalcType.CAST_SKILL_END:
                CastSkillEnd();
                judgeStartTypeArenaCalc();
                break;
            default:
                DebugUtility.Log($"BattleCore/ArenaCalcStep Type unknown! type={mArenaCalcTypeNext}");
                // A step that is not known leads to the end if a map is running, otherwise to its
                // start, so the loop cannot stay stuck on it.
                mArenaCalcTypeNext = IsBattleFlag(EBattleFlag.MapStart) ? eArenaCalcType.MAP_END : eArenaCalcType.MAP_START;
                break;
        }
    }

    // As the scene does: it asks anew after each command, and not while the unit is in the air.
    private void CommandFreely()
    {
        if (CurrentUnit is { IsJump: true })
        {
            CommandWait(false);
            return;
        }
        NotifyMapCommand();
        // Raised just for this command and false afterwards, whatever it was before.
        IsAutoBattle = true;
        if (!ConditionalUnitEnd()) UpdateMapAI_Impl(false);
        IsAutoBattle = false;
    }
}
