using System.Globalization;
using Server.Calls;
using Server.Players;

namespace Server.Features;

// The parties with which others have won.
internal static partial class Battles
{
    private const int RecordsPerPage = 10;

    [Answers("btl/com/record")]
    public static object RecentParties(Call call)
    {
        string quest = call.Text("iname");
        var (newest, page) = call.Has("page") ? (call.Number("id"), (int)Math.Clamp(call.Number("page"), 1, short.MaxValue)) : (long.MaxValue, 1);
        var ladder = call.Ladder(PlayerState.BattleRecord.BoardOf(quest));
        int newer = ladder.RankOf(newest) - 1;
        int first = newer + (page - 1) * RecordsPerPage, count = ladder.Count - newer;
        if (call.Player.Records.Find(quest) is { } own && own.At <= newest)
        {
            count--;
            if (ladder.PlaceOf(call.Player.Id, own.At) <= first) first++;
        }
        return new RecentPartyList.JSON_Body
        {
            option = new() { totalPage = (count + RecordsPerPage - 1) / RecordsPerPage },
            list = [.. ladder.Part(first, RecordsPerPage + 1).Where(row => row.Player != call.Player).Take(RecordsPerPage).Select(row => (other: row.Player, record: row.Player.Records.Find(quest)!)).Select(static win => new RecentPartyList.JSON_List
            {
                id = (int)win.record.At,
                achieved = win.record.Achieved,
                created_at = TimeManager.FromUnixTime(win.record.At).ToString(TimeManager.ISO_8601_FORMAT, CultureInfo.InvariantCulture),
                detail = new() { my = new() { lv = win.other.Data.Now.lv, name = win.other.Data.Now.name, units = win.record.Crew }, help = win.record.Friend!, items = win.record.Items },
            })],
        };
    }

    /// <summary>A neighbour was last seen in the few quests that lie just below its level, in every other with somebody's help.</summary>
    [When(Moment.Neighbour)]
    public static void RememberVictories(Call call)
    {
        int level = call.Player.Data.Now.lv;
        var mastered = Tables.World.Quests.quests.Where(quest => quest.type is (int)QuestTypes.Story or (int)QuestTypes.Free && quest.lv <= level);
        PlayerState[] others = [.. call.Locals.Where(other => other.Id != call.Player.Id)];
        foreach (var (i, quest) in mastered.OrderByDescending(static quest => quest.lv).Take(4).Index())
            call.Player.Records.Add(new()
            {
                Quest = quest.iname, At = call.Now - (i + 1) * SecondsPerDay, Achieved = [1, Math.Min(i, 1), 1], Crew = [.. call.Player.Units.All],
                Friend = i % 2 == 0 ? Supports.Offer(call, others[(call.Player.Id + i) % others.Length], 0) : null,
            });

        // Each has brought down a third of the bosses.
        var bosses = Tables.World.Quests.quests.Where(static quest => quest.type is (int)QuestTypes.Raid or (int)QuestTypes.WorldRaid or (int)QuestTypes.GuildRaid);
        foreach (var (i, quest) in bosses.Index().Where(boss => (call.Player.Id + boss.Index) % 3 == 0))
            call.Player.Records.Add(new() { Quest = quest.iname, At = call.Now - (i + 1) * SecondsPerDay, Achieved = [], Crew = [.. call.Player.Units.All] });
    }

    /// <summary>A seasoned player has timed the story, but for its ranked quests, and mastered the first elite quests and an event.</summary>
    [When(Moment.Seasoned)]
    public static void MasterQuests(Call call)
    {
        const int Seconds = 45, AllStars = 0b111;
        foreach (var quest in Tables.World.Quests.quests.Where(static quest => quest.type == (int)QuestTypes.Free).Take(4))
            call.Player.Quests.Add(new() { i = quest.iname, t = (int)QuestStates.Cleared, m = AllStars, d = new() });
        foreach (var quest in Tables.World.Quests.quests.Where(static quest => quest is { area: "AR_GN_LUNCH", mode: 0 }))
            call.Player.Quests.Add(new() { i = quest.iname, t = (int)QuestStates.Cleared, m = AllStars, d = new() });
        foreach (var progress in call.Player.Quests.All.Where(static progress => progress.m == AllStars && !Array.Exists(Tables.World.Quests.rankingQuests, row => row.iname == progress.i)))
            progress.b = Seconds;
    }
}
