/*
 * Gathers problems as lines of text, led by the file and, for a component, the path to its object.
 */
namespace Content.Checks;

/// <summary>Collects what is wrong, each with its file and entry.</summary>
public sealed class Report
{
    public List<string> Errors { get; } = [];

    public void Error(string file, string problem) => Errors.Add($"{file}: {problem}");

    public void Error(string file, Component entry, string problem) => Errors.Add($"{file}: {PathTo(entry.Transform)} ({entry.GetType().Name}) {problem}");

    /// <summary>
    /// Climbs to the root first, so the path reads from the top: "Window/Body/Label".
    /// </summary>
    private static string PathTo(Transform t) => t.Parent is { } parent ? $"{PathTo(parent)}/{t.GameObject.Name}" : t.GameObject.Name;
}
