namespace VIDA;

public partial class AssetManager
{
    /// <summary>In what form pictures come. Desktops share one form, whatever the system.</summary>
    public enum AssetFormats
    {
        AndroidGeneric = 0,
        AndroidDXT = 1,
        AndroidPVR = 2,
        AndroidATC = 3,
        AndroidETC2 = 4,
        iOS = 5,
        Windows = 6,
        Text = 7,
        AndroidASTC = 8,
    }

    public static AssetFormats Format { get; set; } = AssetFormats.Windows;
}

public static class AssetManager_Extensions
{
    /// <summary>The folder of that form, on the server and in the cache.</summary>
    public static string ToPath(this AssetManager.AssetFormats format) => format switch
    {
        AssetManager.AssetFormats.AndroidDXT => "aatc/",
        AssetManager.AssetFormats.AndroidPVR => "apvr/",
        AssetManager.AssetFormats.Text => "Text/",
        AssetManager.AssetFormats.AndroidGeneric or AssetManager.AssetFormats.AndroidATC or AssetManager.AssetFormats.AndroidETC2
            or AssetManager.AssetFormats.AndroidASTC => "aetc2/",
        _ => "iOS/",
    };
}
