namespace Engine;

/// <summary>Places parts of sliders and scrollbars along their range.</summary>
internal static class AxisBar
{
    /// <summary>Anchors a rectangle between two parts of its parent.</summary>
    public static void Place(RectTransform rect, Direction direction, float from, float to)
    {
        if (direction is Direction.RightToLeft or Direction.TopToBottom) (from, to) = (1 - to, 1 - from);
        bool across = direction is Direction.LeftToRight or Direction.RightToLeft;
        (rect.AnchorMin, rect.AnchorMax) = across
            ? (new Vector2(from, rect.AnchorMin.Y), new Vector2(to, rect.AnchorMax.Y))
            : (new Vector2(rect.AnchorMin.X, from), new Vector2(rect.AnchorMax.X, to));
    }

    /// <summary>Where along a range a pointer is, from 0 to 1 and beyond; null when the range has no length.</summary>
    public static float? Part(RectTransform range, Direction direction, Vector2 pointer, Vector2 grip)
    {
        if (!range.ToLocal(pointer, out var local)) return null;
        var rect = range.Rect;
        bool across = direction is Direction.LeftToRight or Direction.RightToLeft;
        float length = across ? rect.Width : rect.Height;
        if (length <= 0) return null;
        float part = (across ? local.X - grip.X - rect.XMin : local.Y - grip.Y - rect.YMin) / length;
        return direction is Direction.RightToLeft or Direction.TopToBottom ? 1 - part : part;
    }
}
