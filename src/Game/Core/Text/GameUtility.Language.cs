/*
 * Keeps the chosen language in a static field backed by the preferences, and maps language names
 * to cultures, home scenes and ISO codes. The first read of Config_Language fetches the saved
 * name, or saves English when there is none; later reads use the field. Setting it also drops the
 * cached culture, which CultureSetting builds anew when next read. Dates of the server and the
 * tables go through a separate en-US culture that no setting changes.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The player's language, and the cultures that dates and numbers are shown and read with.</summary>
public static partial class GameUtility
{
    public const string Lang_en = "english";
    public const string Lang_fr = "french";
    public const string Lang_de = "german";
    public const string Lang_es = "spanish";
    public const string Lang_none = "None";

    public const string CONFIG_LANGUAGE = "Selected_Language";
    public const string CONFIG_CULTURE = "Selected_Culture";

    public const string LocalizedQuestParamFileName = "LocalizedQuestParam";
    public const string LocalizedMasterParamFileName = "LocalizedMasterParam";
    public const string LocalizedNotificationFileName = "LocalizedNotification";
    public const string LocalizedGachaFileName = "LocalizedGacha";
    public const string LocalisedProductSaleFileName = "LocalizedProductSaleParam";
    public const string LocalisedChatChannelName = "LocalizedChatChannelParam";

    /// <summary>
    /// Lang_none means that the preferences haven't been read yet; the getter asks them until it
    /// holds another name.
    /// </summary>
    private static string? CurrentLanguage = Lang_none;
    private static CultureInfo? _cultureSetting;
    private static readonly CultureInfo _dateTimeCultureSetting = new("en-US");

    /// <summary>
    /// One of the language names. Whoever changes it drops the loaded texts afterwards (<see cref="LocalizedText.UnloadAll"/>).
    /// </summary>
    public static string? Config_Language
    {
        get
        {
            if (CurrentLanguage != Lang_none) return CurrentLanguage;
            // Goes through the setter, so that English is saved and the next line finds it.
            if (Prefs.GetString(CONFIG_LANGUAGE, Lang_none) == Lang_none) Config_Language = Lang_en;
            return CurrentLanguage = Prefs.GetString(CONFIG_LANGUAGE);
        }
        set
        {
            CurrentLanguage = value;
            Prefs.SetString(CONFIG_LANGUAGE, value ?? "");
            // The cached culture belongs to the old language; kept, it would go on shaping dates
            // and numbers. A culture assigned by hand is lost here too.
            _cultureSetting = null;
        }
    }

    /// <summary>How dates and numbers are shown.</summary>
    public static CultureInfo CultureSetting
    {
        get => _cultureSetting ??= new CultureInfo(CultureNameOf(Config_Language));
        set => _cultureSetting = value;
    }

    /// <summary>How dates of the server and of the tables are read, whatever the player's language.</summary>
    public static CultureInfo dateTimeCultureSetting => _dateTimeCultureSetting;

    /// <summary>
    /// Shortens the month's name: a pattern such as "MMMM d" becomes "MMM d", followed by a space
    /// and the short time.
    /// </summary>
    public static string Localized_TimePattern_Short =>
        CultureSetting.DateTimeFormat.MonthDayPattern.Replace("MMMM", "MMM", StringComparison.Ordinal) + " " +
        CultureSetting.DateTimeFormat.ShortTimePattern;

    public static string Localized_TimePattern => CultureSetting.DateTimeFormat.FullDateTimePattern;

    public static string SceneNameHome => Config_Language switch
    {
        Lang_fr => "Home_fr",
        Lang_es => "Home_es",
        Lang_de => "Home_de",
        _ => "Home",
    };

    public static string ConvertLanguageToISO639(string? language) => language switch
    {
        "japanese" => "ja",
        Lang_fr => "fr",
        Lang_de => "de",
        Lang_es => "es",
        _ => "en",
    };

    /// <summary>Forgets every setting but the language.</summary>
    public static void ClearPreferences()
    {
        // Must be read before the wipe, which removes the saved name as well; the setter then
        // writes it back.
        string? language = Config_Language;
        Prefs.DeleteAll();
        EditorPlayerPrefs.DeleteAll();
        Config_Language = language;
    }

    private static string CultureNameOf(string? language)
    {
        switch (language)
        {
            case Lang_en: return "en-US";
            case Lang_fr: return "fr-FR";
            case Lang_es: return "es-ES";
            case Lang_de: return "de-DE";
            // Null and names without a culture here, such as "japanese", are logged and get
            // English formats.
            default:
                DebugUtility.LogError("Config_Language not set");
                return "en-US";
        }
    }

    public enum LanguageEnum
    {
        English = 0,
        French = 1,
        German = 2,
        Spanish = 3,
    }
}
