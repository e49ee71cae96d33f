/*
 * Stores the on and off switches for sorting and filtering units in the player's preferences. An
 * index into UnitShowSettings is also the number of the enum member, since the members run from 0
 * without gaps. Reading falls back to the setting's first value when nothing is stored, and
 * resetting writes those values back.
 */
namespace VIDA;

/// <summary>What the window for sorting and filtering units remembers.</summary>
public static partial class GameUtility
{
    /// <summary>Each is kept under its type's name. A fresh list shows everything, the highest level first.</summary>
    public static readonly UnitShowSetting[] UnitShowSettings =
        [.. Enum.GetValues<UnitShowSettingTypes>().Select(static type => new UnitShowSetting(type.ToString(), IsOnAtFirst(type) ? 1 : 0))];

    /// <summary>
    /// The cast to uint turns a negative index into a huge one, so one comparison covers both ends.
    /// An index out of range reads as off.
    /// </summary>
    public static bool GetUnitShowSetting(int index) =>
        (uint)index < (uint)UnitShowSettings.Length &&
        PlayerPrefsUtility.GetInt(UnitShowSettings[index].key, UnitShowSettings[index].on) != 0;

    public static void SetUnitShowSetting(int index, bool value)
    {
        if ((uint)index < (uint)UnitShowSettings.Length) PlayerPrefsUtility.SetInt(UnitShowSettings[index].key, value ? 1 : 0);
    }

    public static void ResetUnitShowSetting()
    {
        foreach (var setting in UnitShowSettings) PlayerPrefsUtility.SetInt(setting.key, setting.on);
    }

    /// <summary>
    /// Relies on the enum's order: 0 to 14 are the filters, all on at first. A filter added after
    /// FILTER_RARE6 would start switched off.
    /// </summary>
    private static bool IsOnAtFirst(UnitShowSettingTypes type) =>
        type is <= UnitShowSettingTypes.FILTER_RARE6 or UnitShowSettingTypes.SORT_KOUJUN or UnitShowSettingTypes.SORT_LEVEL;

    /// <summary>
    /// Here on is the value at first, 1 or 0, not the current one; that lives in the preferences
    /// under key.
    /// </summary>
    public readonly record struct UnitShowSetting(string key, int on);

    /// <summary>
    /// The names serve as storage keys, so renaming a member loses what players have saved under
    /// it.
    /// </summary>
    public enum UnitShowSettingTypes
    {
        FILTER_FIRE = 0,
        FILTER_WATER = 1,
        FILTER_WIND = 2,
        FILTER_THUNDER = 3,
        FILTER_SHINE = 4,
        FILTER_DARK = 5,
        FILTER_ZENEI = 6,
        FILTER_TYUEI = 7,
        FILTER_KOUEI = 8,
        FILTER_RARE1 = 9,
        FILTER_RARE2 = 10,
        FILTER_RARE3 = 11,
        FILTER_RARE4 = 12,
        FILTER_RARE5 = 13,
        FILTER_RARE6 = 14,
        SORT_SYOJUN = 15,
        SORT_KOUJUN = 16,
        SORT_LEVEL = 17,
        SORT_FAVORITE = 18,
        SORT_JOBRANK = 19,
        SORT_HP = 20,
        SORT_ATK = 21,
        SORT_DEF = 22,
        SORT_MAG = 23,
        SORT_MND = 24,
        SORT_SPD = 25,
        SORT_TOTAL = 26,
        SORT_AWAKE = 27,
        SORT_COMBINATION = 28,
    }
}
