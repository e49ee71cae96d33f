namespace VIDA;

/// <summary>A bonus that the server tells whole, so that the master data need not know it.</summary>
public static class CoinBuyUseBonusDetail
{
    public static void Deserialize(JSON_CoinBuyUseBonusDetails json)
    {
        var (rewards, set, bonus) = ((CoinBuyUseBonusRewardParam[]?)null, new CoinBuyUseBonusRewardSetParam(), new CoinBuyUseBonusParam());
        CoinBuyUseBonusRewardParam.Deserialize(ref rewards, json.reward);
        set.Deserialize(json.reward_set, rewards);
        bonus.Deserialize(json, set);
        GameManager.Instance.Player.SetCoinBuyUseBonusParam(bonus);
    }
}
