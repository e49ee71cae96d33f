using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// Receipts in the forms in which the different stores hand them in. An id is a whole signed receipt, so no store is believed without one. A call
/// with several credits all of them or none.
/// </summary>
internal static class Receipts
{
    [Answers("charge/v2/android/verify")]
    [Answers("bundle/v2/android/verify")]
    public static object Signed(Call call)
    {
        Store.Redeem(call, call.Text("signed_data"), call.Text("signature"));
        return new Purses(call);
    }

    [Answers("charge/amazon/verify")]
    [Answers("bundle/amazon/verify")]
    public static object OfUser(Call call)
    {
        Redeem(call, call.Text("receipt"));
        return new Purses(call);
    }

    [Answers("product/buy")]
    public static object OfProduct(Call call)
    {
        Redeem(call, call.Text("receipt"));
        return new Json_PlayerDataAll { player = call.Player.Data.Now };
    }

    [Answers("charge/v2/ios/verify")]
    [Answers("bundle/v2/ios/verify")]
    public static object OnOneReceipt(Call call)
    {
        var (fresh, known) = RedeemAll(call, static line => line.transaction_id);
        return new Purses(call) { success_transaction_ids = fresh, duplicate_transaction_ids = known };
    }

    [Answers("charge/aumarket/verify")]
    public static object ByPayInfo(Call call)
    {
        var (fresh, known) = RedeemAll(call, static line => line.pay_info_no);
        return new Purses(call) { success_pay_info_no = fresh, duplicate_pay_info_nos = known };
    }

    [Answers("pas/windowsstore/tessaril/fulfill")]
    public static object Fulfil(Call call)
    {
        var (fresh, known) = RedeemAll(call, static line => line.transaction_id);
        return new Purses(call) { succeeded_orders = Array.ConvertAll(fresh, Order.Of), duplicated_orders = Array.ConvertAll(known, Order.Of) };
    }

    private static bool Redeem(Call call, string? signed)
    {
        int end = Call.Need(signed, EErrCode.ChargeError).LastIndexOf('|');
        Call.Check(end > 0, EErrCode.ChargeError);
        return Store.Redeem(call, signed![..end], signed[(end + 1)..]);
    }

    private static (string[] Fresh, string[] Known) RedeemAll(Call call, Func<Line, string?> idOf)
    {
        string?[] ids = [.. (call.Read<Handed>().receipts ?? []).OfType<Line>().Select(idOf)];
        var done = ids.Select(id => (Id: id!, IsFresh: Redeem(call, id))).ToLookup(static one => one.IsFresh, static one => one.Id);
        return ([.. done[true]], [.. done[false]]);
    }

    private sealed record Handed(Line?[]? receipts);

    private sealed record Line(string? transaction_id, string? pay_info_no);

    /// <summary>What the player has afterwards, and what became of each purchase where a store asks for it.</summary>
    internal sealed class Purses(Call call)
    {
        public int current_free_coin = call.Player.Data.Now.coin?.free ?? 0, current_paid_coin = call.Player.Data.Now.coin?.paid ?? 0;
        public int current_common_coin = call.Player.Data.Now.coin?.com ?? 0;
        public string[]? success_transaction_ids, duplicate_transaction_ids, success_pay_info_no, duplicate_pay_info_nos;
        public Order[]? succeeded_orders, duplicated_orders;
    }

    internal sealed record Order(string order_id, string product_id, int free_coin, int paid_coin)
    {
        public static Order Of(string signed) => Ware.Named(signed.Split('|')[1]) is var ware ? new(signed, ware.Id, ware.Free, ware.Paid) : null!;
    }
}
