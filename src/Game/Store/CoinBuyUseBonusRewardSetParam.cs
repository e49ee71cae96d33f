/*
 * Joins the steps of a campaign into a set, which the campaign finds by iname. Loading runs from
 * the inside out: the rewards come first, because each step looks up its own while the set is
 * built, and the sets are then passed on to CoinBuyUseBonusParam.
 */
namespace VIDA;

/// <summary>The steps of a coin campaign.</summary>
public partial class CoinBuyUseBonusRewardSetParam
{
    public string iname;
    public CoinBuyUseBonusContentParam[] contents;

    public string Iname => iname;
    public CoinBuyUseBonusContentParam[] Contents => contents;

    public static void Deserialize(
        ref CoinBuyUseBonusRewardSetParam[]? ref_params, JSON_CoinBuyUseBonusRewardSetParam[]? json,
        CoinBuyUseBonusRewardParam[]? rewards) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row, rewards));

    /// <summary>
    /// Without rewards the steps still load, but their RewardParam stays null.
    /// </summary>
    public void Deserialize(JSON_CoinBuyUseBonusRewardSetParam? json, CoinBuyUseBonusRewardParam[]? rewards = null)
    {
        if (json == null) return;
        iname = json.iname;
        contents = MasterRows.Each<CoinBuyUseBonusContentParam, JSON_CoinBuyUseBonusContentParam>(
            json.contents, (content, row) => content.Deserialize(row, rewards));
    }
}
