/*
 * Counts the points that victories earn in events, ranks players and guilds by them, and pays
 * rewards at fixed totals. Score and ScoreSkips work out what a quest is worth, and Note books it
 * in the player's Sagas, one entry for each quest and round. Standings are derived from those
 * entries: PointsOf sums them, LadderOf ranks them, and StepsTo compares the sums with the reward
 * tables and with Claimed. RoundOf gives the round that keeps the accounts apart. Both claim
 * handlers go through ClaimSteps, one with the player's steps and one with the guild's.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Status = VIDA.PointQuestManager.RewardStatus;

namespace Server.Features;

// Events in which victories earn points.
internal static partial class Battles
{
    private const int RankedPerPage = 20;

    [Answers("point_quest")]
    public static object Standing(Call call)
    {
        var one = EventOf(call);
        var (steps, scores, player) = (Steps(call, one), ScoresIn(call.Player, one, RoundOf(call, one)), call.Player.Data.Now);
        return new ReqPointQuest.Response
        {
            reward_statuses = steps, is_reward = IsDue(steps), is_guild_reward = IsDue(GuildSteps(call, one)), shop = Shops.Tell(call, one.shop_iname)!,
            best_points = [.. scores.Select(static score => new JSON_PointQuestBestPointData { qid = score.Quest, best_point = score.Best })],
            my_info = new()
            {
                name = player.name, lv = player.lv, unit = Supports.UnitOf(call.Player), total_point = scores.Sum(static score => score.Total),
                guild = Guilds.Of(call, call.Player) is { } guild ? new() { id = (int)guild.Id, name = guild.Name } : null!,
                rank = PlaceOf(call, one, RoundOf(call, one)),
            },
        };
    }

    [Answers("point_quest/ranking")]
    public static object PointRanking(Call call)
    {
        var one = EventOf(call);
        var ladder = LadderOf(call, one, RoundOf(call, one));
        // Page 0 or below becomes the first. The upper bound keeps the product with RankedPerPage
        // far inside an int.
        int page = (int)Math.Clamp(call.Number("page"), 1, short.MaxValue);
        // Page 2 starts after the first 20 rows. The page count rounds up: 41 players make (41 +
        // 19) / 20 = 3 pages. The player's own line is sent whatever the page, with rank 0 if
        // there are no points.
        return new ReqPointQuestRanking.Response
        {
            ranking = [.. ladder.Part((page - 1) * RankedPerPage, RankedPerPage).Select(row => Line((row.Player, row.Place, (int)row.Score)))],
            total_page = (ladder.Count + RankedPerPage - 1) / RankedPerPage, my_ranking = Line((call.Player, PlaceOf(call, one, RoundOf(call, one)), PointsOf(call, call.Player, one))),
        };

        // The quest shown is the one with the player's highest single score in this round, or an
        // empty text without scores.
        JSON_PointQuestRankingData Line((PlayerState Player, int Place, int Points) row) => new()
        {
            name = row.Player.Data.Now.name, lv = row.Player.Data.Now.lv, unit = Supports.UnitOf(row.Player), selected_award = row.Player.Data.Now.selected_award ?? "",
            rank = row.Place, score = row.Points, target_quest = ScoresIn(row.Player, one, RoundOf(call, one)).MaxBy(static score => score.Best)?.Quest ?? "",
        };
    }

    [Answers("guild/point_quest")]
    public static object GuildStanding(Call call)
    {
        var one = EventOf(call);
        // The field guild_total_point carries the player's own points; the sum of the guild is in
        // guild_info.
        return new ReqPointQuestGuild.Response { reward_statuses = GuildSteps(call, one), guild_info = GuildInfo(call, one), guild_total_point = PointsOf(call, call.Player, one) };
    }

    [Answers("point_quest/reward")]
    public static object ClaimPoints(Call call)
    {
        var one = EventOf(call);
        var paid = ClaimSteps(call, one, call.Read<ReqPointQuestReward.RequestParam>().reward_inames, () => Steps(call, one));
        // Worked out again after the claims, so that the answer shows the rewards just paid as
        // received.
        var steps = Steps(call, one);
        return new ReqPointQuestReward.Response { rewards = paid, reward_statuses = steps, is_reward = IsDue(steps), is_guild_reward = IsDue(GuildSteps(call, one)) };
    }

    /// <summary>What the members have earned together pays each of them once.</summary>
    [Answers("guild/point_quest/reward")]
    public static object ClaimGuildPoints(Call call)
    {
        var one = EventOf(call);
        // The guild's total decides what is due, but the claim is noted with the player, so one
        // member's claim takes nothing from the others.
        var paid = ClaimSteps(call, one, call.Read<ReqPointQuestReward.RequestParam>().reward_inames, () => GuildSteps(call, one));
        var steps = GuildSteps(call, one);
        return new ReqPointQuestGuildReward.Response
        {
            rewards = paid, reward_statuses = steps, guild_info = GuildInfo(call, one), guild_total_point = PointsOf(call, call.Player, one),
            is_reward = IsDue(Steps(call, one)), is_guild_reward = IsDue(steps),
        };
    }

    /// <summary>Whether rewards wait in any of the events, the player's own or the guild's.</summary>
    public static bool ArePointsDue(Call call) => (Tables.World.Quests.PointQuestEvent ?? []).Any(one => IsDue(Steps(call, one)) > 0 || IsDue(GuildSteps(call, one)) > 0);

    private static JSON_PointQuestEventParam EventOf(Call call) =>
        Call.Need(Tables.World.Find<JSON_PointQuestEventParam>(call.Text("event_iname")), EErrCode.IllegalParam);

    /// <summary>
    /// Pays the rewards asked for and returns them one by one. Null or an empty list pays nothing.
    /// </summary>
    private static JSON_PointQuestRewardData[] ClaimSteps(Call call, JSON_PointQuestEventParam one, string[]? asked, Func<JSON_PointQuestRewardStatusData[]> steps)
    {
        List<JSON_PointQuestRewardData> paid = [];
        foreach (string reward in asked ?? [])
        {
            // The steps come from a function because each claim changes them. A reward named twice
            // in one request is already received at its second turn and is refused.
            Call.Check(steps().Any(step => step.iname == reward && step.status == (int)Status.ACHIEVEMENT), EErrCode.IllegalParam);
            // The note includes the round, such as name@3, so the same reward can be earned again
            // in the next one.
            Claim(call, ClaimOf(reward, RoundOf(call, one)));
            foreach (var thing in Tables.World.Find<JSON_PointQuestEventRewardParam>(reward)!.rewards)
            {
                Pay(call, thing.item_type, thing.item_iname, thing.item_num);
                paid.Add(new() { item_itype = thing.item_type, item_iname = thing.item_iname, item_num = thing.item_num });
            }
        }
        return [.. paid];
    }

    /// <summary>
    /// The name of the board includes event and round, so rounds don't mix. The function given to
    /// it scores a single player.
    /// </summary>
    private static Ladder LadderOf(Call call, JSON_PointQuestEventParam one, int round) => call.Ladder(PlayerState.SagaNotes.BoardOf(one.iname, round), local => PointsOf(local, one, round));

    /// <summary>The player's own, or 0 without points.</summary>
    private static int PlaceOf(Call call, JSON_PointQuestEventParam one, int round) =>
        PointsOf(call.Player, one, round) is > 0 and var points ? LadderOf(call, one, round).PlaceOf(call.Player.Id, points) : 0;

    // Neighbours take part as well as their level lets them.
    private static int PointsOf(PlayerState player, JSON_PointQuestEventParam one, int round) => Neighbours.Has(player)
        ? player.Data.Now.lv * (60 + (37 * round + (player.Data.Now.name + one.iname).Sum(static letter => letter)) % 140)
        : ScoresIn(player, one, round).Sum(static score => score.Total);

    private static int PointsOf(Call call, PlayerState player, JSON_PointQuestEventParam one) => PointsOf(player, one, RoundOf(call, one));

    /// <summary>
    /// Members are summed as long and cut to the event's guild limit before the cast to int.
    /// Without a guild the result is 0.
    /// </summary>
    private static int GuildPoints(Call call, JSON_PointQuestEventParam one, int round) => Guilds.Of(call, call.Player) is { } guild
        ? (int)Math.Min(Guilds.MembersOf(call, guild).Sum(member => (long)PointsOf(member, one, round)), one.guild_total_point_limit)
        : 0;

    /// <summary>
    /// Does the same from scores that are already at hand, so that GuildInfo can compare many
    /// guilds over one ladder. A member missing from the scores counts as 0.
    /// </summary>
    private static int PointsOf(Dictionary<long, long> scores, Guild guild, JSON_PointQuestEventParam one) =>
        (int)Math.Min(guild.Members.Sum(scores.GetValueOrDefault), one.guild_total_point_limit);

    private static JSON_PointQuestGuildInfoData GuildInfo(Call call, JSON_PointQuestEventParam one)
    {
        if (Guilds.Of(call, call.Player) is not { } guild) return null!;
        var scores = LadderOf(call, one, RoundOf(call, one)).Scores;
        var (view, points) = (Guilds.View<JSON_ViewGuild>(call, guild), PointsOf(scores, guild, one));
        // The rank is 1 plus the number of guilds with more points, so equals share a place: 500,
        // 300 and 300 points give 1, 2 and 2.
        return new()
        {
            id = view.id, name = view.name, award_id = view.award_id, level = view.level, total_point = points,
            rank = 1 + call.Commons.Guilds.All.Count(other => other != guild && PointsOf(scores, other, one) > points),
        };
    }

    /// <summary>Whoever skips a quest gets what the victories alone are worth.</summary>
    private static Json_PointQuestResult? ScoreSkips(Call call, JSON_QuestParam quest, int times)
    {
        if (Tables.World.Quests.PointQuest?.FirstOrDefault(rule => rule.quest_iname == quest.iname) is not { } rules) return null;
        // Only the constants of the victory terms count, each held within its own bounds. Score
        // gets the same number for its win, since it passes a count of 0.
        int each = rules.variables.Where(static term => term.id == (int)PointQuestPointType.BattleResult).Sum(static term => Math.Clamp(term.constant, term.min, term.max));
        var result = new Json_PointQuestResult { win = each, missions = [], this_time = each * times };
        // All the skips go into the total, but the best score is that of a single one: three skips
        // at 100 add 300 and stand as a best of 100.
        Note(call, quest, result, best: each);
        return result;
    }

    /// <summary>Victory and missions give points; the party's make-up, the battle and the event's favourites each raise them by a share.</summary>
    private static Json_PointQuestResult? Score(Call call, JSON_QuestParam quest, Json_BtlInfo info, Json_BtlPointResult? told)
    {
        // Null means that no points are at stake: the quest has no rules, or the battle sent no
        // point result.
        if (told is null || Tables.World.Quests.PointQuest?.FirstOrDefault(rule => rule.quest_iname == quest.iname) is not { } rules) return null;
        // For these quests the area holds the iname of the event. A quest with rules must
        // therefore lie in an event that the tables know.
        var one = Tables.World.Find<JSON_PointQuestEventParam>(quest.area)!;
        // The crew is looked up among the player's units by id, so the traits and cards below come
        // from the server's data and not from the report.
        Json_Unit[] members = [.. (info.units ?? []).Select(member => call.Player.Units.Find(member.iid)).OfType<Json_Unit>()];
        JSON_UnitParam[] crew = [.. members.Select(static unit => Tables.World.Find<JSON_UnitParam>(unit.iname)).OfType<JSON_UnitParam>()];
        string[] cards = [.. members.SelectMany(static unit => unit.concept_cards ?? []).Select(static card => card?.iname ?? "")];
        // The win and the missions are points, while the other terms and the bonuses are shares in
        // percent. A mission counts if the report names both its type and its val; its points come
        // from the table.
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
            artifact = Term(PointQuestPointType.Weapon, _ => members.Length > 1 && members.DistinctBy(WeaponOf).Count() == 1 ? 1 : 0),
            sex = Term(PointQuestPointType.Sex, _ => Agree(static unit => unit.sex)),
            birth = Term(PointQuestPointType.Birth, _ => Agree(static unit => unit.birth_id)),
            action_num = Term(PointQuestPointType.ActionCount, _ => told.action_num),
            dead_num = Term(PointQuestPointType.DeadUnitCount, _ => told.dead_num),
            party_num = Term(PointQuestPointType.UnitPartyCount, _ => crew.Length),
            unit_bonus = (one.bonuses ?? []).Where(bonus => crew.Any(unit => unit.iname == bonus.iname)).Sum(static bonus => bonus.rate),
            concept_bonus = (one.bonuses ?? []).Where(bonus => cards.Contains(bonus.iname)).Sum(static bonus => bonus.rate),
        };
        // Grouped as the judges tell of them, since each group is rounded by itself.
        int[] shares = [result.sel_elem + result.elem + result.artifact + result.sex + result.birth, result.unit_bonus + result.concept_bonus, result.party_num + result.dead_num, result.action_num];
        // The four shares are applied one after another, each on the result of the last and each
        // cutting off the fraction. 1000 points with shares of 15, 10, 0 and 0 go to 1150 and then
        // 1265, where a single share of 25 would give 1250. Changing the groups or their order can
        // change the score.
        result.this_time = shares.Aggregate(result.win + result.missions.Sum(static mission => mission.point), static (points, share) => points * (100 + share) / 100);

        Note(call, quest, result, best: result.this_time);
        return result;

        // Gives 1 if at least two units all share the trait, and otherwise 0. A unit on its own
        // agrees with nobody.
        int Agree(Func<JSON_UnitParam, int> trait) => crew.Length > 1 && crew.DistinctBy(trait).Count() == 1 ? 1 : 0;

        // Sums the rules of this kind, each as constant + coefficient * count held between its min
        // and max. With constant 5, coefficient 3, count 4 and max 15, the 17 becomes 15. The long
        // keeps a large reported count from overflowing before the clamp.
        int Term(PointQuestPointType type, Func<JSON_PointQuestVariables, int> count) => rules.variables.Where(term => term.id == (int)type)
            .Sum(term => (int)Math.Clamp(term.constant + (long)term.coefficient * count(term), term.min, term.max));
    }

    /// <summary>
    /// The weapon is that of the job the unit has selected, or null if no such job is found.
    /// </summary>
    private static string? WeaponOf(Json_Unit unit) => Tables.World.Find<JSON_JobParam>(Array.Find(unit.jobs ?? [], job => job.iid == unit.select?.job)?.iname)?.artifact;

    /// <summary>Adds what was earned to the player's account.</summary>
    private static void Note(Call call, JSON_QuestParam quest, Json_PointQuestResult result, int best)
    {
        var one = Tables.World.Find<JSON_PointQuestEventParam>(quest.area)!;
        var notes = call.Player.Sagas.Change();
        int round = RoundOf(call, one);
        var kept = Array.Find(notes.Scores, score => score.Quest == quest.iname && score.Round == round);
        // The first score for a quest in a round opens its entry. Later ones add to it.
        if (kept is null) notes.Scores = [.. notes.Scores, kept = new() { Quest = quest.iname, Round = round }];
        // Has to be read before kept.Total is raised at the end, or the new points would be
        // counted twice.
        result.total_before = ScoresIn(call.Player, one, round).Sum(static score => score.Total);
        // The event's limit cuts off the excess: 950 before and 100 earned under a limit of 1000
        // give 1000, and the account grows by 50.
        result.total = Math.Min(result.total_before + result.this_time, one.total_point_limit);
        // The best total that the player reached in any other round of this event, or 0 without
        // one. The update is flagged only by the battle that passes it: with an earlier 800, going
        // from 780 to 820 sets it, and the next battle doesn't.
        int earlier = notes.Scores.Where(score => score.Round != round && Tables.World.Find<JSON_QuestParam>(score.Quest)?.area == one.iname)
            .GroupBy(static score => score.Round).Select(static scores => scores.Sum(static score => score.Total)).DefaultIfEmpty().Max();
        (result.event_best, result.is_event_best_updated) = (Math.Max(earlier, result.total), earlier > 0 && result.total_before <= earlier && result.total > earlier ? 1 : 0);
        // Compared before kept.Best is raised below, since afterwards no score could be higher.
        result.is_best_updated = best > kept.Best ? 1 : 0;
        // This goal counts the points earned in full, even beyond the event's limit.
        Missions.Count(call, TrophyConditionTypes.pointquest_point, result.this_time, goal => goal.ContainsSval(quest.iname) || goal.ContainsSval(quest.area));
        // This one counts only what reached the account, so 50 in the case of 950 + 100 under a
        // limit of 1000.
        Missions.Count(call, TrophyConditionTypes.pointquest_total_point, result.total - result.total_before, goal => goal.ContainsSval(quest.area));
        (kept.Total, kept.Best, kept.IsSettled) = (kept.Total + result.total - result.total_before, result.best = Math.Max(kept.Best, best), false);
    }

    /// <summary>
    /// A score belongs to an event through the area of its quest, so scores of quests that have
    /// left the tables match none.
    /// </summary>
    private static PlayerState.Score[] ScoresIn(PlayerState player, JSON_PointQuestEventParam one, int round) =>
        Array.FindAll(player.Sagas.Now.Scores, score => score.Round == round && Tables.World.Find<JSON_QuestParam>(score.Quest)?.area == one.iname);

    private static JSON_PointQuestRewardStatusData[] Steps(Call call, JSON_PointQuestEventParam one) => Steps(call, one, RoundOf(call, one));

    /// <summary>
    /// The round is a parameter because ClosePoints also asks about rounds that are over.
    /// </summary>
    private static JSON_PointQuestRewardStatusData[] Steps(Call call, JSON_PointQuestEventParam one, int round) =>
        StepsTo(call, one.total_reward_iname, PointsOf(call.Player, one, round), round);

    private static JSON_PointQuestRewardStatusData[] GuildSteps(Call call, JSON_PointQuestEventParam one) => GuildSteps(call, one, RoundOf(call, one));

    private static JSON_PointQuestRewardStatusData[] GuildSteps(Call call, JSON_PointQuestEventParam one, int round) =>
        StepsTo(call, one.guild_total_reward_iname, GuildPoints(call, one, round), round);

    /// <summary>
    /// A claim is looked at before the total, so a collected reward stays received even if the
    /// total falls later, as a guild's can when members leave. A total equal to the step's points
    /// is enough. An unknown table gives no steps.
    /// </summary>
    private static JSON_PointQuestRewardStatusData[] StepsTo(Call call, string? table, int total, int round) =>
    [
        .. (Tables.World.Find<JSON_PointQuestTotalRewardParam>(table)?.rewards ?? []).Select(step => new JSON_PointQuestRewardStatusData
        {
            iname = step.reward,
            status = (int)(call.Player.Sagas.Now.Claimed.Contains(ClaimOf(step.reward, round)) ? Status.RECEIVED : total >= step.point ? Status.ACHIEVEMENT : Status.NONE),
        }),
    ];

    /// <summary>
    /// Only steps that are reached but not yet collected count, so this falls back to 0 once the
    /// last one is claimed.
    /// </summary>
    private static int IsDue(JSON_PointQuestRewardStatusData[] steps) => steps.Any(static step => step.status == (int)Status.ACHIEVEMENT) ? 1 : 0;
}
