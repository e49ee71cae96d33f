namespace Engine;

/// <summary>A texture made of given pixels.</summary>
public sealed class Texture2D : Texture
{
    // What came from a file can be read from it again, so its pixels needn't stay once the card has them.
    private Color32[]? pixels;
    private Task<byte[]>? file;
    private Task<PixelBlock>? coming;

    public Texture2D(int width, int height) : this(width, height, new Color32[width * height])
    {
    }

    public Texture2D(int width, int height, Color32[] pixels)
    {
        if (pixels.Length != width * height) throw new ArgumentException($"{pixels.Length} pixels don't fill {width} x {height}.");
        (Width, Height, this.pixels) = (width, height, pixels);
    }

    private Texture2D(int width, int height, Task<byte[]> file)
    {
        (Width, Height, this.file) = (width, height, file);
        if (GraphicsCard.Present is not null) coming = Task.Run(async () => PixelBlock.OfPng(await file.ConfigureAwait(false), width * height));
    }

    /// <summary>Row by row from the bottom. Call <see cref="Apply"/> after a change.</summary>
    public Color32[] Pixels
    {
        get
        {
            var all = Seen;
            file = null; // whoever has them may change them
            return all;
        }
    }

    /// <summary>The pixels for whoever only looks at them.</summary>
    internal Color32[] Seen
    {
        get
        {
            if (pixels is not null) return pixels;
            try
            {
                return pixels = Png.Read(file!.GetAwaiter().GetResult()).Pixels;
            }
            catch (Exception e) when (e is InvalidDataException or IOException)
            {
                EngineLog.Exception(e, this);
                return pixels = new Color32[Width * Height];
            }
        }
    }

    /// <summary>Grows with every change, so that the card's copy can follow.</summary>
    internal int Version { get; private set; }

    public Color32 this[int x, int y]
    {
        get => Seen[y * Width + x];
        set => Pixels[y * Width + x] = value;
    }

    /// <summary>A copy lies among the small pictures of the canvases.</summary>
    internal bool Shared { get; set; }

    public void Apply()
    {
        Version++;
        if (Shared) Canvases.ChangedAll();
    }

    /// <summary>
    /// Takes pixels from <see cref="RenderTexture.Active"/>, else from the window's picture in the size of <see cref="Viewport"/>,
    /// and puts them at a place in this one. Call <see cref="Apply"/> afterwards.
    /// </summary>
    public void Read(Rect area, int x = 0, int y = 0)
    {
        int width = Math.Min((int)area.Width, Width - x), height = Math.Min((int)area.Height, Height - y);
        if (width <= 0 || height <= 0 || GraphicsCard.Present is not { } card) return;
        var pixels = card.Read(RenderTexture.Active, (int)area.X, (int)area.Y, width, height);
        for (int row = 0; row < height; row++) pixels.AsSpan(row * width, width).CopyTo(Pixels.AsSpan((y + row) * Width + x));
    }

    /// <summary>
    /// Reads a PNG file; throws <see cref="InvalidDataException"/> when it is none or broken. Its pixels are unpacked when they are needed. Where there
    /// is a window, that is soon, so another thread begins at once.
    /// </summary>
    public static Texture2D FromPng(ReadOnlySpan<byte> file)
    {
        var (width, height) = Png.SizeOf(file);
        return new Texture2D(width, height, Task.FromResult(file.ToArray()));
    }

    /// <summary>The same with a file that is still being read. Its start tells the size; should the rest be damaged, the picture stays empty, and the log says so.</summary>
    internal static Texture2D Reading(ReadOnlySpan<byte> start, Task<byte[]> file)
    {
        var (width, height) = Png.SizeByHead(start);
        return new Texture2D(width, height, Checked());

        async Task<byte[]> Checked()
        {
            byte[] all = await file.ConfigureAwait(false);
            return Png.SizeOf(all) == (width, height) ? all : throw new InvalidDataException("The PNG file tells two sizes.");
        }
    }

    public byte[] ToPng() => Png.Write(Width, Height, Seen);

    /// <summary>The pixels as the card takes them. Those of a file are not kept here besides.</summary>
    internal PixelBlock ForCard()
    {
        var (unpacked, drawn) = (coming, pixels);
        coming = null;
        if (file is null) return PixelBlock.Of(Seen);
        pixels = null;
        try
        {
            return unpacked is not null ? unpacked.GetAwaiter().GetResult() : drawn is not null ? PixelBlock.Of(drawn) : PixelBlock.OfPng(file.GetAwaiter().GetResult(), Width * Height);
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            EngineLog.Exception(e, this);
            return new PixelBlock(Width * Height);
        }
    }

    /// <summary>The picture as a JPEG file, of a quality up to 100. Only the window can make one; without it the answer is empty.</summary>
    public byte[] ToJpeg(int quality = 75) => GraphicsCard.Present?.MakeJpeg(this, quality) ?? [];

    internal override Asset Duplicate() => new Texture2D(Width, Height, [.. Seen])
    {
        Name = Name + "(Clone)",
        Clamp = Clamp,
        Smooth = Smooth,
    };
}
