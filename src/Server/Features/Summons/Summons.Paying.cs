using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Prices come from the tables. The client only says which way of paying it means, and how often.</summary>
internal static partial class Summons
{
    private const int MostTickets = 10, MostItemRuns = 100;

    /// <returns>The receipt, and how many summons it pays for.</returns>
    private static (Json_GachaReceipt Receipt, int Runs) Pay(Call call, Offer offer, Order order)
    {
        var cost = offer.Cost;
        if (order.free == 1 || offer.IsFreeToday) // after midnight a player may still see yesterday's price
        {
            TakeFree(call, offer);
            return (Receipt(cost.gold >= 0 ? "gold" : "coin", 0), 1);
        }
        if (cost.ticket is { } ticket) return PayWithItems(ticket.iname, ticket.num, order.ticketnum, MostTickets, "ticket");
        if (cost.item is { } item && (cost.coin < 0 || order.cost_type == GachaWindow.SUMMON_COST_ITEM))
            return PayWithItems(item.iname, item.num, order.execute_num, offer.About.num == 1 ? MostItemRuns : 1, "item");

        var receipt = cost.coin >= 0 ? Receipt("coin", offer.Price(cost.coin))
            : cost.coin_p >= 0 ? Receipt("coin_p", offer.Price(cost.coin_p))
            : Receipt("gold", offer.Price(cost.gold));
        if (receipt.type == "gold") call.SpendGold(receipt.val, EErrCode.GachaCostShort);
        else call.SpendCoin(receipt.val, EErrCode.GachaCostShort, onlyPaid: receipt.type == "coin_p");
        Missions.Count(call, TrophyConditionTypes.summon_currencies_consumed, receipt.val, goal => goal.SvalCount == 0 || goal.ContainsSval(receipt.type));
        if (offer.Terms.Discount != "") offer.Arrange(static terms => terms.Discount = "");
        return (receipt, 1);

        Json_GachaReceipt Receipt(string type, int price) => new() { iname = offer.Name, type = type, val = price };

        (Json_GachaReceipt, int) PayWithItems(string iname, int each, int wished, int most, string type)
        {
            int runs = wished == 0 ? 1 : wished;
            Call.Check(runs >= 1 && runs <= (offer.IsRepeatable ? most : 1), EErrCode.IllegalParam);
            Call.Check(IsInPeriod(call, Tables.World.Find<JSON_ItemParam>(iname)!), EErrCode.NotInPeriod);
            call.SpendItem(iname, each * runs, EErrCode.GachaCostShort);
            return (Receipt(type, each * runs), runs);
        }
    }

    private static void TakeFree(Call call, Offer offer)
    {
        if (offer.IsFreeToday) return;
        var category = GachaTopParamNew.CategoryOf(offer.About.cat);
        Call.Check(category != GachaCategory.NONE && offer.About is { num: 1, isFreePause: 0 } && offer.Cost.coin_p < 0, EErrCode.GachaNotFree);
        var rules = Tables.World.Master.Fix[0];
        var data = call.Player.Data.Change();
        var last = (category == GachaCategory.DEFAULT_RARE ? data.gachac : data.gachag) ?? new();

        // These count their days as the client's clock shows them.
        bool newDay = TimeManager.FromUnixTime(last.at).Date != call.Date.Date;
        if (category == GachaCategory.DEFAULT_RARE)
        {
            Call.Check(rules.cgsec > 0 ? call.HasPassed(rules.cgsec, since: last.at) : newDay, EErrCode.GachaNotFree);
            data.gachac = new() { num = 1, at = call.Now };
        }
        else
        {
            Call.Check(newDay || last.num < rules.ggmax && call.HasPassed(rules.ggsec, since: last.at), EErrCode.GachaNotFree);
            data.gachag = new() { num = newDay ? 1 : last.num + 1, at = call.Now };
        }
    }

    private sealed class Order
    {
        public string gachaid { get; init; } = "";
        public int free { get; init; }
        public int ticketnum { get; init; }
        public int is_decision { get; init; }
        public int cost_type { get; init; }
        public int execute_num { get; init; }
    }
}
