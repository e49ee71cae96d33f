/*
 * Describes a campaign by its trigger, its running time and its set of steps, and can be filled in
 * two ways. A master row only names its set, which is looked up among the sets passed in, so those
 * must be loaded first. A server's answer comes with a set that is already built.
 */
namespace VIDA;

/// <summary>Gifts for buying or spending coins while a campaign runs.</summary>
public partial class CoinBuyUseBonusParam
{
    public string iname;
    public eCoinBuyUseBonusType type;
    public eCoinBuyUseBonusTrigger trigger;
    public string reward_set;
    public DateTime begin_at;
    public DateTime end_at;
    private CoinBuyUseBonusRewardSetParam? mRewardSet;

    public string Iname => iname;
    public eCoinBuyUseBonusType Type => type;
    public eCoinBuyUseBonusTrigger Trigger => trigger;
    public DateTime BeginAt => begin_at;
    public DateTime EndAt => end_at;
    public CoinBuyUseBonusRewardSetParam? RewardSet => mRewardSet;

    /// <summary>
    /// Both ends count, and the server's clock decides, not the device's.
    /// </summary>
    public bool IsEnable => begin_at <= TimeManager.ServerTime && TimeManager.ServerTime <= end_at;

    public static void Deserialize(
        ref CoinBuyUseBonusParam[]? ref_params, JSON_CoinBuyUseBonusParam[]? json, CoinBuyUseBonusRewardSetParam[]? sets) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row, sets));

    public void Deserialize(JSON_CoinBuyUseBonusParam? json, CoinBuyUseBonusRewardSetParam[]? sets)
    {
        if (json == null) return;
        iname = json.iname;
        type = (eCoinBuyUseBonusType)json.type;
        trigger = (eCoinBuyUseBonusTrigger)json.trigger;
        reward_set = json.reward_set;
        // The two fallbacks are the widest possible dates, so a side that falls back to them sets
        // no limit in IsEnable.
        begin_at = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        end_at = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        // Null when no set has that iname; RewardSet then gives null too.
        mRewardSet = Array.Find(sets ?? [], set => set.Iname == reward_set);
    }

    /// <summary>Takes a campaign from the server's answer, which brings its own rewards.</summary>
    public void Deserialize(JSON_CoinBuyUseBonusDetails? json, CoinBuyUseBonusRewardSetParam set)
    {
        if (json == null) return;
        iname = json.iname;
        type = (eCoinBuyUseBonusType)json.type;
        trigger = (eCoinBuyUseBonusTrigger)json.trigger;
        // Taken from the set itself, so that the name and mRewardSet agree.
        reward_set = set.Iname;
        // The times come as Unix numbers here, not as text, and have no fallback.
        begin_at = TimeManager.FromUnixTime(json.begin_at);
        end_at = TimeManager.FromUnixTime(json.end_at);
        mRewardSet = set;
    }
}
