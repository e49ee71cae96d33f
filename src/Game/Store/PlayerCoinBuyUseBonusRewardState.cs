namespace VIDA;

/// <summary>Whether a step of a campaign was paid out.</summary>
public partial class PlayerCoinBuyUseBonusRewardState
{
    public string iname;
    public int num; // coins that the step asks for
    public DateTime rewarded_at;

    public bool IsReceived => rewarded_at != DateTime.MinValue;

    public void Deserialize(JSON_PlayerCoinBuyUseBonusRewardState? json)
    {
        if (json == null) return;
        iname = json.iname;
        num = json.num;
        rewarded_at = json.rewarded_at > 0 ? TimeManager.FromUnixTime(json.rewarded_at) : DateTime.MinValue;
    }
}
