namespace VIDA;

/// <summary>The gems that a bundle pays level by level. Those that are due can be collected.</summary>
public class BundleMilestoneList : Widget
{
    /// <summary>Raised once the level to collect for is noted as the selected mission.</summary>
    public const string CollectEvent = "STORE_COLLECT_GROWTH";

    public Button? StepTemplate;

    protected override void Start()
    {
        if (DataSource.FindDataOfClass<PaymentManager.Bundle>(GameObject, null)?.master is not { BundleMilestones: { } steps } bundle) return;
        StepTemplate!.Repeat(steps, (button, step) =>
        {
            bool due = step.state == MilestoneState.ReadyToClaim;
            button.Interactable = due;
            string text = due ? "sys.STORE_GROWTH_DUE" : step.state == MilestoneState.Claimed ? "sys.STORE_GROWTH_PAID" : "sys.BUNDLE_MILESTONE_LVL_COINS";
            GameUtility.SetText(button.InChildren<Label>(), LocalizedText.Get(text, step.rank, step.coinReward));
            button.Clicked.Add(() =>
            {
                GlobalVars.SelectedProductID = bundle.ProductId;
                GlobalVars.SelectedTrophy.Set($"{step.rank}");
                ButtonEvent.Invoke(CollectEvent, null);
            });
        });
    }
}
