/*
 * Gathers the steps of one step-up sale under a single product; a step is found by its StepIndex,
 * not by its place in m_Params.
 */
namespace VIDA;

/// <summary>A sale in steps, as one product.</summary>
public partial class BuyCoinStepUpProductParent : BuyCoinProductParam
{
    public List<BuyCoinStepUpProductParam> m_Params = new();

    public override eProductType GetProductType() => eProductType.BuyCoinStepupProduct;

    public BuyCoinStepUpProductParam? GetStepParam(int index) => m_Params.Find(step => step.StepIndex == index);
}
