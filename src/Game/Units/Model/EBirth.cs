/*
 * Numbers the origins of units; Other stands apart at 100, so the values have a gap and don't suit
 * a plain array index.
 */
namespace VIDA;

/// <summary>Where units come from.</summary>
public enum EBirth
{
    Unknown = 0,
    Envy = 1,
    Wrath = 2,
    Sloth = 3,
    Lust = 4,
    Gluttony = 5,
    Greed = 6,
    Selka = 7,
    Minakaze = 8,
    Desert = 9,
    Nordrain = 10,
    DeepBlue = 11,
    Other = 100,
}
