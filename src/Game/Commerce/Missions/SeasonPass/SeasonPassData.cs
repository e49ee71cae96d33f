namespace VIDA;

/// <summary></summary>
public partial class SeasonPassData
{
}
