using System.Text.RegularExpressions;

namespace Content.Checks.LooseEnds;

/// <summary>Requests that nothing sends or the server doesn't answer, and answers that nothing asks for.</summary>
internal static partial class LostRequests
{
    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var code = parts.Code;
        var answers = code.Types.SelectMany(static type => type.Methods).SelectMany(static m => m.Marks.Select(mark => (Method: m, mark.Type, Path: mark.Text)))
            .Where(static mark => mark.Type.EndsWith("AnswersAttribute", StringComparison.Ordinal)).ToArray();
        var answered = answers.Select(static answer => answer.Path!).ToHashSet();

        // A class makes itself only for those who ask it to; its own and its heirs' constructors just go on.
        var made = parts.Program.Where(static m => m.Name != ".ctor").SelectMany(static m => m.Calls).Where(static call => call.Contains("::.ctor(", StringComparison.Ordinal))
            .Select(static call => call.Split("::")[0]).ToHashSet();
        var bases = code.Types.Select(static type => type.Base).ToHashSet();
        bool IsRequest(CompiledType type) => code.Derives(type, typeof(WebAPI).FullName!);
        var idle = code.Types.Where(type => IsRequest(type) && !type.IsAbstract && !made.Contains(type.Name) && !bases.Contains(type.Name)).ToHashSet();
        foreach (var request in idle) yield return new(request, $"nothing sends {request.Short}");

        var asked = new HashSet<string>();
        foreach (var method in parts.Program)
        {
            foreach (string path in PathsIn(method))
            {
                bool isNew = asked.Add(path), isWhole = !path.Contains('*') && path.Contains('/') && !path.EndsWith('/');
                if (isNew && isWhole && IsRequest(method.Owner) && !idle.Contains(method.Owner) && !answered.Any(answer => IsSame(answer, path)))
                    yield return new(method, $"the server doesn't answer {path}");
            }
        }
        var patterns = asked.Where(static path => path.Contains('*')).Select(static path => new Regex($"^{path.Replace("*", ".+")}$")).ToArray();
        asked.UnionWith(parts.Program.Where(method => IsRequest(method.Owner)).SelectMany(static method => method.Texts).Select(static text => "/" + text.Text));
        foreach (var (method, _, path) in answers)
        {
            if (!asked.Any(text => IsSame(path!, text)) && !patterns.Any(pattern => pattern.IsMatch(path!)))
                yield return new(method, $"nothing asks for {path}");
        }
    }

    // Some requests are told the first word of their path when they are made.
    private static bool IsSame(string answer, string path) => answer == path || path.Contains('/') && answer.EndsWith("/" + path.TrimStart('/'), StringComparison.Ordinal);

    /// <summary>All that may be a path. A star stands for what is put in while the game runs.</summary>
    private static IEnumerable<string> PathsIn(CompiledMethod method)
    {
        string open = "";
        foreach (var (text, _) in method.Texts)
        {
            string piece = open == "" ? text.TrimStart('/') : text;
            if (!Piece().IsMatch(piece)) continue;
            if (open != "" && !piece.Contains('/'))
            {
                yield return open;
                open = "";
            }
            if (piece.EndsWith('/'))
            {
                yield return piece; // some end so
                open += piece + "*";
                continue;
            }
            yield return open + piece;
            open = "";
        }
        if (open != "") yield return open;
    }

    [GeneratedRegex("^[a-z0-9_/-]+$")]
    private static partial Regex Piece();
}
