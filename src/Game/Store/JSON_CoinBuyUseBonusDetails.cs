namespace VIDA;

/// <summary>The server's answer about a coin campaign that master data doesn't know.</summary>
public partial class JSON_CoinBuyUseBonusDetails
{
    public string iname;
    public int type;
    public int trigger;
    public JSON_CoinBuyUseBonusRewardSetParam reward_set;
    public JSON_CoinBuyUseBonusRewardParam[] reward;
    public long begin_at;
    public long end_at;
}
