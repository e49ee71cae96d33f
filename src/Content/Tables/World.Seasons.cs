/*
 * Reads the ranks and tasks of a season from two sheets and keeps them in two properties, not in
 * the master tables. AddSeason goes over the same rank rows twice, once for the free track and
 * once for the pass, and Rank sorts what each one gives by the beginning of its name.
 */
using Thing = VIDA.Json_SeasonPassRank.Json_SeasonPassItemReward.JSON_SeasonPassItemInfo;

namespace Content.Tables;

// The ranks and tasks of a season. Only the server reads them.
public sealed partial class World
{
    /// <summary>
    /// This name marks an entry as coins, which are added up instead of being listed.
    /// </summary>
    private const string Gems = "$COIN";

    public Json_SeasonPassResponse SeasonRanks { get; } = new();
    public Json_SeasonPassMilestone[] SeasonTasks { get; private set; } = [];

    private void AddSeason()
    {
        var ranks = Sheet.Read("SeasonRanks").Rows;
        SeasonRanks.normal_rewards = [.. ranks.Select(static row => Rank(row, "free"))];
        SeasonRanks.vip_rewards = [.. ranks.Select(static row => Rank(row, "pass"))];
        SeasonTasks =
        [
            .. Sheet.Read("SeasonTasks").Rows.Select(static row => new Json_SeasonPassMilestone
            {
                iname = row["iname"], name = row["name"], type = row.Enum<TrophyConditionTypes>("condition").ToString(), ival = row.Int("goal"),
                season_points = row.Int("points"), reward_gold = row.Int("gold"), reward_coin = row.Int("coin"),
                day_reset = row.Int("daily"), season_pass_req = row.Int("pass"), flg_quests = row.List("after"),
            }),
        ];
    }

    private static Json_SeasonPassRank Rank(Sheet.Row row, string track)
    {
        // Each rank must give something on both tracks, because the first thing written there also
        // lends the icon.
        var things = Things(row, track);
        return new Json_SeasonPassRank
        {
            rank = row.Int("rank"),
            icon = things[0].Iname,
            rewards = new()
            {
                reward_coin = things.Where(static thing => thing.Iname == Gems).Sum(static gems => gems.Num),
                reward_items = Of("IT_"),
                reward_artifacts = Of("AF_"),
                reward_concept_cards = Of("CC_"),
            },
        };

        // A thing is listed only if its name begins with the given prefix, so a new sort of reward
        // needs its own line above.
        Thing[] Of(string kind) =>
            [.. things.Where(thing => thing.Iname.StartsWith(kind, StringComparison.Ordinal)).Select(static thing => new Thing { iname = thing.Iname, num = thing.Num })];
    }
}
