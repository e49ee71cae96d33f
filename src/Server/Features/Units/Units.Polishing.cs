/*
 * Turns materials and gold into exp on worn equipment. Polish treats one slot with the materials a
 * request names, while PolishAll goes through a job's worn pieces and picks from the player's
 * stock. Both wrap a piece in a Shine, which works out rank and remaining room from its exp and
 * the rules of its rarity. Shine.Apply takes the payment and writes the exp straight into the
 * wrapped record, so no separate save step follows here.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Making worn equipment better with materials.
internal static partial class Units
{
    [Answers("unit/job/equip/enforce")]
    public static object Polish(Call call)
    {
        CheckLevel(call, UnlockTargets.EnhanceEquip, EErrCode.EnforcePlayerLvShort);
        var (_, job) = JobById(call, call.Number("iid"), EErrCode.NoJobEnforceEquip);
        long slot = call.Number("id_equip");
        // The range test must stay first, as it guards the index into equips.
        Call.Check(slot is >= 0 and < Slots && IsWorn(job.equips[slot]), EErrCode.NoEquipEnforce);
        var shine = new Shine(job.equips[slot]);
        Call.Check(shine.Room > 0, EErrCode.ForceMax);
        (JSON_ItemParam Item, int Num)[] materials = [.. Materials(call, EErrCode.MaterialShort)];
        Call.Check(materials.Length > 0 && materials.All(static material => Polishes(material.Item)), EErrCode.MaterialShort);
        shine.Apply(call, materials, [.. materials.Select(static material => material.Item)]);
        return Answer(call);
    }

    /// <summary>Every worn piece in turn, as far as the polish lasts.</summary>
    [Answers("unit/job/equip/bulk_enforce_max")]
    public static object PolishAll(Call call)
    {
        CheckLevel(call, UnlockTargets.EnhanceEquip, EErrCode.EnforcePlayerLvShort);
        var (_, job) = JobById(call, call.Number("iid"), EErrCode.NoJobEnforceEquip);
        // Full pieces are dropped up front, so the request fails only if no worn piece has room.
        Shine[] dull = [.. job.equips.Where(IsWorn).Select(static equip => new Shine(equip)).Where(static shine => shine.Room > 0)];
        Call.Check(dull.Length > 0, EErrCode.ForceMax);
        // Strongest first, and limited to what is in stock at the start.
        JSON_ItemParam[] polish =
            [.. Master.Item.Where(item => item.type == (int)EItemType.ExpUpEquip && Polishes(item) && Stock(item) > 0).OrderByDescending(static item => item.enpt)];
        Call.Check(polish.Length > 0, EErrCode.MaterialShort);
        foreach (var shine in dull)
        {
            // Stock is read again for each piece, because the Apply before it has used some up. A
            // material that has run out is then offered with a count of 0.
            int[] counts = EquipPolish.Fill(shine.Room, [.. polish.Select(item => (item.enpt, Stock(item)))]);
            shine.Apply(call, [.. polish.Zip(counts)], polish);
        }
        return new ReqAllEquipExpAdd.Response { player = call.Player.Data.Now };

        int Stock(JSON_ItemParam item) => call.Player.Items.Find(item.iname)?.num ?? 0;
    }

    /// <summary>
    /// Needs a positive enpt, no valuables mark, and a type that the item check accepts.
    /// </summary>
    private static bool Polishes(JSON_ItemParam item) =>
        item is { enpt: > 0, is_valuables: 0 } && new ItemParam { type = (EItemType)item.type }.CheckEquipEnhanceMaterial();

    /// <summary>How far a worn piece is polished.</summary>
    private sealed class Shine
    {
        private readonly Json_Equip equip;
        private readonly RarityEquipEnhanceParam rules;

        /// <summary>
        /// The rules follow the rarity of the item; one that isn't in the table is treated as
        /// rarity 0.
        /// </summary>
        public Shine(Json_Equip equip)
        {
            var rarity = new RarityParam();
            rarity.Deserialize(Master.Rarity[Tables.World.Find<JSON_ItemParam>(equip.iname)?.rare ?? 0]);
            (this.equip, rules) = (equip, rarity.EquipEnhanceParam ?? new());
        }

        /// <summary>
        /// Points still missing to the highest rank. Computed on each read, so it shrinks as soon
        /// as exp grows.
        /// </summary>
        public int Room => Needed(rules.rankcap) - equip.exp;

        public IEnumerable<ReturnItem> Returned =>
            (rules.GetRankParam(Rank)?.return_item ?? []).Where(static item => !string.IsNullOrEmpty(item.iname) && item.num > 0);

        /// <summary>
        /// Counts the ranks whose total is reached, but gives at least 1. With steps of 0, 100 and
        /// 200 the totals are 0, 100 and 300, so 150 exp is rank 2.
        /// </summary>
        private int Rank => Math.Max(1, Enumerable.Range(1, rules.rankcap).Count(rank => Needed(rank) <= equip.exp));

        /// <param name="offered">The materials among which the price of what is left over is looked for.</param>
        public void Apply(Call call, (JSON_ItemParam Item, int Num)[] materials, JSON_ItemParam[] offered)
        {
            foreach (var (item, num) in materials) call.SpendItem(item.iname, num, EErrCode.MaterialShort);
            int points = materials.Sum(static material => material.Item.enpt * material.Num);
            int cost = materials.Sum(material => EquipPolish.Price(material.Item.encost, rules.cost_scale) * material.Num);
            // With room for 100 and materials worth 130, the cost is adjusted for the 30 points
            // left over. This needs Room as it was before exp changes.
            if (points > Room) cost += EquipPolish.GetJustCost(rules.cost_scale, [.. offered.Select(static item => (item.encost, item.enpt))], points - Room);
            // The adjustment can't push the charge below zero.
            call.SpendGold(Math.Max(cost, 0), EErrCode.MaterialShort);
            // Points beyond the room are not stored.
            equip.exp += Math.Min(points, Room);
        }

        /// <summary>
        /// Total from the first step up to this rank: steps of 10, 20 and 30 make 60 for rank 3. A
        /// step without rules adds nothing.
        /// </summary>
        private int Needed(int rank) => Enumerable.Range(1, rank).Sum(step => rules.GetRankParam(step)?.need_point ?? 0);
    }
}
