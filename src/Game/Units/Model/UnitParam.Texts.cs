/*
 * Supplies texts and voice cues about units: birthplace names, the gender index and the greeting
 * for the current hour.
 */
namespace VIDA;

public partial class UnitParam
{
    /// <summary>The greeting cue of each hour of the day.</summary>
    public static string[]? UnitHourVoices =
    [
        .. new[] { "chara_0007", "chara_0002", "chara_0003", "chara_0004", "chara_0005", "chara_0006" }.SelectMany(cue => Enumerable.Repeat(cue, 4)),
    ];

    /// <summary>
    /// Id 0 means no birthplace and gives an empty text; 3 looks up "sys.BIRTH_PLACE_3".
    /// </summary>
    public static string GetBirthplaceName(int birth_id) =>
        birth_id == 0 ? "" : LocalizedText.Get(string.Format("sys.BIRTH_PLACE_{0}", birth_id));

    public static int GetUnitGenderIndex(string str) => QuestRows.GenderIndex(str);

    public static string GetCurrentHourVoice()
    {
        if (UnitHourVoices == null)
        {
            DebugUtility.LogError("時報ボイスのcueIDの設定がありません.");
            return "";
        }
        // Each cue fills four slots, so hour 9 lands on index 9, the third cue, chara_0003.
        var hour = TimeManager.DeviceTime.Hour;
        if (hour < UnitHourVoices.Length) return UnitHourVoices[hour];
        DebugUtility.LogError($"時報ボイス[{hour}]が設定されていません.");
        return "";
    }
}
