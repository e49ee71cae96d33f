/*
 * Answers the ranking requests of a guild raid and pays fighters for their guild's place once a
 * season is over. The rankings take a raid's blows without the mock ones, sum them by player or
 * guild, number the sums in falling order and cut out the page that was asked for. ClosePlaces
 * finds the seasons still owed, PayPlace works out the place and leaves a result in the player's
 * InRaid notes, and TellPlace hands that out later. Reading a ranking can write, since CaughtUp
 * first adds the neighbours' blows that are due.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Who did the most, and what a guild's place brings when the season is over.
internal static partial class GuildRaids
{
    [Answers("guildraid/ranking")]
    public static object GuildsNow(Call call) => GuildRanking(call, Period(call));

    [Answers("guildraid/ranking/history")]
    public static object GuildsBefore(Call call) => GuildRanking(call, LastPeriod(call));

    [Answers("guildraid/ranking/port")]
    public static object MembersNow(Call call) => MemberRanking(call, Period(call));

    [Answers("guildraid/ranking/port/history")]
    public static object MembersBefore(Call call) => MemberRanking(call, LastPeriod(call));

    [Answers("guildraid/ranking/port/boss")]
    public static object MembersAtBoss(Call call)
    {
        int boss = AskedBoss(call).id;
        // Blows from all laps count together here, since the filter looks at the boss and not at
        // the round.
        var (page, total) = PageOf(call, Totals(Counted(Own(call)).Where(blow => blow.Boss == boss)).Select((sum, i) => LineOf(call, sum, i + 1)));
        return new ReqGuildRaidRankingPortBoss.Response { ranking_port_boss = page, totalPage = total };
    }

    [Answers("guildraid/ranking/damage/summary")]
    public static object EveryBoss(Call call)
    {
        // Groups come in the order of their first blow, so reversing them puts the boss reached
        // last on top. A group has at least one blow, so First finds the line of whoever did the
        // most damage.
        var (page, total) = PageOf(call, Counted(Own(call)).GroupBy(static blow => (blow.Round, blow.Boss)).Reverse().Select(blows => DamageLines(call, [.. blows]).First()));
        return new ReqGuildRaidRankingDamageSummary.Response { ranking_damage = page, totalPage = total };
    }

    [Answers("guildraid/ranking/damage/round")]
    public static object OneBoss(Call call)
    {
        var asked = (AskedBoss(call).id, call.Number("round"));
        // If nobody has struck this boss in this round, the list is empty and the reply is one
        // empty page.
        var (page, total) = PageOf(call, DamageLines(call, [.. Counted(Own(call)).Where(blow => (blow.Boss, blow.Round) == asked)]));
        return new ReqGuildRaidRankingDamageRound.Response { ranking_damage = page, totalPage = total };
    }

    /// <summary>Tells of the place that the last season was paid for, once.</summary>
    [Answers("guildraid/reward")]
    public static object TellPlace(Call call)
    {
        // The result is read before it is cleared, so the first request gets it and the next an
        // empty response, until PayPlace stores another.
        var result = call.Player.InRaid.Now.Result;
        if (result is not null) call.Player.InRaid.Change().Result = null;
        return result ?? new ReqGuildRaidRankingReward.Response();
    }

    /// <summary>
    /// Pays those who fought in a season, also if they have left their guild since, or dissolved it. Of several guilds, the one with the best place counts.
    /// </summary>
    [Owes("GUILD_RAID_PLACE")]
    public static IEnumerable<Json_Gift> ClosePlaces(Call call)
    {
        var over = Array.FindAll(World.GuildRaidPeriod, period => Guilds.SeasonTime(period.end_at) < call.Now);
        int paid = call.Player.InRaid.Now.PaidPeriod;
        if (!Array.Exists(over, period => period.id == paid)) paid = 0; // none yet, or one that is still to come, if the clock was ahead
        // Starts from the raids and not from the player's present guild, so the blows themselves
        // prove the claim. One season can bring several guilds if the player has changed between
        // them.
        var unpaid = from raid in call.Commons.GuildRaids.All
                     where raid.Period > paid && Counted(raid).Any(blow => blow.Player == call.Player.Id)
                     join period in over on raid.Period equals period.id
                     group raid.Guild by period;
        // Oldest first, because PayPlace overwrites PaidPeriod: with 3 paid and 4 and 5 owed, it
        // ends at 5. The other way round it would end at 4, and 5 would seem unpaid. The list is
        // complete before the first payment, as Places can add and remove raids.
        return [.. unpaid.OrderBy(static season => season.Key.id).ToList().SelectMany(season => PayPlace(call, season.Key, [.. season]))];
    }

    private static IEnumerable<Json_Gift> PayPlace(Call call, JSON_GuildRaidPeriodParam period, long[] guilds)
    {
        var notes = call.Player.InRaid.Change();
        // Noted before anything can return early, so a season without a gift is also settled and
        // isn't looked at again.
        notes.PaidPeriod = period.id;
        if (!Dues.PaysPlace(call, $"guild raid {period.id}")) return [];
        var places = Places(call, period);
        int rank = guilds.Min(RankOf);
        // Both ends of a band belong to it. A place below the last band brings neither a gift nor
        // a result to tell.
        var band = World.GuildRaidRewardRanking.First(table => table.id == period.reward_ranking_id).ranking.FirstOrDefault(band => band.rank_start <= rank && rank <= band.rank_end);
        if (band is null) return [];
        // If the best place belongs to a dissolved guild, no line matches: the gift is still sent,
        // but there is no result to show.
        if (places.Find(line => line.rank == rank && guilds.Contains(line.guild.id)) is { } own) notes.Result = ResultOf(call.Commons.Guilds.Find(own.guild.id)!, own);
        return Guilds.ForLetter(call, RewardSet(band.reward_id).Select(static reward => (reward.item_type, reward.item_iname, reward.item_num)));

        // A guild that is gone has no line among the places, but would stand below those who did more.
        int RankOf(long id) => places.Find(line => line.guild.id == id)?.rank
            ?? 1 + places.Count(line => line.score > Counted(call.Commons.GuildRaids.Find(GuildRaid.KeyOf(id, period.id))!).Sum(static blow => blow.Score));

        // Taken down at the time of payment, so a later change to the guild doesn't alter what
        // TellPlace shows.
        ReqGuildRaidRankingReward.Response ResultOf(Guild guild, JSON_GuildRaidRanking own) => new()
        {
            status = (int)FlowNode_ReqGuildRaidReward.GuildRaidRewardRankingStatus.GetReward, period_id = period.id,
            my_guild_info = new()
            {
                ranking = new() { rank = own.rank, score = own.score, reward_id = period.reward_ranking_id },
                guild = new()
                {
                    gid = own.guild.id, name = guild.Name, guild_master = own.guild.guild_master, award_id = guild.Emblem, level = own.guild.level,
                    member_count = own.guild.count, max_count = own.guild.max_count,
                },
            },
        };
    }

    /// <summary>
    /// Relies on the table being in order of time. Between end_at and reward_end_at, Period can
    /// return this same season, and then the present ranking and the history agree. Null before the
    /// first season has ended, which the rankings show as an empty page.
    /// </summary>
    private static JSON_GuildRaidPeriodParam? LastPeriod(Call call) => World.GuildRaidPeriod.LastOrDefault(period => Guilds.SeasonTime(period.end_at) < call.Now);

    /// <summary>
    /// Strike stores mock blows with a score like the others, so sums that rank or pay have to pass
    /// through here.
    /// </summary>
    private static IEnumerable<GuildRaid.Blow> Counted(GuildRaid raid) => raid.Blows.Where(static blow => !blow.IsMock);

    /// <summary>Each member's sum, the highest first.</summary>
    private static List<Total> Totals(IEnumerable<GuildRaid.Blow> blows, bool byDamage = false) => [.. blows.GroupBy(static blow => blow.Player)
        .Select(own => new Total(own.Key, own.Sum(blow => byDamage ? blow.Damage : blow.Score), own.Last().Strength)).OrderByDescending(static total => total.Score)];

    /// <summary>
    /// Catches up the raid of each guild, not just those on the page, as one late blow can move the
    /// order. Guilds without a score are left out. Equal scores still get different places, in the
    /// order in which the guilds are stored.
    /// </summary>
    private static List<JSON_GuildRaidRanking> Places(Call call, JSON_GuildRaidPeriodParam? period) => period is null ? [] : [.. call.Commons.Guilds.All.ToList()
        .Select(guild => (guild, Score: Counted(CaughtUp(call, guild, period)).Sum(static blow => blow.Score))).Where(static line => line.Score > 0)
        .OrderByDescending(static line => line.Score).Select((line, i) => LineOf(call, line.guild, i + 1, line.Score))];

    private static ReqGuildRaidRanking.Response GuildRanking(Call call, JSON_GuildRaidPeriodParam? period)
    {
        var (guild, places) = (Guilds.Own(call), Places(call, period));
        var (page, total) = PageOf(call, places);
        // The player's own guild is shown whatever the page. Place 0 and score -1 stand for a
        // guild that hasn't scored.
        return new() { ranking = page, totalPage = total, my_info = places.Find(line => line.guild.id == guild.Id) ?? LineOf(call, guild, 0, -1) };
    }

    private static ReqGuildRaidRankingPort.Response MemberRanking(Call call, JSON_GuildRaidPeriodParam? period)
    {
        var totals = period is null ? [] : Totals(Counted(CaughtUp(call, Guilds.Own(call), period)));
        // Ranks the members anew at each boss, over all laps. If A has 300 and B 200 at one boss,
        // and B alone 500 at the next, B is second and first there, but leads the whole with 700.
        var atBosses = (period is null ? [] : Counted(CaughtUp(call, Guilds.Own(call), period))).GroupBy(static blow => blow.Boss).OrderBy(static blows => blows.Key)
            .SelectMany(static blows => Totals(blows).Select((total, i) => (total.Player, Place: new JSON_GuildRaidRankingMemberBoss { boss_id = blows.Key, rank = i + 1 })))
            .ToLookup(static line => line.Player, static line => line.Place);
        int own = totals.FindIndex(total => total.Player == call.Player.Id);
        var (page, pages) = PageOf(call, totals.Select(Line));
        return new() { ranking_port = page, totalPage = pages, my_info = own < 0 ? LineOf(call, new Total(call.Player.Id, -1, -1), -1) : Line(totals[own], own) };

        JSON_GuildRaidRankingMember Line(Total total, int i)
        {
            var line = LineOf(call, total, i + 1);
            // A lookup gives an empty sequence for an unknown key, so no check is needed.
            line.bosses = [.. atBosses[total.Player]];
            return line;
        }
    }

    private static JSON_GuildRaidRanking LineOf(Call call, Guild guild, int rank, long score)
    {
        var view = Guilds.View<JSON_GuildRaidRankingGuild>(call, guild);
        (view.member_count, view.member_max) = (view.count, view.max_count);
        return new() { rank = rank, score = score, guild = view };
    }

    private static JSON_GuildRaidRankingMember LineOf(Call call, Total total, int rank)
    {
        // Name, level, role and leader are those of today, while the strength is that of the last
        // blow counted. Neighbours strike with -1, so theirs is summed from their units here.
        var member = call.As(total.Player).Player;
        return new()
        {
            role = member.Membership.Now.role_id, rank = rank, score = total.Score, name = member.Data.Now.name, lv = member.Data.Now.lv,
            unit = Guilds.LeaderOf(member).iname,
            unit_strength_total = total.Strength < 0 && Neighbours.Has(member) ? (int)member.Units.All.Sum(CombatPower.Of) : total.Strength,
        };
    }

    /// <summary>
    /// Expects blows of a single boss and round, as the first one names both for all lines. An
    /// empty list is fine, because then no line is built and blows[0] is never read. The score
    /// holds damage here.
    /// </summary>
    private static IEnumerable<JSON_GuildRaidRankingDamage> DamageLines(Call call, List<GuildRaid.Blow> blows) =>
        Totals(blows, byDamage: true).Select((sum, i) => LineOf(call, sum, i + 1)).Select(line => new JSON_GuildRaidRankingDamage
        {
            role = line.role, rank = line.rank, score = line.score, name = line.name, lv = line.lv, unit = line.unit, unit_strength_total = line.unit_strength_total,
            boss_id = blows[0].Boss, round = blows[0].Round, knock_down_at = (int)(blows.Find(static blow => blow.IsLast)?.At ?? 0),
        });

    /// <summary>
    /// Rounds up, with at least one page: 0 and 20 lines make 1, 21 make 2.
    /// </summary>
    private static int PagesOf(int lines) => Math.Max((lines + PageSize - 1) / PageSize, 1);

    /// <summary>
    /// Pages count from 1, so page 2 skips 20 lines. A page past the end is empty.
    /// </summary>
    private static (T[] Lines, int Total) PageOf<T>(Call call, IEnumerable<T> lines)
    {
        List<T> all = [.. lines];
        return ([.. all.Skip(((int)call.Number("page") - 1) * PageSize).Take(PageSize)], PagesOf(all.Count));
    }

    /// <summary>
    /// Score is damage if Totals was asked for that. A negative Strength means that none was
    /// recorded.
    /// </summary>
    private sealed record Total(long Player, long Score, int Strength);
}
