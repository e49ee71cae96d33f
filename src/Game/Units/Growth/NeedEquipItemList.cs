namespace VIDA;

/// <summary>
/// What is missing for equipment that the player wants to make. Items of a common type can be replaced by the substitute of that
/// type; the list sums up the pieces that each substitute would have to cover.
/// </summary>
public partial class NeedEquipItemList
{
    /// <summary>By common type.</summary>
    public Dictionary<byte, NeedEquipItemDictionary> CommonNeedNum = [];

    /// <summary>The node of the short materials at which the check stands.</summary>
    public RecipeTree? RecipeTree = new(null);

    /// <summary>Something is missing that nothing can replace.</summary>
    public bool IsNotEnough;

    private ItemParam? mLastAddParam;

    /// <param name="is_common">The substitute can cover it; then all above it counts as such too.</param>
    public void SetRecipeTree(RecipeTree recipe, bool is_common)
    {
        if (RecipeTree == null) return;
        RecipeTree.SetChild(recipe);
        if (is_common) recipe.SetIsCommon();
        RecipeTree = recipe;
    }

    public void UpRecipeTree() => RecipeTree = RecipeTree?.Parent ?? RecipeTree;

    public List<RecipeTree>? GetCurrentRecipeTreeChildren()
    {
        while (RecipeTree?.Parent != null) RecipeTree = RecipeTree.Parent;
        return RecipeTree?.Children;
    }

    public void Add(ItemParam param, int piece, bool is_soul = false)
    {
        if (!CommonNeedNum.TryGetValue(param.cmn_type, out var shortages))
            CommonNeedNum[param.cmn_type] = shortages = new NeedEquipItemDictionary(param, is_soul);
        shortages.Add(param, piece);
        mLastAddParam = param;
    }

    /// <summary>Takes the last addition back.</summary>
    public void Remove()
    {
        if (mLastAddParam == null || !CommonNeedNum.TryGetValue(mLastAddParam.cmn_type, out var shortages)) return;
        RecipeTree?.RemoveLastAt();
        shortages.Remove(mLastAddParam);
    }

    /// <summary>Whether the substitutes cover everything that is short.</summary>
    public bool IsEnoughCommon() => !IsNotEnough && CommonNeedNum.Count > 0 && CommonNeedNum.Values.All(shortages => shortages.IsEnough);

    public string GetCommonItemListString() => string.Join(",", CommonNeedNum.Values.Select(shortages => LocalizedText.Get(
        "sys.COMMON_EQUIP_CHECK_ITEM", shortages.CommonItemParam?.name, shortages.NeedPicec, shortages.CommonEquipItemNum))) + "\n";
}
