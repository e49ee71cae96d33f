/*
 * Builds a tree of bounding boxes over a mesh's triangles in the constructor, then answers ray
 * queries from it without changing it. Split writes the nodes parent first and copies the corners
 * into the same order, so a leaf's triangles lie side by side. Meets walks that flat list with one
 * index, asks IsCrossed about each box it reaches, and leaves the triangle test to MeetsOne.
 */
namespace Engine;

/// <summary>A mesh's triangles sorted into boxes within boxes, so that a ray looks at few of them.</summary>
internal sealed class TriangleTree
{
    private const int Leaf = 4;

    private readonly Vector3[] corners;
    private readonly List<Node> nodes = [];

    public TriangleTree(Mesh mesh)
    {
        var indices = Enumerable.Range(0, mesh.SubMeshCount).SelectMany(mesh.GetTriangles).ToArray();
        var middles = new Vector3[indices.Length / 3];
        var order = new int[middles.Length];
        for (int i = 0; i < middles.Length; i++)
        {
            middles[i] = (mesh.Vertices[indices[i * 3]] + mesh.Vertices[indices[i * 3 + 1]] + mesh.Vertices[indices[i * 3 + 2]]) / 3;
            order[i] = i;
        }
        corners = new Vector3[middles.Length * 3];
        if (order.Length > 0) Split(0, order.Length);

        void Split(int from, int count)
        {
            Vector3 min = new(float.MaxValue), max = new(float.MinValue), low = min, high = max;
            for (int i = from; i < from + count; i++)
            {
                (low, high) = (Vector3.Min(low, middles[order[i]]), Vector3.Max(high, middles[order[i]]));
                for (int c = 0; c < 3; c++)
                {
                    // Each level writes its range again in its current order. The children write
                    // after the sort, so the leaves' order is what stays, and it matches their
                    // From and Count.
                    var p = corners[i * 3 + c] = mesh.Vertices[indices[order[i] * 3 + c]];
                    (min, max) = (Vector3.Min(min, p), Vector3.Max(max, p));
                }
            }
            int own = nodes.Count;
            nodes.Add(new(min, max, from, count, 0));
            if (count <= Leaf) return;
            var spread = high - low;
            // The widest spread of the middles picks the axis. Halving by count and not by
            // position ends the recursion even when all middles coincide.
            int axis = spread.X >= spread.Y && spread.X >= spread.Z ? 0 : spread.Y >= spread.Z ? 1 : 2, half = count / 2;
            Array.Sort(order, from, count, Comparer<int>.Create((a, b) => middles[a][axis].CompareTo(middles[b][axis])));
            Split(from, half);
            Split(from + half, count - half);
            // Known only now that both children are written. Ten triangles give nodes 0 to 6, with
            // Next 7 for the root and 4 for its first child. A leaf keeps 0, which no inner node
            // can have.
            nodes[own] = nodes[own] with { Next = nodes.Count };
        }
    }

    /// <summary>The nearest triangle whose front a ray meets closer than the given distance.</summary>
    public bool Meets(Vector3 from, Vector3 along, ref float distance, out Vector3 normal)
    {
        normal = default;
        bool found = false;
        var inverse = Inverse(along);
        for (int i = 0; i < nodes.Count;)
        {
            var node = nodes[i];
            bool leaf = node.Next == 0;
            if (!IsCrossed(node.Min, node.Max, from, inverse, distance))
            {
                // A missed inner box skips its whole subtree, a missed leaf just itself.
                i = leaf ? i + 1 : node.Next;
                continue;
            }
            i++;
            if (!leaf) continue;
            // Each hit shortens distance, so later boxes and triangles must lie nearer to count.
            for (int t = node.From; t < node.From + node.Count; t++) found |= MeetsOne(t * 3, from, along, ref distance, ref normal);
        }
        return found;
    }

    /// <summary>One over each part of a direction, also where that is zero.</summary>
    public static Vector3 Inverse(Vector3 along)
    {
        return new(Over(along.X), Over(along.Y), Over(along.Z));

        // Keeps the result finite: zero gives 1e12, where infinity times a zero offset would be
        // NaN in IsCrossed.
        static float Over(float f) => 1 / (MathF.Abs(f) < 1e-12f ? 1e-12f : f);
    }

    /// <summary>Whether a ray comes through a box before the given distance.</summary>
    public static bool IsCrossed(Vector3 min, Vector3 max, Vector3 from, Vector3 inverse, float distance)
    {
        Vector3 a = (min - from) * inverse, b = (max - from) * inverse;
        Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        // Starting at 0 drops boxes behind the ray. For a box from 2 to 4 along a unit ray,
        // distance 3 gives 2 <= 3 and true, distance 1 gives false.
        float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        float leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, distance));
        return enter <= leave;
    }

    private bool MeetsOne(int at, Vector3 from, Vector3 along, ref float distance, ref Vector3 normal)
    {
        Vector3 a = corners[at], ab = corners[at + 1] - a, ac = corners[at + 2] - a;
        var face = Vector3.Cross(ab, ac);
        float facing = -Vector3.Dot(along, face);
        if (facing <= 0) return false; // seen from behind, or from its edge
        var offset = from - a;
        float t = Vector3.Dot(offset, face) / facing;
        if (t < 0 || t >= distance) return false;
        var turn = Vector3.Cross(offset, along);
        // Both are still multiplied by facing, which spares a division, so their sum is held
        // against facing and not against 1.
        float u = Vector3.Dot(ac, turn), v = -Vector3.Dot(ab, turn);
        if (u < 0 || v < 0 || u + v > facing) return false;
        distance = t;
        // Not of unit length: its size is twice the triangle's area.
        normal = face;
        return true;
    }

    /// <summary>A box; what follows it in the list lies inside it, up to <see cref="Next"/>. A leaf has none.</summary>
    private readonly record struct Node(Vector3 Min, Vector3 Max, int From, int Count, int Next);
}
