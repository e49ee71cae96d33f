namespace VIDA;

/// <summary>Shows the unit that is bound above it: a face or the whole figure, and what a player compares units by.</summary>
public class UnitIcon : Component, IGameParameter, ILookedAt
{
    private static readonly Color[] Tints =
        [.. new uint[] { 0xE3EBF8, 0xFFD9CC, 0xCFE2FC, 0xCDEFDF, 0xFFE9B8, 0xFFF4D0, 0xE0D0F0 }.Select(static rgb => Color.FromRgb(rgb))];

    public RawImage? Icon;

    /// <summary>Shows the whole figure.</summary>
    public bool IsLarge;

    /// <summary>By rarity.</summary>
    public ImageArray? Frame;

    /// <summary>By the rank of the unit's job.</summary>
    public Image? Rim;
    public ImageArray? Element;

    /// <summary>Takes a light shade of the element's colour.</summary>
    public Graphic? Tint;
    public GameObject[] Rarity = [];
    public Label? Name;

    /// <summary>Goes by <see cref="GlobalVars.ShowUnitNames"/>.</summary>
    public bool IsNameOptional;
    public Label? Level;

    /// <summary>What the level lies on. Units that nobody has yet have none.</summary>
    public GameObject? LvParent;
    public Label? Job;
    public Label? Power;

    /// <summary>A finger that rests on it learns more about the unit.</summary>
    public bool Tooltip;

    // A copy of an empty one is empty too.
    [Stored] private bool mIsEmpty;

    public void UpdateValue()
    {
        var unit = DataSource.FindDataOfClass<UnitData>(GameObject, null);
        var about = unit?.UnitParam ?? DataSource.FindDataOfClass<UnitParam>(GameObject, null);
        if (mIsEmpty != (about == null)) Empty(about == null);
        if (about is not { } param) return;
        int rarity = unit?.Rarity ?? param.rare;
        var (skin, jobId) = (unit?.GetSelectedSkin(), unit?.CurrentJobId);
        if (Icon) Icon!.Texture = AssetManager.Load<Texture2D>(IsLarge ? AssetPath.UnitSkinImage(param, skin, jobId) : AssetPath.UnitSkinIconSmall(param, skin, jobId));
        if (Frame) Frame!.ImageIndex = Math.Min(rarity, Frame.Images.Length - 1);
        if (Rim && GameSettings.Instance.UnitIcon_Frames is { Count: > 0 } rims) Rim!.Sprite = rims[Math.Clamp(unit?.CurrentJob?.Rank ?? 0, 0, rims.Count - 1)];
        if (Element) Element!.ImageIndex = (int)(unit?.Element ?? param.element);
        if (Tint) Tint!.Color = Tints[(int)(unit?.Element ?? param.element)];
        for (int i = 0; i < Rarity.Length; i++) Rarity[i].SetActive(i <= rarity);
        GameUtility.SetText(Name, IsNameOptional && !GlobalVars.ShowUnitNames && unit?.CurrentJob is { } job ? job.Param.name : param.name);
        GameUtility.SetText(Level, unit == null ? "" : LocalizedText.Get("sys.UNIT_LEVEL_SHORT", unit.Lv));
        GameUtility.SetGameObjectActive(LvParent, unit != null);
        GameUtility.SetText(Job, unit?.CurrentJob?.Param.name ?? "");
        GameUtility.SetText(Power, unit?.CalcTotalParameter() ?? 0);
    }

    /// <summary>What it lies on may have more to tell.</summary>
    public GameObject? LookCloser()
    {
        if (Transform.Parent?.InParents<ILookedAt>() is { } around) return around.LookCloser();
        var unit = DataSource.FindDataOfClass<UnitData>(GameObject, null);
        if (!Tooltip || (unit?.UnitParam ?? DataSource.FindDataOfClass<UnitParam>(GameObject, null)) is not { IsPlayableUnit: true } param) return null;
        if (unit?.CurrentJob == null) return CloserLook.AtUnit(param.iname, this);
        if (Popup.Open<UnitToolTipWindow>(UnitToolTipWindow.PATH, this) is not { } window) return null;
        window.Setup(unit, isEditable: false);
        return window.GameObject;
    }

    protected override void OnEnable() => UpdateValue();

    /// <summary>Whoever was here leaves nothing behind but the ground.</summary>
    private void Empty(bool isEmpty)
    {
        mIsEmpty = isEmpty;
        foreach (var part in new Component?[] { Icon, Rim, Element })
            if (part.OrNull()?.GameObject != GameObject) GameUtility.SetGameObjectActive(part, !isEmpty);
        if (!isEmpty) return;
        foreach (var label in new[] { Name, Level, Job, Power }) GameUtility.SetText(label, "");
        foreach (var pip in Rarity) pip.SetActive(false);
        GameUtility.SetGameObjectActive(LvParent, false);
    }
}
