/*
 * Takes the unit up in its current job and then shows what came of it. OnRankUp opens the
 * confirmation, which hands the chosen rank to StepUp; that keeps a copy of the unit, sends the
 * request and, on success, starts ShowRankUp. The copy is what the result windows compare the
 * grown unit with.
 */
using System.Collections;

namespace VIDA;

// Going up in the job that the unit has here. It goes as on the unit's own screen, and leaves the player where he is.
public partial class UnitToolTipWindow
{
    public string Prefab_IkkatsuEquip = "", Prefab_JobRankUp = "", Prefab_JobMaster = "", Prefab_NewAbilityList = "", Prefab_ReturnItems = "";

    // Substitutes for what is missing take one rank at a time.
    private void OnRankUp() => Open<UnitJobRankUpConfirm>(Prefab_IkkatsuEquip, this)?.Init(mUnit, isAllIn: mUnit.CheckJobRankUpAllEquip(mUnit.JobIndex, useCommon: false), StepUp, Refresh);

    private void StepUp(int targetRank, bool isEquips, bool isCommon)
    {
        // A separate copy, because the rank, status and abilities from before are still needed
        // once the answer has been applied.
        var before = new UnitData();
        before.Setup(mUnit);
        before.SetJobIndex(mUnit.JobIndex);
        // Worked out from the old state, ahead of the request, and shown last of all.
        var returned = Player.GetJobRankUpReturnItemData(before, before.JobIndex) ?? [];
        mRankUpButton.Interactable = false; // until the server has answered
        string set = before.GetJobSetParam(before.JobIndex)?.iname ?? "";
        Network.RequestAPI(new ReqJobRankupAll(before.UniqueID, set, isCommon, before.CurrentJob!.Rank, targetRank, isEquips, www =>
        {
            // Ends here if no result could be taken from the answer, or if this window was closed
            // while waiting.
            if (Answer.Take<Json_PlayerDataAll>(www, GrowthAnswer.Apply, _ => Refresh()) is null || !this) return;
            // Comes before the lines below because it looks mUnit up again, so they see the new
            // rank. It also makes the rank-up button usable again.
            Refresh();
            UnitEnhanceV3.CountRankUp(mUnit, before.CurrentJob!);
            Player.UpdateUnitTrophyStates(false);
            MySound.Instance.PlaySEOneShot("SE_0013");
            StartTask(ShowRankUp(before, mUnit, returned));
        }));
    }

    /// <summary>
    /// Shows up to four windows in turn: job change, mastery, new abilities, returned items. The
    /// first three are waited for until they are gone; one that has nothing to show or doesn't open
    /// is skipped without stopping the rest.
    /// </summary>
    private IEnumerator ShowRankUp(UnitData before, UnitData unit, List<ItemData> returned)
    {
        if (Open<UnitJobClassChange>(Prefab_JobRankUp, this) is { } feast)
        {
            feast.Stands(unit);
            feast.Show(before.CurrentJob!.Param, unit.CurrentJob!.Param, before.CurrentJob.Rank, unit.CurrentJob.Rank);
            feast.Show(before.Status, unit.Status);
            yield return feast.Gone();
        }
        if (UnitEnhanceV3.WithoutMastery(unit) is { } unmastered && Open<UnitJobMasterWindow>(Prefab_JobMaster, this) is { } mastery)
        {
            mastery.Stands(unit);
            mastery.Refresh(unmastered, unit.Status);
            yield return mastery.Gone();
        }
        if (UnitEnhanceV3.GetNewAbilities(before, unit) is { Count: > 0 } learnt && Open<UnitLearnAbilityWindow>(Prefab_NewAbilityList, this) is { } lesson)
        {
            lesson.Stands(unit);
            lesson.Refresh(learnt);
            yield return lesson.Gone();
        }
        if (returned.Count > 0) Open<ItemStacksWindow>(Prefab_ReturnItems, this)?.Show(returned);
    }
}
