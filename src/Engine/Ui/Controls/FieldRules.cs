/*
 * Decides which typed characters an input field accepts. Setting a content type picks a rule
 * through Of, and the field then asks Allows about each character before inserting it, unless a
 * Validate listener answers instead.
 */
namespace Engine;

/// <summary>What a field is for; decides which characters it takes.</summary>
public enum FieldContent
{
    Standard = 0,
    Autocorrected = 1,
    Whole = 2,
    Decimal = 3,
    Alphanumeric = 4,
    Name = 5,
    Email = 6,
    /// <summary>
    /// Takes any character; the field shows asterisks and refuses to copy or cut.
    /// </summary>
    Password = 7,
    Pin = 8,
    /// <summary>
    /// Choosing this leaves the field's current Validation untouched.
    /// </summary>
    Custom = 9,
}

/// <summary>Rule for single characters.</summary>
public enum FieldValidation
{
    None = 0,
    Whole = 1,
    Decimal = 2,
    Alphanumeric = 3,
    /// <summary>
    /// Letters of any script; a space or apostrophe may neither come first nor directly follow its
    /// own kind.
    /// </summary>
    Name = 4,
    Email = 5,
}

internal static class FieldRules
{
    public static FieldValidation Of(FieldContent content) => content switch
    {
        FieldContent.Whole or FieldContent.Pin => FieldValidation.Whole,
        FieldContent.Decimal => FieldValidation.Decimal,
        FieldContent.Alphanumeric => FieldValidation.Alphanumeric,
        FieldContent.Name => FieldValidation.Name,
        FieldContent.Email => FieldValidation.Email,
        _ => FieldValidation.None,
    };

    /// <summary>Whether a character may stand at a place of a text.</summary>
    public static bool Allows(FieldValidation rule, string text, int index, char c) => rule switch
    {
        FieldValidation.Whole => char.IsAsciiDigit(c) || IsSign(text, index, c),
        FieldValidation.Decimal => char.IsAsciiDigit(c) || IsSign(text, index, c) || (c == '.' && !text.Contains('.')),
        FieldValidation.Alphanumeric => char.IsAsciiLetterOrDigit(c),
        FieldValidation.Name => char.IsLetter(c) || (c is ' ' or '\'' && index > 0 && text[index - 1] != c),
        FieldValidation.Email =>
            char.IsAsciiLetterOrDigit(c) || "!#$%&'*+-/=?^_`{|}~.".Contains(c) || (c == '@' && !text.Contains('@')),
        _ => true,
    };

    /// <summary>
    /// The text is the one before insertion, so "5" takes a minus at 0 but "-5" takes no second.
    /// </summary>
    private static bool IsSign(string text, int index, char c) => c == '-' && index == 0 && !text.Contains('-');
}
