namespace VIDA;

/// <summary>Tells a player that he is locked out, for how long, and the number that support will ask for.</summary>
public class BanStatusWindow : Component
{
    private const int ForEver = 1;

    public Label? Title;
    public Label? LimitDate;
    public Label? Message;
    public Label? CustomerID;

    protected override void Start() => Tell("");

    protected void Tell(string variant)
    {
        Title.OrNull()?.Text = LocalizedText.Get("sys.BAN_USER_TITLE" + variant);
        Message.OrNull()?.Text = LocalizedText.Get("sys.BAN_USER_MESSAGE" + variant);
        LimitDate.OrNull()?.Text = GlobalVars.BanStatus == ForEver ? LocalizedText.Get("sys.BAN_USER_INDEFINITE") : TimeManager.FromUnixTime(GlobalVars.BanStatus).ToString();
        CustomerID.OrNull()?.Text = GlobalVars.CustomerID ?? "";
    }
}

/// <summary>For players in whose country the game may not be offered. They also learn what they paid for and have not spent.</summary>
public class BanStatusWindowBelgium : BanStatusWindow
{
    public Label? PlayerName;
    public Label? PaidGemBalance;

    protected override void Start()
    {
        Tell("_BELGIUM");
        PlayerName.OrNull()?.Text =
            PlayerPrefsUtility.HasKey("PlayerName") ? $"{LocalizedText.Get("sys.CONTACT_PLAYER_NAME")}: {PlayerPrefsUtility.GetString("PlayerName")}" : "";
        PaidGemBalance.OrNull()?.Text = $"{LocalizedText.Get("sys.CONFIG_CHECKCOIN_PAY")}: {GlobalVars.PaidGems}";
    }
}
