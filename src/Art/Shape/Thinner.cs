/*
 * Simplifies a closed triangle mesh by joining the two ends of an edge into one corner. Thin first
 * gives each corner the planes and the list of its triangles, then Offer queues edges by cost. The
 * main loop takes the cheapest, asks MayJoin, merges b into a and offers the edges around a again.
 * The local functions all work on the same arrays, so planes, corners, faces and age must be
 * updated before Offer is called. At the end the surviving corners are numbered anew.
 */
namespace Art.Shape;

/// <summary>
/// Removes corners that the eye does not miss. Each corner remembers the planes of the triangles it
/// stands for; the edge whose removal strays least from these planes goes first.
/// </summary>
internal static class Thinner
{
    /// <summary>Squared distance to a growing heap of planes, kept as ten sums, and the heap's weight.</summary>
    private struct Planes
    {
        private double xx, xy, xz, xd, yy, yz, yd, zz, zd, dd, weight;

        /// <summary>
        /// Takes the plane n·p + d = 0 with n of length 1, so that Stray measures real distance.
        /// </summary>
        public static Planes Of(Vector3 n, float d, float weight) => new()
        {
            xx = n.X * n.X * weight, xy = n.X * n.Y * weight, xz = n.X * n.Z * weight, xd = n.X * d * weight,
            yy = n.Y * n.Y * weight, yz = n.Y * n.Z * weight, yd = n.Y * d * weight,
            zz = n.Z * n.Z * weight, zd = n.Z * d * weight, dd = d * d * weight, weight = weight,
        };

        public static Planes operator +(Planes a, Planes b) => new()
        {
            xx = a.xx + b.xx, xy = a.xy + b.xy, xz = a.xz + b.xz, xd = a.xd + b.xd, yy = a.yy + b.yy, yz = a.yz + b.yz,
            yd = a.yd + b.yd, zz = a.zz + b.zz, zd = a.zd + b.zd, dd = a.dd + b.dd, weight = a.weight + b.weight,
        };

        /// <summary>
        /// The weighted mean of the squared distances. For the single plane y = 2 (d = -2) and a
        /// point at y = 5 it is 25 - 20 + 4 = 9.
        /// </summary>
        public readonly double Stray(Vector3 p) =>
            (p.X * (xx * p.X + 2 * (xy * p.Y + xz * p.Z + xd)) + p.Y * (yy * p.Y + 2 * (yz * p.Z + yd))
                + p.Z * (zz * p.Z + 2 * zd) + dd) / weight;
    }

    public static (List<Vector3>, List<int>) Thin(List<Vector3> points, List<int> triangles, float tolerance, float longest)
    {
        var place = points.ToArray();
        var planes = new Planes[place.Length];
        var faces = new List<int>[place.Length];
        var age = new int[place.Length];
        var gone = new bool[triangles.Count / 3];
        var corners = triangles.ToArray();
        for (int i = 0; i < place.Length; i++) faces[i] = [];
        for (int f = 0; f < gone.Length; f++)
        {
            Vector3 a = place[corners[f * 3]], cross = Vector3.Cross(place[corners[f * 3 + 1]] - a,
                place[corners[f * 3 + 2]] - a);
            float area = cross.Length();
            if (area > 0) cross /= area;
            for (int k = 0; k < 3; k++)
            {
                // Large triangles weigh more. The tiny addition keeps the weight above 0 for a
                // triangle without area, as Stray divides by it.
                planes[corners[f * 3 + k]] += Planes.Of(cross, -Vector3.Dot(cross, a), area + 1e-9f);
                faces[corners[f * 3 + k]].Add(f);
            }
        }

        var queue = new PriorityQueue<(int A, int B, int AgeA, int AgeB, Vector3 To), double>();
        for (int i = 0; i < corners.Length; i++)
        {
            int a = corners[i], b = corners[i % 3 == 2 ? i - 2 : i + 1];
            // In a closed mesh the two triangles at an edge run along it in opposite directions,
            // so this offers it once.
            if (a < b) Offer(a, b);
        }
        while (queue.TryDequeue(out var edge, out _))
        {
            var (a, b, ageA, ageB, to) = edge;
            // An offer is stale once either end has moved or gone, which its age shows. MayJoin is
            // asked only now because the surroundings may have changed since the offer.
            if (age[a] != ageA || age[b] != ageB || !MayJoin(a, b, to)) continue;
            place[a] = to;
            planes[a] += planes[b];
            age[a]++;
            // No offer carries -1, so every queued edge of the removed corner is passed over.
            age[b] = -1;
            foreach (int f in faces[b])
            {
                // Triangles holding both ends collapse and go; the others of b are handed to a.
                if (faces[a].Contains(f)) { gone[f] = true; continue; }
                for (int k = 0; k < 3; k++) if (corners[f * 3 + k] == b) corners[f * 3 + k] = a;
                faces[a].Add(f);
            }
            foreach (int n in Around(a)) { faces[n].RemoveAll(f => gone[f]); Offer(a, n); }
            faces[a].RemoveAll(f => gone[f]);
        }

        var index = new Dictionary<int, int>();
        var left = new List<int>();
        // Corners get new numbers in the order of first use. The count is read before the entry is
        // added, so the first gets 0, and the keys, from which nothing is removed, come out in the
        // same order.
        for (int i = 0; i < corners.Length; i++)
            if (!gone[i / 3])
                left.Add(index.TryGetValue(corners[i], out int known) ? known : index[corners[i]] = index.Count);
        return (index.Keys.Select(i => place[i]).ToList(), left);

        void Offer(int a, int b)
        {
            var both = planes[a] + planes[b];
            Vector3 best = (place[a] + place[b]) / 2;
            // The middle is kept unless one of the old places strays less.
            foreach (var p in new[] { place[a], place[b] }) if (both.Stray(p) < both.Stray(best)) best = p;
            double stray = both.Stray(best);
            // Stray is a squared distance, hence the squared tolerance. The small share of the
            // edge length only affects the order: on level ground, where nothing strays, short
            // edges go first.
            if (stray < tolerance * tolerance) queue.Enqueue((a, b, age[a], age[b], best), stray + (place[a] - place[b])
                .LengthSquared() * 1e-5);
        }

        HashSet<int> Around(int a)
        {
            var around = new HashSet<int>();
            foreach (int f in faces[a]) if (!gone[f]) for (int k = 0; k < 3; k++) around.Add(corners[f * 3 + k]);
            around.Remove(a);
            return around;
        }

        // Joining must keep the surface closed, its triangles facing outwards and its edges short enough to carry colour.
        bool MayJoin(int a, int b, Vector3 to)
        {
            var around = Around(a);
            var other = Around(b);
            // An edge in a closed surface has one triangle on each side and so two common
            // neighbours; with more, joining would fold the surface onto itself.
            if (!around.Contains(b) || around.Count(other.Contains) != 2) return false;
            if (around.Concat(other).Any(n => n != a && n != b && (place[n] - to)
                .LengthSquared() > longest * longest)) return false;
            return KeepsFacing(a, b, to) && KeepsFacing(b, a, to);
        }

        bool KeepsFacing(int moved, int partner, Vector3 to)
        {
            foreach (int f in faces[moved])
            {
                int a = corners[f * 3], b = corners[f * 3 + 1], c = corners[f * 3 + 2];
                // Triangles that also hold the partner vanish in the join, so their facing does
                // not matter.
                if (gone[f] || a == partner || b == partner || c == partner) continue;
                Vector3 before = Vector3.Cross(place[b] - place[a], place[c] - place[a]);
                Vector3 pa = a == moved ? to : place[a], pb = b == moved ? to : place[b], pc = c == moved ? to : place[c];
                Vector3 after = Vector3.Cross(pb - pa, pc - pa);
                // Refuses a turn of more than about 70 degrees, whose cosine is .35. A triangle
                // with a zero cross product before or after passes, since 0 is not less than 0.
                if (Vector3.Dot(before, after) < .35f * before.Length() * after.Length()) return false;
            }
            return true;
        }
    }
}
