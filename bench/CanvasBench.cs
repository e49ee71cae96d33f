/*
 * Measures what a frame costs on a canvas with 600 panels and 600 labels, without a window. Run
 * builds the widgets once, and the four measurements then change them in different ways and call
 * the local Frame. Frame steps the game loop and brings the mesh of each shown canvas up to date.
 * The measurements share the one screen, so each starts from the state that the one before left.
 */
using Engine.Window;

namespace Bench;

/// <summary>A screen full of panels and texts: at rest, with one gauge running, and while everything moves.</summary>
internal static class CanvasBench
{
    private const int Rows = 40, Columns = 15;

    public static void Run()
    {
        var fonts = new SystemFonts();
        Fonts.Use(fonts);
        var atlas = new Atlas();
        var glyphs = new Glyphs(fonts, atlas);
        var skin = new Sprite(new Texture2D(60, 60), null, new Border(20, 20, 20, 20)) { PixelsPerUnit = 200 };
        var screen = new GameObject("Screen").Add<Canvas>();
        var gauge = Add(screen, 0, 0).Add<Image>();
        Label? text = null;
        for (int i = 0; i < Rows * Columns; i++)
        {
            // Widgets are 86 by 17 on a pitch of 88 by 18, so they never overlap: i = 17 is column
            // 2, row 1, at (176, 18).
            var panel = Add(screen, i % Columns * 88, i / Columns * 18).Add<Image>();
            (panel.Sprite, panel.Kind) = (skin, ImageKind.Sliced);
            text = Add(panel, 0, 0).Add<Label>();
            (text.Text, text.Size) = ($"Unit {i,4} level 7", 11);
        }
        // The first frame builds all meshes and glyphs, which must not count as a frame at rest.
        Frame();
        int widgets = Rows * Columns * 2;
        Measure.Time($"{widgets} widgets at rest", 0.5, 2000, Frame);
        Measure.Time($"{widgets} widgets, one changed", 1.5, 300, () =>
        {
            // Flipping between 0 and 1 makes sure that each call really changes something.
            gauge.FillAmount = gauge.FillAmount < 0.5f ? 1 : 0;
            Frame();
        });
        Measure.Time($"{widgets} widgets, all moving", 3, 300, () =>
        {
            // The screen climbs by 1 until it passes 380, then drops from 381 to 373 and climbs
            // again, so it moves in each frame without drifting away.
            screen.Transform.LocalPosition += new Vector3(0, screen.Transform.LocalPosition.Y > 380 ? -8 : 1, 0);
            Frame();
        });
        int number = 0;
        Measure.Time("one text changed", 1.5, 300, () =>
        {
            text!.Text = (number++ % 1000).ToString();
            Frame();
        });
        Objects.DestroyNow(screen.GameObject);

        void Frame()
        {
            GameLoop.Step(1 / 60.0);
            for (int i = 0; i < Canvases.Shown.Count; i++)
            {
                var list = Canvases.Shown[i];
                var mesh = list.Card as CanvasMesh;
                // The mesh stays on the list, so later frames update it and do not build it anew.
                if (mesh is null) list.Card = mesh = new CanvasMesh(glyphs, atlas);
                mesh.Update(list);
            }
            foreach (var page in atlas.Pages) page.DropUploads();
        }
    }

    private static GameObject Add(Component parent, float x, float y)
    {
        var rect = new GameObject("widget").Add<RectTransform>();
        rect.SetParent(parent.Transform, false);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(86, 17));
        return rect.GameObject;
    }
}
