namespace VIDA;

/// <summary>Tells what has come from the store by itself, such as a present for a purchase.</summary>
[Pin(PIN_CLOSED, "Closed", PinTypes.Output)]
[Pin(PIN_INIT, "Init", PinTypes.Input)]
[Pin(PIN_CLOSE, "Close", PinTypes.Input)]
public class UlmyGooglePointReward : Screen
{
    public const int PIN_CLOSED = 0, PIN_INIT = 1, PIN_CLOSE = 2;

    public GameObject? rewardWindowObject;
    public Label? message;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INIT) Refresh();
        else if (pinID == PIN_CLOSE) Close();
    }

    private void Refresh()
    {
        GameUtility.SetText(message, LocalizedText.Get("sys.Ulmy_GPP_ARRIVED"));
        if (!rewardWindowObject) return;
        var known = PaymentManager.Instance.BundleMastersAll;
        var reward = new RewardData();
        foreach (string arrived in Hub.Player.GetUnNotifiedPromoCodes())
            foreach (var bundle in known.Where(bundle => bundle.ProductId == arrived)) Add(reward, bundle);
        DataSource.Bind(rewardWindowObject!, reward);
        rewardWindowObject!.Get<RewardWindow>()?.Refresh();
    }

    private void Close()
    {
        Hub.Player.ClearUnnotifiedPromoCodes();
        Hub.Player.SetGooglePointPopup(false);
        Fire(PIN_CLOSED);
    }

    private static void Add(RewardData reward, BundleParam bundle)
    {
        reward.Coin += bundle.AdditionalPaidCoin + bundle.AdditionalFreeCoin;
        foreach (var (name, count, _, kind) in bundle.Contents)
        {
            if (kind is BundleItem.Item or BundleItem.Unit) reward.AddReward(Hub.MasterParam.GetItemParam(name), count);
            else if (kind == BundleItem.Artifact) reward.AddReward(Hub.MasterParam.GetArtifactParam(name), count);
            else if (kind == BundleItem.ConceptCard) reward.AddReward(Hub.MasterParam.GetConceptCardParam(name), count);
        }
    }
}
