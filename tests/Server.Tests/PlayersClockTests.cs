using System.Text.RegularExpressions;
using Server.Players;
using zq5;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The game's day is the player's day, wherever the computer stands, and whatever becomes of its clock between two games.</summary>
public partial class PlayersClockTests : ClientTest
{
    private const string Meadow = "AD_MEADOW", Visit = "MS_DAILY_LOGIN", Victory = "MS_DAILY_FIRST";
    private const Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod Json = default;

    public PlayersClockTests()
    {
        Mode = EConnectMode.Online;
        foreach (var (reminder, _, _) in LocalNotification.Pending.ToArray()) LocalNotification.CancelNotificationsWithCategory(reminder.category);
    }

    protected override bool IsSeasoned => true;

    private static int Today => TimeManager.ServerTime.ToYMD();

    [Theory]
    [InlineData("Europe/Berlin", 1)]
    [InlineData("Europe/Berlin", 7)]
    [InlineData("Asia/Tokyo", 1)]
    [InlineData("Asia/Kolkata", 1)]
    [InlineData("America/Los_Angeles", 1)]
    [InlineData("America/Los_Angeles", 7)]
    [InlineData("America/Lima", 1)]
    public void What_the_game_says_of_hours_is_true_by_the_players_clock(string zone, int month)
    {
        using var there = new Zone(zone);
        foreach (int _ in (int[])[0, 1]) Calendar.Ahead += new DateTime(2027, month, 13, 20, 50, 0) - TimeManager.DeviceTime; // summer time may begin on the way
        Lead = ServerOptions.LeadOf(Calendar);
        Restart();
        SignIn();
        Assert.Equal(TimeManager.DeviceTime, TimeManager.ServerTime, TimeSpan.FromSeconds(5));
        Assert.NotEqual(RaidManager.RaidScheduleType.CloseSchedule, GameManager.Instance.MasterParam.GetRaidScheduleStatus());
        Assert.All(Read<JSON_EventBoardParamResponse>(Ask("event/board")).event_board!, static notice => Assert.True(notice!.start_date <= TimeManager.FromDateTime(TimeManager.ServerTime)));

        var party = TimeSpan.FromMinutes(30);
        MyLocalNotification.SetAdventureQuest("They are back.", TimeManager.ServerTime + party, Meadow);
        MyLocalNotification.SetGuildTraining("They are hungry.", TimeManager.ServerTime + party, 0);
        Assert.All(LocalNotification.Pending, reminder => Assert.Equal((Calendar.GetUtcNow() + party).UtcDateTime, reminder.At, TimeSpan.FromSeconds(5)));

        Assert.True(MyLocalNotification.Setup(null));
        GameLoop.Pause(true);
        var meals = LocalNotification.Pending.Where(static reminder => reminder.What.category.StartsWith("MS_MEAL")).OrderBy(static reminder => reminder.At).ToList();
        Assert.Equal([12, 18], meals.Select(static meal => meal.At.ToLocalTime().Hour));
        foreach (var (meal, at, _) in meals)
        {
            Calendar.Ahead += at - Calendar.GetUtcNow().UtcDateTime + TimeSpan.FromMinutes(1);
            Ask("login");
            Assert.Equal(EErrCode.Success, Claim(meal.category));
        }
    }

    /// <summary>Hours by which the game's clock was ahead before and is now, and what it showed when the game was closed.</summary>
    public static TheoryData<double, double, int> Moves => new()
    {
        { 0, 9, 20 }, { 0, 17, 3 }, { 0, 17, 23 }, { 0, 13.5, 12 }, { 0, -2, 1 }, // since an earlier version kept the same hours everywhere
        { 9, 10, 23 }, { 10, 9, 0 }, // summer time
        { 17, 0, 10 }, { 17, 0, 22 }, { 0, 17, 10 }, { 22, -3, 12 }, // journeys
    };

    [Theory]
    [MemberData(nameof(Moves))]
    public void Nothing_is_lost_or_takes_longer_when_the_clock_moves(double before, double after, int hour)
    {
        Lead = TimeSpan.FromHours(before);
        Calendar.Now = new DateTime(2027, 1, 13, hour, 20, 0) - Lead;
        Restart();
        SignIn();
        for (int day = 0; day < 2; day++)
        {
            Calendar.Ahead += TimeSpan.FromDays(1);
            Ask("login");
        }
        Assert.Equal(3, Row());
        Claim(Visit);
        Ask("trophy/exec", $"'trophyprogs':[{{'iname':'{Victory}','pts':[1],'ymd':{Today}}}]");
        OutcomeOf(new ReqAdventureParty(Meadow, [.. GameManager.Instance.Player.Units!.Take(4).Select(static unit => unit.UniqueID)], 0, null!, Json));
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqAdventureReq(Meadow, null!, Json)));
        long[] letters = Letters();
        var (today, energy) = (Today, Read(Ask("login")).player.stamina.pt);

        Lead = TimeSpan.FromHours(after);
        Restart();

        var back = Read(Ask("login"));
        Assert.InRange(back.player.stamina.pt, energy, energy + 1);
        Assert.Subset(Letters().ToHashSet(), letters.ToHashSet());
        Assert.Equal(EErrCode.Adventure_NotFix, Fetch());
        Calendar.Ahead += TimeSpan.FromMinutes(31);
        Assert.Equal(EErrCode.Success, Fetch());
        if (Today <= today)
        {
            Assert.Equal(EErrCode.TrophyRewarded, Claim(Visit));
            Assert.Equal(EErrCode.Success, Claim(Victory));
        }
        for (int day = 0, row = Row(); day < 3; day++)
        {
            Calendar.Ahead += TimeSpan.FromDays(1);
            Ask("login");
            Assert.InRange(Row(), row, row + 1);
            row = Row();
        }
        Assert.InRange(Row(), 5, 7);
    }

    /// <summary>
    /// Moments that stay where they are when the clock moves, since they lie at the end of a day, a week or a month, or tell only when something was.
    /// Whoever stores a moment either adds it here or has its section name it.
    /// </summary>
    private static readonly string[] Staying =
    [
        "_guild_raid_reports.posted_at", "_guild_raids.At", "_guild_raids.SharedAt", "_guild_wars.At", "_guild_wars.ScoredAt", "_kiln.drop_at", "_lapsed.Until", "_market.CoinsUntil",
        "_orders.At", "_outings.FreeArchiveAt", "_raid.created_at", "_records.At", "_shops.Since", "_won.start_at", "_won.start_time", "player.expired_at",
    ];

    [Fact]
    public void Every_stored_moment_moves_with_the_clock_or_is_known_to_stay()
    {
        var staying = from holdings in (Holdings[])[new Commons(), new PlayerState(1)]
                      from section in holdings.Sections.Values
                      from name in NumbersIn(section.AnswerType, []).Distinct()
                      where SoundsLikeAMoment().IsMatch(name) && !section.Moments.Contains(name)
                      select $"{section.Name}.{name}";
        Assert.Equal(Staying, staying.Order(StringComparer.Ordinal));
    }

    [GeneratedRegex("(?<!rewarded_)(At|at|Until|Since|_time)$|^time_")]
    private static partial Regex SoundsLikeAMoment();

    private static IEnumerable<string> NumbersIn(Type type, Type[] around)
    {
        if (type.IsArray) return NumbersIn(type.GetElementType()!, around);
        if (type.IsGenericType) return type.GetGenericArguments().SelectMany(part => NumbersIn(part, around));
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || around.Contains(type)) return [];
        var parts = type.GetFields().Where(static field => !field.IsStatic).Select(static field => (field.Name, field.FieldType))
            .Concat(type.GetProperties().Where(_ => type.Namespace != nameof(VIDA)).Select(static property => (property.Name, property.PropertyType)));
        return parts.SelectMany(part => part.Item2 == typeof(long) || part.Item2 == typeof(int) ? [part.Name] : NumbersIn(part.Item2, [.. around, type]));
    }

    private int Row()
    {
        Ask("trophy/exec", $"'trophyprogs':[{{'iname':'MS_ME_STREAK','pts':[9],'ymd':{Today}}}]");
        return Read<JSON_TrophyResponse>(Ask("trophy")).trophyprogs.Single(static kept => kept.iname == "MS_ME_STREAK").pts[0];
    }

    private long[] Letters() =>
        [.. Read<Json_MailPage>(Ask("mail", $"'page':{FlowNode_ReqAllMail.Everything},'isPeriod':1,'isRead':0")).mails.list.Select(static mail => mail.mid)];

    private EErrCode Fetch() => OutcomeOf(new ReqAdventureEnd(Meadow, null!, Json));

    private EErrCode Claim(string mission) => OutcomeOf("trophy/reward", $"'trophyprogs':[{{'iname':'{mission}','pts':[1],'ymd':{Today},'rewarded_at':{Today}}}]");
}
