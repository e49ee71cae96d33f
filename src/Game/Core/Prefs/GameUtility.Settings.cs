/*
 * Gives the game typed properties over stored settings, with the fallback for a missing key
 * decided here. Three volumes are read from the store once and then held in static fields; the
 * other stored settings are looked up at each read. Most setters change the store without flushing
 * it, so a later Save has to bring them to disk. The mark for the login news goes through
 * UserInfoManager instead.
 */
using static VIDA.PlayerPrefsUtility;

namespace VIDA;

public static partial class GameUtility
{
    public const string CONFIG_SKILL_ANIMATION = "Skill_Animation";
    public const string CONFIG_DEVSETTING = "DevServerSetting_Ulmy";
    public const string LOGININFO_ALREADY_READ = "LoginInfoRead";
    public const string BEFORE_LOGIN_NEWS_INFO_TOKEN = "BEFORE_LOGIN_NEWS_INFO_TOKEN";

    public const string DefaultDevServer = "http://localhost:8000/";

    // Negative until they have been read.
    private static float m_sound_volume = -1;
    private static float m_music_volume = -1;
    private static float m_voice_volume = -1;
    private static float m_jukebox_bgm;

    public static float Config_SoundVolume
    {
        get => Volume(ref m_sound_volume, CONFIG_SOUNDVOLUME);
        // The assignment inside the call updates the cached field and the store together; changing
        // the store alone would leave the getter on the old value.
        set => SetFloat(CONFIG_SOUNDVOLUME, m_sound_volume = value);
    }

    public static float Config_MusicVolume
    {
        get => Volume(ref m_music_volume, CONFIG_MUSICVOLUME);
        set => SetFloat(CONFIG_MUSICVOLUME, m_music_volume = value);
    }

    public static float Config_VoiceVolume
    {
        get => Volume(ref m_voice_volume, CONFIG_VOICEVOLUME);
        set => SetFloat(CONFIG_VOICEVOLUME, m_voice_volume = value);
    }

    /// <summary>Lasts as long as the program runs.</summary>
    public static float Config_JukeboxVolume
    {
        get => m_jukebox_bgm;
        set => m_jukebox_bgm = value;
    }

    public static MoveInputMethods Config_InputMethod
    {
        get => (MoveInputMethods)GetInt(CONFIG_INPUTMETHOD);
        set => SetInt(CONFIG_INPUTMETHOD, (int)value);
    }

    public static bool Config_SkillAnimation
    {
        // A missing key counts as on, so the animation shows until 0 is stored.
        get => !HasKey(CONFIG_SKILL_ANIMATION) || GetInt(CONFIG_SKILL_ANIMATION) > 0;
        set => SetInt(CONFIG_SKILL_ANIMATION, value ? 1 : 0);
    }

    /// <summary>The code that the player tells support. Null until there is one.</summary>
    public static string? Config_OkyakusamaCode
    {
        // The null is passed on purpose: without it GetString would fall back to an empty string.
        get => GetString(CONFIG_OKYAKUSAMACODE, null);
        set => SetString(CONFIG_OKYAKUSAMACODE, value, IsSave: true);
    }

    public static string DevServerSetting
    {
        get
        {
            // The first read also writes the default into the store, though without flushing it to
            // disk.
            if (!HasKey(CONFIG_DEVSETTING)) SetString(CONFIG_DEVSETTING, DefaultDevServer);
            return GetString(CONFIG_DEVSETTING);
        }
        set => SetString(CONFIG_DEVSETTING, value, IsSave: true);
    }

    public static bool IsDebugBuild => Application.IsDebugBuild;
    public static bool IsProductionBuild => true;
    public static bool IsStripBuild => Resources.Load<TextAsset>("strip").Exists();

    public static string? getLoginInfoRead() => UserInfoManager.Instance.GetValue(LOGININFO_ALREADY_READ) as string;

    public static void setLoginInfoRead(string? value)
    {
        // Null is ignored, and an unchanged value is not saved again.
        if (value is not null && value != getLoginInfoRead()) UserInfoManager.Instance.SetValue(LOGININFO_ALREADY_READ, value, isSave: true);
    }

    /// <summary>Whether a day has passed since the player wanted to see no more of the login news.</summary>
    public static bool isLoginInfoDisplay()
    {
        // A missing or unreadable mark counts as never set, so the news is shown.
        if (!DateTime.TryParse(getLoginInfoRead(), dateTimeCultureSetting, out var marked)) return true;
        // Marked at noon, the news stays hidden through noon of the next day by server time and
        // shows after that.
        return TimeManager.FromDateTime(marked.AddDays(1)) < TimeManager.FromDateTime(TimeManager.ServerTime);
    }

    /// <summary>
    /// A missing key gives 1. The test is written as a negation so that NaN, which fails any
    /// comparison, is read anew as well.
    /// </summary>
    private static float Volume(ref float cached, string key)
    {
        if (!(cached >= 0)) cached = GetFloat(key, 1);
        return cached;
    }

    /// <summary>
    /// The numbers are what is stored, so existing ones must keep their meaning; a missing key
    /// reads as 0, VirtualStick.
    /// </summary>
    public enum MoveInputMethods
    {
        VirtualStick = 0,
        ClickAndGo = 1,
    }
}
