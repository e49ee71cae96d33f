using Engine;

namespace Jx;

/// <summary>
/// Base of a manager that exists once. It is found in a loaded scene or made on first use; a second one removes itself.
/// A manager that must outlive scene changes keeps its own object in <see cref="Initialize"/>.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    private static T? instance_;
    private static bool mIsShuttingDown;
    private static bool mDestroyedBySystem;

    /// <summary>The live manager. Absent only once the program ends, or if none can be made.</summary>
    public static T Instance
    {
        get
        {
            if (instance_.Exists()) return instance_;
            if (mDestroyedBySystem)
            {
                EngineLog.Error("mDestroyedBySystem is set");
                return null!;
            }
            instance_ = Objects.First<T>() ?? Make();
            return instance_!;
        }
    }

    /// <summary>What is stored now: the quick way for those who ask all the time.</summary>
    public static T GetInstanceDirect() => instance_!;

    public static T? GetInstanceIfInitialized() => instance_.OrNull();

    /// <summary>Does nothing: reading <see cref="Instance"/> to call it is what makes the manager.</summary>
    public void Ensure()
    {
    }

    protected virtual void Initialize()
    {
    }

    /// <summary>May run twice when the program ends.</summary>
    protected virtual void Release()
    {
    }

    protected override void Awake()
    {
        if (Instance != this)
        {
            Objects.Destroy(this);
            return;
        }
        Initialize();
    }

    protected override void OnDestroy()
    {
        if (mIsShuttingDown) mDestroyedBySystem = true;
        Release();
        instance_ = null;
    }

    protected override void OnAppQuit()
    {
        mIsShuttingDown = true;
        Release();
        instance_ = null;
    }

    /// <summary>Forgets that the program ended, for the next test.</summary>
    internal static void Revive() => (instance_, mIsShuttingDown, mDestroyedBySystem) = (null, false, false);

    private static T? Make()
    {
        var o = new GameObject(typeof(T).Name, typeof(T));
        if (o.Get<T>() is { } made) return made;
        EngineLog.Error(typeof(T).FullName + "component is nothing.");
        Objects.Destroy(o);
        return null;
    }
}
