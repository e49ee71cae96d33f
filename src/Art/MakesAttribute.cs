namespace Art;

/// <summary>
/// Marks a function that makes files below one path: <c>[Makes("Skin")] static void Make(Output to)</c>. It runs again when the
/// sources in its folder change, those in folders that make nothing themselves, or those in folders that it names.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MakesAttribute(string path, params string[] uses) : Attribute
{
    public string Path { get; } = path;

    /// <summary>Whether the files are no resources but streamed as they are; the path then only names the maker.</summary>
    public bool Streams { get; init; }

    /// <summary>Other folders of sources whose work goes into these files.</summary>
    public string[] Uses { get; } = uses;
}
