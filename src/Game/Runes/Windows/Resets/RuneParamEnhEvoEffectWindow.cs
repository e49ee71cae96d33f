namespace VIDA;

/// <summary>Shows what came of a try to raise an awakened value, and lets the player try again. It leads back to the window that it came from.</summary>
[Pin(INPUT_ENHANCE_EVO_REQUEST_END, "覚醒ステータス強化通信完了", PinTypes.Input)]
[Pin(OUTPUT_ENHANCE_EVO_REQUEST_START, "覚醒ステータス強化通信開始", PinTypes.Output)]
public class RuneParamEnhEvoEffectWindow : Popup
{
    public const int INPUT_ENHANCE_EVO_REQUEST_END = 110, OUTPUT_ENHANCE_EVO_REQUEST_START = 910;

    public RuneIcon mRuneIcon;
    public RuneDrawEnhanceEffect mRuneDrawEnhanceEffect;
    public RuneDrawEvoStateOneSetting mRuneDrawEvoStateOneSetting;
    public RuneDrawCost mRuneDrawCostEnhanceEvoTemp;

    private RuneManager? mRuneManager;

    public void Setup(RuneManager manager, BindRuneData before, BindRuneData after)
    {
        mRuneManager = manager;
        if (after.Rune is not { } rune) return;
        int index = FlowNode_ReqRuneParamEnhEvo.SelectedEvoIndex;
        bool isSuccess = FlowNode_ReqRuneParamEnhEvo.IsResultSuccess;
        mRuneIcon.Setup(after);
        mRuneDrawEnhanceEffect.SetDrawParam(isSuccess, isSuccess ? "sys.RUNE_OUTCOME_SUCCESS" : "sys.RUNE_OUTCOME_UNCHANGED");
        mRuneDrawEvoStateOneSetting.SetEvoStatus(rune, index, start: before.Rune?.PowerPercentageFromEvoParam(index));
        mRuneDrawEvoStateOneSetting.StartGaugeAnim();

        // A value that is as high as it gets has no price.
        mRuneDrawCostEnhanceEvoTemp.Offer(rune.IsCanEnhanceEvoParam(index) ? rune.ParamEnhEvoCost : [], true, "sys.RUNE_ENHANCE_STATUS_EVO_CONFIRM", cost =>
        {
            FlowNode_ReqRuneParamEnhEvo.SetTarget(after, cost, index);
            Fire(OUTPUT_ENHANCE_EVO_REQUEST_START);
        });
        OnClosed = () => manager.OpenRuneResetStatusWindow(after, is_enhance_evo: true, rune.GetEvoIndex(FlowNode_ReqRuneParamEnhEvo.SelectedEvoSlot));
    }

    public override void Activated(int pinID) => mRuneManager!.RefreshRuneParamEnhFinished();
}
