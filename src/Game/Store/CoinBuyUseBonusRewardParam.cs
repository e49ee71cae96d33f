/*
 * Bundles gifts under one iname, by which a campaign step finds its reward. The static Deserialize
 * loads the whole table, and each row builds its own gifts through CoinBuyUseBonusItemParam.
 */
namespace VIDA;

public partial class CoinBuyUseBonusRewardParam
{
    public string iname;
    public CoinBuyUseBonusItemParam[] rewards;

    public string Iname => iname;
    public CoinBuyUseBonusItemParam[] Rewards => rewards;

    public void Deserialize(JSON_CoinBuyUseBonusRewardParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        rewards = MasterRows.Each<CoinBuyUseBonusItemParam, JSON_CoinBuyUseBonusItemParam>(
            json.rewards, (item, row) => item.Deserialize(row));
    }

    public static void Deserialize(ref CoinBuyUseBonusRewardParam[]? ref_params, JSON_CoinBuyUseBonusRewardParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}
