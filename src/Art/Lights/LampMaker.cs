/*
 * Finds the props on each plan that give light and those that are trees, and writes them as
 * tab-separated lines, one file to a plan. A plan with lamps whose weather is Dusk or Below also
 * gets an opaque picture of the light on its ground. LampsOf and TreesOf both draw on Things, so
 * lines and picture rest on the same positions.
 */
using System.Globalization;
using Art.Maps;
using Art.Plans;
using SkiaSharp;

namespace Art.Lights;

/// <summary>Works out what lamps and trees do to the light on a map: as lines for figures, and after sunset as a picture that lies over the ground.</summary>
internal static class LampMaker
{
    /// <summary>Points of the picture to a cell. A cell of edge lies around the map.</summary>
    private const int Fine = 8;

    private static readonly Vector3 Away = new(.77f, .77f, .91f), Beside = new(1, .97f, .86f);

    [Makes("Lights", "Maps", "Plans")]
    public static void Lights(Output to)
    {
        foreach (var plan in Grounds.All.Concat(Views.All))
        {
            // Held as an array because Pools goes through the lamps again for each point of the
            // picture.
            Lamp[] lamps = [.. LampsOf(plan)];
            var lines = lamps.Select(static lamp => Line("lamp", lamp.At, $"\t{lamp.Color:x6}\t{lamp.Range}")).Concat(TreesOf(plan).Select(static tree => Line("tree", tree, $"")));
            to.Write(plan.Name + ".tsv", $"cells\t{plan.Width}\t{plan.Depth}\n" + string.Concat(lines));
            if (lamps.Length == 0 || plan.Weather != Weather.Dusk && plan.Weather != Weather.Below) continue;
            using var pools = Pools(plan, lamps);
            to.Picture(plan.Name, pools);
        }
    }

    /// <summary>
    /// Taking more as a FormattableString puts off its formatting until the invariant culture is
    /// given, so a range reads 2.5 on every machine and not 2,5.
    /// </summary>
    private static string Line(string thing, Vector3 at, FormattableString more) =>
        string.Create(CultureInfo.InvariantCulture, $"{thing}\t{at.X}\t{at.Y}\t{at.Z}") + more.ToString(CultureInfo.InvariantCulture) + "\n";

    private static SKBitmap Pools(MapPlan plan, Lamp[] lamps)
    {
        var picture = new SKBitmap((plan.Width + 2) * Fine, (plan.Depth + 2) * Fine, SKColorType.Rgba8888, SKAlphaType.Opaque);
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                // Row 0 is the far side, so north falls as y grows: with a Depth of 10, y = 0
                // gives 10.94 and y = 95 gives -0.94.
                float east = (x + .5f) / Fine - 1, north = plan.Depth + 1 - (y + .5f) / Fine;
                var at = new Vector3(east, plan.Top(Math.Clamp((int)east, 0, plan.Width - 1), Math.Clamp((int)north, 0, plan.Depth - 1)), north);
                float near = lamps.Select(lamp => 1 - Vector3.Distance(at, lamp.At) / lamp.Range).Append(0f).Max();
                // The curve lifts the middle: halfway out from a lamp near is .5, but the light is
                // already .75 of the way to Beside.
                var light = Vector3.Lerp(Away, Beside, near * (2 - near)) * 255;
                picture.SetPixel(x, y, new((byte)light.X, (byte)light.Y, (byte)light.Z));
            }
        }
        return picture;
    }

    private static IEnumerable<Lamp> LampsOf(MapPlan plan)
    {
        foreach (var (prop, at) in Things(plan))
        {
            if (prop is 'l' or 'n') yield return new(at + new Vector3(0, .85f, 0), 0xffd48a, 3);
            else if (prop == 'L') yield return new(at + new Vector3(0, .5f, 0), 0xffb060, 2.5f);
            else if (prop == 'K') yield return new(at + new Vector3(0, .4f, 0), 0xff9a50, 3.5f);
        }
    }

    private static IEnumerable<Vector3> TreesOf(MapPlan plan) => Things(plan).Where(static thing => thing.Prop is 'T' or 'V').Select(static thing => thing.At);

    private static IEnumerable<(char Prop, Vector3 At)> Things(MapPlan plan) =>
        from z in Enumerable.Range(0, plan.Depth)
        from x in Enumerable.Range(0, plan.Width)
        where plan.Tile(x, z) != '.'
        select (plan.Prop(x, z), new Vector3(x + .5f, plan.Top(x, z), z + .5f));

    private sealed record Lamp(Vector3 At, uint Color, float Range);
}
