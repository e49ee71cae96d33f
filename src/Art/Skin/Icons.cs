using SkiaSharp;

namespace Art.Skin;

/// <summary>One-colour signs on a grid of 24, filled by the even-odd rule. They are white; whoever shows them gives the colour.</summary>
internal static class Icons
{
    public const float Grid = 24;

    private const int Pixels = 56;

    private static readonly Dictionary<string, string> Paths = new()
    {
        ["sword"] = "M21 2.5l.5.5-1.5 6.5-8.3 8.3-5-5L15 4.5zM4.8 11.3l8 8-1.7 1.7-2.5-2.5-3.4 3.4-2.6-2.6L6 15.9l-2.9-2.9z",
        ["shield"] = "M12 2l8.5 3v6.5c0 5-3.5 8.8-8.5 10.5-5-1.7-8.5-5.5-8.5-10.5V5z",
        ["boot"] = "M6 2.5h8V11l6.5 3.5c1.2.7 1.5 1.5 1.5 3V21H6z M3 6.5h2v2H2z M2 11h3v2H1z",
        ["bag"] = "M8 7V5.5a4 4 0 018 0V7h2.5L21 12v8.5H3V12l2.5-5zm2.2 0h3.6V5.5a1.8 1.8 0 00-3.6 0z",
        ["spark"] = "M12 1.5l2.7 7.8 7.8 2.7-7.8 2.7L12 22.5l-2.7-7.8L1.5 12l7.8-2.7z",
        ["flag"] = "M4 2h2.5v20H4zM8 3h13l-3.5 4.8L21 12.5H8z",
        ["eye"] =
            "M12 4.5C6.5 4.5 3 8.5 1 12c2 3.5 5.5 7.5 11 7.5s9-4 11-7.5c-2-3.5-5.5-7.5-11-7.5zm0 12a4.5 4.5 0 110-9" +
            " 4.5 4.5 0 010 9z",
        ["home"] = "M12 2.5L23 12h-3.5v9h-5v-6h-5v6h-5v-9H1z",
        ["quest"] = "M1.5 21.5L9 10l4.2 5.5L16 12l6.5 9.5zM9.8 1.5h2v9h-2zM12.5 2l7.5 3-7.5 3z",
        ["unit"] = "M12 2.5a5 5 0 110 10 5 5 0 010-10zM2.5 21.5c0-5.3 4-8 9.5-8s9.5 2.7 9.5 8z",
        ["party"] =
            "M8 5a4 4 0 110 8 4 4 0 010-8zM.5 21c0-4.5 3-7 7.5-7s7.5 2.5 7.5 7zM16.5 4a3.5 3.5 0 11-1.6 6.6 6 6 0" +
            " 00-1-5.6 3.5 3.5 0 012.6-1zM17 13c4 0 6.5 2.3 6.5 6.5h-6.3c-.3-2.6-1.4-4.6-3.2-5.9A8 8 0 0117 13z",
        ["kiln"] = "M9.5 1.5h5v3.2c0 2.3 5.5 6 6.5 12.3v4.5H3V17c1-6.3 6.5-10 6.5-12.3zM8.5 21.5h7V18L14 15.5h-4L8.5 18z",
        ["shop"] =
            "M3.5 2.5h17L23 9a3.2 3.2 0 01-5.5 1.6A3.6 3.6 0 0112 10.8a3.6 3.6 0 01-5.5-.2A3.2 3.2 0 011 9zM3.5" +
            " 13.5h17v8h-17zM6 15.5v4h5.5v-4z",
        ["guild"] = "M4 1.5h16V21l-8-4.5L4 21zM12 4.5L7.5 9l4.5 4.5L16.5 9z",
        ["tower"] = "M5 2h3.2v2.5h2.2V2h3.2v2.5h2.2V2H19v6l-2 2v12H7V10L5 8zM10.5 22h3v-5l-1.5-1.5-1.5 1.5z",
        ["mail"] = "M1.5 4.5h21L12 13zM1.5 7.3V19.5h21V7.3L12 15.8z",
        ["mission"] = "M4 1.5h16v21H4zM7.5 12l3.5 3.7 6-6.7-1.7-1.6L11 12.3l-1.8-1.9z",
        ["news"] = "M2 8.5v7h4.5L17 21V3L6.5 8.5zM19 8a5 5 0 010 8z",
        ["gift"] =
            "M1.5 7.5h21V12h-21zM3 13.5h8v8H3zM13 13.5h8v8h-8zM12 7.5c-4.5 0-7-6-3.5-6 2.2 0 3.5 3 3.5 6 0-3 1.3-6" +
            " 3.5-6 3.5 0 1 6-3.5 6z",
        ["gear"] =
            "M22.2 9.5L22.2 14.5L19.3 14.2L18.7 15.6L21 17.4L17.4 21L15.5 18.7L14.2 19.3L14.5 22.2L9.5 22.2L9.8 19.3" +
            "L8.4 18.7L6.6 21L3 17.4L5.3 15.5L4.7 14.2L1.8 14.5L1.8 9.5L4.7 9.8L5.3 8.4L3 6.6L6.6 3L8.5 5.3L9.8 4.7" +
            "L9.5 1.8L14.5 1.8L14.2 4.7L15.6 5.3L17.4 3L21 6.6L18.7 8.5L19.3 9.8Z M12 8.2a3.8 3.8 0 100 7.6 3.8 3.8" +
            " 0 000-7.6z",
        ["back"] = "M15.5 2.5L19 6l-6 6 6 6-3.5 3.5L6 12z",
        ["next"] = "M8.5 2.5L5 6l6 6-6 6 3.5 3.5L18 12z",
        ["down"] = "M2.5 8.5L6 5l6 6 6-6 3.5 3.5L12 18z",
        ["up"] = "M2.5 15.5L6 19l6-6 6 6 3.5-3.5L12 6z",
        ["plus"] = "M9.7 3h4.6v6.7H21v4.6h-6.7V21H9.7v-6.7H3V9.7h6.7z",
        ["check"] = "M2.5 12.5L6 9l4 4 8.5-9L22 7.5 10 20z",
        ["x"] = "M5.5 2.5L12 9l6.5-6.5 3 3L15 12l6.5 6.5-3 3L12 15l-6.5 6.5-3-3L9 12 2.5 5.5z",
        ["lock"] = "M6 10V7.5a6 6 0 0112 0V10h2v12H4V10zm3 0h6V7.5a3 3 0 00-6 0z",
        ["star"] = "M12 1L14.94 7.95L22.46 8.6L16.76 13.55L18.47 20.9L12 17L5.53 20.9L7.24 13.55L1.54 8.6L9.06 7.95Z",
        ["burst"] =
            "M12 1L14.3 6.46L19.78 4.22L17.54 9.7L23 12L17.54 14.3L19.78 19.78L14.3 17.54L12 23L9.7 17.54L4.22 19.78" +
            "L6.46 14.3L1 12L6.46 9.7L4.22 4.22L9.7 6.46Z",
        ["crown"] = "M2 6l5.5 4.5L12 3l4.5 7.5L22 6l-2 14H4z",
        ["heart"] = "M12 21.5L2.5 12C-.5 8 2 3 6.5 3c2.5 0 4.3 1.3 5.5 3.3C13.2 4.3 15 3 17.5 3 22 3 24.5 8 21.5 12z",
        ["target"] =
            "M12 1.5a10.5 10.5 0 110 21 10.5 10.5 0 010-21zm0 3.2a7.3 7.3 0 100 14.6 7.3 7.3 0 000-14.6zM12 8.5a3.5" +
            " 3.5 0 110 7 3.5 3.5 0 010-7z",
        ["steps"] = "M2 21.5V15h6.5V9H15V3h7v18.5z",
        ["swap"] = "M7 3l-6 6h4.5v9h3V9H13zM17 21l6-6h-4.5V6h-3v9H11z",
        ["cup"] =
            "M1.5 7.5h16V9H19a4.7 4.7 0 010 9.4h-2.3A8 8 0 019.5 22.5a8 8 0 01-8-8zm16 4.3v3.8H19a1.9 1.9 0 000-3.8z" +
            "M9 .5c3 2-.8 3.2.8 5.5H7.2C5.7 3.7 9.3 2.6 9 .5z",
        ["book"] = "M3 3.5c3.5-1.5 6.5-1 8.2.8v17C9 19.5 6 19.3 3 20.5zM21 3.5c-3.5-1.5-6.5-1-8.2.8v17c2.2-1.8 5.2-2 8.2-.8z",
        ["chat"] = "M2 3h20v14H11l-6 5v-5H2z",
        ["turn_left"] = "M20.5 19.5V13A7.5 7.5 0 005.5 13H1.5L7.5 20.5 13.5 13H9.5A3.5 3.5 0 0116.5 13V19.5z",
        ["turn_right"] = "M3.5 19.5V13A7.5 7.5 0 0118.5 13H22.5L16.5 20.5 10.5 13H14.5A3.5 3.5 0 007.5 13V19.5z",
        ["speed"] = "M2 4l9 8-9 8zM12 4l10 8-10 8z",
        ["clock"] =
            "M12 1.5a10.5 10.5 0 110 21 10.5 10.5 0 010-21zm0 3.2a7.3 7.3 0 100 14.6 7.3 7.3 0 000-14.6z" +
            "M10.5 6.5h3v4.7l3.2 2.1-1.6 2.5-4.6-3z",
        ["auto"] =
            "M12 2a10 10 0 019.5 7l-3.2 1A6.7 6.7 0 006.7 8L9 10.5H1.5V3l2.8 2.6A10 10 0 0112 2zM12 22a10 10 0" +
            " 01-9.5-7l3.2-1a6.7 6.7 0 0011.6 2L15 13.5h7.5V21l-2.8-2.6A10 10 0 0112 22z",
        ["menu"] = "M2 4h20v4H2zM2 10.5h20v4H2zM2 17h20v4H2z",
        ["link"] = "M12 2L22 12 12 22 2 12zM12 7.5L7.5 12l4.5 4.5 4.5-4.5z",
        ["anvil"] = "M1.5 6H7V4h15v4c-3.5 0-6 2-6 5h-1.5l1.5 4h3v4H5.5v-4h3L10 13C5.5 13 2 10.5 1.5 6z",
        ["fire"] =
            "M12.5 1.5c.5 4.5 6.5 6.5 6.5 13a7 7 0 01-14 0c0-3.2 1.5-5 2.7-6.7.4 1.8 1.1 2.7 2.3 3.2-.5-3.5.3-7" +
            " 2.5-9.5z",
        ["water"] = "M12 1.5c4.5 6 7 9 7 13.3a7 7 0 01-14 0C5 10.5 7.5 7.5 12 1.5z",
        ["wind"] =
            "M2 9.5h11.5a3.2 3.2 0 10-3.2-3.2H7.5a6 6 0 116 6H2zM2 14h14.5a4.2 4.2 0 11-4.2 4.2h2.6a1.6 1.6 0" +
            " 101.6-1.6H2z",
        ["thunder"] = "M14.5 1L4 13.5h6L8 23l12-14h-7z",
        ["shine"] =
            "M12 0.5L14.49 5.99L20.13 3.87L18.01 9.51L23.5 12L18.01 14.49L20.13 20.13L14.49 18.01L12 23.5L9.51 18.01" +
            "L3.87 20.13L5.99 14.49L0.5 12L5.99 9.51L3.87 3.87L9.51 5.99Z",
        ["dark"] = "M16.5 2.5A10 10 0 1021 17 9.5 9.5 0 0116.5 2.5z",
    };

    public static void Make(Output to)
    {
        foreach (string name in Paths.Keys)
        {
            using var bitmap = new SKBitmap(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(SKColors.White.WithAlpha(0));
            canvas.Scale(Pixels / Grid);
            using var path = Path(name);
            new Pen(canvas).Fill(path, SKColors.White);
            to.Picture("Icons/" + name, bitmap);
        }
    }

    public static SKPath Path(string name)
    {
        var path = SKPath.ParseSvgPathData(Paths[name]) ?? throw new ArgumentException($"The path of the icon {name} is broken.");
        path.FillType = SKPathFillType.EvenOdd;
        return path;
    }

    /// <summary>Draws a sign into a square of a picture.</summary>
    public static void Draw(Pen pen, string name, float x, float y, float size, SKColor color)
    {
        using var path = Path(name);
        path.Transform(SKMatrix.CreateScale(size / Grid, size / Grid).PostConcat(SKMatrix.CreateTranslation(x, y)));
        pen.Fill(path, color);
    }
}
