using Server.Calls;

namespace Server.Features;

/// <summary>Puts right what a player began while the clock was far ahead: each pause and each outing is over. What fills up by itself looks after that itself.</summary>
internal static class WrongClock
{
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
