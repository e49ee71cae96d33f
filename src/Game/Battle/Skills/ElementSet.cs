namespace VIDA;

/// <summary>A set of elements; records write it as a list of element numbers.</summary>
internal readonly record struct ElementSet(int Bits)
{
    public static ElementSet Of(int[]? elements) => new((elements ?? []).Aggregate(0, (bits, e) => bits | 1 << e));

    public bool Has(EElement element) => (Bits >> (int)element & 1) != 0;

    public ElementSet With(EElement element, bool on) =>
        new(on ? Bits | 1 << (int)element : Bits & ~(1 << (int)element));
}
