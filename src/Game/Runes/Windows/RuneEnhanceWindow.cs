/*
 * Asks for the first try of an enhancement and passes the chosen limit on to the tries after it.
 * Refresh draws the rune beside a copy one level higher and sets up the choice between a single
 * try and a run. ConfirmEnhance picks the question and sends the request. When the finish pin
 * comes, the mode, limit and gauge choice go into the manager's settings, the manager takes over
 * and this window closes.
 */
using static VIDA.RuneEnhanceSettings;

namespace VIDA;

/// <summary>Tries to raise a rune by a level: once, or again and again until a limit.</summary>
[Pin(INPUT_ENHANCE, "強化", PinTypes.Input)]
[Pin(OUTPUT_ENHANCE_START, "強化通信開始", PinTypes.Output)]
[Pin(INPUT_ENHANCE_FINISH, "強化通信完了", PinTypes.Input)]
public class RuneEnhanceWindow : RuneWindow
{
    public const int INPUT_ENHANCE = 10, OUTPUT_ENHANCE_START = 100, INPUT_ENHANCE_FINISH = 110;
    private const int NORMAL_ENHANCE_ADD = 1;

    public RuneDrawEnhanceLevel mRuneDrawEnhanceLevel;
    public RuneDrawBaseState mRuneDrawAfterBaseState;
    public RuneDrawCost mRuneDrawCost;
    public RuneDrawEnhancePercentage mRuneDrawEnhancePercentage;
    public RuneContinueEnhance mRuneContinueEnhance;
    public VIDA_Button mEnhanceButton;

    public override void Activated(int pinID)
    {
        if (pinID == INPUT_ENHANCE) ConfirmEnhance();
        if (pinID != INPUT_ENHANCE_FINISH) return;
        mRuneContinueEnhance.GetEnhanceSettingParam(out var mode, out int value);
        // Stored before the manager goes on, because the window with the outcome counts down from
        // these settings. A single try stores the gauge as off, so it is not carried into a later
        // try.
        mRuneManager!.EnhanceSettings.Setup(mode, value, mode != eEnhanceMode.Normal && mRuneDrawEnhancePercentage.IsUseEnhanceGauge);
        mRuneManager.RefreshRuneEnhanceFinished();
        Close();
    }

    protected override void Refresh()
    {
        base.Refresh();
        // The preview is raised on a copy, so the rune itself keeps its level.
        var next = mRuneData.CreateCopyRune();
        next.Rune!.enforce += NORMAL_ENHANCE_ADD;
        mRuneDrawEnhanceLevel.SetDrawParam(mRuneData, NORMAL_ENHANCE_ADD);
        mRuneDrawAfterBaseState.SetDrawParam(next);
        mRuneDrawCost.SetDrawParam(Rune.EnhanceCost);
        mRuneContinueEnhance.Init(mRuneData, SwitchEnhanceMode);
        // Init does not call the callback itself, so the gauge and chance are drawn once by hand.
        SwitchEnhanceMode();
        mEnhanceButton.Interactable = Rune.EnhanceCost?.IsPlayerAmountEnough() == true;
    }

    /// <summary>
    /// Each change of mode switches the gauge off again; the player has to turn it on for the new
    /// mode.
    /// </summary>
    private void SwitchEnhanceMode()
    {
        mRuneContinueEnhance.GetEnhanceSettingParam(out var mode, out _);
        mRuneDrawEnhancePercentage.SetDrawParam(mRuneData, use_gauge: false, isForRun: mode != eEnhanceMode.Normal);
    }

    private void ConfirmEnhance()
    {
        mRuneContinueEnhance.GetEnhanceSettingParam(out var mode, out _);
        bool isNormal = mode == eEnhanceMode.Normal, useGauge = mRuneDrawEnhancePercentage.IsUseEnhanceGauge;
        bool isGaugeFull = RuneUtility.CalcPlayerGauge(mRuneData) >= RuneUtility.CAN_USE_GAUGE_PERCENTAGE;
        // One of five questions, by gauge, mode and fullness. A run without the gauge gets its own
        // wording when the gauge is full enough to use; a single try without it is asked the same
        // either way.
        string key = useGauge ? isNormal ? "sys.RUNE_ENHANCE_GAUGE_CONFIRM" : "sys.RUNE_ENHANCE_CONTINUE_GAUGE_CONFIRM"
            : isNormal ? "sys.RUNE_ENHANCE_NOGAUGE_CONFIRM" : isGaugeFull ? "sys.RUNE_ENHANCE_CONTINUE_DONT_USE_GAUGE_CONFIRM1" : "sys.RUNE_ENHANCE_CONTINUE_NOGAUGE_CONFIRM";
        Confirm(key, Rune.EnhanceCost, () =>
        {
            FlowNode_ReqRuneEnhance.SetTarget(mRuneData, useGauge);
            Fire(OUTPUT_ENHANCE_START);
        });
    }
}
