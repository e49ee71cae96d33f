/*
 * Keeps the scores of point events and pays out their rewards. After a battle Score turns the
 * result into points and records a total and a best for the quest in the player's Sagas. An
 * event's total is not stored but summed by ScoresIn over its quests, and Steps compares it with
 * the reward steps. Standing shows this state, and ClaimPoints pays the steps that were reached
 * and not yet claimed.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Status = VIDA.PointQuestManager.RewardStatus;

namespace Server.Features;

// Events in which victories earn points.
internal static partial class Battles
{
    [Answers("point_quest")]
    public static object Standing(Call call)
    {
        var one = Call.Need(Tables.World.Find<JSON_PointQuestEventParam>(call.Text("event_iname")), EErrCode.IllegalParam);
        var (steps, scores, player) = (Steps(call, one), ScoresIn(call, one), call.Player.Data.Now);
        return new ReqPointQuest.Response
        {
            reward_statuses = steps, is_reward = IsDue(steps),
            best_points = [.. scores.Select(static score => new JSON_PointQuestBestPointData { qid = score.Quest, best_point = score.Best })],
            my_info = new() { name = player.name, lv = player.lv, total_point = scores.Sum(static score => score.Total) },
        };
    }

    [Answers("point_quest/reward")]
    public static object ClaimPoints(Call call)
    {
        var asked = call.Read<ReqPointQuestReward.RequestParam>();
        var one = Call.Need(Tables.World.Find<JSON_PointQuestEventParam>(asked.event_iname), EErrCode.IllegalParam);
        List<JSON_PointQuestRewardData> paid = [];
        foreach (string reward in asked.reward_inames ?? [])
        {
            // The steps are worked out again for each name, so that a claim recorded for one
            // reward counts when the next is checked.
            Call.Check(Steps(call, one).Any(step => step.iname == reward && step.status == (int)Status.ACHIEVEMENT), EErrCode.IllegalParam);
            Claim(call, reward);
            foreach (var thing in Tables.World.Find<JSON_PointQuestEventRewardParam>(reward)!.rewards)
            {
                Pay(call, thing.item_type, thing.item_iname, thing.item_num);
                paid.Add(new() { item_itype = thing.item_type, item_iname = thing.item_iname, item_num = thing.item_num });
            }
        }
        // Taken after the claims, so the answer shows them as received.
        var steps = Steps(call, one);
        return new ReqPointQuestReward.Response { rewards = [.. paid], reward_statuses = steps, is_reward = IsDue(steps), player = call.Player.Data.Now };
    }

    /// <summary>Victory and missions give points; the party's make-up, the battle and the event's favourites each raise them by a share.</summary>
    private static Json_PointQuestResult? Score(Call call, JSON_QuestParam quest, Json_BtlInfo info, Json_BtlPointResult? told)
    {
        // No result if the client reported none or if the quest has no point rules.
        if (told is null || Tables.World.Quests.PointQuest?.FirstOrDefault(rule => rule.quest_iname == quest.iname) is not { } rules) return null;
        var one = Tables.World.Find<JSON_PointQuestEventParam>(quest.area)!;
        // The crew is read from the player's own units; members not found among them are left out
        // and count for no bonus.
        JSON_UnitParam[] crew =
            [.. (info.units ?? []).Select(member => Tables.World.Find<JSON_UnitParam>(call.Player.Units.Find(member.iid)?.iname)).OfType<JSON_UnitParam>()];
        // Victory uses a count of 0, so only the constant matters. Elements, sex, birth and the
        // crew's size come from the crew found above, while missions, actions and deaths are as
        // the client tells them.
        var result = new Json_PointQuestResult
        {
            win = Term(PointQuestPointType.BattleResult, static _ => 0),
            missions =
            [
                .. (Tables.World.Find<JSON_PointQuestMissionParam>(rules.mission_iname)?.missions ?? [])
                    .Where(mission => told.missions?.Any(done => done?.type == mission.type && (done.val ?? "") == mission.val) == true)
                    .Select(static mission => new Json_PointQuestMission { type = mission.type, val = mission.val, point = mission.point }),
            ],
            sel_elem = Term(PointQuestPointType.SelectElement, term => crew.Count(unit => term.element.Contains(unit.elem))),
            elem = Term(PointQuestPointType.Elemnt, _ => Agree(static unit => unit.elem)),
            sex = Term(PointQuestPointType.Sex, _ => Agree(static unit => unit.sex)),
            birth = Term(PointQuestPointType.Birth, _ => Agree(static unit => unit.birth_id)),
            action_num = Term(PointQuestPointType.ActionCount, _ => told.action_num),
            dead_num = Term(PointQuestPointType.DeadUnitCount, _ => told.dead_num),
            party_num = Term(PointQuestPointType.UnitPartyCount, _ => crew.Length),
            unit_bonus = (one.bonuses ?? []).Where(bonus => crew.Any(unit => unit.iname == bonus.iname)).Sum(static bonus => bonus.rate),
        };
        // Shares within a group are added together, but the three groups are applied one after
        // another.
        int[] shares = [result.sel_elem + result.elem + result.sex + result.birth, result.action_num + result.dead_num + result.party_num, result.unit_bonus];
        // Each step drops its fraction. 1000 points with shares of 20, 10 and 50 become 1200, then
        // 1320, then 1980.
        result.this_time = shares.Aggregate(result.win + result.missions.Sum(static mission => mission.point), static (points, share) => points * (100 + share) / 100);

        var notes = call.Player.Sagas.Change();
        // The quest needs an entry before the lookup below; a new one starts without points and
        // leaves the event's total as it was.
        if (!Array.Exists(notes.Scores, score => score.Quest == quest.iname)) notes.Scores = [.. notes.Scores, new() { Quest = quest.iname }];
        var kept = notes.Scores.First(score => score.Quest == quest.iname);
        result.total_before = ScoresIn(call, one).Sum(static score => score.Total);
        // The limit holds for the whole event, and the quest is credited only with what fits. With
        // 950 before, 100 earned and a limit of 1000, its total grows by 50, while its best may
        // still become 100.
        result.total = result.event_best = Math.Min(result.total_before + result.this_time, one.total_point_limit);
        // Compared before the next statement raises Best; afterwards no result could be higher.
        result.is_best_updated = result.this_time > kept.Best ? 1 : 0;
        (kept.Total, kept.Best) = (kept.Total + result.total - result.total_before, result.best = Math.Max(kept.Best, result.this_time));
        return result;

        // Gives 1 if at least two units all share the trait, otherwise 0, so a term's coefficient
        // is either applied once or not at all. A lone unit does not count as agreement.
        int Agree(Func<JSON_UnitParam, int> trait) => crew.Length > 1 && crew.DistinctBy(trait).Count() == 1 ? 1 : 0;

        // Rows of the same type are clamped one by one and then added. A constant of 50 with a
        // coefficient of -5 and a minimum of 0 gives 30 for a count of 4 and 0 for 12. The product
        // is a long so that it cannot overflow before the clamp.
        int Term(PointQuestPointType type, Func<JSON_PointQuestVariables, int> count) => rules.variables.Where(term => term.id == (int)type)
            .Sum(term => (int)Math.Clamp(term.constant + (long)term.coefficient * count(term), term.min, term.max));
    }

    /// <summary>
    /// A quest belongs to the event that its area names; scores of quests no longer in the tables
    /// are passed over.
    /// </summary>
    private static PlayerState.Score[] ScoresIn(Call call, JSON_PointQuestEventParam one) =>
        Array.FindAll(call.Player.Sagas.Now.Scores, score => Tables.World.Find<JSON_QuestParam>(score.Quest)?.area == one.iname);

    /// <summary>
    /// Received is tested first, so a claimed step does not become claimable again. With 500
    /// points, an unclaimed step at 500 is due and one at 501 is not. Claims are kept by the
    /// reward's name, so steps that share a reward are received together.
    /// </summary>
    private static JSON_PointQuestRewardStatusData[] Steps(Call call, JSON_PointQuestEventParam one)
    {
        int total = ScoresIn(call, one).Sum(static score => score.Total);
        return
        [
            .. (Tables.World.Find<JSON_PointQuestTotalRewardParam>(one.total_reward_iname)?.rewards ?? []).Select(step => new JSON_PointQuestRewardStatusData
            {
                iname = step.reward,
                status = (int)(call.Player.Sagas.Now.Claimed.Contains(step.reward) ? Status.RECEIVED : total >= step.point ? Status.ACHIEVEMENT : Status.NONE),
            }),
        ];
    }

    /// <summary>
    /// Tells the client, as 1 or 0, whether a reward is waiting to be claimed.
    /// </summary>
    private static int IsDue(JSON_PointQuestRewardStatusData[] steps) => steps.Any(static step => step.status == (int)Status.ACHIEVEMENT) ? 1 : 0;
}
