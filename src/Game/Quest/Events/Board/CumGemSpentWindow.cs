/*
 * Shows how much has been spent during an event and which reward step comes next. Initialize loads
 * the chosen board's trophies in order of their goals and picks the label for what is spent;
 * Refresh then draws the steps, the bar and the amount still missing. Both Refresh and the button
 * rely on that order to find the next step.
 */
namespace VIDA;

/// <summary>Rewards for how much of something has been spent while the event runs.</summary>
[Pin(PIN_CHECK_BUTTON_ACTION, "Check Button Action", PinTypes.Input, 2)]
[Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Input, 3)]
public class CumGemSpentWindow : EventMissionWindow
{
    public const int PIN_CHECK_BUTTON_ACTION = 2, PIN_CLOSE_BOARD = 3;

    public GameObject? Rewardtemplate, infoContainer;
    public Slider? Progress;
    public Label? countText, countLabel, infoText;
    private TrophyParam[] mTrophies = [];

    private TrophyParam? Next => Array.Find(mTrophies, static step => !StateOf(step).IsCompleted);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_CHECK_BUTTON_ACTION) HandleTrophyParam(Next);
        else if (pinID == PIN_CLOSE_BOARD) CloseBoard();
        else base.Activated(pinID);
    }

    public override void Refresh()
    {
        // Without steps, Max and the last index below would throw.
        if (mTrophies.Length == 0) return;
        // The highest count of the steps, capped at the last goal: 650 spent with goals 100, 300
        // and 500 shows 500.
        int spent = Math.Min(mTrophies.Max(static step => StateOf(step).Count[0]), Goal(mTrophies[^1]));
        ShowSteps(Rewardtemplate, mTrophies);
        GameUtility.SetText(countText, $"{spent}");
        // The bar is measured in steps, not in the amount spent.
        if (Progress) Progress!.Value = StepsAt(spent, mTrophies) / mTrophies.Length;
        GameUtility.SetGameObjectActive(infoContainer, Next is not null);
        if (Next is { } next) GameUtility.SetText(infoText, LocalizedText.Get("sys.BOARD_NEXT_STEP", Math.Max(0, Goal(next) - spent)));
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
            var goal => LocalizedText.Get("sys.ITEM_SPENT", Hub.MasterParam.GetItemParam(goal.sval_base, false)?.name),
        });
    }
}
