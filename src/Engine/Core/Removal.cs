namespace Engine;

/// <summary>Removes objects and components, now or when their time has come.</summary>
internal static class Removal
{
    private static readonly List<(EngineObject Object, double Due)> Pending = [];

    public static void Plan(EngineObject o, float delay)
    {
        if (delay <= 0) o.Marked = true;
        Pending.Add((o, Clock.ExactNow + delay));
    }

    /// <summary>Removes what is due. Hooks may doom more; that goes too.</summary>
    public static void Sweep()
    {
        for (int i = 0; i < Pending.Count;)
        {
            var (o, due) = Pending[i];
            if (!o.Marked && due > Clock.ExactNow && !o.Gone)
            {
                i++;
                continue;
            }
            Pending.RemoveAt(i);
            Remove(o);
            i = 0;
        }
    }

    public static void Remove(EngineObject o)
    {
        if (o.Gone || o.IsLeaving) return;
        switch (o)
        {
            case GameObject top:
                RemoveTrees([top]);
                break;
            case Transform t:
                EngineLog.Error($"{t} can't be removed without its object.");
                break;
            case Component c:
                c.IsLeaving = true;
                End([c]);
                c.Owner.Components.Remove(c);
                c.Gone = true;
                break;
            default:
                o.Discard();
                break;
        }
    }

    public static void Reset() => Pending.Clear();

    /// <summary>
    /// Removes trees in one pass. Everybody in them counts as present until all have said goodbye: a screen that goes still
    /// tells its opener, and the opener still finds it.
    /// </summary>
    public static void RemoveTrees(List<GameObject> tops)
    {
        var objects = new List<GameObject>();
        var components = new List<Component>();
        while (true)
        {
            objects.Clear();
            components.Clear();
            foreach (var top in tops) GatherNew(top, objects, components);
            if (objects.Count == 0 && components.Count == 0) break;
            End(components); // what its hooks hang into the trees goes in another round
        }
        foreach (var top in tops) Detach(top);
        foreach (var top in tops)
        {
            objects.Clear();
            Hierarchy.Gather(top, objects);
            foreach (var o in objects)
            {
                o.Gone = true;
                foreach (var c in o.Components) c.Gone = true;
            }
        }
    }

    private static void Detach(GameObject top)
    {
        var parent = top.Transform.Parent;
        top.Transform.Link(null);
        Hierarchy.Move(top, null);
        if (parent is { IsLeaving: false }) parent.OnChildrenMoved();
    }

    private static void GatherNew(GameObject o, List<GameObject> objects, List<Component> components)
    {
        if (!o.IsLeaving)
        {
            o.IsLeaving = true;
            objects.Add(o);
        }
        foreach (var c in o.Components)
        {
            if (c.IsLeaving) continue;
            c.IsLeaving = true;
            components.Add(c);
        }
        foreach (var child in o.Transform.Children) GatherNew(child.Owner, objects, components);
    }

    private static void End(List<Component> components)
    {
        foreach (var c in components) Lifecycle.Settle(c);
        foreach (var c in components) TaskRunner.StopAll(c);
        foreach (var c in components)
        {
            Lifecycle.Unregister(c);
            if (c.Woken) Lifecycle.Guard(c, static x => x.OnDestroy());
        }
    }
}
