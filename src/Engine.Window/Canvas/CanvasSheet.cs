/*
 * Holds the buffers on the card for one CanvasMesh. Upload must follow each Update that returned
 * true, before Select and drawing. It fills the buffers and keeps a vertex array for each chunk,
 * which reads the shared corners from that chunk's start on.
 */
using Raylib_cs;

namespace Engine.Window;

/// <summary>A canvas on the graphics card: its corners, and one reading of them for each chunk.</summary>
internal sealed class CanvasSheet(CanvasMesh mesh) : CardObject
{
    private const int Float = 0x1406, Byte = 0x1401;

    /// <summary>
    /// Runs parallel to starts: the vertex array and the first corner it was set up for.
    /// </summary>
    private readonly List<uint> readings = [];
    private readonly List<int> starts = [];
    private uint corners, indices;
    private int cornerRoom, indexRoom;

    public CanvasMesh Mesh { get; } = mesh;

    /// <summary>Something here changes without the mesh: a material with a motion of its own, or a picture that was painted on.</summary>
    public bool IsMoving
    {
        get
        {
            // A picture counts until CardTextures.Of has sent its new pixels; a material counts as
            // long as its batch is there.
            foreach (var batch in Mesh.Batches)
                if (batch.Material is not null || batch.Picture is Texture2D picture && CardTextures.IsOld(picture)) return true;
            return false;
        }
    }

    public unsafe void Upload()
    {
        if (Mesh.CornerCount > cornerRoom || Mesh.IndexCount > indexRoom)
        {
            // Vertex arrays remember their buffers, so new buffers need new arrays too; Free
            // clears both lists. Half as much again is set aside: 1000 corners get room for 1500.
            Free();
            (cornerRoom, indexRoom) = (Mesh.CornerCount * 3 / 2, Mesh.IndexCount * 3 / 2);
            corners = Rlgl.LoadVertexBuffer(null, cornerRoom * CardVertex.Size, true);
            indices = Rlgl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), true);
        }
        if (Mesh.IndexCount == 0) return;
        fixed (CardVertex* data = Mesh.Corners) Rlgl.UpdateVertexBuffer(corners, data, Mesh.CornerCount * CardVertex.Size, 0);
        fixed (ushort* data = Mesh.Indices) Rlgl.UpdateVertexBufferElements(indices, data, Mesh.IndexCount * sizeof(ushort), 0);
        for (int i = 0; i < Mesh.Chunks.Count; i++)
        {
            // An array whose chunk still starts at the same corner stays valid, as only the
            // buffer's content changed.
            if (i < starts.Count && starts[i] == Mesh.Chunks[i]) continue;
            if (i == readings.Count)
            {
                readings.Add(Rlgl.LoadVertexArray());
                starts.Add(0);
            }
            starts[i] = Mesh.Chunks[i];
            Read(readings[i], starts[i] * CardVertex.Size);
        }
    }

    public void Select(int chunk) => Rlgl.EnableVertexArray(readings[chunk]);

    protected override void Free()
    {
        foreach (uint reading in readings) Rlgl.UnloadVertexArray(reading);
        readings.Clear();
        starts.Clear();
        // Still zero when the first Upload calls this, as no buffer has been made yet.
        if (corners == 0) return;
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(indices);
    }

    private void Read(uint reading, int offset)
    {
        Rlgl.EnableVertexArray(reading);
        Rlgl.EnableVertexBuffer(corners);
        Rlgl.SetVertexAttribute(0, 2, Float, false, CardVertex.Size, offset);
        // The place takes 8 bytes, the texture place 8 and the colour 4, which makes the 20 of
        // CardVertex.Size.
        Rlgl.SetVertexAttribute(1, 2, Float, false, CardVertex.Size, offset + 8);
        Rlgl.SetVertexAttribute(2, 4, Byte, true, CardVertex.Size, offset + 16);
        for (uint i = 0; i < 3; i++) Rlgl.EnableVertexAttribute(i);
        // The index buffer is remembered by the enabled vertex array, so it has to be bound before
        // that is disabled.
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.DisableVertexArray();
    }
}
