namespace Engine;

/// <summary>
/// Runs the layout passes: widths measured children first and placed parents first, then heights the same way, since texts
/// wrap to their final width. What neither changed nor got another size is passed over.
/// </summary>
public static class UiLayout
{
    private const int MostRounds = 8;

    private static readonly List<RectTransform> Batch = [];
    private static List<RectTransform> dirty = [];
    private static RectTransform? current;
    private static int round = 1;
    private static bool updating, everything;

    /// <summary>Asks for a new layout at the end of the frame, from the topmost group that this rectangle depends on.</summary>
    public static void MarkDirty(RectTransform rect)
    {
        if (rect.Gone) return;
        for (var top = rect; ; top = (RectTransform)top.Parent!)
        {
            top.Layout.Stale = true;
            if (top.Layout.MarkedIn == round) return; // and so is everything above it
            top.Layout.MarkedIn = round;
            if (IsPlaced(top)) continue;
            if (Has<ILayoutPlace>(top))
            {
                dirty.Add(top);
                // A group further up may place this one in the same pass, and must measure it first.
                for (var above = top.Parent as RectTransform; above is not null; above = above.Parent as RectTransform) above.Layout.Stale = true;
            }
            else top.Layout.MarkedIn = 0; // its layout may only be about to start
            return;
        }
    }

    /// <summary>Lays out a rectangle and everything below it at once.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        if (rect.Gone) return;
        bool outer = everything;
        everything = true;
        Rebuild(rect);
        everything = outer;
    }

    /// <summary>Lays out everything that was marked. Placing may mark more, so it repeats a few times.</summary>
    public static void UpdateAll()
    {
        if (updating || dirty.Count == 0) return;
        updating = true;
        try
        {
            for (int left = MostRounds; dirty.Count > 0; left--)
            {
                round++;
                if (left == 0)
                {
                    EngineLog.Warning($"The layout of {Path(dirty[0])} doesn't come to rest.");
                    dirty.RemoveAt(0); // the others go on in the next frame
                    break;
                }
                Batch.AddRange(dirty);
                dirty.Clear();
                Batch.Sort(static (a, b) => Depth(a) - Depth(b));
                foreach (var rect in Batch)
                    if (rect.Owner.Runs) Rebuild(rect);
                Batch.Clear();
            }
        }
        finally
        {
            Batch.Clear();
            updating = false;
        }
    }

    /// <summary>What a rectangle asks for along an axis; 0 without any opinion.</summary>
    public static (float Min, float Preferred, float Flexible) SizesOf(RectTransform rect, int axis)
    {
        Vote min = default, preferred = default, flexible = default;
        var components = rect.Owner.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutSize size || !components[i].Running) continue;
            int priority = size.Priority;
            min.Add(size.Min[axis], priority);
            preferred.Add(size.Preferred[axis], priority);
            flexible.Add(size.Flexible[axis], priority);
        }
        return (min.Value, Math.Max(min.Value, preferred.Value), flexible.Value);
    }

    /// <summary>Whether layout groups pass over an object.</summary>
    public static bool Ignored(RectTransform rect)
    {
        foreach (var c in rect.Owner.Components)
            if (c is LayoutElement { IgnoreLayout: true }) return true;
        return false;
    }

    /// <summary>Marks a rectangle that got another size, unless the passes that gave it reach it anyway.</summary>
    internal static void SizeChanged(RectTransform rect)
    {
        var top = rect;
        while (IsPlaced(top)) top = (RectTransform)top.Parent!;
        if (!ReferenceEquals(top, current)) MarkDirty(rect);
    }

    internal static void Forget()
    {
        dirty = [];
        round++;
    }

    // Whether a group above gives this rectangle its place.
    private static bool IsPlaced(RectTransform rect)
    {
        if (rect.Parent is not RectTransform parent) return false;
        foreach (var c in parent.Owner.Components)
            if (c is ILayoutPlace and not ILayoutSelf && c.Running) return true;
        return false;
    }

    private static bool Has<T>(RectTransform rect)
    {
        foreach (var c in rect.Owner.Components)
            if (c is T && c.Running) return true;
        return false;
    }

    private static void Rebuild(RectTransform rect)
    {
        var outer = current;
        current = rect;
        Measure(rect, 0);
        Place(rect, 0);
        Measure(rect, 1);
        Place(rect, 1);
        current = outer;
    }

    // Heights also depend on the width that was given meanwhile.
    private static void Measure(RectTransform rect, int axis)
    {
        bool settled = !everything && !rect.Layout.Stale && (axis == 0 || rect.Rect.Width == rect.Layout.Size.X);
        if (settled || !Has<ILayoutSize>(rect) && !Has<ILayoutPlace>(rect)) return;
        for (int i = 0; i < rect.Children.Count; i++)
            if (rect.Children[i] is RectTransform child && child.Owner.Active) Measure(child, axis);
        var components = rect.Owner.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutSize size || !components[i].Running) continue;
            Lifecycle.Guard(components[i], size, axis == 0 ? static s => s.MeasureX() : static s => s.MeasureY());
        }
    }

    private static void Place(RectTransform rect, int axis)
    {
        ref var notes = ref rect.Layout;
        var size = rect.Rect.Size;
        if (!everything && !notes.Stale && size.X == notes.Size.X && (axis == 0 || size.Y == notes.Size.Y)) return;
        if (Has<ILayoutPlace>(rect) || Has<ILayoutSize>(rect))
        {
            CallPlacers(rect, axis, self: true);
            CallPlacers(rect, axis, self: false);
            for (int i = 0; i < rect.Children.Count; i++)
                if (rect.Children[i] is RectTransform child && child.Owner.Active) Place(child, axis);
        }
        else if (axis == 1)
        {
            MarkBelow(rect);
        }
        if (axis == 0) return;
        notes.Size = rect.Rect.Size;
        notes.Stale = notes.MarkedIn == round; // marked while it was being placed
    }

    // A group that was just switched off no longer hands the layout on, and what stands below was only marked by way of it.
    private static void MarkBelow(RectTransform rect)
    {
        for (int i = 0; i < rect.Children.Count; i++)
        {
            if (rect.Children[i] is not RectTransform { Layout.Stale: true } child || !child.Owner.Active) continue;
            if (Has<ILayoutPlace>(child)) MarkDirty(child);
            else MarkBelow(child);
        }
    }

    private static void CallPlacers(RectTransform rect, int axis, bool self)
    {
        var components = rect.Owner.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutPlace place || !components[i].Running || place is ILayoutSelf != self) continue;
            Lifecycle.Guard(components[i], place, axis == 0 ? static p => p.PlaceX() : static p => p.PlaceY());
        }
    }

    private static int Depth(Transform t)
    {
        int depth = 0;
        for (var at = t.Parent; at is not null; at = at.Parent) depth++;
        return depth;
    }

    private static string Path(Transform t) => t.Parent is null ? t.Owner.Name : Path(t.Parent) + "/" + t.Owner.Name;

    /// <summary>The opinion of the highest priority; of equal ones the largest.</summary>
    private struct Vote
    {
        private int above; // priority plus one, so that 0 means nobody

        public float Value { get; private set; }

        public void Add(float value, int priority)
        {
            if (value < 0 || priority + 1 < above) return;
            Value = priority + 1 > above ? value : Math.Max(Value, value);
            above = priority + 1;
        }
    }
}
