/*
 * Checks what stands between a unit and the next step of a door. A closed door is judged by its
 * conditions, through TobiraConditionsCheck and UnitResults; an open one by the recipe of its
 * present level, through TobiraRecipeCheck. Both return result objects that a screen can list, and
 * the IsClearAll methods reduce these to one answer, which CanGoOn uses. CostOf goes another way
 * and sums the recipes of several levels without asking what the player has.
 */
namespace VIDA;

// What opening a door still takes, in the order in which screens list it.
public static partial class TobiraUtility
{
    public static List<ConditionsResult> TobiraConditionsCheck(UnitData unitData, TobiraConditionParam[]? condParams)
    {
        var results = new List<ConditionsResult>();
        foreach (var condition in condParams ?? [])
        {
            // A quest that is not found, or a unit condition that was never attached, adds no
            // result and so holds nothing back.
            if (condition.CondType == TobiraConditionParam.ConditionType.Quest && GameManager.Instance.FindQuest(condition.CondIname) is { } quest)
                results.Add(new ConditionsResult_QuestClear(quest));
            else if (condition.CondType == TobiraConditionParam.ConditionType.Unit && condition.CondUnit is { } wanted)
                results.AddRange(UnitResults(unitData, wanted));
        }
        // The list is never empty: when nothing was asked, one result says so.
        if (results.Count == 0) results.Add(new ConditionsResult_TobiraNoConditions());
        return results;
    }

    public static List<ConditionsResult> TobiraRecipeCheck(UnitData unitData, TobiraParam.Category category, int targetLevel)
    {
        var results = new List<ConditionsResult>();
        var unit = unitData.UnitParam;
        // Without a recipe the list is empty, and All over an empty list is true in
        // IsClearAllToboraRecipe. CanGoOn tests IsMaxLv before it comes to that.
        if (Master.GetTobiraRecipe(unit.iname, category, targetLevel) is not { } recipe) return results;
        if (recipe.Cost > 0) results.Add(new ConditionsResult_HasGold(recipe.Cost));
        if (recipe.UnitPieceNum > 0)
        {
            // One result carries both shard ids and a single amount, instead of one result for
            // each.
            results.Add(new ConditionsResult_HasItem(
                string.IsNullOrEmpty(unit.subPiece) ? [unit.piece] : [unit.piece, unit.subPiece], recipe.UnitPieceNum));
        }
        if (recipe.ElementNum > 0)
            Add(unitData.GetElementPieceParam()?.iname, recipe.ElementNum, "対応する属性欠片が見つかりませんでした。");
        if (recipe.UnlockElementNum > 0)
            Add(unitData.GetUnlockTobiraElementID(), recipe.UnlockElementNum, "属性に対応する扉用素材が見つかりませんでした。");
        if (recipe.UnlockBirthNum > 0)
            Add(unitData.GetUnlockTobiraBirthID(), recipe.UnlockBirthNum, "出自に対応する扉用素材が見つかりませんでした。");
        foreach (var material in recipe.Materials.Where(material => !string.IsNullOrEmpty(material.Iname)))
            Add(material.Iname, material.Num, "アイテムが見つかりませんでした。");
        return results;

        // An item that the master data lacks is logged and left out, so the rest of the recipe is
        // still listed.
        void Add(string? iname, int num, string missing)
        {
            if (Master.GetItemParam(iname, false) != null) results.Add(new ConditionsResult_HasItem(iname!, num));
            else DebugUtility.LogWarning(missing);
        }
    }

    /// <summary>
    /// A door for which the master data has no conditions counts as clear.
    /// </summary>
    public static bool IsClearAllToboraConditions(UnitData unitData, TobiraParam.Category category) =>
        Master.GetTobiraConditionsForUnit(unitData.UnitParam.iname, category) is not { } conditions
        || TobiraConditionsCheck(unitData, conditions).All(result => result.isClear);

    public static bool IsClearAllToboraRecipe(UnitData unitData, TobiraParam.Category category, int level) =>
        TobiraRecipeCheck(unitData, category, level).All(result => result.isClear);

    /// <summary>Whether the next step of a door could be taken right now.</summary>
    public static bool CanGoOn(UnitData unitData, TobiraParam.Category category) => unitData.GetTobiraData(category) is { IsUnlocked: true } door
        ? !door.IsMaxLv && IsClearAllToboraRecipe(unitData, category, door.Lv)
        : IsClearAllToboraConditions(unitData, category);

    /// <summary>All that the steps between two levels of a door take, each thing once.</summary>
    public static (int Gold, List<(ItemParam Item, int Num)> Materials) CostOf(UnitData unitData, TobiraParam.Category category, int from, int to)
    {
        // The recipe of a level pays for the step up from it, so going from 1 to 4 reads levels 1,
        // 2 and 3. Range throws if to is below from; levels without a recipe are dropped.
        var recipes = Enumerable.Range(from, to - from).Select(level => Master.GetTobiraRecipe(unitData.UnitParam.iname, category, level)).OfType<TobiraRecipeParam>().ToList();
        var needs = new Dictionary<string, int>();
        foreach (var recipe in recipes)
        {
            Need(unitData.UnitParam.piece, recipe.UnitPieceNum);
            Need(unitData.GetElementPieceParam()?.iname, recipe.ElementNum);
            Need(unitData.GetUnlockTobiraElementID(), recipe.UnlockElementNum);
            Need(unitData.GetUnlockTobiraBirthID(), recipe.UnlockBirthNum);
            foreach (var material in recipe.Materials) Need(material.Iname, material.Num);
        }
        return (recipes.Sum(static recipe => recipe.Cost), [.. needs.Select(static need => (Master.GetItemParam(need.Key)!, need.Value))]);

        void Need(string? item, int num)
        {
            // Sums by item: 10 shards at one level and 15 at the next make a single entry of 25.
            // Amounts of 0 and missing ids leave no entry.
            if (num > 0 && !string.IsNullOrEmpty(item)) needs[item] = needs.GetValueOrDefault(item) + num;
        }
    }

    private static IEnumerable<ConditionsResult> UnitResults(UnitData self, TobiraCondsUnitParam wanted)
    {
        // Null when the player does not own the wanted unit; the results are then made with no
        // owned unit.
        var owned = wanted.HasFlag(TobiraCondsUnitParam.ConditionsDetail.IsSelf)
            ? self
            : GameManager.Instance.Player.FindUnitDataByUnitID(wanted.UnitIname);
        // The master data steps in for a unit not owned, so that the results can still tell which
        // unit is meant.
        var unit = owned?.UnitParam ?? Master.GetUnitParam(wanted.UnitIname);
        // Results come out in the order of these tests, which is not that of the flag bits.
        if (wanted.HasFlag(TobiraCondsUnitParam.ConditionsDetail.IsUnitLv)) yield return new ConditionsResult_UnitLv(owned, unit, wanted.Level);
        if (wanted.HasFlag(TobiraCondsUnitParam.ConditionsDetail.IsTobiraLv))
            yield return new ConditionsResult_TobiraLv(owned, unit, (int)wanted.TobiraCategory, wanted.TobiraLv);
        if (wanted.HasFlag(TobiraCondsUnitParam.ConditionsDetail.IsAwake)) yield return new ConditionsResult_AwakeLv(owned, unit, wanted.AwakeLevel);
        if (wanted.HasFlag(TobiraCondsUnitParam.ConditionsDetail.IsJobLv)) yield return new ConditionsResult_JobLv(owned, unit, wanted.Jobs);
    }
}
