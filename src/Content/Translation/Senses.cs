namespace Content.Translation;

/// <summary>Texts that are the same in English alone, by their keys: "Open" may be a door that is open, or what one does to it.</summary>
public sealed class Senses(string texts)
{
    private readonly Dictionary<string, string> known = File.ReadLines(Path.Combine(texts, "senses.tsv"))
        .Select(static line => line.Split('\t')).Where(static parts => parts.Length == 2).ToDictionary(static parts => parts[0], static parts => parts[1]);

    public string Of(string key) => known.GetValueOrDefault(key, "");
}
