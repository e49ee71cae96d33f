/*
 * Makes templates out of the mesh files in the resource folders. Each finds the files and hands
 * their paths to a maker: Body for meshes with a skeleton, Hair for those with a swaying tail,
 * Stiff for those without joints. Body and Hair get the joints' places at rest from the mesh's
 * bind poses through AtRest, set the nodes with Place and bind the mesh to them with Dress. Rigs
 * and Faces then add what moves by itself.
 */
using Content.Tables;

namespace Content.World;

/// <summary>Puts made meshes into templates: bodies with their joints, heads, hair, things in hand.</summary>
internal static class Models
{
    [Tree("CH/BODY")]
    public static IEnumerable<(string Name, GameObject Tree)> Bodies() => Each("CH/BODY", static path =>
    {
        var body = Body(path);
        // Asked for the person, not for the clothes: a body ending in "renn_setter" gets the mount
        // if there is a mesh "renn_" plus the id of any job that rides.
        if (Rides(path)) Rigs.Saddle(body, Stiff("CH/MOUNT/kite", Cloth));
        if (path is "CH/BODY/Creatures/treasure" or "CH/BODY/Creatures/gem") body.Add<MapPickup>().DropEffectOffset = Vector3.UnitY * 0.5f;
        return body;
    });

    [Tree("CH/HEAD")]
    public static IEnumerable<(string Name, GameObject Tree)> Heads() => Each("CH/HEAD", static path =>
    {
        // A head has a material of its own under the same path as its mesh, unlike the rest, which
        // shares Cloth.
        var head = Stiff(path, path);
        Faces.Blink(head);
        return head;
    });

    [Tree("CH/HEADOPT")]
    public static IEnumerable<(string Name, GameObject Tree)> Hats() => Each("CH/HEADOPT", static path => Stiff(path, Cloth));

    [Tree("CH/HAIR")]
    public static IEnumerable<(string Name, GameObject Tree)> Hair() => Each("CH/HAIR", Hair);

    /// <summary>A young thistlehog that has taken to somebody who always knows the way.</summary>
    [Tree("Pets/stray")]
    public static GameObject Stray() => Small("thistlehog", 0.45f);

    /// <summary>Goes wherever it is counted.</summary>
    [Tree("Pets/sheep")]
    public static GameObject Sheep() => Small("sheep", 0.55f);

    private static GameObject Small(string creature, float size)
    {
        var pet = Body("CH/BODY/Creatures/" + creature);
        // Scales the root alone, so the joints below keep their places relative to it.
        pet.Transform.LocalScale = new(size);
        return pet;
    }

    /// <summary>What people hold, with the grip as its origin.</summary>
    [Tree("Equipments/Things")]
    public static IEnumerable<(string Name, GameObject Tree)> Things() => Each("Equipments/Things", static path => Stiff(path, Cloth));

    // Whoever has such a job has the mount in all clothes; the job at hand then shows it.
    private static bool Rides(string body) => Sheet.Read("Jobs").Rows.Exists(job =>
        job.Find("rides") is not null && Resources.Load<Mesh>($"{body[..(body.LastIndexOf('_') + 1)]}{job["id"].ToLowerInvariant()}").Exists());

    internal const string Cloth = "CH/BODY/cloth";

    internal static GameObject Hair(string path)
    {
        // Clips find it under this name.
        var hair = new GameObject("Hair");
        var tail = new GameObject("Tail");
        tail.Transform.SetParent(hair.Transform, false);
        // The second bind pose belongs to the tail, so a hair mesh needs at least two. Its place
        // is used as it is, relative to the hair's own node.
        Place(tail, AtRest(path)[1]);
        Dress(hair, path, [hair.Transform, tail.Transform]);
        Rigs.Sways(hair, Rigs.Locks);
        return hair;
    }

    /// <summary>A body whose nodes stand where the mesh was bound to them.</summary>
    internal static GameObject Body(string path)
    {
        string folder = path[..path.LastIndexOf('/')];
        // One list serves all bodies of a folder. A line holds a node's name and the index of its
        // parent, negative for the root.
        string[][] nodes = [.. Resources.Load<TextAsset>(folder + "/nodes")!.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static l => l.Split('\t'))];
        var joints = AtRest(path);
        var body = new GameObject(path[(path.LastIndexOf('/') + 1)..], typeof(ClipPlayer));
        var bones = new Transform[nodes.Length];
        // Parents must come before their children in the list, since bones[parent] has to be
        // filled already. The order must also be that of the mesh's bind poses, as joints and
        // bones share the index.
        for (int i = 0; i < nodes.Length; i++)
        {
            int parent = int.Parse(nodes[i][1], System.Globalization.CultureInfo.InvariantCulture);
            var node = new GameObject(nodes[i][0]);
            bones[i] = node.Transform;
            bones[i].SetParent(parent < 0 ? body.Transform : bones[parent], false);
            // Joints are given in the space of the mesh, but nodes want places relative to their
            // parent, so the parent's is taken off. Without rotation, a joint at height 1.3 below
            // a parent at 1.0 gets 0.3.
            var above = Matrix4x4.Identity;
            if (parent >= 0) Matrix4x4.Invert(joints[parent], out above);
            Place(node, joints[i] * above);
        }
        var skin = new GameObject("Skin");
        skin.Transform.SetParent(body.Transform, false);
        Dress(skin, path, bones);
        Rigs.Settle(body, joints, TopOf(path), Worn(path));
        return body;
    }

    /// <summary>How far hair and hat of whom the body belongs to reach above the neck.</summary>
    private static float Worn(string body)
    {
        // The person's name is what stands before the first underscore: "renn_setter" looks for
        // CH/HAIR/renn and CH/HEADOPT/renn.
        string name = body[(body.LastIndexOf('/') + 1)..].Split('_')[0];
        return Math.Max(TopOf("CH/HAIR/" + name), TopOf("CH/HEADOPT/" + name));
    }

    /// <summary>
    /// A mesh that doesn't exist counts as 0, so bald or hatless people need no special case.
    /// </summary>
    private static float TopOf(string mesh) => Resources.Load<Mesh>(mesh)?.Bounds.Max.Y ?? 0;

    internal static GameObject Stiff(string path, string material)
    {
        var thing = new GameObject(path[(path.LastIndexOf('/') + 1)..]);
        thing.Add<MeshFilter>().Mesh = Ref.To<Mesh>(path);
        thing.Add<MeshRenderer>().SharedMaterial = Ref.To<Material>(material);
        return thing;
    }

    /// <summary>
    /// The mesh refers to bones by index, so they must come in the order of its bind poses.
    /// </summary>
    private static void Dress(GameObject o, string mesh, Transform[] bones)
    {
        var renderer = o.Add<SkinnedMeshRenderer>();
        renderer.Mesh = Ref.To<Mesh>(mesh);
        renderer.Bones = bones;
        renderer.SharedMaterial = Ref.To<Material>(Cloth);
    }

    /// <summary>
    /// A bind pose leads from the mesh to the joint; its inverse is where the joint stands at rest.
    /// </summary>
    private static Matrix4x4[] AtRest(string mesh) => [.. Resources.Load<Mesh>(mesh)!.BindPoses.Select(static bind =>
    {
        Matrix4x4.Invert(bind, out var joint);
        return joint;
    })];

    private static void Place(GameObject o, Matrix4x4 place)
    {
        // Scale is dropped: nodes take over position and rotation only.
        Matrix4x4.Decompose(place, out _, out var turn, out var at);
        (o.Transform.LocalPosition, o.Transform.LocalRotation) = (at, turn);
    }

    private static IEnumerable<(string Name, GameObject Tree)> Each(string folder, Func<string, GameObject> make)
    {
        string root = Path.Combine(Paths.Data, "Resources", folder);
        // Sorted because the file system promises no order. Names keep their subfolder, with
        // forward slashes and no extension, so that they fit resource paths: "Creatures/sheep"
        // becomes "CH/BODY/Creatures/sheep" for the maker.
        return Directory.EnumerateFiles(root, "*.mesh", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/'))
            .Select(name => (name, make($"{folder}/{name}")));
    }
}
