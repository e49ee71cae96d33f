namespace Tessaril;

/// <summary>A plain page of text for trouble that keeps the game from showing anything of its own.</summary>
internal static class Notice
{
    public static void Show(string text)
    {
        var page = new GameObject("Notice", typeof(RectTransform), typeof(Canvas));
        var label = new GameObject("Text").Add<Label>();
        var rect = (RectTransform)label.Transform;
        rect.SetParent(page.Transform, keepWorld: false);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, new Vector2(-200, -200));
        (label.Text, label.Size, label.Align) = (text, 25, Align.MiddleCenter);
    }
}
