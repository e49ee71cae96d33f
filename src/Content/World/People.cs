using System.Globalization;

namespace Content.World;

/// <summary>Whole people for sample scenes. In battle the game itself puts them together from the same parts.</summary>
internal static class People
{
    private static readonly string[] Shown = ["renn", "elspeth", "orin", "suzu", "wick", "pell", "ingrit"];

    /// <summary>Somebody in the clothes of a job, with things in the right and the left hand.</summary>
    public static GameObject Person(string id, string job, string right = "", string left = "")
    {
        var body = Models.Body($"CH/BODY/{id}_{job}");
        var nodes = body.AllInChildren<Transform>().ToDictionary(static t => t.GameObject.Name);
        var head = nodes["Bip001 Head"];
        Hang(Models.Stiff("CH/HEAD/" + id, "CH/HEAD/" + id), head);
        if (Resources.Load<Mesh>("CH/HAIR/" + id).Exists()) Hang(Hair(id), head);
        if (Resources.Load<Mesh>("CH/HEADOPT/" + id).Exists()) Hang(Models.Stiff("CH/HEADOPT/" + id, Models.Cloth), head);
        if (right != "") Hang(Models.Stiff("Equipments/Things/" + right, Models.Cloth), nodes["Right Grip"]);
        if (left != "") Hang(Models.Stiff("Equipments/Things/" + left, Models.Cloth), nodes["Left Grip"]);
        Shadow(body);
        return body;
    }

    public static GameObject At(this GameObject o, float x, float y, float z, float turn)
    {
        (o.Transform.LocalPosition, o.Transform.LocalRotation) = (new(x, y, z), Angles.Euler(0, turn, 0));
        return o;
    }

    /// <summary>Goes through motions one after the other, again and again.</summary>
    public static void Plays(this GameObject o, params string[] clips)
    {
        var graph = new MotionGraph();
        foreach (var (i, clip) in clips.Index()) graph.State($"{i}", Ref.To<AnimationClip>(clip));
        for (int i = 0; i < clips.Length; i++) graph.Then($"{i}", $"{(i + 1) % clips.Length}");
        o.Add<Animator>().Graph = graph;
    }

    /// <summary>A clip that carries somebody to the right and back again, with a turn at each end.</summary>
    public static byte[] Patrol(Vector3 left, Vector3 right, float seconds)
    {
        const float turning = 0.3f;
        float[] times = [0, seconds, seconds + turning, 2 * seconds + turning, 2 * (seconds + turning)];
        Vector3[] places = [left, right, right, left, left];
        Quaternion there = Angles.Euler(0, 90, 0), back = Angles.Euler(0, 270, 0);
        Quaternion[] turns = [there, there, back, back, there];
        return ClipFile.Write(new AnimationClip
        {
            Length = times[^1],
            Wrap = WrapMode.Loop,
            Tracks =
            [
                new PositionTrack { Times = times, Values = [.. places.SelectMany(static p => new[] { p.X, p.Y, p.Z })] },
                new RotationTrack { Times = times, Values = [.. turns.SelectMany(static q => new[] { q.X, q.Y, q.Z, q.W })] },
            ],
        });
    }

    private static GameObject Hair(string id)
    {
        var hair = Models.Hair("CH/HAIR/" + id);
        hair.Name += "(Clone)"; // as clips know it
        hair.InChildren<SkinnedMeshRenderer>()!.SharedMaterial = Ref.To<Material>("Gallery/Hair/" + id);
        return hair;
    }

    [File("Gallery/Hair")]
    private static IEnumerable<(string Name, byte[] Bytes)> Dyes() =>
        from line in Resources.Load<TextAsset>("Data/CHDB")!.Text.Split('\n')
        let row = line.Split('\t')
        where Shown.Contains(row[0])
        group row by row[0] into person
        select (person.Key + ".material", Dye(person.First()[8], person.First()[9]));

    private static byte[] Dye(string roots, string tips)
    {
        var material = new Material(Shader.Find(Shader.Names.Figure)!);
        material.SetColor("_hairColor0", Parse(roots));
        material.SetColor("_hairColor1", Parse(tips));
        return MaterialFile.Write(material);
    }

    private static Color Parse(string rgb) =>
        rgb.Split(',') is [var r, var g, var b] ? new Color32(Byte(r), Byte(g), Byte(b)) : throw new InvalidDataException($"{rgb} is no colour.");

    private static byte Byte(string number) => byte.Parse(number, CultureInfo.InvariantCulture);

    private static void Hang(GameObject o, Transform on) => o.Transform.SetParent(on, keepWorld: false);

    internal static void Shadow(GameObject under)
    {
        var projector = new GameObject("Shadow").At(0, 1, 0, 0).Add<Projector>();
        projector.Transform.LocalRotation = Angles.Euler(90, 0, 0);
        (projector.OrthographicSize, projector.Near, projector.Far) = (0.36f, 0, 4);
        projector.Material = Ref.To<Material>("Gallery/shadow");
        Hang(projector!, under.Transform);
    }

    [File("Gallery/shadow.material")]
    private static byte[] ShadowMaterial() => MaterialFile.Write(new Material(Shader.Find(Shader.Names.BlobShadow)!));
}
