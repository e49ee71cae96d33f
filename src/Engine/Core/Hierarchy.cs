namespace Engine;

/// <summary>The top objects of one loaded scene, in the order they came.</summary>
internal sealed class SceneTree(string name)
{
    public string Name { get; } = name;
    public List<GameObject> Roots { get; } = [];
}

/// <summary>All loaded scenes and the objects that outlive them.</summary>
internal static class Hierarchy
{
    /// <summary>Holds what <see cref="Objects.Keep"/> saved from scene changes.</summary>
    public static SceneTree Kept { get; private set; } = new("Kept");

    public static List<SceneTree> Scenes { get; } = [];

    /// <summary>Takes new top objects.</summary>
    public static SceneTree Active { get; set; } = Open("");

    public static SceneTree Open(string name)
    {
        var scene = new SceneTree(name);
        Scenes.Add(scene);
        return scene;
    }

    /// <summary>Forgets a scene whose objects are gone. There is always an active one.</summary>
    public static void Close(SceneTree scene)
    {
        Scenes.Remove(scene);
        if (Active == scene) Active = Scenes.Count > 0 ? Scenes[0] : Open("");
    }

    /// <summary>Top objects of all scenes, kept ones first. A copy: hooks may change the tree meanwhile.</summary>
    public static List<GameObject> Roots()
    {
        var roots = new List<GameObject>(Kept.Roots);
        foreach (var scene in Scenes) roots.AddRange(scene.Roots);
        return roots;
    }

    /// <summary>Moves a top object, with all below it, to another scene or to none.</summary>
    public static void Move(GameObject root, SceneTree? scene)
    {
        root.Scene?.Roots.Remove(root);
        scene?.Roots.Add(root);
        Assign(root, scene);
    }

    public static void Assign(GameObject o, SceneTree? scene)
    {
        o.Scene = scene;
        foreach (var child in o.Transform.Children) Assign(child.GameObject, scene);
    }

    /// <summary>Every object below and including one, depth first.</summary>
    public static void Gather(GameObject o, List<GameObject> into)
    {
        into.Add(o);
        foreach (var child in o.Transform.Children) Gather(child.GameObject, into);
    }

    public static void Reset()
    {
        Kept = new SceneTree("Kept");
        Scenes.Clear();
        Active = Open("");
    }
}
