namespace VIDA;

/// <summary>The daily summon at a lower price.</summary>
public partial class PaidGacha
{
    public int num;
    public long at;
}
