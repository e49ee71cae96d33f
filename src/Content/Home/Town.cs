using Content.Kit;
using Content.World;

namespace Content.Home;

/// <summary>Kiln Square in Aldina, where the player is at home. One of the crew stands there and talks.</summary>
internal static class Town
{
    private const float FieldOfView = 34, SkyAt = 60;

    [Scene("town001")]
    private static GameObject Scene()
    {
        var town = new GameObject("Town", typeof(SceneRoot));
        Rooms.GoesOnLeaving(town);
        Under(town, Grounds.Ground("kiln_square"));
        Under(town, Eye());
        var place = new GameObject("Place").At(9.5f, 0.5f, 2.6f, 180);
        People.Shadow(place);
        Under(town, place);

        var talk = new GameObject("Talk", typeof(Canvas), typeof(Raycaster));
        Under(town, talk);
        var company = town.Add<HomeUnitManager>();
        company.m_UnitPreviewParent = place.Transform;
        company.ReactionButton = Ui.TapArea(talk).Place(Align.LowerCenter, 0, 100, 300, 480);
        var bubble = Ui.Panel(talk, Plate.Card, 18, 2).Named("Bubble").Place(Align.UpperCenter, 340, -180, 300, 116);
        company.SpeakerName = Ui.Text(bubble, "", TextLook.Heading);
        company.SpeakerName.Color = Skin.Cobalt;
        company.SpeechText = Ui.Text(bubble);
        company.SpeechBubble = bubble.Hidden().GameObject;
        town.Node<FlowNode_Startup>().Link(1, company.Pins(), 10);
        return town;
    }

    private static GameObject Eye()
    {
        var eye = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        (eye.FieldOfView, eye.Near, eye.Far, eye.Background) = (FieldOfView, 0.5f, SkyAt + 1, Color.FromRgb(0xA8D4F5));
        eye.Transform.Position = new(9.5f, 1.62f, -0.75f);
        eye.Transform.Rotation = Angles.Euler(9, 0, 0);
        var sky = new GameObject("Sky").At(0, 0, SkyAt, 0);
        sky.Add<MeshFilter>().Mesh = Ref.To<Mesh>("Home/sky");
        sky.Add<MeshRenderer>().SharedMaterial = Ref.To<Material>("Home/sky");
        sky.Transform.SetParent(eye.Transform, keepWorld: false);
        return eye!;
    }

    /// <summary>A picture that just fills the view, behind everything.</summary>
    [File("Home/sky.mesh")]
    private static byte[] Sky()
    {
        float high = SkyAt * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)), wide = high * 16 / 9;
        var mesh = new Mesh
        {
            Vertices = [new(-wide, -high, 0), new(-wide, high, 0), new(wide, high, 0), new(wide, -high, 0)],
            Normals = [.. Enumerable.Repeat(-Vector3.UnitZ, 4)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Colors = [.. Enumerable.Repeat(new Color32(255, 255, 255), 4)],
        };
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        return MeshFile.Write(mesh);
    }

    [File("Home/sky.material")]
    private static byte[] SkyPaint() => MaterialFile.Write(new Material(Shader.Find(Shader.Names.Sky)!), ("_MainTex", "Skies/day"));

    private static void Under(GameObject town, GameObject o) => o.Transform.SetParent(town.Transform, keepWorld: false);
}
