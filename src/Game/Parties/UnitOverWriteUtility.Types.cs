/*
 * Ties the loadout types to their record names and to the two other enums that tell parties apart,
 * and answers which types are support, numbered or temporary. The enum's numbers matter here:
 * names are found by position, and the range check and the step from element to loadout count on
 * the order of the members. The other half of the class uses these answers to choose a loadout and
 * a way to gather units.
 */
using static VIDA.PartyWindow2;

namespace VIDA;

// Which loadouts a kind of party uses.
public static partial class UnitOverWriteUtility
{
    /// <summary>
    /// GetSupportAllUnits walks this set, so a type added here adds its units there.
    /// </summary>
    public static readonly HashSet<eOverWritePartyType> SupportPartyTypes =
    [
        eOverWritePartyType.Support_Favorite, eOverWritePartyType.Support_Fire, eOverWritePartyType.Support_Water,
        eOverWritePartyType.Support_Wind, eOverWritePartyType.Support_Thunder, eOverWritePartyType.Support_Shine,
        eOverWritePartyType.Support_Dark,
    ];

    // The names of the types in transfer records.
    private static readonly string[] TypeNames =
    [
        "", "col", "coldef", "support0", "support1", "support2", "support3", "support4", "support5", "support6", "gvg", "gvgtemp",
    ];

    /// <summary>
    /// GvG stands in two rows and Array.Find takes the first match, so GvG turns into GvGPreset,
    /// never into GvGTemp; keep that order. A search without a match yields a default tuple, whose
    /// Type is None.
    /// </summary>
    private static readonly (eOverWritePartyType Type, PlayerPartyTypes Player, EditPartyTypes Edit)[] Parties =
    [
        (eOverWritePartyType.Arena, PlayerPartyTypes.Arena, EditPartyTypes.Arena),
        (eOverWritePartyType.ArenaDef, PlayerPartyTypes.ArenaDef, EditPartyTypes.ArenaDef),
        (eOverWritePartyType.GvGPreset, PlayerPartyTypes.GvG, EditPartyTypes.GvG),
        (eOverWritePartyType.GvGTemp, PlayerPartyTypes.GvG, EditPartyTypes.GvG),
    ];

    public static bool IsSupportPartyType(eOverWritePartyType type) => SupportPartyTypes.Contains(type);

    /// <summary>Several numbered parties.</summary>
    public static bool IsMultiPartyType(eOverWritePartyType type) => type == eOverWritePartyType.GvGPreset;

    public static bool IsTempOverWrite(eOverWritePartyType type) => type == eOverWritePartyType.GvGTemp;

    /// <summary>
    /// A range by number, 1 to 11: None stays out, and so would a member added after GvGTemp.
    /// </summary>
    public static bool IsNeedOverWrite(eOverWritePartyType type) => type is >= eOverWritePartyType.Arena and <= eOverWritePartyType.GvGTemp;

    public static bool IsNeedOverWrite(PlayerPartyTypes type) => PlayerPartyType2OverWritePartyType(type) != eOverWritePartyType.None;

    public static bool IsNeedOverWrite(EditPartyTypes type) => EditPartyType2OverWritePartyType(type) != eOverWritePartyType.None;

    /// <summary>
    /// An unknown name or null gives -1, which Max lifts to 0, None. "support2" sits at position 5,
    /// which is Support_Water.
    /// </summary>
    public static eOverWritePartyType String2OverWritePartyType(string? type) =>
        (eOverWritePartyType)Math.Max(Array.IndexOf(TypeNames, type), 0);

    public static string OverWritePartyType2String(eOverWritePartyType type) => TypeNames.ElementAtOrDefault((int)type) ?? "";

    /// <summary>
    /// A type without a row, such as Support_Fire, gives the zero value of PlayerPartyTypes.
    /// </summary>
    public static PlayerPartyTypes OverWritePartyType2PlayerPartyType(eOverWritePartyType type) =>
        Array.Find(Parties, party => party.Type == type).Player;

    public static eOverWritePartyType PlayerPartyType2OverWritePartyType(PlayerPartyTypes type) =>
        type == PlayerPartyTypes.Normal ? eOverWritePartyType.None : Array.Find(Parties, party => party.Player == type).Type;

    public static EditPartyTypes OverWritePartyType2EditPartyType(eOverWritePartyType type) =>
        Array.Find(Parties, party => party.Type == type).Edit;

    public static eOverWritePartyType EditPartyType2OverWritePartyType(EditPartyTypes type) =>
        type == EditPartyTypes.Auto ? eOverWritePartyType.None : Array.Find(Parties, party => party.Edit == type).Type;

    /// <summary>The support loadout for an element; without one, that of the favourite.</summary>
    public static eOverWritePartyType Element2OverWritePartyType(EElement element) =>
        element > EElement.Dark ? eOverWritePartyType.None : eOverWritePartyType.Support_Favorite + (int)element;
}
