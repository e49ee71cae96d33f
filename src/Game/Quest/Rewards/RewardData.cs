namespace VIDA;

/// <summary>What the player receives at once.</summary>
public partial class RewardData
{
    public int Exp;
    public int Gold;
    public int Coin;
    public int ArenaMedal;
    public int MultiCoin;
    public int KakeraCoin;
    public int Stamina;
}
