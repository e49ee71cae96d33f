/*
 * Keeps the sales in steps and turns each into a product that the coin shop can list. The parent
 * product carries what all steps share, and its m_Params hold one product for each step that has
 * data. A step's place in the sale is its index, so that place has to survive the whole way from
 * the JSON to the product.
 */
namespace VIDA;

/// <summary>A sale in steps, as the server delivers it.</summary>
public partial class BuyCoinStepUpParam
{
    public string iname;
    public string shop_id;
    public int is_day_reset;
    public int is_platform_common;
    public int unlock_lv;
    public List<BuyCoinStepUpProductListParam?>? products;

    public bool Deserialize(JSON_BuyCoinStepUpParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        shop_id = json.shop_id;
        is_day_reset = json.is_day_reset;
        is_platform_common = json.is_platform_common;
        unlock_lv = json.unlock_lv;
        // A null row stays in the list as null, so that the later steps don't move up. A missing
        // list stays null, which later means that no product is made.
        products = json.products?.Select(BuyCoinStepUpProductListParam.Of).ToList();
        return true;
    }

    public static void Deserialize(ref List<BuyCoinStepUpParam>? ref_params, JSON_BuyCoinStepUpParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));

    /// <summary>
    /// Gives null instead of failing while the game manager or the list isn't there yet.
    /// </summary>
    public static BuyCoinStepUpParam? GetBuyCoinStepUpParam(string iname) =>
        GameManager.GetInstanceIfInitialized()?.MasterParam.GetBuyCoinStepUpList()?.Find(sale => sale.iname == iname);

    /// <summary>Makes every sale in steps a product of the coin shop too.</summary>
    public static void AddBuyCoinProductByBuyCoinStepUp(MasterParam master)
    {
        // The sales must be in the master data before this is called; without a list nothing is
        // added.
        foreach (var sale in master.GetBuyCoinStepUpList() ?? [])
            if (CreateStepUpProductParentByStepUp(sale) is { } product)
                master.AddBuyCoinProductDictionary(product.Iname, product);
    }

    public static BuyCoinStepUpProductParent? CreateStepUpProductParentByStepUp(BuyCoinStepUpParam sale)
    {
        if (sale.products == null) return null;
        // One row object serves for parent and steps, as Deserialize only copies from it.
        var shared = new JSON_BuyCoinProductParam
        {
            iname = sale.iname,
            shop_id = sale.shop_id,
            is_platform_common = sale.is_platform_common,
            unlock_lv = sale.unlock_lv,
        };
        var parent = new BuyCoinStepUpProductParent();
        // Must come before the loop, which writes the data of single steps into the shared row.
        parent.Deserialize(shared);
        for (int i = 0; i < sale.products.Count; i++)
        {
            if (sale.products[i] is not { } offer) continue; // the steps after it keep their places
            shared.product_id = offer.product_id;
            shared.reward = offer.reward;
            shared.title = offer.title;
            shared.description = offer.description;
            shared.badge = offer.badge;
            shared.img_array_idx = offer.img_array_idx;
            shared.temp_name = offer.temp_name;
            var step = new BuyCoinStepUpProductParam();
            step.Deserialize(shared);
            // The index is that of the sale's list, not of m_Params: with the second of three
            // steps missing, the two products get 0 and 2.
            step.SetIndex(i);
            parent.m_Params.Add(step);
        }
        return parent;
    }
}
