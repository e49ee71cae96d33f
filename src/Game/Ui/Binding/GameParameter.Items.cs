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
            item.type == EItemType.Unit ? GameManager.Instance.MasterParam.FindUnitParam(item.iname)?.name : item.name));
        Item(ITEM_DESC, static (p, item) => p.SetTextValue(p.Bound<RuneData>() is { } rune ? FirstValueOf(rune) : item.Expr));
        t.Add(ITEM_FRAME, static p => p.SetItemFrame(
            p.GetItemParam() ?? (p.GetArtifactParam() is { } artifact ? new ItemParam { type = EItemType.ArtifactPiece, rare = artifact.rareini } : null)));
        t.Add(INVENTORY_FRAME, static p => p.SetItemFrame(p.GetInventoryItemData()?.Param));
        Item(ITEM_CREATECOST, static (p, item) => p.SetTextValue(Player.GetCreateItemCost(item)));
        Item(ITEM_ENHANCEPOINT, static (p, item) => p.SetTextValue(item.enhace_point));
        Item(ITEM_KAKERA_PRICE, static (p, item) => p.SetTextValue(GameManager.Instance.GetRarityParam(item.rare)?.PieceToPoint ?? 0));
        t.When(ITEM_BADGE_EQUIPUNIT, static p => Player.CheckEnableEquipUnit(p.GetItemParam()));
        Item(ITEM_FLAVOR, static (p, item) => p.SetTextValue(item.Flavor));
        Item(ITEM_SELLPRICE, static (p, item) => p.SetTextValue(item.sell));
        Item(ITEM_BUYPRICE, static (p, item) => p.SetTextValue(item.buy));
        Item(ITEM_VALUE, static (p, item) => p.SetTextValue(item.value));
        Item(ITEM_AMOUNTMAX, static (p, item) => p.SetTextValue(item.cap));
        t.When(ITEM_SHOWED_AMOUNT, static p => p.GetItemParam() is { } item && Player.GetItemAmount(item.iname) > 0);
        t.Text(ITEM_USE_PERIOD, static p => p.Bound<ItemData>()?.Param is { IsLimited: true } item && item.end_at.Year < 2099 ? p.PeriodUntil(item.end_at) : null);
        t.Add(ITEM_AMOUNT, static p =>
        {
            if (p.CountItems() is { } count) p.SetGauge(count.Amount, count.Most);
            else p.ResetToDefault();
        });

        void Item(ParameterTypes type, Action<GameParameter, ItemParam> show) => t.Add(type, static p => p.GetItemParam(), show);
    }

    private string PeriodUntil(DateTime end) => (LimitItemInstanceType)InstanceType switch
    {
        LimitItemInstanceType.GachaDiscount => Written.DatedInFull("sys.TEXT_DISCOUNT_GACHA_PERIOD", end),
        LimitItemInstanceType.ItemDetail => Written.DatedInFull("sys.TEXT_ITEM_DETAIL_PERIOD_FORMAT", end),
        _ => "",
    };

    private static string FirstValueOf(RuneData rune)
    {
        BaseStatus? added = new(), scaled = new();
        rune.CreateBaseStatusFromBaseParam(ref added, ref scaled, true);
        var type = Enum.GetValues<ParamTypes>().FirstOrDefault(type => type != ParamTypes.None && added![type] != 0);
        return type == ParamTypes.None ? "" : $"{GetParamTypeName(type)} +{added![type]}";
    }

    private static string? IconOf(ItemParam? item, ArtifactParam? artifact) =>
        item is not null ? AssetPath.ItemIcon(item) : artifact is not null ? AssetPath.ArtifactIcon(artifact) : null;

    private (int Amount, int Most)? CountItems()
    {
        var type = (ItemInstanceTypes)InstanceType;
        if (type == ItemInstanceTypes.QuestReward)
            return GetQuestReward() is { } reward ? (reward.Num, reward.Item?.cap ?? int.MaxValue) : null;
        if (type == ItemInstanceTypes.ConsumeItem) return Bound<ConsumeItemData>() is { } used ? (used.Num, int.MaxValue) : null;
        if (type == ItemInstanceTypes.Any && GetItemParam()?.iname == GiftRecieveItemData.CoinItem) return (Player.Coin, int.MaxValue);
        var held = type switch
        {
            ItemInstanceTypes.Any => Bound<ItemData>(),
            ItemInstanceTypes.Inventory => GetInventoryItemData(),
            ItemInstanceTypes.Equipment => Player.FindItemDataByItemID(GetItemParam()?.iname),
            ItemInstanceTypes.EnhanceMaterial => Bound<EnhanceMaterial>()?.item,
            ItemInstanceTypes.EnhanceEquipData => Player.FindItemDataByItemID(Bound<EnhanceEquipData>()?.equip.ItemID),
            ItemInstanceTypes.SellItem => Bound<SellItem>()?.item,
            _ => null,
        };
        return held is null ? null : (held.Num, held.HaveCap);
    }
}
