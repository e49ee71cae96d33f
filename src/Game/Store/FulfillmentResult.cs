/*
 * Carries the player's coin balances and the orders of a delivery, with orders credited earlier
 * kept apart, so that a repeated delivery can be told from a new one.
 */
namespace VIDA;

/// <summary>What the payment service delivered.</summary>
public partial class FulfillmentResult
{
    public int CurrentFreeCoin { get; set; }
    public int CurrentPaidCoin { get; set; }
    public int CurrentCommonCoin { get; set; }
    /// <summary>
    /// Empty by default, not null, so it can be walked when nothing was delivered.
    /// </summary>
    public OrderInfo[] SucceededTransactions { get; init; } = [];

    /// <summary>Orders that had been credited before.</summary>
    public OrderInfo[] DuplicatedTransactions { get; init; } = [];

    public partial class OrderInfo
    {
        public int FreeCoin { get; init; }
        public int PaidCoin { get; init; }
        public string ProductId { get; set; }
        public string TransactionId { get; init; } = "";
    }
}
