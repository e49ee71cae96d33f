/*
 * Shows the outcome of one try and decides whether another follows by itself. Setup draws the
 * result, counts the try in the manager's EnhanceSettings and either arms the countdown or ends
 * the run. Update runs the countdown down and calls StartEnhance, which the player can also reach
 * through ConfirmEnhance. The answer comes back by pin: a finished try goes to the manager, a
 * refused one ends the run. The settings live in the manager, so the limit of a run carries over
 * from try to try, and Setup has to come before the pins are used.
 */
using static VIDA.RuneEnhanceSettings;

namespace VIDA;

/// <summary>Shows what came of a try to strengthen a rune, and makes the next one: when the player wishes, or by itself in a run.</summary>
[Pin(INPUT_ENHANCE, "強化", PinTypes.Input)]
[Pin(OUTPUT_ENHANCE_START, "強化通信開始", PinTypes.Output)]
[Pin(INPUT_ENHANCE_FINISH, "強化通信完了", PinTypes.Input)]
[Pin(INPUT_ENHANCE_REFUSED, "Refused", PinTypes.Input)]
[Pin(INPUT_TO_EQUIP, "自身を閉じてルーン装備へ", PinTypes.Input)]
[Pin(INPUT_STOP_CONTINUE, "連続強化を止める", PinTypes.Input)]
public class RuneEnhanceEffectWindow : Popup
{
    public const int INPUT_ENHANCE = 10, OUTPUT_ENHANCE_START = 100, INPUT_ENHANCE_FINISH = 110, INPUT_ENHANCE_REFUSED = 111, INPUT_TO_EQUIP = 200, INPUT_STOP_CONTINUE = 230;
    private const float CONTINUE_ENHANCE_INTERVAL = 2;

    public RuneIcon mRuneIcon;
    public RuneDrawEnhanceEffect mRuneDrawEnhanceEffect;
    public RuneDrawEnhanceLevel mRuneDrawEnhanceLevel;
    public RuneDrawEnhancedBaseState mRuneDrawEnhancedBaseState;

    /// <summary>What there is to do next, with the chance and the cost, or with the advice to awaken the rune.</summary>
    public GameObject mSwitchObj_NextEnhance, mSwitchObj_NextEvo;
    public Label Advice;
    public RuneDrawCost mRuneDrawCost;
    public RuneDrawEnhancePercentage mRuneDrawEnhancePercentage;
    public VIDA_Button mEnhanceButton, mContinueEnhanceStopButton;

    private RuneManager? mRuneManager;
    private BindRuneData mRuneDataCurr = new();
    /// <summary>
    /// In order: a next try is waiting for its countdown; a try has been sent and not yet answered;
    /// the countdown stands still while the player is being asked.
    /// </summary>
    private bool mIsContinueEnhance, mIsAsking, mIsHeld;
    private float mRestContinueEnhanceTime;

    private RuneEnhanceSettings Settings => mRuneManager!.EnhanceSettings;

    /// <summary>
    /// The steps from the count of tries down to the buttons depend on their order, as each reads
    /// what the one before has left in Settings.
    /// </summary>
    public void Setup(RuneManager manager, BindRuneData before_rune_data, BindRuneData after_rune_data, float before_gauge)
    {
        (mRuneManager, mRuneDataCurr, mIsAsking) = (manager, after_rune_data, false);
        bool isSuccess = FlowNode_ReqRuneEnhance.IsResultSuccess;
        mSwitchObj_NextEnhance.SetActive(!after_rune_data.IsEvoNext);
        mSwitchObj_NextEvo.SetActive(after_rune_data.IsEvoNext);
        Advice.Text = LocalizedText.Get(after_rune_data.IsCanEvo ? "sys.RUNE_NEXT_AWAKEN" : "sys.RUNE_COMPLETE");
        mRuneIcon.Setup(after_rune_data);
        // The second value is the number of levels gained, which is 0 when a try leaves the level
        // as it was.
        mRuneDrawEnhanceLevel.SetDrawParam(before_rune_data, after_rune_data.EnhanceNum - before_rune_data.EnhanceNum);
        mRuneDrawEnhancedBaseState.SetDrawParam(before_rune_data, after_rune_data);
        mRuneDrawCost.SetDrawParam(after_rune_data.EnhanceCost);
        mRuneDrawEnhanceEffect.SetDrawParam(isSuccess, isSuccess ? "sys.RUNE_OUTCOME_SUCCESS" : "sys.RUNE_OUTCOME_MISS");

        // The try just made is counted before asking whether to go on. A run set to 3 tries drops
        // to 2, 1 and then 0, so the third result is the last.
        Settings.Decrement();
        // A run without the gauge stops after a miss once the gauge is full enough to use, so that
        // the player can decide about it.
        bool wastesGauge = !Settings.UseGauge && !isSuccess && RuneUtility.CalcPlayerGauge(after_rune_data) >= RuneUtility.CAN_USE_GAUGE_PERCENTAGE;
        // A single try also has UseGauge off and can get here, but it has no run to stop, hence
        // the check of the mode. It must be read before Reset sets it to Normal.
        if (wastesGauge && Settings.Mode != eEnhanceMode.Normal) UIUtility.SystemMessage(LocalizedText.Get("sys.RUNE_CONTINUE_ENHANCE_STOP_REASON"), null);
        mIsContinueEnhance = !wastesGauge && IsEnableContinueEnhance();
        mRestContinueEnhanceTime = CONTINUE_ENHANCE_INTERVAL;
        // Back to a single try, which also turns UseGauge off for the lines below and lets
        // EnhanceButtonRefresh bring back the close buttons.
        if (!mIsContinueEnhance) Settings.Reset();
        mRuneDrawEnhancePercentage.SetDrawParam(after_rune_data, Settings.UseGauge, isForRun: mIsContinueEnhance);
        mRuneDrawEnhancePercentage.SetupGaugeAnim(before_gauge);
        EnhanceButtonRefresh();
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_ENHANCE:
                ConfirmEnhance();
                break;
            case INPUT_ENHANCE_FINISH:
                mRuneManager!.RefreshRuneEnhanceFinished();
                break;
            case INPUT_ENHANCE_REFUSED:
                // Cleared first, because StopContinueEnhance returns early while a try is pending
                // and would leave the enhance button off.
                mIsAsking = false;
                StopContinueEnhance();
                break;
            case INPUT_TO_EQUIP:
                mRuneManager!.SelectedRuneAsEquip(mRuneDataCurr);
                Close();
                break;
            case INPUT_STOP_CONTINUE:
                StopContinueEnhance();
                break;
        }
    }

    protected override void Update()
    {
        base.Update();
        // The time is taken off only when the earlier checks let it through, so the two seconds
        // begin after the gauge has stopped filling and stand still while a question is open.
        if (!mIsContinueEnhance || mIsHeld || mRuneDrawEnhancePercentage.IsFilling || (mRestContinueEnhanceTime -= Clock.Delta) > 0) return;
        // Without this the next frame would send another try.
        mIsContinueEnhance = false;
        StartEnhance(isRun: true);
    }

    /// <summary>
    /// A run goes on only if the rune is not due for awakening, the next cost is known and can be
    /// paid, and the limit is not reached.
    /// </summary>
    private bool IsEnableContinueEnhance() =>
        !mRuneDataCurr.IsEvoNext && mRuneDataCurr.EnhanceCost?.IsPlayerAmountEnough() == true && Settings.IsEnableContinueEnhance(mRuneDataCurr.Rune!);

    /// <summary>
    /// While a run lasts, the stop button takes the place of the close buttons, and the gauge can't
    /// be switched.
    /// </summary>
    private void EnhanceButtonRefresh()
    {
        bool isRun = Settings.Mode != eEnhanceMode.Normal;
        mEnhanceButton.Interactable = mRuneDataCurr.EnhanceCost?.IsPlayerAmountEnough() == true;
        mContinueEnhanceStopButton.GameObject.SetActive(isRun);
        mRuneDrawEnhancePercentage.mGaugeButton.Interactable = !isRun;
        foreach (var close in CloseButtons) close.GameObject.SetActive(!isRun);
    }

    private void ConfirmEnhance()
    {
        // isRun keeps the state from when the question was asked, since the answer clears
        // mIsContinueEnhance before it is passed on.
        bool isRun = mIsHeld = mIsContinueEnhance; // the next try of a run waits for the answer
        string key = !mRuneDrawEnhancePercentage.IsUseEnhanceGauge ? "sys.RUNE_ENHANCE_NOGAUGE_CONFIRM"
            : isRun ? "sys.RUNE_ENHANCE_CONTINUE_GAUGE_CONFIRM" : "sys.RUNE_ENHANCE_GAUGE_CONFIRM";
        UIUtility.ConfirmBox(LocalizedText.Get(key, RuneDrawCost.CreateCostText(mRuneDataCurr.EnhanceCost!)), _ =>
        {
            mIsContinueEnhance = false;
            // Saying no lets the run go on, with the full interval to wait again.
            StartEnhance(isRun);
        }, _ => (mIsHeld, mRestContinueEnhanceTime) = (false, CONTINUE_ENHANCE_INTERVAL));
    }

    /// <summary>
    /// The button stays off until Setup or a refusal brings it back, so a second press can't send
    /// the same try twice.
    /// </summary>
    private void StartEnhance(bool isRun)
    {
        (mIsAsking, mIsHeld, mEnhanceButton.Interactable) = (true, false, false);
        FlowNode_ReqRuneEnhance.SetTarget(mRuneDataCurr, mRuneDrawEnhancePercentage.IsUseEnhanceGauge, isRun);
        Fire(OUTPUT_ENHANCE_START);
    }

    /// <summary>A try that is under way still counts, and its answer brings the buttons back.</summary>
    private void StopContinueEnhance()
    {
        mIsContinueEnhance = false;
        Settings.Reset();
        // The settings are already reset, so when the pending answer reaches Setup it finds Normal
        // and starts no further try.
        if (mIsAsking) return;
        mRuneDrawEnhancePercentage.SetDrawParam(mRuneDataCurr, use_gauge: false);
        EnhanceButtonRefresh();
    }
}
