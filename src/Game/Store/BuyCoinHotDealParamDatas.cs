/*
 * Keeps the list of offers that pop up and fills it from the master data.
 */
namespace VIDA;

public partial class BuyCoinHotDealParamDatas
{
    private readonly List<BuyCoinHotDealParam> mBuyCoinHotDealParam = new();

    public List<BuyCoinHotDealParam> BuyCoinHotDealParam => mBuyCoinHotDealParam;

    public void Deserialize(JSON_BuyCoinHotDealParam[]? json)
    {
        if (json == null) return;
        // Null has left the old offers in place, while an empty array clears them. The list object
        // stays the same for those who hold it.
        mBuyCoinHotDealParam.Clear();
        mBuyCoinHotDealParam.AddRange(MasterRows.Accepted(json, static (BuyCoinHotDealParam deal, JSON_BuyCoinHotDealParam row) => deal.Deserialize(row)));
    }
}
