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
        var goal = mTrophies.LastOrDefault()?.Objectives[0];
        GameUtility.SetText(countLabel, goal is null ? "" : CurrencyOf(goal) is var (_, spent) ? LocalizedText.Get(spent) : LocalizedText.Get("sys.ITEM_SPENT", ItemName(goal)));
    }

    /// <summary>The keys of what it is called, and of how much of it was spent; null for an item.</summary>
    private static (string Name, string Spent)? CurrencyOf(TrophyObjective goal) =>
        goal.SpendsCoins ? ("sys.COIN", "sys.COIN_SPENT")
        : goal.ContainsSval("GOLD") ? ("sys.GOLD", "sys.GOLD_SPENT")
        : goal.ContainsSval("STAMINA") ? ("sys.AP", "sys.AP_SPENT") : null;

    private static string? ItemName(TrophyObjective goal) => Hub.MasterParam.GetItemParam(goal.sval_base, false)?.name;

    /// <summary>There is room for one. Gems say more than experience, and an artifact more than a card.</summary>
    private static string GetRewardText(TrophyParam step)
    {
        var first = ChallengeReward.AllOf(step).MinBy(static reward => reward.Kind switch
        {
            TrophyRewardPriority.Gold => 0,
            TrophyRewardPriority.Coin => 1,
            TrophyRewardPriority.ConceptCard => 3,
            _ => 2,
        });
        if (first is null or { Kind: TrophyRewardPriority.ConceptCard } && step.Artifacts is [var (iname, num), ..])
            return LocalizedText.Get("sys.CHALLENGE_REWARD_ITEM", Hub.MasterParam.GetArtifactParam(iname)?.name, num);
        return first?.Text(card: "sys.CHALLENGE_REWARD_CONCEPT_CARD") ?? "";
    }

    private (string Missing, string? Currency) GetRequiredText(TrophyParam step) => (Written.Number(Math.Max(0, Goal(step) - mGemSpent)),
        CurrencyOf(step.Objectives[0]) is var (name, _) ? LocalizedText.Get(name) : ItemName(step.Objectives[0]));

    private void SetProgressArrow()
    {
        GameUtility.SetText(countText, Math.Min(mGemSpent, MaxGemSpent));
        if (progressImage) progressImage!.FillAmount = RewardRing.FillOf(mGemSpent, Array.ConvertAll(mTrophies, Goal));
    }
}
