namespace VIDA;

public partial class PaymentManager
{
    /// <summary>Coins after a purchase, and what was bought.</summary>
    public partial class CoinRecord
    {
        public int currentFreeCoin;
        public int currentPaidCoin;
        public List<string> productIds = new();
    }
}
