using System.Collections;

namespace VIDA;

/// <summary>Takes a picture of the screen.</summary>
public class ScreenCapture : Component
{
    /// <summary>The last one, as a JPEG file.</summary>
    public byte[] Image { get; private set; } = [];

    public bool isCapturing { get; private set; }

    /// <summary>What has been drawn in this frame.</summary>
    public static Texture2D Grab()
    {
        var picture = new Texture2D(Viewport.Width, Viewport.Height);
        picture.Read(new Rect(default, Viewport.Size));
        return picture;
    }

    /// <summary>A quarter turn clockwise.</summary>
    public static Texture2D LandscapeToPortrait(Texture2D wide)
    {
        var tall = new Texture2D(wide.Height, wide.Width);
        for (int y = 0; y < wide.Height; y++)
            for (int x = 0; x < wide.Width; x++)
                tall[y, wide.Width - 1 - x] = wide[x, y];
        return tall;
    }

    /// <summary>Lays a stamp over the lower right corner, as large as it would be on a screen of the usual width.</summary>
    public static void Stamp(Texture2D picture, Texture2D stamp)
    {
        float scale = picture.Width / VIDA_CanvasScaler.MinScreenWidth;
        var (width, height) = (Math.Min((int)(stamp.Width * scale), picture.Width), Math.Min((int)(stamp.Height * scale), picture.Height));
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                var (over, under) = (stamp[(int)(x / scale), (int)(y / scale)], picture[picture.Width - width + x, y]);
                picture[picture.Width - width + x, y] = new(Mix(under.R, over.R), Mix(under.G, over.G), Mix(under.B, over.B), under.A);

                byte Mix(byte from, byte to) => (byte)(from + (to - from) * over.A / byte.MaxValue);
            }
        }
    }

    public void SaveScreenshot(bool changeOrientation)
    {
        isCapturing = true;
        StartTask(Capture(changeOrientation));
    }

    private IEnumerator Capture(bool upright)
    {
        yield return WaitFor.EndOfFrame;
        var picture = upright ? LandscapeToPortrait(Grab()) : Grab();
        yield return null;
        (Image, isCapturing) = (picture.ToJpeg(), false);
    }
}
