/*
 * Packs a mesh into compact lists and unpacks it again. Corners become shares of the bounding box,
 * directions become shorts, and finishes and bone weights mostly bytes, through the small structs
 * at the end, each of which converts or carries one kind of item. Their fields go to the file as
 * they lie in memory, so reordering or resizing them changes the format. Read checks list lengths
 * and triangle corners before it hands out the mesh.
 */
namespace Engine;

/// <summary>Meshes as files (".mesh"), with corners rounded to a 65,536th of the mesh's size.</summary>
public static class MeshFile
{
    private const int Kind = 0x014D5354;
    private const float Steps = ushort.MaxValue;

    public static byte[] Write(Mesh mesh)
    {
        var bytes = new MemoryStream();
        var to = new BinaryWriter(bytes);
        var box = Bounds.Around(mesh.Vertices);
        to.Write(Kind);
        to.WriteList<Vector3>([box.Min, box.Size]);
        // A flat mesh has a size of 0 along one axis. The tiny lower bound avoids dividing 0 by 0
        // there; the share becomes 0 and reads back as the box's minimum.
        to.WriteList<Place>([.. mesh.Vertices.Select(v => Place.Of((v - box.Min) / Vector3.Max(box.Size, new(1e-20f))))]);
        to.WriteList<Way>([.. mesh.Normals.Select(Way.Of)]);
        to.WriteList<Way>([.. mesh.Outlines.Select(Way.Of)]);
        to.WriteList<Vector2>(mesh.Uv);
        to.WriteList<Vector2>(mesh.Uv2);
        to.WriteList<Color32>(mesh.Colors);
        to.WriteList<Look>([.. mesh.Finishes.Select(f => new Look((byte)f.Kind, Byte(f.Open), (Half)f.Trim, f.TrimColor))]);
        to.WriteList<Pull>([.. mesh.Weights.Select(Pull.Of)]);
        to.WriteList<Matrix4x4>(mesh.BindPoses);
        to.Write7BitEncodedInt(mesh.SubMeshCount);
        // With at most 65,535 corners the highest index is 65,534, which fits a ushort. No flag is
        // stored: Read makes the same choice from the number of corners, so both conditions must
        // stay alike.
        bool small = mesh.Vertices.Length <= ushort.MaxValue;
        for (int i = 0; i < mesh.SubMeshCount; i++)
        {
            if (small) to.WriteList<ushort>([.. mesh.GetTriangles(i).Select(c => (ushort)c)]);
            else to.WriteList<int>(mesh.GetTriangles(i));
        }
        return bytes.ToArray();
    }

    public static Mesh Read(byte[] file)
    {
        var from = Blocks.Open(file, Kind);
        if (from.ReadList<Vector3>() is not [var min, var size]) throw new InvalidDataException("The mesh has no size.");
        // The initializers run from top to bottom and each reads the next list, so their order
        // must match that of Write.
        var mesh = new Mesh
        {
            Vertices = [.. from.ReadList<Place>().Select(p => min + p.Share * size)],
            Normals = [.. from.ReadList<Way>().Select(w => w.Direction)],
            Outlines = [.. from.ReadList<Way>().Select(w => w.Direction)],
            Uv = from.ReadList<Vector2>(),
            Uv2 = from.ReadList<Vector2>(),
            Colors = from.ReadList<Color32>(),
            Finishes = [.. from.ReadList<Look>().Select(l => new Finish((FinishKind)l.Kind, l.Open / 255f, (float)l.Trim, l.Color))],
            Weights = [.. from.ReadList<Pull>().Select(p => p.Weight)],
            BindPoses = from.ReadList<Matrix4x4>(),
        };
        // Each of these lists is either absent or has one entry for each corner. Bind poses are
        // left out, as they don't belong to corners.
        foreach (int length in (int[])[mesh.Normals.Length, mesh.Outlines.Length, mesh.Uv.Length, mesh.Uv2.Length, mesh.Colors.Length, mesh.Finishes.Length, mesh.Weights.Length])
            if (length != 0 && length != mesh.Vertices.Length) throw new InvalidDataException("The mesh's lists differ in length.");
        int parts = from.Read7BitEncodedInt();
        if (parts is < 0 or > 256) throw new InvalidDataException("The mesh has too many parts.");
        mesh.SubMeshCount = parts;
        for (int i = 0; i < parts; i++)
        {
            int[] corners = mesh.Vertices.Length <= ushort.MaxValue ? [.. from.ReadList<ushort>().Select(c => (int)c)] : from.ReadList<int>();
            // As a uint, a negative index becomes a huge number, so one comparison refuses both -1
            // and anything past the last corner.
            if (corners.Length % 3 != 0 || corners.Any(c => (uint)c >= mesh.Vertices.Length))
                throw new InvalidDataException("The mesh has triangles without corners.");
            mesh.SetTriangles(corners, i);
        }
        return mesh;
    }

    /// <summary>
    /// Clamping keeps the cast in range; 0.25 becomes 63.75 and is stored as 64.
    /// </summary>
    private static byte Byte(float f) => (byte)MathF.Round(Math.Clamp(f, 0, 1) * 255);

    private readonly record struct Place(ushort X, ushort Y, ushort Z)
    {
        public Vector3 Share => new Vector3(X, Y, Z) / Steps;

        public static Place Of(Vector3 share)
        {
            // The added half turns the cast's cutting into rounding. A share of 0.25 gives
            // 16,384.25 and is stored as 16,384; a share of 1 gives 65,535.5 and still fits as
            // 65,535.
            var p = Vector3.Clamp(share, default, Vector3.One) * Steps + new Vector3(0.5f);
            return new((ushort)p.X, (ushort)p.Y, (ushort)p.Z);
        }
    }

    private readonly record struct Way(short X, short Y, short Z)
    {
        public Vector3 Direction => new Vector3(X, Y, Z) / short.MaxValue;

        public static Way Of(Vector3 v)
        {
            // Scaling by 32,767 on both sides of zero keeps 0, 1 and -1 exact. The casts cut
            // towards zero, so 0.5 is stored as 16,383.
            var p = Vector3.Clamp(v, -Vector3.One, Vector3.One) * short.MaxValue;
            return new((short)p.X, (short)p.Y, (short)p.Z);
        }
    }

    private readonly record struct Look(byte Kind, byte Open, Half Trim, Color32 Color);

    private readonly record struct Pull(byte Bone0, byte Bone1, byte Bone2, byte Bone3, byte Weight0, byte Weight1, byte Weight2, byte Weight3)
    {
        /// <summary>
        /// Rounded weights needn't add up to 255, so they are divided by their own sum. Four
        /// weights of 0.25 are stored as 64 each, and 64 / 256 gives 0.25 again.
        /// </summary>
        public BoneWeight Weight => new(Bone0, Bone1, Bone2, Bone3, new Vector4(Weight0, Weight1, Weight2, Weight3) / (Weight0 + Weight1 + Weight2 + Weight3));

        public static Pull Of(BoneWeight w) => new(
            w.Bone0, w.Bone1, w.Bone2, w.Bone3, Byte(w.Weights.X), Byte(w.Weights.Y), Byte(w.Weights.Z), Byte(w.Weights.W));
    }
}
