namespace VIDA;

/// <summary>Measures what something earned or cost: made before it, ended after it.</summary>
public class CurrencyTracker
{
    public int Gold = Purse.Gold;
    public int Coin = Purse.Coin;
    public int ArenaCoin = Purse.ArenaCoin;
    public int MultiCoin = Purse.MultiCoin;

    private static PlayerData Purse => GameManager.Instance.Player;

    /// <summary>From now on the fields hold the changes.</summary>
    public void EndTracking()
    {
        Gold = Purse.Gold - Gold;
        Coin = Purse.Coin - Coin;
        ArenaCoin = Purse.ArenaCoin - ArenaCoin;
        MultiCoin = Purse.MultiCoin - MultiCoin;
    }
}
