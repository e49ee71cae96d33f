namespace VIDA;

/// <summary>On a way to the gem shop, tells how long the play money in the purse still lasts, once that isn't long.</summary>
public class LastDaysSign : Component
{
    /// <summary>Shows only then.</summary>
    public GameObject? Sign;

    /// <summary>Says it, and something else before.</summary>
    public Label? Line;
    public string Text = "";

    private string usual = "";
    private int shown;

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Sign, false);
        usual = Line.OrNull()?.Text ?? "";
    }

    protected override void Update()
    {
        int days = PlayMoneyPurse.LastDaysNow;
        if (days == shown) return;
        shown = days;
        GameUtility.SetGameObjectActive(Sign, days > 0);
        GameUtility.SetText(Line, days > 0 ? LocalizedText.Get(Text, days) : usual);
    }
}
