namespace VIDA;

/// <summary>How often extra story quests were played today.</summary>
public partial class StoryExChallengeCountData
{
    private int mNum;
    private int mReset;

    public int Num => mNum;
    public int Reset => mReset;
    public int RestChallengeCount => Math.Max(0, Limit - mNum);
    public int RestResetCount => Math.Max(0, GameManager.Instance.MasterParam.FixParam.StoryExResetMax - mReset);

    // Those of each day, and those bought besides.
    private static int Limit => GameManager.Instance.Player.GetChallengeLimitCount(
        ExpansionPurchaseParam.eExpansionType.ExtraCount, "", GameManager.Instance.MasterParam.FixParam.StoryExChallengeMax);

    public void Deserialize(JSON_StoryExChallengeCount? json)
    {
        if (json != null) (mNum, mReset) = (json.num, json.reset);
    }

    public void Count(int tries) => mNum += tries;

    /// <summary>Whether today's attempts are used up. Without a limit they never are.</summary>
    public bool IsRestChallengeCount_Zero() => GameManager.Instance.MasterParam.FixParam.StoryExChallengeMax >= 1 && RestChallengeCount == 0;
}
