namespace Generators.Formatters;

/// <summary>How a value is written: by a method of the writer itself, or by the formatter of its type.</summary>
internal enum Coding
{
    /// <summary>Reader and writer have a method for it.</summary>
    Direct,

    /// <summary>An enumeration or record: its formatter comes from the resolver.</summary>
    Formatter,

    /// <summary>An empty map, whatever the member holds.</summary>
    Blank,

    /// <summary>A sequence of which each element travels blank.</summary>
    BlankItems,
}

internal enum Form
{
    Map,
    Array,
}

/// <summary>One member that travels. Types are written out in full.</summary>
/// <param name="Reader">The method that reads a <see cref="Coding.Direct"/> value.</param>
/// <param name="Settable">Others are written, and dropped when read.</param>
/// <param name="Fills">Its own list or array can't be replaced, but takes what is read.</param>
/// <param name="Starts">The record's constructor may give it a value, which a missing key must undo.</param>
internal sealed record Member(string Name, string Type, Coding Coding, string Reader, bool Settable, bool Fills, bool Starts)
{
    public bool Kept => Settable || Fills;
}

/// <summary>A type for which the resolver needs an entry besides the records: an enumeration or a sequence.</summary>
/// <param name="Formatter">What makes its formatter.</param>
/// <param name="Width">The number type under an enumeration, else empty.</param>
internal sealed record SideType(string Type, string Formatter, string Width);

/// <summary>One record.</summary>
/// <param name="ByConstructor">It is built from the decoded values in one call.</param>
/// <param name="Held">
/// Its values wait until all are read: the constructor takes them, or a setter touches other members, so that the order counts.
/// </param>
internal sealed record Record(
    string Type, string Formatter, Form Form, bool IsStruct, bool ByConstructor, bool Held, EqualList<Member> Members, EqualList<SideType> Sides)
{
    public bool Holds(Member member) => ByConstructor || (Held && member.Kept);
}
