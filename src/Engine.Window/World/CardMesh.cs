using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>A mesh on the card. Its indices have 16 bits, so large meshes lie there in several pieces.</summary>
internal sealed unsafe class CardMesh : CardObject
{
    private const int MostCorners = ushort.MaxValue;
    private const int Floats = 0x1406, Bytes = 0x1401;

    private readonly List<Piece> pieces = [];
    private int version = -1;
    private Corner[] moving = []; // kept for a mesh that changes in every frame

    /// <summary>Brings a mesh's card side up to date.</summary>
    public static CardMesh Of(Mesh mesh)
    {
        var card = mesh.Card as CardMesh;
        if (card is null) mesh.Card = card = new CardMesh();
        if (card.version == mesh.Version) return card;
        card.version = mesh.Version;
        card.Load(mesh);
        return card;
    }

    /// <summary>Draws one part with whatever program is on.</summary>
    public void Draw(int part, int shown)
    {
        foreach (var piece in pieces)
        {
            var (from, count) = part < piece.Parts.Length ? piece.Parts[part] : default;
            if (shown >= 0) count = Math.Min(count, shown);
            if (count == 0) continue;
            Rlgl.EnableVertexArray(piece.Array);
            Rlgl.DrawVertexArrayElements(from, count, null);
        }
        Rlgl.DisableVertexArray();
    }

    protected override void Free()
    {
        foreach (var piece in pieces)
        {
            Rlgl.UnloadVertexArray(piece.Array);
            Rlgl.UnloadVertexBuffer(piece.Corners);
            Rlgl.UnloadVertexBuffer(piece.Indices);
        }
        pieces.Clear();
    }

    private void Load(Mesh mesh)
    {
        if (mesh.Shown >= 0 && pieces.Count == 1 && moving.Length >= mesh.Vertices.Length)
        {
            int count = mesh.Shown / 6 * 4;
            Fill(moving.AsSpan(0, count), mesh);
            fixed (Corner* data = moving) Rlgl.UpdateVertexBuffer(pieces[0].Corners, data, count * sizeof(Corner), 0);
            return;
        }
        Free();
        var corners = new Corner[mesh.Vertices.Length];
        Fill(corners, mesh);
        Takes(CardUse.Mesh, (long)corners.Length * sizeof(Corner));
        if (mesh.Shown >= 0) moving = corners;
        if (corners.Length <= MostCorners)
        {
            var indices = new List<ushort>();
            var parts = new (int, int)[mesh.SubMeshCount];
            for (int i = 0; i < parts.Length; i++)
            {
                var triangles = mesh.GetTriangles(i);
                parts[i] = (indices.Count, triangles.Length);
                foreach (int corner in triangles) indices.Add((ushort)corner);
            }
            Add(corners, indices, parts, dynamic: mesh.Shown >= 0);
        }
        else
        {
            for (int i = 0; i < mesh.SubMeshCount; i++) Cut(corners, mesh.GetTriangles(i), i);
        }
    }

    // Takes triangles until the corners they need fill a piece.
    private void Cut(Corner[] corners, int[] triangles, int part)
    {
        var places = new Dictionary<int, ushort>();
        var own = new List<Corner>();
        var indices = new List<ushort>();
        for (int i = 0; i < triangles.Length; i += 3)
        {
            if (own.Count + 3 > MostCorners) Finish();
            for (int c = i; c < i + 3; c++)
            {
                if (!places.TryGetValue(triangles[c], out ushort place))
                {
                    places[triangles[c]] = place = (ushort)own.Count;
                    own.Add(corners[triangles[c]]);
                }
                indices.Add(place);
            }
        }
        Finish();

        void Finish()
        {
            var parts = new (int, int)[part + 1];
            parts[part] = (0, indices.Count);
            if (indices.Count > 0) Add([.. own], indices, parts, dynamic: false);
            places.Clear();
            own.Clear();
            indices.Clear();
        }
    }

    private void Add(Corner[] corners, List<ushort> indices, (int, int)[] parts, bool dynamic)
    {
        if (corners.Length == 0 || indices.Count == 0) return;
        uint array = Rlgl.LoadVertexArray(), cornerBuffer, indexBuffer;
        Rlgl.EnableVertexArray(array);
        fixed (Corner* data = corners) cornerBuffer = Rlgl.LoadVertexBuffer(data, corners.Length * sizeof(Corner), dynamic);
        uint attribute = 0;
        int offset = 0;
        foreach (var (count, kind) in new[] { (3, Floats), (3, Floats), (3, Floats), (2, Floats), (2, Floats), (4, Bytes), (4, Floats), (4, Bytes), (4, -Bytes), (4, Bytes) })
        {
            // Bone numbers stay whole; colours and weights become 0 to 1.
            Rlgl.SetVertexAttribute(attribute, count, Math.Abs(kind), kind == Bytes, sizeof(Corner), offset);
            Rlgl.EnableVertexAttribute(attribute++);
            offset += kind == Floats ? count * 4 : count;
        }
        fixed (ushort* data = CollectionsMarshal.AsSpan(indices)) indexBuffer = Rlgl.LoadVertexBufferElement(data, indices.Count * 2, false);
        Rlgl.DisableVertexArray();
        pieces.Add(new(array, cornerBuffer, indexBuffer, parts));
    }

    private static void Fill(Span<Corner> corners, Mesh m)
    {
        bool normals = m.Normals.Length > 0, outlines = m.Outlines.Length > 0, uv = m.Uv.Length > 0, uv2 = m.Uv2.Length > 0;
        bool colors = m.Colors.Length > 0, finishes = m.Finishes.Length > 0, weights = m.Weights.Length > 0;
        for (int i = 0; i < corners.Length; i++)
        {
            ref var c = ref corners[i];
            c.Position = m.Vertices[i];
            if (normals) c.Normal = m.Normals[i];
            c.Outline = outlines ? m.Outlines[i] : c.Normal;
            if (uv) c.Uv = m.Uv[i];
            if (uv2) c.Uv2 = m.Uv2[i];
            c.Color = colors ? m.Colors[i] : new(255, 255, 255);
            var finish = finishes ? m.Finishes[i] : new Finish(FinishKind.Cloth);
            c.Finish = new((float)finish.Kind, finish.Open, finish.Trim, 0);
            c.TrimColor = finish.TrimColor;
            if (!weights) continue;
            var w = m.Weights[i];
            c.Bone0 = w.Bone0;
            c.Bone1 = w.Bone1;
            c.Bone2 = w.Bone2;
            c.Bone3 = w.Bone3;
            var share = w.Weights * 255;
            c.Weight0 = Byte(share.X);
            c.Weight1 = Byte(share.Y);
            c.Weight2 = Byte(share.Z);
            c.Weight3 = Byte(share.W);
        }

        static byte Byte(float f) => (byte)Math.Clamp(f + 0.5f, 0, 255);
    }

    private readonly record struct Piece(uint Array, uint Corners, uint Indices, (int From, int Count)[] Parts);

    /// <summary>A corner as the vertex program reads it.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Corner
    {
        public Vector3 Position, Normal, Outline;
        public Vector2 Uv, Uv2;
        public Color32 Color;
        public Vector4 Finish;
        public Color32 TrimColor;
        public byte Bone0, Bone1, Bone2, Bone3;
        public byte Weight0, Weight1, Weight2, Weight3;
    }
}
