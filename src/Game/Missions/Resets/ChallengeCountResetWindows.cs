/*
 * Two windows around buying more tries of a quest, one that asks and one that confirms. Setup
 * fills the labels and stores the callbacks; Awake ties the buttons to the stored fields, not to
 * their values at that time. So Setup can be called again for another item without adding click
 * handlers twice.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Asks whether an item is to be given for more tries of a quest.</summary>
[Pin(0, "close", PinTypes.Output, 0)]
public class ChallengeCountResetConfirmWindow : Screen
{
    public Label? ResetMessageText, ResetCostNum, ResetCostConsume, ResetCountCurrent, ResetCountLimit;
    public GameObject? ResetCostItem;
    public Button? DecideButton, CancelButton;

    private Action? DecideEvent, CancelEvent;

    public bool Setup(ItemData item, int cost, int resetCount, int resetMax, Action accept, Action? cancel)
    {
        GameUtility.SetText(ResetMessageText, LocalizedText.Get("sys.QUEST_CHALLENGE_RESET", item.Param?.name, cost));
        if (ResetCostItem)
        {
            DataSource.Bind(ResetCostItem!, item);
            GameParameter.UpdateAll(ResetCostItem!);
        }
        (Label?, int)[] numbers = [(ResetCostNum, item.Num), (ResetCostConsume, Math.Min(item.Num, item.NumNonCap - cost)), (ResetCountCurrent, resetCount), (ResetCountLimit, resetMax)];
        // What is left is taken from the uncapped number and then capped by the shown one. With 99
        // shown, 120 really owned and a cost of 5, it stays 99; with a cost of 30 it becomes 90.
        foreach (var (label, number) in numbers) GameUtility.SetText(label, number);
        (DecideEvent, CancelEvent) = (accept, cancel);
        return true;
    }

    protected override void Awake()
    {
        DecideButton.OrNull()?.Clicked.Add(Decide);
        CancelButton.OrNull()?.Clicked.Add(() => CancelEvent?.Invoke());
    }

    private void Decide()
    {
        // Until Setup has given an action, a click neither pays nor closes.
        if (DecideEvent == null) return;
        // The action runs before the close pin fires, so whatever it sets is in place when the
        // flow goes on.
        DecideEvent();
        Fire(0);
    }
}

/// <summary>Says that the quest can be tried again, and how often that was bought.</summary>
public class ChallengeCountResetCompleteWindow : Component
{
    public Label? ChallengeCountResetNum, ChallengeCountResetMax;
    public Button? DecideButton;

    private Action? DecideEvent;

    public void Setup(int resetCount, int resetMax, Action ok)
    {
        GameUtility.SetText(ChallengeCountResetNum, resetCount);
        GameUtility.SetText(ChallengeCountResetMax, resetMax);
        DecideEvent = ok;
    }

    protected override void Awake() => DecideButton.OrNull()?.Clicked.Add(() => DecideEvent?.Invoke());
}
