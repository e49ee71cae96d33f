using Content.Translation;

namespace Content.Checks;

/// <summary>Translations have the places, tags and choices of their English. What is missing is no mistake: it shows in English.</summary>
internal sealed class TranslationsFit : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        string texts = Path.GetFullPath(Path.Combine(Paths.Data, "..", "..", "src", "Content", "Texts"));
        foreach (string language in Translations.Languages)
        {
            string folder = Path.Combine(texts, language);
            if (!Directory.Exists(folder)) continue;
            foreach (string file in Directory.GetFiles(folder, "*.po"))
                foreach (var entry in PoFile.Read(file))
                    if (entry is { Translation: not "", Before: null } && TextShape.Problem(entry.English, entry.Translation) is { } problem)
                        report.Error($"{language}/{Path.GetFileName(file)}", $"\"{entry.Translation}\": {problem}");
        }
    }
}
