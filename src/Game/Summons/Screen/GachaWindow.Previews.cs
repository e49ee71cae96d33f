namespace VIDA;

// The featured units of the everyday summon, as figures that move: one for each job of the unit whose turn it is.
public partial class GachaWindow
{
    private const float PictureFadeSeconds = 1;

    public string PickupPreviewParentID = "", PickUpPreviewBaseID = "GACHAUNITPREVIEWBASE";
    public string BGUnitImageID = "GACHA_TOP_UNIT_IMG";
    public GameObject? SelectJobIcon, ChangeUnitEffectObj, ChangeArtifactEffectObj;

    private readonly List<GachaUnitPreview> mPreviewControllers = [];
    private List<UnitData> mPickupUnits = [];
    private GameObject? mPreviewParent, mPreviewBase;
    private GachaUnitPreview? mCurrentPreview;
    private int mCurrentIndex, mCurrentJobIndex;
    private bool mUpdatePreviewVisibility;

    public UnitData? CurrentUnit { get; private set; }

    public bool ChangeUnit { get; set; }

    public bool ChangeJob { get; set; }

    private bool HasPreviews => mSelectTab == GachaTabCategory.RARE && CurrentUnit is not null;

    /// <param name="hidden">True takes the figures out of sight.</param>
    public void SetVisiblaePreviews(bool hidden)
    {
        int layer = hidden ? GameUtility.LayerHidden : GameUtility.LayerCH;
        GameUtility.SetLayer(mCurrentPreview, layer, true);
        GameUtility.SetLayer(mPreviewBase, layer, true);
    }

    private void InitGachaUnitPreview(bool reload)
    {
        mPreviewParent = GameObjectID.FindGameObject(PickupPreviewParentID);
        mPreviewBase = GameObjectID.FindGameObject(PickUpPreviewBaseID);
        Show(mPreviewBase, false);
        if (reload) ReloadPickUpUnitView();
    }

    private void RefreshUnitInfoPanel()
    {
        if (mSelectTab != GachaTabCategory.RARE || mGachaListRare is not [var first, ..]) return;
        mPickupUnits = [.. (first.units ?? []).Select(GachaDropIcons.CreateUnitData)];
        (mCurrentIndex, mCurrentJobIndex) = (0, 0);
        if (mPickupUnits.Count > 0) RefreshUnitInfo();
    }

    private void RefreshUnitInfo()
    {
        var unit = UpdateCurrentUnitInfo();
        if (GameObjectID.FindGameObject<RawImage>(BGUnitImageID) is { } picture)
        {
            Hub.ApplyTextureAsync(picture, AssetPath.UnitImage2(unit.UnitParam, unit.CurrentJobId));
            PictureFade.In(picture, PictureFadeSeconds);
        }
        InitGachaUnitPreview(true);
    }

    private UnitData UpdateCurrentUnitInfo()
    {
        CurrentUnit = mPickupUnits[mCurrentIndex];
        CurrentUnit.SetJobIndex(mCurrentJobIndex);
        SelectJobIcon.OrNull()?.Get<GameParameter>()?.Index = mCurrentJobIndex;
        if (!UnitInfoPanel) return CurrentUnit;
        DataSource.Bind(UnitInfoPanel!, CurrentUnit);
        GameParameter.UpdateAll(UnitInfoPanel!);
        return CurrentUnit;
    }

    private void ReloadPickUpUnitView()
    {
        if (CurrentUnit is not { } unit || !mPreviewParent) return;
        GameUtility.DestroyGameObjects(mPreviewControllers);
        mPreviewControllers.Clear();
        foreach (string job in (unit.Jobs ?? []).Select(static job => job.JobID ?? "").DefaultIfEmpty(""))
        {
            var preview = new GameObject("Preview").Add<GachaUnitPreview>();
            preview.DefaultLayer = GameUtility.LayerHidden;
            preview.SetGachaUnitData(unit, job);
            preview.SetupUnit(unit.UnitID!, job);
            preview.Transform.SetParent(mPreviewParent!.Transform, keepWorld: false);
            mPreviewControllers.Add(preview);
        }
        mCurrentPreview = mPreviewControllers[mCurrentJobIndex];
    }

    private bool SelectJob()
    {
        ChangeJob = ++mCurrentJobIndex < mPreviewControllers.Count;
        if (!ChangeJob) mCurrentJobIndex = 0;
        return ChangeJob;
    }

    private void ChangePreviewUnit() => mCurrentIndex = (mCurrentIndex + 1) % mPickupUnits.Count;

    private void RebuildPreview()
    {
        if (ChangeUnit)
        {
            RefreshUnitInfo();
        }
        else
        {
            UpdateCurrentUnitInfo();
            GameUtility.SetLayer(mCurrentPreview, GameUtility.LayerHidden, true);
            mCurrentPreview = mPreviewControllers[mCurrentJobIndex];
        }
        RefreshPreviews();
    }

    private void RefreshPreviews()
    {
        Show(mPreviewBase, true);
        mUpdatePreviewVisibility = HasPreviews;
    }

    private void UpdatePreviews()
    {
        if (!mUpdatePreviewVisibility || !HasPreviews) return;
        if (IsTabChanging) PlayChangeEffect();
        IsTabChanging = false;
        if (mCurrentPreview.OrNull() is not { IsLoading: false } preview) return;
        preview.DefaultLayer = GameUtility.LayerCH;
        SetVisiblaePreviews(false);
        mUpdatePreviewVisibility = false;
    }

    private void PlayChangeEffect()
    {
        if (ChangeUnitEffectObj.OrNull()?.Get<Animator>() is not { } effect) return;
        effect.ResetTrigger("onResetTrigger");
        effect.SetTrigger(ChangeJob ? "onChangeJobF" : "onChangeUnitF");
    }

    private void ResetChangeEffect()
    {
        foreach (var effect in new[] { ChangeUnitEffectObj, ChangeArtifactEffectObj }.Select(static o => o.OrNull()?.Get<Animator>()).OfType<Animator>())
        {
            effect.ResetTrigger("onChangeJobF");
            effect.ResetTrigger("onChangeUnitF");
            effect.SetTrigger("onResetTrigger");
        }
    }
}
