namespace Content.World;

/// <summary>Where whoever makes clips looks at them: one unit, a foe before it, and the cameras of the clip.</summary>
internal static class Preview
{
    private const float Height = 0.5f, FilmedFrom = 3.4f, EyeLevel = 1.1f;
    private static readonly Vector3 Place = new(4.5f, Height, 3.5f);

    [Scene("UnitPreview")]
    private static GameObject[] Scene()
    {
        var cameras = new GameObject("Cameras", typeof(ClipPlayer)).At(Place.X, Place.Y, Place.Z, 0);
        for (int i = 0; i < 2; i++)
        {
            var camera = new GameObject($"Camera00{i + 1}");
            camera.Transform.SetParent(cameras.Transform, keepWorld: false);
            (camera.Transform.LocalPosition, camera.Transform.LocalRotation) = Round(i == 0 ? 30 : 120);
        }
        var foe = new GameObject("Foe", typeof(ClipPlayer)).At(Place.X, Place.Y, Place.Z + 1, 180);
        var target = Models.Body("CH/BODY/Creatures/thistlehog");
        target.Name = "Enm_Distance_dummy";
        target.Transform.SetParent(foe.Transform, keepWorld: false);

        var unit = new GameObject("Unit").At(Place.X, Place.Y, Place.Z, 0).Add<PreviewUnitController>();
        (unit.UnitID, unit.JobID) = ("UN_V2_RENN", "JB_SETTER");
        (unit.mCameraPos, unit.mEnemyPos) = (cameras, foe);
        unit.GameObject.SetActive(false);
        return [Eye(), Grounds.Ground("meadow"), cameras, foe, unit.GameObject, Controls(unit)];
    }

    private static GameObject Controls(PreviewUnitController unit)
    {
        var sheet = new GameObject("Controls", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        var controls = sheet.Add<PreviewControls>();
        controls.mTemplate = unit;
        var panel = Ui.Panel(sheet, Plate.Window, 20).Place(Align.UpperLeft, 20, -20, 330, 420);
        controls.Units = Ui.LongPulldown(panel, 290).Named("Unit");
        controls.Clips = Ui.LongPulldown(panel, 290, 9).Named("Clip");
        controls.Cameras = Ui.LongPulldown(panel, 290).Named("Cameras");
        controls.Loop = Ui.Toggle(panel, "Again and again", true);
        controls.Slowly = Ui.Toggle(panel, "Slowly");
        controls.ThroughCamera = Ui.Toggle(panel, "Through the camera");
        controls.Mirror = Ui.Toggle(panel, "Mirrored");
        new GameObject("Events").Add<PointerModule>().Transform.SetParent(sheet.Transform, keepWorld: false);
        return sheet;
    }

    private static GameObject Eye()
    {
        var eye = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        eye.FieldOfView = 28;
        eye.Near = 0.5f;
        eye.Far = 60;
        eye.Background = Color.FromRgb(0xA8D4F5);
        eye.Transform.Rotation = Angles.Euler(22, 150, 0);
        eye.Transform.Position = Place + Vector3.UnitY * 0.6f - eye.Transform.Forward * 6;
        return eye!;
    }

    /// <summary>Goes once round whoever is filmed.</summary>
    [File("Camera/round.clip")]
    private static byte[] Walk() => Filming.Clip(24, static time => Round(360 * time), WrapMode.Loop);

    private static (Vector3 Place, Quaternion Turn) Round(float degrees)
    {
        var turn = Angles.Euler(0, degrees, 0);
        return (Vector3.Transform(Vector3.UnitZ * FilmedFrom, turn) + Vector3.UnitY * EyeLevel, turn * Angles.Euler(-6, 0, 0));
    }
}
