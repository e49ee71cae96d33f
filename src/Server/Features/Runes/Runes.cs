using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The rune box, and who wears what. A unit's record carries its runes whole, since other players see units without the box.</summary>
internal static partial class Runes
{
    private static JSON_MasterParam Master => Tables.World.Master;
    private static JSON_FixParam Rules => Master.Fix[0];

    public static JSON_RuneParam? KindOf(string item) => Array.Find(Master.Rune, kind => kind.item_iname == item);

    /// <summary>What somebody gets who is given this rune.</summary>
    public static string ItemOf(Json_RuneData rune) => About(rune).item_iname;

    public static int Capacity(PlayerState player) => Math.Min(Rules.rune_storage_init + player.RuneBox.Now.Expansions * Rules.rune_storage_expansion, Rules.rune_storage_max);

    /// <summary>Worn runes take no room.</summary>
    public static int Used(PlayerState player) => player.Runes.All.Count(static rune => rune.unit_id == 0);

    /// <summary>For which of a unit's places there is a rune that nobody wears, as bits.</summary>
    public static int PlacesServed(PlayerState player) => player.Runes.All.Where(static rune => rune.unit_id == 0).Aggregate(0, static (places, rune) => places | 1 << (rune.slot - 1));

    /// <summary>Nobody joins others while there is no room for what they would find.</summary>
    public static void CheckRoom(Call call) => Call.Check(Used(call.Player) <= Capacity(call.Player), EErrCode.Rune_IsRuneStorageFull);

    /// <summary>Nothing that was won is lost: the box may run over.</summary>
    public static Json_RuneData Grant(Call call, JSON_RuneParam kind) => call.Player.Runes.Add(new Json_RuneData
    {
        iid = call.Player.NextId(),
        iname = kind.iname,
        slot = kind.slot,
        state = new Json_RuneStateData { basic = Roll(BaseLottery(kind), 0), evo = [] },
    });

    [Answers("unit/rune")]
    public static object List(Call call) => new ReqGetRune.Response { runes = [.. call.Player.Runes.All], rune_enforce_gauge = [.. call.Player.RuneGauges.All] };

    [Answers("unit/rune/set")]
    public static object Wear(Call call)
    {
        var wish = call.Read<ReqRuneEquip.RequestParam>();
        var unit = Call.Need(call.Player.Units.Find(wish.unit_id), EErrCode.Rune_CanNotEquip);
        Call.Check(unit.rental == 0, EErrCode.Rune_CanNotEquip);
        var runes = Outfit(call, wish.rune_ids);
        long[] touched = [unit.iid, .. runes.Select(static rune => (long)rune.unit_id)];
        foreach (var worn in unit.runes ?? []) Change(call, worn.iid).unit_id = 0;
        foreach (var rune in runes) Change(call, rune.iid).unit_id = (int)unit.iid;
        foreach (long id in touched) Dress(call, id);
        return new ReqRuneEquip.Response();
    }

    [Answers("unit/rune/set_deck")]
    public static object WearInDeck(Call call)
    {
        var wish = call.Read<ReqRuneEquip_OverWrite.RequestParam>();
        Outfit(call, wish.rune_iids);
        Loadouts.Change(call, wish.ptype, wish.unit_iid, Loadouts.Part.Runes, EErrCode.NotPartyUnit, loadout => loadout.runes = wish.rune_iids);
        return new ReqRuneEquip_OverWrite.Response();
    }

    [Answers("unit/rune/favorite")]
    public static object Favourite(Call call)
    {
        var rune = Change(call);
        rune.favorite = call.Number("favorite") == 0 ? 0 : 1;
        Dress(call, rune.unit_id);
        return new ReqRuneFavorite.Response { rune = rune };
    }

    [Answers("unit/rune/storage/add")]
    public static object Expand(Call call)
    {
        Call.Check(Capacity(call.Player) < Rules.rune_storage_max, EErrCode.Rune_IsUpperLimitForStorage);
        call.SpendCoin(Rules.rune_storage_coin_cost, EErrCode.Rune_NotEnoughCoin);
        call.Player.RuneBox.Change().Expansions++;
        return new ReqRuneStorageAdd.Response();
    }

    [Answers("unit/rune/disassemble")]
    public static object Disassemble(Call call)
    {
        long[] ids = Call.Need(call.Read<ReqRuneDisassembly.RequestParam>().rune_ids, EErrCode.IllegalParam);
        string grade = Call.Draw([(Name: "success", Weight: 85), (Name: "great", Weight: 12), (Name: "super", Weight: 3)], static one => one.Weight).Name;
        var inDecks = call.Player.Decks.All.SelectMany(static deck => deck.unit_ow).SelectMany(static loadout => loadout?.runes ?? []).ToHashSet();
        var gains = new Dictionary<string, int>();
        foreach (long id in ids)
        {
            var rune = Change(call, id);
            Call.Check(rune.unit_id == 0 && !inDecks.Contains(id), EErrCode.Rune_IncludesEquippedRunes);
            Call.Check(rune.favorite == 0, EErrCode.Rune_IsFavorite);
            var rules = RulesOf(rune);
            call.SpendGold(rules.disassembly_zeny, EErrCode.Rune_NotEnoughCurrency);
            foreach (var part in rules.disassembly)
            {
                var (item, num) = grade switch { "great" => (part.great_item, part.great_num), "super" => (part.super_item, part.super_num), _ => (part.success_item, part.success_num) };
                gains[item] = gains.GetValueOrDefault(item) + (rune.evo == 0 ? num : num * rules.magnification[rune.evo - 1] / 100);
            }
            Gallery.Remember(call, ItemOf(rune));
            call.Player.Runes.Remove(id);
        }
        foreach (var (item, num) in gains) call.GrantItem(item, num);
        return new ReqRuneDisassembly.Response
        {
            rune_ids = ids,
            result = grade,
            rewards = [.. gains.Select(static gain => new ReqRuneDisassembly.Response.Rewards { iname = gain.Key, num = gain.Value })],
        };
    }

    [When(Moment.Seasoned)]
    public static void FillBox(Call call)
    {
        foreach (var kind in Master.Rune.Where(static kind => kind.seteff_type == 1 || kind.slot <= 2)) Grant(call, kind);
        call.GrantItem(Master.RuneMaterial[0].disassembly[0].success_item, 400);
    }

    private static JSON_RuneParam About(Json_RuneData rune) => Master.Rune.First(kind => kind.iname == rune.iname);

    private static JSON_RuneMaterial RulesOf(Json_RuneData rune) =>
        Master.RuneMaterial.First(rules => rules.rarity == Tables.World.Find<JSON_ItemParam>(About(rune).item_iname)!.rare);

    private static Json_RuneData Change(Call call, long? id = null) => Call.Need(call.Player.Runes.Change(id ?? call.Number("rune_id")), EErrCode.Rune_NotHaveRune);

    public static List<Json_RuneData> Outfit(Call call, long[]? ids)
    {
        Call.Check(ids?.Length == RuneSlotIndex.MaxCount, EErrCode.IllegalParam);
        var worn = ids!.Index().Where(static slot => slot.Item != 0).ToList();
        Call.Check(worn.DistinctBy(static slot => slot.Item).Count() == worn.Count, EErrCode.Rune_CanNotSetSameRune);
        return worn.ConvertAll(slot =>
        {
            var rune = Call.Need(call.Player.Runes.Find(slot.Item), EErrCode.Rune_NotHaveRune);
            Call.Check(rune.slot == slot.Index + 1, EErrCode.Rune_CanNotEquipToSlot);
            return rune;
        });
    }

    private static void Dress(Call call, long unit) => call.Player.Units.Change(unit)?.runes = [.. call.Player.Runes.All.Where(rune => rune.unit_id == unit)];
}
