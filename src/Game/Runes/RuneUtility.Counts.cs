namespace VIDA;

// How many runes something brings, so that the player can be told when there is no room for them.
public static partial class RuneUtility
{
    public static int CountRuneNum(Json_Item[]? items)
    {
        int count = 0;
        foreach (var (i, item) in (items ?? []).Index())
        {
            if (string.IsNullOrEmpty(item?.iname)) DebugUtility.LogError($"Json_Item[{i}] iname が null です。");
            else if (TypeOf(item.iname) == EItemType.Rune) count++;
        }
        return count;
    }

    /// <summary>A ticket to choose something with may become a rune too.</summary>
    public static int CountRuneNum(RewardData? reward) => reward?.GiftRecieveItemDataDic.Values
        .Where(static gift => gift.type == GiftTypes.Item && TypeOf(gift.iname) is EItemType.Rune or EItemType.UnitSelectItem).Sum(static gift => gift.num) ?? 0;

    public static int CountRuneNum(Json_BtlInfo[]? infos) =>
        (infos ?? []).SelectMany(static info => info?.drops ?? []).Where(IsRune).Sum(static drop => drop.num);

    public static int CountRuneNum(List<BattleCore.DropItemParam>? drops) => drops?.Count(static drop => drop.itemParam?.type == EItemType.Rune) ?? 0;

    public static int CountRuneNum(BattleCore.Json_BtlDrop[][]? drops) => (drops ?? []).SelectMany(static run => run ?? []).Count(IsRune);

    private static bool IsRune(BattleCore.Json_BtlDrop? drop) => drop is { dropItemType: EBattleRewardType.Item } && TypeOf(drop.iname) == EItemType.Rune;

    private static EItemType? TypeOf(string? iname) => string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.GetItemParam(iname)?.type;
}
