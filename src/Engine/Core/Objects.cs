using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Copying, removing and finding objects.</summary>
public static class Objects
{
    /// <summary>Copies an object with everything below it, or an asset. A copied object keeps its local placement.</summary>
    public static T Copy<T>(T source, Transform? parent = null) where T : EngineObject =>
        (T)Copier.Copy(source, parent, null);

    /// <summary>Copies an object and places the copy in the world before any of its hooks run.</summary>
    public static T Copy<T>(T source, Vector3 position, Quaternion rotation) where T : EngineObject =>
        (T)Copier.Copy(source, null, (position, rotation));

    /// <summary>Removes an object at the end of the frame, or after so many scaled seconds. Until then it is present.</summary>
    public static void Destroy(EngineObject? o, float delay = 0)
    {
        if (o is null || o.Gone || o.IsLeaving) return;
        Removal.Plan(o, delay);
    }

    public static void DestroyNow(EngineObject? o)
    {
        if (o is not null) Removal.Remove(o);
    }

    /// <summary>Lets a top object outlive scene changes. Does nothing on a child, which lives and dies with its parent.</summary>
    public static void Keep(GameObject o)
    {
        if (o.Transform.Parent is null && o.Scene is not null && o.Scene != Hierarchy.Kept) Hierarchy.Move(o, Hierarchy.Kept);
    }

    /// <summary>The first active object of that name, or at that path ("Root/Child").</summary>
    public static GameObject? Find(string name)
    {
        int slash = name.IndexOf('/');
        string first = slash < 0 ? name : name[..slash];
        foreach (var root in Hierarchy.Roots())
        {
            if (Below(root, first) is not { } found) continue;
            if (slash < 0) return found;
            if (found.Transform.Find(name[(slash + 1)..]) is { } child && child.Owner.ActiveInHierarchy) return child.Owner;
        }
        return null;

        static GameObject? Below(GameObject o, string name)
        {
            if (!o.ActiveInHierarchy || o.IsLeaving) return null;
            if (o.Name == name) return o;
            foreach (var child in o.Transform.Children)
                if (Below(child.Owner, name) is { } found) return found;
            return null;
        }
    }

    /// <summary>The first component of a kind on an active object of a loaded scene.</summary>
    public static T? First<T>() where T : class
    {
        foreach (var root in Hierarchy.Roots())
            if (root.ActiveInHierarchy && !root.IsLeaving && root.InChildren<T>() is { } found) return found;
        return null;
    }

    public static T[] All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in Hierarchy.Roots())
            if (root.ActiveInHierarchy && !root.IsLeaving) Searches.Down(root, found, inactive: false);
        return [.. found];
    }

    /// <summary>The object, or a real null if it was destroyed: what <c>?.</c> and <c>??</c> need.</summary>
    public static T? OrNull<T>(this T? o) where T : class => EngineObject.Exists(o) ? o : null;

    /// <summary>Whether a value is there at all, telling the compiler so.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? o) => o is not null && !o.Gone;
}
