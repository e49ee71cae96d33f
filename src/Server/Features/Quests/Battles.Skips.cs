using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Drop = VIDA.BattleCore.Json_BtlDrop;

namespace Server.Features;

// Quests that are won for a ticket, one at a time or all that are marked.
internal static partial class Battles
{
    private const int MostSkips = 99, MostBookmarks = 30;

    [Answers("btl/com/raid2")]
    public static object Skip(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("iname")), EErrCode.UnSelectable);
        var runs = SkipRuns(call, quest, call.Number("ticket"), CrewFor(call, quest), out var cards);
        string[]? campaigns = Campaigns.Of(call, quest).Names();
        return new PartyWindow2.JSON_ReqBtlComRaidResponse
        {
            btlinfos = [.. runs.Select(drops => new Json_BtlInfo { qid = quest.iname, drops = drops, campaigns = campaigns })], point_quest = ScoreSkips(call, quest, runs.Length)!, cards = cards,
        };
    }

    [Answers("bulk_skip/favorite")]
    public static object Bookmarks(Call call) => new ReqBookmarkBulkFavorite.Response { favorites = call.Player.Outings.Now.Bookmarks, max_count = MostBookmarks };

    [Answers("bulk_skip/favorite/set")]
    public static void KeepBookmarks(Call call)
    {
        string[] marked = [.. (call.Read<ReqBookmarkBulkSet.RequestParam>().favorites ?? []).Distinct()];
        Call.Check(marked.Length <= MostBookmarks, EErrCode.QuestBookmark_RequestMax);
        Call.Check(marked.All(static iname => Tables.World.Find<JSON_QuestParam>(iname) is not null), EErrCode.IllegalParam);
        call.Player.Outings.Change().Bookmarks = marked;
    }

    [Answers("btl/bulk_skip/exec")]
    public static object SkipAll(Call call)
    {
        var asked = call.Read<ReqBookmarkBulkSkip.RequestParam>();
        Call.Check(asked.targets is { Length: > 0 and <= MostBookmarks } && !asked.targets.Concat(asked.drip_items ?? []).Contains(null), EErrCode.IllegalParam);
        foreach (var food in asked.drip_items ?? []) Eat(call, food.iname, food.count);
        var answer = new ReqBookmarkBulkSkip.Response { drops = [], cards = [] };
        foreach (var target in asked.targets)
        {
            var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(target.iname), EErrCode.UnSelectable);
            answer.drops = [.. answer.drops, .. SkipRuns(call, quest, target.count, CrewOf(call, PlayerPartyTypes.BulkSkip), out var cards).SelectMany(static run => run)];
            answer.cards = [.. answer.cards, .. cards];
            answer.gold += quest.gold * target.count;
            ScoreSkips(call, quest, target.count);
        }
        return answer;
    }

    /// <summary>Spends the tickets for a quest that the player has mastered.</summary>
    public static void SpendTickets(Call call, JSON_QuestParam quest, long times)
    {
        Call.Check(times is > 0 and <= MostSkips && !string.IsNullOrEmpty(quest.ticket), EErrCode.IllegalParam);
        Call.Check(call.Player.Quests.Find(quest.iname) is { t: (int)QuestStates.Cleared } && HasAllStars(call, quest), EErrCode.UnSelectable);
        call.SpendItem(quest.ticket, (int)times, EErrCode.RaidTicketShort);
    }

    public static long[] CrewFor(Call call, JSON_QuestParam quest) => CrewOf(call, QuestParam.QuestToPartyIndex((QuestTypes)quest.type));

    private static long[] CrewOf(Call call, PlayerPartyTypes party) =>
        [.. (call.Player.Parties.Find(PartyData.GetStringFromPartyType(party))?.units ?? []).Where(id => call.Player.Units.Find(id) is not null)];

    private static Drop[][] SkipRuns(Call call, JSON_QuestParam quest, long times, long[] crew, out Json_BtlRewardConceptCard[] cards)
    {
        CheckMayPlay(call, quest);
        SpendTickets(call, quest, times);
        Call.Check(times <= TriesLeft(call, quest), EErrCode.ChallengeLimit);
        var today = Campaigns.Of(call, quest);
        int energy = today.Energy(quest);
        SpendEnergy(call, quest, energy * (int)times, EErrCode.UnSelectable);
        CountTries(call, quest, (int)times);
        Drop[][] runs = [.. Enumerable.Range(0, (int)times).Select(_ => DrawRun(call, quest, today))];
        cards = Reap(call, quest, runs, crew, energy, today);
        return runs;
    }

    private static bool HasAllStars(Call call, JSON_QuestParam quest)
    {
        int all = (1 << (Tables.World.Find<JSON_ObjectiveParam>(quest.mission)?.objective?.Length ?? 0)) - 1;
        return ((call.Player.Quests.Find(quest.iname)?.m ?? 0) & all) == all;
    }

    /// <summary>
    /// Of twelve pieces of food, one is found by whoever doesn't fight, and no more on days of double finds: else quests that repeat themselves would feed themselves, too.
    /// </summary>
    private static Drop[] DrawRun(Call call, JSON_QuestParam quest, JSON_QuestCampaignChildParam[] campaigns) =>
        [.. DrawDrops(call, quest, campaigns).Where(static drop => drop.num > 0 && (!IsFood(drop) || RandomNumberGenerator.GetInt32(12 * drop.num) == 0))];

    private static bool IsFood(Drop drop) => Tables.World.Find<JSON_ItemParam>(drop.iname) is { type: (int)EItemType.ApHeal };

    /// <param name="energy">What each run has cost.</param>
    /// <param name="campaigns">Those that change what is learned, where the result tells of them.</param>
    private static Json_BtlRewardConceptCard[] Reap(Call call, JSON_QuestParam quest, Drop[][] runs, long[] crew, int energy, JSON_QuestCampaignChildParam[] campaigns)
    {
        var cards = new List<Json_BtlRewardConceptCard>();
        foreach (var run in runs)
        {
            foreach (var drop in run) TakeUp(call, drop, cards);
            Seasons.Count(call, TrophyConditionTypes.winquest);
            Seasons.Earn(call, energy);
        }
        Guilds.Count(call, GuildTrophyConditionTypes.winquest, quest, runs.Length);
        Missions.CountCrew(call, crew.Select(id => call.Player.Units.Find(id)?.iname).OfType<string>(), runs.Length);
        call.Grant(RewardType.Gold, "", quest.gold * runs.Length);
        call.GainExp(campaigns.PlayerLesson(quest.pexp * runs.Length));
        foreach (long id in crew)
            if (call.Player.Units.Change(id) is { } unit) call.GainExp(unit, campaigns.Lesson(unit.iname, quest.uexp * runs.Length));
        return [.. cards];
    }

    private static void Eat(Call call, string? iname, int amount)
    {
        var food = Call.Need(Tables.World.Find<JSON_ItemParam>(iname), EErrCode.IllegalParam);
        Call.Check(food.type == (int)EItemType.ApHeal && amount > 0, EErrCode.IllegalParam);
        call.SpendItem(food.iname, amount, EErrCode.IllegalParam);
        call.GainEnergy((int)Math.Min((long)amount * food.val, int.MaxValue));
    }
}
