using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Server.Http;

/// <summary>Writes down what clients tell of themselves, for whoever develops the game: a file for each service, a line for each record.</summary>
internal sealed class Journal(string? folder)
{
    public const string Prefix = "journal/";

    private const int LongestRecord = 64 << 10;
    private const long LongestFile = 8 << 20;

    private readonly SemaphoreSlim writing = new(1);

    /// <summary>Where clients send their records, by the names under which they look for it.</summary>
    public static readonly IReadOnlyDictionary<string, string> Services = new Dictionary<string, string>
    {
        ["logcollection_url"] = "all", ["clientlogs_action_url"] = "action", ["clientlogs_corebeacon_url"] = "purchases",
    };

    public async Task Answer(HttpContext context, string path)
    {
        string service = path[Prefix.Length..];
        if (folder is null || !Services.Values.Contains(service))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = LongestRecord;
        using var reader = new StreamReader(context.Request.Body);
        string record = await reader.ReadToEndAsync(context.RequestAborted).ConfigureAwait(false);
        await writing.WaitAsync(context.RequestAborted).ConfigureAwait(false);
        try
        {
            var file = new FileInfo(Path.Combine(folder, service + ".jsonl"));
            file.Directory!.Create();
            if (file is { Exists: true, Length: > LongestFile }) File.Move(file.FullName, file.FullName + ".old", overwrite: true);
            await File.AppendAllTextAsync(file.FullName, record.ReplaceLineEndings(" ") + "\n", context.RequestAborted).ConfigureAwait(false);
        }
        finally
        {
            writing.Release();
        }
    }
}
