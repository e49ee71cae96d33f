using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Cards: having them, wearing them and parting with them. Units and loadouts carry copies of their cards, which follow the originals.</summary>
internal static partial class Cards
{
    private static JSON_MasterParam Master => Tables.World.Master;
    private static JSON_FixParam Rules => Master.Fix[0];

    /// <summary>All of them, whichever the client says it has: other answers may have told it of later ones only.</summary>
    [Answers("unit/concept")]
    public static object List(Call call) => new FlowNode_ReqConceptCard.Json_ConceptCardList
    {
        cards = [.. call.Player.Cards.All], materials = [.. call.Player.CardMaterials.All.Where(static stack => stack.num > 0).OrderBy(static stack => stack.id)],
    };

    [Answers("unit/concept/skinlist")]
    public static object WithClothes(Call call) => new FlowNode_ReqConceptCardSkin.Json_ConceptCardSkinList
    {
        cards = [.. Known(call).Where(static card => card.effects?.Any(static effect => effect.skin is { Length: > 0 }) == true)
            .Select(static card => card.iname).Distinct()],
    };

    [Answers("unit/concept/set")]
    public static object Wear(Call call)
    {
        var order = call.Read<Dressing>();
        Dress(call, order.unit_iid, order.concept_iids);
        return new Json_PlayerDataAll { player = call.Player.Data.Now };
    }

    [Answers("unit/concept/set_list")]
    public static object WearAll(Call call)
    {
        foreach (var set in call.Read<MainCards>().set_list ?? [])
        {
            if (set is { unit_iid: 0 })
            {
                Undress(call, [set.concept_iid]);
                continue;
            }
            var unit = Call.Need(call.Player.Units.Find(set?.unit_iid ?? 0), EErrCode.NoUnitParty);
            long sub = unit.concept_cards?.ElementAtOrDefault(1)?.iid ?? 0;
            Dress(call, unit.iid, [set!.concept_iid, sub == set.concept_iid ? 0 : sub]);
        }
        return new ReqSetConceptCardList.Response { player = call.Player.Data.Now };
    }

    [Answers("unit/concept/set_deck")]
    public static object WearInLoadout(Call call)
    {
        var order = call.Read<Dressing>();
        Loadouts.Change(call, order.ptype, order.unit_iid, Loadouts.Part.Cards, EErrCode.IllegalParam, loadout =>
            loadout.concept_cards = Slots(call, call.Player.Units.Find(loadout.unit_iid)!, order.concept_iids, loadout.concept_cards));
        return new ReqSetConceptCard_OverWrite.Response { player = call.Player.Data.Now };
    }

    [Answers("unit/concept/favorite")]
    public static object MarkFavourite(Call call)
    {
        var card = Own(call, call.Number("concept_iid"));
        card.fav = call.Number("is_favorite") == 0 ? 0 : 1;
        return Changed(call, card);
    }

    [Answers("unit/concept/sell")]
    public static object Sell(Call call)
    {
        long[]? ids = call.Read<Sale>().sell_ids;
        foreach (var card in Spend(call, ids))
        {
            var about = About(card);
            Call.Check(about.not_sale == 0, EErrCode.IllegalParam);
            call.Grant(new Json_Gift
            {
                gold = Grown(card, about.sell, Rules.card_sell_mul), iname = Rules.card_sell_coin_iname,
                num = (about.coin_item * Master.ConceptCardSellCoinRate[card.plus] + 50) / 100,
            });
        }
        return new FlowNode_ReqConceptCardSell.Json_ConceptCardSell { sell_ids = ids };
    }

    /// <summary>Materials join their stack. The first copy of some cards brings a unit along.</summary>
    public static void Give(Call call, string iname, int amount)
    {
        var player = call.Player;
        if (IsMaterial(iname))
        {
            (player.CardMaterials.Change(iname) ?? player.CardMaterials.Add(new() { id = player.NextId(), iname = iname })).num += amount;
            return;
        }
        if (Brings(call, iname) is { } unit) call.GrantUnit(unit);
        for (int i = 0; i < amount; i++) player.Cards.Add(new JSON_ConceptCard { iid = player.NextId(), iname = iname });
    }

    /// <summary>Gives a card that somebody wears from then on.</summary>
    public static void Keep(Call call, Json_Unit unit, string iname)
    {
        Give(call, iname, 1);
        Dress(call, unit.iid, [call.Player.Cards.All.Last(card => card.iname == iname).iid, 0]);
    }

    /// <summary>Materials lie elsewhere.</summary>
    public static bool HasRoomFor(Call call, string iname, int amount) => IsMaterial(iname) || call.Player.Cards.Count + amount <= Rules.card_max;

    /// <summary>Gives a card, and tells who came with it. Nothing is told of one that waits in the letterbox, since the album is full.</summary>
    public static Json_BtlRewardConceptCard? Win(Call call, string iname, int amount)
    {
        if (!HasRoomFor(call, iname, amount))
        {
            call.Post("CARD_LEFT", dated: false, new Json_Gift { concept_card = new() { iname = iname, num = amount } });
            return null;
        }
        string? guest = Brings(call, iname);
        Give(call, iname, amount);
        return new() { iname = iname, num = amount, get_unit = guest ?? "", get_unit_iid = call.Player.Units.All.FirstOrDefault(unit => unit.iname == guest)?.iid ?? 0 };
    }

    private static bool IsMaterial(string iname) =>
        Tables.World.Find<JSON_ConceptCardParam>(iname) is { type: (int)eCardType.Enhance_exp or (int)eCardType.Enhance_trust };

    /// <summary>The unit that would come with a card, if the player lacks it.</summary>
    public static string? Brings(Call call, string iname) =>
        Tables.World.Find<JSON_ConceptCardParam>(iname)?.first_get_unit is { Length: > 0 } unit && !call.Player.Owns(unit) ? unit : null;

    /// <summary>Whether one of the player's cards brings these clothes for a unit.</summary>
    public static bool Dresses(Call call, string unit, string skin) => Known(call).SelectMany(static card => card.effects ?? []).Any(effect =>
        effect.skin == skin && Tables.World.Find<JSON_UnitGroupParam>(Tables.World.Find<JSON_ConceptCardConditionsParam>(effect.cnds_iname)?.un_group)?.units.Contains(unit) == true);

    /// <summary>Has a gift that names a card tell of it as clients expect, with the unit that is about to come along.</summary>
    public static void Wrap(Call call, Json_Gift gift)
    {
        if (Tables.World.Find<JSON_ConceptCardParam>(gift.iname) is { } card) (gift.concept_card, gift.iname, gift.num) = (new() { iname = card.iname, num = gift.num }, "", 0);
        if (gift.concept_card is { num: > 0 } given) given.get_unit = Brings(call, given.iname) ?? "";
    }

    /// <summary>A little to practise on comes with every new day.</summary>
    [When(Moment.NewDay)]
    public static void Sketch(Call call)
    {
        if (call.Player.Cards.Count > 0) Give(call, call.Today % 7 == 0 ? "CC_KEEPSAKE" : "CC_SKETCH", 3);
    }

    [When(Moment.Seasoned)]
    public static void Collect(Call call)
    {
        foreach (var card in Master.ConceptCard.Where(static card => card.first_get_unit is not { Length: > 0 }))
            Give(call, card.iname, card.type == (int)eCardType.Equipment ? card.rare < 4 ? 2 : 1 : 20);
        call.Player.Cards.All.First(static card => card.iname == "CC_SLEEPING_WOOD").trust = Rules.card_trust_max;
        call.Post("FOUND", dated: true, new Json_Gift { iname = "IT_STS_ALBUM", num = 1 });
    }

    /// <summary>What the player's cards are. Only another version may know some of them.</summary>
    private static IEnumerable<JSON_ConceptCardParam> Known(Call call) =>
        call.Player.Cards.All.Select(static card => Tables.World.Find<JSON_ConceptCardParam>(card.iname)).OfType<JSON_ConceptCardParam>();

    private static JSON_ConceptCardParam About(JSON_ConceptCard card) => Call.Need(Tables.World.Find<JSON_ConceptCardParam>(card.iname), EErrCode.NotExistConceptCard);

    private static JSON_ConceptCard Own(Call call, long id) => Call.Need(call.Player.Cards.Change(id), EErrCode.NotExistConceptCard);

    private static bool Holds(JSON_ConceptCard[]? slots, params long[] ids) => slots?.Any(card => card is { iid: not 0 } && ids.Contains(card.iid)) == true;

    private static JSON_ConceptCard Copy(JSON_ConceptCard card, int leads) =>
        new() { iid = card.iid, iname = card.iname, exp = card.exp, trust = card.trust, fav = card.fav, trust_bonus = card.trust_bonus, plus = card.plus, leaderskill = leads };

    private static void Dress(Call call, long unitId, long[]? ids)
    {
        var unit = Call.Need(call.Player.Units.Change(unitId), EErrCode.IllegalParam);
        var worn = Slots(call, unit, ids, unit.concept_cards);
        Undress(call, ids!);
        unit.concept_cards = worn;
    }

    /// <summary>Takes cards off whoever wears them.</summary>
    private static void Undress(Call call, long[] ids)
    {
        foreach (var unit in call.Player.Units.All.Where(unit => Holds(unit.concept_cards, ids)).ToList()) TakeOff(call.Player.Units.Change(unit.iid)!.concept_cards, ids);
    }

    /// <summary>A main card that stays goes on leading.</summary>
    public static JSON_ConceptCard[] Slots(Call call, Json_Unit unit, long[]? ids, JSON_ConceptCard[]? before)
    {
        Call.Check(ids?.Length == UnitData.ConceptCardSlots, EErrCode.IllegalParam);
        var main = before?.FirstOrDefault();
        JSON_ConceptCard[] slots = [.. ids.Select((id, i) => id == 0 ? new() : Copy(Own(call, id), i == 0 && main?.iid == id ? main.leaderskill : 0))];
        bool isSubOpen = unit.doors?.Any(door => door.category == Rules.conceptcard_slot2_unlock_tobira && door.lv >= Rules.tobira_lv_cap) == true;
        Call.Check(ids[1] == 0 || (isSubOpen && slots[0].iname != slots[1].iname), EErrCode.IllegalParam);
        return slots;
    }

    private static void TakeOff(JSON_ConceptCard[]? slots, long[] ids)
    {
        for (int i = 0; i < slots?.Length; i++)
            if (ids.Contains(slots[i]?.iid ?? 0)) slots[i] = new();
    }

    /// <summary>Takes cards away for good. Favourites and those that somebody wears stay.</summary>
    private static List<JSON_ConceptCard> Spend(Call call, long[]? ids)
    {
        Call.Check(ids is { Length: > 0 } && !Wardrobes(call, ids).Any(), EErrCode.IllegalParam);
        return [.. ids.Select(id =>
        {
            var card = Own(call, id);
            Call.Check(card.fav == 0 && call.Player.Cards.Remove(id), EErrCode.IllegalParam);
            Gallery.Remember(call, card.iname);
            return card;
        })];
    }

    /// <summary>The slots that hold one of these cards, ready to be changed.</summary>
    private static IEnumerable<JSON_ConceptCard[]> Wardrobes(Call call, params long[] ids) =>
    [
        .. call.Player.Units.All.Where(unit => Holds(unit.concept_cards, ids)).ToList().Select(unit => call.Player.Units.Change(unit.iid)!.concept_cards),
        .. call.Player.Decks.All.Where(deck => deck.unit_ow.Any(loadout => Holds(loadout.concept_cards, ids))).ToList()
            .SelectMany(deck => call.Player.Decks.Add(deck).unit_ow).Select(static loadout => loadout.concept_cards ?? []),
    ];

    private static Json_ConceptCardMix Changed(Call call, JSON_ConceptCard card)
    {
        foreach (var slots in Wardrobes(call, card.iid))
            for (int i = 0; i < slots.Length; i++)
                if (slots[i]?.iid == card.iid) slots[i] = Copy(card, slots[i].leaderskill);
        return new() { concept_card = card };
    }

    private sealed record Dressing(long unit_iid, long[]? concept_iids, string? ptype);

    private sealed record MainCards(MainCard?[]? set_list);

    private sealed record MainCard(long unit_iid, long concept_iid);

    private sealed record Sale(long[]? sell_ids);
}
