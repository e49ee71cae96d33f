namespace VIDA;

/// <summary>A rune's picture with its marks. Most of the marks may be absent.</summary>
public class RuneIcon : Component, ILookedAt
{
    public GrowthRow Picture;
    public Label mEnhance;
    public Label? mStatusCount;
    public GameObject[] mEvoMarks = [];

    /// <summary>The sign of the rune's set.</summary>
    public ImageArray? mSetType;
    public RawImage? mOwnerIcon;
    public GameObject? mOwnerIconParent, mFavorite, mSelectObject, mCheckIcon, mGvGUsedItem;

    public BindRuneData? Rune { get; private set; }

    public void Setup(BindRuneData? rune)
    {
        Rune = rune;
        Refresh();
    }

    /// <summary>Beside its own values there is nothing more to see.</summary>
    public GameObject? LookCloser() => this.InParents<RuneDrawInfo>() is null ? CloserLook.AtRune(Rune, this) : null;

    public void Refresh()
    {
        if (Rune is not { Rune: { Item: { } item } rune } entry) return;
        Picture.Show(item);
        mEnhance.Text = $"+{rune.EnhanceNum}";
        mEnhance.Transform.Parent!.GameObject.SetActive(rune.EnhanceNum > 0);
        foreach (var (i, mark) in mEvoMarks.Index()) mark.SetActive(i < rune.evo);
        Showing.Put(mSetType, rune.RuneParam?.RuneSetEff?.icon_index ?? 0);
        RefreshOwnerIcon(rune.GetOwner());
        GameUtility.SetGameObjectActive(mFavorite, rune.favorite);
        GameUtility.SetGameObjectActive(mGvGUsedItem, rune.IsUsedInGvG);
        GameUtility.SetGameObjectActive(mSelectObject, entry.is_selected);
        GameUtility.SetGameObjectActive(mCheckIcon, entry.is_check);
        RefreshBaseStatusCount(rune, item.name);
        if (this.Get<RuneListItemBadge>() is not { } uses) return;
        uses.UpdateValue();
        bool isForWar = GlobalVars.OverWritePartyType.Get() is eOverWritePartyType.GvGPreset or eOverWritePartyType.GvGTemp; // there the wearer shows already
        GameUtility.SetGameObjectActive(uses.mGvGOwnerIcon.OrNull()?.Transform.Parent, !isForWar);
    }

    private void RefreshOwnerIcon(UnitData? owner)
    {
        GameUtility.SetGameObjectActive(mOwnerIconParent, owner != null);
        if (owner != null && mOwnerIcon) mOwnerIcon!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitIconSmall(owner.UnitParam, null));
    }

    /// <summary>The value by which the list is sorted; for a rune without it, its name.</summary>
    private void RefreshBaseStatusCount(RuneData rune, string name)
    {
        if (!mStatusCount) return;
        string value = rune.DisplayRuneBaseParam();
        mStatusCount!.Text = value == LocalizedText.Get("sys.RUNE_STATUS_NONE") ? name : value;
    }
}

/// <summary>Marks the rune of the icon on the same object.</summary>
public class RuneListItemBadge : UseBadges
{
    protected override bool IsWorn => Rune is { } rune && GameManager.Instance.Player.FindRuneOwner(rune, out _);

    private RuneData? Rune => this.Get<RuneIcon>()?.Rune?.Rune;

    protected override long WearerIn(eOverWritePartyType party) => UnitOverWriteUtility.GetEquipedUnitId(Rune, party);
}

/// <summary>A cell of a list of runes.</summary>
public class RuneIconNode : ContentNode
{
    public RuneIcon Icon;
}

/// <summary>A row of a list of runes, which may be in a cell.</summary>
public class RuneIconParam(BindRuneData rune, Action<BindRuneData> onClick) : ContentSource.Param
{
    private RuneIconNode? mNode;

    public override void OnEnable(ContentNode node)
    {
        mNode = node as RuneIconNode;
        Refresh();
    }

    public override void OnDisable(ContentNode node) => mNode = null;

    public override void OnClick(ContentNode node) => onClick(rune);

    public void Refresh()
    {
        if (mNode == null) return;
        mNode.GameObject.Name = rune.Item?.name ?? "";
        mNode.Icon.Setup(rune);
    }
}
