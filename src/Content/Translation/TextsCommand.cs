/*
 * Keeps one folder of .po files for each language in step with the list of English texts that
 * TextList saves. Update carries old translations over to the current texts, marks those whose
 * English changed, and sets aside those whose text is gone. Print writes entries as numbered
 * lines, which a translator edits and Put takes back, finding each entry by its number. Update and
 * Put both read, change and write whole files, so each holds the lock of its language from start
 * to end.
 */
namespace Content.Translation;

/// <summary>What "./play texts" does: brings the files of translations up to date, and hands texts out to translators and takes them back.</summary>
public sealed class TextsCommand(string list, string folder)
{
    // What is gone from the game waits here, in case it comes back.
    private const string Gone = "gone";

    /// <summary>
    /// Returns the exit code: 0 when done, 1 when Put refused a line, 2 when the wish wasn't
    /// understood. The order of the cases matters, as "put" and "find" have to be tried before a
    /// second word is taken for the name of a file.
    /// </summary>
    public int Run(string[] wish)
    {
        switch (wish)
        {
            case []:
                foreach (string language in Translations.Languages) Update(language);
                return 0;
            case [var language] when Translations.Languages.Contains(language):
                Update(language);
                return 0;
            case [var language, "put", .. var from] when Translations.Languages.Contains(language):
                return Put(language, from is [var file] ? File.ReadAllLines(file) : Console.In.ReadToEnd().Split('\n'));
            case [var language, "find", var words] when Translations.Languages.Contains(language):
                Print(Files(language).SelectMany(PoFile.Read).Where(entry => entry.English.Contains(words, StringComparison.OrdinalIgnoreCase) || entry.Translation.Contains(words, StringComparison.OrdinalIgnoreCase)), all: true);
                return 0;
            case [var language, var name, .. var more] when File.Exists(PathOf(language, name)):
                // Counts open entries only, from the top of the file. Once the first 40 are
                // translated they are no longer open, so the same call then lists the next 40.
                int most = more is [var number] && int.TryParse(number, out int count) ? count : int.MaxValue;
                bool all = more is ["all"];
                Print(PoFile.Read(PathOf(language, name)).Where(entry => all || IsOpen(entry)).Take(most), all);
                return 0;
            default:
                Console.Error.WriteLine("""
                    ./play texts                        brings all translations up to date, and counts what is missing
                    ./play texts german                 the same for one language
                    ./play texts german story [40]      lists what is missing in one file, or only the next 40
                    ./play texts german story all       lists all of it with its translations
                    ./play texts german find WORD       shows where a word stands, in English or in German
                    ./play texts german put [FILE]      takes lines back: the number, a tab, the translation
                    """);
                return 2;
        }
    }

    /// <summary>
    /// Null alone means unmarked. An empty Before still marks the entry as one to look at again,
    /// though nobody knows the earlier English.
    /// </summary>
    private static bool IsOpen(PoEntry entry) => entry.Translation == "" || entry.Before is not null;

    private string PathOf(string language, string name) => Path.Combine(folder, language, name + ".po");

    private IEnumerable<string> Files(string language) =>
        Directory.Exists(Path.Combine(folder, language)) ? Directory.GetFiles(Path.Combine(folder, language), "*.po").Order(StringComparer.Ordinal) : [];

    /// <summary>
    /// All that isn't a text to translate starts with "#", which Put skips, so a printed list can
    /// be handed back as it is edited. The heading is printed only when it differs from the one
    /// before. A marked entry shows its old translation in the "#" lines and leaves the last column
    /// empty, so that it isn't handed back unseen.
    /// </summary>
    private static void Print(IEnumerable<PoEntry> entries, bool all)
    {
        string about = "";
        foreach (var entry in entries)
        {
            string now = string.Join(" · ", new[] { entry.Place, entry.Note, entry.Sense }.Where(static part => part != ""));
            if (now != about) Console.WriteLine($"# {about = now}");
            if (entry.Before is not null) Console.WriteLine($"# Was: {entry.Before}\n# Was translated as: {entry.Translation}");
            Console.WriteLine($"{entry.Number}\t{entry.English}{(all ? "\t" : "")}{(all && entry.Before is null ? entry.Translation : "")}");
        }
    }

    /// <summary>
    /// Good lines are stored even when others are refused; the refused ones are only reported and
    /// counted.
    /// </summary>
    private int Put(string language, IEnumerable<string> lines)
    {
        using var only = Alone(language);
        // Holds the lines not yet matched to an entry, by number. If a number comes twice, the
        // later line wins.
        var waiting = new Dictionary<int, string>();
        int wrong = 0;
        foreach (string line in lines.Select(static line => line.TrimEnd('\r')).Where(static line => line.Trim() != "" && !line.StartsWith('#')))
        {
            // Splits at the first tab only, so a line from a full list keeps both its English and
            // its translation in the text for now.
            if (line.Split('\t', 2) is [var number, var text] && int.TryParse(number, out int id) && text.Trim() != "") waiting[id] = text;
            else Complain($"This is no number, tab and text: {line}");
        }
        int put = 0;
        foreach (string file in Files(language))
        {
            var entries = PoFile.Read(file);
            bool changed = false;
            foreach (var entry in entries)
            {
                // Taking the number out here means that a refused line is reported once, and that
                // what remains after all files belongs to no entry.
                if (!waiting.Remove(entry.Number, out string? text)) continue;
                // A list with translations has the English before each; it may be changed in place.
                if (text.StartsWith(entry.English + "\t", StringComparison.Ordinal)) text = text[(entry.English.Length + 1)..];
                // Emptiness is tested again because "123, tab, Open, tab" got through the first
                // test on the strength of its English, and is empty only now that the English is
                // cut off.
                if ((text.Trim() == "" ? "there is no translation" : TextShape.Problem(entry.English, text)) is { } problem)
                {
                    Complain($"{entry.Number}: {problem}.\n    {entry.English}\n    {text}");
                    continue;
                }
                (entry.Translation, entry.Before, changed) = (text, null, true);
                put++;
            }
            if (changed) PoFile.Write(file, language, entries);
        }
        foreach (var (number, text) in waiting) Complain($"There is no text {number} (any more): {text}");
        Console.WriteLine($"{put} translations are in place{(wrong > 0 ? $", {wrong} lines are not" : "")}.");
        return wrong > 0 ? 1 : 0;

        void Complain(string what)
        {
            wrong++;
            Console.WriteLine(what);
        }
    }

    private void Update(string language)
    {
        using var only = Alone(language);
        // Everything is read before anything is written, because a text may move from one group's
        // file to another and has to take its translation along.
        var before = Files(language).ToDictionary(static file => file, PoFile.Read);
        var known = new Dictionary<(string, string), PoEntry>();
        foreach (var entry in before.Values.SelectMany(static entries => entries).Where(static entry => entry.Translation != ""))
            if (!known.TryGetValue(entry.Key, out var other) || other.Before is not null) known[entry.Key] = entry;

        // Includes texts without a translation, which known leaves out. Only a text that is in no
        // file yet is compared with the old ones in Renewed.
        var seen = before.Values.SelectMany(static entries => entries).Select(static entry => entry.Key).ToHashSet();
        var texts = TextList.Load(list);
        var now = texts.Select(static text => text.Key).ToHashSet();
        // The file of gone texts was read along with the others, so its entries stay here until
        // their text comes back, and are then found through known.
        var left = known.Values.Where(entry => !now.Contains(entry.Key)).ToList();
        var entries = texts.Select(text => (text.Group, Entry: Renewed(text))).ToLookup(static text => text.Group, static text => text.Entry);
        foreach (var group in entries) PoFile.Write(PathOf(language, group.Key), language, group);
        if (left.Count > 0) PoFile.Write(PathOf(language, Gone), language, left.OrderBy(static entry => entry.English, StringComparer.Ordinal));
        // Removes the files of groups that have no texts now, after their entries were written
        // elsewhere. The file of gone texts is no group of the list, so it needs its own test and
        // goes only when nothing is left for it.
        foreach (string file in before.Keys.Where(file => Path.GetFileNameWithoutExtension(file) is var name && !entries.Contains(name) && (name != Gone || left.Count == 0))) File.Delete(file);

        Console.WriteLine($"{language,-12}   texts   missing   changed   words missing");
        foreach (var group in entries.OrderBy(static group => group.Key, StringComparer.Ordinal)) Count(group.Key, group);
        Count("all", entries.SelectMany(static group => group));

        PoEntry Renewed(SourceText text)
        {
            var old = known.GetValueOrDefault(text.Key);
            string? changed = old?.Before;
            // Before has to name the English that the translation was really made from. If a text
            // changes twice before anybody looks at it, the first wording is kept, not the one in
            // between.
            if (old is null && !seen.Contains(text.Key) && Closest(text, left) is { } close) (old, changed) = (close, close.Before is { Length: > 0 } first ? first : close.English);
            return new PoEntry { Sense = text.Sense, English = text.English, Place = text.Place, Note = text.Note, Translation = old?.Translation ?? "", Before = changed };
        }
    }

    private static void Count(string name, IEnumerable<PoEntry> entries)
    {
        var all = entries.ToList();
        Console.WriteLine($"  {name,-10}  {all.Count,6}   {all.Count(static e => e.Translation == ""),7}   {all.Count(static e => e.Before is not null),7}   {all.Where(IsOpen).Sum(static e => e.English.Split(' ').Length),13}");
    }

    /// <summary>The translation of what a new text was before somebody changed it: the one at its place, or one that shares most of its many words.</summary>
    private static PoEntry? Closest(SourceText text, List<PoEntry> left)
    {
        // MaxBy would throw on an empty list of these pairs.
        if (left.Count == 0) return null;
        var words = WordsOf(text.English);
        var best = left.Select(entry => (Entry: entry, Alike: Alike(words, WordsOf(entry.English)) + (entry.Place == text.Place ? 0.3 : 0))).MaxBy(static found => found.Alike);
        // The same place adds 0.3, so there a likeness of about 0.4 is enough: "Open door" and
        // "Close door" share one word of two, which gives 0.5 + 0.3 = 0.8. Elsewhere it takes 0.7
        // and more than three different words, as short texts are soon alike by chance: "Open the
        // red door" and "Open the blue door" give 2 * 3 / 8 = 0.75 and match.
        return best.Alike >= 0.7 && (words.Count > 3 || best.Entry.Place == text.Place) ? best.Entry : null;
    }

    private static HashSet<string> WordsOf(string text) => [.. text.Split([' ', '.', ',', '!', '?', ':'], StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>
    /// Twice the shared words over the words of both, from 0 for none to 1 for the same set. Max
    /// keeps two texts without words from dividing zero by zero.
    /// </summary>
    private static double Alike(HashSet<string> one, HashSet<string> other) => 2.0 * one.Count(other.Contains) / Math.Max(1, one.Count + other.Count);

    // Several writers may work on one language at the same time.
    private FileStream Alone(string language)
    {
        string file = Path.Combine(Path.GetDirectoryName(list)!, $"texts-{language}.lock");
        for (int tries = 0; ; tries++)
        {
            try
            {
                // The open handle is the lock, not the file, so a file left behind blocks nobody.
                // The caller has to dispose the stream to let the next one in.
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (tries < 300)
            {
                Thread.Sleep(100);
            }
        }
    }
}
