using System.Globalization;
using System.Reflection;

namespace Content.Tables;

// Sheets whose columns bear the names of a record's fields. "rewards.num" is a field of the entries of the list "rewards", and a line
// that begins with a ditto mark adds to the lists of the line above. "type:EItemType" holds names where the record has numbers.
public sealed partial class Sheet
{
    private const string Ditto = "\"";

    private static readonly Type[] Enums = Array.FindAll(typeof(JSON_MasterParam).Assembly.GetTypes(), static type => type.IsEnum);

    /// <summary>The sheets in a folder.</summary>
    public static IEnumerable<string> NamesIn(string folder) => typeof(Sheet).Assembly.GetManifestResourceNames()
        .Where(name => name.StartsWith($"Tables/{folder}/", StringComparison.Ordinal))
        .Select(static name => Path.GetFileNameWithoutExtension(name)).Order(StringComparer.Ordinal);

    public static T[] Records<T>(string name) where T : new() => (T[])Read(name).ToRecords(typeof(T));

    public Array ToRecords(Type type)
    {
        var records = Array.CreateInstance(type, 0);
        object? record = null;
        foreach (var row in Rows)
        {
            bool continues = row.Find(columns[0]) == Ditto;
            if (!continues) records = Longer(records, type, record = Activator.CreateInstance(type)!);
            if (record is null) throw row.Wrong("has no line above it");
            foreach (var cells in columns.Skip(continues ? 1 : 0).Where(column => row.Find(column) != null).GroupBy(ListOf))
            {
                if (continues && cells.Key is null) throw row.Wrong($"can only add to lists, but has {cells.First()}");
                object target = cells.Key is null ? record : row.AddEntry(record, cells.Key);
                foreach (string column in cells) row.Fill(target, column.Split(':')[0].Split('.')[^1], column);
            }
        }
        return records;

        static string? ListOf(string column) => column.Split(':')[0].Split('.') is [var list, _] ? list : null;
    }

    private static Array Longer(Array? array, Type type, object last)
    {
        var longer = Array.CreateInstance(type, (array?.Length ?? 0) + 1);
        array?.CopyTo(longer, 0);
        longer.SetValue(last, longer.Length - 1);
        return longer;
    }

    public sealed partial class Row
    {
        /// <summary>Sets a field of a record to what a cell says.</summary>
        public void Fill(object record, string name, string column)
        {
            var field = FieldOf(record, name);
            field.SetValue(record, field.FieldType switch
            {
                var type when type == typeof(string) => this[column],
                var type when type == typeof(string[]) => List(column),
                var type when type == typeof(int[]) => Array.ConvertAll(List(column), word => Number(word, column)),
                var type when type == typeof(int) => Number(this[column], column),
                var type => Convert.ChangeType(this[column], type, CultureInfo.InvariantCulture),
            });
        }

        internal object AddEntry(object record, string list)
        {
            var field = FieldOf(record, list);
            var type = field.FieldType.GetElementType() ?? throw Wrong($"takes {list} for a list");
            object entry = Activator.CreateInstance(type)!;
            field.SetValue(record, Longer((Array?)field.GetValue(record), type, entry));
            return entry;
        }

        private FieldInfo FieldOf(object record, string name) =>
            record.GetType().GetField(name) ?? throw Wrong($"names {name}, which {record.GetType().Name} hasn't got");

        private int Number(string word, string column)
        {
            if (column.Split(':') is not [_, var kind])
                return int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : throw Wrong($"has no number in {column}");
            var named = Array.FindAll(Enums, type => type.FullName!.Replace('+', '.').EndsWith("." + kind, StringComparison.Ordinal));
            if (named.Length != 1) throw Wrong($"has the column {column}, but {named.Length} kinds are called {kind}");
            return System.Enum.IsDefined(named[0], word) ? Convert.ToInt32(System.Enum.Parse(named[0], word), CultureInfo.InvariantCulture)
                : throw Wrong($"has no {kind} called {word}");
        }
    }
}
