using static VIDA.Network;

namespace VIDA;

/// <summary>Tells the server of all ranks that abilities have gained since it last heard.</summary>
[NodeType("System/Unit/ReqAbilityRankUp", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqAbilityRankUp : GrowthNode
{
    private Dictionary<long, int> mAsked = [];
    private UnitData? mRaised;
    private IAbilityScreen? mScreen;

    protected override WebAPI? Ask()
    {
        if (GlobalVars.AbilitiesRankUp.Count == 0) return Skip(1);
        (mRaised, mAsked, GlobalVars.AbilitiesRankUp) = (Unit, GlobalVars.AbilitiesRankUp, []);
        mScreen = this.Get<AbilityDetailWindow>().OrNull()?.Screen;
        return new ReqAbilityRankUp(mAsked, ResponseCallback);
    }

    /// <summary>What is refused goes back even if the window has closed meanwhile; then the screen below shows it.</summary>
    public override void OnSuccess(WWWResult www)
    {
        bool isRefused = IsError && ErrCode == EErrCode.AbilityMaterialShort;
        if (isRefused) TakeBack();
        if (isRefused && !this) TellWhy();
        base.OnSuccess(www);
        if (this || (mScreen.OrNull() ?? UnitEnhanceV3.Instance.OrNull()) is not { CurrentUnit: not null } screen) return;
        screen.ShowGrowth();
        if (!isRefused) screen.TellAbilityRankUp();
    }

    private void TakeBack()
    {
        Player.TakeBackRankUps(mAsked.SelectMany(steps => Enumerable.Repeat(mRaised?.GetAbilityData(steps.Key), steps.Value)).OfType<AbilityData>());
        GrowthAnswer.RefreshPurse();
    }
}
