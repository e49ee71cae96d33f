using System.Text;
using System.Text.Json;

namespace rapidjson;

public sealed class DocumentParseError : Exception
{
    public DocumentParseError() : base("")
    {
    }
}

public sealed class InvalidPointerError(string pointer) : Exception(pointer);

public sealed class AlreadyDisposedDocumentError : Exception
{
    public AlreadyDisposedDocumentError() : base("")
    {
    }
}

/// <summary>One parsed JSON text. It owns the memory that all views of it read, so dispose it when done.</summary>
public sealed class Document : IDisposable
{
    private readonly JsonDocument document;
    private bool disposed;

    private Document(JsonDocument document)
    {
        this.document = document;
        Root = new Value(this, document.RootElement);
    }

    public Value Root { get; }

    public static Document Parse(ReadOnlyMemory<byte> bytes)
    {
        try
        {
            return new Document(JsonDocument.Parse(bytes));
        }
        catch (JsonException)
        {
            throw new DocumentParseError();
        }
    }

    /// <summary>Reads a text up to its end or its first U+0000.</summary>
    public static Document Parse(string text)
    {
        int end = text.IndexOf('\0');
        return Parse(Encoding.UTF8.GetBytes(end < 0 ? text : text[..end]));
    }

    public static Document ParseFromFile(string path)
    {
        try
        {
            return Parse(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new DocumentParseError();
        }
    }

    public void CheckDisposed()
    {
        if (disposed) throw new AlreadyDisposedDocumentError();
    }

    public void Dispose()
    {
        disposed = true;
        document.Dispose();
    }
}
