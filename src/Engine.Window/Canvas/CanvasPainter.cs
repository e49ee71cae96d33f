/*
 * Keeps a CanvasSheet for each shown canvas and draws them in the order of Canvases.Shown. Refresh
 * rebuilds and uploads what changed, then compares the sheets with those of the last Draw; it has
 * to come first, as Draw passes over a canvas without a sheet. All sheets share one atlas, so a
 * text on one canvas can force another to be rebuilt.
 */
using Raylib_cs;

namespace Engine.Window;

/// <summary>Draws all canvases into the window.</summary>
internal sealed class CanvasPainter
{
    /// <summary>
    /// Ends the rounds when texts keep changing the atlas; what is still out of date then is built
    /// at a later Refresh.
    /// </summary>
    private const int MostRounds = 4;

    private readonly Atlas atlas = new();
    private readonly Glyphs glyphs;
    private readonly CanvasProgram plain = CanvasProgram.Plain();
    private readonly List<CanvasSheet> drawn = [];
    private CanvasProgram? story;

    public CanvasPainter()
    {
        var fonts = new SystemFonts();
        Fonts.Use(fonts);
        glyphs = new Glyphs(fonts, atlas);
    }

    /// <summary>Brings all canvases up to date, and says whether they look different from when they were last drawn.</summary>
    public bool Refresh()
    {
        bool changed = BringUpToDate();
        int shown = 0;
        for (int i = 0; i < Canvases.Shown.Count; i++)
        {
            if (Canvases.Shown[i].Card is not CanvasSheet sheet) continue;
            // Compared place by place, so a new order counts as a change too.
            changed |= shown >= drawn.Count || drawn[shown] != sheet || sheet.IsMoving;
            shown++;
        }
        // Catches canvases that went away at the end: two shown after three drawn.
        return changed | shown != drawn.Count;
    }

    public void Draw()
    {
        // Sends out what the library has gathered so far, so that it is drawn beneath the canvases
        // and with its own settings.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableScissorTest();
        PictureArea.Select();
        Rlgl.ActiveTextureSlot(0);
        plain.Select();
        drawn.Clear();
        for (int i = 0; i < Canvases.Shown.Count; i++)
        {
            if (Canvases.Shown[i].Card is not CanvasSheet sheet) continue;
            Draw(sheet);
            drawn.Add(sheet);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    // A page that was cleared for one text may have served another, which then must be painted again.
    private bool BringUpToDate()
    {
        bool changed = false;
        for (int round = 0, version = -1; version != atlas.Version && round < MostRounds; round++)
        {
            version = atlas.Version;
            for (int i = 0; i < Canvases.Shown.Count; i++)
            {
                var list = Canvases.Shown[i];
                var sheet = list.Card as CanvasSheet;
                if (sheet is null) list.Card = sheet = new CanvasSheet(new CanvasMesh(glyphs, atlas));
                // Update compares the atlas version, so a second round rebuilds the sheets that
                // were finished before the atlas changed.
                if (!sheet.Mesh.Update(list)) continue;
                sheet.Upload();
                changed = true;
            }
        }
        return changed;
    }

    private unsafe void Draw(CanvasSheet sheet)
    {
        int chunk = -1;
        Rect? clip = null;
        foreach (var batch in sheet.Mesh.Batches)
        {
            if (batch.Chunk != chunk) sheet.Select(chunk = batch.Chunk);
            if (batch.Clip != clip) Clip((clip = batch.Clip).Value);
            if (batch.Material is { } material)
            {
                // Made when first needed. It must be selected before Set, as uniforms go to the
                // program in use.
                story ??= CanvasProgram.Story();
                story.Select();
                story.Set(material);
            }
            // Set has left slot 0 active, so the picture lands there in both ways of drawing. A
            // page sends its waiting pictures now.
            Rlgl.EnableTexture(batch.Picture is AtlasPage page ? page.Upload() : CardTextures.Of((Texture)batch.Picture));
            Rlgl.DrawVertexArrayElements(batch.FirstIndex, batch.IndexCount, null);
            if (batch.Material is not null) plain.Select();
        }
    }

    private static void Clip(Rect part)
    {
        float scale = Viewport.Scaling;
        // Edges are rounded, not sizes, so clips that touch still touch: 10.4 to 20.6 becomes 10
        // to 21, which is 11 wide.
        int left = (int)MathF.Round(part.XMin * scale), low = (int)MathF.Round(part.YMin * scale);
        int right = (int)MathF.Round(part.XMax * scale), high = (int)MathF.Round(part.YMax * scale);
        Rlgl.Scissor(PictureArea.X + left, PictureArea.Y + low, Math.Max(0, right - left), Math.Max(0, high - low));
    }
}
