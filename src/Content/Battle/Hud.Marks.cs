namespace Content.Battle;

// Arrows on the ground around a unit that is to turn.
internal static partial class Hud
{
    private const string ArrowPath = "UI/Battle/DirectionArrow", ArrowMesh = "UI/Battle/arrow";
    private const string PlainArrow = "UI/Battle/arrow_plain", ChosenArrow = "UI/Battle/arrow_chosen";

    [Tree(ArrowPath)]
    private static GameObject Arrow()
    {
        var arrow = new GameObject("DirectionArrow", typeof(DirectionArrow));
        arrow.Transform.LocalPosition = new(0, 0.06f, 0.95f);
        var look = new GameObject("Look");
        look.Transform.SetParent(arrow.Transform, keepWorld: false);
        Side("Plain", PlainArrow);
        Side("Chosen", ChosenArrow);
        arrow.Transform.Plays(new MotionGraph()
            .State("normal", Shown(chosen: false), loop: true).State("chosen", Shown(chosen: true), loop: true)
            .State("press", Shown(chosen: true).Zoom(1, 1.7f, 0.2f, path: "Look")).State("close", Shown(chosen: false).Zoom(1, 0, 0.15f, path: "Look"))
            .Go("press", "state", 1).Go("close", "state", 3).Go("chosen", "state", 2).Go("normal", "state", 0));
        return arrow;

        void Side(string name, string material)
        {
            var side = new GameObject(name, typeof(MeshFilter), typeof(MeshRenderer));
            side.Get<MeshFilter>()!.Mesh = Ref.To<Mesh>(ArrowMesh);
            side.Get<MeshRenderer>()!.SharedMaterial = Ref.To<Material>(material);
            side.Transform.SetParent(look.Transform, keepWorld: false);
        }
    }

    private static MotionClip Shown(bool chosen) => new MotionClip().Show(!chosen, "Look/Plain").Show(chosen, "Look/Chosen").Last(0.1f);

    [File(ArrowMesh + ".mesh")]
    private static byte[] ArrowShape()
    {
        const float half = 0.3f;
        var mesh = new Mesh
        {
            Vertices = [new(-half, 0, -half), new(-half, 0, half), new(half, 0, half), new(half, 0, -half)],
            Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        };
        mesh.SetTriangles([0, 1, 2, 2, 3, 0]);
        return MeshFile.Write(mesh);
    }

    [File(PlainArrow + ".material")]
    private static byte[] PlainLook() => ArrowLook("plain");

    [File(ChosenArrow + ".material")]
    private static byte[] ChosenLook() => ArrowLook("chosen");

    // They show through whoever stands beside the unit.
    private static byte[] ArrowLook(string name) =>
        MaterialFile.Write(new Material(Shader.Find(Shader.Names.AlphaParticle + " NoZTest (TwoSided)")!), ("_MainTex", "Skin/Marks/turn_" + name));
}
