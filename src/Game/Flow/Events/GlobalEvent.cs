/*
 * Keeps one combined callback for each name and calls it directly in Invoke, in the order of
 * adding. A listener stays, and is kept alive, until it is removed with the same name and
 * callback.
 */
namespace VIDA;

/// <summary>Events that reach any screen by name, without the sender knowing who listens.</summary>
public static class GlobalEvent
{
    private static readonly Dictionary<string, Action<object?>> mListeners = [];

    /// <summary>
    /// A callback added twice is called twice and must be removed twice.
    /// </summary>
    public static void AddListener(string name, Action<object?> callback) =>
        mListeners[name] = mListeners.TryGetValue(name, out var known) ? known + callback : callback;

    public static void RemoveListener(string name, Action<object?> callback)
    {
        if (!mListeners.TryGetValue(name, out var known)) return;
        // Taking away the last callback leaves null, and then the name itself goes.
        if (known - callback is { } left) mListeners[name] = left;
        else mListeners.Remove(name);
    }

    public static void Invoke(string name, object? param = null)
    {
        // Delegates don't change once made, so a listener that adds or removes others affects only
        // later calls.
        if (mListeners.TryGetValue(name, out var known)) known(param);
    }
}
