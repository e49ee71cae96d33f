using System.Security.Cryptography;
using VIDA;
using ProductList = Vrn.Purchase.API.ProductList;

namespace Vrn.Purchase.Platform;

/// <summary>
/// A store that takes no real money. Its prices and the month's pocket money are the server's. Like any store it keeps a receipt on
/// the device until the game has been credited, so a purchase that was cut short is finished later and never paid twice.
/// </summary>
public sealed class PlayMoneyStore : IPaybridge
{
    private const string Key = "play_money_receipts";

    private IPurchaseListener? listener;

    /// <summary>What is left of this month's money, or -1 as long as the server hasn't told.</summary>
    public static int Balance { get; private set; } = -1;

    /// <summary>The products that bring most for it, as many as it pays for.</summary>
    public static string[] Best { get; private set; } = [];

    /// <summary>What the first of them is called.</summary>
    public static string BestTitle { get; private set; } = "";

    /// <summary>Enough is left, as far as anybody knows.</summary>
    public static bool Pays(double? price) => Balance < 0 || !(price > Balance);

    /// <summary>Each is the order, the product and the account.</summary>
    private static string[] Receipts
    {
        get => (UserInfoManager.Instance.GetValue(Key)?.ToString() ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => UserInfoManager.Instance.SetValue(Key, string.Join(' ', value), isSave: true);
    }

    /// <summary>Shows that a receipt is whole. It keeps no secret: the server limits what play money buys.</summary>
    public static string Sign(string receipt) => Convert.ToHexString(SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(receipt)));

    /// <summary>A receipt that can be checked by itself.</summary>
    public static string Signed(string receipt) => $"{receipt}|{Sign(receipt)}";

    public void Init(string[] productIds, IPurchaseListener listener)
    {
        this.listener = listener;
        Ask(list =>
        {
            if (list != null) listener.OnProductResult(IPaybridge.RESULT_SUCCEEDED, list.Products);
            listener.OnInitResult(CodeOf(list));
        });
    }

    /// <summary>It tells of all it has, so that what comes on offer later is known too.</summary>
    public void UpdateProducts(string[] productIds) => Ask(list => listener!.OnProductResult(CodeOf(list), list?.Products));

    public bool Purchase(string productId, string accountId)
    {
        if (Array.Find(Receipts, receipt => receipt.EndsWith($"|{productId}|{accountId}", StringComparison.Ordinal)) is { } unfinished) Deliver(unfinished);
        else Ask(list => AskToPay(list, productId, accountId));
        return true;
    }

    public void Resume(string accountId)
    {
        foreach (string receipt in Receipts)
            if (receipt.EndsWith("|" + accountId, StringComparison.Ordinal)) Deliver(receipt);
    }

    public void Consume(string productId, string receiptId)
    {
        Receipts = Array.FindAll(Receipts, receipt => Signed(receipt) != receiptId);
        Recount();
    }

    /// <summary>Asks what is left, and what it is best spent on.</summary>
    public static void Recount() => Ask(static _ => { });

    /// <summary>Play money is taken with the delivery, and the player has just been told that none was: it mustn't go on some later day.</summary>
    public void Refused(string receiptId) => Consume("", receiptId);

    private static void Ask(Action<ProductList.Response?> then) => new ProductList().Ask(list =>
    {
        if (list != null) (Balance, Best, BestTitle) = (list.Balance, list.Best, Array.Find(list.Products, product => product.ID == list.Best.FirstOrDefault())?.LocalizedTitle ?? "");
        then(list);
    });

    private static int CodeOf(ProductList.Response? list) => list == null ? IPaybridge.RESULT_FAILED : IPaybridge.RESULT_SUCCEEDED;

    private void AskToPay(ProductList.Response? list, string productId, string accountId)
    {
        if (Array.Find(list?.Products ?? [], known => known.ID == productId) is not { } product)
        {
            listener!.OnPurchaseResult(IPaybridge.RESULT_FAILED, null);
            return;
        }
        if (PaymentManager.Instance.GetBundle(productId) != null) Pay(); // its own window has named the price and asked
        else UIUtility.ConfirmBoxTitle(
            LocalizedText.Get("sys.STORE_SHEET_TITLE"), LocalizedText.Get("sys.STORE_SHEET", product.LocalizedTitle, product.LocalizedPrice, list!.Balance),
            _ => Pay(), _ => listener!.OnPurchaseResult(IPaybridge.RESULT_CANCELED, null), yesText: LocalizedText.Get("sys.STORE_PAY"));

        void Pay()
        {
            if (!PaymentManager.Instance.KeepsPromise(productId))
            {
                listener!.OnPurchaseResult(IPaybridge.RESULT_CANCELED, null);
                return;
            }
            string receipt = Write(productId);
            Receipts = list!.Presents.TryGetValue(productId, out string? present) ? [.. Receipts, receipt, Write(present)] : [.. Receipts, receipt];
            Deliver(receipt); // a present comes by itself, with the next look at what is left to deliver
        }

        string Write(string id) => $"{Guid.NewGuid():N}|{id}|{accountId}";
    }

    private void Deliver(string receipt)
    {
        string[] parts = receipt.Split('|');
        listener!.OnPurchaseResult(IPaybridge.RESULT_SUCCEEDED, new(new(receipt, Sign(receipt)), [new(Signed(receipt), parts[1], receipt, Sign(receipt))]));
    }
}
