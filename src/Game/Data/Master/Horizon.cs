namespace VIDA;

/// <summary>
/// The tables know all seasons until the world ends. A running game needs those that have been, for what they still owe, and those of the next years.
/// The others would only take time and memory. So the usual files end after some years, those in "Later" are read from then on, and what is too
/// far away is left out as soon as they have been read.
/// </summary>
public static class Horizon
{
    /// <summary>Where the usual files end.</summary>
    public const int LastUsualYear = 2035;

    private const int FirstYear = 2026, YearsAhead = 3;

    private static int LastYear => Math.Max(TimeManager.Device.GetUtcNow().Year, FirstYear) + YearsAhead;

    /// <summary>Which file holds these tables today.</summary>
    public static string FileOf(string tables) => LastYear <= LastUsualYear ? tables : tables.Replace("Data/", "Data/Later/", StringComparison.Ordinal);

    public static void Limit(JSON_MasterParam all) => Limit(all, LastYear);

    public static void Limit(Json_QuestList all) => Limit(all, LastYear);

    public static void Limit(JSON_MasterParam all, int lastYear)
    {
        string end = EndOf(lastYear);
        Cut(ref all.Item, item => IsNear(item.begin_at, end));
        Cut(ref all.FriendPresentItem, present => IsNear(present.begin_at, end));
        Cut(ref all.Genesis, year => IsNear(year.begin_at, end));
        Cut(ref all.RaidPeriod, hunt => IsNear(hunt.begin_at, end));
        int last = all.RaidPeriod is [.., var hunt] ? hunt.id : 0;
        Cut(ref all.RaidPeriodTime, hours => hours.period_id <= last);
        Cut(ref all.RaidArea, area => area.period_id <= last);
        Cut(ref all.RaidBoss, boss => boss.period_id <= last);
    }

    public static void Limit(Json_QuestList all, int lastYear)
    {
        string end = EndOf(lastYear);
        Cut(ref all.CampaignParents, day => IsNear(day.begin_at, end));
        Cut(ref all.AdventureCampaign, days => IsNear(days.begin_at, end));
        Cut(ref all.questLobbyNews, news => IsNear(news.begin_at, end));
        Cut(ref all.DragonGod, year => IsNear(year.begin_at, end));
        Cut(ref all.WorldRaid, week => IsNear(week.event_day, end));
        Cut(ref all.GvGPeriod, war => IsNear(war.begin_at, end));
        Cut(ref all.DuelSeason, season => IsNear(season.begin_at, end));
        Cut(ref all.versusenabletime, season => IsNear(season.begin_at, end));
        Cut(ref all.versusschedule, season => IsNear(season.begin_at, end));
        Cut(ref all.versuscoincamp, days => IsNear(days.begin_at, end));
        Cut(ref all.versusstreakwinschedule, season => IsNear(season.begin_at, end));

        Cut(ref all.rankingQuestSchedule, month => IsNear(month.begin_at, end));
        int last = all.rankingQuestSchedule is [.., var month] ? month.id : 0;
        Cut(ref all.rankingQuests, quest => quest.schedule_id <= last);

        Cut(ref all.GuildRaidPeriod, raid => IsNear(raid.begin_at, end));
        int lastRaid = all.GuildRaidPeriod is [.., var raid] ? raid.id : 0;
        Cut(ref all.GuildRaidCoolDays, days => days.period_id <= lastRaid);
        Cut(ref all.GuildRaidBoss, boss => boss.period_id <= lastRaid);

        Cut(ref all.VersusRank, season => IsNear(season.begin_at, end));
        int lastRanked = all.VersusRank is [.., var ranked] ? ranked.id : 0;
        Cut(ref all.VersusRankClass, rank => rank.schedule_id <= lastRanked);
        Cut(ref all.VersusRankRankingReward, place => place.schedule_id <= lastRanked);
        Cut(ref all.VersusRankMissionSchedule, mission => mission.schedule_id <= lastRanked);
    }

    // Dates are written so that their texts are in order, too.
    private static string EndOf(int year) => $"{year}-12-31 23:59:59";

    private static bool IsNear(string? begin, string end) => string.CompareOrdinal(begin, end) <= 0;

    private static void Cut<T>(ref T[] rows, Predicate<T> isNear)
    {
        if (rows is not null) rows = Array.FindAll(rows, isNear);
    }
}
