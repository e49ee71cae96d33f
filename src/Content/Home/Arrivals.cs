namespace Content.Home;

/// <summary>
/// When the player comes home, the home window asks the features one by one whether they have something to tell, and waits until
/// each says on the next pin that it is done.
/// </summary>
internal static class Arrivals
{
    private static readonly int[] Questions = [1000, 2000, 3000, 4000, 5000, 6000, 7000, 9000, 10000];

    // Each adds its nodes to the menu and links them to the window's pins.
    private static readonly Action<HomeWindow>[] Features =
    [
        Post.Mailbox.LooksForLetters,
        Guilds.GuildRoom.LooksIn,
        Guilds.RaidRoom.LooksIn,
        Contests.HuntRoom.LooksIn,
        Contests.WorldRaidRoom.LooksIn,
        Coop.RankedHall.TellsOfTheSeason,
        Summon.KilnRoom.CallsBack,
        Market.GemShop.CallsAtHome,
        Market.StorePresents.CallsAtHome,
        Units.GuestWindows.CallsAtHome,
        Outings.EventRoom.OpensByStrength,
        Missions.NextStep.GreetsBeginners,
    ];

    public static void Connect(HomeWindow window)
    {
        foreach (var connect in Features) connect(window);
        var pins = window.Pins();
        foreach (int question in Questions)
            if (!Array.Exists(pins.OutputLinks, link => link.SrcPinID == question)) pins.Link(question, pins, question + 1);
    }
}
