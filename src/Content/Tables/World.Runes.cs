/*
 * Builds the runes, their set bonuses, the ranges of their rolls and the price of working on them.
 * AddRunes goes from the sets to the rolls, then to one rune and one item for each place, and last
 * to the costs. The records find one another by names made of a prefix and the set's Id, so a
 * prefix changed in one method must be changed in the others. Master.Rarity has to be loaded
 * before, because the costs are made once for each rarity.
 */
namespace Content.Tables;

// Runes: one for each place of each set, and the rules of their rarities.
public sealed partial class World
{
    /// <summary>
    /// There may be no more places than there are numerals below, which are looked up by place.
    /// </summary>
    private const int RunePlaces = 6, RuneEnhancements = 15, RuneEvolutions = 4;
    private const string ByCoin = "RC_COIN";

    private static readonly string[] Numerals = ["I", "II", "III", "IV", "V", "VI"];

    private void AddRunes()
    {
        var sets = Sheet.Read("RuneSets").Rows;
        Master.RuneSetEff = [.. sets.Select(RuneSet)];
        Master.RuneLotteryBaseState = [.. sets.Select(row => Roll<JSON_RuneLotteryBaseState>("RB", row))];

        // Each entry is all that the levels so far add. The last level doubles the best roll.
        if (sets.Zip(Master.RuneLotteryBaseState).FirstOrDefault(static set => set.Second.lottery[0].max < RuneEnhancements).First is { } weak)
            throw weak.Wrong("has strengthenings that give nothing");
        // Shares the best roll out over fifteen levels, rounded up. A best roll of 20 gives 2, 3,
        // 4 and so on, and exactly 20 at level 15. The check above wants at least 15, because with
        // less two neighbouring levels could have the same total.
        foreach (var roll in Master.RuneLotteryBaseState)
            roll.enh_param = [.. Enumerable.Range(1, RuneEnhancements).Select(level => (level * roll.lottery[0].max + RuneEnhancements - 1) / RuneEnhancements)];
        Master.RuneLotteryEvoState = [.. sets.Select(row => Roll<JSON_RuneLotteryEvoState>("RE", row))];
        // One pack holds the evolution states of all sets, and each rune names it, so a rune can
        // evolve into a bonus of another set.
        Master.RuneLotteryEvoStatePack =
        [
            new JSON_RuneLotteryEvoStatePack
            {
                iname = "RP_ALL",
                lottery_state = [.. Master.RuneLotteryEvoState.Select(static roll => new JSON_RuneLotteryStatePack { base_state = roll.iname })],
            },
        ];
        Master.Rune = [.. sets.SelectMany(RunesOf)];
        AddRuneCosts();
    }

    /// <summary>
    /// Registers the item as a side effect while the runes are being listed. It must therefore be
    /// walked through just once, as AddRunes does when it fills Master.Rune.
    /// </summary>
    private IEnumerable<JSON_RuneParam> RunesOf(Sheet.Row set)
    {
        for (int place = 1; place <= RunePlaces; place++)
        {
            string id = $"{Id(set["name"])}_{place}";
            Item("IT_RUNE_" + id, $"{set["name"]} {Numerals[place - 1]}", $"For place {Numerals[place - 1]}. {set["about"]}", EItemType.Rune, EItemTabType.Other, set.Int("rarity"));
            yield return new JSON_RuneParam
            {
                iname = "RN_" + id,
                item_iname = "IT_RUNE_" + id,
                slot = place,
                seteff_type = set.Int("set"),
                base_state = "RB_" + Id(set["name"]),
                evo_state = "RP_ALL",
            };
        }
    }

    private JSON_RuneSetEff RuneSet(Sheet.Row row)
    {
        string name = Id(row["name"]);
        texts[typeof(RuneSetEff).GenerateLocalizedID(name, "NAME")] = row["name"];
        // A bonus is written as a status, a plus and a whole number; the status must be a key of
        // Statuses.
        string[] bonus = row["bonus"].Split('+');
        return new JSON_RuneSetEff
        {
            seteff_type = row.Int("set"),
            name = name,
            icon_index = row.Int("set") - 1,
            cost = row.Int("needs"),
            state = [new JSON_RuneSetEffState { type = (int)Statuses[bonus[0]], calc = (int)SkillParamCalcTypes.Scale, vone = int.Parse(bonus[1]) }],
        };
    }

    private static T Roll<T>(string kind, Sheet.Row row) where T : JSON_RuneLotteryState, new()
    {
        // A range such as 10-25 becomes min 10 and max 25. The dash parts the numbers, so neither
        // can be negative, and a single number is not enough.
        int[] range = Array.ConvertAll(row["per"].Split('-'), int.Parse);
        return new T
        {
            iname = $"{kind}_{Id(row["name"])}",
            type = (int)Statuses[row["first"]],
            calc = (int)SkillParamCalcTypes.Add,
            lottery = [new JSON_RuneLottery { min = range[0], max = range[1] }],
        };
    }

    private void AddRuneCosts()
    {
        // The coin price comes first because the resets below name it, though Costs never makes
        // it. Costs adds the others to this same list.
        var costs = new List<JSON_RuneCost> { new() { iname = ByCoin, use_item = "", use_coin = 20 } };
        Item("IT_RUNE_DUST", "Rune Dust", "Strengthens runes. Sneeze carefully.", EItemType.Material, EItemTabType.Material, 1, static item => item.sell = 10);
        // The list is built at once, which runs Costs and fills the price list before it is copied
        // into Master.RuneCost. The chance to strengthen falls by 5 a level, from 100 to 30 at the
        // fifteenth.
        Master.RuneMaterial = [.. Enumerable.Range(0, Master.Rarity.Length).Select(rarity => new JSON_RuneMaterial
        {
            rarity = rarity,
            enh_cost = Costs("ENHANCE", RuneEnhancements, 2, 500),
            evo_cost = Costs("EVOLVE", RuneEvolutions, 10, 5000),
            reset_base_param_costs = [.. Costs("RESET", 1, 20, 10000), ByCoin],
            reset_evo_status_costs = [.. Costs("REROLL", 1, 20, 10000), ByCoin],
            param_enh_evo_costs = [.. Costs("RAISE", 1, 30, 15000), ByCoin],
            disassembly_zeny = 100 * (rarity + 1),
            disassembly = [new JSON_RuneDisassembly
            {
                // With rarity 2 this gives 6, 12 or 24 dust.
                success_item = "IT_RUNE_DUST", success_num = 2 * (rarity + 1),
                great_item = "IT_RUNE_DUST", great_num = 4 * (rarity + 1),
                super_item = "IT_RUNE_DUST", super_num = 8 * (rarity + 1),
            }],
            enhance_probability = [.. Enumerable.Range(0, RuneEnhancements).Select(static done => Math.Max(100 - done * 5, 30))],
            magnification = [100, 110, 120, 130],
        })];
        Master.RuneCost = [.. costs];

        // Gives back the names of the prices, one for each step, and notes each price the first
        // time it is asked for. Later rarities find the names there already, so all of them pay
        // the same. Step 15 of ENHANCE costs 30 dust and 7500 gold.
        string[] Costs(string what, int steps, int dust, int gold) => [.. Enumerable.Range(1, steps).Select(step =>
        {
            string iname = $"RC_{what}_{step}";
            if (!costs.Exists(cost => cost.iname == iname))
                costs.Add(new JSON_RuneCost { iname = iname, use_item = "IT_RUNE_DUST", use_item_num = dust * step, use_gold = gold * step });
            return iname;
        })];
    }
}
