using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// How the days of a war pass. Nothing ticks: what has come due is played out whenever somebody asks.
internal static partial class GuildWars
{
    private const int PartySize = 3, MostRewards = 100, RatePerPlace = 20;
    private const double Tiring = 0.25;

    // Late, so that players have the day to take a place themselves.
    private static readonly TimeSpan NeighboursAttack = TimeSpan.FromHours(22);

    /// <summary>The war of the caller's guild, up to now. A guild joins one when a member first asks in a season.</summary>
    private static (GuildWar War, GuildWar.Side Side, GvGPeriodParam Period) Own(Call call)
    {
        var (guild, period) = (Guilds.Own(call), Call.Need(Seasons.Find(season => season.IsShown(call.Date)), EErrCode.GvG_OutOfPeriod));
        Call.Check(guild.GoesToWar, EErrCode.GvG_NotGvGEntry);
        CatchUp(call);
        bool isOver = call.Date >= period.EndAt;
        var wars = call.Commons.GuildWars.All.ToList();
        if (wars.Count == 0 && !isOver) wars.Add(Begin(call, period, call.Commons.Guilds.All.Where(other => other.GoesToWar && NeighboursOf(call, other.Id).Count > 0)));
        var found = WarOf(call, guild) ?? (isOver ? null : wars.Find(war => war.Sides.Count < period.MatchingCountMax) ?? Begin(call, period, []));
        var own = call.Commons.GuildWars.Change(Call.Need(found, EErrCode.GvG_NotGvGEntry).Id)!;
        if (!isOver) CatchUp(call, own, period); // one that has only just begun
        return (own, own.Sides.Find(side => side.Guild == guild.Id) ?? Join(call, own, period, guild, call.Now), period);
    }

    private static GuildWar? WarOf(Call call, Guild guild) => call.Commons.GuildWars.All.FirstOrDefault(war => war.Sides.Exists(side => side.Guild == guild.Id));

    /// <summary>As below, but only once a day has ended: enough to know who is to be paid.</summary>
    public static void CatchUpWithDays(Call call)
    {
        if (call.Commons.GuildWars.All.Any(war => TimeManager.FromUnixTime(war.At).Date < call.Date.Date)) CatchUp(call);
    }

    /// <summary>Plays out what has come due in all wars. One that is over can be looked at until its season has gone.</summary>
    private static void CatchUp(Call call)
    {
        foreach (long id in call.Commons.GuildWars.All.Select(static war => war.Id).ToList())
        {
            var war = call.Commons.GuildWars.Change(id)!;
            var season = Seasons.Find(season => season.Id == war.Period); // none for one of years ahead, which a wrong clock has begun
            if (season is not null && !war.IsOver) CatchUp(call, war, season);
            if (season is not null && !war.IsOver && call.Date >= season.EndAt) Finish(call, war);
            if (season?.IsShown(call.Date) != true) call.Commons.GuildWars.Remove(id);
        }
    }

    /// <summary>A war begins with its season, whenever it is first asked for: the neighbours have fought meanwhile.</summary>
    private static GuildWar Begin(Call call, GvGPeriodParam period, IEnumerable<Guild> guilds)
    {
        var war = new GuildWar { Id = call.Commons.NextId(), Period = period.Id, At = TimeManager.FromDateTime(period.BeginAt) };
        war.Places = [.. World.GvGNode.Select(static node => new GuildWar.Place { Id = node.id })];
        foreach (var place in war.Places) Hand(call, place, 0, war.At);
        foreach (var guild in guilds.Take(period.MatchingCountMax).ToList()) Join(call, war, period, guild, war.At);
        return call.Commons.GuildWars.Add(war);
    }

    /// <summary>A guild that comes after the declarations is sent somewhere at once; one that comes at night can still choose for the next day.</summary>
    private static GuildWar.Side Join(Call call, GuildWar war, GvGPeriodParam period, Guild guild, long at)
    {
        var side = new GuildWar.Side { Guild = guild.Id };
        war.Sides.Add(side);
        if (war.Places.Find(static place => place is { Holder: 0, Attacker: 0 } && NodeOf(place).init_position > 0) is { } home) Hand(call, home, guild.Id, at);
        if (TimeManager.FromUnixTime(at) is var now && period.PhaseAt(now).Phase is not (GvGManager.GvGStatus.Declaration or GvGManager.GvGStatus.AggregationTime)) ChooseFor(war, side, EndOfDeclaration(period, now));
        return side;
    }

    private static void CatchUp(Call call, GuildWar war, GvGPeriodParam period)
    {
        var (from, until) = (TimeManager.FromUnixTime(war.At), call.Date < period.EndAt ? call.Date : period.EndAt);
        for (var day = from.Date; day < until; day = day.AddDays(1))
        {
            if (IsDue(GvGDay.Hour(period.DeclarationEndTime))) war.Sides.ForEach(side => ChooseFor(war, side, EndOfDeclaration(period, day)));
            if (IsDue(GvGDay.Hour(period.BattleCoolStartTime)))
            {
                Score(call, war, TimeManager.FromDateTime(day + GvGDay.Hour(period.BattleCoolStartTime)), static node => node.first_half_point);
                war.Sides.ForEach(static side => side.HalfTime = side.Points);
            }
            if (IsDue(NeighboursAttack)) war.Places.ForEach(place => Storm(call, war, place, call.Now - (long)(call.Date - day - NeighboursAttack).TotalSeconds));
            if (IsDue(GvGDay.Hour(period.BattleEndTime))) CloseDay(call, war, TimeManager.FromDateTime(day + GvGDay.Hour(period.BattleEndTime)));

            bool IsDue(TimeSpan hour) => from < day + hour && day + hour <= until;
        }
        if (war.At > call.Now) // the clock was ahead
        {
            war.Sides.ForEach(side => side.DeclaredAt = Math.Min(side.DeclaredAt, call.Now));
            war.Places.ForEach(place => place.DeclaredAt = Math.Min(place.DeclaredAt, call.Now));
        }
        war.At = call.Now;
    }

    /// <summary>A guild whose leaders named no place is sent against the weakest in reach, but not where a guild that comes late would begin.</summary>
    private static void ChooseFor(GuildWar war, GuildWar.Side side, long at)
    {
        if (side.Declared > 0 || InReach(war, side).Where(static place => place.Holder != 0 || NodeOf(place).init_position == 0).MinBy(static place => place.Guards.Sum(StrengthOf)) is not { } weakest) return;
        (weakest.Attacker, weakest.DeclaredAt, side.Declared) = (side.Guild, at, 1);
    }

    private static long EndOfDeclaration(GvGPeriodParam period, DateTime day) => TimeManager.FromDateTime(day.Date + GvGDay.Hour(period.DeclarationEndTime));

    /// <summary>Battles that nobody watches go to the stronger party.</summary>
    private static void Storm(Call call, GuildWar war, GuildWar.Place place, long at)
    {
        if (place.Attacker == 0) return;
        foreach (var party in NeighboursOf(call, place.Attacker).Select(neighbour => PartyOf(call, neighbour)))
        {
            for (bool won = true; won && place.Guards is [var guard, ..];) Settle(war, place, party, guard, won = StrengthOf(party) > StrengthOf(guard));
            if (place.Guards.Count > 0) continue;
            Take(call, place, at);
            return;
        }
    }

    private static void CloseDay(Call call, GuildWar war, long at)
    {
        Score(call, war, at, static node => node.point);
        war.Sides.ForEach(static side => side.Declared = 0);
        foreach (var place in war.Places)
        {
            place.Guards.RemoveAll(party => party.Player == 0 || call.As(party.Player).Player is var guard && (Neighbours.Has(guard) || Guilds.Of(call, guard)?.Id != place.Holder));
            foreach (var party in place.Guards)
            {
                party.Wins = 0;
                foreach (var unit in party.Units) unit.hp = -1;
            }
            Man(call, place);
            (place.Attacker, place.Beaten, place.Repelled) = (0, 0, 0);
        }
        foreach (var (i, (side, guild)) in Ranked(call, war).Index())
        {
            var spoils = war.Places.Where(place => place.Holder == guild.Id).Select(place => World.GvGNodeReward.First(table => table.id == NodeOf(place).node_reward_id))
                .Select(table => table.rewards.First(line => line.league_id == LeagueOf(guild).id).reward).ToList();
            foreach (var notes in Tell(call, guild, $"war {war.Period} {at}", spoils, at)) notes.Daily = ResultOf(war, side, i + 1);
        }
    }

    /// <summary>The upper half of a group rises in rate and the lower half falls.</summary>
    private static void Finish(Call call, GuildWar war)
    {
        war.IsOver = true;
        var ranked = Ranked(call, war);
        foreach (var (i, (side, seen)) in ranked.Index())
        {
            var guild = call.Commons.Guilds.Change(seen.Id)!;
            var before = LeagueData(call, guild);
            string prize = World.GvGRewardRanking.First(table => table.id == LeagueOf(guild).ranking_reward).reward_detail.Last(place => place.ranking <= i + 1).reward_id;
            guild.Rate = Math.Max(guild.Rate + (ranked.Count - 1 - 2 * i) * RatePerPlace / 2, 0);
            foreach (var notes in Tell(call, guild, $"war {war.Period}", [prize], TimeManager.FromDateTime(Seasons.First(season => season.Id == war.Period).EndAt))) (notes.Season, notes.League) = (ResultOf(war, side, i + 1), new() { from = before, to = LeagueData(call, guild) });
        }
    }

    /// <summary>Those who were in the guild at that time are paid.</summary>
    private static List<PlayerState.WarNotes> Tell(Call call, Guild guild, string what, List<string> rewards, long at)
    {
        List<PlayerState.WarNotes> told = [.. Guilds.MembersOf(call, guild).Where(member => !Neighbours.Has(member) && member.Membership.Now.joined_at <= at
            && Dues.PaysPlace(call.As(member.Id), what)).Select(static member => member.AtWar.Change())];
        foreach (var notes in told) notes.Rewards = [.. notes.Rewards.Concat(rewards).TakeLast(MostRewards)];
        return told;
    }

    private static JSON_GvGResult ResultOf(GuildWar war, GuildWar.Side side, int rank) =>
        new() { rank = rank, point = side.Points, capture_nodes = [.. war.Places.Where(place => place.Holder == side.Guild).Select(static place => place.Id)] };

    /// <summary>
    /// An hour brings its points once, also if the clock is put back and it strikes again. They go to whoever has beaten a place's last guard, though
    /// nobody may have come back to take it.
    /// </summary>
    private static void Score(Call call, GuildWar war, long at, Func<JSON_GvGNodeParam, int> worth)
    {
        foreach (var won in war.Places.FindAll(static place => place is { Attacker: not 0, Beaten: > 0, Guards.Count: 0 })) Take(call, won, at);
        if (at <= war.ScoredAt) return;
        war.ScoredAt = at;
        war.Sides.ForEach(side => side.Points += war.Places.Where(place => place.Holder == side.Guild).Sum(place => worth(NodeOf(place))));
    }

    /// <summary>The attackers have the place. Both guilds hear of it.</summary>
    private static void Take(Call call, GuildWar.Place place, long at)
    {
        var (before, now) = (call.Commons.Guilds.Find(place.Holder), call.Commons.Guilds.Find(place.Attacker));
        if (GuildRaids.IsNews(call, at) && now is not null)
        {
            Chat.Announce(call, now, Telling.Of("sys.TOLD_PLACE_IS_OURS", new Telling.Word(NodeOf(place).name)));
            if (before is not null) Chat.Announce(call, before, Telling.Of("sys.TOLD_PLACE_IS_LOST", Guilds.Told(now), new Telling.Word(NodeOf(place).name)));
        }
        Hand(call, place, place.Attacker, at);
    }

    private static void Hand(Call call, GuildWar.Place place, long guild, long at)
    {
        place.Holder = guild;
        place.Attacker = 0;
        place.Since = at;
        place.Guards = [];
        place.Beaten = 0;
        place.Repelled = 0;
        Man(call, place);
    }

    /// <summary>A place is guarded by as many neighbours as its rank, in turns, or by as many of the wardens who belong to it.</summary>
    private static void Man(Call call, GuildWar.Place place)
    {
        var (node, own) = (NodeOf(place), NeighboursOf(call, place.Holder));
        int room = Math.Min(node.rank, node.defense_max - place.Guards.Count);
        if (place.Holder != 0)
        {
            place.Guards.AddRange(own.Concat(own).Skip(own.Count == 0 ? 0 : place.Id % own.Count).Take(Math.Min(room, own.Count)).Select(member => PartyOf(call, member)));
            return;
        }
        var wardens = World.GvGNPCParty.First(party => party.id == node.npc_party_id).party.OrderBy(static lineUp => lineUp.order);
        place.Guards.AddRange(wardens.Take(room).Select(lineUp => new GuildWar.Party
        {
            Id = (int)call.Commons.NextId(), IsNpc = true,
            Units = [.. new[] { lineUp.unit1_id, lineUp.unit2_id, lineUp.unit3_id }.Select(static id => new JSON_GvGPartyUnit { iid = id, lv = World.GvGNPCUnit.First(unit => unit.id == id).lv, hp = -1 })],
        }).ToList());
    }

    private static List<PlayerState> NeighboursOf(Call call, long guild) =>
        call.Commons.Guilds.Find(guild) is { } found ? [.. Guilds.MembersOf(call, found).Where(Neighbours.Has)] : [];

    private static double StrengthOf(GuildWar.Party party) => party.Units.Sum(static unit => unit.lv) / (1 + Tiring * party.Wins);

    private static GuildWar.Party PartyOf(Call call, PlayerState neighbour) => PartyOf(call, neighbour.Id, neighbour.Units.All.Take(PartySize));

    /// <summary>Units carry with them what their player's expeditions and bonds add. Without any rows a client would add its own player's.</summary>
    private static GuildWar.Party PartyOf(Call call, long player, IEnumerable<Json_Unit> units)
    {
        var data = call.FindPlayer(player)?.Data.Now;
        JSON_AdventureDataBase[] areas = data is not null && Expeditions.LevelsOf(data) is { Length: > 0 } known ? known : [new()];
        var bonds = data is null ? [new()] : Bonds.Of(data);
        return new()
        {
            Id = (int)call.Commons.NextId(), Player = player,
            Units = [.. units.Select(unit =>
            {
                var copy = Engine.RecordJson.Read<JSON_GvGPartyUnit>(Engine.RecordJson.Write(unit));
                (copy.hp, copy.adv_dbs, copy.bonds) = (-1, areas, bonds);
                return copy;
            })],
        };
    }
}
