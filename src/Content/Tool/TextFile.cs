namespace Content.Tool;

/// <summary>Text tables that follow from other content.</summary>
internal static class TextFile
{
    public static string Of(IEnumerable<(string Id, string Text)> entries)
    {
        using var file = new StringWriter { NewLine = "\n" };
        foreach (var (id, text) in entries) file.WriteLocalizedEntry(id, text);
        return file.ToString();
    }
}
