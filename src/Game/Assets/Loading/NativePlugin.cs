using System.IO.Compression;

namespace VIDA;

/// <summary>Unpacks files of the download cache. May run on several threads at once.</summary>
public static class NativePlugin
{
    /// <summary>The whole content of a packed file; null when it is missing or damaged.</summary>
    public static byte[]? DecompressFile(string path)
    {
        try
        {
            using var content = new MemoryStream();
            using var unpacked = new ZLibStream(File.OpenRead(path), CompressionMode.Decompress);
            unpacked.CopyTo(content);
            return content.ToArray();
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
