using Jx;

namespace VIDA;

/// <summary>Receives links that open the game, and keeps the last one until somebody takes it.</summary>
public class UrlScheme : MonoSingleton<UrlScheme>
{
    public string? ParamString;

    /// <summary>No link has come since the program started.</summary>
    public bool IsLaunch { get; private set; }

    protected override void Initialize()
    {
        Objects.Keep(GameObject);
        if (Resources.Load<GameObject>("UrlSchemeObserver") is { } observer) Objects.Keep(Objects.Copy(observer));
        DebugUtility.Log("UrlScheme Initialized");
        Read();
        IsLaunch = true;
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused) Read();
    }

    private void Read()
    {
        if (UrlSchemePlugin.Read() is not { } link) return;
        (ParamString, IsLaunch) = (link, false);
    }
}
