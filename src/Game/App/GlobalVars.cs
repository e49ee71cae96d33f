using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Values that screens and requests hand to each other.</summary>
public static partial class GlobalVars
{
    public static EncodingTypes.ESerializeCompressMethod SelectedSerializeCompressMethod;

    /// <summary>The encoding above replaces the one of every request.</summary>
    public static bool SelectedSerializeCompressMethodWasNodeSet;

    public static string SelectedMultiPlayRoomName;

    public static string OAuth2AccessToken;
    public static string FacebookID;
    public static string AppleRelateID;
    public static bool IsFacebookMigration;
}
