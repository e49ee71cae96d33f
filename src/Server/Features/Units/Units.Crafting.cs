using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Making equipment from materials.
internal static partial class Units
{
    private const int SoulType = 3;

    [Answers("item/gousei")]
    public static object Make(Call call) => Make(call, deep: false);

    /// <summary>Also makes the parts that are missing.</summary>
    [Answers("item/gouseiall")]
    public static object MakeWithParts(Call call) => Make(call, deep: true);

    private static Json_PlayerDataAll Make(Call call, bool deep)
    {
        var item = Call.Need(Tables.World.Find<JSON_ItemParam>(call.Text("iname")), EErrCode.IllegalParam);
        new Workbench(call, UsesCommon(call), EErrCode.GouseiMaterialShort, EErrCode.GouseiCostShort).Make(item, 1, deep);
        call.GrantItem(item.iname, 1);
        return Answer(call);
    }

    private static bool UsesCommon(Call call) => call.Has("is_cmn") && call.Number("is_cmn") == 1;

    private static RecipeParam? Recipe(string? iname) =>
        new RecipeParam() is var recipe && recipe.Deserialize(Tables.World.Find<JSON_RecipeParam>(iname)) ? recipe : null;

    /// <summary>Pays for things with what is in the bag, else with what they are made of, else with common pieces if those are allowed.</summary>
    private sealed class Workbench(Call call, bool common, EErrCode noMaterial, EErrCode noGold)
    {
        /// <param name="soul">For a job that is still to be learnt, whose pieces have substitutes of their own.</param>
        public void Take(JSON_ItemParam item, bool soul)
        {
            if (FromBag(item, 1) == 0) return;
            if (common && soul && item.cmn_type == SoulType) call.SpendItem(Rules.soul_rare?.ElementAtOrDefault(item.rare) ?? "", 1, noMaterial);
            else Make(item, 1, deep: true);
        }

        public void Make(JSON_ItemParam item, int count, bool deep)
        {
            var recipe = Call.Need(Recipe(item.recipe), noMaterial);
            call.SpendGold(Times(recipe.cost, count), noGold);
            foreach (var (i, line) in (recipe.items ?? []).Index())
            {
                var part = Call.Need(Tables.World.Find<JSON_ItemParam>(line.iname), noMaterial);
                int missing = FromBag(part, Times(line.num, count));
                if (missing == 0) continue;
                if (common && i == 0 && Rules.equip_cmn?.ElementAtOrDefault(part.cmn_type - 1) is { } substitute)
                {
                    call.SpendItem(substitute, missing, noMaterial);
                    continue;
                }
                Call.Check(deep, noMaterial);
                Make(part, missing, deep);
            }
        }

        /// <returns>How many the bag lacked.</returns>
        private int FromBag(JSON_ItemParam item, int count)
        {
            int taken = Math.Min(count, call.Player.Items.Find(item.iname)?.num ?? 0);
            if (taken > 0) call.SpendItem(item.iname, taken, noMaterial);
            return count - taken;
        }
    }
}
