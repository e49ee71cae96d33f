namespace Engine.Tests.Ui;

/// <summary>Helpers to put up small canvases.</summary>
public abstract class UiTest : EngineTest
{
    protected static Canvas Screen(string name = "Screen", int order = 0)
    {
        var canvas = new GameObject(name).Add<Canvas>();
        canvas.GameObject.Add<Raycaster>();
        canvas.SortingOrder = order;
        return canvas;
    }

    /// <summary>Adds a plain rectangle; its place counts from the parent's lower left corner.</summary>
    protected static Image Box(Component parent, string name, float x, float y, float width, float height)
    {
        var rect = new GameObject(name).Add<RectTransform>();
        rect.SetParent(parent.Transform, false);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
        return rect.GameObject.Add<Image>();
    }

    /// <summary>Names of all graphics that are drawn, from back to front.</summary>
    protected static string Drawn() =>
        string.Join(' ', Canvases.Shown.SelectMany(static l => l.Items).Select(static i => i.Graphic.GameObject.Name));

    /// <summary>Names of what a pointer touches, front first.</summary>
    protected static string Hits(float x, float y)
    {
        var found = new List<Graphic>();
        Canvases.Hits(new(x, y), found);
        return string.Join(' ', found.Select(static g => g.GameObject.Name));
    }
}
