/*
 * Lets the player look through the unit's jobs on a scrolling strip and change the one it fights
 * with. Looking is local: ChangeJobSlot selects the job in the unit's data and redraws, so Job is
 * the one on show while mCurrentJobUniqueID names the one in use. Changing asks for confirmation,
 * checks the price, and sends the request in PostJobChange. The strip repeats its entries when
 * there are enough of them, so icon numbers are wrapped before they are used as indexes.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

// Looking at the unit's jobs, and choosing the one that it fights with.
public partial class UnitEnhanceV3
{
    public JobIconScrollListController mJobIconScrollListController;
    public VIDA_Button JobChangeButton;
    public GameObject? JobChangeButtonEffect;
    public string Prefab_JobChange = "";

    /// <summary>For jobs that are at home on some grounds.</summary>
    public VIDA_Button ButtonMapEffectJob;
    public string PrefabMapEffectJob = "";

    // Each a job and those that can take its place one after the other. The strip shows them over and over.
    private List<int[]> mJobSetDatas = [];
    /// <summary>
    /// The strip's icon that was last brought into focus for the job on show.
    /// </summary>
    private GameObject? mShownJobIcon;

    // The locked job that the open tooltip is about.
    private int mJobUnlockTooltipIndex = -1;

    private ScrollClamped_JobIcons ScrollClampedJobIcons => mJobIconScrollListController.Get<ScrollClamped_JobIcons>()!;
    private IEnumerable<UnitInventoryJobIcon> UnitJobIconSetList => mJobIconScrollListController.Items.Select(static item => item.job_icon);

    /// <summary>A job's icon bears its number as its name.</summary>
    public void OnJobSlotClick(GameObject icon) => ChangeJobSlot(int.Parse(icon.Name), icon);

    /// <summary>Puts a job on show. Of one that the unit can't begin yet it tells why.</summary>
    public void ChangeJobSlot(int index, GameObject? icon = null)
    {
        if (index < 0 || mCurrentUnit == null) return;
        // Tapping the job already on show skips the change and only brings its icon back into
        // focus.
        if (index != Unit.JobIndex)
        {
            if (!Unit.CheckJobUnlockable(index))
            {
                // Without an icon there is no place for a tooltip, so a call from elsewhere for a
                // locked job does nothing.
                if (icon) ShowJobUnlockTooltip(index, icon!);
                return;
            }
            ExecQueuedKyokaRequest();
            SelectJob(index);
            BeginStatusChangeCheck();
            RefreshJobInfo();
            ReloadPreviewModels();
        }
        FocusShownJob(is_immediate: false);
    }

    /// <summary>A second tap takes it away.</summary>
    private void ShowJobUnlockTooltip(int index, GameObject icon)
    {
        // Closes the tooltip only if it is about this same job. A tap on another locked job goes
        // on and shows that one's needs instead.
        if (mJobUnlockTooltipIndex == index && CloseTooltipIfOpened()) return;
        string needs = string.Join(", ", UnitInventoryJobIcon.Locks(Unit, index));
        ShowTooltip(icon.Transform, LocalizedText.Get("sys.UE_JOB_LOCKED", Unit.Jobs![index].Name, needs, Unit.Jobs[index].Param.DescCharacteristic));
        mJobUnlockTooltipIndex = index;
    }

    private void OpenMapEffectJob()
    {
        if (MapEffectQuest.CreateInstance(AssetManager.Load<GameObject>(PrefabMapEffectJob), null) is not { } window) return;
        DataSource.Bind(window, Job.Param);
        window.Get<MapEffectJob>()?.Setup();
    }

    /// <summary>
    /// Keeps the unit and the two global selections in step, because other windows read the
    /// globals. The unit is set first, as Job follows its index.
    /// </summary>
    private void SelectJob(int index)
    {
        if (index != Unit.JobIndex) Unit.SetJobIndex(index);
        GlobalVars.SelectedJobUniqueID.Set(Job.UniqueID);
        GlobalVars.SelectedUnitJobIndex.Set(index);
    }

    private void InitJobIcons()
    {
        mJobIconScrollListController.CreateInstance();
        // As the strip scrolls, an icon that leaves at one end is used again at the other and has
        // to be filled with a different job.
        ScrollClampedJobIcons.OnFrameOutItem = RefreshJobIcon;
        foreach (var icon in UnitJobIconSetList)
            foreach (var button in new[] { icon.BaseJobIconButton, icon.CcJobIconButton }) Popup.Bind(button, () => OnJobSlotClick(button.GameObject));
    }

    private void RefreshJobIcons()
    {
        var strip = mJobIconScrollListController;
        mJobSetDatas = Unit.GetJobSetDatas();
        // With three entries or more the strip runs round without end. With one or two it stands
        // as a plain row, and the icons left over are hidden.
        bool isEndless = mJobSetDatas.Count > 2;
        strip.m_ScrollMode = isEndless ? JobIconScrollListController.Mode.Reverse : JobIconScrollListController.Mode.Normal;
        foreach (var (i, item) in strip.Items.Index())
        {
            item.gameObject.SetActive(isEndless || i < mJobSetDatas.Count);
            // On an endless strip the object's name holds its running number, which scrolling can
            // take out of range. In a plain row the position is the index.
            if (item.gameObject.Active) RefreshJobIcon(item.gameObject, isEndless ? int.Parse(item.gameObject.Name) : i);
        }
        strip.Repotision();
        FocusShownJob(is_immediate: true);
        strip.Step();
    }

    private void RefreshJobIcon(GameObject icon, int index)
    {
        if (mCurrentUnit == null) return;
        int[] jobs = mJobSetDatas[ClampJobIconIndex(index)];
        var shown = icon.Get<UnitInventoryJobIcon>()!;
        // Two separate marks: this one is for an entry that holds the job in use, and the next
        // line's is for the job on show.
        shown.SetParam(Unit, jobs, Array.Exists(jobs, job => Unit.Jobs![job].UniqueID == mCurrentJobUniqueID));
        shown.SetSelectIconAnim(Unit.JobIndex);
    }

    /// <summary>
    /// Wraps a running number into the list, also below zero, where % alone would stay negative.
    /// With 3 entries, -1 gives 2 and 5 gives 2. The list must not be empty.
    /// </summary>
    private int ClampJobIconIndex(int index) => (index % mJobSetDatas.Count + mJobSetDatas.Count) % mJobSetDatas.Count;

    private void UpdateJobSlotStates()
    {
        foreach (var icon in UnitJobIconSetList) icon.SetSelectIconAnim(Unit.JobIndex);
    }

    /// <param name="is_hide">Keeps the strip out of sight until it stands still.</param>
    private void FocusShownJob(bool is_immediate, bool is_hide = false)
    {
        // On an endless strip several icons can hold the same job, so all that are active are
        // handed over and Focus picks one.
        var icons = mJobIconScrollListController.Items.Where(item => item.gameObject.Active && item.job_icon.Holds(Unit.JobIndex));
        mShownJobIcon = ScrollClampedJobIcons.Focus(icons.Select(static item => item.gameObject), is_immediate, is_hide);
        UpdateJobSlotStates();
    }

    private void UpdateJobChangeButtonState()
    {
        // The button is only there while the player looks at a job other than the one in use, and
        // can be pressed only if that job is activated.
        JobChangeButton.GameObject.SetActive(Job.UniqueID != mCurrentJobUniqueID);
        JobChangeButton.Interactable = Job.IsActivated;
    }

    private void OnJobChangeClick()
    {
        ExecQueuedKyokaRequest();
        if (!Job.IsActivated)
        {
            Popup.Refuse("sys.UE_JOB_NOT_UNLOCKED");
            return;
        }
        int gold = Job.GetJobChangeCost(Job.Rank);
        // Pairs the items with their amounts by position and drops places without an item ID.
        // Missing lists count as no items, so a change may cost gold alone or nothing.
        var items = (Job.GetJobChangeItems(Job.Rank) ?? []).Zip(Job.GetJobChangeItemNums(Job.Rank) ?? [])
            .Where(static need => !string.IsNullOrEmpty(need.First)).Select(static need => (Item: Hub.MasterParam.GetItemParam(need.First)!, Num: need.Second)).ToList();
        var price = items.ConvertAll(static need => LocalizedText.Get("sys.UE_JOBCHANGE_REQITEM", need.Item.name, need.Num));
        if (gold > 0) price.Add(LocalizedText.Get("sys.UE_JOBCHANGE_REQGOLD", gold));
        UIUtility.ConfirmBox(LocalizedText.Get("sys.UE_JOBCHANGE_CONFIRM", Job.Name, string.Join('\n', price)), _ =>
        {
            // Checked when the player confirms, after the price was shown. Both results are kept
            // apart so that the refusal can name items, gold or both.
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
        // Both jobs are picked out before the request, because the closing window compares the job
        // left with the job taken, and the one in use is another afterwards.
        var (before, next) = (Array.Find(Unit.Jobs!, job => job.UniqueID == mCurrentJobUniqueID)!, Job);
        yield return Ask(answer => new ReqUnitJob(mCurrentUnitID, next.UniqueID, answer));
        // After a refusal the unit keeps its job, so neither the progress count nor the
        // celebration may follow.
        if (mWasRefused) yield break;
        Player.OnJobChange(Unit.UnitID!);
        ShowGrowth();
        PlayReaction();
        yield return Present<UnitJobClassChange>(Prefab_JobChange, window => window.Show(before.Param, next.Param, before.Rank, next.Rank));
    }
}
