using Jx;

namespace VIDA;

/// <summary>The last summon, for the show and for the screens after it. It lasts until the next, or until the offers are fetched anew.</summary>
public static class GachaResultData
{
    /// <summary>The flow variable that is "1" while the server holds a result that the player has not kept yet.</summary>
    public const string PendingVariable = "REDRAW_GACHA_PENDING";

    private const int Stages = 5;

    private static List<GachaDropData> drops_ = [], dropMails_ = [];
    private static int m_is_pending;

    public static GachaDropData[] drops => [.. drops_];

    /// <summary>What came on top and waits in the mail.</summary>
    public static GachaDropData[] dropMails => [.. dropMails_];

    /// <summary>The player's summon coins before and after.</summary>
    public static List<int> summonCoins { get; private set; } = [];

    /// <summary>The colours that the kiln runs through.</summary>
    public static int[] excites { get; private set; } = new int[Stages];

    public static int DropMaxExcite { get; private set; } = 1;

    public static GachaReceiptData? receipt { get; set; }

    public static GachaDisassemblyData? gacha_disassembly_data { get; private set; } = new();

    public static bool UseOneMore { get; private set; }

    public static int RedrawRest { get; private set; }

    public static bool IsPending => m_is_pending == 1;

    /// <summary>So many newcomers among the best that came are hardly bettered by another draw, as the server knows.</summary>
    public static int Enough { get; private set; }

    /// <summary>Two of the best whom the crew has already, or who came more than once, are worth a newcomer, since their shards awaken them.</summary>
    public static bool PaysToRedraw => IsPending && RedrawRest > 0
        && drops_.Where(static drop => drop.Rare == drops_.Max(static other => other.Rare)).Sum(static drop => drop.isNew ? 2 : 1) < 2 * Enough;

    public static bool IsRedrawGacha => m_is_pending != -1;

    public static bool IsCoin => receipt?.type != "gold";

    public static bool IsExistsAutoDisassemblyData => gacha_disassembly_data?.IsExists() == true;

    public static void Reset()
    {
        drops_ = [];
        dropMails_ = [];
        summonCoins = [];
        excites = [.. Enumerable.Repeat(1, Stages)];
        (receipt, gacha_disassembly_data, UseOneMore) = (null, null, false);
        (m_is_pending, RedrawRest, DropMaxExcite) = (-1, -1, 1);
    }

    public static void Init(
        List<GachaDropData>? results, List<GachaDropData>? mails, GachaDisassemblyData? disassembly, List<int>? coins, GachaReceiptData? paid,
        bool useOneMore, int pending, int rest, int enough = 0)
    {
        drops_ = results ?? [];
        dropMails_ = mails ?? [];
        summonCoins = coins ?? [];
        gacha_disassembly_data = disassembly;
        receipt = paid;
        bool paged = drops_.Count > GachaController.MAX_VIEW_STONE; // then one tile stands for all
        foreach (var drop in drops_.Take(paged ? 1 : drops_.Count)) drop.excites = CalcExcitesForDrop(drop);
        DropMaxExcite = paged ? drops_[0].FirstExcite : drops_.Select(static drop => drop.FirstExcite).Append(1).Max();
        excites = CalcExcites(DropMaxExcite);
        (UseOneMore, m_is_pending, RedrawRest) = (useOneMore, pending, rest);
        Enough = enough;
    }

    public static int[] CalcExcitesForDrop(GachaDropData drop) => GachaExciteMaster.SelectStone(Patterns("Data/gacha/stone_animation_pattern"), drop.Rare);

    public static int[] CalcExcites(int maxExcite) => GachaExciteMaster.Select(Patterns("Data/gacha/animation_pattern"), maxExcite + 1);

    private static Json_GachaExcite[] Patterns(string path) =>
        AssetManager.LoadTextData(path) is { } text ? [.. JSONParser.parseJSONArray<Json_GachaExcite>(text).OfType<Json_GachaExcite>()] : [];
}

/// <summary>What a summon was paid with.</summary>
public class GachaReceiptData
{
    public string? iname, type;
    public int val;

    public void Init() => (iname, type, val) = (null, null, 0);

    public bool Deserialize(Json_GachaReceipt? json)
    {
        (iname, type, val) = (json?.iname, json?.type, json?.val ?? 0);
        return json is not null;
    }
}

/// <summary>What the server gave for the results that it took apart at once.</summary>
public class GachaDisassemblyData
{
    public int gold { get; private set; }

    public ItemData[] items { get; private set; } = [];

    public void Deserialize(Json_DropDisassembly? json)
    {
        if (json is null) return;
        gold = json.gold;
        items = [.. (json.items ?? []).Select(static item => ItemData.CreateItemDataForDisplay(item.iname, item.num))];
    }

    public bool IsExists() => items.Length > 0 && gold > 0;
}
