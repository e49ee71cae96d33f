/*
 * Lists what a star treasure pays and turns that list into RewardData. Deserialize fills it from a
 * master row and GetParam finds it by name. ToRewardData starts from an empty reward, while AddTo
 * adds to one that the caller owns, so several payments can be summed up.
 */
namespace VIDA;

/// <summary>What a step of a star mission pays.</summary>
public partial class TrophyStarMissionRewardParam
{
    /// <summary>
    /// These are compared with the item_type of the master rows, so they have to match the data.
    /// </summary>
    public const int Item = 0, Gold = 1, Coin = 2, Card = 5, Artifact = 6;

    private string mIname;
    private Data[] mRewards;

    public string Iname => mIname;

    public List<Data> RewardList => [.. mRewards];

    public void Deserialize(JSON_TrophyStarMissionRewardParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mRewards = MasterRows.Each<Data, JSON_TrophyStarMissionRewardParam.Data>(
            json.rewards, (data, row) => data.Deserialize(row));
    }

    public static void Deserialize(ref Dictionary<string, TrophyStarMissionRewardParam>? ref_params, JSON_TrophyStarMissionRewardParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));

    public static TrophyStarMissionRewardParam? GetParam(string key) =>
        MasterRows.Find(master => master.TrophyStarMissionRewardDict, key);

    public RewardData ToRewardData()
    {
        var reward = new RewardData();
        AddTo(reward);
        return reward;
    }

    public void AddTo(RewardData reward)
    {
        // Items, cards and artifacts are looked up by name here, so the master data has to be
        // loaded by then.
        var master = GameManager.Instance.MasterParam;
        foreach (var thing in mRewards)
        {
            // Gold and coins use just the number; the other kinds need ItemIname too. A reward
            // that holds 20 gold, given rows of 100 and 50, ends at 170. A type without a case is
            // passed over silently.
            switch (thing.ItemType)
            {
                case Item: reward.AddRewardItems(master.GetItemParam(thing.ItemIname), thing.ItemNum); break;
                case Gold: reward.Gold += thing.ItemNum; break;
                case Coin: reward.Coin += thing.ItemNum; break;
                case Card: reward.AddReward(master.GetConceptCardParam(thing.ItemIname), thing.ItemNum); break;
                case Artifact: reward.AddRewardArtifacts(master.GetArtifactParam(thing.ItemIname), thing.ItemNum); break;
            }
        }
    }

    public class Data
    {
        public int ItemType;
        public string ItemIname;
        public int ItemNum;

        public void Deserialize(JSON_TrophyStarMissionRewardParam.Data? json)
        {
            if (json == null) return;
            ItemType = json.item_type;
            ItemIname = json.item_iname;
            ItemNum = json.item_num;
        }
    }
}
