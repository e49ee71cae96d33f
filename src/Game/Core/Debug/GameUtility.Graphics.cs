/*
 * Tells which texture compressions the card knows, by looking for extension names, and turns the
 * totals of CardFacts into text for overlays. The totals are read anew at each call and written
 * with the invariant culture, so they look the same on every machine.
 */
using System.Globalization;

namespace VIDA;

// What the graphics card can do, and figures for overlays.
public static partial class GameUtility
{
    private const float Megabyte = 1024 * 1024;

    private static string[]? mGLExtensions;

    public static bool IsPVRTextureSupported => IsGLExtensionSupported("GL_IMG_texture_compression_pvrtc");
    public static bool IsDXTTextureSupported => IsGLExtensionSupported("GL_EXT_texture_compression_s3tc");
    public static bool IsATCTextureSupported => IsGLExtensionSupported("GL_AMD_compressed_ATC_texture");
    /// <summary>
    /// Answered without looking at the extensions, unlike the three above.
    /// </summary>
    public static bool IsETC2TextureSupported => true;

    public static bool IsGLExtensionSupported(string name) => CacheGLExtensions().Contains(name);

    public static void PrintGLExtensions()
    {
        foreach (string name in CacheGLExtensions()) EngineLog.Info(name);
    }

    public static string GetBufferNum() => CardFacts.Of(CardUse.Mesh).Count.ToString(CultureInfo.InvariantCulture);
    public static string GetTextureNum() => CardFacts.Of(CardUse.Texture).Count.ToString(CultureInfo.InvariantCulture);
    public static string GetUsedBufferSize() => Megabytes(CardUse.Mesh) + "MB";
    public static string GetUsedRenderSize() => Megabytes(CardUse.Target) + ":MB";

    /// <summary>As they really lie on the card, where nothing is compressed.</summary>
    public static string GetUsedTextureSize() => Megabytes(CardUse.Texture) + ":MB";

    /// <summary>
    /// Asks CardFacts only while the field is null; later calls share the same array.
    /// </summary>
    private static string[] CacheGLExtensions() => mGLExtensions ??= CardFacts.Extensions;

    /// <summary>
    /// Megabyte is a float, so the fraction survives: 1572864 bytes give "1.5".
    /// </summary>
    private static string Megabytes(CardUse use) => (CardFacts.Of(use).Bytes / Megabyte).ToString(CultureInfo.InvariantCulture);
}
