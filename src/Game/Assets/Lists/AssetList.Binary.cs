/*
 * Reads and writes the binary list: revision, entry count, then for each entry a head and three
 * lists of needed files, given as positions in the list. ReadAssetList builds the whole graph of
 * entries, while ReadSkipAssetList takes the heads and jumps over the lists. CreateAssetList
 * writes the same layout, so its field order must change together with ReadHead and both readers.
 */
using System.Text;

namespace VIDA;

// The list as the content server sends it.
public partial class AssetList
{
    /// <summary>Reads a file into this new list. What came before a damaged place stays.</summary>
    public void ReadAssetList(string path)
    {
        var slots = Array.Empty<Item?>();
        // Counts finished entries and is declared out here because it is needed after a failure.
        // Damage in entry 3 leaves it at 3, so entries 0 to 2 are kept.
        int read = 0;
        try
        {
            using var reader = Open(path);
            Revision = reader.ReadInt32();
            slots = new Item?[Count(reader)];
            for (; read < slots.Length; read++)
            {
                var item = Slot(read);
                ReadHead(reader, item, out string at);
                item.Dependencies = Items("Dependencies", item);
                item.AdditionalDependencies = Items("AdditionalDependencies", item);
                item.AdditionalStreamingAssets = Items("AdditionalStreamingAssets", item);
                // SetPath needs the old path still empty, so ReadHead hands the new one over
                // separately. It also works out PathHash again, replacing the value from the file.
                // Of two entries with one path the later is found; of two with one ID, the first.
                SetPath(item, at);
                mID2Item.TryAdd(item.ID, item);
            }

            Item[] Items(string kind, Item owner)
            {
                int count = reader.ReadInt32();
                if (count < 0) throw Broken(kind + " ", slots.Length, owner);
                // Checked before the array is made, so that a damaged number can't ask for a huge
                // one.
                if (count > slots.Length) throw new InvalidDataException($"{owner.IDStr} can't need {count} files.");
                var items = new Item[count];
                for (int i = 0; i < count; i++) items[i] = Slot(reader.ReadInt32());
                return items;
            }
        }
        catch (Exception e) when (IsDamage(e))
        {
            DebugUtility.Log(e.Message);
        }
        mItems = [.. slots.Take(read).Select(static item => item!)];
        if (read == slots.Length) UpdateIndex();

        // Makes an entry at its first mention. If entry 0 needs entry 4, both share the object
        // that is filled once the loop reaches 4.
        Item Slot(int index) => index >= 0 && index < slots.Length
            ? slots[index] ??= new Item()
            : throw new InvalidDataException($"There is no entry {index} in a list of {slots.Length}.");
    }

    /// <summary>Reads only what tells files apart, into the caller's map.</summary>
    public static void ReadSkipAssetList(string path, Dictionary<uint, Item> items)
    {
        // Nothing is caught here, so damage reaches the caller, whose map keeps the entries added
        // before it.
        using var reader = Open(path);
        reader.ReadInt32();
        int count = Count(reader);
        for (int i = 0; i < count; i++)
        {
            var item = new Item();
            ReadHead(reader, item, out item.Path);
            for (int list = 0; list < 3; list++)
            {
                int needs = reader.ReadInt32();
                if (needs < 0) throw Broken("", count, item);
                // Each position takes four bytes, so 3 needs skip 12. The long factor keeps a
                // large count from overflowing.
                reader.BaseStream.Seek(needs * 4L, SeekOrigin.Current);
            }
            // An ID already in the map keeps its earlier entry.
            items.TryAdd(item.ID, item);
        }
    }

    public void CreateAssetList(string path)
    {
        using var writer = new BinaryWriter(File.Create(path), Encoding.UTF8);
        // Needed files are written by Index, so the numbers must match the present order before
        // the first entry goes out.
        UpdateIndex();
        writer.Write(Revision);
        writer.Write(mItems.Count);
        foreach (var item in mItems)
        {
            writer.Write(item.ID);
            writer.Write(item.Size);
            writer.Write(item.CompressedSize);
            writer.Write(item.Path);
            writer.Write(item.PathHash);
            writer.Write(item.Hash);
            writer.Write((int)item.Flags);
            foreach (var list in new[] { item.Dependencies, item.AdditionalDependencies, item.AdditionalStreamingAssets })
            {
                writer.Write(list.Length);
                foreach (var needed in list) writer.Write(needed.Index);
            }
        }
    }

    public void CreateAssetRevision(string path)
    {
        using var writer = new BinaryWriter(File.Create(path), Encoding.UTF8);
        // Written as text with a length in front, not as the four-byte number that starts the
        // list.
        writer.Write(Revision.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    private static BinaryReader Open(string path) => new(new MemoryStream(File.ReadAllBytes(path)), Encoding.UTF8);

    // Asked before room is made for that many: a damaged number must not take all memory.
    private static int Count(BinaryReader reader)
    {
        // Six four-byte numbers and one length byte for an empty path make 25, and three empty
        // lists add 12. With 370 bytes left, at most 10 entries are believed.
        const int smallestEntry = 37;
        int count = reader.ReadInt32();
        long room = (reader.BaseStream.Length - reader.BaseStream.Position) / smallestEntry;
        return count >= 0 && count <= room ? count : throw new InvalidDataException($"{count} entries don't fit into this file.");
    }

    private static void ReadHead(BinaryReader reader, Item item, out string path)
    {
        item.ID = reader.ReadUInt32();
        item.Size = reader.ReadInt32();
        item.CompressedSize = reader.ReadInt32();
        path = reader.ReadString();
        item.PathHash = reader.ReadInt32();
        item.Hash = reader.ReadUInt32();
        item.Flags = (AssetBundleFlags)reader.ReadInt32();
    }

    private static InvalidDataException Broken(string kind, int count, Item item) => new($"{kind}Paramater is Broken. cnt:{count}/ hash:{item.IDStr}");

    /// <summary>
    /// A file that ends too soon raises an IOException too. Anything not named here passes on to
    /// the caller.
    /// </summary>
    private static bool IsDamage(Exception e) => e is IOException or InvalidDataException or UnauthorizedAccessException or FormatException or ArgumentException;
}
