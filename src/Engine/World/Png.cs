/*
 * Turns pixels into PNG bytes and back. Write packs the rows into one zlib stream and has Chunk
 * frame each part with its length and sum. Reading takes two passes: SizeOf walks the parts,
 * checks their sums and gives the size for the buffer; the inner Read then joins the packed data
 * and undoes the filter of each row. That second pass does not check sums, so SizeOf has to come
 * first. Files begin with the top row and pixels with the bottom one, so both directions count y
 * down.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Reads and writes PNG files of eight bits a channel, not interlaced. Pixels lie bottom row first. Written by hand, since the engine runs without any
/// drawing library.
/// </summary>
public static class Png
{
    /// <summary>What a file begins with: its signature, and a part that tells the size.</summary>
    public const int HeadLength = 33;

    /// <summary>
    /// Keeps the int arithmetic in range: the largest picture has 2^28 pixels, or 2^30 bytes at
    /// four each.
    /// </summary>
    private const int LargestSide = 16384;

    /// <summary>The filter of a row that is kept as its difference to the one above.</summary>
    private const int Up = 2;

    private static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    public static byte[] Write(int width, int height, ReadOnlySpan<Color32> pixels)
    {
        var file = new MemoryStream();
        file.Write(Signature);
        // Width, height, eight bits, and kind 6 for colour with alpha. The last three bytes stay
        // 0: the standard packing and filters, and no interlacing.
        Span<byte> head = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head[4..], height);
        (head[8], head[9]) = (8, 6);
        Chunk(file, "IHDR"u8, head);

        var packed = new MemoryStream();
        // The stream must be closed before its bytes are used, since closing writes the last of
        // them; leaveOpen keeps the memory behind it readable.
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true))
        {
            // Each row as its difference to the one above, which suits drawn pictures.
            byte[] line = new byte[width * 4 + 1], above = new byte[width * 4];
            line[0] = Up;
            for (int y = height - 1; y >= 0; y--)
            {
                var row = MemoryMarshal.AsBytes(pixels.Slice(y * width, width));
                // The difference wraps at 256: 10 below 250 is stored as 16, and 250 + 16 gives 10
                // again. The top row is taken against zeros.
                for (int i = 0; i < row.Length; i++) line[i + 1] = (byte)(row[i] - above[i]);
                row.CopyTo(above);
                zip.Write(line);
            }
        }
        // The buffer is usually longer than what was written, so it is cut to the length.
        Chunk(file, "IDAT"u8, packed.GetBuffer().AsSpan(0, (int)packed.Length));
        Chunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    /// <summary>The size of a file whose parts are all there and agree with their sums, without unpacking them.</summary>
    public static (int Width, int Height) SizeOf(ReadOnlySpan<byte> file)
    {
        var size = SizeByHead(file);
        // A part is its data plus 12 bytes: length, kind and sum, four each. CheckPart runs before
        // each step, so the length is valid by then; a file without an end part runs out of bytes
        // and is refused there.
        for (var rest = file[Signature.Length..]; ; rest = rest[(LengthOfPart(rest) + 12)..])
        {
            CheckPart(rest);
            if (rest.Slice(4, 4).SequenceEqual("IEND"u8)) return size;
        }
    }

    /// <summary>The size as the first bytes tell it. The rest may still be damaged.</summary>
    public static (int Width, int Height) SizeByHead(ReadOnlySpan<byte> start)
    {
        // The 33 bytes are 8 of signature and 25 of the head part, which covers every byte read
        // below.
        if (!start.StartsWith(Signature) || start.Length < HeadLength) throw new InvalidDataException("This is no PNG file.");
        CheckPart(start[Signature.Length..]);
        var head = start[(Signature.Length + 8)..];
        var (width, height) = (BinaryPrimitives.ReadInt32BigEndian(head), BinaryPrimitives.ReadInt32BigEndian(head[4..]));
        CheckKind(width, height, head);
        return (width, height);
    }

    /// <summary>
    /// Too few bytes for an empty part give -1, which CheckPart refuses just like a negative
    /// length.
    /// </summary>
    private static int LengthOfPart(ReadOnlySpan<byte> part) => part.Length < 12 ? -1 : BinaryPrimitives.ReadInt32BigEndian(part);

    private static void CheckPart(ReadOnlySpan<byte> part)
    {
        int length = LengthOfPart(part);
        // Taking 12 from what is there, instead of adding it to the length, cannot overflow when a
        // file claims a huge one.
        if (length < 0 || length > part.Length - 12) throw new InvalidDataException("The PNG file ends too early.");
        // The sum covers the kind and the data, not the length, and lies right behind them.
        if (Crc32.HashToUInt32(part.Slice(4, length + 4)) != BinaryPrimitives.ReadUInt32BigEndian(part[(length + 8)..])) throw new InvalidDataException("The PNG file is damaged.");
    }

    private static void CheckKind(int width, int height, ReadOnlySpan<byte> head)
    {
        // Kinds are 0 for grey, 2 for colour, 3 for a palette, 4 for grey with alpha and 6 for
        // colour with alpha. Byte 12 tells of interlacing.
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide || head[8] != 8 || head[9] is not (0 or 2 or 3 or 4 or 6) || head[12] != 0)
            throw new InvalidDataException("This kind of PNG file is not read: eight bits a channel, not interlaced.");
    }

    public static (int Width, int Height, Color32[] Pixels) Read(ReadOnlySpan<byte> file)
    {
        var (width, height) = SizeOf(file);
        var pixels = new Color32[width * height];
        Read(file, pixels);
        return (width, height, pixels);
    }

    /// <summary>Fills as many pixels as <see cref="SizeOf"/> says.</summary>
    internal static void Read(ReadOnlySpan<byte> file, Span<Color32> pixels)
    {
        int width = 0, height = 0, channels = 0;
        bool indexed = false;
        byte[] palette = [], alphas = [];
        // A file may split its packed pixels over several IDAT parts at any byte, so they are
        // joined before unpacking.
        var packed = new MemoryStream();
        for (var rest = file[Signature.Length..]; rest.Length >= 12;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(rest);
            if (length < 0 || length > rest.Length - 12) throw new InvalidDataException("The PNG file ends too early.");
            var kind = rest.Slice(4, 4);
            var data = rest.Slice(8, length);
            if (kind.SequenceEqual("IHDR"u8))
            {
                // Comes before the bytes up to 12 are read by position.
                if (length != 13) throw new InvalidDataException("The PNG file has a broken head.");
                width = BinaryPrimitives.ReadInt32BigEndian(data);
                height = BinaryPrimitives.ReadInt32BigEndian(data[4..]);
                indexed = data[9] == 3;
                // Bytes for each pixel; a palette picture has one, the index.
                channels = data[9] switch { 0 or 3 => 1, 2 => 3, 4 => 2, 6 => 4, _ => 0 };
                CheckKind(width, height, data);
            }
            else if (kind.SequenceEqual("PLTE"u8)) palette = data.ToArray();
            else if (kind.SequenceEqual("tRNS"u8)) alphas = data.ToArray();
            else if (kind.SequenceEqual("IDAT"u8)) packed.Write(data);
            else if (kind.SequenceEqual("IEND"u8)) break;
            rest = rest[(length + 12)..];
        }
        // The buffer was sized beforehand, and rows are placed by the width found here, so both
        // must agree.
        if (width * height != pixels.Length) throw new InvalidDataException("The PNG file tells two sizes.");
        packed.Position = 0;
        // Two rows that trade places: a restored row becomes the one above, and the next read
        // fills the other completely. The top row has zeros above it.
        byte[] line = new byte[width * channels], above = new byte[width * channels];
        using var zip = new ZLibStream(packed, CompressionMode.Decompress);
        try
        {
            for (int y = height - 1; y >= 0; y--)
            {
                // At the end of the data this is -1, but ReadExactly then throws before the filter
                // is looked at.
                int filter = zip.ReadByte();
                zip.ReadExactly(line);
                if (filter == Up) AddTo(line, above);
                else if (filter != 0) Restore(filter, line, above, channels);
                if (channels == 4)
                {
                    // The file's four bytes lie just as in Color32, so a row is copied whole.
                    MemoryMarshal.Cast<byte, Color32>(line).CopyTo(pixels[(y * width)..]);
                    (line, above) = (above, line);
                    continue;
                }
                for (int x = 0; x < width; x++)
                {
                    var p = line.AsSpan(x * channels, channels);
                    pixels[y * width + x] = indexed ? Indexed(p[0]) : channels switch
                    {
                        1 => new(p[0], p[0], p[0]),
                        2 => new(p[0], p[0], p[0], p[1]),
                        _ => new(p[0], p[1], p[2]),
                    };
                }
                (line, above) = (above, line);
            }
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The PNG file ends too early.");
        }

        // Index 2 needs palette bytes 6 to 8. The list of alphas may be shorter than the palette;
        // colours beyond it are opaque.
        Color32 Indexed(int i) => i * 3 + 2 < palette.Length
            ? new(palette[i * 3], palette[i * 3 + 1], palette[i * 3 + 2], i < alphas.Length ? alphas[i] : (byte)255)
            : throw new InvalidDataException("The PNG file names a colour that it lacks.");
    }

    // What this class writes itself has no other rows.
    private static void AddTo(Span<byte> line, ReadOnlySpan<byte> above)
    {
        // Whole vectors first, then the rest byte by byte: with 32 bytes a vector, a row of 100
        // does 96 and then 4. Both ways wrap at 256, as Write does.
        int done = line.Length - line.Length % Vector<byte>.Count;
        var ahead = MemoryMarshal.Cast<byte, Vector<byte>>(line);
        var before = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        for (int i = 0; i < ahead.Length; i++) ahead[i] += before[i];
        for (int i = done; i < line.Length; i++) line[i] += above[i];
    }

    private static void Restore(int filter, byte[] line, byte[] above, int step)
    {
        for (int i = 0; i < line.Length; i++)
        {
            // Left is the same channel one pixel back, already restored since the row is changed
            // in place. The first pixel has zeros to its left.
            int left = i >= step ? line[i - step] : 0, up = above[i], corner = i >= step ? above[i - step] : 0;
            line[i] += (byte)(filter switch
            {
                1 => left,
                3 => (left + up) / 2,
                4 => Nearest(left, up, corner),
                _ => throw new InvalidDataException("The PNG file has an unknown filter."),
            });
        }

        static int Nearest(int left, int up, int corner)
        {
            // Takes the neighbour closest to left + up - corner. For 10, 20 and 12 the guess is
            // 18, with distances 8, 2 and 6, so up is taken. Ties go to left, then up; another
            // order would restore wrong bytes.
            int guess = left + up - corner;
            int toLeft = Math.Abs(guess - left), toUp = Math.Abs(guess - up), toCorner = Math.Abs(guess - corner);
            return toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner;
        }
    }

    /// <summary>
    /// The length counts the data alone, while the sum takes in the kind too, as CheckPart expects.
    /// </summary>
    private static void Chunk(Stream to, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        to.Write(number);
        to.Write(kind);
        to.Write(data);
        var sum = new Crc32();
        sum.Append(kind);
        sum.Append(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, sum.GetCurrentHashAsUInt32());
        to.Write(number);
    }
}
