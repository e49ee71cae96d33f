/*
 * Formats sizes, digits and identifiers, reads colours from text and names the platform. The
 * methods don't depend on each other; the one thing they share with callers is a single
 * StringBuilder, handed out by GetStringBuilder.
 */
using System.Globalization;
using System.Text;

namespace VIDA;

/// <summary>Small texts and what is read from them.</summary>
public static partial class GameUtility
{
    public const string TIME_SPLIT_SEPARATOR = ":";

    /// <summary>
    /// StringBuilder isn't thread-safe, so this one must not be used from several threads at once.
    /// </summary>
    private static readonly StringBuilder mSB = new(128);

    /// <summary>One builder for all, emptied: be done with it before anybody else takes it.</summary>
    public static StringBuilder GetStringBuilder() => mSB.Clear();

    public static string ByteSizeToString(long byteSize, bool forceMB, bool ceiling = true)
    {
        // The first matching arm wins, so forceMB overrides the size. Otherwise 1536 falls under
        // KB.
        var (unit, name) = byteSize switch
        {
            _ when forceMB => (1 << 20, "MB"),
            < 1 << 10 => (1, "B"),
            < 1 << 20 => (1 << 10, "KB"),
            < 1 << 30 => (1 << 20, "MB"),
            _ => (1 << 30, "GB"),
        };
        double value = (double)byteSize / unit;
        // 1536 bytes become 2KB with the ceiling and 1.5KB without. With forceMB and the ceiling
        // even one byte shows as 1MB.
        value = ceiling ? Math.Ceiling(value) : Math.Round(value, 2, MidpointRounding.AwayFromZero);
        return value.ToString(CultureSetting) + name;
    }

    /// <summary>Digits as wide as Japanese letters.</summary>
    public static string HalfNum2FullNum(string text) =>
        string.Create(text.Length, text, static (wide, from) =>
        {
            // Shifts a digit by its distance from '0', so '5' becomes '５'. Other characters are
            // copied, and the length never changes.
            for (int i = 0; i < from.Length; i++) wide[i] = char.IsAsciiDigit(from[i]) ? (char)(from[i] - '0' + '０') : from[i];
        });

    /// <summary>Reads "red,green,blue" with or without alpha; transparent black if it is neither.</summary>
    public static Color32 ParseColor(string text)
    {
        var parts = text.Split(',');
        if (parts.Length < 3) return default;
        // Alpha starts at 255, so a text with three parts is opaque.
        Span<byte> channels = [0, 0, 0, 255];
        for (int i = 0; i < Math.Min(parts.Length, 4); i++)
        {
            // One unreadable part voids the whole colour; spaces around a number are accepted.
            // Parts after the fourth are ignored.
            if (!int.TryParse(parts[i], CultureInfo.InvariantCulture, out int value)) return default;
            // Expects 0 to 255, as the cast doesn't clamp.
            channels[i] = (byte)value;
        }
        return new(channels[0], channels[1], channels[2], channels[3]);
    }

    /// <summary>A random identifier in the usual groups. Not for secrets.</summary>
    public static string CreateUUID()
    {
        string digits = Random.Shared.GetHexString(32, lowercase: true);
        char variant = "89ab"[Random.Shared.Next(4)];
        // Digits 12 and 16 are left out for the version 4 and the variant, which keeps the groups
        // at 8, 4, 4, 4 and 12.
        return $"{digits[..8]}-{digits[8..12]}-4{digits[13..16]}-{variant}{digits[17..20]}-{digits[20..]}";
    }

    public static DateTime UnixtimeToLocalTime(long unixtime) => TimeManager.FromUnixTime(unixtime);

    public static string CalcResourceSizeSum(Type type) => "not available";

    /// <summary>
    /// Throws on any platform not listed, so a new one needs its own arm.
    /// </summary>
    public static string GetPlatformID() => Application.Platform switch
    {
        RunPlatform.Windows => "win",
        RunPlatform.Iphone => "ios",
        RunPlatform.Android => "android",
        var other => throw new NotSupportedException($"Unknown Platform:{other}"),
    };

    public enum eTimeSplit
    {
        Hour = 0,
        Min = 1,
        MAX = 2,
    }
}
