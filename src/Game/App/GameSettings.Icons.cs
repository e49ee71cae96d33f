/*
 * Finds the sprites that go with a rarity, an item type or a unit sort mode, from lists held by
 * the settings. The item and concept card lookups pick a list and pass it to OfRarity, which keeps
 * the index within the list and gives null if the list is missing or empty. Callers must therefore
 * be ready for null.
 */
namespace VIDA;

// Frames and marks by rarity, and how items, cards and orders of units are shown.
public partial class GameSettings
{
    public List<Sprite> Elements_IconSmall = [];
    public List<UnitSortIcon>? UnitSort_Modes;
    public List<Sprite> UnitIcon_Frames = [];
    public List<Sprite> UnitIcon_Rarity = [];
    public Sprite? ArtifactIcon_Weapon;
    public Sprite? ArtifactIcon_Armor;
    public Sprite? ArtifactIcon_Misc;
    public List<Sprite> ArtifactIcon_Frames = [];
    public List<Sprite> ArtifactIcon_InspSkillFrames = [];
    public List<Sprite> ArtifactIcon_Rarity = [];
    public List<Sprite> ArtifactIcon_RarityBG = [];
    public List<Sprite>? ConceptCardIcon_Frames = [];
    public List<Sprite> ConceptCardIcon_Rarity = [];
    public string ConceptCard_GetUnit = "";
    public ItemIconSettings ItemIcons;
    public List<Sprite>? ItemPriceIconFrames;

    /// <summary>
    /// The first entry with this mode wins, so a later duplicate never shows. Null means no list,
    /// no entry or an entry without an icon.
    /// </summary>
    public Sprite? GetUnitSortModeIcon(GameUtility.UnitSortModes mode) => UnitSort_Modes?.Find(sort => sort.Mode == mode)?.Icon;

    public Sprite? GetItemFrame(ItemParam param) => GetItemFrame(param.type, param.rare);

    /// <summary>
    /// Only the listed piece types have frames of their own; a new item type falls through to
    /// NormalFrames until it gets an arm here.
    /// </summary>
    public Sprite? GetItemFrame(EItemType type, int rare) => OfRarity(rare, type switch
    {
        EItemType.UnitPiece or EItemType.ItemPiecePiece => ItemIcons.KakeraFrames,
        EItemType.ArtifactPiece => ItemIcons.ArtifactKakeraFrames,
        _ => ItemIcons.NormalFrames,
    });

    public Sprite? GetConceptCardFrame(ConceptCardParam? param)
    {
        if (param is not null) return GetConceptCardFrame(param.rare);
        DebugUtility.LogError("GameSettings.GetConceptCardFrame => param == null");
        return null;
    }

    /// <summary>
    /// A null list is logged but still goes on to OfRarity, which turns it into null; an empty list
    /// gives null without a log.
    /// </summary>
    public Sprite? GetConceptCardFrame(int rare)
    {
        if (ConceptCardIcon_Frames is null) DebugUtility.LogError("GameSettings.GetConceptCardFrame => ConceptCardIcon_Frames == null");
        // With five frames, rarity 7 takes index 4 and rarity -1 takes index 0.
        return OfRarity(rare, ConceptCardIcon_Frames);
    }

    private static Sprite? OfRarity(int rare, List<Sprite>? frames) =>
        frames is { Count: > 0 } ? frames[Math.Clamp(rare, 0, frames.Count - 1)] : null;

    [Serializable]
    public sealed class UnitSortIcon
    {
        public GameUtility.UnitSortModes Mode;
        public Sprite? Icon;
    }

    /// <summary>Frames by rarity; pieces of things have their own.</summary>
    [Serializable]
    public struct ItemIconSettings
    {
        /// <summary>
        /// A struct's fields start as null here, so an unset list makes GetItemFrame return null
        /// rather than throw.
        /// </summary>
        public List<Sprite>? NormalFrames;
        public List<Sprite>? KakeraFrames;
        public List<Sprite>? ArtifactKakeraFrames;
        public GameObject? LimitedIcon;
    }
}
