using Server.Calls;

namespace Server.Features;

/// <summary>What the town shows on each arrival.</summary>
internal static class Town
{
    [Answers("home")]
    public static object Status(Call call)
    {
        Login.CheckDay(call);
        var home = new JSON_HomeApiResponse { player = new(), pubinfo = Newspaper.Latest, auto_repeat = Battles.TellRepeat(call), party_decks = [.. call.Player.Decks.All] };
        home.player.areamail_enabled = Newspaper.HasAreaGift(call) ? 1 : 0;
        home.player.present_granted = call.Player.Social.Now.Presents.Count > 0 ? 1 : 0;
        home.player.colo_reward = call.Player.Arena.Now.Award is null ? 0 : 1;
        home.player.duel_reward = call.Player.Duel.Now is { DayResult: null, SeasonResult: null } ? 0 : 1;
        home.player.drawcard_enabled = Fair.HasCards(call) ? 1 : 0;
        home.player.kiln_waits = Summons.HasFreeOffer(call) ? 1 : 0;
        home.player.kiln_spent = Summons.SpentTabs(call);
        home.player.ranked_waits = RankMatches.HaveToPay(call) ? 1 : 0;
        home.player.rune_places = Runes.PlacesServed(call.Player);
        home.player.invited_by = Coop.CallerOf(call);
        home.player.multi_inv = home.player.invited_by is null ? 0 : 1;
        home.worldraid_last_boss_status = (int)WorldRaids.LastBossStatus(call);
        home.adventure_status = (int)Expeditions.StatusOf(call);
        home.player.pointquest_reward = Battles.ArePointsDue(call) ? 1 : 0;
        home.genesis = Battles.GenesisSeason(call);
        home.season_pass = Seasons.InBrief(call);
        home.player.rank = home.season_pass.rank;
        Guilds.TellAtHome(call, home);
        Friends.TellAtHome(call, home);
        Store.TellAtHome(call, home);
        return home;
    }
}
