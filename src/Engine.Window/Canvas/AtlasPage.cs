using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// One large texture that many small pictures share. They stand on shelves, each as high as its first picture, and a clear pixel apart:
/// what is drawn between two pixels would show its neighbour's edge.
/// </summary>
internal sealed class AtlasPage
{
    private const int Width = 2048, Height = 1024, WhiteSide = 3, Apart = 1;

    private readonly List<(int Y, int Height, int X)> shelves = [];
    private readonly List<(int X, int Y, int Width, int Height, Color32[] Pixels)> fresh = [];
    private CardTexture? card;
    private int top;

    public AtlasPage() => Clear();

    /// <summary>Grows when the page is cleared: places from before are void.</summary>
    public int Stamp { get; private set; }

    /// <summary>The frame that needed it last.</summary>
    public int LastUse { get; set; }

    public static Vector2 Size => new(Width, Height);

    /// <summary>The middle of a white patch, for shapes without a picture.</summary>
    public static Vector2 White => new Vector2(WhiteSide / 2f) / Size;

    /// <summary>Finds room for a picture; false when the page is full.</summary>
    public bool TryAdd(int width, int height, Color32[] pixels, out Rect place)
    {
        place = default;
        int best = -1;
        for (int i = 0; i < shelves.Count; i++)
        {
            var (_, high, x) = shelves[i];
            if (high < height || high > height * 2 || x + width > Width) continue;
            if (best < 0 || high < shelves[best].Height) best = i;
        }
        if (best < 0 || shelves[best].Height > height * 5 / 4 && top + height <= Height)
        {
            if (top + height > Height) return false;
            best = shelves.Count;
            shelves.Add((top, height, 0));
            top += height + Apart;
        }
        var shelf = shelves[best];
        shelves[best] = shelf with { X = shelf.X + width + Apart };
        fresh.Add((shelf.X, shelf.Y, width, height, pixels));
        place = new Rect(shelf.X, shelf.Y, width, height);
        return true;
    }

    public void Clear()
    {
        Stamp++;
        card?.Release(); // what it shows would stay in the gaps
        card = null;
        shelves.Clear();
        fresh.Clear();
        top = 0;
        var white = new Color32[WhiteSide * WhiteSide];
        Array.Fill(white, new Color32(255, 255, 255));
        TryAdd(WhiteSide, WhiteSide, white, out _);
    }

    /// <summary>The card's number of the page, with all that was added.</summary>
    public unsafe uint Upload()
    {
        if (card is null)
        {
            using var clear = new PixelBlock(Width * Height);
            card = CardTextures.Upload(Width, Height, clear.All, mipmaps: false, smooth: true);
        }
        foreach (var (x, y, width, height, pixels) in fresh)
        {
            fixed (Color32* data = pixels)
                Rlgl.UpdateTexture(card.Id, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
        }
        fresh.Clear();
        return card.Id;
    }

    /// <summary>Forgets what waits for a card that isn't there. Measuring without a window needs it.</summary>
    public void DropUploads() => fresh.Clear();
}
