/*
 * Keeps small byte arrays, one file per key, in a folder beside the persistent one. Reading and
 * writing turn I/O and access errors into null or false, so a caller tests the result, while
 * Delete lets them through. Every path comes from FileOf, so the three agree on where a key lives.
 */
namespace VIDA;

/// <summary>Small secrets under names, kept apart from the player's files so that they outlive them. Only the user may read them.</summary>
public static class MyGUIDPlugin
{
    private static string Folder => Path.Combine(Path.GetDirectoryName(Paths.Persistent) ?? Paths.Persistent, "keychain");

    public static byte[]? ReadKeyChain(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        try
        {
            return File.ReadAllBytes(FileOf(key)) is { Length: > 0 } bytes ? bytes : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static bool WriteKeyChain(string? key, byte[]? data)
    {
        // Empty data is refused because ReadKeyChain reports an empty file as a missing one.
        if (string.IsNullOrEmpty(key) || data is not { Length: > 0 }) return false;
        try
        {
            Directory.CreateDirectory(Folder);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            // Setting this mode on Windows throws, hence the check.
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var file = new FileStream(FileOf(key), options);
            file.Write(data);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    internal static void Delete(string key)
    {
        if (File.Exists(FileOf(key))) File.Delete(FileOf(key));
    }

    /// <summary>
    /// Escaping makes any separator part of the name: "a/b" becomes the file "a%2Fb".
    /// </summary>
    private static string FileOf(string key) => Path.Combine(Folder, Uri.EscapeDataString(key));
}
