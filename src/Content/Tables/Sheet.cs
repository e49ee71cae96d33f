using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Content.Tables;

/// <summary>
/// A table as designers write it: a text file whose first line names the columns and whose other lines are entries. Columns
/// stand two or more blanks apart, so single blanks belong to the texts. A dash is an empty cell, # begins a remark.
/// </summary>
public sealed partial class Sheet
{
    private readonly string[] columns = [];

    private Sheet(string name, string text)
    {
        Name = name;
        string[] lines = text.ReplaceLineEndings("\n").Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            string line = Remark().Replace(lines[i], "").Trim();
            if (line.Length == 0) continue;
            string[] cells = Gap().Split(line);
            if (columns.Length == 0) columns = cells;
            else if (cells.Length > columns.Length) throw new InvalidDataException($"{name}, line {i + 1} has {cells.Length} cells for {columns.Length} columns.");
            else Rows.Add(new Row(this, i + 1, cells));
        }
    }

    private static readonly ConcurrentDictionary<string, Sheet> Loaded = new();

    public string Name { get; }

    public IReadOnlyList<string> Columns => columns;

    public List<Row> Rows { get; } = [];

    /// <summary>Each table is read once, so nobody may change its rows.</summary>
    public static Sheet Read(string name) => Loaded.GetOrAdd(name, Load);

    private static Sheet Load(string name)
    {
        using var stream = typeof(Sheet).Assembly.GetManifestResourceStream($"Tables/{name}.txt")
            ?? throw new FileNotFoundException($"There is no table {name}.");
        return new Sheet(name, new StreamReader(stream).ReadToEnd());
    }

    /// <summary>The row with that name, which a row of another table mentions.</summary>
    public Row Named(string name, Row by, string column = "iname") => Rows.Find(row => row[column] == name) ?? throw by.Wrong($"names {name}, which {Name} lacks");

    public static Sheet Parse(string name, string text) => new(name, text);

    [GeneratedRegex(@"(^|\s)#.*$")]
    private static partial Regex Remark();

    [GeneratedRegex(@"\s{2,}|\t")]
    private static partial Regex Gap();

    public sealed partial class Row(Sheet sheet, int line, string[] cells)
    {
        public string this[string column] => Cell(column) ?? throw Wrong($"lacks {column}");

        /// <summary>None for an empty cell.</summary>
        public string? Find(string column) => Cell(column);

        public int Int(string column, int empty = 0) => Cell(column) is not { } cell ? empty
            : int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number
            : throw Wrong($"has no number in {column}");

        /// <summary>Words between single blanks.</summary>
        public string[] List(string column) => Cell(column)?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

        public T Enum<T>(string column) where T : struct, Enum => Cell(column) is { } cell ? Enum<T>(cell, column) : default;

        public T Enum<T>(string name, string column) where T : struct, Enum =>
            System.Enum.TryParse(name, true, out T value) && !char.IsAsciiDigit(name[0]) ? value : throw Wrong($"has no {typeof(T).Name} called {name} in {column}");

        public Exception Wrong(string what) => new InvalidDataException($"{sheet.Name}, line {line}: {cells[0]} {what}.");

        private string? Cell(string column)
        {
            int at = Array.IndexOf(sheet.columns, column);
            if (at < 0) throw new ArgumentException($"The table {sheet.Name} has no column {column}.");
            return at < cells.Length && cells[at] != "-" ? cells[at] : null;
        }
    }
}
