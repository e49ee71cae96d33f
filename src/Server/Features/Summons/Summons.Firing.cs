using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Lot = VIDA.JSON_SummonTables.Lot;

namespace Server.Features;

/// <summary>Summoning itself. A result that may be drawn again is only noted, and given when the player keeps it.</summary>
internal static partial class Summons
{
    [Answers("gacha/exec")]
    public static object Fire(Call call)
    {
        var order = call.Read<Order>();
        var offer = Named(call, order.gachaid);
        var pending = call.Player.Kiln.Now.Pending;
        if (pending?.Summon == offer.Name) return order.is_decision == 1 ? Keep(call, offer, pending) : DrawAgain(call, offer, pending);
        if (!offer.Row.opening) call.CheckOpen(BlockedFeatures.SUMMON);
        Call.Check(order.is_decision == 0 && (pending is null || offer.Row.redraws == 0), EErrCode.GachaLimitCntOver);
        Call.Check(!offer.Row.opening || (call.Player.Own.Now.Tutorial & Login.OpeningIsOver) == 0, EErrCode.GachaLimitCntOver);
        Call.Check(!offer.IsUsedUp, offer.Cost.coin_p >= 0 ? EErrCode.GachaPaidLimitOver : EErrCode.GachaLimitCntOver);
        Call.Check(offer.About.pickup_select_type == 0 || offer.Featured.Length > 0, EErrCode.NoGachaPickup);
        Call.Check(offer.Chances().All(chance => chance.Lot.type != "concept_card" || Cards.HasRoomFor(call, chance.Lot.iname, offer.About.num)), EErrCode.GachaItemMax);

        var (receipt, runs) = Pay(call, offer, order);
        Lot[] lots = [.. Enumerable.Range(0, runs).SelectMany(_ => offer.Draw())];
        if (offer.Row.redraws == 0) return Give(call, offer, lots, receipt);
        pending = call.Player.Kiln.Change().Pending = new() { Summon = offer.Name, Lots = lots, Redraws = offer.Row.redraws - 1 };
        return Show(call, offer, pending, receipt);
    }

    /// <summary>Whoever may draw again can take as long as they like, so the time that games want to know has always just begun.</summary>
    [Answers("gacha/pending")]
    public static object Waiting(Call call) => call.Player.Kiln.Now.Pending is not { } pending ? new() : new Json_PendingGachaResponse
    {
        add = Describe(call, Named(call, pending.Summon), pending.Lots),
        gacha = new() { gname = pending.Summon, time_end = call.Now + Day },
        rest = pending.Redraws, enough = Named(call, pending.Summon).Enough,
    };

    private static Json_GachaResult DrawAgain(Call call, Offer offer, PlayerState.Undecided pending)
    {
        Call.Check(pending.Redraws > 0 || offer.Row.opening, EErrCode.GachaLimitCntOver);
        call.Player.Kiln.Change();
        // Newcomers choose for as long as they like, and ask for somebody else each time.
        (pending.Lots, pending.Redraws) = offer.Row.opening ? (offer.Draw(pending.Lots), pending.Redraws) : (offer.Draw(), pending.Redraws - 1);
        return Show(call, offer, pending, new() { iname = offer.Name, type = "coin" });
    }

    private static Json_GachaResult Show(Call call, Offer offer, PlayerState.Undecided pending, Json_GachaReceipt receipt) =>
        new() { add = Describe(call, offer, pending.Lots), receipt = receipt, is_pending = 1, rest = pending.Redraws, enough = offer.Enough };

    private static Json_GachaResult Keep(Call call, Offer offer, PlayerState.Undecided pending)
    {
        call.Player.Kiln.Change().Pending = null;
        var result = Give(call, offer, pending.Lots, new() { iname = offer.Name, type = "coin" });
        if (offer.Row.opening)
        {
            Missions.Count(call, TrophyConditionTypes.gacha); // the game counts only all others
            Parties.TakeIn(call, pending.Lots[0].iname);
            call.Player.Own.Change().Tutorial |= Login.IsWelcomed; // a game that ends now doesn't come back to an empty kiln
        }
        (result.is_pending, result.rest) = (0, 0);
        return result;
    }

    /// <summary>What lots come to for this player. A unit that is there already, or came earlier among them, turns into shards, and brings tokens for the shard stall.</summary>
    private static Json_DropInfo[] Describe(Call call, Offer offer, Lot[] lots)
    {
        var player = call.Player;
        var options = player.Kiln.Now.Options;
        string[] featured = offer.Featured;
        HashSet<string> known =
        [
            .. player.Units.All.Where(static unit => unit.rental == 0).Select(static unit => unit.iname), .. player.Items.All.Select(static item => item.iname),
            .. player.Artifacts.All.Select(static artifact => artifact.iname), .. player.Cards.All.Select(static card => card.iname), .. player.Runes.All.Select(Runes.ItemOf),
        ];
        return Array.ConvertAll(lots, lot =>
        {
            var drop = new Json_DropInfo { type = lot.type, iname = lot.iname, num = lot.num, is_new = known.Add(lot.iname) ? 1 : 0 };
            drop.is_pickup = featured.Contains(lot.iname) ? 1 : 0;
            // A card that brings somebody along is kept, whatever is traded at once.
            if (lot.type == "concept_card" && Cards.Brings(call, lot.iname) is { } guest && known.Add(guest)) drop.get_unit = guest;
            else if (lot.type == "concept_card") drop.is_disassemble = lot.rare switch { 1 => options.auto_disassembly_rare2, 2 => options.auto_disassembly_rare3, _ => 0 };
            if (lot.type == "unit" && drop.is_new == 0) TurnToShards(drop);
            return drop;
        });
    }

    public static void TurnToShards(Json_DropInfo drop)
    {
        var unit = Tables.World.Find<JSON_UnitParam>(drop.iname)!;
        var rarity = Tables.World.Master.Rarity[unit.rare];
        drop.type = "item";
        drop.iname_origin = unit.iname;
        drop.iname = unit.piece;
        drop.num = rarity.ch_piece;
        drop.ch_piece_coin_num = rarity.ch_piece_coin_num;
    }

    private static Json_GachaResult Give(Call call, Offer offer, Lot[] lots, Json_GachaReceipt receipt)
    {
        var drops = Describe(call, offer, lots);
        foreach (var drop in drops.Where(static drop => drop.is_disassemble == 0)) Grant(call, drop);
        if (receipt.type is "coin" or "coin_p" && lots.All(static lot => lot.type == "unit"))
        {
            Shops.LetCoinsLapse(call); // or last month's would take these along, for somebody who has played on over its end
            call.GrantItem(GachaWindow.SummonCoinItem, lots.Length);
        }
        var result = new Json_GachaResult { add = drops, add_mail = MailBonus(call, offer), receipt = receipt, disassembly = TakeApart(call, drops) };
        // The client fetches its runes anew when it hears of some.
        result.runes = [.. drops.Where(static drop => Runes.KindOf(drop.iname) != null).Select(static drop => new Json_Item { iname = drop.iname, num = drop.num })];
        call.Player.Kiln.Change().Last = new() { title = offer.About.name, drop_at = call.Now, drops = Array.ConvertAll(drops, Remember) };
        offer.CountOne();
        if (!offer.Row.opening) Missions.CountSummons(call, result, drops.Length);
        return result;
    }

    public static void Grant(Call call, Json_DropInfo drop)
    {
        if (drop.type == "artifact" && !Artifacts.HasRoomFor(call, drop.num)) drop.is_gift = 1; // it waits in the letterbox
        call.Grant(drop.type switch
        {
            "unit" => RewardType.Unit,
            "artifact" => RewardType.Artifact,
            "concept_card" => RewardType.ConceptCard,
            "gold" => RewardType.Gold,
            "coin" => RewardType.Coin,
            _ => RewardType.Item,
        }, drop.iname, drop.num);
        if (drop.ch_piece_coin_num > 0) call.GrantItem(Tables.World.Master.Fix[0].ch_piece_coin_iname, drop.ch_piece_coin_num);
    }

    private static Json_DropDisassembly? TakeApart(Call call, Json_DropInfo[] drops)
    {
        var cards = drops.Where(static drop => drop.is_disassemble != 0).Select(static drop => Tables.World.Find<JSON_ConceptCardParam>(drop.iname)!).ToList();
        if (cards.Count == 0) return null;
        var gift = new Json_Gift { iname = Tables.World.Master.Fix[0].card_sell_coin_iname, num = cards.Sum(static card => card.coin_item), gold = cards.Sum(static card => card.sell) };
        call.Grant(gift);
        return new() { gold = gift.gold, items = [new() { iname = gift.iname, num = gift.num }] };
    }

    private static Json_DropInfo[] MailBonus(Call call, Offer offer)
    {
        if (offer.About.bonus_items is not { Length: > 0 } bonuses) return [];
        Json_Gift[] gifts = [.. bonuses.Select(static bonus => new Json_Gift { iname = bonus.iname, num = bonus.num })];
        call.Post(new Json_Mail { msg = offer.About.name, gifts = gifts });
        return [.. bonuses.Select(static bonus => new Json_DropInfo
        {
            type = Tables.World.Find<JSON_UnitParam>(bonus.iname) != null ? "unit" : Counter.KindOf(bonus.iname), iname = bonus.iname, num = bonus.num,
        })];
    }

    private static Json_GachaHistoryItem Remember(Json_DropInfo drop) => new()
    {
        itype = drop.type, iname = drop.iname, num = drop.num, is_new = drop.is_new, is_disassemble = drop.is_disassemble,
        convert_piece = drop.iname_origin == "" ? 0 : 1,
    };
}
