using System.Collections;
using System.Security.Cryptography;
using System.Text;
using VIDA;

namespace UlmyS3;

/// <summary>
/// Banners of summons and event boards, which no asset list names. The tables give a base hash; page, side and language make the
/// file's name from it. What can't be had is simply absent. Each task ends with its result as its last value.
/// </summary>
public class UlmyS3ImageLoader : Jx.MonoSingleton<UlmyS3ImageLoader>
{
    /// <summary>What a table writes before the hash of a picture that is kept apart.</summary>
    public const string Mark = "HASH:";

    public const string EventBoard = "eventboard", Gacha = "gacha";
    private const string FileName = "image.png";
    private const int Pages = 2, Retries = 10, ProbeSeconds = 1200, RequestTimeout = 408;

    private readonly Dictionary<string, Texture2D> cache = [];

    public static string Hash(string text) => Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes(text)));

    public static string ResolveHash(string hash, int page, int side = 0) => ResolveHash(hash, page, side, GameUtility.Config_Language);

    public static string ResolveHash(string hash, int page, int side, string? language)
    {
        string plain = side > 0 ? Hash($"{page}{hash}{side}") : page > 0 ? Hash($"{page}{hash}") : hash;
        return language is null or "None" or GameUtility.Lang_en ? plain : Hash($"{page}{plain}{language}");
    }

    /// <summary>What a server calls it on its disk: not every program unpacks a path as long as a whole hash makes it.</summary>
    public static string ShortName(string hash) => hash[..Math.Min(hash.Length, 40)];

    /// <summary>Hashes come from the server's tables, so none may lead out of the folder.</summary>
    public static string GeneratePath(string folder, string hash, bool withFileName = true) =>
        Path.Combine(Paths.Persistent, folder, Uri.EscapeDataString(hash).Replace(".", "%2E"), withFileName ? FileName : "");

    /// <summary>Fetches whatever the server has for these references and this device hasn't.</summary>
    public IEnumerator Bring(List<string> references, string folder)
    {
        var fetch = FetchAll(references, folder);
        while (fetch.MoveNext() && fetch.Current is null) yield return null;
        if (fetch.Current is List<string> found) yield return StartTask(DownloadAll(found, folder));
    }

    /// <summary>A picture that is on the device by now.</summary>
    public Texture2D? Find(string folder, string reference, int page = 0, int side = 0)
    {
        var load = LoadAndCacheTexture(folder, reference.Replace(Mark, ""), page, side);
        return load.MoveNext() ? load.Current as Texture2D : null;
    }

    /// <summary>Ends with the list of files that the server has for these references.</summary>
    public IEnumerator FetchAll(List<string> references, string folder)
    {
        var found = new List<string>();
        int[] sides = folder switch { Gacha => [2, 1], EventBoard => [0], _ => [] };
        var hashes = from reference in references from page in Enumerable.Range(0, Pages) from side in sides select ResolveHash(reference.Replace(Mark, ""), page, side);
        foreach (string hash in hashes.Distinct())
        {
            for (int tries = 0; tries <= Retries; tries++)
            {
                using var probe = new HttpCall("HEAD", AddressOf(folder, hash)!) { TimeoutSeconds = ProbeSeconds };
                probe.Send();
                while (!probe.IsDone) yield return null;
                if (probe.Status == 200) found.Add(hash);
                if (probe.Status != RequestTimeout) break;
            }
        }
        yield return found;
    }

    public IEnumerator DownloadAll(List<string> hashes, string folder)
    {
        var missing = hashes.FindAll(hash => AddressOf(folder, hash) != null && !File.Exists(GeneratePath(folder, hash)));
        if (missing.Count == 0) yield break;
        ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: false);
        ProgressWindow.SetActiveCompleteCount(false); // it tells megabytes, which nobody knows here
        foreach (var (done, hash) in missing.Index())
        {
            ProgressWindow.SetLoadProgress(done / (float)missing.Count, done, missing.Count);
            using var call = new HttpCall("GET", AddressOf(folder, hash)!);
            call.Send();
            while (!call.IsDone) yield return null;
            if (call.Error is null) Store(GeneratePath(folder, hash), call.Bytes);
        }
        ProgressWindow.Close();
    }

    /// <summary>Ends with the picture, or with nothing.</summary>
    public IEnumerator LoadAndCacheTexture(string folder, string hash, int page, int side = 0)
    {
        string file = GeneratePath(folder, ResolveHash(hash, page, side));
        if (!cache.TryGetValue(file, out var picture) && (picture = Read(file)) is not null) cache[file] = picture;
        yield return picture;
    }

    protected override void Initialize() => Objects.Keep(GameObject);

    private static string? AddressOf(string folder, string hash) =>
        folder switch { Gacha => AssetDownloader.GachaBannerURL, EventBoard => AssetDownloader.EventBoardURL, _ => null } is { } root
            ? $"{root}{Uri.EscapeDataString(hash)}/{FileName}"
            : null;

    private static void Store(string file, byte[] bytes)
    {
        try
        {
            WholeFile.Write(file, bytes); // half a picture would never be fetched again
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning(e.Message);
        }
    }

    private static Texture2D? Read(string file)
    {
        try
        {
            return File.Exists(file) ? Texture2D.FromPng(File.ReadAllBytes(file)) : null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning(e.Message);
            return null;
        }
    }
}
