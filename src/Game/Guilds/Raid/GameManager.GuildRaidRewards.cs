/*
 * Finds what a guild raid pays out for beating a round, for a place or share in the damage, and
 * for the guild's rank. Damage rewards are found in steps: the id gives a table, the place or
 * share gives a row with a RewardRoundId, RewardOfRound picks the round's entry there, and its
 * RewardId names the set of rewards. The guild's rank leads to the id of a set, which the caller
 * looks up. Whatever is missing on the way ends in null.
 */
using static VIDA.QuestRows;

namespace VIDA;

// The rewards of the guild raid. What the tables lack is noted in the log.
public partial class GameManager
{
    private const string NoRankings = "GuildRaidRewardRankingParam not found";

    private List<GuildRaidRewardParam>? mGuildRaidRewardParam;
    private List<GuildRaidRewardRoundParam>? mGuildRaidRewardRoundParam;
    private List<GuildRaidRewardDmgRankingParam>? mGuildRaidRewardDmgRankingParam;
    private List<GuildRaidRewardDmgRatioParam>? mGuildRaidRewardDmgRatioParam;
    private List<GuildRaidRewardRankingParam>? mGuildRaidRewardRankingParam;

    /// <summary>
    /// A missing table is logged, but an unknown id gives null without a note.
    /// </summary>
    public GuildRaidRewardParam? GetGuildRaidRewardParam(string? id) =>
        mGuildRaidRewardParam is { } sets ? sets.Find(set => set.Id == id) : NoData<GuildRaidRewardParam>(nameof(mGuildRaidRewardParam));

    public List<GuildRaidReward>? GetGuildRaidRewards(string? id) => GetGuildRaidRewardParam(id)?.Rewards;

    /// <summary>
    /// Unlike GetGuildRaidRewards, this gives an empty list for a missing table or id and logs
    /// nothing, so callers can loop over it at once.
    /// </summary>
    public List<GuildRaidReward> GetRaidRewardParamList(string? id) => mGuildRaidRewardParam?.Find(set => set.Id == id)?.Rewards ?? [];

    /// <summary>
    /// Here the id names the round table directly, so it serves both for the search and for the
    /// log.
    /// </summary>
    public GuildRaidRewardParam? GetGuildRaidRewardRound(string? id, int round) => mGuildRaidRewardRoundParam == null
        ? NoData<GuildRaidRewardParam>(nameof(mGuildRaidRewardRoundParam))
        : RewardOfRound(id, round, id, nameof(mGuildRaidRewardRoundParam));

    public GuildRaidRewardDmgRankingParam? GetGuildRaidRewardDmgRanking(string? id) => mGuildRaidRewardDmgRankingParam is { } tables
        ? tables.Find(table => table.Id == id)
        : NoData<GuildRaidRewardDmgRankingParam>(nameof(mGuildRaidRewardDmgRankingParam));

    public GuildRaidRewardParam? GetGuildRaidRewardDmgRankingReward(string? id, int ranking, int round)
    {
        if (GetGuildRaidRewardDmgRanking(id) is not { } table) return Missing<GuildRaidRewardParam>($"mGuildRaidRewardDmgRankingParam not found id:{id} </color>");
        // Both ends of a band count: with bands 1 to 3 and 4 to 10, place 3 gets the first. Where
        // bands overlap, the earlier row wins.
        return table.Ranking.Find(ranks => ranks.RankStart <= ranking && ranking <= ranks.RankEnd) is { } band
            ? RewardOfRound(band.RewardRoundId, round, id)
            : Missing<GuildRaidRewardParam>("mGuildRaidRewardDmgRankingParam rank over </color>");
    }

    public GuildRaidRewardParam? GetGuildRaidRewardDmgRatio(string? id, int ratio, int round)
    {
        if (mGuildRaidRewardRoundParam == null) return NoData<GuildRaidRewardParam>(nameof(mGuildRaidRewardRoundParam));
        if (mGuildRaidRewardDmgRatioParam?.Find(shares => shares.Id == id) is not { } table) return NoRounds(id);
        // The share has to equal a row's DatageRatio exactly; there are no bands, so the caller
        // must pass one of the table's own steps.
        if (table.Reward.Find(share => share.DatageRatio == ratio) is { } found) return RewardOfRound(found.RewardRoundId, round, id);
        DebugUtility.Log($"<color=yellow>guildRaidRewardDmgRatio not found id:{ratio} </color>");
        return null;
    }

    public GuildRaidRewardRankingParam? GetGuildRaidRewardRankingParamId(string? id) =>
        mGuildRaidRewardRankingParam is { } tables ? tables.Find(table => table.Id == id) : Missing<GuildRaidRewardRankingParam>(NoRankings);

    /// <summary>The name of the set that a guild gets for its rank.</summary>
    public string? GetGuildRaidRewardRankingParam(string? id, int rank)
    {
        // Checked before the lookup, which would note the missing table itself and then have the
        // id reported as missing too.
        if (mGuildRaidRewardRankingParam == null) return Missing<string>(NoRankings);
        // A rank outside the bands gives null without a note in the log.
        return GetGuildRaidRewardRankingParamId(id) is { } table
            ? table.Ranking.Find(ranks => ranks.RankStart <= rank && rank <= ranks.RankEnd)?.RewardId
            : Missing<string>($"GuildRaidRewardRoundParam not found id:{id} </color>");
    }

    private static GuildRaidRewardParam? NoRounds(string? id) => Missing<GuildRaidRewardParam>($"mGuildRaidRewardRoundParam not found id:{id} </color>");

    /// <summary>A round that the table doesn't name gets what its last one does.</summary>
    private GuildRaidRewardParam? RewardOfRound(string? tableId, int round, string? askedFor, string logAs = nameof(GuildRaidRewardRoundParam))
    {
        // tableId picks the table, while askedFor is the id the caller was given and appears in
        // the log alone.
        if (mGuildRaidRewardRoundParam?.Find(rounds => rounds.Id == tableId) is not { } table) return NoRounds(askedFor);
        // Missing logs and gives null, which lets the chain go on to the last row. With rows for
        // rounds 1, 2 and 3, round 7 gets the row of round 3. The last is taken by position, so
        // the table has to be in order of rounds. An empty table gives null.
        var entry = table.Reward.Find(one => one.Round == round) ?? Missing<GuildRaidRewardRound>($"{logAs} not found round:{round} </color>") ?? table.Reward.LastOrDefault();
        return entry == null ? null : GetGuildRaidRewardParam(entry.RewardId);
    }
}
