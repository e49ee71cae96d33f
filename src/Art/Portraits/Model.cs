/*
 * Turns a person or a creature into one finished mesh that can be drawn without further posing.
 * For a person, the joints of one clip frame are worked out from parent to child, the body is bent
 * over them, and head, worn things, hair and held things are moved onto their joints in the same
 * room. A creature is taken as it is made, with its outline closed.
 */
using Art.Figures;
using Art.Monsters;
using Art.Motion;

namespace Art.Portraits;

/// <summary>Something posed for a picture: finished corners in the room, and the face that skin takes its color from.</summary>
internal sealed record Model(Draft Shape, SkiaSharp.SKBitmap? Face = null)
{
    /// <summary>A person in a moment of a clip, with what the hands hold.</summary>
    public static Model Of(Look look, Clip clip, int frame, bool armed = true)
    {
        var stance = clip.Frames[frame];
        var rest = Skeleton.Joints(look);
        var now = new Matrix4x4[rest.Length];
        // Each joint builds on now[parent], so Skeleton.Nodes has to list parents before their
        // children.
        for (int i = 0; i < now.Length; i++)
        {
            int parent = Skeleton.Nodes[i].Parent;
            if (parent < 0)
            {
                now[i] = Matrix4x4.CreateScale(stance.Scale) * Matrix4x4.CreateTranslation((rest[i].Translation
                    + stance.Hips * V(1, look.Tall, 1)) * stance.Scale);
                continue;
            }
            var step = rest[i] * Inverse(rest[parent]);
            // The joint turns about itself first, then takes its rest offset from the parent, then
            // the parent's pose. Joints after Cloth have no turn of their own and follow rigidly.
            now[i] = (i <= Skeleton.Cloth ? Matrix4x4.CreateFromQuaternion(stance.Turns[i])
                : Matrix4x4.Identity) * step * now[parent];
        }

        var shape = Bent(Figure.Body(look), [.. rest.Select((joint, i) => Inverse(joint) * now[i])]);
        var head = now[Skeleton.Head];
        shape.Add(Figure.Head(look).CloseOutline().Move(head));
        if (Figure.Worn(look) is { } worn) shape.Add(worn.CloseOutline().Move(head));
        if (Figure.Hair(look) is { } hair)
        {
            Vector3 root = Forms.Hex(look.Hair), tip = Forms.Hex(Hair.Tips(look.Hair));
            var tail = Figure.HairJoints[1];
            // Turning between Inverse(tail) and tail makes the hair swing about the tail joint and
            // not about the head's origin.
            var swung = Inverse(tail) * Matrix4x4.CreateFromQuaternion(stance.Turns[Skeleton.Tail]) * tail;
            hair.CloseOutline().Change(v => v.Finish == FinishKind.Hair ? v with { Color = Vector3.Lerp(tip, root, v.Color.X) }
                : v);
            shape.Add(Bent(hair, [head, swung * head]));
        }
        if (armed)
        {
            shape.Add(Items.Make(look.Right, look.Gem).CloseOutline().Move(now[^2]));
            shape.Add(Items.Make(look.Left, look.Gem).CloseOutline().Move(now[^1]));
        }
        return new(shape, FacePaint.Make(look));
    }

    public static Model Of(Creature creature) => new(creature.Make().CloseOutline());

    private static Draft Bent(Draft draft, Matrix4x4[] joints) => draft.Change(v =>
    {
        Matrix4x4 m = default;
        // All four slots are read, even at weight 0, so each must hold a valid joint number.
        for (int i = 0; i < 4; i++) m += joints[(int)v.Bones[i]] * v.Weights[i];
        return v with
        {
            Position = Vector3.Transform(v.Position, m),
            Normal = Vector3.Normalize(Vector3.TransformNormal(v.Normal, m)),
            Outline = Vector3.Normalize(Vector3.TransformNormal(v.Outline, m)),
        };
    });

    private static Matrix4x4 Inverse(Matrix4x4 m) => Matrix4x4.Invert(m, out var back) ? back
        : throw new ArithmeticException("A joint is flat.");
}
