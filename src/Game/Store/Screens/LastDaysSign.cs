namespace VIDA;

/// <summary>On the way to the gem shop, tells how long the play money in the purse still lasts, once that isn't long.</summary>
public class LastDaysSign : Component
{
    public Label Line;

    private string usual = "";
    private int shown;

    protected override void Start() => usual = Line.Text;

    protected override void Update()
    {
        int days = PlayMoneyPurse.LastDaysNow;
        if (days == shown) return;
        shown = days;
        Line.Text = days > 0 ? LocalizedText.Get("sys.STORE_LAST_DAYS", days) : usual;
    }
}
