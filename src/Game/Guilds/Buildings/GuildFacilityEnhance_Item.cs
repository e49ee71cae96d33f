namespace VIDA;

/// <summary>Gives items to a building: one kind at a time is on the slider.</summary>
public class GuildFacilityEnhance_Item : GuildInvestment
{
    /// <summary>How many kinds one gift may hold.</summary>
    public int SELECTABLE_LIMIT = 12;
    public GameObject mFacilityEnhanceSliderRoot;
    public ContentController mContentController;

    private EnhanceMaterial[] mEnhanceMaterials = [];
    private EnhanceMaterial? mTargetEnhanceMaterial;
    private GameObject? mConfirmWindow;

    protected override long SimpleTotal => mSelectedEnhanceMaterials.Sum(material => PointsOf(material) * material.num);
    protected override bool CanAddMore => mTargetEnhanceMaterial is { } target && !IsAtLimit && (target.num > 0 || mSelectedEnhanceMaterials.Count() < SELECTABLE_LIMIT);
    protected override bool HasChoice => mTargetEnhanceMaterial is { num: > 0 };

    private IEnumerable<EnhanceMaterial> mSelectedEnhanceMaterials => mEnhanceMaterials.Where(static material => material.num > 0);

    public void OnClick_GuildFacilityEnhanceMaterial(GameObject icon)
    {
        if (WhyFull is { } full) Limit(1, 0, full);
        else mTargetEnhanceMaterial = BoundAt<EnhanceMaterial>(icon) ?? mTargetEnhanceMaterial;
        Show();
    }

    public override void OnClick_Max()
    {
        if (mTargetEnhanceMaterial is { } target) OnSliderChange((int)Math.Min(target.item.Num, Filling(target, Math.Min(NeedToCap, RestOfDay))));
    }

    protected override void Reset()
    {
        (mEnhanceMaterials, mTargetEnhanceMaterial) = ([], null);
        base.Reset();
        mEnhanceMaterials =
        [
            .. Player.Items.Where(item => item is { Num: > 0, Param.is_valuables: false } && item.CheckEquipEnhanceMaterial() && item.Param!.GetFacilityPoint(Kind) > 0)
                .OrderByDescending(item => (item.Param!.type == EItemType.ExpGuildFacility, item.Param.type == EItemType.ExpUpEquip, item.Param.GetFacilityPoint(Kind)))
                .Select(static item => new EnhanceMaterial { item = item }),
        ];
        var source = new ContentSource();
        source.SetTable([.. mEnhanceMaterials.Select(static material => new UlmyGuildFacilityEnhanceIconParam(material))]);
        mContentController.Initialize(source, Vector2.Zero);
    }

    protected override void Clear()
    {
        foreach (var material in mEnhanceMaterials) material.num = 0;
        Show();
    }

    protected override void Submit()
    {
        if (!mSelectedEnhanceMaterials.Any(static material => material.item.Param is { rare: > 1 } or { type: EItemType.Material })) Send([.. mSelectedEnhanceMaterials], 0);
        else if (!mConfirmWindow) mConfirmWindow = Ask(LocalizedText.Get("sys.GUILDFACILITY_ENHANCE_RARITY_CAUTION"), () => Send([.. mSelectedEnhanceMaterials], 0));
    }

    protected override void OnSliderChange(int position)
    {
        if (mTargetEnhanceMaterial is not { } target) return;
        long count = position;
        if (count > target.num)
        {
            count = Limit(count, Filling(target, NeedToCap), "sys.GUILDFACILITY_ERROR_MSG_ENHANCE_LEVEL_MAX");
            count = Limit(count, Filling(target, RestOfDay), WhyDayIsOver);
            if (target.num == 0 && mSelectedEnhanceMaterials.Count() >= SELECTABLE_LIMIT) count = Limit(count, 0, "sys.GUILDFACILITY_ERROR_MSG_ENHANCE_SELECTABLE_LIMIT");
        }
        target.num = (int)count;
        Show();
    }

    private long PointsOf(EnhanceMaterial material) => material.item.Param!.GetFacilityPoint(Kind);

    /// <summary>How many of a material reach so many points, together with the others that are chosen.</summary>
    private long Filling(EnhanceMaterial material, long points) => Pieces(material, points - SimpleTotal + PointsOf(material) * material.num);

    private long Pieces(EnhanceMaterial material, long points) => (Math.Max(0, points) + PointsOf(material) - 1) / PointsOf(material);

    private void Show()
    {
        var target = mTargetEnhanceMaterial;
        foreach (var material in mEnhanceMaterials) material.selected = material == target;
        mFacilityEnhanceSliderRoot.SetActive(target is not null);
        ShowChoice(target?.num ?? 0, target is null ? 0 : Math.Min(target.item.Num, Pieces(target, Math.Min(NeedToCap, mTargetFacility.Param!.DayLimitInvest))));
    }
}

/// <summary>A material in the list of those that can be given.</summary>
public class UlmyGuildFacilityEnhanceIconParam(EnhanceMaterial material) : ContentSource.Param
{
    public override void OnEnable(ContentNode node) => (node as UlmyGuildFacilityEnhanceIconNode)?.Setup(material);
}

public class UlmyGuildFacilityEnhanceIconNode : ContentNode, IGameParameter
{
    public GameObject Chosen;
    public Label Count;

    private EnhanceMaterial? mMaterial;

    public void Setup(EnhanceMaterial material)
    {
        DataSource.Bind(GameObject, mMaterial = material);
        DataSource.Bind(GameObject, material.item);
        GameParameter.UpdateAll(GameObject);
    }

    public void UpdateValue()
    {
        Chosen.SetActive(mMaterial is { selected: true });
        Count.Transform.Parent!.GameObject.SetActive(mMaterial is { num: > 0 });
        Count.Show(mMaterial?.num ?? 0);
    }
}
