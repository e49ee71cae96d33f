namespace VIDA;

/// <summary>A bond of an owned unit.</summary>
public partial class BondData
{
}
