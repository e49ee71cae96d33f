using System.Numerics;
using Art.Figures;
using Art.Portraits;
using Art.Shape;
using static Art.Shape.Forms;

namespace Art.Titles;

/// <summary>What stands for a title among other rewards: a medal for each grade.</summary>
internal static class Medals
{
    private static readonly (uint Metal, uint Ribbon)[] grades =
        [(0xd98d60, 0x35ad83), (0xc9d4ea, 0x3f8be8), (0xffc53d, 0xe2553a), (0xf2b134, 0x8657b4), (0xf4f2ff, 0x2f56c2)];

    [Makes("ItemIcon/Titles", "Portraits", "Figures")]
    public static void Make(Output to)
    {
        foreach (var (i, (metal, ribbon)) in grades.Index())
        {
            using var picture = IconMaker.Draw(Medal(metal, ribbon), 160);
            to.Picture($"medal_{i + 1}", picture);
        }
    }

    private static Draft Medal(uint metal, uint ribbon)
    {
        Vector2[] star = [.. Enumerable.Range(0, 10).Select(static i => new Vector2(MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * (i % 2 == 0 ? .17f : .08f))];
        var mesh = Turned([new(0, -.04f), new(.30f, -.04f), new(.33f, 0), new(.30f, .04f), new(.24f, .04f), new(.23f, .02f), new(0, .02f)], 12, metal, false, FinishKind.Metal)
            .Move(Matrix4x4.CreateRotationX(MathF.PI / 2)).Add(Board(star, .08f, 0xfbf8ec, .008f).Move(0, 0, .02f));
        foreach (int side in (int[])[-1, 1])
            mesh.Add(Board([new(-.09f, -.26f), new(0, -.19f), new(.09f, -.26f), new(.09f, .26f), new(-.09f, .26f)], .03f, ribbon, .006f)
                .Move(Matrix4x4.CreateRotationZ(side * .38f) * Matrix4x4.CreateTranslation(side * .15f, -.36f, -.06f)));
        return mesh;
    }
}
