using Engine;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Presents for coming. The first visit of a day brings one from a counted table and one from the month's.</summary>
internal static class Presents
{
    private const string Welcome = "WELCOME", Daily = "DAILY", Festival = "FESTIVAL";
    private const int FirstOfToday = 1 << 5, FestivalFrom = 20, OfTheMonth = 10;

    private static readonly Lazy<List<Dictionary<string, object>>> Files =
        new(static () => LoginBonusTables.ReadFiles(static path => Resources.Load<TextAsset>(path)?.Text));

    [When(Moment.NewDay)]
    public static void Give(Call call)
    {
        var notes = call.Player.Visits.Change();
        if (notes.Month != MonthOf(call)) (notes.Month, notes.DaysOfMonth, notes.Recovered, notes.Festive) = (MonthOf(call), [], 0, 0);
        notes.Days++;
        notes.Untold = true;
        var counted = Counted(notes.Days);
        GiveDay(call, counted.type, counted.count);
        if (IsFestive(call) && notes.Festive < Table(Festival).bonuses.Length) // a clock that was put back has days come twice
        {
            GiveDay(call, Festival, ++notes.Festive);
            if (notes.Festive == 1) GiveOfTheMonth(call);
        }
        GiveDayOfMonth(call, call.Date.Day);
    }

    [When(Moment.Seasoned)]
    public static void GoneThroughWelcome(Call call)
    {
        var notes = call.Player.Visits.Change();
        (notes.Days, notes.Untold) = (Table(Welcome).bonuses.Length + 2, false);
    }

    /// <summary>Where the tables stand, for a sign-in. On the first of a day, home opens the first of them.</summary>
    public static Json_Notify Tell(Call call)
    {
        var notes = call.Player.Visits.Now;
        if (notes.Month != MonthOf(call)) return new Json_Notify(); // a game saved today, before there were presents
        var notice = new Json_Notify { logbotables = [Counted(notes.Days), Month(call)] };
        if (Members.Is(call)) notice.activePremiumBonus = Members.Calendar(call);
        if (!notes.Untold) return notice;
        notice.bonus = FirstOfToday;
        if (IsFestive(call) && notes.Festive > 0)
        {
            var days = Table(Festival).bonuses;
            int later = FestivalFrom + days.Length - 1 - call.Date.Day; // whoever comes late can't have them all
            (notice.bonus, notice.logbonus) = (FirstOfToday | notes.Festive, [.. days.Take(notes.Festive + later)]);
            notice.logbotables[0].type = "QUIET_" + notice.logbotables[0].type; // it waits behind its door
            int lastday = IsFestive(call, inDays: 1) ? 0 : 1;
            notice.logbotables = [new() { type = Festival, count = notes.Festive, lastday = lastday }, .. notice.logbotables];
        }
        call.Player.Visits.Change().Untold = false;
        return notice;
    }

    [Answers("loginbonus/monthly/recover")]
    public static object Recover(Call call)
    {
        Login.CheckDay(call); // after midnight today isn't a missed day: its present comes with the sign-in
        var notes = call.Player.Visits.Change();
        long day = call.Number("day");
        Call.Check(notes.Month == MonthOf(call) && call.Text("iname") == NameOfMonth(call) && day >= 1, EErrCode.MonthlyLoginBonus_OutOfPeriod);
        Call.Check(day <= call.Date.Day, EErrCode.MonthlyLoginBonus_CanNotRecoverFuture);
        Call.Check(!notes.DaysOfMonth.Contains((int)day), EErrCode.MonthlyLoginBonus_AlreadyReceived);
        Call.Check(Month(call).remain_recover > 0, EErrCode.MonthlyLoginBonus_RemainRecoverShort);
        notes.Recovered++;
        notes.DaysOfMonth = [.. notes.DaysOfMonth, (int)day];
        // The answer has no place for belongings.
        call.Post("MISSED_DAY", dated: false, GiftsOf(call, (int)day));
        return new ReqMonthlyRecover.Response { notify = new Json_Notify_Monthly { tables = [Month(call)] } };
    }

    // The festival is as long as its table, in each month.
    private static bool IsFestive(Call call, int inDays = 0) =>
        call.Date.Day + inDays >= FestivalFrom && call.Date.Day + inDays < FestivalFrom + Table(Festival).bonuses.Length;

    private static void GiveDay(Call call, string table, int count)
    {
        var day = Table(table).bonuses[count - 1];
        call.Grant(new Json_Gift { iname = day.iname, num = day.num, coin = day.coin });
    }

    /// <summary>What is made for this festival, and goes by with the month.</summary>
    private static void GiveOfTheMonth(Call call)
    {
        foreach (var item in Tables.World.Master.Item.Where(item => item.begin_at is not null && Store.IsNow(call, item.begin_at, item.end_at)))
            call.Post("FESTIVAL", dated: false, new Json_Gift { iname = item.iname, num = OfTheMonth });
    }

    private static void GiveDayOfMonth(Call call, int day)
    {
        var notes = call.Player.Visits.Change();
        if (notes.DaysOfMonth.Contains(day)) return; // it was made up before the sign-in, or the clock was put back
        notes.DaysOfMonth = [.. notes.DaysOfMonth, day];
        foreach (var gift in GiftsOf(call, day)) call.Grant(gift);
    }

    private static Json_Gift[] GiftsOf(Call call, int day) => GiftsOf(NameOfMonth(call), day);

    /// <summary>Nothing beyond the table's end.</summary>
    public static Json_Gift[] GiftsOf(string table, int day)
    {
        if (Table(table).premium_bonuses.ElementAtOrDefault(day - 1) is not { } present) return [];
        Json_Gift[] things = [.. present.item.Select(static line => new Json_Gift { iname = line.iname, num = line.num })];
        return present is { coin: 0, gold: 0 } ? things : [.. things, new() { coin = present.coin, gold = present.gold }];
    }

    /// <summary>The welcome comes once; after it the daily table goes round.</summary>
    private static Json_LoginBonusTable Counted(int days)
    {
        int welcome = Table(Welcome).bonuses.Length;
        return days <= welcome
            ? new() { type = Welcome, count = days, lastday = days == welcome ? 1 : 0 }
            : new() { type = Daily, count = (days - welcome - 1) % Table(Daily).bonuses.Length + 1 };
    }

    private static Json_LoginBonusTable Month(Call call)
    {
        var notes = call.Player.Visits.Now;
        int left = Table(NameOfMonth(call)).max_recover - notes.Recovered;
        return new() { type = NameOfMonth(call), count = notes.DaysOfMonth.Length, login_days = notes.DaysOfMonth, remain_recover = left };
    }

    private static int MonthOf(Call call) => call.Date.Year * 12 + call.Date.Month;

    private static string NameOfMonth(Call call) => $"MONTH_{call.Date.Month}";

    private static Json_LoginBonusTable Table(string type) =>
        LoginBonusTables.Describe(Files.Value, type) ?? throw new InvalidDataException($"There is no table of presents {type}.");
}
