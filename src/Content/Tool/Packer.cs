using System.Globalization;
using System.IO.Compression;
using System.IO.Hashing;
using System.Text;
using Content.Translation;

namespace Content.Tool;

/// <summary>
/// Lays out what clients download, as the content server serves it: a bundle for each picture, packed tables and texts, their lists, and
/// one file that holds all bundles for those who have none yet.
/// </summary>
public sealed class Packer(string resources, string downloads)
{
    private const string Pack = "reqAssetPack", AssetListName = "ASSETLIST", Apart = "EncryptedAsset";

    private static readonly string[] Pictures =
        ["UnitImages", "UnitImages2", "UnitEyeImages", "Portraits", "PortraitsM", "ConceptCard", "ConceptCardIcon"];
    private static readonly string[] Tables = [Texts, "LocalMaps"];
    private const string Texts = "Loc";

    /// <summary>Pictures of events that clients fetch one by one, by the hash of their name.</summary>
    private static readonly string[] EventPictures = ["ItemIcon/it_bread"];

    /// <summary>Pictures in what clients read about summons.</summary>
    private static readonly string[] PagePictures = ["Kiln/fires.png"];

    /// <summary>Writes everything anew under the name of its content, unless it lies there already.</summary>
    public void Run()
    {
        var (bundles, texts) = (new Folder(), new Folder());
        foreach (var (path, file) in In(Pictures)) bundles.Add(path, Bundle(file), AssetBundleFlags.Required);
        foreach (var (path, file) in In(Tables))
        {
            var language = path.StartsWith(Texts + "/", StringComparison.Ordinal) ? AssetBundleFlags.IsLanguage : 0; // nobody downloads the others
            texts.Add(path, Deflate(File.ReadAllBytes(file)), AssetBundleFlags.Required | AssetBundleFlags.Compressed | language);
        }
        bundles.Add(Pack, bundles.Together(), AssetBundleFlags.IsCombined | AssetBundleFlags.RawData);

        string version = (bundles.Version ^ texts.Version).ToString("x8", CultureInfo.InvariantCulture);
        string root = Path.Combine(downloads, "assets", version);
        if (!File.Exists(Path.Combine(root, "Text", AssetListName))) // the last file written; without it an earlier run was interrupted
        {
            if (Directory.Exists(downloads)) Directory.Delete(downloads, recursive: true);
            string other = Directory.CreateDirectory(Path.Combine(downloads, "assets", "demo_ex")).FullName;
            File.WriteAllText(Path.Combine(other, "UnManagedAssetList"), "");
            bundles.Write(Path.Combine(root, "iOS"));
            texts.Write(Path.Combine(root, "Text"));
        }
        string apart = Path.Combine(downloads, Apart);
        if (Directory.Exists(apart)) Directory.Delete(apart, recursive: true); // no list tells which of them are still wanted
        foreach (string picture in EventPictures) Lay("EventBoard", picture, picture);
        foreach (var (side, half) in new[] { "l", "r" }.Index()) Lay("GachaBanner", Content.Tables.World.RoomApart, $"GachaImages/{Content.Tables.World.RoomApart}_0_{half}", side + 1);
        string pages = Directory.CreateDirectory(Path.Combine(downloads, "images", "gacha")).FullName;
        foreach (string picture in PagePictures) File.Copy(Path.Combine(resources, picture), Path.Combine(pages, Path.GetFileName(picture)), overwrite: true);
        File.WriteAllText(Path.Combine(downloads, "VERSION"), version);
    }

    /// <summary>Puts a picture that no list names where players of each language look for it.</summary>
    private void Lay(string folder, string name, string picture, int side = 0)
    {
        foreach (string language in TextList.LanguageNames.Select(static own => own.Language))
        {
            string hash = UlmyS3.UlmyS3ImageLoader.ResolveHash(UlmyS3.UlmyS3ImageLoader.Hash(name), 0, side, language);
            string place = Directory.CreateDirectory(Path.Combine(downloads, Apart, folder, UlmyS3.UlmyS3ImageLoader.ShortName(hash))).FullName;
            File.Copy(Path.Combine(resources, picture + ".png"), Path.Combine(place, "image.png"), overwrite: true);
        }
    }

    private IEnumerable<(string Path, string File)> In(string[] folders) =>
        from folder in folders
        let top = Path.Combine(resources, folder)
        where Directory.Exists(top)
        from file in Directory.EnumerateFiles(top, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        select (Path.ChangeExtension(Path.GetRelativePath(resources, file), null).Replace('\\', '/'), file);

    private byte[] Bundle(string file)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            var entry = archive.CreateEntry(Path.GetRelativePath(resources, file).Replace('\\', '/'), CompressionLevel.NoCompression);
            entry.LastWriteTime = new DateTimeOffset(2020, 1, 1, 0, 0, 0, TimeSpan.Zero); // the same content gives the same file
            using var stream = entry.Open();
            stream.Write(File.ReadAllBytes(file));
        }
        return bytes.ToArray();
    }

    private static byte[] Deflate(byte[] content)
    {
        using var bytes = new MemoryStream();
        using (var packed = new ZLibStream(bytes, CompressionLevel.Optimal, leaveOpen: true)) packed.Write(content);
        return bytes.ToArray();
    }

    private sealed class Folder
    {
        private readonly AssetList list = new(revision: 1);
        private readonly Dictionary<uint, byte[]> files = [];

        public uint Version => files.Keys.Aggregate(0u, (sum, id) => unchecked(sum * 31 + id + list.FindItemByID(id)!.Hash));

        public void Add(string path, byte[] bytes, AssetBundleFlags flags)
        {
            uint id = XxHash32.HashToUInt32(Encoding.UTF8.GetBytes(path));
            if (!files.TryAdd(id, bytes)) throw new InvalidOperationException($"{path} needs another name: its number is taken.");
            var item = list.AddItem(id);
            list.SetPath(item, path);
            item.Size = bytes.Length;
            item.CompressedSize = bytes.Length;
            item.Hash = XxHash32.HashToUInt32(bytes);
            item.Flags = flags;
        }

        /// <summary>All files behind each other, each after its number and length.</summary>
        public byte[] Together()
        {
            using var bytes = new MemoryStream();
            using var writer = new BinaryWriter(bytes);
            writer.Write(files.Count);
            foreach (var (id, file) in files)
            {
                writer.Write(id);
                writer.Write(file.Length);
                writer.Write(file);
            }
            return bytes.ToArray();
        }

        public void Write(string folder)
        {
            Directory.CreateDirectory(folder);
            foreach (var (id, file) in files) File.WriteAllBytes(Path.Combine(folder, id.ToString("x8", CultureInfo.InvariantCulture)), file);
            list.CreateAssetList(Path.Combine(folder, AssetListName));
        }
    }
}
