/*
 * Works out parts of whole numbers, where 100 percent is the whole.
 */
namespace VIDA;

// Percentages of whole numbers. Each operation rounds in its own fixed way.
public static partial class GameUtility
{
    /// <summary>
    /// Needs a fraction for the ceiling, hence double: 50 percent of 5 is 2.5 and gives 3.
    /// </summary>
    public static int CalcRateRoundUp(long value, long percent) => (int)Math.Ceiling((double)value * 100 * percent / 10000);

    /// <summary>
    /// Integer division drops the fraction: 50 percent of 5 gives 2.
    /// </summary>
    public static int CalcRateRoundDown(long value, long percent) => (int)(value * percent * 100 / 10000);

    public static int CalcAddRateRoundUp(long value, long addPercent) => (int)(value + value * addPercent * 100 / 10000);

    public static int CalcAddRateRoundDown(long value, long addPercent) => (int)(value * (addPercent + 100) * 100 / 10000);

    /// <summary>
    /// The fraction is dropped from the part taken away: 5 less 50 percent is 5 - 2 = 3, against 2
    /// below.
    /// </summary>
    public static int CalcSubRateRoundUp(long value, long subPercent) => (int)(value - value * subPercent * 100 / 10000);

    public static int CalcSubRateRoundDown(long value, long subPercent) => (int)(value * (100 - subPercent) * 100 / 10000);
}
