namespace VIDA;

/// <summary>One loaded table of texts.</summary>
public sealed class TextTable(string tableID)
{
    public string TableID = tableID;

    public Dictionary<string, string> Items = [];

    /// <summary>Kept until it is dropped by name, whatever the budget says.</summary>
    public bool DonotUnload;

    /// <summary>Size of the file.</summary>
    public int ByteSize;

    internal string? Find(ReadOnlySpan<char> textID) =>
        Items.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(textID, out string? text) ? text : null;

    /// <summary>Adds the entries of a file: one a line, an id, a tab and a text.</summary>
    internal void Read(ReadOnlySpan<char> text, ReadOnlySpan<char> lineEnds)
    {
        while (text.Length > 0)
        {
            int end = text.IndexOfAny(lineEnds);
            ReadLine(end < 0 ? text : text[..end]);
            text = end < 0 ? [] : text[(end + 1)..];
        }
    }

    private void ReadLine(ReadOnlySpan<char> line)
    {
        int tab = line.IndexOf('\t');
        if (tab <= 0 || tab == line.Length - 1 || line[0] == ';') return;
        Items[line[..tab].ToString()] = line[(tab + 1)..].ToString().Replace("<br>", "\n", StringComparison.Ordinal);
    }
}
