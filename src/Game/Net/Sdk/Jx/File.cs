namespace Jx;

/// <summary>Whole files as UTF-8 text or bytes.</summary>
public static class File
{
    public static void Write(string path, string text) => System.IO.File.WriteAllText(path, text);
    public static string Read(string path) => System.IO.File.ReadAllText(path);
    public static void WriteAllBytes(string path, byte[] bytes) => System.IO.File.WriteAllBytes(path, bytes);
    public static byte[] ReadAllBytes(string path) => System.IO.File.ReadAllBytes(path);
}
