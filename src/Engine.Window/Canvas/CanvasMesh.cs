/*
 * Turns a canvas's draw list into corners and indices for the card, cut into batches that share
 * picture, material, clip and chunk. Update goes through the items in their order, and AddText or
 * AddShape moves the corners of each to their place in pixels. Both call Begin first, which may
 * close the running batch or open a chunk, then Room for the corners and Join for the indices. The
 * arrays are kept from build to build, so the spans from Corners and Indices hold only until the
 * next Update.
 */
namespace Engine.Window;

/// <summary>Triangles that are drawn in one call.</summary>
/// <param name="Picture">An <see cref="AtlasPage"/> or a <see cref="Texture"/>.</param>
/// <param name="Material">Set for those that need a drawing way of their own.</param>
/// <param name="Chunk">Which stretch of corners the indices count in.</param>
internal record struct CanvasBatch(object Picture, Material? Material, Rect Clip, int Chunk, int FirstIndex, int IndexCount);

/// <summary>Everything that a canvas shows as one list of corners, in pixels of the picture.</summary>
internal sealed class CanvasMesh(Glyphs glyphs, Atlas atlas)
{
    /// <summary>Corner numbers have sixteen bits.</summary>
    public const int ChunkSize = 65536;

    private CardVertex[] corners = new CardVertex[1024];
    private ushort[] indices = new ushort[1536];
    private int list = -1, atlasVersion;
    private float scaling;
    /// <summary>
    /// Set during a build when something moved or a text was stretched, so that the next Update
    /// builds again even if all else is the same.
    /// </summary>
    private bool unsettled;
    /// <summary>
    /// The batch being filled. Its IndexCount stays 0 until Close works it out.
    /// </summary>
    private CanvasBatch batch;

    public ReadOnlySpan<CardVertex> Corners => corners.AsSpan(0, CornerCount);
    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, IndexCount);
    public int CornerCount { get; private set; }
    public int IndexCount { get; private set; }
    public List<CanvasBatch> Batches { get; } = [];

    /// <summary>The first corner of each chunk.</summary>
    public List<int> Chunks { get; } = [0];

    /// <summary>Builds the corners again if anything changed; false when all is as it was.</summary>
    public bool Update(DrawList from)
    {
        if (list == from.Version && scaling == Viewport.Scaling && atlasVersion == atlas.Version && !unsettled) return false;
        list = from.Version;
        scaling = Viewport.Scaling;
        // Noted before any text is prepared: if the atlas changes during this build, the numbers
        // differ at the next Update and the corners are built again.
        atlasVersion = atlas.Version;
        unsettled = false;
        CornerCount = IndexCount = 0;
        Batches.Clear();
        Chunks.Clear();
        Chunks.Add(0);
        batch = default;
        float usual = scaling * from.Canvas.ScaleFactor;
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(from.Items))
        {
            var mesh = item.Graphic.Mesh;
            // Skipped before Rests, so a hidden graphic keeps its last place and counts as moving
            // for one build if it comes back elsewhere.
            if (item.Alpha <= 0 || mesh.Count == 0) continue;
            var place = item.Place * scaling;
            var corner = item.Graphic.Rectangle.Rect.Min;
            bool rests = Rests(mesh, place);
            if (mesh.Glyphs.Count > 0) AddText(item, mesh, place, corner, rests, usual);
            else AddShape(item, mesh, rests ? Aligned(place, corner, usual) : place);
        }
        Close();
        return true;
    }

    /// <summary>Neither turned nor stretched.</summary>
    public static bool IsUpright(in Matrix3x2 place) =>
        Math.Abs(place.M12) + Math.Abs(place.M21) < 1e-4f && place.M11 > 0 && Math.Abs(place.M11 - place.M22) < 1e-4f * place.M11;

    // What stands still lies on whole pixels and is sharp; what moves goes smoothly.
    private bool Rests(UiMesh mesh, in Matrix3x2 place)
    {
        // Only the shift is compared, so what turns about its origin counts as resting, as does a
        // mesh seen for the first time. A move from 10 to 12 gives false and asks for another
        // build; if it is still at 12 then, it rests.
        bool rests = mesh.LastPlace is null || mesh.LastPlace == place.Translation;
        mesh.LastPlace = place.Translation;
        unsettled |= !rests;
        return rests;
    }

    private static Matrix3x2 Aligned(Matrix3x2 place, Vector2 corner, float usual)
    {
        // Only an upright shape at the canvas's usual scale is moved. A corner at 10.4 goes to 10,
        // and the whole shape shifts by -0.4 without changing its size.
        if (!IsUpright(place) || Math.Abs(place.M11 - usual) > 1e-4f * usual) return place;
        corner = Vector2.Transform(corner, place);
        place.Translation += Whole(corner) - corner;
        return place;
    }

    private static Vector2 Whole(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    private void AddText(in DrawnGraphic item, UiMesh mesh, in Matrix3x2 place, Vector2 corner, bool rests, float usual)
    {
        var text = mesh.Card as TextPicture;
        if (text is null) mesh.Card = text = new TextPicture();
        var m = text.Prepare(mesh, corner, place, usual, glyphs, atlas);
        // Rounding is for a pure shift; a text that is also turned or scaled keeps its exact
        // place.
        if (rests && m is { M11: 1, M12: 0, M21: 0, M22: 1 }) m.Translation = Whole(m.Translation);
        unsettled |= text.Stretched;
        // Full is 256, as Mix divides by shifting eight bits: an alpha of 0.5 gives 128, and 255 *
        // 128 >> 8 is 127.
        int alpha = (int)(item.Alpha * 256);
        float low = item.Clip.YMin * scaling, high = item.Clip.YMax * scaling;
        for (int i = 0; i < text.Count; i++)
        {
            var from = text.Corners.AsSpan(i * 4, 4);
            var first = Vector2.Transform(from[0].Position, m);
            var third = Vector2.Transform(from[2].Position, m);
            // With M12 at 0 a corner's height doesn't depend on its X, so two opposite corners
            // tell whether the glyph lies wholly above or below the clip. Turned text is left to
            // the scissor.
            if (m.M12 == 0 && (Math.Max(first.Y, third.Y) < low || Math.Min(first.Y, third.Y) > high)) continue;
            // Has to come before Room: a new chunk starts at the current CornerCount, which must
            // be this glyph's first corner.
            Begin(text.Pages[i], null, item.Clip, 4);
            int at = CornerCount;
            var to = Room(4);
            to[0] = new(first, from[0].Uv, CardVertex.Mix(from[0].Color, alpha));
            to[1] = new(Vector2.Transform(from[1].Position, m), from[1].Uv, CardVertex.Mix(from[1].Color, alpha));
            to[2] = new(third, from[2].Uv, CardVertex.Mix(from[2].Color, alpha));
            to[3] = new(Vector2.Transform(from[3].Position, m), from[3].Uv, CardVertex.Mix(from[3].Color, alpha));
            Join(at, [0, 1, 2, 2, 3, 0]);
        }
    }

    private void AddShape(in DrawnGraphic item, UiMesh mesh, in Matrix3x2 place)
    {
        // A shape isn't split between chunks, so one with more corners than a chunk holds is left
        // out.
        if (mesh.Count > ChunkSize) return;
        var texture = mesh.Texture.OrNull();
        var look = CanvasLook.Of(item.Graphic.Material);
        var (uv, size) = (Vector2.Zero, Vector2.One);
        object? picture = texture;
        if (texture is null)
        {
            // The running batch's page will do, as each page has the white patch; so the shape can
            // join that batch. A size of zero cancels the corner's own coordinates, and all
            // corners read the middle of the patch.
            picture = batch.Picture as AtlasPage ?? atlas.Pages[0];
            (uv, size) = (AtlasPage.White, Vector2.Zero);
        }
        else if (look.Own is null && texture is Texture2D small && Fits(item.Graphic, place) && atlas.TryFind(small, out var spot))
        {
            (picture, uv, size) = (spot.Page, spot.From, spot.Size);
        }
        Begin(picture!, look.Own, item.Clip, mesh.Count);
        int at = CornerCount, alpha = (int)(item.Alpha * 256);
        var to = Room(mesh.Count);
        var from = mesh.Corners;
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var corner = ref from[i];
            var colour = CardVertex.Mix(look.Plain ? corner.Color : look.Tone(corner.Color), alpha);
            if (look.Adds || item.Adds) colour.A = 0; // then the card adds it to what is there
            to[i] = new(Vector2.Transform(corner.Position, place), uv + corner.Uv * size, colour);
        }
        Join(at, mesh.Indices);
    }

    // Pages have no smaller copies of their pictures, so what is drawn much smaller stays by itself.
    private static bool Fits(Graphic graphic, in Matrix3x2 place)
    {
        if (graphic is not Image { Sprite: { } sprite } image) return false;
        if (image.Kind == ImageKind.Sliced) return true;
        // Adding both parts gives the length of a side at right angles, and up to 1.41 times that
        // at 45 degrees. A sprite 100 pixels wide passes from 49 drawn pixels on.
        var drawn = graphic.Rectangle.Rect.Size * new Vector2(Math.Abs(place.M11) + Math.Abs(place.M12), Math.Abs(place.M21) + Math.Abs(place.M22));
        return drawn.X >= sprite.Rect.Width * 0.49f && drawn.Y >= sprite.Rect.Height * 0.49f;
    }

    private void Begin(object picture, Material? material, Rect clip, int count)
    {
        // A chunk from 0 with 65534 corners has no room for 4 more, as 65538 is over the limit.
        // The next chunk then starts at corner 65534, and its indices count from 0 again.
        bool full = CornerCount + count - Chunks[^1] > ChunkSize;
        if (!full && ReferenceEquals(batch.Picture, picture) && ReferenceEquals(batch.Material, material) && batch.Clip == clip) return;
        Close();
        if (full) Chunks.Add(CornerCount);
        batch = new(picture, material, clip, Chunks.Count - 1, IndexCount, 0);
    }

    private void Close()
    {
        // Drops batches that got no indices, and the default one that stands here before the first
        // Begin.
        if (IndexCount > batch.FirstIndex && batch.Picture is not null) Batches.Add(batch with { IndexCount = IndexCount - batch.FirstIndex });
    }

    private Span<CardVertex> Room(int count)
    {
        if (CornerCount + count > corners.Length) Array.Resize(ref corners, Math.Max(corners.Length * 2, CornerCount + count));
        CornerCount += count;
        return corners.AsSpan(CornerCount - count, count);
    }

    private void Join(int first, ReadOnlySpan<int> triangles)
    {
        if (IndexCount + triangles.Length > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, IndexCount + triangles.Length));
        var to = indices.AsSpan(IndexCount, triangles.Length);
        // Counted from the chunk's start, so that the sum fits sixteen bits; Begin has made sure
        // that the whole mesh lies within the chunk.
        int start = first - Chunks[^1];
        for (int i = 0; i < to.Length; i++) to[i] = (ushort)(start + triangles[i]);
        IndexCount += triangles.Length;
    }
}
