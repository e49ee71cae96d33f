/*
 * Finds a resource embedded in the test assembly by the end of its name and returns it as bytes or
 * as UTF-8 text.
 */
namespace VIDA.Tests;

/// <summary>Files that lie beside the tests and are built into them.</summary>
internal static class TestData
{
    public static byte[] Bytes(string name)
    {
        var assembly = typeof(TestData).Assembly;
        // Single throws unless exactly one resource matches; the dot keeps "a.txt" from matching
        // "ba.txt".
        string full = assembly.GetManifestResourceNames().Single(n => n.EndsWith("." + name, StringComparison.Ordinal));
        using var stream = assembly.GetManifestResourceStream(full)!;
        using var copy = new MemoryStream();
        stream.CopyTo(copy);
        return copy.ToArray();
    }

    public static string Text(string name) => System.Text.Encoding.UTF8.GetString(Bytes(name));
}
