namespace Content.Kit;

/// <summary>
/// The words that screens are written in. Each makes a part below its first argument and answers the component that the screen's
/// own field wants. Containers lay out by themselves: no screen writes positions.
/// </summary>
public static partial class Ui
{
    /// <summary>A canvas of its own, above those that are there.</summary>
    public static GameObject Sheet(string name) => new(name, typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack));

    /// <summary>Adds an object with a component inside a container.</summary>
    internal static T Make<T>(EngineObject parent, string name) where T : Component
    {
        var rect = MakeRect(name);
        rect.SetParent(Ground.InnerOf(parent), false);
        return rect as T ?? rect.GameObject.Add<T>();
    }

    internal static RectTransform MakeRect(string name)
    {
        var rect = new GameObject(name).Add<RectTransform>();
        rect.SizeDelta = default;
        return rect;
    }

    internal static void Stretch(RectTransform rect, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.One, new(0.5f));
        (rect.OffsetMin, rect.OffsetMax) = (new(left, bottom), new(-right, -top));
    }

    /// <summary>Lets a part take the width of a column that it stands in.</summary>
    private static T Fill<T>(T c) where T : Component =>
        c.Transform.Parent?.GameObject.Get<LineLayout>() is ColumnLayout ? c.Grow() : c;

    private static ColumnLayout Column(Component on, float spacing, Padding padding, Align align = Align.UpperLeft)
    {
        var layout = on.GameObject.Add<ColumnLayout>();
        (layout.Spacing, layout.Padding, layout.ChildAlign) = (spacing, padding, align);
        return layout;
    }

    private static RowLayout SideBySide(Component on, float spacing, Padding padding, Align align = Align.MiddleLeft)
    {
        var layout = on.GameObject.Add<RowLayout>();
        (layout.Spacing, layout.Padding, layout.ChildAlign) = (spacing, padding, align);
        return layout;
    }
}
