using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A scene on its way.</summary>
public abstract class SceneLoad : AsyncOperation
{
    /// <summary>While false, the scene waits at 90 % before its objects wake.</summary>
    public bool AllowActivation { get; set; } = true;
}

/// <summary>Loads and unloads scenes. Objects are always made and removed at one place in the frame, never inside the call.</summary>
public static class SceneManager
{
    private const string Folder = "Scenes/";

    private static readonly List<PendingScene> Loads = [];
    private static readonly List<PendingEnd> Ends = [];

    static SceneManager() => GameLoop.SceneSwitch += Switch;

    /// <summary>A scene's objects have woken.</summary>
    public static event Action<string>? Loaded;

    /// <summary>The scene that new objects go to.</summary>
    public static string ActiveScene => Hierarchy.Active.Name;

    /// <summary>Reads a scene at once; it takes the place of the others, or joins them, in the next frame.</summary>
    public static void Load(string name, bool additive = false) => Begin(name, additive)?.ReadNow();

    /// <summary>Null, with an error line, when there is no such scene.</summary>
    public static SceneLoad? LoadAsync(string name, bool additive = false) => Begin(name, additive);

    /// <summary>
    /// Removes the oldest scene of that name that stands now, in the next frame. Does nothing when there is none or it is
    /// going already.
    /// </summary>
    public static AsyncOperation Unload(string name)
    {
        var scene = Hierarchy.Scenes.Find(scene => scene.Name == name);
        var end = Ends.Find(end => end.Scene == scene);
        if (end is not null) return end;
        end = new PendingEnd(scene);
        if (scene is not null) Ends.Add(end);
        return end;
    }

    internal static void Reset()
    {
        Loads.Clear();
        Ends.Clear();
    }

    private static PendingScene? Begin(string name, bool additive)
    {
        if (AssetTable.Read(Folder + name + AssetFiles.Scene) is not { } bytes)
        {
            EngineLog.Error($"There is no scene {name}.");
            Troubles.IsInstallationDamaged = true;
            return null;
        }
        var load = new PendingScene(name, additive, bytes);
        Loads.Add(load);
        return load;
    }

    private static void Switch()
    {
        if (Loads.Count == 0 && Ends.Count == 0) return;
        foreach (var end in Ends.ToArray())
        {
            if (Hierarchy.Scenes.Contains(end.Scene!)) Remove(end.Scene!);
            Ends.Remove(end);
        }
        foreach (var load in Loads.ToArray())
        {
            if (!load.Ready() || !load.AllowActivation) continue;
            Loads.Remove(load);
            Activate(load);
        }
    }

    private static void Activate(PendingScene load)
    {
        SceneTree[] others = load.Additive ? [] : [.. Hierarchy.Scenes];
        var scene = Hierarchy.Open(load.Name);
        Remove(others); // the new scene is the only one left then, and becomes the active one
        load.Wake(scene);
        try
        {
            Loaded?.Invoke(load.Name);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
        }
    }

    // Hosts came before the windows that they opened, so they also go before them. What hooks make meanwhile goes too.
    private static void Remove(params SceneTree[] scenes)
    {
        const int mostRounds = 100;
        for (int round = 0; round < mostRounds; round++)
        {
            List<GameObject> tops = [.. scenes.SelectMany(static scene => scene.Roots).OrderBy(static top => top.InstanceId)];
            if (tops.Count == 0) break;
            Removal.RemoveTrees(tops);
        }
        foreach (var scene in scenes) Hierarchy.Close(scene);
    }

    private sealed class PendingEnd(SceneTree? scene) : AsyncOperation
    {
        public SceneTree? Scene { get; } = scene;

        public override bool IsDone => Scene is null || !Ends.Contains(this);
    }

    /// <summary>A scene whose objects are made on another thread. They join it, and wake, at one place in the frame.</summary>
    private sealed class PendingScene : SceneLoad
    {
        private readonly Task<List<GameObject>> reading;
        private List<GameObject> made = [];
        private bool done, ready;

        public PendingScene(string name, bool additive, byte[] bytes)
        {
            (Name, Additive) = (name, additive);
            reading = Task.Run(() =>
            {
                var file = ObjectFile.Open(bytes);
                var kept = AssetTable.Prefetch(file);
                file.Build();
                GC.KeepAlive(kept);
                return file.Roots;
            });
        }

        public string Name { get; }
        public bool Additive { get; }

        public override bool IsDone => done;
        public override float Progress => done ? 1 : ready ? 0.9f : 0;

        public void ReadNow()
        {
            if (ready) return;
            ready = true;
            try
            {
                made = reading.GetAwaiter().GetResult();
            }
            catch (Exception e)
            {
                EngineLog.Error($"The scene {Name} can't be read: {e}");
                Troubles.IsInstallationDamaged = true;
            }
        }

        /// <summary>Whether all objects are there.</summary>
        public bool Ready()
        {
            if (ready || !reading.IsCompleted && !Clock.Stepped) return ready;
            ReadNow();
            if (Clock.Stepped) return true;
            Sweep.Young();
            return false; // waking them takes the next frame whole
        }

        public void Wake(SceneTree scene)
        {
            done = true;
            foreach (var root in made) Hierarchy.Move(root, scene);
            foreach (var root in made) root.Transform.Arrived();
            Lifecycle.WakeTrees(CollectionsMarshal.AsSpan(made));
            made.Clear(); // whoever keeps the load doesn't keep the scene
        }
    }
}
