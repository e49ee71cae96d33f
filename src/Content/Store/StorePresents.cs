namespace Content.Store;

/// <summary>Tells of what the store has sent by itself. The game opens it wherever the player is then.</summary>
internal static class StorePresents
{
    /// <summary>Whoever comes home first sees it before anything else there.</summary>
    public static void CallsAtHome(HomeWindow home) => home.Pins().Opens("Show GPP Popup", Window);

    [Tree("UI/GooglePointReward")]
    private static GameObject Window()
    {
        var top = Ui.Sheet("StorePresents");
        var arrived = top.Add<UlmyGooglePointReward>();
        var window = Ui.Dialog<RewardWindow>("FromTheStore", WindowSize.Medium);
        window.Transform.SetParent(top.Transform, false);
        window.RefreshOnStart = false;
        Ui.Header(window, "sys.STORE_SENT");
        (arrived.message, arrived.rewardWindowObject) = (Ui.Text(window, "", align: Align.MiddleCenter), window.GameObject);
        Things.Fill(window, window);

        var pins = arrived.Pins();
        GemShop.FetchBundles(top, pins, UlmyGooglePointReward.PIN_INIT);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Named("Thanks").Size(width: 220).GoesBack().Click(top.Add<WindowCloser>().Close).Click("STORE_PRESENTS_SEEN");
        top.Event("STORE_PRESENTS_SEEN").Link(pins, UlmyGooglePointReward.PIN_CLOSE).Link(UlmyGooglePointReward.PIN_CLOSED, top.Exit("Closed"));
        return top;
    }
}
