namespace Content.Kit;

public static partial class Ui
{
    // Far from every map, and further from each other than a preview's camera sees.
    private const float Backstage = -1000, StageWidth = 20;

    /// <summary>
    /// A picture in which a figure stands: with a place for it, a floor and a camera, which code finds by the ids that are given here.
    /// Figures show once they lie on the layer of characters.
    /// </summary>
    public static PreviewStage Preview(EngineObject parent, string placeId = "", string floorId = "", string cameraId = "")
    {
        var picture = Picture(parent).Named("Preview").Grow(1, 1);
        var preview = picture.GameObject.Add<PreviewStage>();
        var top = picture.Transform;
        while (top.Parent is { } above) top = above; // a window's frame zooms, and the stage must not
        var stage = Part(top, "Stage", "");
        int lot = (top.GameObject.Name.Sum(static letter => letter) + top.AllInChildren<PreviewStage>(inactive: true).Length) % 50;
        stage.LocalPosition = new(Backstage - lot * StageWidth, 0, 0);

        preview.Picture = picture;
        preview.Place = Part(stage, "Place", placeId);
        preview.Place.LocalRotation = Angles.Euler(0, 195, 0);
        preview.Floor = Part(stage, "Floor", floorId).GameObject;
        var camera = preview.Camera = Part(stage, "Camera", cameraId).GameObject.Add<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalRotation) = (new(0, 1.2f, -4.2f), Angles.Euler(7, 0, 0));
        camera.FieldOfView = 23;
        camera.Near = 0.5f;
        camera.Far = StageWidth / 2;
        camera.Background = Color.Clear;
        (camera.CullingMask, camera.Enabled) = (~GameUtility.LayerMaskHidden, false);
        return preview;

        static Transform Part(Transform of, string name, string id)
        {
            var part = new GameObject(name).Transform;
            part.SetParent(of, keepWorld: false);
            return id == "" ? part : part.Id(id);
        }
    }
}
