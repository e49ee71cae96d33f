using System.Collections;

namespace VIDA;

/// <summary>A flag for each member of an enumeration.</summary>
public class EnumBitArray<EnumType> where EnumType : struct, Enum
{
    private static readonly EnumType[] Members = Enum.GetValues<EnumType>();

    private readonly BitArray bits = new(Members.Length);

    /// <summary>What is no member reads as false and can't be set.</summary>
    public bool this[EnumType type]
    {
        get => Array.IndexOf(Members, type) is var i and >= 0 && bits[i];
        set
        {
            if (Array.IndexOf(Members, type) is var i and >= 0) bits[i] = value;
        }
    }

    public bool Get(EnumType value) => this[value];

    public void Set(EnumType value, bool flag) => this[value] = flag;

    public void SetAll(bool flag) => bits.SetAll(flag);
}
