using System.Globalization;
using System.Text.Json;
using Content.Tables;

namespace Content.Mail;

/// <summary>The files about presents and letters, which the client and the server both read.</summary>
internal static class PostTables
{
    private const string Coins = "coins", Gold = "gold";
    private const int LeapYear = 2028, MostRecoveries = 3;

    private static readonly string[] Hosts = ["UN_V2_SUZU", "UN_V2_WICK", "UN_V2_HARKEN"];

    [File("Data/CountupBonusTable.json")]
    private static string Counted()
    {
        var file = new Dictionary<string, object> { ["WELCOME~prefab"] = "Weeks", ["DAILY~prefab"] = "Week", ["FESTIVAL~prefab"] = "Festival" };
        foreach (var (i, unit) in Hosts.Index()) file[$"WELCOME~units~{i}"] = unit;
        foreach (string table in (string[])["WELCOME", "DAILY", "FESTIVAL"])
        {
            foreach (var (i, (iname, num)) in Days(table).Index())
            {
                string day = $"{table}~table~{i + 1}";
                if (iname == Coins) file[day + "~coin~num"] = num;
                else (file[day + "~item~iname"], file[day + "~item~num"]) = (iname, num);
            }
        }
        // The same without windows of their own, for mornings that open another one.
        foreach (var (line, value) in file.Where(static known => !known.Key.EndsWith("~prefab", StringComparison.Ordinal)).ToArray()) file["QUIET_" + line] = value;
        return JsonSerializer.Serialize(file);
    }

    [File("Data/MonthlyBonusTable.json")]
    private static string Months()
    {
        var file = new Dictionary<string, object>();
        for (int month = 1; month <= 12; month++)
        {
            string table = $"MONTH_{month}";
            file[table + "~type"] = "Monthly"; // without a window of its own, it waits behind its door
            (file[table + "~recover"], file[table + "~begin"]) = (MostRecoveries, $"{LeapYear}/{month:00}/01 00:00:00");
            Describe(file, table, Days("MONTH").Take(DateTime.DaysInMonth(LeapYear, month)));
        }
        return JsonSerializer.Serialize(file);
    }

    [File("Data/PremiumLoginBonus.json")]
    private static string Members()
    {
        var file = new Dictionary<string, object> { ["MEMBERS~type"] = "Premium" };
        Describe(file, "MEMBERS", Days("MEMBERS"));
        return JsonSerializer.Serialize(file);
    }

    private static void Describe(Dictionary<string, object> file, string table, IEnumerable<(string Iname, int Num)> days)
    {
        foreach (var (i, (iname, num)) in days.Index())
        {
            string day = $"{table}~table~{i + 1}";
            if (iname is Coins or Gold) file[day + (iname == Coins ? "~coin" : "~gold")] = num;
            else (file[day + "~item~1~iname"], file[day + "~item~1~num"]) = (iname, num);
        }
    }

    [File("Data/Letters.json")]
    private static string Letters() => Packing.Json(new Json_MessagePage
    {
        messages = [.. Sheet.Read("Letters").Rows.Select(static row =>
        {
            var words = new Json_Message.Message { title = row["title"], message = row["message"].Replace("<br>", "\n") };
            return new Json_Message
            {
                id = row.Int("id"),
                msg_en = words, msg_fr = words, msg_de = words, msg_es = words, // the reader's game has the translation
                gifts = [.. row.List("gifts").Select(Thing).Select(GiftOf)],
            };
        })],
    });

    [File("Data/Choices.json")]
    private static string Choices() => JsonSerializer.Serialize(Sheet.Read("Choices").Rows.ToDictionary(static row => row["iname"],
        static row => row.List("things").Select(Thing).Select(static (thing, i) => new { id = i + 1, iname = thing.Iname, num = thing.Num })));

    private static IEnumerable<(string Iname, int Num)> Days(string table) =>
        Sheet.Read("Presents").Rows.Where(row => row["table"] == table).SelectMany(static row => row.List("days")).Select(Thing);

    private static (string Iname, int Num) Thing(string text) =>
        text.Split('*') is [var iname, var num] ? (iname, int.Parse(num, CultureInfo.InvariantCulture)) : throw new InvalidDataException($"{text} lacks its number.");

    private static Json_Gift GiftOf((string Iname, int Num) thing) => thing.Iname switch
    {
        Coins => new() { coin = thing.Num },
        Gold => new() { gold = thing.Num },
        _ => new() { iname = thing.Iname, num = thing.Num },
    };
}
