using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The kiln: what is on offer, with which chances, and what a player may arrange before summoning.</summary>
internal static partial class Summons
{
    /// <summary>What is good now comes first, as the list of tabs is longer than the screen.</summary>
    [Answers("gacha")]
    public static object List(Call call) => new Json_GachaList
    {
        gachas = [.. Offers(call).Where(offer => IsListed(call, offer)).OrderBy(static offer => offer.Advice == SummonAdvice.None).Select(static offer => offer.Tell())],
        penny_source = PennySource(call)?.Name ?? "",
        pennies_lapse = DoPenniesLapse(call) ? 1 : 0,
        options = call.Has("is_option") && call.Number("is_option") == 1 ? call.Player.Kiln.Now.Options : null,
    };

    /// <summary>No list shows what the little kiln offers, as it asks only whether that is still to be had.</summary>
    [Answers("gacha/little")]
    public static object Little(Call call) => new Json_GachaList { gachas = [.. Offers(call).Where(static offer => offer.Row.little).Select(static offer => offer.Tell())] };

    /// <summary>The kiln's tabs on which each summons comes only so many times, and this player has had them all.</summary>
    public static string[] SpentTabs(Call call) =>
        [.. Offers(call).Where(static offer => IsOnShow(offer.Row)).GroupBy(static offer => offer.About.group).Where(static tab => tab.All(static offer => offer is { IsUsedUp: true, Row.daily: false })).Select(static tab => tab.Key)];

    public static bool HasFreeOffer(Call call) => Offers(call).Any(static offer => offer is { IsFreeToday: true, IsUsedUp: false, Row.opening: false });

    [Answers("gacha/slot_info")]
    public static object Chances(Call call) => new Json_GachaRateParam
    {
        drops = [.. Named(call, call.Text("gachaid")).Chances().Select(static chance =>
            new JSON_GachaRateParam { itype = chance.Lot.type, iname = chance.Lot.iname, num = chance.Lot.num, rate = chance.Weight })],
    };

    [Answers("gacha/history")]
    public static object History(Call call) => new Json_GachaHistory { log = call.Player.Kiln.Now.Last };

    [Answers("gacha/option/set")]
    public static object SetOptions(Call call)
    {
        var wish = Call.Need(call.Read<ReqGachaOptionSet.RequestParam>().options, EErrCode.IllegalParam);
        Call.Check(wish is { is_skip_animation: 0 or 1, auto_disassembly_rare2: 0 or 1, auto_disassembly_rare3: 0 or 1 }, EErrCode.IllegalParam);
        return new ReqGachaOptionSet.Response { options = call.Player.Kiln.Change().Options = wish };
    }

    [Answers("gacha/pickup")]
    public static object Choices(Call call)
    {
        var offer = WithChoice(call);
        return new ReqGachaPickup.Response
        {
            pickups = [.. offer.Choices.Select(static lot => new Json_GachaPickups { itype = lot.type, iname = lot.iname, num = lot.num })],
            pickup_select_num = offer.About.pickup_select_num,
        };
    }

    [Answers("gacha/pickup/set")]
    public static void Choose(Call call)
    {
        var offer = WithChoice(call);
        var picks = Call.Need(call.Read<ReqGachaSetPickup.RequestParam>().pickups, EErrCode.IncorrectPickups);
        string[] chosen = [.. offer.Choices.Where(lot => picks.Any(pick => pick?.iname == lot.iname && pick.itype == lot.type)).Select(static lot => lot.iname)];
        Call.Check(chosen.Length == picks.Length && chosen.Length == offer.About.pickup_select_num, EErrCode.IncorrectPickups);
        Call.Check(offer.About.pickup_select_type == (int)GachaPickupSelectType.Changeble || offer.Chosen is [], EErrCode.CanNotChangePickupItems);
        offer.Arrange(terms => (terms.Featured, terms.Round) = (chosen, offer.EndsAt));
    }

    /// <summary>The voucher is spent now, and lowers the next summon of the group that is paid for.</summary>
    [Answers("gacha/discount/apply")]
    public static object Discount(Call call)
    {
        var offer = Named(call, call.Text("gachaid"));
        var voucher = Call.Need(Tables.World.Find<JSON_ItemParam>(call.Text("discount_iname")), EErrCode.CanNotApplyDiscount);
        bool fits = offer.About.isDiscount == 1 && offer.About.group == call.Text("groupid") && voucher.type == (int)EItemType.DISCOUNT_GACHA;
        Call.Check(fits && IsInPeriod(call, voucher), EErrCode.CanNotApplyDiscount);
        Call.Check(offer.Terms.Discount == "", EErrCode.AlreadyApplyDiscount);
        Call.Check(!offer.HasItem, EErrCode.EnoughCostItem);
        call.SpendItem(voucher.iname, 1, EErrCode.CanNotApplyDiscount);
        offer.Arrange(terms => terms.Discount = voucher.iname);
        return new ReqGachaDiscount.Response { gachas = [.. Offers(call).Where(other => other.About.group == offer.About.group).Select(static other => other.Tell())] };
    }

    /// <summary>What is used up goes, unless it comes back tomorrow and is all that its tab has.</summary>
    private static bool IsListed(Call call, Offer offer)
    {
        if (!IsOnShow(offer.Row)) return false;
        if (offer.Cost.ticket is not null && !offer.HasTicket) return false;
        return !offer.IsUsedUp || offer.Row.daily && Offers(call).All(other => other.About.group != offer.About.group || other.IsUsedUp);
    }

    /// <summary>The opening and the little kiln have summons of their own, which share a tab's name but not its chances.</summary>
    private static bool IsOnShow(JSON_SummonTables.Offer row) => !row.opening && !row.little;

    private static Offer WithChoice(Call call)
    {
        var offer = Named(call, call.Text("gachaid"));
        Call.Check(offer.About.pickup_select_type != 0, EErrCode.NotPickupSelect);
        return offer;
    }

    private static bool IsInPeriod(Call call, JSON_ItemParam item) => IsInPeriod(call, item.begin_at, item.end_at);

    public static bool IsInPeriod(Call call, string? begin, string? end) => Store.IsNow(call, begin, end);
}
