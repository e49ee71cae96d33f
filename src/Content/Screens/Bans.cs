namespace Content.Screens;

/// <summary>What a player sees whom the server doesn't let in.</summary>
internal static class Bans
{
    [Tree("UI/BanStatus")]
    public static GameObject Suspended() => Finish(Begin<BanStatusWindow>(out var facts), facts);

    [Tree("UI/BanStatusCountry")]
    public static GameObject NotOffered()
    {
        var window = Begin<BanStatusWindowBelgium>(out var facts);
        (window.PlayerName, window.PaidGemBalance) = (Ui.Text(facts), Ui.Text(facts));
        return Finish(window, facts);
    }

    private static T Begin<T>(out Image facts) where T : BanStatusWindow
    {
        var window = Ui.Window<T>("BanStatus").Plays(Motions.Dialog());
        window.Title = Ui.Header(window);
        window.Message = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter);
        facts = Ui.Panel(window, Plate.Inset, 16, 8);
        return window;
    }

    private static GameObject Finish(BanStatusWindow window, Image facts)
    {
        (window.LimitDate, window.CustomerID) = (Fact("Until"), Fact("Your number for support"));
        Ui.Space(window);
        string close = window is BanStatusWindowBelgium ? "BAN_COUNTRY_CLOSE" : "BAN_CLOSE";
        Ui.Button(Ui.Footer(window), "Close").Size(width: 240).GoesBack().Click(close);
        window.Event(close).Link(window.Exit("Closed"));
        return window.GameObject;

        Label Fact(string name)
        {
            var line = Ui.Line(facts);
            Ui.Text(line, name, TextLook.Secondary).Grow();
            return Ui.Text(line, "", TextLook.Strong);
        }
    }
}
