/*
 * Keeps one static list of listeners and passes them a scene's root object. The list isn't tied to
 * a scene, so listeners stay until removed or cleared.
 */
namespace VIDA;

/// <summary>Tells those who wait for a scene which object is its top.</summary>
public static class SceneAwakeObserver
{
    private static SceneEvent? mListeners;

    public delegate void SceneEvent(GameObject root);

    public static void AddListener(SceneEvent listener) => mListeners += listener;

    public static void RemoveListener(SceneEvent listener) => mListeners -= listener;

    public static void ClearListeners() => mListeners = null;

    public static void Invoke(GameObject root)
    {
        // A null list yields nothing. Listeners skipped here stay in the list.
        foreach (var listener in Delegate.EnumerateInvocationList(mListeners))
            if (listener.Target is null || EngineObject.Exists(listener.Target)) listener(root);
    }
}
