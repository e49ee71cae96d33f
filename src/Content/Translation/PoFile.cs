using System.Text;

namespace Content.Translation;

/// <summary>One text and its translation, as it stands in a file of translations.</summary>
public sealed class PoEntry
{
    public string Sense { get; init; } = "";
    public string English { get; init; } = "";

    /// <summary>Nothing while nobody has translated it.</summary>
    public string Translation { get; set; } = "";

    /// <summary>What the translation was made from, where the English has changed since: somebody should look at it again.</summary>
    public string? Before { get; set; }

    public string Note { get; init; } = "";
    public string Place { get; init; } = "";

    public (string, string) Key => (Sense, English);

    /// <summary>Finds this text again in what a translator hands back. It hangs on the text alone, so lists may be made anew meanwhile.</summary>
    public int Number
    {
        get
        {
            ulong hash = 14695981039346656037;
            foreach (byte one in Encoding.UTF8.GetBytes(Sense + "\t" + English)) hash = (hash ^ one) * 1099511628211;
            return (int)(hash % 90_000_000) + 10_000_000;
        }
    }
}

/// <summary>
/// Reads and writes gettext's format, which editors for translators know. Written by hand, so that a file changes only where its texts did.
/// </summary>
public static class PoFile
{
    public static List<PoEntry> Read(string file)
    {
        var entries = new List<PoEntry>();
        var parts = new Dictionary<string, string>();
        string last = "";
        bool marked = false;
        foreach (string line in File.ReadLines(file).Append(""))
        {
            if (line.StartsWith("#,", StringComparison.Ordinal)) marked = line.Contains("fuzzy", StringComparison.Ordinal);
            else if (line is ['#', '.' or ':', ..]) parts[line[..2]] = line[2..].Trim();
            else if (line.StartsWith("#| ", StringComparison.Ordinal) && line.IndexOf('"') is > 0 and var quote) parts["before"] = parts.GetValueOrDefault("before", "") + Unquoted(line[quote..]);
            else if (line is ['"', ..]) parts[last] += Unquoted(line);
            else if (line is ['m', ..] && line.Split(' ', 2) is [var name, var text]) parts[last = name] = Unquoted(text);
            else if (line.Trim() == "")
            {
                if (parts.GetValueOrDefault("msgid", "") is { Length: > 0 } english)
                {
                    string translation = parts.GetValueOrDefault("msgstr", "");
                    entries.Add(new PoEntry
                    {
                        Sense = parts.GetValueOrDefault("msgctxt", ""), English = english, Translation = translation,
                        Note = parts.GetValueOrDefault("#.", ""), Place = parts.GetValueOrDefault("#:", ""),
                        Before = marked && translation != "" ? parts.GetValueOrDefault("before", "") : null,
                    });
                }
                parts.Clear();
                marked = false;
            }
        }
        return entries;
    }

    /// <summary>Writes a file whole or not at all, so that a crash costs nobody's work.</summary>
    public static void Write(string file, string language, IEnumerable<PoEntry> entries)
    {
        var text = new StringBuilder($"msgid \"\"\nmsgstr \"\"\n\"Project-Id-Version: Tessaril\\n\"\n\"Language: {GameUtility.ConvertLanguageToISO639(language)}\\n\"\n\"MIME-Version: 1.0\\n\"\n\"Content-Type: text/plain; charset=UTF-8\\n\"\n\"Content-Transfer-Encoding: 8bit\\n\"\n");
        foreach (var entry in entries)
        {
            text.Append('\n');
            if (entry.Note != "") text.Append($"#. {entry.Note}\n");
            if (entry.Place != "") text.Append($"#: {entry.Place}\n");
            if (entry.Before is not null) text.Append("#, fuzzy\n");
            if (entry.Before is { Length: > 0 }) text.Append($"#| msgid {Quoted(entry.Before)}\n");
            if (entry.Sense != "") text.Append($"msgctxt {Quoted(entry.Sense)}\n");
            text.Append($"msgid {Quoted(entry.English)}\nmsgstr {Quoted(entry.Translation)}\n");
        }
        if (File.Exists(file) && File.ReadAllText(file) == text.ToString()) return;
        WholeFile.Write(file, Encoding.UTF8.GetBytes(text.ToString()));
    }

    private static string Quoted(string text) =>
        $"\"{text.Replace("\\", "\\\\", StringComparison.Ordinal).Replace("\"", "\\\"", StringComparison.Ordinal).Replace("\n", "\\n", StringComparison.Ordinal).Replace("\t", "\\t", StringComparison.Ordinal)}\"";

    private static string Unquoted(string text)
    {
        var plain = new StringBuilder();
        text = text.Trim();
        if (text is ['"', .. var held, '"']) text = held;
        for (int i = 0; i < text.Length; i++)
            plain.Append(text[i] != '\\' || i == text.Length - 1 ? text[i] : text[++i] switch { 'n' => '\n', 't' => '\t', var other => other });
        return plain.ToString();
    }
}
