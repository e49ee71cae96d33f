/*
 * Answers requests under dl/ from one folder, opened once when the object is made. Endpoint hands
 * them over before it looks for a token, so nobody needs one.
 */
using Engine;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.FileProviders;
using UlmyS3;

namespace Server.Http;

/// <summary>Hands out the files that the client downloads, and nothing beside their folder.</summary>
internal sealed class Downloads(string folder)
{
    public const string Prefix = "dl/";

    private readonly IFileProvider files = Open(folder);

    public Task Answer(HttpResponse response, string path)
    {
        // The slice needs a path that begins with Prefix. ShortName takes each segment alone, so
        // dl/a/b becomes ShortName(a)/ShortName(b).
        var file = files.GetFileInfo(string.Join('/', path[Prefix.Length..].Split('/').Select(UlmyS3ImageLoader.ShortName)));
        if (!file.Exists || file.IsDirectory)
        {
            response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        response.ContentType = "application/octet-stream";
        response.ContentLength = file.Length;
        return response.SendFileAsync(file);
    }

    private static IFileProvider Open(string folder)
    {
        if (Directory.Exists(folder)) return new PhysicalFileProvider(Path.GetFullPath(folder));
        // The server runs on without the folder: the null provider finds no file, so each download
        // ends in 404.
        Troubles.IsInstallationDamaged = true;
        return new NullFileProvider();
    }
}
