namespace Content.Tables;

// How long the world goes on. Whatever comes again, from a guild's war to a postcard, does so until the same day. A running game keeps only the
// seasons up to some years from now in mind (VIDA.Horizon).
public sealed partial class World
{
    /// <summary>The last year that has seasons.</summary>
    public const int LastYear = 2065;

    private const int FirstYear = 2026, Years = LastYear - FirstYear + 1, Months = 12 * Years;

    private static readonly DateTime FirstDay = new(FirstYear, 1, 1), FirstMonday = new(FirstYear, 1, 5);

    private static IEnumerable<int> EachYear => Enumerable.Range(FirstYear, Years);

    /// <summary>How many seasons of so many days begin before the last year is over, if the first does on the first Monday.</summary>
    private static int SeasonsOf(int days) => (int)Math.Ceiling((FirstDay.AddYears(Years) - FirstMonday).TotalDays / days);

    /// <summary>The beginning of a month, counted from the first as 0.</summary>
    /// <param name="last">The end of that month, to the second.</param>
    private static string MonthOf(int month, int last = 0) => Stamp(FirstDay.AddMonths(month + last).AddSeconds(-last));

    /// <summary>The first days of each month, for news that are soon old.</summary>
    public static IEnumerable<(string Begin, string End)> FirstDays(int days) =>
        Enumerable.Range(0, Months).Select(month => (MonthOf(month), Stamp(FirstDay.AddMonths(month).AddDays(days))));
}
