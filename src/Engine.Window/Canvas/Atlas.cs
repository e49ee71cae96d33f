namespace Engine.Window;

/// <summary>A picture's place on a page, in texture coordinates. It holds until the page is cleared.</summary>
internal readonly record struct AtlasSpot(AtlasPage Page, int Stamp, Vector2 From, Vector2 Size)
{
    public bool Holds => Page is not null && Page.Stamp == Stamp;
}

/// <summary>
/// Pages with glyphs and small pictures, so that panels and texts are drawn together. When all are full, the one that was
/// needed least lately is cleared.
/// </summary>
internal sealed class Atlas
{
    private const int MostPages = 8;
    private const int LargestSide = 160;

    private readonly Dictionary<int, (AtlasSpot Spot, int Version)> pictures = [];

    public List<AtlasPage> Pages { get; } = [new()];

    /// <summary>Grows when a page was cleared: what was built with its places must be built again.</summary>
    public int Version { get; private set; }

    /// <summary>Puts premultiplied pixels on a page.</summary>
    public AtlasSpot Add(int width, int height, Color32[] pixels)
    {
        while (true)
        {
            foreach (var page in Pages)
            {
                if (!page.TryAdd(width, height, pixels, out var place)) continue;
                page.LastUse = Clock.Frame;
                return new(page, page.Stamp, place.Min / AtlasPage.Size, place.Size / AtlasPage.Size);
            }
            var oldest = Pages.MinBy(static p => p.LastUse)!;
            if (Pages.Count < MostPages || oldest.LastUse == Clock.Frame)
            {
                Pages.Add(new AtlasPage());
            }
            else
            {
                oldest.Clear();
                Version++;
            }
        }
    }

    /// <summary>The place of a small picture, or none for one that is large or changes.</summary>
    public bool TryFind(Texture2D picture, out AtlasSpot spot)
    {
        spot = default;
        if (picture.Width > LargestSide || picture.Height > LargestSide) return false;
        if (pictures.TryGetValue(picture.InstanceId, out var known))
        {
            if (known.Version != picture.Version) return false;
            spot = known.Spot;
            if (spot.Holds)
            {
                spot.Page.LastUse = Clock.Frame;
                return true;
            }
        }
        spot = Add(picture.Width + 2, picture.Height + 2, WithRim(picture));
        spot = spot with
        {
            From = spot.From + Vector2.One / AtlasPage.Size,
            Size = spot.Size - new Vector2(2) / AtlasPage.Size,
        };
        pictures[picture.InstanceId] = (spot, picture.Version);
        picture.Shared = true;
        return true;
    }

    // The edge is doubled, so that a stretched picture never blends with its neighbour.
    private static Color32[] WithRim(Texture2D picture)
    {
        int width = picture.Width + 2, height = picture.Height + 2;
        var pixels = new Color32[width * height];
        using var block = picture.ForCard();
        for (int y = 0; y < height; y++)
        {
            var to = pixels.AsSpan(y * width, width);
            block.All.Slice(Math.Clamp(y - 1, 0, picture.Height - 1) * picture.Width, picture.Width).CopyTo(to[1..]);
            (to[0], to[^1]) = (to[1], to[^2]);
        }
        return pixels;
    }
}
