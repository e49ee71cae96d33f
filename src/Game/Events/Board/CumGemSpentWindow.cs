namespace VIDA;

/// <summary>Rewards for how much of something has been spent while the event runs.</summary>
[Pin(PIN_CHECK_BUTTON_ACTION, "Check Button Action", PinTypes.Input, 2)]
[Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Input, 3)]
public class CumGemSpentWindow : EventMissionWindow
{
    public const int PIN_CHECK_BUTTON_ACTION = 2, PIN_CLOSE_BOARD = 3;

    public GameObject? Rewardtemplate, infoContainer, CompletedLabel;
    public Image? progressImage;

    /// <summary>What the next step asks for, and what it pays.</summary>
    public Label? countText, countLabel, infoText, infoRewardText;
    private TrophyParam[] mTrophies = [];
    private int mGemSpent;

    private int MaxGemSpent => Goal(mTrophies[^1]);
    private TrophyParam? Next => Array.Find(mTrophies, static step => !StateOf(step).IsCompleted);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_CHECK_BUTTON_ACTION) CheckButtonAction();
        else if (pinID == PIN_CLOSE_BOARD) CloseBoard();
        else base.Activated(pinID);
    }

    /// <summary>Leads to where the next step is earned.</summary>
    public void CheckButtonAction() => HandleTrophyParam(Next);

    public override void Refresh()
    {
        if (mTrophies.Length == 0) return;
        mGemSpent = mTrophies.Max(static step => StateOf(step).Count[0]);
        ShowSteps(Rewardtemplate, mTrophies);
        foreach (var (i, step) in Rewardtemplate.Copies().Index()) RewardRing.Place(step, i, mTrophies.Length);
        SetProgressArrow();
        if (progressImage && Array.TrueForAll(mTrophies, static step => StateOf(step).IsEnded)) StartTask(RewardRing.Complete(progressImage!));
        GameUtility.SetGameObjectActive(infoContainer, Next is not null);
        GameUtility.SetGameObjectActive(CompletedLabel, Next is null);
        if (Next is not { } next) return;
        var (missing, currency) = GetRequiredText(next);
        GameUtility.SetText(infoText, LocalizedText.Get("sys.EVENT_CONSUME_INFO", missing, currency));
        GameUtility.SetText(infoRewardText, GetRewardText(next));
    }

    protected override void Initialize()
    {
        if (GlobalVars.SelectedEventBoardParam is not { } board) return;
        mTrophies = [.. (Hub.GetEventBoardTrophies(board) ?? []).OrderBy(Goal)];
        GameUtility.SetText(countLabel, mTrophies.LastOrDefault()?.Objectives[0] switch
        {
            null => "",
            { SpendsCoins: true } => LocalizedText.Get("sys.COIN_SPENT"),
            { sval_base: "GOLD" } => LocalizedText.Get("sys.GOLD_SPENT"),
            { sval_base: "STAMINA" } => LocalizedText.Get("sys.AP_SPENT"),
            var goal => LocalizedText.Get("sys.ITEM_SPENT", ItemName(goal)),
        });
    }

    private static string? ItemName(TrophyObjective goal) => Hub.MasterParam.GetItemParam(goal.sval_base, false)?.name;

    private static string GetRewardText(TrophyParam step) => ChallengeReward.AllOf(step).FirstOrDefault()?.Text() ??
        (step.Artifacts is [var (iname, num), ..] ? LocalizedText.Get("sys.CHALLENGE_REWARD_ITEM", Hub.MasterParam.GetArtifactParam(iname)?.name, num) : "");

    private (string Missing, string? Currency) GetRequiredText(TrophyParam step) => (Written.Number(Math.Max(0, Goal(step) - mGemSpent)), step.Objectives[0] switch
    {
        { SpendsCoins: true } => LocalizedText.Get("sys.COIN"),
        { sval_base: "GOLD" } => LocalizedText.Get("sys.GOLD"),
        { sval_base: "STAMINA" } => LocalizedText.Get("sys.AP"),
        var goal => ItemName(goal),
    });

    private void SetProgressArrow()
    {
        GameUtility.SetText(countText, Written.Number(Math.Min(mGemSpent, MaxGemSpent)));
        if (progressImage) progressImage!.FillAmount = RewardRing.FillOf(mGemSpent, Array.ConvertAll(mTrophies, Goal));
    }
}
