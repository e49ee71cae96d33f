using Vrn.Purchase.Platform;

namespace VIDA;

/// <summary>Shows what is left of this month's play money.</summary>
public class PlayMoneyPurse : Component
{
    public Label Amount;

    private int shown = -1;

    protected override void Update()
    {
        if (shown == PlayMoneyStore.Balance) return;
        shown = PlayMoneyStore.Balance;
        Amount.Text = LocalizedText.Get("sys.STORE_BUTTONS_LEFT", shown);
    }
}
