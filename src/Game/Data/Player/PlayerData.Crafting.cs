/*
 * Follows recipes down to their parts to tell whether an item can be made, which equipment slots
 * can be filled and how far a job can rise. StartCrafting empties the two shared sums, SetAside
 * then claims stock in mConsumeMaterials, and mCreateItemCost gathers the gold while
 * CheckEnableCreateItem and CheckIngredient call each other down the tree. Calls with root false,
 * GetEnableCreateEquipItem and CheckEnableCreateEquipItemAll2 don't empty the sums, so their
 * caller must have done so. The sums stand only until the next check and have to be read before
 * it. The checks spend nothing; CreateItem and CreateItemAll do.
 */
namespace VIDA;

// Whether equipment can be made from what the player has. A check sets items aside as it goes, so that two slots never count
// the same one; screens see the table of what was set aside as it stands.
public partial class PlayerData
{
    /// <summary>
    /// Amount claimed per item name. The out parameters hand out this very dictionary, and
    /// StartCrafting clears it in place, so a caller who wants to keep the result over another
    /// check must copy it.
    /// </summary>
    private Dictionary<string, int> mConsumeMaterials = new(16);
    private int mCreateItemCost;

    /// <summary>
    /// The check is run for the cost it leaves behind; its answer is dropped, because the price is
    /// counted even when parts are missing.
    /// </summary>
    public int GetCreateItemCost(ItemParam param)
    {
        CheckEnableCreateItem(param);
        return mCreateItemCost;
    }

    /// <summary>
    /// Pass root as false when the call continues an earlier check, or the claims and costs
    /// gathered so far are wiped.
    /// </summary>
    public bool CheckEnableCreateItem(ItemParam? param, bool root = true, int needNum = 1, NeedEquipItemList? itemList = null)
    {
        bool isIkkatsu = false;
        return CheckEnableCreateItem(param, ref isIkkatsu, root, needNum, itemList);
    }

    public bool CheckEnableCreateItem(
        ItemParam? param, out bool isIkkatsu, out int cost, out Dictionary<string, int> consumes, NeedEquipItemList? itemList = null) =>
        CheckEnableCreateItem(param, 1, out isIkkatsu, out cost, out consumes, itemList);

    public bool CheckEnableCreateItem(
        ItemParam? param, int count, out bool isIkkatsu, out int cost, out Dictionary<string, int> consumes,
        NeedEquipItemList? itemList = null)
    {
        isIkkatsu = false;
        bool result = CheckEnableCreateItem(param, ref isIkkatsu, true, count, itemList);
        cost = mCreateItemCost;
        consumes = mConsumeMaterials;
        return result;
    }

    /// <summary>Walks the whole recipe, even past what is missing: costs and materials of all branches count.</summary>
    public bool CheckEnableCreateItem(ItemParam? param, ref bool isIkkatsu, bool root, int needNum, NeedEquipItemList? itemList)
    {
        // Just the outermost call starts over; the calls for the parts go on with the same sums.
        if (root)
        {
            StartCrafting();
            isIkkatsu = false;
        }
        // This is reached when stock has not covered the item, so without a recipe the answer is
        // no. A common item of cmn_type 3 is still noted in the list, which the slot checks
        // consult afterwards through IsEnoughCommon.
        if (string.IsNullOrEmpty(param?.recipe))
        {
            if (param is { IsCommon: true, cmn_type: 3 }) itemList?.Add(param, 1, true);
            return false;
        }
        if (param.Recipe is not { items: { } ingredients } recipe) return false;

        // The price is added before the parts are looked at, so it counts even if one is missing.
        // Two pieces at 100 add 200.
        mCreateItemCost += needNum * recipe.cost;
        bool enough = true;
        for (int i = 0; i < ingredients.Length; i++)
        {
            // Stock is used first and only the shortfall has to be made. If a recipe asks for 3
            // and two pieces are wanted, 6 are needed; with 4 unclaimed in stock, 2 remain to be
            // made.
            int need = SetAside(ingredients[i].iname, ingredients[i].num * needNum);
            if (need <= 0) continue;
            // An ingredient without a param ends the walk at once, so the sums then lack the
            // branches after it.
            if (Master.GetItemParam(ingredients[i].iname) is not { } ingredient) return false;
            // The &= runs the call even when enough is already false, which is what lets the later
            // branches add their costs and materials. A short-circuiting && would skip them.
            enough &= CheckIngredient(ingredient, need, isFirst: i == 0, itemList);
            if (ingredient.recipe != null) isIkkatsu = true;
        }
        return enough;
    }

    /// <summary>
    /// Works on top of the running sums, so the gold is compared with the price of the slots
    /// accepted before plus this one. A slot that is already equipped gives false, as there is
    /// nothing to fill.
    /// </summary>
    public bool GetEnableCreateEquipItem(UnitData unit, EquipData? equip, NeedEquipItemList? itemList = null)
    {
        if (equip?.ItemParam == null || unit.Lv < equip.ItemParam.equipLv)
        {
            if (itemList != null) itemList.IsNotEnough = true;
            return false;
        }
        if (equip.IsEquiped()) return false;
        // A finished piece in stock is claimed first and costs nothing; only without one is the
        // recipe tried.
        return SetAside(equip.ItemParam.iname, 1) == 0 || (CheckEnableCreateItem(equip.ItemParam, false) && mGold >= mCreateItemCost);
    }

    public void GetEnableCreateEquipItemAll(UnitData? unit, EquipData?[]? equips, bool[]? equipFlags, NeedEquipItemList? itemList = null) =>
        GetEnableCreateEquipItemAll(unit, equips, equipFlags, out _, out _, itemList);

    /// <summary>Which slots can be filled, one after the other. A slot that can't leaves no trace.</summary>
    public void GetEnableCreateEquipItemAll(
        UnitData? unit, EquipData?[]? equips, bool[]? equipFlags, out Dictionary<string, int> consume, out int cost,
        NeedEquipItemList? itemList = null)
    {
        if (unit != null && equips != null && equipFlags != null)
        {
            StartCrafting();
            for (int i = 0; i < equips.Length; i++)
            {
                // The dictionary has to be copied, since SetAside writes into it. With 500 gold
                // and slots costing 300, 300 and 200, the second brings the sum to 600, fails and
                // is rolled back to 300, so the third still passes at 500.
                var (materials, spent) = (new Dictionary<string, int>(mConsumeMaterials), mCreateItemCost);
                equipFlags[i] = GetEnableCreateEquipItem(unit, equips[i], itemList);
                if (!equipFlags[i]) (mConsumeMaterials, mCreateItemCost) = (materials, spent);
            }
        }
        consume = mConsumeMaterials;
        cost = mCreateItemCost;
    }

    /// <summary>Whether all slots can be filled at once. Costs and materials are told even if they can't.</summary>
    public bool CheckEnableCreateEquipItemAll(
        UnitData? unit, EquipData?[]? equips, out Dictionary<string, int> consume, out int cost, NeedEquipItemList? itemList = null)
    {
        bool possible = CheckEnableCreateEquipItemAll(unit, equips, itemList);
        consume = mConsumeMaterials;
        cost = mCreateItemCost;
        return possible;
    }

    /// <summary>
    /// Unlike GetEnableCreateEquipItemAll, one slot that can't be filled ends the check, and slots
    /// already equipped count as filled.
    /// </summary>
    public bool CheckEnableCreateEquipItemAll(UnitData? unit, EquipData?[]? equips, NeedEquipItemList? itemList = null)
    {
        if (unit == null || equips == null) return false;
        StartCrafting();
        foreach (var equip in equips)
        {
            if (equip?.ItemParam is not { } item || unit.Lv < item.equipLv) return NotEnough(itemList);
            // The order matters: a worn piece must claim nothing, and a finished one in stock must
            // be taken before gold and parts are spent on making another.
            if (equip.IsEquiped() || SetAside(item.iname, 1) == 0 || CheckEnableCreateItem(item, false, 1, itemList)) continue;
            // A piece that can't be made may still pass if the list reports enough common items.
            // Without a recipe and with another cmn_type that way is closed, and without a list
            // the answer is no.
            if (item.Recipe == null && item.cmn_type != 3) return NotEnough(itemList);
            if (itemList?.IsEnoughCommon() != true) return false;
        }
        // Gold is compared once, with the price of all slots together.
        return mGold >= mCreateItemCost || NotEnough(itemList);
    }

    /// <summary>The same on top of what earlier checks set aside.</summary>
    public bool CheckEnableCreateEquipItemAll2(UnitData unit, EquipData?[] equips, NeedEquipItemList? itemList = null)
    {
        foreach (var equip in equips)
        {
            if (equip?.ItemParam is not { } item || string.IsNullOrEmpty(item.iname) || unit.Lv < item.equipLv) return false;
            if (equip.IsEquiped() || SetAside(item.iname, 1) == 0 || CheckEnableCreateItem(item, false, 1, itemList)) continue;
            if (itemList == null) return false;
            if (itemList.IsEnoughCommon()) continue;
            itemList.Remove();
            return false;
        }
        return mGold >= mCreateItemCost || NotEnough(itemList);
    }

    /// <summary>How far the unit's job can rise with what is there. Each rank adds to the price of those below.</summary>
    public bool CheckEnable2(
        UnitData unit, EquipData?[] equipsBase, ref Dictionary<string, int>? consume, ref int cost, ref int targetRank,
        ref bool canJobMaster, ref bool canJobMax, NeedEquipItemList? itemList = null)
    {
        // The unit must have a current job; a null one fails at the next line.
        var job = unit.CurrentJob!;
        int cap = job.GetJobRankCap(unit);
        var param = Master.GetJobParam(job.JobID!);
        StartCrafting();
        // The climb ends at the first rank that can't be filled, and the results keep the last one
        // that could. From rank 3 with cap 5, filling rank 3 gives target 4, rank 4 gives 5, and
        // rank 5 stays at 5 and sets canJobMax.
        for (int lv = job.Rank; lv <= cap; lv++)
        {
            // The unit's own rank uses the pieces passed in, some of which may be worn already;
            // higher ranks start from new ones.
            var equips = lv == job.Rank ? equipsBase : EquipsOf(param, lv);
            if (!CheckEnableCreateEquipItemAll2(unit, equips, itemList)) break;
            if (lv == cap)
            {
                canJobMax = true;
                if (cap == JobParam.MAX_JOB_RANK) canJobMaster = true;
            }
            // Copied, because the next rank goes on writing into the shared dictionary even if it
            // then fails.
            consume = new Dictionary<string, int>(mConsumeMaterials);
            cost = mCreateItemCost;
            targetRank = Math.Min(lv + 1, cap);
        }
        // The answer lies in the ref arguments. If the first rank already fails, they keep what
        // the caller put in.
        return true;
    }

    /// <summary>What is short for the pieces of a rank above the unit's own, once those below it are made. Nothing if its level or the gold ends the climb.</summary>
    public Dictionary<ItemParam, int> FindMissingMaterials(UnitData unit, int rank)
    {
        var job = unit.CurrentJob!;
        var param = Master.GetJobParam(job.JobID!);
        var missing = new Dictionary<ItemParam, int>();
        StartCrafting();
        // Both ends are included: from rank 2 to 4 the pieces of 2, 3 and 4 are taken in turn,
        // sharing one set of claims, so lower ranks get the stock first. A rank more than one
        // below the job's own makes Range throw.
        foreach (var equip in Enumerable.Range(job.Rank, rank - job.Rank + 1).SelectMany(lv => lv == job.Rank ? job.Equips : EquipsOf(param, lv)))
        {
            if (equip.ItemParam is not { } item || unit.Lv < item.equipLv) return [];
            if (!equip.IsEquiped()) AddMissing(item, 1, missing);
        }
        // The cost includes recipes whose parts are still missing. An empty result can also mean
        // that nothing is short.
        return mGold >= mCreateItemCost ? missing : [];
    }

    /// <summary>
    /// Looks only at the direct ingredients and leaves the shared sums alone. If 5 are asked for
    /// and 3 are owned, 2 of the common counterpart make it CanCreateCommon, while 1 makes it
    /// NotEnough.
    /// </summary>
    public CreateItemResult CheckCreateItem(ItemParam? item)
    {
        if (item?.Recipe?.items is not { } ingredients) return CreateItemResult.NotEnough;
        var result = CreateItemResult.CanCreate;
        foreach (var ingredient in ingredients)
        {
            int owned = GetItemAmount(ingredient.iname);
            if (owned >= ingredient.num) continue;
            if (Master.GetItemParam(ingredient.iname) is not { IsCommon: true } param ||
                owned + GetItemAmount(Master.GetCommonEquip(param, false)?.iname) < ingredient.num) return CreateItemResult.NotEnough;
            result = CreateItemResult.CanCreateCommon;
        }
        return result;
    }

    public bool CreateItem(ItemParam item)
    {
        // Every condition is tested before the first change, so a refusal leaves gold and stock as
        // they were.
        if (!CheckItemCapacity(item, 1) || item.Recipe is not { } recipe || mGold < recipe.cost || CheckCreateItem(item) == CreateItemResult.NotEnough) return false;
        GainGold(-recipe.cost);
        foreach (var ingredient in recipe.items ?? []) GainItem(ingredient.iname, -ingredient.num);
        GainItem(item.iname, 1);
        return true;
    }

    /// <summary>Makes the parts too.</summary>
    public bool CreateItemAll(ItemParam item)
    {
        // The recipe check must come before the gold test, since it fills the cost and the
        // materials that are spent below.
        if (!CheckItemCapacity(item, 1) || !CheckEnableCreateItem(item) || mGold < mCreateItemCost) return false;
        GainGold(-mCreateItemCost);
        foreach (var (iname, num) in mConsumeMaterials) GainItem(iname, -num);
        GainItem(item.iname, 1);
        return true;
    }

    private bool CheckIngredient(ItemParam ingredient, int need, bool isFirst, NeedEquipItemList? itemList)
    {
        if (itemList == null) return CheckEnableCreateItem(ingredient, false, need);
        bool common = ingredient.IsCommon && isFirst;
        if (common) itemList.Add(ingredient, need);
        else if (!ingredient.IsCommon && string.IsNullOrEmpty(ingredient.recipe)) itemList.IsNotEnough = true;
        // This call and UpRecipeTree enclose the recursion, so each step down the tree is matched
        // by one step back up.
        itemList.SetRecipeTree(new RecipeTree(ingredient), common);
        bool result = CheckEnableCreateItem(ingredient, false, need, itemList);
        itemList.UpRecipeTree();
        return result;
    }

    /// <summary>
    /// Stock is claimed at each level before going deeper, and only items without a recipe end up
    /// in the result. For 2 missing pieces of 3 parts each, 6 parts are needed; with 4 in stock, 2
    /// are noted. Each part must have a param.
    /// </summary>
    private void AddMissing(ItemParam item, int num, Dictionary<ItemParam, int> missing)
    {
        int need = SetAside(item.iname, num);
        if (need == 0) return;
        if (item.Recipe is not { items: { } parts } recipe)
        {
            // The same part can be short in several pieces, so the amounts add up.
            missing[item] = missing.GetValueOrDefault(item) + need;
            return;
        }
        mCreateItemCost += need * recipe.cost;
        foreach (var part in parts) AddMissing(Master.GetItemParam(part.iname)!, part.num * need, missing);
    }

    /// <summary>Sets aside what is there of so many, and says how many are missing.</summary>
    private int SetAside(string iname, int num)
    {
        // With 5 owned, 3 already claimed and 4 asked for, 2 are taken, the claim becomes 5 and 2
        // are reported missing. The lower bound of 0 covers a claim larger than the stock, and
        // nothing is entered when nothing is taken.
        int reserved = mConsumeMaterials.GetValueOrDefault(iname);
        int taken = Math.Min(Math.Max(GetItemAmount(iname) - reserved, 0), num);
        if (taken > 0) mConsumeMaterials[iname] = reserved + taken;
        return num - taken;
    }

    private void StartCrafting()
    {
        mConsumeMaterials.Clear();
        mCreateItemCost = 0;
    }

    /// <summary>
    /// Gives false in every case, so that a check can flag the list and leave in one statement.
    /// </summary>
    private static bool NotEnough(NeedEquipItemList? itemList)
    {
        if (itemList != null) itemList.IsNotEnough = true;
        return false;
    }

    private static EquipData[] EquipsOf(JobParam job, int rank) => [.. Enumerable.Range(0, JobRankParam.MAX_RANKUP_EQUIPS).Select(slot =>
    {
        var equip = new EquipData();
        equip.Setup(job.GetRankupItemID(rank, slot));
        return equip;
    })];
}
