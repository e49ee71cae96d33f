/*
 * Holds one piece of a product's reward: its kind, its name and how many of it.
 */
namespace VIDA;

public partial class BuyCoinRewardItemParam
{
    public BuyCoinManager.PremiumRewadType Type;
    public string Iname;
    public int Num;

    public bool Deserialize(JSON_BuyCoinRewardItemParam? json)
    {
        if (json == null) return false;
        Type = (BuyCoinManager.PremiumRewadType)json.type;
        Iname = json.iname;
        Num = json.num;
        return true;
    }
}
