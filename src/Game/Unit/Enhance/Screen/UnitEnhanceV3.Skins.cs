/*
 * Trying on clothes changes only the screen's copy of the unit, while deciding on them sends a
 * request through Run and Ask and redraws the growth page once the answer is applied. When the
 * choice of skins closes, the copy is compared with the owned unit and rebuilt if the two differ.
 * The model viewer is redrawn along with the screen while it exists.
 */
namespace VIDA;

// How the unit looks: trying on and wearing other clothes, and a closer look.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_MODEL_VIEWER = "UI/UnitModelViewer";

    private UnitModelViewer? mUnitModelViewer;

    /// <summary>Only the screen's copy puts them on.</summary>
    public void OnSkinSelect(ArtifactParam? skin)
    {
        for (int job = 0; job < Unit.JobCount; job++) Unit.SetJobSkin(skin?.iname, job, is_need_check: false);
        ShowSkinSetResult();
    }

    /// <summary>Clothes are worn in every job.</summary>
    public void OnSkinDecideAll(ArtifactParam? skin)
    {
        // Jobs not yet activated are left out, and taking clothes off is sent as an empty name.
        var sets = Unit.Jobs!.Where(static job => job.IsActivated).Select(job => (job.UniqueID, skin?.iname ?? ""));
        Run(Ask(answer => new ReqSkinSet(sets, answer)), () =>
        {
            ShowGrowth();
            PlayReaction();
            mUnitModelViewer.OrNull()?.OnSkinSet(Unit);
        });
    }

    private void OnSkinWindowClose()
    {
        // Different skins mean that something was tried on but not decided, so the copy is rebuilt
        // to drop it.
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
        // Waiting growth steps are sent first, but the viewer opens without waiting for their
        // answer.
        ExecQueuedKyokaRequest();
        StopUnitVoice();
        CloseTooltipIfOpened();
        if ((mUnitModelViewer = Popup.Open<UnitModelViewer>(PREFAB_PATH_MODEL_VIEWER, this)) is not { } viewer) return;
        viewer.OnSkinClose = OnSkinWindowClose;
        viewer.OnChangeJobSlot = job => ChangeJobSlot(job);
        viewer.Refresh(Unit);
    }
}
