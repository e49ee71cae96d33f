using System.Text.Json.Serialization;
using Server.Calls;
using Server.Players;

namespace Server.Features;

[JsonConverter(typeof(JsonStringEnumConverter))]
internal enum ShopKind { Fixed, Guerrilla, Limited, Port, Bazaar, Event }

[JsonConverter(typeof(JsonStringEnumConverter))]
internal enum Restock { Hours, Day, Week, Month }

/// <summary>A shop as the tables "Shops" and "Stock" describe it.</summary>
internal sealed class Shop
{
    public string Name { get; init; } = "";
    public ShopKind Kind { get; init; }
    public Restock? Restock { get; init; }
    public string? Coin { get; init; }

    /// <summary>The feature that must be open to the player.</summary>
    public string? Needs { get; init; }
    public string? Banner { get; init; }
    public string? Title { get; init; }
    public Shelf[] Shelves { get; init; } = [];

    public static Shop[] All => Tables.World.Own<Shop>("Shops");

    public JSON_ShopParam Terms => Tables.World.Find<JSON_ShopParam>(Name)!;

    /// <summary>From when to when a turn of this length runs, in Unix seconds. Weeks begin on Monday.</summary>
    public static (long Start, long End) Turn(Restock length, DateTime now)
    {
        var (day, month) = (now.Date, new DateTime(now.Year, now.Month, 1));
        var monday = day.AddDays(-(((int)day.DayOfWeek + 6) % 7));
        var hours = new[] { -1, 0, 1 }.SelectMany(days => Tables.World.Master.Fix[0].shop_update_time.Select(hour => day.AddDays(days).AddHours(hour)));
        var (start, end) = length switch
        {
            Features.Restock.Hours => (hours.Last(time => time <= now), hours.First(time => time > now)),
            Features.Restock.Week => (monday, monday.AddDays(7)),
            Features.Restock.Month => (month, month.AddMonths(1)),
            _ => (day, day.AddDays(1)),
        };
        return (TimeManager.FromDateTime(start), TimeManager.FromDateTime(end));
    }

    /// <summary>How long its present goods last.</summary>
    public (long Start, long End) Period(Call call) => Restock is { } length ? Turn(length, call.Date)
        : call.Player.Data.Now.g_shop is { } surprise ? (surprise.time_start, surprise.time_end) : default;

    /// <summary>On lists each opening has a name of its own, so that a client with an old list is told.</summary>
    public string ListedName(Call call) => $"{Name}-{Period(call).Start}";

    /// <summary>The level that the player lacks for it, or 0.</summary>
    public int LevelLacking(Call call) => LevelLacking(call, Needs);

    private static int LevelLacking(Call call, string? feature) =>
        Tables.World.Find<JSON_UnlockParam>(feature) is { } gate && gate.lv > call.Player.Data.Now.lv ? gate.lv : 0;

    /// <summary>Those whose goods are of use to the player, each with its place.</summary>
    public IEnumerable<(int Index, Shelf Item)> ShelvesFor(Call call) => Shelves.Index().Where(shelf => LevelLacking(call, shelf.Item.Needs) == 0);

    public sealed class Shelf
    {
        public Goods[] Goods { get; init; } = [];
        public int Num { get; init; }
        public ESaleType Currency { get; init; }
        public int Limit { get; init; }
        public int Off { get; init; }
        public int Rise { get; init; }
        public bool IsDaily { get; init; }
        public bool IsTodays { get; init; }

        /// <summary>The feature without which its goods are of no use.</summary>
        public string? Needs { get; init; }
    }

    /// <param name="Holds">What is in it, if it is a set.</param>
    public sealed record Goods(string Iname, int Price, Json_Gift[]? Holds);
}
