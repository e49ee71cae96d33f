/*
 * Shows the tier chosen in the main window whenever pin 100 is triggered, and keeps no state of
 * its own about it.
 */
namespace VIDA;

/// <summary>The goods of the chosen tier, and the way to them.</summary>
[Pin(100, "Refresh", PinTypes.Input, 100)]
public class UlmyCoinBuyUseBonusRewardDetail : ShopPanel
{
    public UlmyCoinBuyUseBonusWindow? mainWindow;
    public Label? tierText, claimText;
    public Button? claimButton;
    public GameObject? RewardTemplate, CompletedLabel, RewardRoot;

    public override void Activated(int pinID)
    {
        if (pinID != 100) return;
        // Null stands for two cases, all collected and no tier at the chosen place; both show the
        // label instead of the goods.
        var tier = mainWindow!.ClaimedAll ? null : mainWindow.TargetContentParam;
        Show(RewardRoot, tier != null);
        Show(CompletedLabel, tier == null);
        if (tier == null) return;
        Say(tierText, "sys.COIN_BUY_USE_TIER", UlmyCoinBuyUseBonusWindow.ToRoman(mainWindow.SelectedTier + 1));
        CoinBuyUseBonusContent.LayOut(RewardTemplate, tier);
        // Waiting goods can be received and a tier not reached can be pursued, so the button works
        // for both. Only a tier that is achieved and already collected turns it off.
        bool waits = mainWindow.IsReceivable(tier), achieved = mainWindow.IsAchieved(tier);
        Say(claimText, waits ? "sys.MAILBOX_RECEIVE" : achieved ? "sys.MAILBOX_RECEIVED" : "sys.TROPHY_BTN_GO");
        claimButton.OrNull()?.Interactable = waits || !achieved;
    }

    protected override void Awake() => Show(RewardTemplate, false);
}
