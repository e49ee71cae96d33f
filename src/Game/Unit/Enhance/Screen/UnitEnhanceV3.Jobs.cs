/*
 * Keeps apart the job on show, Unit.JobIndex, and the job that is set, mCurrentJobUniqueID.
 * Tapping an icon goes through ChangeJobSlot and SelectJob, which alter the index, the selection
 * in GlobalVars and the preview models without sending a job change. The change button appears
 * only while the two jobs differ; OnJobChangeClick asks for confirmation and leads to
 * PostJobChange, which sends the request. RefreshJobIcons rebuilds the rows of icons from the
 * unit's base jobs.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

// Looking at the unit's jobs, and choosing the one that it fights with.
public partial class UnitEnhanceV3
{
    public UnitInventoryJobIcon JobIconTemplate;
    public VIDA_Button JobChangeButton;
    public GameObject? JobChangeButtonEffect;
    public string Prefab_JobChange = "";

    /// <summary>For jobs that are at home on some grounds.</summary>
    public VIDA_Button ButtonMapEffectJob;
    public string PrefabMapEffectJob = "";

    // For each icon the job that is at home there, and those that can take its place one after the other.
    private List<int[]> mJobSetDatas = [];
    private UnitInventoryJobIcon mShownJobIcon;

    /// <summary>Puts a job on show. Of one that the unit can't begin yet it tells why.</summary>
    public void ChangeJobSlot(int index, Transform? icon = null)
    {
        if (index < 0 || mCurrentUnit == null || index == Unit.JobIndex) return;
        if (!Unit.CheckJobUnlockable(index))
        {
            string needs = string.Join(", ", UnitInventoryJobIcon.Locks(Unit, index));
            // Without an icon there is nowhere to hang the tooltip, so the refusal is silent.
            if (icon) ShowTooltip(icon!, LocalizedText.Get("sys.UE_JOB_LOCKED", Unit.Jobs![index].Name, needs, Unit.Jobs[index].Param.DescCharacteristic));
            return;
        }
        ExecQueuedKyokaRequest();
        SelectJob(index);
        BeginStatusChangeCheck();
        RefreshUnitDetail();
        ReloadPreviewModels();
    }

    private void OpenMapEffectJob()
    {
        if (MapEffectQuest.CreateInstance(AssetManager.Load<GameObject>(PrefabMapEffectJob), null) is not { } window) return;
        DataSource.Bind(window, Job.Param);
        window.Get<MapEffectJob>()?.Setup();
    }

    private void SelectJob(int index)
    {
        if (index != Unit.JobIndex) Unit.SetJobIndex(index);
        GlobalVars.SelectedJobUniqueID.Set(Job.UniqueID);
        GlobalVars.SelectedUnitJobIndex.Set(index);
    }

    private void RefreshJobIcons()
    {
        // Each row starts with a base job, followed by the jobs that grow out of it, ordered by
        // how many bases they have. With base jobs 0 and 1, and job 2 built on job 0, the rows are
        // [0, 2] and [1].
        mJobSetDatas = [.. Enumerable.Range(0, Unit.NumJobsAvailable).Select(first => (int[])[first, .. Enumerable.Range(0, Unit.JobCount)
            .Where(job => Unit.GetBaseJob(Unit.Jobs![job].JobID) == Unit.Jobs[first]).OrderBy(job => Unit.FindBaseJobs(Unit.Jobs![job].JobID).Count)])];
        JobIconTemplate.Repeat(mJobSetDatas, RefreshJobIcon);
        ButtonMapEffectJob.GameObject.SetActive(!string.IsNullOrEmpty(Job.Param.MapEffectAbility));
        UpdateJobChangeButtonState();
    }

    private void RefreshJobIcon(UnitInventoryJobIcon icon, int[] jobs)
    {
        // For jobs [0, 2, 3] with 2 on show, at is 1 and the button leads to 3; with 3 on show it
        // wraps round to 0. If the row lacks the job on show, IndexOf gives -1 and Max falls back
        // to the base job. A row of one makes other equal to shown, which hides the button.
        int at = Math.Max(Array.IndexOf(jobs, Unit.JobIndex), 0), shown = jobs[at], other = jobs[(at + 1) % jobs.Length];
        if (shown == Unit.JobIndex) mShownJobIcon = icon;
        icon.Show(Unit, shown, Unit.Jobs![shown].UniqueID == mCurrentJobUniqueID);
        icon.Row.OnClick(() => ChangeJobSlot(shown, icon.Transform));
        icon.ClassChangeButton.GameObject.SetActive(other != shown);
        Popup.Bind(icon.ClassChangeButton, () => ChangeJobSlot(other, icon.Transform));
    }

    private void UpdateJobChangeButtonState() => JobChangeButton.GameObject.SetActive(Job.UniqueID != mCurrentJobUniqueID);

    private void OnJobChangeClick()
    {
        ExecQueuedKyokaRequest();
        if (!Job.IsActivated)
        {
            Popup.Refuse("sys.UE_JOB_NOT_UNLOCKED");
            return;
        }
        int gold = Job.GetJobChangeCost(Job.Rank);
        // Zip stops at the shorter list and null lists count as empty, so an item without a
        // matching count is left out, as are blank names.
        var items = (Job.GetJobChangeItems(Job.Rank) ?? []).Zip(Job.GetJobChangeItemNums(Job.Rank) ?? [])
            .Where(static need => !string.IsNullOrEmpty(need.First)).Select(static need => (Item: Hub.MasterParam.GetItemParam(need.First)!, Num: need.Second)).ToList();
        var price = items.ConvertAll(static need => LocalizedText.Get("sys.UE_JOBCHANGE_REQITEM", need.Item.name, need.Num));
        if (gold > 0) price.Add(LocalizedText.Get("sys.UE_JOBCHANGE_REQGOLD", gold));
        UIUtility.ConfirmBox(LocalizedText.Get("sys.UE_JOBCHANGE_CONFIRM", Job.Name, string.Join('\n', price)), _ =>
        {
            // Checked on confirming, not on opening, so the amounts are the current ones.
            bool hasItems = items.TrueForAll(static need => Player.GetItemAmount(need.Item.iname) >= need.Num), hasGold = Player.Gold >= gold;
            if (hasItems && hasGold) OnJobChangeAccept();
            else Popup.Refuse(hasItems ? "sys.UE_JOBCHANGE_NOGOLD" : hasGold ? "sys.UE_JOBCHANGE_NOITEM" : "sys.UE_JOBCHANGE_NOITEMGOLD");
        }, null);
    }

    private void OnJobChangeAccept()
    {
        SpawnEffect(JobChangeButtonEffect, JobChangeButton.Transform);
        Run(PostJobChange());
    }

    private IEnumerator PostJobChange()
    {
        // Both jobs are held before the request, so the window can compare the one that was set
        // with the one now chosen.
        var (before, next) = (Array.Find(Unit.Jobs!, job => job.UniqueID == mCurrentJobUniqueID)!, Job);
        yield return Ask(answer => new ReqUnitJob(mCurrentUnitID, next.UniqueID, answer), [EErrCode.NoJobSetJob, EErrCode.CantSelectJob, EErrCode.NoUnitSetJob]);
        Player.OnJobChange(Unit.UnitID!);
        ShowGrowth();
        PlayReaction();
        yield return Present<UnitJobClassChange>(Prefab_JobChange, window => window.Show(before.Param, next.Param, before.Rank, next.Rank));
    }
}
