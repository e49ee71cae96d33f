using Server.Calls;
using Server.Players;
using Status = VIDA.PointQuestManager.RewardStatus;

namespace Server.Features;

// Events with points that run every other week. Each round has accounts, rewards and a ranking of its own.
internal static partial class Battles
{
    /// <summary>Once a round is over, each of its players gets what their place brings, by mail.</summary>
    [Owes("POINTS_PLACE")]
    public static IEnumerable<Json_Gift> ClosePlaces(Call call)
    {
        List<Json_Gift> owed = [];
        foreach (var one in Tables.World.Quests.PointQuestEvent)
        {
            if (WeeksOf(one.iname) is not { } weeks || Tables.World.Find<JSON_PointQuestRankingRewardParam>(one.ranking_reward_iname) is not { } prizes) continue;
            int over = RoundOf(call, one) - (IsRunning(call, weeks) ? 1 : 0);
            foreach (int round in call.Player.Sagas.Now.Scores.Select(static score => score.Round).Where(round => round <= over).Distinct().ToArray())
            {
                var scores = ScoresIn(call.Player, one, round);
                if (scores.Length == 0 || Array.Exists(scores, static score => score.IsPaid)) continue;
                int place = PlaceOf(call, one, round);
                call.Player.Sagas.Change();
                foreach (var score in scores) score.IsPaid = true;
                if (place > 0 && Array.FindLast(prizes.rewards, prize => prize.ranking >= place) is { } won) owed.AddRange(GiftsIn(won.reward));
            }
        }
        return owed;
    }

    /// <summary>Rewards for points, the player's own and the guild's, can be collected until the next round begins. Then they come by mail.</summary>
    [Owes("POINTS_LEFT")]
    public static IEnumerable<Json_Gift> ClosePoints(Call call)
    {
        List<Json_Gift> owed = [];
        foreach (var one in Tables.World.Quests.PointQuestEvent)
        {
            foreach (int round in call.Player.Sagas.Now.Scores.Select(static score => score.Round).Where(round => round < RoundOf(call, one)).Distinct().ToArray())
            {
                var scores = ScoresIn(call.Player, one, round);
                if (Array.TrueForAll(scores, static score => score.IsSettled)) continue;
                foreach (string reward in Steps(call, one, round).Concat(GuildSteps(call, one, round)).Where(static step => step.status == (int)Status.ACHIEVEMENT).Select(static step => step.iname).ToArray())
                {
                    Claim(call, ClaimOf(reward, round));
                    owed.AddRange(GiftsIn(reward));
                }
                call.Player.Sagas.Change();
                foreach (var score in scores) score.IsSettled = true;
            }
        }
        return owed;
    }

    private static Json_Gift[] GiftsIn(string reward) => Array.ConvertAll(Tables.World.Find<JSON_PointQuestEventRewardParam>(reward)!.rewards, static one =>
        Store.GiftOf((RaidRewardType)one.item_type, one.item_iname, one.item_num));

    /// <summary>That which runs, or ran last, from 1. An event without an end has only the round 0.</summary>
    private static int RoundOf(Call call, JSON_PointQuestEventParam one) => WeeksOf(one.iname) switch
    {
        null => 0,
        "Odd" => 1 + WeekOf(call) / 2,
        _ => (1 + WeekOf(call)) / 2,
    };

    /// <summary>How a collected reward is noted.</summary>
    private static string ClaimOf(string reward, int round) => round == 0 ? reward : $"{reward}@{round}";
}
