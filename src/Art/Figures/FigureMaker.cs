using Engine;

namespace Art.Figures;

/// <summary>Writes people in the parts that the game puts together, named by person, job and thing.</summary>
internal static class FigureMaker
{
    /// <summary>One for each person and job: "renn_setter".</summary>
    [Makes("CH/BODY")]
    public static void Bodies(Output to)
    {
        foreach (var look in Cast.All)
        {
            var joints = Skeleton.Joints(look);
            // What is ridden is no part of the body.
            foreach (var (job, dressed) in look.Dressed.Concat(look.Costumes))
                to.Mesh(look.Id + "_" + job, Figure.Body(dressed with { Back = Item.None }), joints);
        }
        to.Write("cloth.material", MaterialFile.Write(new Material(Shader.Find(Shader.Names.Figure)!)));
        to.Write("nodes.txt", string.Concat(Skeleton.Nodes.Select(n => $"{n.Name}\t{n.Parent}\n")));
    }

    /// <summary>What people ride on, flat below their feet, the nose in front.</summary>
    [Makes("CH/MOUNT")]
    public static void Mounts(Output to) =>
        to.Mesh("kite", Items.Make(Item.Kite).Move(Matrix4x4.CreateScale(1.2f) * Matrix4x4.CreateRotationX(PI / 2)));

    [Makes("CH/HEAD")]
    public static void Heads(Output to)
    {
        foreach (var look in Cast.All)
        {
            to.Mesh(look.Id, Figure.Head(look));
            using var face = FacePaint.Make(look);
            to.Picture(look.Id, face);
            to.Write(look.Id + ".material", MaterialFile.Write(new Material(Shader.Find(Shader.Names.Figure)!),
                ("_MainTex", "CH/HEAD/" + look.Id)));
        }
    }

    [Makes("CH/HEADOPT")]
    public static void Hats(Output to)
    {
        foreach (var look in Cast.All)
            if (Figure.Worn(look) is { } worn) to.Mesh(look.Id, worn);
    }

    [Makes("CH/HAIR")]
    public static void Hair(Output to)
    {
        foreach (var look in Cast.All)
            if (Figure.Hair(look) is { } hair) to.Mesh(look.Id, hair, Figure.HairJoints);
    }

    /// <summary>Things in hand, with the grip as their origin.</summary>
    [Makes("Equipments")]
    public static void Things(Output to)
    {
        foreach (var (name, item, gem) in Items.All) to.Mesh("Things/" + name, Items.Make(item, gem));
        to.Write("sets.tsv", "SET\tRIGHT\tLEFT\n"
            + string.Concat(Items.Sets.Select(static s => $"{s.Name}\t{s.Right}\t{s.Left}\n")));
    }

    private static void Mesh(this Output to, string name, Draft draft, params ReadOnlySpan<Matrix4x4> joints) =>
        to.Write(name + ".mesh", MeshFile.Write(draft.ToMesh(joints)));
}
