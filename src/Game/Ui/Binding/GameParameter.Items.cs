using static VIDA.ParameterTypes;

namespace VIDA;

// Items: held ones, those of an inventory slot, and what a quest gives.
public partial class GameParameter
{
    private static void AddItems(ValueTable t)
    {
        t.Add(ITEM_ICON, static p => p.LoadIconOrReset(IconOf(p.GetItemParam(), p.GetArtifactParam())));
        t.Add(INVENTORY_ITEMICON, static p => p.LoadIconOrReset(IconOf(p.GetInventoryItemData()?.Param, p.GetArtifactParam())));
        t.Add(INVENTORY_ITEMNAME, static p => p.GetInventoryItemData()?.Param, static (p, item) => p.SetTextValue(item.name));
        t.Add(INVENTORY_ITEMAMOUNT, static p => p.GetInventoryItemData(), static (p, item) => p.SetTextValue(item.Num));
        Item(ITEM_NAME, static (p, item) => p.SetTextValue(
            item.type == EItemType.Unit ? GameManager.Instance.MasterParam.GetUnitParam(item.iname)?.name : item.name));
        Item(ITEM_DESC, static (p, item) => p.SetTextValue(item.Expr));
        Item(ITEM_FLAVOR, static (p, item) => p.SetTextValue(item.Flavor));
        Item(ITEM_SELLPRICE, static (p, item) => p.SetTextValue(item.sell));
        Item(ITEM_BUYPRICE, static (p, item) => p.SetTextValue(item.buy));
        Item(ITEM_VALUE, static (p, item) => p.SetTextValue(item.value));
        Item(ITEM_AMOUNTMAX, static (p, item) => p.SetTextValue(item.cap));
        t.When(ITEM_SHOWED_AMOUNT, static p => p.GetItemParam() is { } item && Player.GetItemAmount(item.iname) > 0);
        t.Add(ITEM_AMOUNT, static p =>
        {
            if (p.CountItems() is { } count) p.SetGauge(count.Amount, count.Most);
            else p.ResetToDefault();
        });

        void Item(ParameterTypes type, Action<GameParameter, ItemParam> show) => t.Add(type, static p => p.GetItemParam(), show);
    }

    private static string? IconOf(ItemParam? item, ArtifactParam? artifact) =>
        item is not null ? AssetPath.ItemIcon(item) : artifact is not null ? AssetPath.ArtifactIcon(artifact) : null;

    private (int Amount, int Most)? CountItems()
    {
        var type = (ItemInstanceTypes)InstanceType;
        if (type == ItemInstanceTypes.QuestReward)
            return GetObjective(GetQuestParamAuto()) is { } objective && GetItemParam() is { } reward ? (objective.itemNum, reward.cap) : null;
        var held = type switch
        {
            ItemInstanceTypes.Any => Bound<ItemData>(),
            ItemInstanceTypes.Inventory => GetInventoryItemData(),
            ItemInstanceTypes.Equipment => Player.FindItemDataByItemID(GetItemParam()?.iname),
            _ => null,
        };
        return held is null ? null : (held.Num, held.HaveCap);
    }
}
