/*
 * Turns the master data of items, gear and cards into the common GalleryEntry that
 * GalleryListWindow sorts, filters and shows. Each subclass also gives the server's word for its
 * kind, its settings key and its first tab. The enum of FirstTab matters beyond the start: the
 * base window accepts only tab numbers defined in it, so each entry's Tab has to use the same
 * numbers.
 */
namespace VIDA;

/// <summary>What a gallery has to know of a record, whatever its kind.</summary>
public sealed record GalleryEntry(object Record, string Iname, string Name, int Rarity, int Tab, GalleryVisibilityType View, string? Icon, string? About);

public class GalleryItemListWindow : GalleryListWindow
{
    protected override string Kind => GalleryItemType.ITEM;
    /// <summary>
    /// Each kind has its own key, so order and filter are remembered separately.
    /// </summary>
    protected override string SettingsKey => "GALLERY_SETTING";
    protected override Enum FirstTab => EItemTabType.Used;

    /// <summary>
    /// Missing master data gives an empty gallery.
    /// </summary>
    protected override IEnumerable<GalleryEntry> Entries =>
        from item in GameManager.Instance.MasterParam.Items ?? []
        select new GalleryEntry(item, item.iname, item.name, item.rare, (int)item.tabtype, item.gallery_view, AssetPath.ItemIcon(item), item.Expr);
}

public class GalleryArtifactListWindow : GalleryListWindow
{
    /// <summary>
    /// Has to follow the order of ArtifactTypes from Arms on, because Entries gets the tab by
    /// subtraction.
    /// </summary>
    public enum TabType
    {
        Arms = 0,
        Armor = 1,
        Accessory = 2,
    }

    protected override string Kind => GalleryItemType.ARTIFACT;
    protected override string SettingsKey => "GALLERY_ARTIFACT_SETTING";
    protected override Enum FirstTab => TabType.Arms;

    /// <summary>
    /// The tab is the distance from ArtifactTypes.Arms, so Arms itself gives 0. A type whose
    /// distance is not in TabType appears under no tab.
    /// </summary>
    protected override IEnumerable<GalleryEntry> Entries =>
        from gear in GameManager.Instance.MasterParam.Artifacts ?? []
        select new GalleryEntry(gear, gear.iname, gear.name, gear.rareini, gear.type - ArtifactTypes.Arms, gear.gallery_view, AssetPath.ArtifactIcon(gear), gear.Expr);
}

public class GalleryConceptCardListWindow : GalleryListWindow
{
    public enum TabType
    {
        Equipment = 0,
        Enhance = 1,
        Others = 2,
    }

    protected override string Kind => GalleryItemType.CONCEPTCARD;
    protected override string SettingsKey => "GALLERY_CONCEPTCARD_SETTING";
    protected override Enum FirstTab => TabType.Equipment;

    /// <summary>
    /// A card without a tab gets -1, which no tab has, so it is never listed.
    /// </summary>
    protected override IEnumerable<GalleryEntry> Entries =>
        from card in GameManager.Instance.MasterParam.GetConceptCardParams() ?? []
        select new GalleryEntry(card, card.iname, card.name, card.rare, (int?)TabOf(card) ?? -1, card.gallery_view, AssetPath.ConceptCardIcon(card), card.expr);

    /// <summary>
    /// The order of the cases counts: is_other wins whatever the card's type is.
    /// </summary>
    private static TabType? TabOf(ConceptCardParam card) => card switch
    {
        { is_other: true } => TabType.Others,
        { type: eCardType.Equipment } => TabType.Equipment,
        { type: eCardType.Enhance_exp or eCardType.Enhance_trust } => TabType.Enhance,
        _ => null,
    };
}
