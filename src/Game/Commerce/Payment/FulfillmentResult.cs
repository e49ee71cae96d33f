/*
 * Holds the player's free, paid and common coin balances, and the product ID of an order.
 */
namespace VIDA;

/// <summary>What the payment service delivered.</summary>
public partial class FulfillmentResult
{
    public int CurrentFreeCoin { get; set; }
    public int CurrentPaidCoin { get; set; }
    public int CurrentCommonCoin { get; set; }

    public partial class OrderInfo
    {
        public string ProductId { get; set; }
    }
}
