/*
 * Starts the loading of assets and scenes, and makes and frees render textures. A render texture
 * belongs to the caller: the ref methods fill the caller's variable only if it holds none, and set
 * it to null after releasing.
 */
namespace VIDA;

public static partial class GameUtility
{
    private static Texture2D? mTransparentTexture;

    /// <summary>One shared pixel that can't be seen.</summary>
    public static Texture2D TransparentTexture => mTransparentTexture.OrNull() ?? (mTransparentTexture = new Texture2D(1, 1, [default]));

    public static LoadRequest? LoadResourceAsync(string path) => AssetManager.LoadAsync(path, typeof(EngineObject));

    public static LoadRequest? LoadResourceAsync<T>(string path) where T : EngineObject => AssetManager.LoadAsync<T>(path);

    public static LoadRequest? LoadResourceAsyncChecked(string path) => Checked(LoadResourceAsync(path), path);

    public static LoadRequest? LoadResourceAsyncChecked<T>(string path) where T : EngineObject => Checked(LoadResourceAsync<T>(path), path);

    public static void RequestScene(string name) => SceneManager.Load(name);

    /// <summary>Makes a texture to draw into, unless there is one already.</summary>
    public static bool CreateRenderTexture(Vector2 size, ref RenderTexture? rt, int depth = 16)
    {
        if (rt)
        {
            DebugUtility.LogError("rt は既に RenderTexture のインスタンスが生成されている。再生成を行う場合は事前に解放してください。");
            return false;
        }
        rt = CreateRenderTexture(size, depth);
        return rt is not null;
    }

    public static RenderTexture? CreateRenderTexture(Vector2 size, int depth)
    {
        var made = new RenderTexture((int)size.X, (int)size.Y, depth);
        // If Create fails, the object is released here, so a caller that gets null has nothing to
        // free.
        if (made.Create()) return made;
        made.Release();
        return null;
    }

    public static void ReleaseRenderTexture(ref RenderTexture? rt)
    {
        if (!rt) return;
        rt!.Release();
        rt = null;
    }

    private static LoadRequest? Checked(LoadRequest? request, string path)
    {
        // Looks only at the moment of the call: a request that is still loading, or is null, is
        // handed back without a message.
        if (request is { isDone: true, asset: null }) EngineLog.Error($"Failed to load resource [{path}]");
        return request;
    }
}
