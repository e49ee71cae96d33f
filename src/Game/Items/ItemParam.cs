/*
 * Holds an item's master data as plain fields and answers the questions that follow from them: its
 * price by kind of sale, when it is open, its recipe, and its worth as pieces or guild points.
 * What the fields don't hold is looked up on the spot through MasterParam.Current or
 * TimeManager.ServerTime, so an answer can change between two calls. Without a current master
 * those lookups fall back to null, 0 or 1 instead of throwing.
 */
namespace VIDA;

/// <summary>The master record of an item: consumables, materials, equipment, pieces, tickets and the like.</summary>
public partial class ItemParam
{
    public const string CoinID = "$COIN";
    public const string ITEM_EXPR_PREFIX = "_EXPR";
    public const string ITEM_FLAVOR_PREFIX = "_FLAVOR";

    public string localizedNameID;
    public string localizedExprID;
    public string localizedFlavorID;
    public string gl_summon_coin_expire;
    private string expr;
    private string flavor;
    private bool hasFlavor;
    public int no; // place in the master data, from 1
    public string iname;
    public string name;
    public EItemType type;
    public EItemTabType tabtype;
    public int rare;
    public int cap;
    public int invcap;
    public int equipLv;

    // Prices by currency.
    public int coin;
    public int tour_coin;
    public int arena_coin;
    public int multi_coin;
    public int piece_point;
    public int buy;
    public int sell;

    public int enhace_cost;
    public int enhace_point;
    public int facility_point;
    public int value; // what using it gives, such as experience
    public string icon;
    public string skill;
    public string recipe;
    public bool is_valuables;
    public byte cmn_type;
    public GalleryVisibilityType gallery_view;
    public DateTime begin_at = DateTime.MinValue;
    public DateTime end_at = DateTime.MaxValue;

    public string Expr => expr;
    public bool HasFlavor => hasFlavor;
    /// <summary>
    /// Comes back empty when hasFlavor is unset and ShowEnumOnly is off, even if the flavor field
    /// holds text.
    /// </summary>
    public string Flavor => hasFlavor || GameUtility.ShowEnumOnly ? flavor : "";
    public RecipeParam? Recipe => string.IsNullOrEmpty(recipe) ? null : MasterParam.Current?.GetRecipeParam(recipe);

    /// <summary>Whether it stands for any piece of its kind.</summary>
    public bool IsCommon => cmn_type != 0;

    /// <summary>
    /// One end moved off its default is enough, so an item with an end_at but no begin_at is
    /// limited too.
    /// </summary>
    public bool IsLimited => begin_at != DateTime.MinValue || end_at != DateTime.MaxValue;

    /// <summary>
    /// True before begin_at as well as after end_at; the moments begin_at and end_at themselves
    /// still count as open.
    /// </summary>
    public bool IsExpire => IsLimited && (TimeManager.ServerTime < begin_at || TimeManager.ServerTime > end_at);

    public int GetPiercePoint() =>
        type == EItemType.UnitPiece ? MasterParam.Current?.GetRarityParam(rare)?.PieceToPoint ?? 0 : 0;

    /// <summary>
    /// Equipment takes the cap from its rarity; other types, or a rarity without enhancement data,
    /// get 1.
    /// </summary>
    public int GetEnhanceRankCap() =>
        type == EItemType.Equip ? MasterParam.Current?.GetRarityParam(rare)?.EquipEnhanceParam?.rankcap ?? 1 : 1;

    /// <summary>What the item is worth to a guild. All buildings value it alike.</summary>
    public int GetFacilityPoint(GuildFacilityParam.eFacilityType facility) => facility_point;

    public bool CheckEquipEnhanceMaterial() => type is EItemType.ItemPiece or EItemType.Equip or EItemType.Material
        or EItemType.ExpUpEquip or EItemType.ItemPiecePiece or EItemType.ArtifactPiece or EItemType.ExpGuildFacility;

    public bool CheckCanShowInList() =>
        type is not (EItemType.Other or EItemType.UnitSkin or EItemType.EventCoin or EItemType.Award);

    /// <summary>
    /// Gives a price, not a count. Coin and Coin_P share one price, and a kind of sale without a
    /// case gives 0.
    /// </summary>
    public int GetBuyNum(ESaleType sale) => sale switch
    {
        ESaleType.Gold => buy,
        ESaleType.Coin or ESaleType.Coin_P => coin,
        ESaleType.TourCoin => tour_coin,
        ESaleType.ArenaCoin => arena_coin,
        ESaleType.PiecePoint => piece_point,
        ESaleType.MultiCoin => multi_coin,
        _ => 0,
    };

    /// <summary>The text of a key, empty when there is none.</summary>
    public string GetText(string table, string key)
    {
        // A result equal to the bare key, without its table, is read as no text.
        var text = LocalizedText.Get($"{table}.{key}");
        return text == key ? "" : text;
    }

    public override string ToString() => $"{iname} [ItemParam]";
}
