namespace Content.Checks.LooseEnds;

/// <summary>Something that was made and leads nowhere, or is expected and never comes.</summary>
/// <param name="Feature">The folder that it belongs to, such as "Quest".</param>
public sealed record LooseEnd(string Feature, string Text)
{
    private static readonly string[] Words =
    [
        "nothing calls ", "nothing sends ", "nothing reads ", "nothing hears the event ", "only the gallery ", "nothing follows output ", "nothing fires input ",
        "no screen has ", "no screen shows the value ", "no record fills ", "everybody shares ",
    ];

    public LooseEnd(CompiledType? of, string text) : this(FeatureOf(of?.Source ?? ""), text)
    {
    }

    public LooseEnd(CompiledMethod of, string text) : this(FeatureOf(of.Source), text)
    {
    }

    /// <summary>
    /// What is there for authors of scenes and screens, though nobody uses it yet. In everything else something is missing that is asked for.
    /// </summary>
    public bool IsVocabulary => Array.Exists(Words, kind => Text.StartsWith(kind, StringComparison.Ordinal));

    /// <summary>Where it is listed.</summary>
    public string Folder => IsVocabulary ? "Vocabulary" : "LooseEnds";

    /// <summary>Folders of the game are features; the other programs are one each.</summary>
    public static string FeatureOf(string source) => source.Split('/') switch
    {
        ["Game", var feature, _, ..] => feature,
        [var program, _, ..] => program,
        _ => "Others",
    };
}

/// <summary>The game as players get it: its code, and the components of its scenes and screens, without the gallery.</summary>
public sealed class GameParts
{
    private const string GalleryFiles = "Gallery";
    private static readonly string[] GallerySources = ["Content/Kit/Gallery", "Content/Kit/Pilots"];

    public GameParts(BakedContent content, CompiledCode code)
    {
        Content = content;
        Code = code;
        var all = content.All<Component>().ToLookup(static c => c.File.StartsWith(GalleryFiles, StringComparison.Ordinal));
        Components = [.. all[false]];
        Gallery = [.. all[true]];
        Calls = [.. Components.SelectMany(static c => StoredValues.Of<BoundCall>(c.Component))];
        var methods = code.Types.SelectMany(static type => type.Methods).ToLookup(static m => GallerySources.Any(m.Source.StartsWith));
        Users = [.. methods[false]];
        GalleryCode = [.. methods[true]];
        Program = [.. Users.Where(static m => m.Source.StartsWith("Game/") || m.Source.StartsWith("Engine") || m.Source.StartsWith("Tessaril/"))];
        Idle = [.. IdleComponents.TypesIn(this)];
    }

    public BakedContent Content { get; }
    public CompiledCode Code { get; }
    public IReadOnlyList<(string File, Component Component)> Components { get; }

    /// <summary>What only authors see.</summary>
    public IReadOnlyList<(string File, Component Component)> Gallery { get; }

    public IReadOnlyList<CompiledMethod> GalleryCode { get; }

    /// <summary>Calls that are stored with buttons and the like.</summary>
    public IReadOnlyList<BoundCall> Calls { get; }

    /// <summary>All methods whose calls count, those that make the content and the server's included.</summary>
    public IReadOnlyList<CompiledMethod> Users { get; }

    /// <summary>The methods that run on the player's side.</summary>
    public IReadOnlyList<CompiledMethod> Program { get; }

    /// <summary>Components that are in no scene or screen. What they alone would need is no finding of its own.</summary>
    public HashSet<CompiledType> Idle { get; }

    public IEnumerable<CompiledMethod> Server => Users.Where(static m => m.Source.StartsWith("Server/"));
}
