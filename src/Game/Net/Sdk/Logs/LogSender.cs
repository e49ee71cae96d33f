using System.Net.Http.Headers;

namespace Tracewell;

/// <summary>The written files of one logger, oldest first.</summary>
internal sealed class LogSender
{
    /// <summary>A longer backlog is thrown away.</summary>
    private const int MostFiles = 100;

    private static readonly System.Net.Http.HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(30) };

    private readonly string folder;
    private readonly LinkedList<Guid> queue = [];

    public LogSender(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        string[] files = Directory.GetFiles(folder);
        if (files.Length > MostFiles)
        {
            Task.Run(() => Array.ForEach(files, Delete));
            return;
        }
        foreach (string file in files)
            if (Guid.TryParse(Path.GetFileName(file), out var id)) queue.AddLast(id);
    }

    public string FileOf(Guid id) => $"{folder}/{id}";

    public void Push(Guid id)
    {
        lock (queue) queue.AddLast(id);
    }

    /// <summary>Posts the oldest file. An answer of any kind ends its life; without a connection it stays.</summary>
    public void Emit(string? url)
    {
        Guid id;
        lock (queue)
        {
            if (queue.First is not { } first || url is null) return;
            id = first.Value;
        }
        if (url.Length == 0)
        {
            ClearQueue();
            return;
        }
        try
        {
            using var body = new System.Net.Http.ByteArrayContent(File.ReadAllBytes(FileOf(id)));
            body.Headers.ContentType = new MediaTypeHeaderValue("application/json");
            using var request = new System.Net.Http.HttpRequestMessage(System.Net.Http.HttpMethod.Post, url) { Content = body };
            using var answer = Client.Send(request);
            Pop(id);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or UriFormatException or InvalidOperationException)
        {
            Pop(id); // a file that can't be read, or an address that is none, will not get better
        }
        catch (Exception e) when (e is System.Net.Http.HttpRequestException or OperationCanceledException)
        {
            // Tried again next time.
        }
    }

    public void ClearQueue()
    {
        Guid[] all;
        lock (queue) all = [.. queue];
        Array.ForEach(all, Pop);
    }

    private void Pop(Guid id)
    {
        lock (queue) queue.Remove(id);
        Delete(FileOf(id));
    }

    private static void Delete(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // It is found again at the next start.
        }
    }
}
