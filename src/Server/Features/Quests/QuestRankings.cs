using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Quests that are ranked for a month: whoever needs fewest actions is first, and of equals the weaker party.</summary>
internal static class QuestRankings
{
    private const int Shown = 30, Around = 5;

    private static Json_QuestList World => Tables.World.Quests;

    /// <summary>The ranking that a battle is to count for, if the client names one that is open.</summary>
    public static Json_BtlInfoRankingQuest? Enter(Call call, JSON_QuestParam quest, Json_BtlInfoRankingQuest? asked) =>
        asked is not null && IsRanked(asked.schedule_id, quest.iname) && Schedule(asked.schedule_id) is { } schedule && Store.IsNow(call, schedule.begin_at, schedule.end_at) ? asked : null;

    /// <summary>Keeps a better score than before. The first one of a month has its present.</summary>
    public static Json_BtlQuestRanking? Count(Call call, Json_BtlInfo info, Score? score)
    {
        if (info.quest_ranking is not { } ranked || score is not { main_score: > 0 }) return null;
        var kept = call.Player.QuestScores.Find(PlayerState.QuestScore.KeyOf(ranked.schedule_id, info.qid));
        bool isFirst = kept is null, isBetter = isFirst || (score.main_score, score.sub_score).CompareTo((kept!.Main, kept.Sub)) < 0;
        if (isBetter)
        {
            foreach (var old in call.Player.QuestScores.All.Where(old => old.Schedule < ranked.schedule_id - 1).ToArray())
                call.Player.QuestScores.Remove(PlayerState.QuestScore.KeyOf(old.Schedule, old.Quest));
            call.Player.QuestScores.Add(new()
            {
                Schedule = ranked.schedule_id, Quest = info.qid, Main = score.main_score, Sub = score.sub_score, Friend = info.help,
                Crew = [.. (info.units ?? []).Select(member => call.Player.Units.Find(member.iid)).OfType<Json_Unit>()],
            });
        }
        if (isFirst && World.rankingQuestRewards.FirstOrDefault(gift => Array.Exists(World.rankingQuests, row => row.iname == info.qid && row.reward_id == gift.id)) is { } reward)
            call.Post("RANKED_QUEST", dated: false, new Json_Gift { iname = reward.iname, num = reward.num });
        int rank = OwnPlace(call, ranked.schedule_id, info.qid, LadderOf(call, ranked.schedule_id, info.qid));
        return new() { is_new_score = isBetter ? 1 : 0, is_join_reward = isFirst ? 1 : 0, rank = rank };
    }

    [Answers("quest/ranking")]
    public static object Ranking(Call call)
    {
        var (schedule, quest) = Asked(call);
        var ladder = LadderOf(call, schedule, quest);
        int own = OwnPlace(call, schedule, quest, ladder);
        var shown = call.Number("is_near") == 1 && own > 0 ? ladder.Part(Math.Max(own - 1 - Around, 0), 2 * Around + 1) : ladder.Part(0, Shown);
        return new FlowNode_ReqQuestRanking.Json
        {
            my_info = PlaceOf(call.Player, schedule, quest) is not { } mine ? null : new() { rank = own, main_score = mine.Main, sub_score = mine.Sub, unit = Leader(mine) },
            ranking = [.. shown.Select(row =>
            {
                var place = PlaceOf(row.Player, schedule, quest)!;
                var (data, leader) = (place.Player.Data.Now, Leader(place));
                return new FlowNode_ReqQuestRanking.Json_OthersRankingData
                {
                    uid = data.fuid, name = data.name, rank = row.Place, unit_iname = leader.unit_iname, unit_lv = leader.unit_lv, job_lv = leader.job_lv,
                    main_score = place.Main, sub_score = place.Sub, guild = Guilds.ViewOf(call, place.Player),
                };
            })],
        };
    }

    [Answers("quest/ranking/party")]
    public static object Party(Call call)
    {
        var (schedule, quest) = Asked(call);
        var place = Call.Need(call.FindPlayer(call.Text("target_uid")) is { } wanted ? PlaceOf(wanted, schedule, quest) : null, EErrCode.RankingQuest_OutOfPeriod);
        return new FlowNode_ReqQuestRankingParty.Json { party = place.Crew, help = place.Friend, items = [] };
    }

    private static (int Schedule, string Quest) Asked(Call call)
    {
        var (schedule, quest) = ((int)call.Number("schedule_id"), call.Text("iname"));
        Call.Check(IsRanked(schedule, quest) && Schedule(schedule) is { } row && Store.IsNow(call, row.visible_begin_at, row.visible_end_at), EErrCode.RankingQuest_OutOfPeriod);
        return (schedule, quest);
    }

    private static bool IsRanked(int schedule, string quest) => Array.Exists(World.rankingQuests, row => row.schedule_id == schedule && row.iname == quest);

    private static JSON_RankingQuestScheduleParam? Schedule(int id) => Array.Find(World.rankingQuestSchedule, row => row.id == id);

    private static Ladder LadderOf(Call call, int schedule, string quest) => call.Ladder(PlayerState.QuestScore.BoardOf(schedule, quest),
        local => PlaceOf(local, schedule, quest) is { } place ? PlayerState.QuestScore.MarkOf(place.Main, place.Sub) : null);

    /// <summary>0 for somebody without a score.</summary>
    private static int OwnPlace(Call call, int schedule, string quest, Ladder ladder) =>
        PlaceOf(call.Player, schedule, quest) is { } own ? ladder.PlaceOf(call.Player.Id, PlayerState.QuestScore.MarkOf(own.Main, own.Sub)) : 0;

    private static Place? PlaceOf(PlayerState player, int schedule, string quest) => Neighbours.Has(player) ? PlaceOf(player, schedule, Tables.World.Find<JSON_QuestParam>(quest)!.lv)
        : player.QuestScores.Find(PlayerState.QuestScore.KeyOf(schedule, quest)) is { } kept ? new(player, kept.Main, kept.Sub, kept.Crew, kept.Friend) : null;

    // Neighbours who are up to the quest need fewer actions the further they are beyond it, with a month's luck.
    private static Place? PlaceOf(PlayerState neighbour, int schedule, int level)
    {
        var crew = Rivals.PartyOf(neighbour, PlayerPartyTypes.Normal);
        int lead = neighbour.Data.Now.lv - level;
        return lead < 0 ? null : new(neighbour, Math.Max(8, 26 - lead / 2 + (int)((neighbour.Id * 5 + schedule * 3) % 9)), (int)crew.Sum(CombatPower.Of), crew, null);
    }

    private static FlowNode_ReqQuestRanking.Json_UnitDataLight Leader(Place place) =>
        place.Crew is [var first, ..] ? new() { unit_iname = first.iname, unit_lv = first.lv, job_lv = first.jobs?.FirstOrDefault()?.rank ?? 1 } : new() { unit_iname = "" };

    public sealed record Score(int main_score, int sub_score);

    private sealed record Place(PlayerState Player, int Main, int Sub, Json_Unit[] Crew, Json_Support? Friend);
}
