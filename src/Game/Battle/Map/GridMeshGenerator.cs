/*
 * Builds one mesh out of many. AddMeshAsync moves a mesh's corners by the given matrix and hands
 * triangles that face upwards to AddTriangle, which drops those outside the rectangle and stores
 * the others in two shared lists. CreateMesh copies these lists, so the tasks must have run to
 * their end before it. The lists grow until Clear empties them.
 */
using System.Collections;
using System.Diagnostics;

namespace VIDA;

/// <summary>Gathers what lies flat enough to stand on, from all meshes of a map, into one mesh.</summary>
public sealed class GridMeshGenerator
{
    /// <summary>
    /// The cosine of 60 degrees: steeper slopes are left out.
    /// </summary>
    public const float MinNormalThreshold = 0.5f;
    private const double SecondsAtOnce = 0.033;
    private const float SamePlace = 1e-10f; // squared

    private readonly List<Vector3> mVerts = new(256);
    private readonly List<int> mIndices = new(256);

    public void Clear()
    {
        mVerts.Clear();
        mIndices.Clear();
    }

    /// <summary>A task, since large maps take more than a frame.</summary>
    public IEnumerator AddMeshAsync(Mesh mesh, Matrix4x4 matrix, Rect clipRect, bool mirror)
    {
        Vector3[] corners = [.. mesh.Vertices.Select(corner => Vector3.Transform(corner, matrix))];
        long since = Stopwatch.GetTimestamp();
        for (int part = mesh.SubMeshCount - 1; part >= 0; part--)
        {
            int[] triangles = mesh.GetTriangles(part);
            for (int i = triangles.Length - 3; i >= 0; i -= 3)
            {
                var (a, b, c) = (corners[triangles[i]], corners[triangles[i + 1]], corners[triangles[i + 2]]);
                // Mirroring reverses the order of the corners, which would make floors face down;
                // the swap makes up for it.
                if (mirror) (a, c) = (c, a);
                // A triangle without area has a normal of NaN, fails the comparison and is
                // dropped.
                if (Vector3.Normalize(Vector3.Cross(b - a, c - a)).Y > MinNormalThreshold) AddTriangle(a, b, c, clipRect);
                if (Stopwatch.GetElapsedTime(since).TotalSeconds <= SecondsAtOnce) continue;
                yield return null;
                // Measured anew after the pause, so that time spent elsewhere in the frame doesn't
                // count.
                since = Stopwatch.GetTimestamp();
            }
        }
    }

    /// <summary>The rectangle's y stands for z.</summary>
    public void AddTriangle(Vector3 v0, Vector3 v1, Vector3 v2, Rect rect)
    {
        var (min, max) = (Vector3.Min(Vector3.Min(v0, v1), v2), Vector3.Max(Vector3.Max(v0, v1), v2));
        // Compares bounding boxes only; a triangle that juts over the edge is kept whole.
        if (max.X < rect.XMin || min.X > rect.XMax || max.Z < rect.YMin || min.Z > rect.YMax) return;
        mIndices.Add(IndexOf(v0));
        mIndices.Add(IndexOf(v1));
        mIndices.Add(IndexOf(v2));
    }

    public Mesh CreateMesh()
    {
        var mesh = new Mesh { Vertices = [.. mVerts], Uv = [.. mVerts.Select(static v => new Vector2(v.X, v.Z))] };
        mesh.SetTriangles([.. mIndices]);
        mesh.RecalculateBounds();
        return mesh;
    }

    private int IndexOf(Vector3 place)
    {
        // Corners less than 0.00001 apart share one index, so neighbouring triangles stay joined.
        int found = mVerts.FindLastIndex(known => Vector3.DistanceSquared(known, place) < SamePlace);
        if (found >= 0) return found;
        mVerts.Add(place);
        return mVerts.Count - 1;
    }
}
