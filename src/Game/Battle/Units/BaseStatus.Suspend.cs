using System.Globalization;
using System.Text.Json;

namespace VIDA;

// The one-line text in which a status is kept in saved battles and sent to other players.
public partial class BaseStatus
{
    public const char SUSPEND_DATA_SEPARATOR = ',';
    public const char SUSPEND_PAIR_SEPARATOR = '=';
    public const char SUSPEND_STATUS_SEPARATOR = '|';

    private static readonly JsonSerializerOptions TagListFormat = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public enum eSuspendParam { Param, ElementAssist, ElementResist, EnchantAssist, EnchantResist, Bonus, Tokkou, Tokubou, MAX }

    public enum eSuspendPair { Key, Val, MAX }

    public string ToSuspendString() => string.Join(
        SUSPEND_STATUS_SEPARATOR,
        param.ToSuspendString(),
        element_assist.ToSuspendString(),
        element_resist.ToSuspendString(),
        enchant_assist.ToSuspendString(),
        enchant_resist.ToSuspendString(),
        bonus.ToSuspendString(),
        JsonSerializer.Serialize(tokkou, TagListFormat),
        JsonSerializer.Serialize(tokubou, TagListFormat));

    /// <summary>Reads as much as it can; false when some section was not understood.</summary>
    public bool FromSuspendString(string? text)
    {
        Clear();
        if (string.IsNullOrEmpty(text)) return true;
        var sections = text.Split(SUSPEND_STATUS_SEPARATOR);
        if (sections.Length != (int)eSuspendParam.MAX) return false;

        var read = param.FromSuspendString(sections[(int)eSuspendParam.Param]);
        read &= element_assist.FromSuspendString(sections[(int)eSuspendParam.ElementAssist]);
        read &= element_resist.FromSuspendString(sections[(int)eSuspendParam.ElementResist]);
        read &= enchant_assist.FromSuspendString(sections[(int)eSuspendParam.EnchantAssist]);
        read &= enchant_resist.FromSuspendString(sections[(int)eSuspendParam.EnchantResist]);
        read &= bonus.FromSuspendString(sections[(int)eSuspendParam.Bonus]);
        var attack = CreateTokkouParamFromJson(sections[(int)eSuspendParam.Tokkou]);
        var defence = CreateTokkouParamFromJson(sections[(int)eSuspendParam.Tokubou]);
        tokkou = attack ?? tokkou;
        tokubou = defence ?? tokubou;
        return read && attack != null && defence != null;
    }

    /// <summary>The values that are not 0, each as index, "=" and value.</summary>
    public static string ConvertSuspendStringFromArray(short[] values) => string.Join(
        SUSPEND_DATA_SEPARATOR,
        values.Index().Where(v => v.Item != 0).Select(v => Pair(v.Index.ToString(CultureInfo.InvariantCulture), v.Item)));

    /// <summary>Skips what it does not understand; false only without an array.</summary>
    public static bool ConvertArrayFromSuspendString(short[]? values, string? text)
    {
        if (values == null) return false;
        Array.Clear(values);
        if (string.IsNullOrEmpty(text)) return true;
        foreach (var piece in text.Split(SUSPEND_DATA_SEPARATOR))
        {
            var pair = piece.Split(SUSPEND_PAIR_SEPARATOR);
            if (pair.Length == (int)eSuspendPair.MAX
                && ReadNumber(pair[(int)eSuspendPair.Key], out var index)
                && ReadNumber(pair[(int)eSuspendPair.Val], out var value)
                && (uint)index < (uint)values.Length)
                values[index] = (short)value;
        }
        return true;
    }

    public static TokkouParam? CreateTokkouParamFromJson(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        try
        {
            var list = JsonSerializer.Deserialize<TokkouParam>(text, TagListFormat);
            return list?.values == null ? null : list;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    internal static string Pair(string key, int value) => key + SUSPEND_PAIR_SEPARATOR + value.ToString(CultureInfo.InvariantCulture);

    internal static bool ReadNumber(string text, out int value) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);
}
