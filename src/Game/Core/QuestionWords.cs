using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>
/// A question and what its buttons say. Its text ends with that: "Sell these? [Sell|Keep]". "[!Leave|Stay]" means that something would be lost, so that
/// the second button is the bright one.
/// </summary>
public readonly partial record struct QuestionWords(string Text, string? Yes, string? No, bool Loses = false)
{
    public static QuestionWords Of(string text) => Answers().Match(text) is { Success: true } answers
        ? new(text[..answers.Index], answers.Groups[2].Value, answers.Groups[3].Value, answers.Groups[1].Length > 0)
        : new(text, null, null);

    [GeneratedRegex(@"\s*\[(!?)([^][|]+)\|([^][|]+)\]$")]
    private static partial Regex Answers();
}
