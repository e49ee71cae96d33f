/*
 * Turns the text of a score into the Score that Performance plays. Read goes through the joined
 * lines from top to bottom and acts on the first word of each: settings go into the score, while
 * chords and players' lines go into the section opened last, so one must be open by then. Sections
 * wait in a dictionary by name until intro and form pick from it at the end.
 */
using System.Globalization;

namespace Art.Sound.Music;

/// <summary>Reads a score file. Mistakes name their line, since scores are written by hand.</summary>
internal static class ScoreReader
{
    private static readonly string[] Loudness = ["pp", "p", "mp", "mf", "f", "ff"];
    private static readonly double[] Strength = [0.26, 0.36, 0.47, 0.58, 0.72, 0.88];

    /// <summary>Reads one of the scores beside the code.</summary>
    public static Score Read(string name)
    {
        var score = new Score();
        var sections = new Dictionary<string, Section>();
        string[] intro = [], form = [];
        Section? section = null;
        var lines = JoinContinued(Text(name).Split('\n'));
        foreach (var (text, number) in lines)
        {
            var words = text.Split('|')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            try
            {
                switch (words[0])
                {
                    case "title": score.Title = string.Join(' ', words[1..]); break;
                    case "key": score.Key = string.Join(' ', words[1..]); break;
                    case "room": score.Room = words[1]; break;
                    case "tempo": score.Tempo = Number(words[1]); break;
                    // Just the upper number counts: 3/4 gives 3. ReadChords places chords by it,
                    // so the metre must stand above them.
                    case "metre": score.Beats = int.Parse(words[1].Split('/')[0]); break;
                    case "level": score.Levels[words[1]] = Number(words[2]); break;
                    case "later": score.Later.UnionWith(words[1..]); break;
                    case "intro": intro = words[1..]; break;
                    case "form": form = words[1..]; break;
                    case "section":
                        section = words.Length == 4 ? Like(sections[words[3]], words[1]) : new(words[1], "", [], 0, []);
                        sections[words[1]] = section;
                        break;
                    case "tune":
                        sections[section!.Name] = section = section with { Tune = words[1] };
                        break;
                    case "chords":
                        // A changed section is a new object, so both the local and the dictionary
                        // must take it.
                        sections[section!.Name] = section = ReadChords(text, section, score.Beats);
                        break;
                    default:
                        if (words is [var silent, "rests"]) section!.Lines.Remove(silent);
                        else section!.Lines[words[0]] = ReadLine(text, words);
                        break;
                }
            }
            catch (Exception error) when (error is FormatException or KeyNotFoundException or IndexOutOfRangeException or NullReferenceException)
            {
                throw new FormatException($"{name}, line {number}: {error.Message}");
            }
        }
        // Looked up last, so that the form may stand above the sections it names. A name given
        // twice plays twice.
        score.Intro = [.. intro.Select(name => sections[name])];
        score.Loop = [.. form.Select(name => sections[name])];
        return score;
    }

    private static string Text(string name)
    {
        using var stream = typeof(ScoreReader).Assembly.GetManifestResourceStream("Scores/"
            + name) ?? throw new FormatException($"There is no score called {name}.");
        return new StreamReader(stream).ReadToEnd();
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>A line that begins with a bar continues the one above.</summary>
    private static List<(string Text, int Number)> JoinContinued(string[] lines)
    {
        var joined = new List<(string Text, int Number)>();
        for (int i = 0; i < lines.Length; i++)
        {
            // The first # cuts off a remark only at the line's start or after a space, so the
            // sharp in F# stays.
            string text = lines[i].Split('#', 2) is [var before, _] && (before == "" || before[^1] == ' ') ? before.Trim()
                : lines[i].Trim();
            if (text == "") continue;
            // Bar signs at the seam shrink to one, or an empty bar would come between: "renn | 1 2
            // |" and "| 3 4 |" give "renn | 1 2 | 3 4 |".
            if (text[0] == '|') joined[^1] = (joined[^1].Text.TrimEnd('|', ' ') + " " + text, joined[^1].Number);
            else joined.Add((text, i + 1));
        }
        return joined;
    }

    /// <summary>
    /// The copy gets its own Lines, so changing or removing a player there leaves the model alone.
    /// The chord list can stay shared, since ReadChords replaces it and never adds to it.
    /// </summary>
    private static Section Like(Section model, string name) => model with { Name = name, Lines = new(model.Lines) };

    private static string[][] Bars(string text) =>
        [.. text[(text.IndexOf('|') + 1)..].TrimEnd('|', ' ').Split('|')
            .Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

    private static Section ReadChords(string text, Section section, int beats)
    {
        var bars = Bars(text);
        var chords = new List<(double, Chord)>();
        // In four beats, "| C | F G |" puts C at 0, F at 4 and G at 6. A "-" adds nothing, so the
        // chord before it holds on. Reading fails on a note with no chord at or before it, so
        // begin with a chord.
        for (int bar = 0; bar < bars.Length; bar++)
            for (int i = 0; i < bars[bar].Length; i++)
                if (bars[bar][i] != "-")
                    chords.Add((bar * beats + i * (double)beats / bars[bar].Length, Harmony.Parse(bars[bar][i])));
        return section with { Chords = chords, Bars = bars.Length };
    }

    private static Line ReadLine(string text, string[] words)
    {
        if (!text.Contains('|')) throw new FormatException($"\"{words[0]}\" has no bars.");
        // "p<f" runs from 0.36 to 0.72 across the section. The marks give the direction, not the
        // sign between them; a single mark is both start and end.
        var marks = words.Length == 1 ? ["mf"] : words[1].Split('<', '>');
        double At(string mark) => Strength[Array.IndexOf(Loudness, mark) is >= 0 and var index ? index
            : throw new FormatException($"\"{mark}\" is no loudness.")];
        return new(words[0], At(marks[0]), At(marks[^1]), Bars(text));
    }
}
