namespace Art.Maps;

/// <summary>
/// Turns a plan into a model on a clay base: one glazed tile on every cell, clay sides with a slip band,
/// an underside that hangs in uneven steps, as if the ground had been lifted out.
/// </summary>
internal static class Diorama
{
    private const float Slab = .13f;      // a glazed tile's thickness
    private const uint Clay = 0xd99460, Slip = 0xf6ecd8;

    /// <summary>The sides of a round map behind which one may look, and what stands there.</summary>
    public static readonly string[] Sides = ["far", "left", "right"];

    /// <param name="beside">Takes what stands on the <see cref="Sides"/>, if that is wanted apart.</param>
    public static (Draft Tops, Draft Cliffs, Draft Things) Make(MapPlan plan, Draft[]? beside = null)
    {
        Draft tops = new(), cliffs = new(), things = new();
        for (int z = 0; z < plan.Depth; z++)
            for (int x = 0; x < plan.Width; x++)
            {
                if (plan.Tile(x, z) == '.') continue;
                Top(tops, plan, x, z);
                foreach (var (dx, dz) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) }) Side(cliffs, plan, x, z, dx, dz);
                int side = beside is null ? -1 : z == plan.Depth - 1 ? 0 : x == 0 ? 1 : x == plan.Width - 1 ? 2 : -1;
                (side < 0 ? things : beside![side]).Add(Props.Make(plan.Prop(x, z), x * 31 + z).CloseOutline().Move(x + .5f, plan.Top(x, z), z + .5f));
            }
        return (tops, cliffs, things);
    }

    /// <summary>Where small things lie about that nobody minds: what, where, how it is turned, how large, and for plants the colour of their ground.</summary>
    public static IEnumerable<(string Thing, Vector3 At, float Turn, float Size, uint Color)> Scatter(MapPlan plan)
    {
        for (int z = 0; z < plan.Depth; z++)
        {
            for (int x = 0; x < plan.Width; x++)
            {
                string? thing = plan.Tile(x, z) switch { 'g' or 'v' => "tuft", 'c' or 'm' or 's' => "pebble", _ => null };
                if (thing is null || Props.Blocks(plan.Prop(x, z)) || Chance(x, z, 21) > (thing == "tuft" ? .45f : .25f)) continue;

                // Beside the joints, where no foot and no mark lies.
                for (int i = 0; i < 1 + (int)(Chance(x, z, 22) * 3); i++)
                {
                    float along = Chance(x, z, 30 + i) * .9f + .05f, edge = Chance(x, z, 40 + i) < .5f ? .07f : .93f;
                    var at = Chance(x, z, 50 + i) < .5f ? V(along, 0, edge) : V(edge, 0, along);
                    yield return (thing, at + V(x, plan.Top(x, z), z), Chance(x, z, 60 + i) * 360, .7f + .6f * Chance(x, z, 70 + i), Glaze(plan, x, z));
                }
            }
        }
    }

    private static uint Glaze(MapPlan plan, int x, int z)
    {
        var tile = Tiles.Of(plan, x, z);
        return (x + z) % 2 == 0 ? tile.Even : tile.Odd;
    }

    private static void Top(Draft mesh, MapPlan plan, int x, int z)
    {
        var tile = Tiles.Of(plan, x, z);
        int? pattern = tile.Pattern == 0 ? (x * 7 + z * 3) % TilePaint.Ornaments : Chance(x, z, 7) < tile.Share ? tile.Pattern
            : null;
        var finish = pattern is null ? FinishKind.Clay : pattern == TilePaint.Waves ? FinishKind.Water : FinishKind.Painted;
        float fired = .965f + .07f * Chance(x, z, 5);    // no two tiles leave the kiln alike
        mesh.Add(Forms.Quad(V(x, plan.Top(x, z), z), V(1, 0, 0), V(0, 0, 1), finish, Glaze(plan, x, z)).Change(v => v with
        {
            Color = v.Color * fired,
            Open = Corner(plan, x, z, v.Uv),
            Trim = pattern ?? -1,
        }));
    }

    /// <summary>A corner of a tile is darker the more higher ground stands round it.</summary>
    private static float Corner(MapPlan plan, int x, int z, Vector2 corner)
    {
        int dx = corner.X > .5f ? 1 : -1, dz = corner.Y > .5f ? 1 : -1;
        int walls = new[] { (dx, 0), (0, dz), (dx, dz) }.Count(d => plan.Top(x + d.Item1, z + d.Item2) > plan.Top(x, z) + .1f);
        return 1 - .20f * walls;
    }

    private static float Underside(int x, int z) => -.95f - .28f * (int)(Chance(x, z, 9) * 3);

    private static void Side(Draft mesh, MapPlan plan, int x, int z, int dx, int dz)
    {
        float top = plan.Top(x, z), bottom = plan.Top(x + dx, z + dz);
        bool rim = bottom < -5;
        if (rim) bottom = Underside(x, z);
        Vector3 middle = V(x + .5f + dx * .5f, 0, z + .5f + dz * .5f), along = V(-dz, 0, dx);
        if (!rim && Underside(x, z) < Underside(x + dx, z + dz)) Band(Underside(x, z), Underside(x + dx, z + dz), Clay, .5f);
        if (bottom > top - .01f) return;

        void Band(float from, float to, uint color, float open)
        {
            if (to - from < .005f) return;
            mesh.Add(Forms.Quad(middle - along / 2 + V(0, from, 0), along, V(0, to - from, 0), FinishKind.Clay, color, open)
                .Change(v =>
            {
                v.Uv.Y = .5f;    // joints run upwards only
                return v;
            }));
        }
        Band(Max(top - Slab, bottom), top, Glaze(plan, x, z), 1);
        // The slip band runs at one height round the whole hill, a little below each step.
        for (float step = Ceiling(top / MapPlan.Step) * MapPlan.Step; step > bottom; step -= MapPlan.Step)
        {
            float deep = rim ? Blend(.55f, 1, Step(-1.5f, 0, step)) : 1;
            float under = Min(step, top - Slab);
            Band(Max(step - .27f, bottom), under, Clay, deep);
            Band(Max(step - .36f, bottom), Min(step - .27f, under), Slip, deep);
            Band(Max(step - MapPlan.Step, bottom), Min(step - .36f, under), Clay, deep * .94f);
        }
    }
}
