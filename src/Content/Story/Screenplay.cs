using System.Text;

namespace Content.Story;

/// <summary>
/// Reads the story from the text files beside this one. "== QUEST before" and "== QUEST after" begin a scene of portraits
/// (<see cref="PortraitScene"/>), and "== QUEST between" one at the same place that belongs to no battle; "== QUEST before on GROUND" one with figures (<see cref="StageScene"/>), any other moment one on the field
/// (<see cref="FieldScene"/>). In all, "Name emotion: words" is a line,
/// a "!" after the name shouts it, and everything else is a direction, or any command by its own name (<see cref="Commands"/>). A quest finds its scenes by their names.
/// </summary>
internal static class Screenplay
{
    public const string Table = "lines";

    private static readonly Lazy<List<Scene>> Scenes = new(Read);

    /// <summary>The name of a script if there is one, or "".</summary>
    public static string Find(string name) => Scenes.Value.Exists(scene => scene.Script == name) ? name : "";

    /// <summary>The scene before a quest, or the one after it, whatever its kind; "" if it has none.</summary>
    public static string Find(string quest, string moment) => Find($"{quest}_{moment}{StageScene.Suffix}") is { Length: > 0 } staged ? staged : Find($"{quest}_{moment}_2d");

    [Data("Events")]
    private static IEnumerable<(string, DataAsset)> Scripts() =>
        from scene in Scenes.Value
        group scene.Sequence by scene.Script into script
        select (script.Key, (DataAsset)new EventScript { mSequences = [.. script] });

    [File($"Loc/english/{Table}.txt")]
    private static string Lines() => TextFile.Of(Scenes.Value.SelectMany(static scene => scene.Texts).Select(static text => (text.Id, text.Words)));

    private static List<Scene> Read()
    {
        List<Scene> scenes = [];
        var assembly = typeof(Screenplay).Assembly;
        foreach (string file in assembly.GetManifestResourceNames().Where(static name => name.StartsWith("Story/", StringComparison.Ordinal)).Order())
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(file)!, Encoding.UTF8);
            foreach (var (number, line) in reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries).Index())
            {
                try
                {
                    if (line.Split(' ') is ["==", var quest, .. var moment]) scenes.Add(Begin(quest.ToLowerInvariant(), moment));
                    else if (line is not ("" or ['#', ..])) scenes[^1].Take(line);
                }
                catch (FormatException e)
                {
                    throw new InvalidDataException($"{file}, line {number + 1}: {e.Message}");
                }
            }
        }
        scenes.ForEach(static scene => scene.End());
        return scenes;
    }

    private static Scene Begin(string quest, string[] moment) => moment switch
    {
        ["before" or "after" or "between"] => new PortraitScene(quest, moment[0]),
        ["before" or "after", "on", var ground] => new StageScene(quest, moment[0], ground),
        _ => new FieldScene(quest, moment),
    };
}
