namespace Engine;

/// <summary>Copies trees and assets by their stored fields. References into the copied tree point into the copy.</summary>
internal static class Copier
{
    public static EngineObject Copy(EngineObject source, Transform? parent, (Vector3 Position, Quaternion Rotation)? place)
    {
        if (source is null || source.Gone) throw new ArgumentException("There is nothing to copy.");
        if (source is Asset asset) return asset.Duplicate();
        var top = source as GameObject ?? ((Component)source).Owner;
        GameObject copy;
        EngineObject result;
        try
        {
            copy = Shape(top, null);
            Fill(top);
            result = source.Twin!;
        }
        finally
        {
            Release(top); // or later copies would point into this one
        }

        copy.Name += "(Clone)";
        if (parent is not null)
        {
            copy.Transform.Link(parent);
        }
        else
        {
            Hierarchy.Move(copy, Hierarchy.Active);
        }
        if (place is var (position, rotation))
        {
            copy.Transform.Position = position;
            copy.Transform.Rotation = rotation;
        }
        copy.Transform.Arrived();
        parent?.OnChildrenMoved();
        Lifecycle.ActivityChanged(copy);
        return result;
    }

    // First all objects, so that references have something to point to; then the fields.
    private static GameObject Shape(GameObject from, GameObject? parent)
    {
        var to = new GameObject(from, parent);
        from.Twin = to;
        foreach (var child in from.Transform.Children)
        {
            if (child.IsLeaving) continue;
            Shape(child.Owner, to);
        }
        return to;
    }

    private static void Fill(GameObject from)
    {
        foreach (var c in from.Components)
            if (c.Twin is { } twin) TypeModel.Of(c.GetType()).CopyFields(c, twin);
        foreach (var child in from.Transform.Children)
            if (!child.IsLeaving) Fill(child.Owner);
    }

    private static void Release(GameObject from)
    {
        from.Twin = null;
        foreach (var c in from.Components) c.Twin = null;
        foreach (var child in from.Transform.Children) Release(child.Owner);
    }
}
