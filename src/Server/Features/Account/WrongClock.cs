using Server.Calls;

namespace Server.Features;

/// <summary>
/// Puts right what a player did while the clock was far ahead: each pause and each outing is over, and what had run out comes back. What fills up by
/// itself looks after that itself.
/// </summary>
internal static class WrongClock
{
    /// <summary>Nobody plays on with a wrong clock for longer.</summary>
    private const int DaysKept = 60;

    /// <summary>Keeps what was taken from the player because its time was over.</summary>
    /// <param name="until">The last moment at which it was still good.</param>
    /// <param name="gems">What was given for it. They go back when it comes back.</param>
    public static void Keep(Call call, long until, Json_Item thing, int gems = 0) =>
        call.Player.Lapsed.Add(new() { Id = call.Player.NextId(), Day = call.Today, Until = until, Thing = thing, Gems = gems });

    /// <summary>Gives back what is still good by the clock as it goes now.</summary>
    public static void GiveBack(Call call)
    {
        foreach (var kept in call.Player.Lapsed.All.ToArray())
        {
            bool isGood = call.Now <= kept.Until;
            if (!isGood && call.Today <= kept.Day + DaysKept) continue;
            call.Player.Lapsed.Remove(kept.Id);
            if (!isGood) continue;
            if (kept.Letter is { } letter)
            {
                call.Player.Mails.Add(letter);
                call.CountMail();
            }
            if (kept.Thing is not { } thing) continue;
            if (kept.Gems > 0 && call.Player.Data.Change().coin is { } purse)
            {
                int left = Math.Min(kept.Gems, purse.free); // some may be spent, and then so is a part of the thing
                purse.free -= left;
                thing.num = (int)((long)thing.num * left / kept.Gems);
            }
            if (call.Player.Items.Change(thing.iname) is { } same) same.num += thing.num;
            else call.Player.Items.Add(thing);
        }
    }

    [When(Moment.ClockPutRight)]
    public static void EndPauses(Call call)
    {
        var player = call.Player;
        player.Collection.Change().NextAreaGift = 0;
        player.AtWar.Change().RestsUntil = 0;
        player.Hunt.Change().TriesAt = Math.Min(player.Hunt.Now.TriesAt, call.Now);
        player.Data.Change().g_shop = null!;
        foreach (var climb in player.Climbs.All.Where(climb => climb.FreeAt > call.Now).ToArray()) player.Climbs.Change(climb.Tower)!.FreeAt = call.Now;
        var member = player.Membership.Change();
        (member.applied_at, member.joined_at, member.leaved_at) = (Past(member.applied_at), Past(member.joined_at), Past(member.leaved_at));

        long Past(long moment) => Math.Min(moment, call.Now);
    }

    [When(Moment.ClockPutRight)]
    public static void EndOutings(Call call)
    {
        var notes = call.Player.Outings.Change();
        notes.FreeArchiveAt = 0;
        if (notes.Run is { } run) run.StartedAt = Math.Min(run.StartedAt, call.Now);
        foreach (var area in call.Player.Data.Change().adventure_areas ?? []) area.end_time = (int)Math.Min(area.end_time, call.Now);
    }
}
