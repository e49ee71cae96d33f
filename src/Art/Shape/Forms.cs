/*
 * Builds hard-edged and simple round pieces as Draft meshes from a few numbers, without a distance
 * function. Each public maker returning a Draft starts a new one, fills it with vertices through
 * Corner, joins them by index and hands it to the caller, so no state is shared between calls.
 * Board gives every facet its own vertices through Flat, which keeps its edges hard, and Box is a
 * Board with four corners. Pebble and Bent share vertices between neighbouring facets and so look
 * smooth. Colours come in as packed numbers and pass through Hex.
 */
namespace Art.Shape;

/// <summary>Plain turned, cut and bent pieces for everything with hard edges: weapons, houses, tiles.</summary>
internal static class Forms
{
    /// <summary>
    /// Red sits in the top byte of the three and blue in the lowest; each is scaled to 0 to 1, so
    /// 0xFF8000 gives about (1, .502, 0).
    /// </summary>
    public static Vector3 Hex(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>
    /// Takes the packed colour apart with Hex, mixes and packs it again. The casts drop the
    /// fraction: black mixed half with white gives 127.5 and so 0x7F7F7F. Nothing is clamped, so
    /// with and share must stay within 0 to 1 or a channel spills into its neighbour.
    /// </summary>
    public static uint Mixed(uint color, Vector3 with, float share)
    {
        Vector3 c = Vector3.Lerp(Hex(color), with, share) * 255;
        return (uint)c.X << 16 | (uint)c.Y << 8 | (uint)c.Z;
    }

    private static Vertex Corner(Vector3 p, Vector3 n, Vector3 color, FinishKind finish) =>
        new() { Position = p, Normal = n, Color = color, Open = 1, Finish = finish, Trim = -1 };

    /// <summary>
    /// Adds one flat facet with vertices of its own. The points must go round a convex, level
    /// outline, because they are joined as a fan from the first one; four points give the triangles
    /// 0 1 2 and 0 2 3.
    /// </summary>
    private static void Flat(Draft mesh, Vector3 outwards, Vector3 color, FinishKind finish, params ReadOnlySpan<Vector3> points)
    {
        // The first three points alone decide the normal, so they must not lie on one line.
        Vector3 normal = Vector3.Normalize(Vector3.Cross(points[1] - points[0], points[2] - points[0]));
        // Outwards only has to lie on the right side of the facet; it need not be the exact
        // normal. The flip changes the normal, not the order of the points handed to Face.
        if (Vector3.Dot(normal, outwards) < 0) normal = -normal;
        int first = mesh.Vertices.Count;
        foreach (var p in points) mesh.Vertices.Add(Corner(p, normal, color, finish));
        for (int i = 2; i < points.Length; i++) mesh.Face(first, first + i - 1, first + i);
    }

    /// <summary>
    /// An outline in x and y, cut from a board of the given depth, its edges broken by a bevel.
    /// Every corner must be in sight of the middle.
    /// </summary>
    public static Draft Board(Vector2[] outline, float depth, uint color, float bevel = .006f,
        FinishKind finish = FinishKind.Cloth)
    {
        var mesh = new Draft();
        Vector3 paint = Hex(color);
        // The average of the corners, used as the hub of both faces; this is why each corner must
        // be in sight of it.
        Vector2 middle = outline.Aggregate((a, b) => a + b) / outline.Length;
        int n = outline.Length;
        // The face outline is each corner moved towards the middle by the bevel, but never past
        // the middle.
        var inner = outline.Select(p => p + Vector2.Normalize(middle - p) * Min(bevel, (middle - p).Length())).ToArray();
        foreach (int side in new[] { -1, 1 })
        {
            // With depth .02 and bevel .006 the face lies at .01 and the bevel ends at .004. On a
            // board thinner than two bevels edge becomes 0, so both bevels meet in the middle
            // plane.
            float face = side * depth / 2, edge = side * Max(depth / 2 - bevel, 0);
            for (int i = 0; i < n; i++)
            {
                int j = (i + 1) % n;
                Flat(mesh, new(0, 0, side), paint, finish, new(middle, face), new(inner[i], face), new(inner[j], face));
                Vector3 away = new((outline[i] + outline[j]) / 2 - middle, side * .001f);
                Flat(mesh, away, paint, finish, new(inner[i], face), new(inner[j], face), new(outline[j], edge),
                    new(outline[i], edge));
            }
        }
        // The depth test in the loop condition skips all walls when the two bevels already meet
        // and leave no height between them.
        for (int i = 0; i < n && depth > bevel * 2; i++)
        {
            int j = (i + 1) % n;
            float edge = depth / 2 - bevel;
            Vector3 away = new((outline[i] + outline[j]) / 2 - middle, 0);
            Flat(mesh, away, paint, finish, new(outline[i], edge), new(outline[j], edge), new(outline[j], -edge),
                new(outline[i], -edge));
        }
        return mesh;
    }

    /// <summary>
    /// Size holds full lengths: x and y become an outline around the origin, z the depth of the
    /// board, and only then is the piece moved to its centre.
    /// </summary>
    public static Draft Box(Vector3 centre, Vector3 size, uint color, float bevel = .008f, FinishKind finish = FinishKind.Cloth)
    {
        float x = size.X / 2, y = size.Y / 2;
        return Board([new(-x, -y), new(x, -y), new(x, y), new(-x, y)], size.Z, color, bevel, finish)
            .Move(centre.X, centre.Y, centre.Z);
    }

    /// <summary>Turned on a wheel: pairs of radius and height from bottom to top.</summary>
    public static Draft Turned(Vector2[] profile, int sides, uint color, bool smooth = true, FinishKind finish = FinishKind.Cloth)
    {
        var mesh = new Draft();
        Vector3 paint = Hex(color);
        Vector3 At(Vector2 p, float turn) => new(Sin(turn) * p.X, p.Y, Cos(turn) * p.X);
        for (int i = 0; i < profile.Length - 1; i++)
        {
            // The step from a to b turned by a quarter gives the outward normal, which is why the
            // profile must run from bottom to top: going straight up yields (1, 0), going inwards
            // along a level top yields (0, 1). Neighbouring points must differ.
            Vector2 a = profile[i], b = profile[i + 1], slope = Vector2.Normalize(new(b.Y - a.Y, a.X - b.X));
            for (int s = 0; s < sides; s++)
            {
                float t0 = s * Tau / sides, t1 = (s + 1) * Tau / sides, mid = (t0 + t1) / 2;
                int first = mesh.Vertices.Count;
                // Each patch has four vertices of its own, so rings of the profile stay sharp even
                // when smooth is set. Smooth only rounds the way around, by taking the normal at
                // each corner's own angle instead of the patch's middle.
                foreach (var (p, t) in new[] { (a, t0), (a, t1), (b, t1), (b, t0) })
                    mesh.Vertices.Add(Corner(At(p, t), Vector3.Normalize(At(slope, smooth ? t : mid)), paint, finish));
                // At radius 0 two corners of the patch fall together, so the triangle that would
                // have no area is left out. No lids are added: a profile closes only if it starts
                // and ends at radius 0.
                if (a.X > 1e-4f) mesh.Face(first, first + 1, first + 2);
                if (b.X > 1e-4f) mesh.Face(first, first + 2, first + 3);
            }
        }
        return mesh;
    }

    public static Draft Pebble(Vector3 centre, Vector3 radii, uint color, int sides = 8, FinishKind finish = FinishKind.Cloth)
    {
        var mesh = new Draft();
        // Eight sides give 16 / 3 + 1 = 6 rings, hence 7 rows of 8 vertices, the first and last of
        // which shrink to the poles.
        int rings = sides * 2 / 3 + 1;
        for (int i = 0; i <= rings; i++)
            for (int s = 0; s < sides; s++)
            {
                float down = i * PI / rings, round = s * Tau / sides;
                Vector3 n = new(Sin(down) * Sin(round), Cos(down), Sin(down) * Cos(round));
                // Dividing by the radii tilts the normal to fit a stretched ball; no radius may be
                // 0.
                mesh.Vertices.Add(Corner(centre + n * radii, Vector3.Normalize(n / radii), Hex(color), finish));
            }
        for (int i = 0; i < rings; i++)
            for (int s = 0; s < sides; s++)
            {
                int a = i * sides + s, b = i * sides + (s + 1) % sides;
                // Next to a pole one of the two triangles has no area, so it is skipped in the
                // first and last band.
                if (i > 0) mesh.Face(a, b, b + sides);
                if (i < rings - 1) mesh.Face(a, b + sides, a + sides);
            }
        return mesh;
    }

    /// <summary>A bent rod through the points; thick gives its radius from 0 (start) to 1 (end), flat squeezes it towards side.</summary>
    public static Draft Bent(Vector3[] path, Func<float, float> thick, uint color, int sides = 6, float flat = 1,
        Vector3 side = default, FinishKind finish = FinishKind.Cloth)
    {
        var mesh = new Draft();
        Vector3 paint = Hex(color), hint = side == default ? Vector3.UnitZ : side;
        for (int i = 0; i < path.Length; i++)
        {
            // The direction comes from both neighbours, at the ends from the single piece there.
            // The path needs at least two points, and these neighbours must not coincide.
            Vector3 along = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
            Vector3 across = Vector3.Cross(along, hint);
            // If the rod runs almost along the hint, within about 6 degrees for a hint of length
            // 1, the cross product is too short to trust and x takes its place.
            across = across.LengthSquared() < .01f ? Vector3.Normalize(Vector3.Cross(along, Vector3.UnitX))
                : Vector3.Normalize(across);
            // Third is the part of the hint square to the rod, so scaling it by flat squeezes
            // towards side.
            Vector3 third = Vector3.Cross(across, along);
            float radius = Max(thick(i / (path.Length - 1f)), .0008f);
            for (int s = 0; s < sides; s++)
            {
                float turn = s * Tau / sides;
                // Flat moves to the other axis here than in the position, since the normal of a
                // squeezed circle leans towards its flat side.
                Vector3 normal = Vector3.Normalize(across * Cos(turn) * flat + third * Sin(turn));
                mesh.Vertices.Add(Corner(path[i] + across * (Cos(turn) * radius) + third * (Sin(turn) * radius * flat), normal,
                    paint, finish));
            }
        }
        for (int i = 0; i < path.Length - 1; i++)
            for (int s = 0; s < sides; s++)
            {
                int a = i * sides + s, b = i * sides + (s + 1) % sides;
                mesh.Face(a, b, b + sides, a + sides);
            }
        // Both ends are closed by fans over the existing ring vertices, in opposite order because
        // they face opposite ways.
        foreach (int end in new[] { 0, path.Length - 1 })
            for (int s = 2; s < sides; s++)
            {
                int a = end * sides;
                mesh.Triangles.AddRange(end == 0 ? [a, a + s - 1, a + s] : [a, a + s, a + s - 1]);
            }
        return mesh;
    }

    /// <summary>Points on a curve from a to b that leans towards the middle point.</summary>
    public static Vector3[] Arc(Vector3 a, Vector3 middle, Vector3 b, int count = 6)
    {
        var points = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            float t = i / (count - 1f);
            // The weights add up to 1. Halfway they are .25, .5 and .25, so the curve leans
            // towards middle without reaching it. Count must be at least 2.
            points[i] = a * ((1 - t) * (1 - t)) + middle * (2 * t * (1 - t)) + b * (t * t);
        }
        return points;
    }

    /// <summary>A flat piece with four corners; its front is where "up" turns to "across" clockwise.</summary>
    public static Draft Quad(Vector3 corner, Vector3 across, Vector3 up, FinishKind finish, uint color = 0xffffff, float open = 1)
    {
        var mesh = new Draft();
        Vector3 normal = Vector3.Normalize(Vector3.Cross(up, across));
        for (int i = 0; i < 4; i++)
            mesh.Vertices.Add(Corner(corner + across * (i & 1) + up * (i >> 1), normal, Hex(color),
                finish) with
            { Uv = new(i & 1, i >> 1), Open = open });
        // Bit 0 of the vertex number steps across and bit 1 up, so 0, 1, 3, 2 walks round the rim;
        // 0, 1, 2, 3 would cross over.
        mesh.Face(0, 1, 3, 2);
        return mesh;
    }
}
