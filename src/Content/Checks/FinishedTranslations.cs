using Content.Translation;

namespace Content.Checks;

/// <summary>The translations in this work tree whose English hasn't changed since.</summary>
internal static class FinishedTranslations
{
    private static string Texts => Path.GetFullPath(Path.Combine(Paths.Data, "..", "..", "src", "Content", "Texts"));

    public static IEnumerable<(string File, PoEntry Entry)> Of(string language) =>
        from file in Path.Combine(Texts, language) is var folder && Directory.Exists(folder) ? Directory.GetFiles(folder, "*.po") : []
        from entry in PoFile.Read(file)
        where entry is { Translation: not "", Before: null }
        select (Path.GetFileName(file), entry);
}
