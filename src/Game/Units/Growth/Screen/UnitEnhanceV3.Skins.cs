namespace VIDA;

// How the unit looks: trying on and wearing other clothes, and a closer look.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_MODEL_VIEWER = "UI/UnitModelViewer";

    private UnitModelViewer? mUnitModelViewer;

    /// <summary>Only the screen's copy puts them on.</summary>
    public void OnSkinSelect(ArtifactParam? skin)
    {
        for (int job = 0; job < Unit.JobCount; job++) Unit.SetJobSkin(Fits(skin, job) ? skin!.iname : null, job, is_need_check: false);
        ShowSkinSetResult();
    }

    /// <summary>Clothes are worn in every job that they are made for.</summary>
    public void OnSkinDecideAll(ArtifactParam? skin) =>
        SetSkins(Unit.Jobs!.Index().Where(static job => job.Item.IsActivated).Select(job => (job.Item.UniqueID, Fits(skin, job.Index) ? skin!.iname : "")));

    /// <summary>In the job on show the unit goes back to what it was born in; in the others it keeps on what it wears.</summary>
    public void OnSkinRemove() => SetSkins([(Job.UniqueID, "")]);

    private bool Fits(ArtifactParam? skin, int job) => skin?.CheckEnableEquip(Unit, job) == true;

    private void SetSkins(IEnumerable<(long, string)> sets)
    {
        Run(Ask(answer => new ReqSkinSet(sets, answer)), () =>
        {
            ShowGrowth();
            PlayReaction();
            mUnitModelViewer.OrNull()?.OnSkinSet(Unit);
        });
    }

    private void OnSkinWindowClose()
    {
        if (mCurrentUnit == null || Unit.GetSelectedSkin() == OwnedUnit?.GetSelectedSkin()) return;
        RebuildUnitData();
        ShowSkinSetResult();
    }

    private void ShowSkinSetResult()
    {
        ReloadPreviewModels();
        SetUpUnitVoice();
        RefreshTabPage();
        mUnitModelViewer.OrNull()?.Refresh(Unit);
    }

    private void OpenModelViewer()
    {
        ExecQueuedKyokaRequest();
        StopUnitVoice();
        CloseTooltipIfOpened();
        if ((mUnitModelViewer = Popup.Open<UnitModelViewer>(PREFAB_PATH_MODEL_VIEWER, this)) is not { } viewer) return;
        viewer.OnSkinClose = OnSkinWindowClose;
        viewer.OnChangeJobSlot = job => ChangeJobSlot(job);
        viewer.Refresh(Unit);
    }
}
