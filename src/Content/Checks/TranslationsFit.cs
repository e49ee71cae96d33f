using Content.Translation;

namespace Content.Checks;

/// <summary>Translations have the places, tags and choices of their English. What is missing is no mistake: it shows in English.</summary>
internal sealed class TranslationsFit : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (string language in Translations.Languages)
            foreach (var (file, entry) in FinishedTranslations.Of(language))
                if (TextShape.Problem(entry.English, entry.Translation) is { } problem) report.Error($"{language}/{file}", $"\"{entry.Translation}\": {problem}");
    }
}
