using System.Collections;
using System.Globalization;
using System.Text.RegularExpressions;

namespace VIDA;

// What commands load, and where from.
public abstract partial class EventAction
{
    private const string Music = "BGM_", Voice = "VO_";

    private static Dictionary<string, List<string>>? beltData;

    /// <summary>Whether a sound comes outside the list of assets: effects do, voices don't, and of music a range of numbers.</summary>
    public static bool IsUnManagedAssets(string? name, bool isBGM = false) => !string.IsNullOrEmpty(name) && (isBGM
        ? int.TryParse(name.Replace(Music, ""), CultureInfo.InvariantCulture, out int number) &&
          number is >= EventAction_BGM.DEMO_BGM_ST and <= EventAction_BGM.DEMO_BGM_ED
        : !name.Contains(Voice, StringComparison.Ordinal));

    /// <param name="pair">A sheet and a cue.</param>
    public static string[]? GetUnManagedStreamAssets(string[]? pair, bool isBGM = false) => pair is [var name, ..] && IsUnManagedAssets(name, isBGM)
        ? FilesOf("sound/" + (isBGM ? Music + name.Replace(Music, "") : name))
        : null;

    public static string[] GetStreamResources(string[] pair) => pair[0].StartsWith(Voice, StringComparison.Ordinal) ? FilesOf(pair[0]) : [];

    /// <summary>Puts black behind those things that a table names for this kind of command.</summary>
    public static void SetupBlackBelt(string name, string resId, GameObject go)
    {
        beltData ??= LoadBeltData();
        if (beltData.GetValueOrDefault(name) is { Count: > 0 } patterns && Regex.IsMatch(resId, $"({string.Join('|', patterns)})", RegexOptions.IgnoreCase))
            go.RequireComponent<Image>()!.Color = Color.Black;
    }

    /// <summary>Loads something and hands it over; nothing if it isn't there.</summary>
    /// <param name="complain">Whether that is logged.</param>
    protected static IEnumerator Load<T>(string path, Action<T?> keep, bool complain = false) where T : EngineObject
    {
        var request = AssetManager.LoadAsync<T>(path);
        while (request is { isDone: false }) yield return null;
        var loaded = (request?.asset as T).OrNull();
        if (loaded is null && complain) EngineLog.Error($"Failed to load resource [{path}]");
        keep(loaded);
    }

    /// <summary>A hidden copy on top of the story's canvas.</summary>
    protected static T? Place<T>(T? template) where T : Component
    {
        if (!template.Exists()) return null;
        var copy = Objects.Copy(template, EventRootTransform);
        copy.GameObject.SetActive(false);
        return copy;
    }

    private static string[] FilesOf(string sheet) => [sheet + ".awb", sheet + ".acb"];

    private static Dictionary<string, List<string>> LoadBeltData()
    {
        Dictionary<string, List<string>> sections = [];
        string section = "";
        string text = Resources.Load<TextAsset>("CustomItems/event2dblackbelt")?.Text ?? "";
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line is ['[', .. var name, ']']) section = name;
            else if (!sections.TryAdd(section, [line])) sections[section].Add(line);
        }
        return sections;
    }
}
