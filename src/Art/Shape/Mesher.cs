/*
 * Meshes a distance function and paints the result. Build asks Surface for points, normals and
 * triangles, from the shared cache if the shape has a key, and then runs paint over the points for
 * each call. Surface works in a fixed order: Bounds finds the box, Cells makes a raw mesh in it,
 * Thinner removes corners, and the rest are pulled onto the surface before their normals are
 * measured. Cached arrays are handed to later callers too, so they may only be read.
 */
using System.Collections.Concurrent;

namespace Art.Shape;

/// <summary>
/// Turns a distance function into triangles: a grid is laid over the body, every cell that the surface
/// crosses gets one corner, neighbouring corners are joined. Then the mesh is thinned, the remaining
/// corners are pulled onto the surface and painted.
/// </summary>
internal static class Mesher
{
    /// <param name="grid">Cell size; a wall must be two cells thick or it tears.</param>
    /// <param name="known">Names a shape that is built more than once; plain functions name themselves.</param>
    /// <param name="paint">Gives a corner its colours, from its place and normal.</param>
    public static Draft Build(Func<Vector3, float> body, float grid, Func<Vector3, Vector3, Vertex> paint, float longest = .06f,
        object? known = null)
    {
        // Many figures wear the same things in other colors.
        known ??= body.Target is null ? body.Method : null;
        // A body that captures something gets no key by itself and is meshed anew unless known is
        // given. Longest is not part of the key, so users of one key must agree on it as well as
        // on the body.
        var shape = known is null ? Surface(body, grid, longest)
            : shapes.GetOrAdd((known, grid), _ => new(() => Surface(body, grid, longest))).Value;
        var mesh = new Draft();
        for (int i = 0; i < shape.Points.Length; i++)
        {
            Vertex v = paint(shape.Points[i], shape.Normals[i]);
            v.Position = shape.Points[i];
            // Paint may set a normal of its own; zero means that the measured one is used. The
            // position is always that of the shape.
            if (v.Normal == Vector3.Zero) v.Normal = shape.Normals[i];
            mesh.Vertices.Add(v);
        }
        mesh.Triangles.AddRange(shape.Triangles);
        return mesh;
    }

    /// <summary>
    /// GetOrAdd may create several Lazy objects when threads race, but only the stored one is asked
    /// for its value, so a key's surface is computed once.
    /// </summary>
    private static readonly ConcurrentDictionary<(object, float),
        Lazy<(Vector3[] Points, Vector3[] Normals, int[] Triangles)>> shapes = [];

    private static (Vector3[] Points, Vector3[] Normals, int[] Triangles) Surface(Func<Vector3, float> body, float grid,
        float longest)
    {
        var (low, high) = Bounds(body, grid);
        var (points, triangles) = Cells(body, low, high, grid);
        (points, triangles) = Thinner.Thin(points, triangles, tolerance: grid * .10f, longest);
        var normals = new Vector3[points.Count];
        for (int i = 0; i < normals.Length; i++)
        {
            Vector3 p = points[i];
            // Three steps against the slope, each as long as the remaining distance but at most
            // half a cell, so that an inexact distance cannot throw a corner far off. With grid
            // .01 a corner .003 outside moves in by .003.
            for (int k = 0; k < 3; k++) p -= Slope(body, p, grid / 4) * Math.Clamp(body(p), -grid / 2, grid / 2);
            points[i] = p;
            normals[i] = Slope(body, p, grid * .35f);
        }
        return ([.. points], normals, [.. triangles]);
    }

    /// <summary>
    /// Outward direction from four probes at the corners of a tetrahedron. The four directions add
    /// up to zero, so the common distance cancels and only its change remains. Where there is no
    /// change, up is returned instead of a division by zero.
    /// </summary>
    private static Vector3 Slope(Func<Vector3, float> body, Vector3 p, float e)
    {
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = new(1, 1, 1);
        Vector3 sum = a * body(p + a * e) + b * body(p + b * e) + c * body(p + c * e) + d * body(p + d * e);
        return sum.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(sum);
    }

    /// <summary>A coarse look around finds the box that holds the body.</summary>
    private static (Vector3, Vector3) Bounds(Func<Vector3, float> body, float grid)
    {
        const float step = .05f;
        Vector3 low = new(9), high = new(-9);
        for (float y = -.6f; y < 2; y += step)
            for (float z = -.9f; z < .9f; z += step)
                for (float x = -.9f; x < .9f; x += step)
                {
                    Vector3 p = new(x, y, z);
                    // A probe counts up to one step outside the body. No place is farther than
                    // half a cell diagonal, .043, from a probe, so thin parts between probes are
                    // found too. The body must lie within the scanned range.
                    if (body(p) > step) continue;
                    low = Vector3.Min(low, p);
                    high = Vector3.Max(high, p);
                }
        return (low - new Vector3(step + grid), high + new Vector3(step + grid));
    }

    private static (List<Vector3>, List<int>) Cells(Func<Vector3, float> body, Vector3 low, Vector3 high, float grid)
    {
        Vector3 size = (high - low) / grid;
        // The fraction is cut off, so 2 is added to let the last sample reach past high.
        int nx = (int)size.X + 2, ny = (int)size.Y + 2, nz = (int)size.Z + 2;
        int[] stride = [1, nx, nx * ny];
        var depth = new float[nx * ny * nz];
        for (int i = 0; i < depth.Length; i++)
            depth[i] = body(low + new Vector3(i % nx, i / nx % ny, i / stride[2]) * grid);

        var corner = new int[depth.Length];
        var points = new List<Vector3>();
        for (int z = 0; z < nz - 1; z++)
            for (int y = 0; y < ny - 1; y++)
                for (int x = 0; x < nx - 1; x++)
                {
                    int cell = x + nx * (y + ny * z);
                    Vector3 sum = Vector3.Zero;
                    int crossings = 0;
                    for (int edge = 0; edge < 24; edge++)
                    {
                        // Three axes times eight corners gives 24 tries; where from already has
                        // the axis bit set, to equals it and is skipped, leaving the 12 edges. Try
                        // 9 joins corners 1 and 3, try 10 is skipped.
                        int axis = edge >> 3, from = edge & 7, to = from | 1 << axis;
                        if (from == to) continue;
                        float a = depth[cell + Offset(from)], b = depth[cell + Offset(to)];
                        // Exactly 0 counts as outside. Past this line the signs differ, so a - b
                        // cannot be 0; depths -1 and 3 put the crossing at .25.
                        if (a < 0 == b < 0) continue;
                        sum += Vector3.Lerp(Corner(from), Corner(to), a / (a - b));
                        crossings++;
                    }
                    if (crossings == 0) continue;
                    corner[cell] = points.Count;
                    points.Add(low + (new Vector3(x, y, z) + sum / crossings) * grid);
                }

        var triangles = new List<int>();
        for (int z = 1; z < nz - 1; z++)
            for (int y = 1; y < ny - 1; y++)
                for (int x = 1; x < nx - 1; x++)
                    for (int axis = 0; axis < 3; axis++)
                    {
                        // The edge from this sample along axis is shared by four cells, the other
                        // three lying one step back along the other two axes. Hence the loops
                        // start at 1.
                        int cell = x + nx * (y + ny * z), u = stride[(axis + 1) % 3], w = stride[(axis + 2) % 3];
                        bool inside = depth[cell] < 0;
                        if (inside == depth[cell + stride[axis]] < 0) continue;
                        int a = corner[cell], b = corner[cell - u], c = corner[cell - u - w], d = corner[cell - w];
                        // A crossed edge means that all four cells have a corner. The order flips
                        // with the side that is inside, so the triangles face outwards.
                        triangles.AddRange(inside ? [a, b, c, a, c, d] : [a, c, b, a, d, c]);
                    }
        return (points, triangles);

        int Offset(int i) => (i & 1) + nx * ((i >> 1 & 1) + ny * (i >> 2));
        static Vector3 Corner(int i) => new(i & 1, i >> 1 & 1, i >> 2);
    }
}
