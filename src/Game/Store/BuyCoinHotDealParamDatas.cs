namespace VIDA;

public partial class BuyCoinHotDealParamDatas
{
    private readonly List<BuyCoinHotDealParam> mBuyCoinHotDealParam = new();

    public List<BuyCoinHotDealParam> BuyCoinHotDealParam => mBuyCoinHotDealParam;

    public void Deserialize(JSON_BuyCoinHotDealParam[]? json)
    {
        if (json == null) return;
        mBuyCoinHotDealParam.Clear();
        foreach (var row in json)
        {
            var deal = new BuyCoinHotDealParam();
            if (deal.Deserialize(row)) mBuyCoinHotDealParam.Add(deal);
        }
    }
}
