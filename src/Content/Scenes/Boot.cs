namespace Content.Scenes;

/// <summary>What the program opens first.</summary>
internal static class Boot
{
    [Scene("Boot")]
    private static GameObject Scene()
    {
        var screen = new GameObject("Boot", typeof(RectTransform), typeof(Canvas), typeof(Raycaster));
        var ground = Child(screen, "Ground").GameObject.Add<Image>();
        ground.Color = Color.FromRgb(0x2F56C2);
        var title = Child(screen, "Title").GameObject.Add<Label>();
        title.Text = "Tessaril";
        title.Size = 156;
        return screen;
    }

    private static RectTransform Child(GameObject parent, string name)
    {
        var rect = new GameObject(name).Add<RectTransform>();
        rect.SetParent(parent.Transform, keepWorld: false);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        return rect;
    }
}
