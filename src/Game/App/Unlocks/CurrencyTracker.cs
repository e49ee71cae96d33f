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
    public void EndTracking() =>
        (Gold, Coin, ArenaCoin, MultiCoin) = (Purse.Gold - Gold, Purse.Coin - Coin, Purse.ArenaCoin - ArenaCoin, Purse.MultiCoin - MultiCoin);
}
