using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Values that screens and requests hand to each other.</summary>
public static partial class GlobalVars
{
    public static EncodingTypes.ESerializeCompressMethod SelectedSerializeCompressMethod;

    /// <summary>The encoding above replaces the one of every request.</summary>
    public static bool SelectedSerializeCompressMethodWasNodeSet;

    public static string SelectedMultiPlayRoomName;
}
