namespace VIDA;

/// <summary>Free summons: how many were used and when the last was.</summary>
public partial class FreeGacha
{
    public int num;
    public long at;
}
