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
        Receive();
        IsLaunch = true;
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused) Receive();
    }

    /// <summary>Takes the link that the platform holds, if there is one.</summary>
    public void Receive()
    {
        if (UrlSchemePlugin.Read() is not { } link) return;
        (ParamString, IsLaunch) = (link, false);
    }
}
