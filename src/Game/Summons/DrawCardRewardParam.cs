namespace VIDA;

/// <summary>What the cards of one step can hide.</summary>
public partial class DrawCardRewardParam
{
    private string mIname;
    private Data[] mRewards;

    public string Iname => mIname;

    public List<Data> RewardList => [.. mRewards];

    public void Deserialize(JSON_DrawCardRewardParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mRewards = MasterRows.Each<Data, JSON_DrawCardRewardParam.Data>(json.rewards, (data, row) => data.Deserialize(row));
    }

    public static void Deserialize(ref Dictionary<string, DrawCardRewardParam>? ref_params, JSON_DrawCardRewardParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));

    public static DrawCardRewardParam? GetParam(string key) => MasterRows.Find(master => master.DrawCardRewardDict, key);

    public class Data
    {
        public int Weight;
        public int ItemType;
        public string ItemIname;
        public int ItemNum;

        public void Deserialize(JSON_DrawCardRewardParam.Data? json)
        {
            if (json == null) return;
            Weight = json.weight;
            ItemType = json.item_type;
            ItemIname = json.item_iname;
            ItemNum = json.item_num;
        }
    }
}
