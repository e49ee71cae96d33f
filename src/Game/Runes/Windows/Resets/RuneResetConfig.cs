namespace VIDA;

/// <summary>The player's choices for runs of resets, which are kept on the device.</summary>
internal static class RuneResetConfig
{
    public static T? Load<T>(string key) where T : class => PlayerPrefsUtility.GetRecord<T>(key);

    public static void Save<T>(string key, T config) where T : class => PlayerPrefsUtility.SetString(key, RecordJson.Write(config));
}
