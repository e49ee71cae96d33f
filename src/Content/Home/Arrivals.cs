using static VIDA.HomeWindow;

namespace Content.Home;

/// <summary>
/// When the player comes home, the home window asks the features one by one whether they have something to tell, and waits until
/// each says on the next pin that it is done.
/// </summary>
internal static class Arrivals
{
    private static readonly int[] Questions =
    [
        PIN_OUT_RANK_MATCH_REWARD, PIN_OUT_BEGINNER_NOTIFY, PIN_OUT_REDRAW_NOTIFY, PIN_OUT_RAID_REWARD, PIN_OUT_RENTAL_CHECK, PIN_OUT_GUILD_RAID_REWARD,
        PIN_OUT_GUILD_TROPHY, PIN_OUT_COMBAT_POWER, PIN_OUT_HOT_DEAL,
    ];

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
