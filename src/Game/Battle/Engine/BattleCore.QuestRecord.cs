/*
 * Fills the battle's record with its result, rewards, missions and loot. CalcQuestRecord first
 * undoes transformations and unit changes, then clears what an earlier map left, judges the
 * missions and lets the Gain methods add the spoils. It works on the one shared mRecord, which
 * GetQuestRecord hands out, so a later call overwrites what was read before.
 */
namespace VIDA;

/// <summary>What a battle has brought, once it is over.</summary>
public sealed partial class BattleCore
{
    public Record? GetQuestRecord() => mRecord;

    /// <summary>
    /// Needs both the record and the quest to be set. The missions are judged after the result is
    /// stored, because JudgeMissions reads it from the record.
    /// </summary>
    public void CalcQuestRecord()
    {
        DtuReturn();
        UnitChangeReturn();
        var (record, quest) = (mRecord!, mQuestParam!);
        record.result = GetQuestResult();
        record.playerexp = quest.pexp;
        record.gold = quest.gold;
        record.unitexp = quest.uexp;
        record.multicoin = quest.mcoin;
        record.items.Clear();
        record.artifacts.Clear(); // a quest of several maps is judged after each
        (record.bonusFlags, record.allBonusFlags, record.bonusCount) = (0, 0, 0);
        record.mIsUseAutoPlayMode = mIsUseAutoPlayMode;
        record.runes_detail.Clear();
        record.takeoverProgressList?.Clear();
        // A tower is judged even without a win, since its mission progress carries over; elsewhere
        // only a win counts.
        if ((IsTower || record.result == QuestResult.Win) && quest.bonusObjective is { Length: > 0 } missions) JudgeMissions(record, quest, missions);
        GainUnitSteal(record);
        GainUnitDrop(record, false);
        record.units.Clear();
        GainRankMatchItem();
        GainFreeVersusItem();
        GainInspSkill();
    }

    /// <summary>
    /// The single bar is meant: both conditions are checked even if the first already holds.
    /// </summary>
    public bool CheckJudgeBattleActionCount() =>
        CurrentMap is { } map && CheckMonitorActionCount(map.WinMonitorCondition) | CheckMonitorActionCount(map.LoseMonitorCondition);

    public bool CheckNextMap() => mMapIndex < mMap.Count - 1;

    private void JudgeMissions(Record record, QuestParam quest, QuestBonusObjective[] missions)
    {
        // Gives each mission a slot at 0, so that progress can be kept by mission index. Without a
        // slot, a progress mission cannot be completed below.
        if (IsTower) record.takeoverProgressList!.AddRange(new int[missions.Length]);
        int achieved = 0, atOnce = -1;
        for (int i = 0; i < missions.Length; i++)
        {
            var mission = missions[i];
            // Noted before the skip for a loss, and settled after the loop, when the others are
            // known.
            if (mission.Type == EMissionType.MissionAllCompleteAtOnce) atOnce = i;
            if (record.result == QuestResult.Lose && !mission.IsMissionTypeAllowLose()) continue;
            int progress = 0;
            bool complete = IsBonusObjectiveComplete(mission, ref progress);
            var kept = record.takeoverProgressList;
            // Adds to the saved value unless that is still the default: 3 saved and 2 new give 5.
            if (i < kept?.Count) kept[i] = quest.CheckMissionValueIsDefault(i) ? progress : quest.GetMissionValue(i) + progress;
            if (mission.IsProgressMission())
                complete = record.result != QuestResult.Lose && i < kept?.Count && mission.CheckMissionValueAchievable(kept[i]);
            if (!complete) continue;
            achieved++;
            Achieve(i);
        }
        record.bonusCount = missions.Length;
        // The mission for completing all at once needs the others only: of 3 missions, 2 suffice.
        if (atOnce >= 0 && achieved >= missions.Length - 1) Achieve(atOnce);

        void Achieve(int i)
        {
            // Mission i owns bit i, so the third one has the value 4. allBonusFlags takes each
            // achieved mission, while bonusFlags and the reward are kept for those not cleared
            // before.
            int bit = 1 << i;
            record.allBonusFlags |= bit;
            if ((quest.clear_missions & bit) != 0) return;
            SetReward(missions[i]);
            record.bonusFlags |= bit;
        }
    }

    // The record tells of the units that the player owns, not of what they had become.
    private void DtuReturn()
    {
        bool all = mQuestParam!.CheckDisableContinue() || IsGvGQuest;
        // Walks a copy, so that cancelling a transformation may change the list itself.
        foreach (var unit in (all ? mUnits : mPlayer).ToArray())
            if (!unit.IsDead && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) DtuCancelTransformReset(unit);
    }

    private void UnitChangeReturn()
    {
        // Puts back the hit points kept in UnitChangedHp, on both sides.
        foreach (var unit in mAllUnits)
            if (unit.IsUnitFlag(EUnitFlag.UnitChanged)) unit.CurrentStatus.param.hp = unit.UnitChangedHp;
    }
}
