using static Art.Figures.Skeleton;

namespace Art.Figures;

/// <summary>
/// A person in parts, as the game puts them together: the body bends with its joints; head, hair and what is worn on the
/// head lie in the space of the head's bone, so that any head fits any body.
/// </summary>
internal static class Figure
{
    public static Draft Body(Look look)
    {
        var body = Together(Figures.Body.Pieces(look)).Change(v => v with { Position = Fit(look, v.Position) });
        var back = Matrix4x4.CreateRotationZ(.6f) * Matrix4x4.CreateTranslation(Fit(look, V(0, .50f, -.135f)));
        return body.Add(Items.Make(look.Back).Move(back).Hang(Chest));
    }

    public static Draft Head(Look look) => InHead(Figures.Head.Make(look));

    /// <summary>Hats, beards and glasses; null for a bare head.</summary>
    public static Draft? Worn(Look look)
    {
        var worn = Together([() => Hats.Make(look), () => Beards.Make(look)]);
        return worn.Vertices.Count == 0 ? null : InHead(worn);
    }

    /// <summary>Bends with two joints: the head itself, and what swings behind it. Null for the bald.</summary>
    public static Draft? Hair(Look look)
    {
        var hair = Figures.Hair.Make(look);
        return hair.Vertices.Count == 0 ? null : InHead(hair).Change(v =>
        {
            float swings = 0;
            for (int i = 0; i < 4; i++) if (v.Bones[i] == Tail) swings += v.Weights[i];
            return v with { Bones = new(0, 1, 0, 0), Weights = new(1 - swings, swings, 0, 0) };
        });
    }

    /// <summary>The two joints of hair, in the head's space.</summary>
    public static Matrix4x4[] HairJoints => [Matrix4x4.Identity,
        Matrix4x4.CreateTranslation(Bones[Tail].From - Bones[Skeleton.Head].From)];

    private static Draft InHead(Draft part) => part.Move(0, -Bones[Skeleton.Head].From.Y, 0);

    private static Draft Together(IEnumerable<Func<Draft>> pieces)
    {
        var mesh = new Draft();
        foreach (var piece in pieces.AsParallel().AsOrdered().Select(make => make().CloseOutline())) mesh.Add(piece);
        return mesh;
    }
}
