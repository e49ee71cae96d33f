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
        Mail.Mailbox.LooksForLetters,
        Guilds.GuildRoom.LooksIn,
        Guilds.RaidRoom.LooksIn,
        Raids.HuntRoom.LooksIn,
        Raids.WorldRaidRoom.LooksIn,
        Multiplayer.RankedHall.TellsOfTheSeason,
        Summons.KilnRoom.CallsBack,
        Store.GemShop.CallsAtHome,
        Store.StorePresents.CallsAtHome,
        Units.GuestWindows.CallsAtHome,
        Quests.EventRoom.OpensByStrength,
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
