/*
 * Gathers the files people write and the words in their code, then reads each Markdown page for
 * links and for code in backticks. A link must exist relative to its page; a piece of code must be
 * a command, a path that exists, or made of known words. The static fields build on each other
 * from top to bottom, so their order matters: Files needs Root, and Words needs Files.
 */
using System.Text.RegularExpressions;

namespace Content.Tests;

/// <summary>Whatever the docs name is still there: files, folders, and the names of code.</summary>
public sealed partial class DocsTests
{
    /// <summary>
    /// Ends without a separator, so each entry of Files begins with a slash, which Exists relies
    /// on.
    /// </summary>
    private static readonly string Root = Path.GetFullPath(Path.Combine(Paths.Data, "..", ".."));

    /// <summary>All files that people write, from the root on.</summary>
    private static readonly string[] Files =
        [.. new[] { "docs", "src", "tests", "tools", "bench" }.SelectMany(Below).Concat(Directory.GetFiles(Root)).Select(static path => path[Root.Length..].Replace('\\', '/'))];

    private static readonly HashSet<string> Words = [.. Files.Where(static path => Path.GetExtension(path) is ".cs" or ".csproj").SelectMany(WordsIn)];

    [Fact]
    public void Links_paths_and_names_in_the_docs_lead_somewhere()
    {
        string[] pages = [.. Files.Where(static path => path.EndsWith(".md", StringComparison.Ordinal))];
        Assert.NotEmpty(pages);
        Assert.Empty(pages.SelectMany(static page => Lost(page).Select(thing => $"{page}: {thing}")));
    }

    private static IEnumerable<string> Lost(string page)
    {
        // Fenced blocks go first, or their backticks would pair up with those of the text around
        // them.
        string text = Example().Replace(File.ReadAllText(Root + page), ""), folder = Path.GetDirectoryName(Root + page)!;
        return
        [
            .. Link().Matches(text).Select(static link => link.Groups[1].Value).Where(link => !Path.Exists(Path.Combine(folder, link))),
            .. Code().Matches(text).Select(static code => code.Groups[1].Value).Where(static code => !Command().IsMatch(code) && !(IsPath().IsMatch(code) ? Exists(code) : IsKnown(code))),
        ];
    }

    /// <summary>Pages name a path from the root, or from any folder on the way. A star stands for any letters, and so does NAME.</summary>
    private static bool Exists(string path)
    {
        string form = Regex.Escape(path.Replace("../", "").Trim('/')).Replace(@"\*", "[^/]*").Replace("NAME", "[^/]*");
        return Path.Exists(Path.Combine(Root, path)) || Array.Exists(Files, file => Regex.IsMatch(file, $"/{form}(/|$)"));
    }

    /// <summary>Small words are those of the language. Tables, visits and folders are called by their names, too.</summary>
    private static bool IsKnown(string code) =>
        Word().Matches(Quoted().Replace(code, "")).All(static word => !char.IsUpper(word.Value[0]) || Words.Contains(word.Value) || Exists(word.Value) || Exists(word.Value + ".*"));

    /// <summary>
    /// Remarks are cut away, so a name that lives on only in a remark does not count as known.
    /// </summary>
    private static IEnumerable<string> WordsIn(string file) => Word().Matches(Remark().Replace(File.ReadAllText(Root + file), "")).Select(static word => word.Value).Distinct();

    private static IEnumerable<string> Below(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Root, folder), "*", SearchOption.AllDirectories).Where(static path => !Built().IsMatch(path));

    [GeneratedRegex(@"[\\/](bin|obj)[\\/]")]
    private static partial Regex Built();

    /// <summary>
    /// Takes at least two signs, so single letters such as T are not looked up.
    /// </summary>
    [GeneratedRegex(@"[A-Za-z_]\w+")]
    private static partial Regex Word();

    [GeneratedRegex("//.*")]
    private static partial Regex Remark();

    [GeneratedRegex("^```.*?^```", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex Example();

    /// <summary>
    /// Passes over addresses with a scheme and stops at "#": "guide.md#start" gives "guide.md", and
    /// "#start" alone gives nothing.
    /// </summary>
    [GeneratedRegex(@"\]\((?!\w+:)([^)#]+)")]
    private static partial Regex Link();

    [GeneratedRegex("`([^`]+)`")]
    private static partial Regex Code();

    [GeneratedRegex(@"^(\./|[A-Z_]+=|dotnet |git |Tessaril |\w+://)")]
    private static partial Regex Command();

    /// <summary>
    /// A slash or a listed ending makes a path: "docs/" and "Baker.cs" are paths, "Baker.Bake" is a
    /// name.
    /// </summary>
    [GeneratedRegex(@"^(\.\./)*[\w*][\w./*-]*(/[\w./*-]*|\.(cs|txt|md|csproj|props|tsv|po))$")]
    private static partial Regex IsPath();

    [GeneratedRegex("\"[^\"]*\"")]
    private static partial Regex Quoted();
}
