namespace VIDA;

/// <summary>The gems that a bundle pays level by level, and the button that collects them, one level at a time.</summary>
public class BundleMilestoneList : Widget
{
    /// <summary>Raised once the level to collect for is noted as the selected mission.</summary>
    public const string CollectEvent = "STORE_COLLECT_GROWTH";

    public BundleMilestone? StepTemplate;
    public Button? Collect;

    protected override void Start()
    {
        if (DataSource.FindDataOfClass<PaymentManager.Bundle>(GameObject, null)?.master is not { BundleMilestones: { } steps } bundle) return;
        StepTemplate!.Repeat(steps, static (cell, step) => cell.Show(step));
        var due = steps.Find(static step => step.state == MilestoneState.ReadyToClaim);
        Collect!.Interactable = due is not null;
        if ((due ?? steps.Find(static step => step.state == MilestoneState.Locked)) is not { } next) return;
        GameUtility.SetText(Collect.InChildren<Label>(), LocalizedText.Get(due is null ? "sys.BUNDLE_MILESTONE_LVL_COINS" : "sys.STORE_GROWTH_DUE", next.rank, next.coinReward));
        Collect.Clicked.Add(() =>
        {
            GlobalVars.SelectedProductID = bundle.ProductId;
            GlobalVars.SelectedTrophy.Set($"{next.rank}");
            ButtonEvent.Invoke(CollectEvent, null);
        });
    }
}

/// <summary>One of its levels.</summary>
public class BundleMilestone : Component
{
    public Label? Level, Gems;

    /// <summary>Shown while it can be collected, and once it has been.</summary>
    public GameObject? Due, Paid;

    public void Show(BundleParam.BundleRankInfo step)
    {
        GameUtility.SetText(Level, LocalizedText.Get("sys.UNIT_LEVEL_SHORT", step.rank));
        GameUtility.SetText(Gems, step.coinReward);
        GameUtility.SetGameObjectActive(Due, step.state == MilestoneState.ReadyToClaim);
        GameUtility.SetGameObjectActive(Paid, step.state == MilestoneState.Claimed);
    }
}
