using Server.Calls;
using static VIDA.BuyCoinHotDealParam;

namespace Server.Features;

/// <summary>Offers that are made once, when the player has come far enough. Their time runs from when the player is told.</summary>
internal static class HotDeals
{
    private const int Hour = 60 * 60;

    public static IEnumerable<Json_HotDealInfo> Running(Call call) =>
        call.Player.Deals.All.Where(deal => (deal.start_time == 0 || call.Now <= deal.end_time) && Ware.Named(deal.product_id).Left(call) != 0);

    /// <summary>Makes the offers that are due, and answers all that run.</summary>
    public static Json_HotDealInfo[] Offer(Call call)
    {
        foreach (var ware in Ware.All.Where(ware => ware.Deal is { } deal && call.Player.Deals.Find(ware.Id) == null && IsDue(call, deal))) Add(call, ware);
        return [.. Running(call)];
    }

    /// <summary>Such a player has been told of them all.</summary>
    [When(Moment.Seasoned)]
    public static void Told(Call call)
    {
        foreach (var ware in Ware.All.Where(static ware => ware.Deal != null)) Begin(call, Add(call, ware));
    }

    [Answers("product/hotdeal/generate")]
    public static object Generate(Call call) => new ReqHotDealStart.Response { hot_deals = Offer(call) };

    [Answers("product/hotdeal/start")]
    public static object Start(Call call) => Change(call, deal => Begin(call, deal));

    [Answers("product/hotdeal/confirm")]
    public static object Confirm(Call call) => Change(call, static deal => deal.is_confirm = 1);

    private static Json_HotDealInfo Add(Call call, Ware ware) => call.Player.Deals.Add(new() { buy_coin_product_id = ware.Record!.iname, product_id = ware.Id });

    private static void Begin(Call call, Json_HotDealInfo deal)
    {
        if (deal.start_time == 0) (deal.start_time, deal.end_time) = (call.Now, call.Now + Ware.Named(deal.product_id).Deal!.appearance_time * Hour);
    }

    private static ReqHotDealStart.Response Change(Call call, Action<Json_HotDealInfo> change)
    {
        var named = call.Read<ReqHotDealStart.Response>().hot_deals ?? [];
        foreach (var deal in Running(call).ToArray())
            if (named.Any(entry => entry?.buy_coin_product_id == deal.buy_coin_product_id)) change(call.Player.Deals.Change(deal.product_id)!);
        return new() { hot_deals = [.. Running(call)] };
    }

    private static bool IsDue(Call call, JSON_BuyCoinHotDealParam deal) => deal.condition_params.All(asked => (Condition)deal.condition switch
    {
        Condition.Login => call.Player.Visits.Now.Days >= asked.condition_num,
        Condition.LvUp => call.Player.Data.Now.lv >= asked.condition_num,
        Condition.UnitGet => call.Player.Units.All.Any(unit => unit.iname == asked.condition_str),
        _ => throw new InvalidDataException($"{deal.iname} waits for something that this server doesn't watch."),
    });
}
