namespace VIDA;

public static partial class GameUtility
{
    /// <summary>Whether payloads travel encrypted. A server can demand it.</summary>
    public static bool Config_UseEncryption
    {
        get => Network.GetEnvironmentFlagBitSafely.HasFlag(Vrn.App.Environment.EnvironmentFlagBit.ENV_FLG_FORCE_ENCRYPTION) ||
            PlayerPrefsUtility.GetInt("UseEncryption", 1) != 0;
        set => PlayerPrefsUtility.SetInt("UseEncryption", value ? 1 : 0);
    }
}
