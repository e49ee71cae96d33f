/*
 * Copies one gift's type, iname and count from its JSON row; a null row leaves the fields as they
 * were.
 */
namespace VIDA;

public partial class CoinBuyUseBonusItemParam
{
    public eCoinBuyUseBonusRewardType type;
    public string iname;
    public int num;

    public void Deserialize(JSON_CoinBuyUseBonusItemParam? json)
    {
        if (json == null) return;
        type = (eCoinBuyUseBonusRewardType)json.type;
        iname = json.iname;
        num = json.num;
    }
}
