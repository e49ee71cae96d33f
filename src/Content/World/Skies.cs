namespace Content.World;

/// <summary>Pictures of skies, which hang on a camera and fill what it sees behind everything.</summary>
internal static class Skies
{
    private const float PictureWidth = 1334, PictureHeight = 750;

    /// <summary>A cloud crosses the window in ten minutes.</summary>
    private const float Drift = 0.0017f;

    /// <summary>For a camera that shows the open air to the whole window.</summary>
    public static void Behind(Camera camera, string sky)
    {
        float far = camera.Far * 0.95f, height = 2 * far * MathF.Tan(camera.FieldOfView / 2 * MathF.PI / 180);
        var sheet = new GameObject("Sky").At(0, 0, far, 0);
        sheet.Transform.LocalScale = new(height * PictureWidth / PictureHeight, height, 1);
        sheet.Add<MeshFilter>().Mesh = Ref.To<Mesh>("Skies/sheet");
        sheet.Add<MeshRenderer>().SharedMaterial = Ref.To<Material>("Skies/Round/" + sky);
        var drift = sheet.Add<UVScroll>();
        (drift.Speed, drift.Limit) = (new(Drift, 0), new(1, 0));
        sheet.Transform.SetParent(camera.Transform, keepWorld: false);
        camera.GameObject.Add<SmoothEdges>();
    }
}
