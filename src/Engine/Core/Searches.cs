namespace Engine;

/// <summary>
/// Searches through a tree: the own object first, then depth first (upwards: nearest first). Inactive objects are skipped
/// unless asked for; downwards, the object where the search starts counts as active. Disabled components are found.
/// </summary>
public static class Searches
{
    public static T? Get<T>(this GameObject o) where T : class
    {
        foreach (var c in o.Components)
            if (!c.IsLeaving && c is T found) return found;
        return null;
    }

    public static Component? Get(this GameObject o, Type type)
    {
        foreach (var c in o.Components)
            if (!c.IsLeaving && type.IsInstanceOfType(c)) return c;
        return null;
    }

    public static T[] GetAll<T>(this GameObject o) where T : class
    {
        var found = new List<T>();
        Own(o, found);
        return [.. found];
    }

    public static T? InChildren<T>(this GameObject o, bool inactive = false) where T : class
    {
        if (o.Get<T>() is { } own) return own;
        foreach (var child in o.Transform.Children)
        {
            if (child.IsLeaving || !(inactive || child.GameObject.Active)) continue;
            if (child.GameObject.InChildren<T>(inactive) is { } found) return found;
        }
        return null;
    }

    public static T[] AllInChildren<T>(this GameObject o, bool inactive = false) where T : class
    {
        var found = new List<T>();
        Down(o, found, inactive);
        return [.. found];
    }

    public static T? InParents<T>(this GameObject o, bool inactive = false) where T : class
    {
        for (var t = o.Transform; t is not null; t = t.Parent)
        {
            if ((inactive || t.GameObject.ActiveInHierarchy) && t.GameObject.Get<T>() is { } found) return found;
        }
        return null;
    }

    public static T[] AllInParents<T>(this GameObject o, bool inactive = false) where T : class
    {
        var found = new List<T>();
        for (var t = o.Transform; t is not null; t = t.Parent)
            if (inactive || t.GameObject.ActiveInHierarchy) Own(t.GameObject, found);
        return [.. found];
    }

    public static T? Get<T>(this Component c) where T : class => c.Owner.Get<T>();
    public static T[] GetAll<T>(this Component c) where T : class => c.Owner.GetAll<T>();
    public static T? InChildren<T>(this Component c, bool inactive = false) where T : class => c.Owner.InChildren<T>(inactive);
    public static T[] AllInChildren<T>(this Component c, bool inactive = false) where T : class => c.Owner.AllInChildren<T>(inactive);
    public static T? InParents<T>(this Component c, bool inactive = false) where T : class => c.Owner.InParents<T>(inactive);
    public static T[] AllInParents<T>(this Component c, bool inactive = false) where T : class => c.Owner.AllInParents<T>(inactive);

    internal static void Down<T>(GameObject o, List<T> found, bool inactive) where T : class
    {
        Own(o, found);
        foreach (var child in o.Transform.Children)
            if (!child.IsLeaving && (inactive || child.GameObject.Active)) Down(child.GameObject, found, inactive);
    }

    private static void Own<T>(GameObject o, List<T> found) where T : class
    {
        foreach (var c in o.Components)
            if (!c.IsLeaving && c is T match) found.Add(match);
    }
}
