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
            foreach (var old in call.Player.QuestScores.All.Where(old => old.Schedule < ranked.schedule_id - 1).ToArray()) call.Player.QuestScores.Remove(PlayerState.QuestScore.KeyOf(old.Schedule, old.Quest));
            call.Player.QuestScores.Add(new()
            {
                Schedule = ranked.schedule_id, Quest = info.qid, Main = score.main_score, Sub = score.sub_score, Friend = info.help,
                Crew = [.. (info.units ?? []).Select(member => call.Player.Units.Find(member.iid)).OfType<Json_Unit>()],
            });
        }
        if (isFirst && World.rankingQuestRewards.FirstOrDefault(gift => gift.id == World.rankingQuests.First(row => row.iname == info.qid).reward_id) is { } reward)
            call.Post("RANKED_QUEST", dated: false, new Json_Gift { iname = reward.iname, num = reward.num });
        int rank = 1 + Places(call, ranked.schedule_id, info.qid).FindIndex(place => place.Player == call.Player);
        return new() { is_new_score = isBetter ? 1 : 0, is_join_reward = isFirst ? 1 : 0, rank = rank };
    }

    [Answers("quest/ranking")]
    public static object Ranking(Call call)
    {
        var (schedule, quest) = Asked(call);
        var places = Places(call, schedule, quest);
        int own = places.FindIndex(place => place.Player == call.Player);
        var shown = call.Number("is_near") == 1 && own >= 0 ? places.Skip(own - Around).Take(2 * Around + 1) : places.Take(Shown);
        return new FlowNode_ReqQuestRanking.Json
        {
            my_info = own < 0 ? null : new() { rank = own + 1, main_score = places[own].Main, sub_score = places[own].Sub, unit = Leader(places[own]) },
            ranking = [.. shown.Select(place =>
            {
                var (data, leader) = (place.Player.Data.Now, Leader(place));
                return new FlowNode_ReqQuestRanking.Json_OthersRankingData
                {
                    uid = data.fuid, name = data.name, rank = places.IndexOf(place) + 1, unit_iname = leader.unit_iname, unit_lv = leader.unit_lv, job_lv = leader.job_lv,
                    main_score = place.Main, sub_score = place.Sub, guild = Guilds.ViewOf(call, place.Player),
                };
            })],
        };
    }

    [Answers("quest/ranking/party")]
    public static object Party(Call call)
    {
        var (schedule, quest) = Asked(call);
        string wanted = call.Text("target_uid");
        var place = Call.Need(Places(call, schedule, quest).Find(place => place.Player.Data.Now.fuid == wanted), EErrCode.RankingQuest_OutOfPeriod);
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

    private static List<Place> Places(Call call, int schedule, string quest)
    {
        int level = Tables.World.Find<JSON_QuestParam>(quest)!.lv;
        return [.. call.Everybody.Select(player => Neighbours.Has(player) ? PlaceOf(player, schedule, level) : PlaceOf(player, schedule, quest))
            .OfType<Place>().OrderBy(static place => place.Main).ThenBy(static place => place.Sub)];
    }

    private static Place? PlaceOf(PlayerState player, int schedule, string quest) =>
        player.QuestScores.Find(PlayerState.QuestScore.KeyOf(schedule, quest)) is { } kept ? new(player, kept.Main, kept.Sub, kept.Crew, kept.Friend) : null;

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
