namespace VIDA;

public partial class DrawCardInfoParam
{
    public int CardNum;
    public int MissNum;
    public string DcRewardId;
    private DrawCardRewardParam? mDcReward;

    public DrawCardRewardParam? DcReward =>
        mDcReward ??= string.IsNullOrEmpty(DcRewardId) ? null : DrawCardRewardParam.GetParam(DcRewardId);

    public void Deserialize(JSON_DrawCardParam.DrawInfo? json)
    {
        if (json == null) return;
        CardNum = json.card_num;
        MissNum = json.miss_num;
        DcRewardId = json.dc_reward_id;
    }
}
