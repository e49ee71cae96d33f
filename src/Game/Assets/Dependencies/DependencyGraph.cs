using System.Globalization;

namespace VIDA;

/// <summary>Which asset needs which, as a table with a line for each: id, name, path, needed ids, size, hash, flags.</summary>
public class DependencyGraph
{
    public readonly List<Node> Nodes = [];

    [Flags]
    public enum NodeFlags { Required = 1, Shared = 2, SceneAsset = 4, SubAsset = 8, Compressed = 16 }

    public static string SerializeHash(int hash) => hash.ToString("X8", CultureInfo.InvariantCulture);

    public static int DeserializeHash(string text) => int.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture);

    public void LoadGraphFromFile(string path)
    {
        using var reader = File.OpenText(path);
        LoadGraphFromStream(reader);
    }

    public void LoadGraphFromMemory(string text) => LoadGraphFromStream(new StringReader(text));

    /// <summary>A line that is cut or holds what is no number ends the reading with an exception; the lines before it stay.</summary>
    public void LoadGraphFromStream(TextReader reader)
    {
        Nodes.Clear();
        reader.ReadLine(); // the head
        while (reader.ReadLine() is { } line)
        {
            string[] cells = line.Split('\t');
            if (cells.Length < 4 || cells[0] == "") continue;
            if (cells is not [var id, var name, var path, var needs, var size, var hash, var flags, ..]) throw new FormatException($"The line of {cells[0]} is too short.");
            var marks = (NodeFlags)int.Parse(flags, CultureInfo.InvariantCulture);
            var node = GetNode(id);
            (node.Name, node.Path, node.Size, node.Hash, node.Flags) = (name, path, int.Parse(size, CultureInfo.InvariantCulture), DeserializeHash(hash), marks);
            node.Dependencies.AddRange(needs.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(GetNode));
        }
    }

    /// <summary>Makes the node if nothing has named it yet.</summary>
    public Node GetNode(string id)
    {
        if (FindNode(id) is { } known) return known;
        Nodes.Add(new Node { UniqueID = id });
        return Nodes[^1];
    }

    public Node? FindNode(string id) => Nodes.Find(node => node.UniqueID == id);

    public Node? FindNodeByName(string name) => Nodes.Find(node => node.Name == name);

    public class Node
    {
        public readonly List<Node> Dependencies = [];
        public string UniqueID;
        public string? Path;
        public string? Name;
        public int Hash;
        public int Size;

        public NodeFlags Flags { get; set; }
        public bool IsRequired => Flags.HasFlag(NodeFlags.Required);
        public bool IsShared => Flags.HasFlag(NodeFlags.Shared);
        public bool IsScene => Flags.HasFlag(NodeFlags.SceneAsset);
        public bool IsSubAsset => Flags.HasFlag(NodeFlags.SubAsset);
        public bool IsCompressed => Flags.HasFlag(NodeFlags.Compressed);
    }
}
