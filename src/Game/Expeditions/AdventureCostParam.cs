namespace VIDA;

/// <summary>What an expedition costs, before campaigns.</summary>
public class AdventureCostParam
{
    public enum ePlayerCostState { Clear, NotEnoughAP, NotEnoughItem, NotEnoughAll }

    public string Iname { get; private set; }
    public int ApNum { get; private set; }
    public List<Cost> CostList { get; private set; } = [];

    public static void Deserialize(ref List<AdventureCostParam>? list, JSON_AdventureCostParam[]? json) =>
        QuestRows.Fill(ref list, json, static (cost, row) => cost.Deserialize(row));

    public static AdventureCostParam? GetParam(string? iname) => QuestRows.Hub?.AdventureCostParamList?.Find(cost => cost.Iname == iname);

    public void Deserialize(JSON_AdventureCostParam json) =>
        (Iname, ApNum, CostList) = (json.iname, json.ap_num, [.. (json.costs ?? []).Select(static row => new Cost(row.item_iname, row.item_num))]);

    public int GetCalcCampaignCostAP(string area_iname) => ApNum * AdventureCampaignParam.CalcAdvCostRate(area_iname) / 100;

    public ePlayerCostState GetPlayerCostState(string area_iname)
    {
        if (QuestRows.Hub?.Player is not { } player) return ePlayerCostState.NotEnoughAll;
        int rate = AdventureCampaignParam.CalcAdvCostRate(area_iname);
        bool hasItems = CostList.TrueForAll(cost => (player.FindItemDataByItemID(cost.ItemIname)?.Num ?? 0) >= cost.ItemNum * rate / 100);
        if (ApNum > 0 && player.Stamina < GetCalcCampaignCostAP(area_iname)) return hasItems ? ePlayerCostState.NotEnoughAP : ePlayerCostState.NotEnoughAll;
        return hasItems ? ePlayerCostState.Clear : ePlayerCostState.NotEnoughItem;
    }

    public sealed record Cost(string ItemIname, int ItemNum)
    {
        public ItemParam? ItemParam => string.IsNullOrEmpty(ItemIname) ? null : QuestRows.Hub?.GetItemParam(ItemIname);
    }
}
