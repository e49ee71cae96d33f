namespace VIDA;

// Four panels, each stretched over the canvas, are cut back until they leave a hole for touches between them. What one sees is the darkness over them.
public partial class UlmyHighlightObject
{
    private const float smallHighlightValue = 0.7f, animTime = 0.2f;

    /// <summary>With less room above its target, the arrow points from below. In a column it points from the left, where it hides no neighbour.</summary>
    private const float ArrowRoom = 80;

    public RectTransform? shadowTop, shadowRight, shadowLeft, shadowBottom, highlightArrow;
    public Spotlight? darkness;

    private bool isSmallerHighlight;
    private float elapsedAnimTime;

    private float Scale => canvas.ScaleFactor == 0 ? 1 : canvas.ScaleFactor;

    /// <summary>No darkness and no hole: nothing can be touched, or everything.</summary>
    public void HideHighlight()
    {
        isHighlighted = false;
        var size = canvas.PixelRect.Size;
        Cut(shadowTop, default, default);
        Cut(shadowRight, new(size.X, 0), default);
        Cut(shadowLeft, new(0, size.Y), default);
        Cut(shadowBottom, new(0, size.Y), default);
        ShowShadows(false);
        highlightArrow!.GameObject.SetActive(false);
        blockAll!.SetActive(!LetsThrough);
    }

    private static void Cut(RectTransform? panel, Vector2 min, Vector2 max) => (panel!.OffsetMin, panel.OffsetMax) = (min, max);

    private void ShowShadows(bool shown)
    {
        foreach (var panel in new Component?[] { shadowTop, shadowRight, shadowLeft, shadowBottom, darkness }) panel!.GameObject.SetActive(shown);
    }

    private void PointAt(RectTransform target)
    {
        var (rect, at) = (target.Rect, new Vector2(target.Position.X, target.Position.Y));
        HighlightArea(new(rect.Min + at / Scale, rect.Size), darkness!.Around(target));
        var (p, q) = (target.Pivot, highlightArrow!.Pivot);
        float top = at.Y + rect.Height * (1 - p.Y) * Scale;
        float side = canvas.PixelRect.Height - top < ArrowRoom * Scale ? -1 : 1;
        bool beside = target.Parent?.GameObject.Get<ColumnLayout>() is not null;
        highlightArrow.LocalScale = new(1, beside ? 1 : side, 1);
        highlightArrow.LocalRotation = Angles.Euler(0, 0, beside ? 90 : 0);
        // From the target's middle, so that it doesn't matter where that has its pivot.
        var middle = at + rect.Center * Scale;
        var edge = beside ? new Vector2(-0.5f - q.Y, q.X - 0.5f) : new(q.X - 0.5f, side * (0.5f + q.Y));
        var offset = rect.Size * Scale * edge * (isSmallerHighlight ? smallHighlightValue : 1);
        highlightArrow.Position = new(middle + offset, highlightArrow.Position.Z);
    }

    private void PointAt(IntVector2 cell)
    {
        if (uiCam.OrNull() is not { } camera || SceneBattle.Instance.OrNull() is not { } battle) return;
        var (left, below, above) = (Seen(cell.x - 1, cell.y), Seen(cell.x, cell.y - 1), Seen(cell.x, cell.y + 1));
        var (corner, size) = (new Vector2(below.X, below.Y), new Vector2(above.X - left.X, left.Y - below.Y));
        HighlightArea(new(corner / Scale, size / Scale), [Corner(-0.5f, -0.5f), Corner(0.5f, -0.5f), Corner(0.5f, 0.5f), Corner(-0.5f, 0.5f)]);
        (highlightArrow!.Position, highlightArrow.LocalRotation) = (new(corner.X + size.X / 2, corner.Y + size.Y, 0), Quaternion.Identity);

        Vector3 Seen(int x, int y) => camera.ToScreen(battle.CalcGridCenter(x, y));
        Vector2 Corner(float x, float z) => darkness!.Local(camera.ToScreen(battle.CalcGridCenter(cell.x, cell.y) + new Vector3(x, 0, z)) with { Z = 0 });
    }

    /// <summary>The panels close in on a rectangle once the guide has spoken, and the darkness on an outline.</summary>
    private void HighlightArea(Rect hole, Vector2[] outline)
    {
        var size = canvas.PixelRect.Size / Scale;
        if (isSmallerHighlight) hole = new(hole.Center - hole.Size * smallHighlightValue / 2, hole.Size * smallHighlightValue);
        bool closing = elapsedAnimTime < animTime;
        if (closing && dialogBubble!.Finished) elapsedAnimTime += Clock.UnscaledDelta;
        float t = Math.Min(elapsedAnimTime / animTime, 1);
        var (min, max) = (Vector2.Lerp(default, hole.Min, t), Vector2.Lerp(size, hole.Max, t));
        highlightArrow!.GameObject.SetActive(!closing);
        blockAll!.SetActive(closing || nextButton!.GameObject.Active && !LetsThrough);
        Cut(shadowTop, new(0, max.Y), default);
        Cut(shadowRight, new(max.X, 0), new(0, max.Y - size.Y));
        Cut(shadowLeft, new(0, min.Y), new(min.X - size.X, max.Y - size.Y));
        Cut(shadowBottom, default, new(max.X - size.X, min.Y - size.Y));
        Darken(outline, size, t);
    }

    private void Darken(Vector2[] outline, Vector2 canvas, float t)
    {
        var (min, max) = (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));
        var (middle, size) = ((min + max) / 2, Vector2.Max(max - min, Vector2.One));
        var wide = Vector2.Lerp(4 * canvas / size, new(isSmallerHighlight ? smallHighlightValue : 1), t); // at first, the whole canvas lies within, also within a shape that stands on its corner
        darkness!.Light([.. outline.Select(corner => middle + (corner - middle) * wide)]);
    }
}
