/*
 * Writes and reads the list as text: a revision line, then one line of nine tab-separated columns
 * for each entry. WriteTo turns work tree paths into load paths first. ReadFromMemory hands each
 * line to ReadLine, which gets entries through AddItem, so a line may name files whose own lines
 * come later. The column order in WriteTo and ReadLine must stay the same.
 */
using System.Globalization;
using System.Text;

namespace VIDA;

// The list as lines of text, for those who make and read it.
public partial class AssetList
{
    private const string RevisionMark = "Revision:";
    private const int Columns = 9;

    public void WriteTo(string path)
    {
        // This changes the entries themselves, not just the text, so lookups by path use load
        // paths afterwards.
        ConvertAssetsPath();
        var text = new StringBuilder().Append(RevisionMark).Append(Revision).Append('\n');
        foreach (var item in mItems)
        {
            text.AppendJoin('\t', item.IDStr, item.Path, item.Size, item.Hash.ToString("X8", CultureInfo.InvariantCulture), (int)item.Flags,
                Names(item.Dependencies), Names(item.AdditionalDependencies), Names(item.AdditionalStreamingAssets), item.CompressedSize).Append('\n');
        }
        File.WriteAllText(path, text.ToString());

        // Sorting makes the text independent of the order in memory. Entries with ID 0 are left
        // out.
        static string Names(Item[] items) => string.Join(',', items.Where(static item => item.ID != 0).Select(static item => item.IDStr).Order(StringComparer.Ordinal));
    }

    /// <summary>Reads the text form. What came before a damaged line stays.</summary>
    public void ReadFromMemory(string text)
    {
        Revision = 0;
        string[] lines = text.Split('\n');
        // Without a readable mark the revision stays 0, and the first line is skipped all the
        // same.
        if (lines[0].StartsWith(RevisionMark, StringComparison.Ordinal) && int.TryParse(lines[0][RevisionMark.Length..], CultureInfo.InvariantCulture, out int revision))
            Revision = revision;
        try
        {
            foreach (string line in lines.Skip(1).Select(static line => line.TrimEnd('\r')).Where(static line => line.Length > 0)) ReadLine(line.Split('\t'));
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            DebugUtility.Log(e.Message);
        }
    }

    /// <summary>Turns paths of the content's work tree into load paths.</summary>
    public void ConvertAssetsPath()
    {
        foreach (var item in mItems.Where(static item => item.Path.Length > 0))
        {
            string path = LoadPath(item);
            SetPath(item, path);
            item.Path = path.Replace('\\', '/');
        }
    }

    /// <summary>
    /// The first matching rule wins. "Assets/Resources/UI/Icon.png" becomes "UI/Icon",
    /// "Assets/StreamingAssets/a.mp4" becomes "StreamingAssets/a.mp4", and a scene at
    /// "Assets/Maps/Town.unity" becomes "Town". Other paths stay as they are.
    /// </summary>
    private static string LoadPath(Item item)
    {
        string path = item.Path;
        if (path.StartsWith(ResourcesPrefix, StringComparison.Ordinal)) return Path.ChangeExtension(path[ResourcesPrefix.Length..], null);
        if (path.StartsWith(StreamingAssetsPrefix, StringComparison.Ordinal)) return path[AssetsPrefix.Length..];
        return (item.Flags & AssetBundleFlags.Scene) != 0 ? Path.GetFileNameWithoutExtension(path) : path;
    }

    private void ReadLine(string[] fields)
    {
        // Comes before AddItem, so a line that is too short adds no entry.
        if (fields.Length < Columns) throw new FormatException($"A line of the asset list has {fields.Length} fields: {fields[0]}");
        // Gives the existing entry if an earlier line named it as a need; this line then fills it
        // in.
        var item = AddItem(fields[0]);
        SetPath(item, fields[1]);
        item.Size = int.Parse(fields[2], CultureInfo.InvariantCulture);
        item.Hash = Parse(fields[3]);
        item.Flags = (AssetBundleFlags)int.Parse(fields[4], CultureInfo.InvariantCulture);
        item.Dependencies = Items(fields[5]);
        item.AdditionalDependencies = Items(fields[6]);
        item.AdditionalStreamingAssets = Items(fields[7]);
        item.CompressedSize = int.Parse(fields[8], CultureInfo.InvariantCulture);

        // An empty column gives an empty array. A name not met before gets an entry that holds
        // only its ID until its own line is read.
        Item[] Items(string names) => [.. names.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(AddItem)];
    }
}
