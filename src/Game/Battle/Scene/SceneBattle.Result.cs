namespace VIDA;

/// <summary>The end of a battle: its result is kept for the result screen, told to the server, and the scene is left.</summary>
public partial class SceneBattle
{
    /// <summary>What the result screen asks for when it closes.</summary>
    public enum ExitRequests
    {
        None = 0,
        End = 1,
        Restart = 2,
    }

    [NonSerialized] public ExitRequests ExitRequest;

    /// <summary>A unit that came with the first clear, if any.</summary>
    [NonSerialized] public string? FirstClearItemId;

    /// <summary>The quest ended with a victory, a defeat or a draw. A continue may end it again.</summary>
    public Action? OnQuestEnd;

    private QuestResultData? mSavedResult;
    private bool mQuestResultSending;

    /// <summary>Set once the server has answered, or there was nobody to ask.</summary>
    internal bool mQuestResultSent;

    // What the answer told beside the player's new state.
    private bool mIsRankingQuestNewScore;
    private bool mIsRankingQuestJoinReward;
    private int mRankingQuestNewRank;
    private bool m_IsCardSendMail;
    private Json_PointQuestResult? mPointQuestResult;

    public QuestResultData? ResultData => mSavedResult;
    public bool IsGetFirstClearItem => !string.IsNullOrEmpty(FirstClearItemId);
    public bool IsRankingQuestNewScore => mIsRankingQuestNewScore;
    public bool IsRankingQuestJoinReward => mIsRankingQuestJoinReward;
    public int RankingQuestNewRank => mRankingQuestNewRank;
    public bool ValidateRankingQuestRank => mRankingQuestNewRank > 0;
    public bool IsCardSendMail => m_IsCardSendMail;
    public Json_PointQuestResult? PointQuestResult => mPointQuestResult;

    /// <summary>Keeps the result beside what the player is now, before the server's answer changes that.</summary>
    public void SaveResult() => mSavedResult = new QuestResultData(
        GameManager.Instance.Player, mCurrentQuest!.clear_missions, Core.GetQuestRecord()!, Core.AllUnits, mIsFirstWin, (int)Core.ArenaActionCount);
}
