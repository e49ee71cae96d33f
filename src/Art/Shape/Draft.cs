using System.Runtime.InteropServices;

namespace Art.Shape;

internal struct Vertex
{
    public Vector3 Position, Normal;

    /// <summary>Where the ink outline grows to; shared by all corners at one place.</summary>
    public Vector3 Outline;
    public Vector2 Uv;
    public Vector3 Color;

    /// <summary>1 in the open, 0 in a deep fold.</summary>
    public float Open;
    public FinishKind Finish;

    /// <summary>Distance into a trim of a second colour, negative outside it; on painted tiles the pattern's number.</summary>
    public float Trim;
    public Vector3 TrimColor;
    public Vector4 Bones, Weights;
}

/// <summary>A mesh in the making. Triangles run clockwise seen from outside, as a left-handed world wants them.</summary>
internal sealed class Draft
{
    public readonly List<Vertex> Vertices = [];
    public readonly List<int> Triangles = [];

    public Draft Add(Draft other)
    {
        int first = Vertices.Count;
        Vertices.AddRange(other.Vertices);
        foreach (int i in other.Triangles) Triangles.Add(first + i);
        return this;
    }

    /// <summary>Adds a triangle, turned so that it faces where its normals point.</summary>
    public void Face(int a, int b, int c)
    {
        Vector3 pa = Vertices[a].Position, pb = Vertices[b].Position, pc = Vertices[c].Position;
        Vector3 normal = Vertices[a].Normal + Vertices[b].Normal + Vertices[c].Normal;
        if (Vector3.Dot(Vector3.Cross(pb - pa, pc - pa), normal) < 0) (b, c) = (c, b);
        Triangles.Add(a);
        Triangles.Add(b);
        Triangles.Add(c);
    }

    public void Face(int a, int b, int c, int d)
    {
        Face(a, b, c);
        Face(a, c, d);
    }

    public Draft Change(Func<Vertex, Vertex> change)
    {
        var all = CollectionsMarshal.AsSpan(Vertices);
        for (int i = 0; i < all.Length; i++) all[i] = change(all[i]);
        return this;
    }

    public Draft Move(Matrix4x4 m) => Change(v =>
    {
        v.Position = Vector3.Transform(v.Position, m);
        v.Normal = Vector3.Normalize(Vector3.TransformNormal(v.Normal, m));
        return v;
    });

    public Draft Move(float x, float y, float z) => Move(Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>Hangs the whole mesh rigidly on one bone.</summary>
    public Draft Hang(int bone) => Change(v =>
    {
        v.Bones = new(bone, 0, 0, 0);
        v.Weights = new(1, 0, 0, 0);
        return v;
    });

    /// <summary>The same thing on the other side of the body.</summary>
    public Draft Mirrored()
    {
        var twin = new Draft();
        foreach (var vertex in Vertices)
        {
            var v = vertex;
            v.Position.X = -v.Position.X;
            v.Normal.X = -v.Normal.X;
            twin.Vertices.Add(v);
        }
        for (int i = 0; i < Triangles.Count; i += 3)
            twin.Triangles.AddRange([Triangles[i], Triangles[i + 2], Triangles[i + 1]]);
        return twin;
    }

    /// <summary>
    /// Gives corners at one place one common outline direction. Hard edges have several normals there,
    /// and an outline that followed them would gape.
    /// </summary>
    public Draft CloseOutline()
    {
        var sums = new Dictionary<(int, int, int), Vector3>();
        foreach (var v in Vertices) sums[Place(v)] = sums.GetValueOrDefault(Place(v)) + v.Normal;
        return Change(v =>
        {
            Vector3 sum = sums[Place(v)];
            v.Outline = sum.LengthSquared() < 1e-6f ? v.Normal : Vector3.Normalize(sum);
            return v;
        });
        static (int, int, int) Place(Vertex v) =>
            ((int)Round(v.Position.X * 2000), (int)Round(v.Position.Y * 2000), (int)Round(v.Position.Z * 2000));
    }

    /// <summary>The finished mesh; with joints it is one that bends.</summary>
    public Engine.Mesh ToMesh(params ReadOnlySpan<Matrix4x4> joints)
    {
        CloseOutline();
        var mesh = new Engine.Mesh
        {
            Vertices = [.. Vertices.Select(v => v.Position)], Normals = [.. Vertices.Select(v => v.Normal)],
            Outlines = [.. Vertices.Select(v => v.Outline)], Uv = [.. Vertices.Select(v => v.Uv)],
            Colors = [.. Vertices.Select(v => Paint(v.Color))],
            Finishes = [.. Vertices.Select(v => new Engine.Finish(v.Finish, v.Open, v.Trim, Paint(v.TrimColor)))],
        };
        mesh.SetTriangles([.. Triangles]);
        if (joints.Length == 0) return mesh;
        mesh.Weights = [.. Vertices.Select(v => new Engine.BoneWeight((byte)v.Bones.X, (byte)v.Bones.Y, (byte)v.Bones.Z,
            (byte)v.Bones.W, v.Weights))];
        mesh.BindPoses = new Matrix4x4[joints.Length];
        for (int i = 0; i < joints.Length; i++) Matrix4x4.Invert(joints[i], out mesh.BindPoses[i]);
        return mesh;
    }

    private static Engine.Color32 Paint(Vector3 c) => new Engine.Color(c.X, c.Y, c.Z);
}
