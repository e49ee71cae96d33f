/*
 * Packs dates into six digits and back, writes colours as hex, and writes text table rows with one
 * entry a line.
 */
namespace VIDA;

public static partial class VIDA_Extensions
{
    /// <summary>A date of this century as six digits.</summary>
    public static int ToYMD(this DateTime date) => date.Year % 100 * 10000 + date.Month * 100 + date.Day;

    /// <summary>
    /// 240305 gives 24 + 2000, 3 and 5. The century isn't stored, so 1999 returns as 2099.
    /// </summary>
    public static DateTime FromYMD(this int ymd) => new(ymd / 10000 + 2000, ymd / 100 % 100, ymd % 100);

    public static string ToColorValue(this Color32 color) => $"#{color.R:X2}{color.G:X2}{color.B:X2}{color.A:X2}";

    /// <summary>Writes an entry of a text table.</summary>
    public static void WriteLocalizedEntry(this TextWriter writer, string localizedID, string? originString)
    {
        string text = string.IsNullOrEmpty(originString) ? " " : originString;
        // The platform's line break goes first; otherwise a "\r" would stay before "<br>" on
        // Windows.
        writer.WriteLine($"{localizedID}\t{text.Replace(Environment.NewLine, "<br>", StringComparison.Ordinal).Replace("\n", "<br>", StringComparison.Ordinal)}");
    }
}
