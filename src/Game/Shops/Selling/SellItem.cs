namespace VIDA;

/// <summary>A stack that the player may pick for a sale.</summary>
public class SellItem
{
    public ItemData item;
    public int index = -1; // its place among the picks
    public int num;

    public long Price => (long)item.Sell * num;
    public int Points => (item.RarityParam?.PieceToPoint ?? 0) * num;

    /// <summary>Counts by the stacks' ids; of two picks of one stack the later counts.</summary>
    public static Dictionary<long, int> Counts(IEnumerable<SellItem> picks)
    {
        var counts = new Dictionary<long, int>();
        foreach (var pick in picks) counts[pick.item.UniqueID] = pick.num;
        return counts;
    }

    public void Reset() => (index, num) = (-1, 0);
}

public static partial class GlobalVars
{
    /// <summary>The pick whose count is being chosen.</summary>
    public static SellItem? SelectSellItem;
    public static List<SellItem>? SellItemList;
    public static List<SellItem> ConvertAwakePieceList = [];
}
