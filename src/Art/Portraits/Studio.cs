/*
 * Renders posed models into bitmaps on the processor, with a depth for each pixel and no
 * perspective. A View says what is framed and from which side; Around and UpToTop fit it to a
 * model's corners. The static Draw makes a Studio for one picture, draws the bodies of all models,
 * then their ink lines into the same colors and depths, and lets Shrink average the enlarged
 * picture down to the size asked for. A Studio's buffers are filled once and not cleared, so each
 * picture needs a new one.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Art.Portraits;

/// <summary>From where a picture is taken: the middle of what it shows, the height of it, and the camera's turns in degrees.</summary>
internal readonly record struct View(Vector3 Middle, float High, float Down = 8, float Round = 166)
{
    private Matrix4x4 Turn => Matrix4x4.CreateRotationY(Round * PI / 180) * Matrix4x4.CreateRotationX(-Down * PI / 180);

    /// <summary>With the same lower edge, and higher where a model's hair or hat would be cut off.</summary>
    public View UpToTop(Model model)
    {
        var (turn, middle) = (Turn, Middle);
        // Measures how far the highest corner, with 3% of air, rises above the upper edge as the
        // camera sees it. With High .86 and a top at .5 above the middle, .515 - .43 leaves .085
        // lacking.
        float lacks = model.Shape.Vertices.Max(v => Vector3.Transform(v.Position - middle, turn).Y) * 1.03f - High / 2;
        Matrix4x4.Invert(turn, out var back);
        // Raising the middle by half of what lacks keeps the lower edge: .0425 - .945 / 2 is still
        // -.43. The shift is turned back because Middle is in the model's room, not the camera's.
        return lacks <= 0 ? this : this with { Middle = Middle + Vector3.Transform(new(0, lacks / 2, 0), back), High = High + lacks };
    }

    /// <summary>All of a model, with a little air.</summary>
    public static View Around(Model model, float shape, float down = 8, float round = 166)
    {
        var turn = Matrix4x4.CreateRotationY(round * PI / 180) * Matrix4x4.CreateRotationX(-down * PI / 180);
        // The bounds start inside out so that the first corner replaces both; this holds for
        // turned positions between -9 and 9.
        Vector3 low = new(9), high = new(-9);
        foreach (var v in model.Shape.Vertices)
        {
            var at = Vector3.Transform(v.Position, turn);
            (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
        }
        Matrix4x4.Invert(turn, out var back);
        // High has to serve the width too. A model 3 wide and 1 high in a picture of shape 1.5
        // needs 3 / 1.5 = 2, and 2.1 with air.
        return new(Vector3.Transform((low + high) / 2, back), Max(high.Y - low.Y, (high.X - low.X) / shape) * 1.05f, down, round);
    }
}

/// <summary>
/// Draws models without a graphics card, with the light and lines that they have in the game: two tones, tinted shadows, ink.
/// </summary>
internal sealed class Studio
{
    private const int Fine = 2;     // pixels to each side of one that is kept
    private static readonly Vector3 Ink = new(.106f, .137f, .314f), Sun = Vector3.Normalize(new(-.42f, .64f, -.68f));

    private readonly int width, height;
    private readonly uint[] colors;
    private readonly float[] depths;
    private readonly View view;
    private readonly Matrix4x4 camera;

    private Studio(int width, int height, View view)
    {
        (this.width, this.height, this.view) = (width * Fine, height * Fine, view);
        colors = new uint[this.width * this.height];
        depths = new float[colors.Length];
        // Depth grows away from the camera, so the largest value lets the first surface win.
        // Colors stay 0, which is transparent, wherever nothing is drawn.
        Array.Fill(depths, float.MaxValue);
        // The model turns; the camera looks along z.
        camera = Matrix4x4.CreateTranslation(-view.Middle) * Matrix4x4.CreateRotationY(view.Round * PI / 180) * Matrix4x4.CreateRotationX(-view.Down * PI / 180);
    }

    public static SKBitmap Draw(Model model, int width, int height, View view) => Draw([model], width, height, view);

    public static SKBitmap Draw(Model[] models, int width, int height, View view)
    {
        var studio = new Studio(width, height, view);
        // Lines grow with the shorter side but keep a least width: 144 pixels give 1.1, and 640
        // give about 3.4, each times Fine for the enlarged picture.
        float line = Fine * Max(1.1f, Min(height, width) / 190f);
        foreach (var model in models) studio.Draw(model, 0);
        foreach (var model in models) studio.Draw(model, line);
        return studio.Shrink();
    }

    private void Draw(Model model, float line)
    {
        float scale = height / view.High;
        var corners = model.Shape.Vertices.Select(v =>
        {
            Vector3 at = Vector3.Transform(v.Position, camera), outline = Vector3.TransformNormal(v.Outline, camera);
            Vector2 aside = new(outline.X, outline.Y);
            // Only the outline's direction on the screen counts, so the line is equally wide at
            // any scale. The lower limit avoids dividing by zero where the outline points straight
            // along the view.
            Vector2 place = new Vector2(at.X, at.Y) * scale + aside / Max(aside.Length(), 1e-5f) * line;
            return (Place: new Vector2(width / 2f + place.X, height / 2f - place.Y), at.Z,
                Normal: Vector3.TransformNormal(v.Normal, camera), Corner: v);
        }).ToArray();
        using var face = model.Face?.PeekPixels();
        var paint = model.Face is null ? default : MemoryMarshal.Cast<byte, uint>(model.Face.GetPixelSpan());
        for (int i = 0; i < model.Shape.Triangles.Count; i += 3)
        {
            ref var a = ref corners[model.Shape.Triangles[i]];
            ref var b = ref corners[model.Shape.Triangles[i + 1]];
            ref var c = ref corners[model.Shape.Triangles[i + 2]];
            float area = Cross(b.Place - a.Place, c.Place - a.Place);
            // With y running down the screen, faces turned to the camera have a positive area. The
            // body pass keeps those and the line pass keeps the others, so ink shows only where
            // the widened body sticks out behind the real one. Slivers go first, as area is a
            // divisor below.
            if (Abs(area) < 1e-6f || area > 0 == line > 0) continue;     // lines are the insides of a wider body
            var low = Vector2.Max(Vector2.Min(a.Place, Vector2.Min(b.Place, c.Place)), default);
            var high = Vector2.Min(Vector2.Max(a.Place, Vector2.Max(b.Place, c.Place)), new(width - 1, height - 1));
            for (int y = (int)low.Y; y <= high.Y; y++)
            {
                for (int x = (int)low.X; x <= high.X; x++)
                {
                    Vector2 p = new(x + .5f, y + .5f);
                    // Dividing by the signed area makes the three shares positive inside a
                    // triangle of either winding.
                    float wb = Cross(p - a.Place, c.Place - a.Place) / area, wc = Cross(b.Place - a.Place, p - a.Place) / area,
                        wa = 1 - wb - wc;
                    if (wa < 0 || wb < 0 || wc < 0) continue;
                    // Ink lies slightly deeper, so that it loses to a surface at the same place.
                    float z = a.Z * wa + b.Z * wb + c.Z * wc + (line > 0 ? .004f : 0);
                    int at = y * width + x;
                    if (z >= depths[at]) continue;
                    bool tile = a.Corner.Finish is FinishKind.Clay or FinishKind.Painted or FinishKind.Water;
                    // Tiles get no ink. The test comes before the depth is written, or an undrawn
                    // line would still hide what lies behind it.
                    if (tile && line > 0) continue;
                    depths[at] = z;
                    Vector3 Mixed(Vector3 va, Vector3 vb, Vector3 vc) => va * wa + vb * wb + vc * wc;
                    Vector3 color = Mixed(a.Corner.Color, b.Corner.Color, c.Corner.Color);
                    // Mixing the distance and not the colours gives a sharp border inside a
                    // triangle: from -1 at one corner to 3 at another, it lies a quarter of the
                    // way along. Tiles are left out because their Trim is a pattern number.
                    if (!tile && a.Corner.Trim * wa + b.Corner.Trim * wb
                        + c.Corner.Trim * wc > 0) color = Mixed(a.Corner.TrimColor, b.Corner.TrimColor, c.Corner.TrimColor);
                    Vector2 uv = a.Corner.Uv * wa + b.Corner.Uv * wb + c.Corner.Uv * wc;
                    // Skin whose uv is exactly zero keeps its plain colour; elsewhere the face
                    // picture multiplies it.
                    if (a.Corner.Finish == FinishKind.Skin && uv != default && !paint.IsEmpty) color *= Sample(paint,
                        model.Face!.Width, uv);
                    if (tile) color = Glazed(color, uv, (int)a.Corner.Trim) * (.72f
                        + .28f * (a.Corner.Open * wa + b.Corner.Open * wb + c.Corner.Open * wc));
                    colors[at] = Pixel(line > 0
                        ? Vector3.Lerp(color * color, Ink, .62f) * .8f
                        : Lit(color, Vector3.Normalize(Mixed(a.Normal, b.Normal, c.Normal)), a.Corner.Open * wa
                            + b.Corner.Open * wb + c.Corner.Open * wc, a.Corner.Finish));
                }
            }
        }
    }

    /// <summary>The light of the game's own programs.</summary>
    private static Vector3 Lit(Vector3 color, Vector3 n, float open, FinishKind finish)
    {
        // Folds need more direct light to count as lit: the border is .08 in the open and .93 at
        // Open 0. Normals arrive turned by the camera, so the sun stays at the viewer's upper left
        // whichever way a model faces.
        float facing = Vector3.Dot(n, Sun), border = .08f + (1 - open) * .85f,
            light = Step(border - .045f, border + .045f, facing);
        Vector3 shade = finish switch
        {
            FinishKind.Skin => new(.91f, .73f, .74f),
            FinishKind.Hair => new(.76f, .62f, .70f),
            FinishKind.Leaf =>
                new(.55f, .70f, .76f),
            FinishKind.Jelly => new(.76f, .80f, .94f),
            _ => new(.68f, .64f, .84f),
        };
        if (finish == FinishKind.Glow) return color * 1.08f;
        Vector3 c = color * Vector3.Lerp(shade, Vector3.One, light);
        // A normal straight at the camera has Z -1, so away is 0 there and 1 at the silhouette.
        // Shine peaks halfway between the sun and the viewer.
        float away = 1 + n.Z, shine = Vector3.Dot(n, Vector3.Normalize(Sun - Vector3.UnitZ));
        if (finish == FinishKind.Metal) c = Vector3.Lerp(c, Vector3.One, .5f * Step(.90f, .95f, shine) * light);
        if (finish == FinishKind.Jelly) c = Vector3.Lerp(Vector3.Lerp(c, color * 1.15f + new Vector3(.12f),
            Step(.45f, .95f, away) * .8f), Vector3.One, Step(.978f, .984f, shine) * .85f);
        return c + Step(.70f, .80f, away) * Step(-.15f, .35f, facing) * Step(.45f, .8f, open) * (finish == FinishKind.Skin ? .3f
            : .9f) * new Vector3(.3f, .28f, .24f) * (new Vector3(.4f) + color);
    }

    /// <summary>A tile with its joint, its rim, and what is painted on it.</summary>
    private static Vector3 Glazed(Vector3 color, Vector2 uv, int pattern)
    {
        if (pattern >= 0)
        {
            var patterns = Patterns.Value;
            // The patterns stand side by side in squares as wide as the picture is high. With a
            // height of 100, pattern 2 at uv.X .5 reads column 250. The clamp keeps uv 1 inside
            // the picture.
            int x = Math.Clamp((int)((uv.X + pattern) * patterns.Height), 0, patterns.Width - 1),
                y = Math.Clamp((int)((1 - uv.Y) * patterns.Height), 0, patterns.Height - 1);
            uint c = MemoryMarshal.Cast<byte, uint>(patterns.GetPixelSpan())[y * patterns.Width + x];
            color = Vector3.Lerp(color, new Vector3(c & 255, c >> 8 & 255, c >> 16 & 255) / 255, (c >> 24) / 255f);
        }
        float rim = Min(Min(uv.X, 1 - uv.X), Min(uv.Y, 1 - uv.Y));
        return rim < .014f ? color * .55f : rim < .042f ? Vector3.Lerp(color, Vector3.One, .35f) : color;
    }

    /// <summary>
    /// Made at the first painted tile and then shared by all drawings, also those that run in
    /// parallel; it is only read here.
    /// </summary>
    private static readonly Lazy<SKBitmap> Patterns = new(Maps.TilePaint.Make);

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static Vector3 Sample(ReadOnlySpan<uint> picture, int width, Vector2 uv)
    {
        int height = picture.Length / width;
        // Half a pixel is taken off because colours sit at pixel centres: uv.X .5 in a width of
        // 256 gives 127.5, an even mix of columns 127 and 128. V runs upwards, rows downwards.
        float x = uv.X * width - .5f, y = (1 - uv.Y) * height - .5f;
        int left = (int)x, top = (int)y;
        return Vector3.Lerp(Vector3.Lerp(At(picture, left, top), At(picture, left + 1, top), x - left),
            Vector3.Lerp(At(picture, left, top + 1), At(picture, left + 1, top + 1), x - left), y - top);

        Vector3 At(ReadOnlySpan<uint> picture, int x, int y)
        {
            uint c = picture[Math.Clamp(y, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)];
            return new Vector3(c & 255, c >> 8 & 255, c >> 16 & 255) / 255;
        }
    }

    private static uint Pixel(Vector3 c)
    {
        // Highlights can pass 1, and without the clamp they would spill into the next channel's
        // bits.
        c = Vector3.Clamp(c, default, Vector3.One) * 255 + new Vector3(.5f);
        return (uint)c.X | (uint)c.Y << 8 | (uint)c.Z << 16 | 0xff000000;
    }

    private SKBitmap Shrink()
    {
        var picture = new SKBitmap(width / Fine, height / Fine, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = i % picture.Width * Fine, y = i / picture.Width * Fine;
            uint r = 0, g = 0, b = 0, a = 0;
            for (int k = 0; k < Fine * Fine; k++)
            {
                uint c = colors[(y + k / Fine) * width + x + k % Fine];
                r += c & 255;
                g += c >> 8 & 255;
                b += c >> 16 & 255;
                a += c >> 24;
            }
            const uint n = Fine * Fine;
            // Empty samples count as zero in colour and alpha alike, which yields premultiplied
            // pixels: one white sample of four gives 63 in all channels.
            pixels[i] = r / n | g / n << 8 | b / n << 16 | a / n << 24;
        }
        return picture;
    }
}
