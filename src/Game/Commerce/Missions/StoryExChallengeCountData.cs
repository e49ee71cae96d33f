namespace VIDA;

/// <summary>How often extra story quests were played today.</summary>
public partial class StoryExChallengeCountData
{
    private int mNum;
    private int mReset;

    public int Num => mNum;
    public int Reset => mReset;
    public int RestResetCount => Math.Max(0, GameManager.Instance.MasterParam.FixParam.StoryExResetMax - mReset);

    public void Deserialize(JSON_StoryExChallengeCount? json)
    {
        if (json != null) (mNum, mReset) = (json.num, json.reset);
    }

    /// <summary>Whether today's attempts are used up. Without a limit they never are.</summary>
    public bool IsRestChallengeCount_Zero()
    {
        int limit = GameManager.Instance.MasterParam.FixParam.StoryExChallengeMax;
        return limit >= 1 &&
            mNum >= GameManager.Instance.Player.GetChallengeLimitCount(ExpansionPurchaseParam.eExpansionType.ExtraCount, "", limit);
    }
}
