namespace VIDA;

/// <summary>A setting that is on or off, kept under one key.</summary>
public class BooleanConfig(string key, bool defaultValue)
{
    private readonly string mKey = key;
    private readonly bool mDefaultValue = defaultValue;

    public bool Value
    {
        get => PlayerPrefsUtility.HasKey(mKey) ? PlayerPrefsUtility.GetInt(mKey) != 0 : mDefaultValue;
        set => PlayerPrefsUtility.SetInt(mKey, value ? 1 : 0);
    }

    public static implicit operator bool(BooleanConfig config) => config.Value;
}
