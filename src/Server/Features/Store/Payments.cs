using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// The payment service of a store that the game can't talk to itself. The session alone says whose payments these are; what a launcher told the game
/// proves nothing here. Play money is settled at once, and leaves the pocket when the payment is credited.
/// </summary>
internal static class Payments
{
    private const string Path = "pas/dmmgamesstore/tessaril/";

    [Answers(Path + "purchase")]
    public static object Ask(Call call)
    {
        var ware = Ware.Named(call.Text("product_id"));
        var open = call.Player.Store.Change().Payments;
        if (open.Exists(payment => payment.Product == ware.Id)) throw Refuse("already_owned");
        ware.CheckSale(call);
        if (ware.Price > Store.Balance(call)) throw Refuse("insufficient_balances");
        open.Add(new() { Id = $"{Guid.NewGuid():N}", Product = ware.Id });
        return new { dmm_payment_id = open[^1].Id };
    }

    [Answers(Path + "purchase/list")]
    public static object Open(Call call) =>
        new { purchase_infos = Of(call).Select(static payment => new { dmm_payment_id = payment.Id, product_id = payment.Product }).ToArray() };

    [Answers(Path + "purchase/update")]
    public static object States(Call call) => new
    {
        statuses = (call.Read<Named>().dmm_payment_ids ?? [])
            .Select(id => new { dmm_payment_id = id, status = Of(call).Exists(payment => payment.Id == id) ? "ok" : "unknown" }).ToArray(),
    };

    [Answers(Path + "purchase/consume")]
    public static object Consume(Call call)
    {
        string id = call.Text("dmm_payment_id");
        call.Player.Store.Change().Payments.RemoveAll(payment => payment.Id == id && call.Player.Orders.Find(id) != null);
        return new { };
    }

    [Answers(Path + "fulfill")]
    public static object Fulfil(Call call)
    {
        var payments = (call.Read<Handed>().receipts ?? []).Select(line => Call.Need(Of(call).Find(payment => payment.Id == line?.dmm_payment_id), EErrCode.ChargeError)).ToList();
        var done = payments.ConvertAll(payment => (payment, IsFresh: Store.Credit(call, payment.Id, payment.Product)))
            .ToLookup(static one => one.IsFresh, static one => new Receipts.Order(one.payment.Id, one.payment.Product, 0, 0));
        return new Receipts.Purses(call) { succeeded_orders = [.. done[true]], duplicated_orders = [.. done[false]] };
    }

    private static Refusal Refuse(string code) => new(499, new { error_code = code });

    private static List<PlayerState.Payment> Of(Call call) => call.Player.Store.Now.Payments;

    private sealed record Named(string[]? dmm_payment_ids);

    private sealed record Handed(Line?[]? receipts);

    private sealed record Line(string? dmm_payment_id);
}
