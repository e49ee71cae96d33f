/*
 * Looks up a key and gives its value as the wanted type, first by a plain type test, then by
 * conversion. Failures return false with a default value and a log line instead of throwing.
 */
using System.ComponentModel;
using System.Globalization;
using VIDA;

namespace JsonUtlity;

/// <summary>Typed look-ups in plain JSON objects. What is missing or of another kind is told to the log.</summary>
public static class JsonObjectExtentioon
{
    /// <param name="isRestrict">The log line counts as an error.</param>
    public static bool TryGetValueAndCast<T>(this IDictionary<string, object?> json, string key, out T? val, bool isRestrict = false)
    {
        val = default;
        if (!json.TryGetValue(key, out object? found))
        {
            OutputDebugLog("キー [" + key + "] が見つかりません。", isRestrict);
            return false;
        }
        // Null never matches here, whatever T is, and goes on to the conversion.
        if (found is T same)
        {
            val = same;
            return true;
        }
        try
        {
            if (found is IConvertible or null && TypeDescriptor.GetConverter(typeof(T)).CanConvertFrom(typeof(string)))
            {
                // A null becomes an empty string if a string is wanted. The invariant culture
                // makes "1.5" read as 1.5 on each device, and "300" for a byte overflows and ends
                // in the log line below.
                object? converted = typeof(T) == typeof(string) && found is null ? "" : Convert.ChangeType(found, typeof(T), CultureInfo.InvariantCulture);
                if (converted is not null)
                {
                    val = (T)converted;
                    return true;
                }
            }
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            // Told below.
        }
        OutputDebugLog("値 [" + found + "] は" + found?.GetType().Name + "です。" + typeof(T).Name + "にキャストできません。", isRestrict);
        return false;
    }

    public static void OutputDebugLog(string msg, bool isRestrict)
    {
        if (isRestrict) DebugUtility.LogError(msg);
        else DebugUtility.Log(msg);
    }
}
