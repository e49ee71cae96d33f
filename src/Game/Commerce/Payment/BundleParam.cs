namespace VIDA;

/// <summary>Things that are sold together.</summary>
public partial class BundleParam
{
}
