namespace Engine.Tests;

/// <summary>An empty folder of installed files, in place of the real one.</summary>
public sealed class TempData : IDisposable
{
    private readonly string installed = Paths.Data;

    public TempData() => Paths.Data = Directory.CreateTempSubdirectory("tessaril").FullName;

    public void Write(string file, ReadOnlySpan<byte> content)
    {
        string path = Path.Combine(Paths.Data, "Resources", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }

    /// <summary>Writes a template or a scene as the content tool does.</summary>
    public void Write(string file, params GameObject[] roots) => Write(file, ObjectFileWriter.Write(roots, Fail));

    public void Write(string file, DataAsset asset) => Write(file, ObjectFileWriter.Write(asset, Fail));

    public void Dispose()
    {
        Directory.Delete(Paths.Data, recursive: true);
        Paths.Data = installed;
    }

    private static void Fail(string problem) => Assert.Fail(problem);
}
