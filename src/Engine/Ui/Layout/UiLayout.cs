namespace Engine;

/// <summary>
/// Runs the layout passes: widths measured children first and placed parents first, then heights the same way, since texts
/// wrap to their final width.
/// </summary>
public static class UiLayout
{
    private const int MostRounds = 8;

    private static readonly HashSet<RectTransform> Dirty = [];
    private static readonly List<RectTransform> Batch = [];
    private static RectTransform? current;
    private static bool updating;

    /// <summary>Asks for a new layout at the end of the frame, from the topmost group that this rectangle depends on.</summary>
    public static void MarkDirty(RectTransform rect)
    {
        if (rect.Gone) return;
        var top = TopOf(rect);
        if (Has<ILayoutPlace>(top)) Dirty.Add(top);
    }

    /// <summary>Lays out a rectangle and everything below it at once.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        if (rect.Gone) return;
        var outer = current;
        current = rect;
        Measure(rect, 0);
        Place(rect, 0);
        Measure(rect, 1);
        Place(rect, 1);
        current = outer;
    }

    /// <summary>Lays out everything that was marked. Placing may mark more, so it repeats a few times.</summary>
    public static void UpdateAll()
    {
        if (updating || Dirty.Count == 0) return;
        updating = true;
        RunRounds();
        updating = false;
    }

    private static void RunRounds()
    {
        for (int round = 0; Dirty.Count > 0; round++)
        {
            if (round == MostRounds)
            {
                EngineLog.Warning($"The layout of {Path(Dirty.First())} doesn't come to rest.");
                Dirty.Clear();
                return;
            }
            Batch.AddRange(Dirty);
            Dirty.Clear();
            Batch.Sort(static (a, b) => Depth(a) - Depth(b));
            foreach (var rect in Batch)
                if (rect.Owner.Runs) RebuildNow(rect);
            Batch.Clear();
        }
    }

    /// <summary>What a rectangle asks for along an axis; 0 without any opinion.</summary>
    public static (float Min, float Preferred, float Flexible) SizesOf(RectTransform rect, int axis)
    {
        float min = Best(rect, axis, static s => s.Min);
        return (min, Math.Max(min, Best(rect, axis, static s => s.Preferred)), Best(rect, axis, static s => s.Flexible));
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
        if (!ReferenceEquals(TopOf(rect), current)) MarkDirty(rect);
    }

    private static RectTransform TopOf(RectTransform rect)
    {
        while (IsPlaced(rect)) rect = (RectTransform)rect.Parent!;
        return rect;
    }

    // Whether a group above gives this rectangle its place.
    private static bool IsPlaced(RectTransform rect)
    {
        if (rect.Parent is not RectTransform parent) return false;
        foreach (var c in parent.Owner.Components)
            if (c is ILayoutPlace and not ILayoutSelf && c.Running) return true;
        return false;
    }

    internal static void Forget() => Dirty.Clear();

    private static float Best(RectTransform rect, int axis, Func<ILayoutSize, Vector2> read)
    {
        float best = 0;
        int highest = int.MinValue;
        foreach (var c in rect.Owner.Components)
        {
            if (c is not ILayoutSize size || !c.Running || size.Priority < highest) continue;
            float value = read(size)[axis];
            if (value < 0) continue;
            best = size.Priority > highest ? value : Math.Max(best, value);
            highest = size.Priority;
        }
        return best;
    }

    private static bool Has<T>(RectTransform rect)
    {
        foreach (var c in rect.Owner.Components)
            if (c is T && c.Running) return true;
        return false;
    }

    private static void Measure(RectTransform rect, int axis)
    {
        if (!Has<ILayoutSize>(rect) && !Has<ILayoutPlace>(rect)) return;
        for (int i = 0; i < rect.Children.Count; i++)
            if (rect.Children[i] is RectTransform child && child.Owner.Active) Measure(child, axis);
        foreach (var c in rect.Owner.Components.ToArray())
        {
            if (c is not ILayoutSize size || !c.Running) continue;
            Guard(c, size, axis == 0 ? static s => s.MeasureX() : static s => s.MeasureY());
        }
    }

    private static void Place(RectTransform rect, int axis)
    {
        if (!Has<ILayoutPlace>(rect) && !Has<ILayoutSize>(rect)) return;
        var components = rect.Owner.Components.ToArray();
        for (int pass = 0; pass < 2; pass++)
        {
            foreach (var c in components)
            {
                if (c is not ILayoutPlace place || !c.Running || c is ILayoutSelf != (pass == 0)) continue;
                Guard(c, place, axis == 0 ? static p => p.PlaceX() : static p => p.PlaceY());
            }
        }
        for (int i = 0; i < rect.Children.Count; i++)
            if (rect.Children[i] is RectTransform child && child.Owner.Active) Place(child, axis);
    }

    private static void Guard<T>(Component c, T target, Action<T> call)
    {
        try
        {
            call(target);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, c);
        }
    }

    private static int Depth(Transform t)
    {
        int depth = 0;
        for (var at = t.Parent; at is not null; at = at.Parent) depth++;
        return depth;
    }

    private static string Path(Transform t) => t.Parent is null ? t.Owner.Name : Path(t.Parent) + "/" + t.Owner.Name;
}
