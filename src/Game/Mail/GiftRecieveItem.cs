namespace VIDA;

/// <summary>Shows the received thing that is bound to it: a <see cref="GiftRecieveItemData"/>, or so many of an artifact.</summary>
public class GiftRecieveItem : Component, IGameParameter, ILookedAt
{
    private const string GoldIcon = "it_gold";

    public RawImage? Icon;
    public Image? Frame;
    public Label? NameText, AddText, NumText;

    /// <summary>A card's frame lies over its picture; all others lie below.</summary>
    public bool EnableSwapIconFramePriority;

    /// <summary>False hides them.</summary>
    public bool HideNumText
    {
        set
        {
            GameUtility.SetGameObjectActive(AddText, value);
            GameUtility.SetGameObjectActive(NumText, value);
        }
    }

    private static GameSettings Settings => GameSettings.Instance;

    public static string? GetIconPath(ArtifactParam? artifact) => artifact is null ? null : AssetPath.ArtifactIcon(artifact);
    public static string? GetIconPath(ItemParam? item) => AssetPath.ItemIcon(item);
    public static string? GetIconPath(ConceptCardParam? card) => card is null ? null : AssetPath.ConceptCardIcon(card);

    public static Sprite? GetFrameSprite(ArtifactParam? artifact, int rarity) => artifact is null ? null : Settings.ArtifactIcon_Frames.ElementAtOrDefault(rarity);
    public static Sprite? GetFrameSprite(ItemParam? item) => item is null ? null : Settings.GetItemFrame(item);
    public static Sprite? GetFrameSprite(ConceptCardParam? card) => card is null ? null : Settings.GetConceptCardFrame(card);

    public static string? GetName(ArtifactParam? artifact) => artifact?.name;
    public static string? GetName(ItemParam? item) => item?.name;
    public static string? GetName(ConceptCardParam? card) => card?.name;

    public void UpdateValue()
    {
        if (Bound() is not { } gift) return;
        var (path, frame, name) = LookOf(gift);
        GameManager.Instance.ApplyTextureAsync(Icon, path);
        if (gift.emblem is { } emblem) GuildManager.ShowEmblem(Icon, emblem.Image);
        if (Frame && frame is not null) Frame!.Sprite = frame;
        GameUtility.SetText(NameText, name ?? "");
        HideNumText = gift is { type: not GiftTypes.Award, emblem: null };
        GameUtility.SetText(NumText, path is null ? "" : Written.Number(gift.num));
        if (EnableSwapIconFramePriority) SwapIconFramePriority(gift.type != GiftTypes.ConceptCard);
    }

    public void SwapIconFramePriority(bool iconIsTop) => UIUtility.Stack(Icon, Frame, iconIsTop);

    /// <summary>Tells all about the thing.</summary>
    public void LookCloser() => CloserLook.At(Bound(), this);

    GameObject? ILookedAt.LookCloser() => CloserLook.At(Bound(), this);

    protected override void Start() => UpdateValue();

    protected virtual GiftRecieveItemData? Bound() => DataSource.FindDataOfClass<GiftRecieveItemData>(GameObject, null) ??
        (DataSource.FindDataOfClass<ArtifactRewardData>(GameObject, null) is { ArtifactParam: { } artifact } some
            ? new(artifact.iname, GiftTypes.Artifact, artifact.rareini, some.Num)
            : null);

    private static (string? Path, Sprite? Frame, string? Name) LookOf(GiftRecieveItemData gift)
    {
        var master = GameManager.Instance.MasterParam;
        switch (gift.type)
        {
            case GiftTypes.Unit when master.GetItemParam(gift.iname, false) is null && master.FindUnitParam(gift.iname) is { } unit:
                return (AssetPath.UnitIconSmall(unit, null), Settings.GetItemFrame(EItemType.Unit, unit.rare), unit.name);
            case GiftTypes.Item or GiftTypes.Unit:
                var item = master.GetItemParam(gift.iname);
                return (GetIconPath(item), GetFrameSprite(item), GetName(item));
            case GiftTypes.Artifact:
                var artifact = master.GetArtifactParam(gift.iname);
                return (GetIconPath(artifact), GetFrameSprite(artifact, gift.rarity), GetName(artifact));
            case GiftTypes.Award:
                var award = master.GetAwardParam(gift.iname)?.ToItemParam();
                return (GetIconPath(award), GetFrameSprite(award), LocalizedText.Get("sys.MAILBOX_ITEM_AWARD_RECEIVE") + GetName(award));
            case GiftTypes.ConceptCard:
                var card = master.GetConceptCardParam(gift.iname);
                return (GetIconPath(card), GetFrameSprite(card), GetName(card));
            case GiftTypes.Gold:
                return Purse(GoldIcon, "sys.GOLD_NAME");
            case GiftTypes.ArenaCoin:
                return Purse("Market/coin_arena", "sys.ARENA_COIN");
            case GiftTypes.MultiCoin:
                return Purse("Market/coin_multi", "sys.MULTI_COIN");
            case GiftTypes.KakeraCoin:
                return Purse("Market/coin_piece", "sys.PIECE_POINT");
            default:
                return (null, gift.emblem is null ? null : Settings.GetItemFrame(EItemType.Award, 0), gift.emblem?.Name);
        }

        static (string? Path, Sprite? Frame, string? Name) Purse(string icon, string name) =>
            (AssetPath.ItemIcon(icon), Settings.GetItemFrame(EItemType.Used, 0), LocalizedText.Get(name));
    }
}
