namespace Art;

/// <summary>
/// Marks a function that makes files below one path: <c>[Makes("Skin")] static void Make(Output to)</c>. It runs again when the
/// sources in its folder change, or those in folders that make nothing themselves.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MakesAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
