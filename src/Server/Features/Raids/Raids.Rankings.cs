using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Notes = Server.Players.PlayerState.HuntNotes;

namespace Server.Features;

// Who has beaten and who has helped most, alone and as guilds.
internal static partial class Raids
{
    private const int Listed = 50;

    [Answers("raidboss/ranking/beat")]
    public static object Ranking(Call call)
    {
        int season = Own(call).Season;
        return new ReqRaidRankingBeat.Response { beat = List(rescues: false), rescue = List(rescues: true) };

        Json_RaidRankingList List(bool rescues)
        {
            var (ladder, own) = (LadderOf(call, season, rescues), OwnPlace(call, season, rescues));
            return new()
            {
                ranking = [.. Ranked(ladder.Part(0, Listed).Select(static row => (row.Player, (int)row.Score))).Select(Line)],
                my_info = Line((call.Player, own.Rank, own.Score)),
            };
        }

        Json_RaidRankingData Line((PlayerState Player, int Rank, int Score) place) => new()
        {
            uid = place.Player.Data.Now.fuid, name = place.Player.Data.Now.name, lv = place.Player.Data.Now.lv, rank = place.Rank, score = place.Score,
            unit = Supports.UnitOf(place.Player), selected_award = place.Player.Data.Now.selected_award ?? "", guild = Guilds.ViewOf(call, place.Player)!,
        };
    }

    [Answers("raidboss/ranking/guild")]
    public static object GuildRanking(Call call)
    {
        int season = Own(call).Season;
        return new ReqRaidRankingGuild.Response { beat = List(rescues: false), rescue = List(rescues: true) };

        Json_RaidRankingGuildList List(bool rescues)
        {
            var places = GuildPlaces(call, season, rescues);
            long own = Guilds.Of(call, call.Player)?.Id ?? 0;
            return new()
            {
                ranking = [.. places.Take(Listed).Select(Line)],
                my_guild_info = places.Find(place => place.Guild.Id == own) is { Guild: not null } mine ? Line(mine) : new() { guild = Guilds.ViewOf(call, call.Player)! },
            };
        }

        Json_RaidRankingGuildData Line((Guild Guild, int Rank, int Score) place) =>
            new() { rank = place.Rank, score = place.Score, guild = Guilds.View<JSON_ViewGuild>(call, place.Guild) };
    }

    [Answers("raidboss/guild/stats")]
    public static object GuildStats(Call call)
    {
        var (season, guild) = (Own(call).Season, Guilds.Own(call));
        return new ReqRaidGuildStats.Response
        {
            my_guild_info = new() { beat = Place(rescues: false), rescue = Place(rescues: true) },
            member = [.. Guilds.MembersOf(call, guild).Select(member =>
            {
                var (told, score) = (Guilds.Describe<JSON_RaidGuildMember>(call, member), ScoreOf(call, member, season));
                told.beat_score = score.Beaten;
                told.rescue_score = score.Rescued;
                told.round = score.Round;
                told.unit = told.units;
                told.selected_award = told.award_id;
                return told;
            })],
        };

        Json_RaidGuildInfoData Place(bool rescues) =>
            GuildPlaces(call, season, rescues).Find(place => place.Guild.Id == guild.Id) is { Guild: not null } own ? new() { rank = own.Rank, score = own.Score } : new();
    }

    /// <summary>Tells of the places that the last season was paid for, once.</summary>
    [Answers("raidboss/reward/ranking")]
    public static object TellPlaces(Call call)
    {
        var result = call.Player.Hunt.Now.Result;
        if (result is not null) call.Player.Hunt.Change().Result = null;
        return result ?? new ReqRaidRankingReward.Response { status = (int)FlowNode_ReqRaidReward.RaidRewardRankingStatus.RankingOutSide };
    }

    private static IEnumerable<Json_Gift> PayPlaces(Call call)
    {
        if (call.Player.Hunt.Now is { IsLastPaid: true } or { LastSeason: 0 }) return [];
        var notes = call.Player.Hunt.Change();
        notes.IsLastPaid = true;
        int over = notes.LastSeason;
        var (beat, rescue) = (Reward(rescues: false, static row => row.beat), Reward(rescues: true, static row => row.rescue));
        var answer = new ReqRaidRankingReward.Response
        {
            status = (int)FlowNode_ReqRaidReward.RaidRewardRankingStatus.GetReward, period_id = over, beat = beat, rescue = rescue,
        };
        if (Guilds.Of(call, call.Player) is { } guild && GuildPlaces(call, over, rescues: false).Find(place => place.Guild.Id == guild.Id) is { Guild: not null } own)
        {
            answer.my_guild_info = new()
            {
                guild = Guilds.ViewOf(call, call.Player)!, beat = new() { rank = own.Rank, score = own.Score },
                guild_reward_id = RowOf(own.Rank)?.guild ?? "", reward_id = RowOf(own.Rank)?.member ?? "",
            };
        }
        notes.Result = answer;
        string?[] sets = [beat.reward_id, rescue.reward_id, answer.my_guild_info?.guild_reward_id, answer.my_guild_info?.reward_id];
        return Guilds.ForLetter(call, sets.SelectMany(RewardsOf).Select(static reward => (reward.item_type, reward.item_iname, reward.item_num)));

        ReqRaidRankingReward.RewardResponse Reward(bool rescues, Func<RankRow, string?> column)
        {
            var own = OwnPlace(call, over, rescues);
            return new() { my_info = new() { rank = own.Rank, score = own.Score }, reward_id = own.Rank > 0 && RowOf(own.Rank) is { } row ? column(row) ?? "" : "" };
        }
    }

    private static RankRow? RowOf(int rank) => Tables.World.Own<RankRow>("RaidRanks").LastOrDefault(row => row.from <= rank);

    private static int ScoreOf(Call call, PlayerState player, int season, bool rescues) => ScoreOf(call, player, season) is var score && rescues ? score.Rescued : score.Beaten;

    private static Ladder LadderOf(Call call, int season, bool rescues) => call.Ladder(rescues ? Notes.RescuedBoard(season) : Notes.BeatenBoard(season),
        local => ScoreOf(call, local, season, rescues) is > 0 and var score ? score : null);

    /// <summary>The rank 0 for somebody without a score.</summary>
    private static (int Rank, int Score) OwnPlace(Call call, int season, bool rescues) =>
        ScoreOf(call, call.Player, season, rescues) is > 0 and var score ? (LadderOf(call, season, rescues).RankOf(score), score) : default;

    private static List<(Guild Guild, int Rank, int Score)> GuildPlaces(Call call, int season, bool rescues)
    {
        var scores = LadderOf(call, season, rescues).Scores;
        return [.. Ranked(call.Commons.Guilds.All.Select(guild => (guild, (int)guild.Members.Sum(scores.GetValueOrDefault))))];
    }

    /// <summary>Equals share a place.</summary>
    private static IEnumerable<(T Who, int Rank, int Score)> Ranked<T>(IEnumerable<(T Who, int Score)> all)
    {
        List<(T Who, int Score)> scored = [.. all.Where(static one => one.Score > 0).OrderByDescending(static one => one.Score)];
        return scored.Select(one => (one.Who, 1 + scored.FindIndex(other => other.Score == one.Score), one.Score));
    }

    /// <summary>Neighbours get on hour by hour, the stronger ones faster.</summary>
    private static Score ScoreOf(Call call, PlayerState player, int season)
    {
        if (!Neighbours.Has(player))
        {
            var notes = player.Hunt.Now;
            return notes.Season == season ? new(notes.Beaten, notes.Rescued, notes.Round) : notes.LastSeason == season ? new(notes.LastBeaten, notes.LastRescued, 1) : new(0, 0, 1);
        }
        var period = World.RaidPeriod.First(period => period.id == season);
        long hours = Math.Max(Math.Min(call.Now, Guilds.SeasonTime(period.end_at)) - Guilds.SeasonTime(period.begin_at), 0) / Hour;
        int beaten = (int)(hours * (player.Data.Now.lv + 10) / 500);
        return new(beaten, (int)(hours * (player.Id % 5 + 1) / 90), 1 + beaten / World.RaidArea.Where(area => area.period_id == season).Sum(static area => area.boss_count + 1));
    }

    private sealed record Score(int Beaten, int Rescued, int Round);

    private sealed record RankRow(int from, string? beat = null, string? rescue = null, string? guild = null, string? member = null);
}
