using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>A question and what its buttons say. Its text ends with that: "Sell these? [Sell|Keep]".</summary>
public readonly partial record struct QuestionWords(string Text, string? Yes, string? No)
{
    public static QuestionWords Of(string text) => Answers().Match(text) is { Success: true } answers
        ? new(text[..answers.Index], answers.Groups[1].Value, answers.Groups[2].Value)
        : new(text, null, null);

    [GeneratedRegex(@"\s*\[([^][|]+)\|([^][|]+)\]$")]
    private static partial Regex Answers();
}
