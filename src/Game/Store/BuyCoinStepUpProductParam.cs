namespace VIDA;

/// <summary>One step of a sale that offers something better after each purchase.</summary>
public partial class BuyCoinStepUpProductParam : BuyCoinProductParam
{
    private int mStepIndex;

    public int StepIndex => mStepIndex;

    public void SetIndex(int index) => mStepIndex = index;
}
