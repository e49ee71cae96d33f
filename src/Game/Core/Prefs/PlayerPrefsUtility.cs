using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;

namespace VIDA;

/// <summary>
/// Typed access to the stored settings. An empty key is neither written nor read, an absent one reads as the caller's default,
/// and a write reaches the disk only when the caller asks for it.
/// </summary>
public static partial class PlayerPrefsUtility
{
    private const int MultiTowerSlots = 6;

    public static bool SetInt(string? key, int value, bool IsSave = false) => Set(key, value, Prefs.SetInt, IsSave);

    public static bool SetFloat(string? key, float value, bool IsSave = false) => Set(key, value, Prefs.SetFloat, IsSave);

    public static bool SetString(string? key, string? value, bool IsSave = false) => Set(key, value ?? "", Prefs.SetString, IsSave);

    /// <summary>Kept as decimal text, since the store knows no long numbers.</summary>
    public static bool SetLong(string? key, long value, bool IsSave = false) =>
        SetString(key, value.ToString(CultureInfo.InvariantCulture), IsSave);

    public static int GetInt(string? key, int default_value = 0) => HasKey(key) ? Prefs.GetInt(key!, default_value) : default_value;

    public static float GetFloat(string? key, float default_value = 0) => HasKey(key) ? Prefs.GetFloat(key!, default_value) : default_value;

    [return: NotNullIfNotNull(nameof(default_value))]
    public static string? GetString(string? key, string? default_value = "") =>
        HasKey(key) ? Prefs.GetString(key!, default_value!) : default_value;

    public static long GetLong(string? key, long default_value = 0)
    {
        if (!HasKey(key)) return default_value;
        return long.TryParse(Prefs.GetString(key!), NumberStyles.Integer, CultureInfo.InvariantCulture, out long value) ? value : 0;
    }

    /// <summary>A record that is kept as text. One that can't be read counts as absent, so that no screen stays shut because of it.</summary>
    public static T? GetRecord<T>(string? key) where T : class
    {
        if (GetString(key) is not { Length: > 0 } text) return null;
        try
        {
            return RecordJson.Read<T>(text);
        }
        catch (JsonException e)
        {
            DebugUtility.LogException(e);
            return null;
        }
    }

    public static bool HasKey([NotNullWhen(true)] string? key) => !string.IsNullOrEmpty(key) && Prefs.Has(key);

    public static void DeleteKey(string? key)
    {
        if (!HasKey(key)) return;
        long start = Stopwatch.GetTimestamp();
        Prefs.Delete(key);
        LogTime("PlayerPrefs.DeleteKey:" + key, start);
    }

    public static void DeleteAll()
    {
        long start = Stopwatch.GetTimestamp();
        Prefs.DeleteAll();
        LogTime("PlayerPrefs.DeleteAll", start);
    }

    public static void Save() => Prefs.Save();

    /// <summary>Puts the places of the multi-tower room back in order.</summary>
    public static void ResetMultiTowerPlacement()
    {
        for (int i = 0; i < MultiTowerSlots; i++) SetInt(MULTITW_ID_KEY + i, i);
        Save();
    }

    public static void SetUnlockLevelAnimationPlayed(UnlockTargets target) =>
        SetLong(UNLOCK_LEVEL_ANIMATION_PLAYED, GetLong(UNLOCK_LEVEL_ANIMATION_PLAYED) | (long)target);

    public static bool GetIsUnlockLevelAnimationPlayed(UnlockTargets target) =>
        (GetLong(UNLOCK_LEVEL_ANIMATION_PLAYED) & (long)target) != 0;

    /// <summary>Where the presets of a kind of party screen are kept.</summary>
    public static string GetTeamKey(int index) =>
        PARTY_TEAM_PREFIX + ((PartyWindow2.EditPartyTypes)index).ToString().ToUpperInvariant();

    private static bool Set<T>(string? key, T value, Action<string, T> store, bool save)
    {
        if (string.IsNullOrEmpty(key)) return false;
        store(key, value);
        if (save) Save();
        return true;
    }

    private static void LogTime(string what, long start)
    {
        var elapsed = Stopwatch.GetElapsedTime(start);
        DebugUtility.Log(what);
        DebugUtility.Log($"DeleteKey Time:{elapsed}");
        DebugUtility.Log($"DeleteKey Time:{(long)elapsed.TotalMilliseconds}(ms)");
    }
}
