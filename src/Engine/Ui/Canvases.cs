namespace Engine;

/// <summary>All canvases on the screen: keeps their order and what they show up to date, and finds what lies under a pointer.</summary>
public static class Canvases
{
    private static readonly List<Canvas> Running = [];
    private static readonly List<DrawList> Order = [];
    private static bool sorted = true;

    /// <summary>What is on the screen, lowest canvas first.</summary>
    public static IReadOnlyList<DrawList> Shown => Order;

    /// <summary>Adds every graphic that takes a touch at a point of the picture, front first.</summary>
    public static void Hits(Vector2 pointer, List<Graphic> into)
    {
        Refresh();
        for (int i = Order.Count - 1; i >= 0; i--)
        {
            var items = Order[i].Items;
            for (int k = items.Count - 1; k >= 0; k--)
            {
                var item = items[k];
                if (!item.Touchable || !item.Graphic.RaycastTarget || !item.Clip.Contains(pointer)) continue;
                if (item.Graphic.Rectangle.Contains(pointer) && Touches(item.Graphic, pointer)) into.Add(item.Graphic);
            }
        }
    }

    /// <summary>Adds every graphic that shows at a point of the picture, front first, down to the one that takes touches there.</summary>
    public static void Seen(Vector2 pointer, List<Graphic> into)
    {
        Refresh();
        for (int i = Order.Count - 1; i >= 0; i--)
        {
            var items = Order[i].Items;
            for (int k = items.Count - 1; k >= 0; k--)
            {
                var item = items[k];
                if (item.Alpha == 0 || item.Adds || !item.Clip.Contains(pointer) || !item.Graphic.Rectangle.Contains(pointer)) continue;
                into.Add(item.Graphic);
                if (item.Touchable && item.Graphic.RaycastTarget && Touches(item.Graphic, pointer)) return;
            }
        }
    }

    /// <summary>Sizes screen canvases before the layout runs.</summary>
    internal static void FitScreen()
    {
        for (int i = 0; i < Running.Count; i++) Running[i].FitScreen();
    }

    /// <summary>Brings what changed up to date.</summary>
    internal static void Refresh()
    {
        for (int i = 0; i < Running.Count; i++)
        {
            var canvas = Running[i];
            if (!canvas.Stale) continue;
            canvas.Stale = false;
            if (ReferenceEquals(canvas.Root, canvas)) DrawListBuilder.Build(canvas);
        }
        if (!sorted) Sort();
    }

    /// <summary>Something about an object shows on the screen canvas that it stands on.</summary>
    internal static void Changed(Transform of)
    {
        Canvas? top = null;
        for (var t = of; t is not null; t = t.Parent)
            if (t is RectTransform { Canvas: { } canvas }) top = canvas;
        if (top is not null) top.Stale = true;
    }

    /// <summary>Something that any canvas may show looks different.</summary>
    internal static void ChangedAll()
    {
        foreach (var canvas in Running) canvas.Stale = true;
    }

    internal static void Switched(Canvas canvas)
    {
        var rect = (RectTransform)canvas.Transform;
        if (canvas.Running)
        {
            rect.Canvas = canvas;
            canvas.Stale = true;
            Running.Add(canvas);
        }
        else
        {
            Running.Remove(canvas);
            canvas.Drawn = null;
            foreach (var other in Running)
                if (other.Transform.IsChildOf(rect)) other.Drawn = null; // those with their own place in the order go too
        }
        Changed(rect);
        if (!canvas.Running) rect.Canvas = null;
        Resort();
    }

    internal static void Resort() => sorted = false;

    private static bool Touches(Graphic graphic, Vector2 pointer)
    {
        try
        {
            return graphic.HitTest(pointer);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, graphic);
            return false;
        }
    }

    private static void Sort()
    {
        sorted = true;
        Order.Clear();
        foreach (var canvas in Running)
            if (canvas.Drawn is { } list) Order.Add(list);
        Order.Sort(static (a, b) =>
            (a.Canvas.SortingOrder, a.Canvas.InstanceId).CompareTo((b.Canvas.SortingOrder, b.Canvas.InstanceId)));
    }
}
