/*
 * Answers requests that awaken a unit, raise its rarity or add a new one to the crew. Each handler
 * tests the limits first, then spends shards, items or gold, and changes or grants the unit last.
 * The limits for level and awakening are looked up by the unit's current rarity, so Evolve changes
 * which ones apply to later requests.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// What raises a unit's limits: awakening with shards, and another star.
internal static partial class Units
{
    /// <summary>The shards must pay the levels exactly, so that none is lost.</summary>
    [Answers("unit/plus/add2")]
    public static object Awaken(Call call)
    {
        CheckLevel(call, UnlockTargets.UnitAwaking, EErrCode.PlusPlayerLvShort);
        var request = call.Read<Awakening>();
        var unit = Call.Need(call.Player.Units.Change(request.iid), EErrCode.IllegalParam);
        // target_plus is the level to reach, not the number of levels. This also keeps the range
        // in the next line in order.
        Call.Check(request.target_plus > unit.plus && request.target_plus <= Master.Rarity[unit.rare].awakecap, EErrCode.PlusMaterialShot);
        // Going from 2 to 5 sums entries 2, 3 and 4 of the table. The cast makes the left side a
        // long, so that large counts can't wrap round.
        Call.Check((long)request.unit + request.element + request.common == Master.AwakePieceTbl[unit.plus..request.target_plus].Sum(), EErrCode.PlusMaterialShot);
        // A unit with a nonzero rental takes only its own shards, neither elemental nor common
        // ones.
        Call.Check(unit.rental == 0 || request is { element: 0, common: 0 }, EErrCode.PlusMaterialShot);
        var about = About(unit);
        // Kinds with a count of 0 are skipped, so an element for which ShardOf has no name matters
        // only if such shards are offered.
        foreach (var (shard, num) in new[] { (about.piece, request.unit), (ShardOf((EElement)about.elem), request.element), (Rules.cmn_pi_all, request.common) })
            if (num != 0) call.SpendItem(shard, num, EErrCode.PlusMaterialShot);
        // Needs the old plus for the number of levels gained, so it comes before the assignment.
        Guests.Please(unit, static visit => visit.ptup_awake, request.target_plus - unit.plus);
        unit.plus = request.target_plus;
        return Answer(call);
    }

    [Answers("unit/rare/add")]
    public static object Evolve(Call call)
    {
        CheckLevel(call, UnlockTargets.UnitEvolution, EErrCode.RarePlayerLvShort);
        var unit = Call.Need(call.Player.Units.Change(call.Number("iid")), EErrCode.IllegalParam);
        var about = About(unit);
        // The unit must have reached the level cap of its present rarity and still be below its
        // own highest one.
        Call.Check(unit.rare < about.raremax && unit.lv >= Master.Rarity[unit.rare].unitcap, EErrCode.RareMaterialShort);
        // Indexed by the present rarity: 0 uses recipe1 and 4 uses recipe5. From 5 on the lookup
        // gives null.
        string[] recipes = [about.recipe1, about.recipe2, about.recipe3, about.recipe4, about.recipe5];
        var recipe = Call.Need(Recipe(recipes.ElementAtOrDefault(unit.rare)), EErrCode.RareMaterialShort);
        call.SpendGold(recipe.cost, EErrCode.RareMaterialShort);
        foreach (var line in recipe.items ?? []) call.SpendItem(line.iname, line.num, EErrCode.RareMaterialShort);
        // Raised only after payment, since the recipe belongs to the old rarity.
        unit.rare++;
        Guests.Please(unit, static visit => visit.ptup_evol);
        return Answer(call);
    }

    /// <summary>Somebody joins the crew for their shards.</summary>
    [Answers("unit/add")]
    public static object Unlock(Call call)
    {
        var about = Call.Need(Tables.World.Find<JSON_UnitParam>(call.Text("iname")), EErrCode.UnitAddCantUnlock);
        // Units with a nonzero notsmn can't be obtained this way.
        Call.Check(about.notsmn == 0, EErrCode.UnitAddCantUnlock);
        Call.Check(!call.Player.Owns(about.iname), EErrCode.UnitAddExist);
        // The number of shards depends on the rarity the unit starts with.
        call.SpendItem(about.piece ?? "", Master.Rarity[about.rare].piece, EErrCode.UnitAddCostShort);
        call.GrantUnit(about.iname);
        return Answer(call);
    }

    /// <summary>
    /// Gives the item that stands in for a unit's own shards within one element, or an empty name
    /// for any other value.
    /// </summary>
    public static string ShardOf(EElement element) => element switch
    {
        EElement.Fire => Rules.cmn_pi_fire,
        EElement.Water => Rules.cmn_pi_water,
        EElement.Wind => Rules.cmn_pi_wind,
        EElement.Thunder => Rules.cmn_pi_thunder,
        EElement.Shine => Rules.cmn_pi_shine,
        EElement.Dark => Rules.cmn_pi_dark,
        _ => "",
    };

    /// <summary>
    /// The three counts say how the price is split between the unit's own, elemental and common
    /// shards; Awaken requires their sum to match it.
    /// </summary>
    private sealed record Awakening(long iid, int target_plus, int unit, int element, int common);
}
