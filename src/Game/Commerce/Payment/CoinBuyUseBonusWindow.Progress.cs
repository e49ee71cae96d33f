namespace VIDA;

// Bonuses for buying and spending coins can only have moved when the coins did.
public partial class CoinBuyUseBonusWindow
{
    private static int knownCoins;

    public static bool IsDirtyBonusProgress() => GameManager.Instance.Player.Coin != knownCoins;

    public static void SyncCoin() => knownCoins = GameManager.Instance.Player.Coin;
}
