/*
 * Holds one step's coin goal and message, and ties the step to its reward while loading, by
 * matching reward_iname against the rewards passed in.
 */
namespace VIDA;

/// <summary>One step of a coin campaign.</summary>
public partial class CoinBuyUseBonusContentParam
{
    public string name;
    public int num; // coins to reach
    public string reward_iname;
    public string gift_msg;
    private CoinBuyUseBonusRewardParam? mRewardParam;

    public string Name => name;
    public int Num => num; // coins to reach
    public string RewardIname => reward_iname;
    public string GiftMsg => gift_msg;
    public CoinBuyUseBonusRewardParam? RewardParam => mRewardParam;

    public void Deserialize(JSON_CoinBuyUseBonusContentParam? json, CoinBuyUseBonusRewardParam[]? rewards = null)
    {
        if (json == null) return;
        name = json.name;
        num = json.num;
        reward_iname = json.reward_iname;
        gift_msg = json.gift_msg;
        // The link is made once, here, so the rewards must be loaded before. Without a list or a
        // match it is null, and readers of RewardParam have to check.
        mRewardParam = Array.Find(rewards ?? [], reward => reward.Iname == reward_iname);
    }
}
