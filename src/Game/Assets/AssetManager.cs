/*
 * Loads assets through Resources by path, with each typed overload passing its type on to an
 * untyped one.
 */
namespace VIDA;

/// <summary>Turns a load path into its asset.</summary>
public partial class AssetManager : Component
{
    /// <summary>
    /// A missing asset stays null through the cast.
    /// </summary>
    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    public static EngineObject? Load(string path, Type type) => Resources.Load(path, type);

    public static LoadRequest? LoadAsync<T>(string path) where T : EngineObject => LoadAsync(path, typeof(T));

    /// <summary>
    /// The asset is loaded before the request is made, so the caller waits here and the request
    /// only wraps the result.
    /// </summary>
    public static LoadRequest? LoadAsync(string path, Type type) => new ResourceLoadRequest(Load(path, type));

    /// <summary>The bytes of a data file.</summary>
    public static byte[]? LoadBinaryData(string path, bool fromDownloads) => Resources.Load<TextAsset>(path).OrNull()?.Bytes;

    public static string? LoadTextData(string path) => Resources.Load<TextAsset>(path).OrNull()?.Text;
}
