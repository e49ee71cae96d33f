/*
 * Holds the goods of a product and the one to draw for it, copied from a row of the master data.
 * Products find it by Id.
 */
namespace VIDA;

/// <summary>What a product brings.</summary>
public partial class BuyCoinRewardParam
{
    private string mId;
    private BuyCoinManager.PremiumRewadType mDrawType;
    private string mDrawIname;
    private string mGiftMessage;
    private List<BuyCoinRewardItemParam> mRewards = new();

    public string Id => mId;
    public BuyCoinManager.PremiumRewadType DrawType => mDrawType; // the reward in the picture
    public string DrawIname => mDrawIname;
    public string GiftMessage => mGiftMessage;
    public List<BuyCoinRewardItemParam> Reward => mRewards;

    public bool Deserialize(JSON_BuyCoinRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mDrawType = (BuyCoinManager.PremiumRewadType)json.draw_type;
        mDrawIname = json.draw_iname;
        mGiftMessage = json.gift_message;
        // Builds a new list instead of filling the old one, so whoever took Reward before keeps
        // the earlier goods.
        mRewards = [.. MasterRows.Each<BuyCoinRewardItemParam, JSON_BuyCoinRewardItemParam>(
            json.rewards, (item, row) => item.Deserialize(row))];
        // Tells only that there was a row, not that it brought any goods.
        return true;
    }
}
