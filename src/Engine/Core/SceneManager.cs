namespace Engine;

/// <summary>A scene on its way.</summary>
public abstract class SceneLoad : AsyncOperation
{
    /// <summary>While false, the scene waits at 90 % before its objects are made.</summary>
    public bool AllowActivation { get; set; } = true;
}

/// <summary>Loads and unloads scenes. Objects are always made at one place in the frame, never inside the call.</summary>
public static class SceneManager
{
    /// <summary>The scene that new objects go to.</summary>
    public static string ActiveScene => Hierarchy.Active.Name;

    /// <summary>A scene's objects have woken.</summary>
    public static event Action<string>? Loaded;

    public static void Load(string name, bool additive = false) => LoadAsync(name, additive);

    /// <summary>Null, with an error line, when there is no such scene.</summary>
    public static SceneLoad? LoadAsync(string name, bool additive = false)
    {
        EngineLog.Error($"There is no scene {name}.");
        return null;
    }

    public static AsyncOperation? Unload(string name) => null;

    private static void Tell(string name) => Loaded?.Invoke(name);
}
