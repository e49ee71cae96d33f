using Content.Kit;

namespace Content.Battle;

// Marks that stand in the world: a ring under a unit, an arrow over it.
internal static partial class Gauges
{
    private const string Square = Folder + "Marks/square", Ring = Folder + "Marks/ring", Arrow = Folder + "Marks/arrow", Bob = Folder + "Marks/bob", Sides = Folder + "Marks/side_";

    [Tree(Folder + "Cursor")]
    private static GameObject Cursor()
    {
        var cursor = Flat("Cursor", Ring);
        cursor.Transform.LocalRotation = Angles.Euler(90, 0, 0);
        var settings = cursor.Add<UnitCursor>();
        settings.StartScale = 1.8f;
        settings.LoopScale = 1;
        settings.EndScale = 1.5f;
        settings.FadeTime = 0.25f;
        return cursor;
    }

    [Tree(TargetMarkPath)]
    private static GameObject TargetMark()
    {
        var top = new GameObject("TargetMark");
        var tip = new GameObject("Tip", typeof(MarkOverGauge));
        tip.Transform.SetParent(top.Transform, keepWorld: false);
        var lift = new GameObject("Lift", typeof(TargetMarker));
        lift.Transform.SetParent(tip.Transform, keepWorld: false);
        var arrow = Flat("Arrow", Arrow);
        arrow.Add<Billboard>();
        arrow.Transform.LocalScale = new(0.5f, 0.4f, 1);
        arrow.Transform.SetParent(lift.Transform, keepWorld: false);
        lift.Add<ClipPlayer>().Clip = Ref.To<AnimationClip>(Bob);
        return top;
    }

    // Over the units of a match between players, in the colour of their side.
    [Tree("UI/Versus_PlayerTarget")]
    private static GameObject OwnMark() => SideMark("player");

    [Tree("UI/Versus_EnemyTarget")]
    private static GameObject FoeMark() => SideMark("enemy");

    private static GameObject SideMark(string side)
    {
        var top = new GameObject("Versus_" + side);
        var mark = Flat("Root", Sides + side);
        mark.Add<Billboard>();
        mark.Add<MarkOverGauge>();
        mark.Transform.LocalScale = new(0.45f); // larger ones lie on the faces behind
        mark.Transform.SetParent(top.Transform, keepWorld: false);
        return top;
    }

    [File(Sides + "player.material")]
    private static byte[] OwnLook() => SideLook("player");

    [File(Sides + "enemy.material")]
    private static byte[] FoeLook() => SideLook("enemy");

    private static byte[] SideLook(string side) => MaterialFile.Write(new Material(Shader.Find(Shader.Names.AlphaParticle)!), ("_MainTex", "Skin/team_" + side));

    [File(Square + ".mesh")]
    private static byte[] SquareMesh()
    {
        var mesh = new Mesh
        {
            Vertices = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        };
        mesh.SetTriangles([0, 1, 2, 2, 3, 0]);
        return MeshFile.Write(mesh);
    }

    [File(Ring + ".material")]
    private static byte[] RingLook() => MaterialFile.Write(new Material(Shader.Find(Shader.Names.Cursor)!), ("_MainTex", "Skin/Marks/ring"));

    [File(Arrow + ".material")]
    private static byte[] ArrowLook() => MaterialFile.Write(new Material(Shader.Find(Shader.Names.AlphaParticle)!), ("_MainTex", "Skin/Marks/target"));

    [File(Bob + ".clip")]
    private static byte[] BobClip() => ClipFile.Write(new AnimationClip
    {
        Length = 0.9f,
        Wrap = WrapMode.Loop,
        Tracks = [new PositionTrack { Path = "Arrow", Times = [0, 0.45f, 0.9f], Values = [0, 0, 0, 0, 0.12f, 0, 0, 0, 0] }],
    });

    private static GameObject Flat(string name, string material)
    {
        var o = new GameObject(name, typeof(MeshFilter), typeof(MeshRenderer));
        o.Get<MeshFilter>()!.Mesh = Ref.To<Mesh>(Square);
        o.Get<MeshRenderer>()!.SharedMaterial = Ref.To<Material>(material);
        return o;
    }
}
