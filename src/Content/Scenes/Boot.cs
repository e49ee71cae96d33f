namespace Content.Scenes;

/// <summary>What the program opens first. It shows the sky until the game knows where to go.</summary>
internal static class Boot
{
    [Scene("Boot")]
    private static GameObject[] Scene() => [Hands.Make(), new GameObject("Start", typeof(SceneStartup)), Backdrop(out _)];

    /// <summary>Sky and logo.</summary>
    internal static GameObject Backdrop(out RawImage sky)
    {
        var canvas = Logo("Front");
        sky = Ui.Picture(canvas, Ref.To<Texture2D>("Skies/day")).Named("Sky").Cover();
        sky.Transform.SiblingIndex = 0;
        return canvas;
    }

    /// <summary>At the same place in all scenes before home, so that one seems to stay.</summary>
    internal static GameObject Logo(string name)
    {
        var canvas = new GameObject(name, typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        Ui.Image(canvas, Ref.To<Sprite>("Title/logo")).Named("Logo").Place(Align.UpperLeft, 40, -30, 642, 205);
        return canvas;
    }
}
