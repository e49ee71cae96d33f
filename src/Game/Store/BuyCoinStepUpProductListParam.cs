/*
 * Holds what one step of a sale has for itself, while name, shop and level are kept once in
 * BuyCoinStepUpParam, which builds the step's product from both.
 */
namespace VIDA;

public partial class BuyCoinStepUpProductListParam
{
    public string product_id;
    public string reward;
    public string title;
    public string description;
    public int badge;
    public int img_array_idx;
    public string temp_name;
    public string expr;

    public bool Deserialize(JSON_BuyCoinStepUpParam.JSON_BuyCoinStepUpProductListParam? json)
    {
        if (json == null) return false;
        product_id = json.product_id;
        reward = json.reward;
        title = json.title;
        description = json.description;
        badge = json.badge;
        img_array_idx = json.img_array_idx;
        temp_name = json.temp_name;
        expr = json.expr;
        return true;
    }

    /// <summary>
    /// Gives null for a null row instead of an empty step, so the sale's list keeps one entry for
    /// each row and the gap can be recognised.
    /// </summary>
    internal static BuyCoinStepUpProductListParam? Of(JSON_BuyCoinStepUpParam.JSON_BuyCoinStepUpProductListParam? json)
    {
        var step = new BuyCoinStepUpProductListParam();
        return step.Deserialize(json) ? step : null;
    }
}
