/*
 * Runs level-up tries for one rune, singly or in a chain. Confirming copies the mode and value
 * picked in mRuneContinueEnhance into mSettings, and StartEnhance sends the request. OnEnhanced
 * then either starts a pause, at whose end Update sends the next try, or resets mSettings to
 * Normal, which ends the run. A mode other than Normal in mSettings is therefore the sign that a
 * run is on, and Refresh sets the buttons by it.
 */
namespace VIDA;

/// <summary>How long enhancements follow each other by themselves.</summary>
public class RuneEnhanceSettings
{
    public enum eEnhanceMode { Normal, Limit_PlusCount, Limit_EnhanceCount }

    public eEnhanceMode Mode { get; private set; }

    /// <summary>The level to reach, or the tries that are left.</summary>
    public int Value { get; private set; }

    public void Setup(eEnhanceMode mode, int value) => (Mode, Value) = (mode, value);

    public void Reset() => Setup(eEnhanceMode.Normal, 0);

    /// <summary>
    /// Must come before IsEnableContinueEnhance after a try. With Value 3, the tries leave 2, 1 and
    /// 0, so the third is the last; a level limit is left as it is.
    /// </summary>
    public void Decrement()
    {
        if (Mode == eEnhanceMode.Limit_EnhanceCount) Value = Math.Max(0, Value - 1);
    }

    /// <summary>
    /// A level limit of 9 goes on at +8 and stops at +9. Normal gives false, so a single try is not
    /// followed by another.
    /// </summary>
    public bool IsEnableContinueEnhance(RuneData rune) => Mode switch
    {
        eEnhanceMode.Limit_PlusCount => rune.EnhanceNum < Value,
        eEnhanceMode.Limit_EnhanceCount => Value > 0,
        _ => false,
    };
}

/// <summary>Tries to raise a rune by a level: once, or again and again until a limit.</summary>
public class RuneEnhanceWindow : RuneWindow
{
    public const string PATH = "UI/Rune/RuneEnhanceWindow";
    private const float CONTINUE_ENHANCE_INTERVAL = 2;

    public Label mLevelNow, mLevelNext;
    public RuneDrawEvoStateOneSetting mRuneDrawAfterBaseState;
    public RuneDrawCost mRuneDrawCost;
    public RuneDrawEnhancePercentage mRuneDrawEnhancePercentage;
    public Toggle mUseGaugeButton;
    public RuneContinueEnhance mRuneContinueEnhance;
    public VIDA_Button mEnhanceButton, mContinueEnhanceStopButton;
    public FlowNode_ReqRuneEnhance Request;

    private readonly RuneEnhanceSettings mSettings = new();
    private float? mRestContinueEnhanceTime;

    /// <summary>
    /// Reads what the player has picked at the moment, while IsRunning reads what was confirmed;
    /// the two can differ before a run starts.
    /// </summary>
    private bool IsNormal
    {
        get
        {
            mRuneContinueEnhance.GetEnhanceSettingParam(out var mode, out _);
            return mode == RuneEnhanceSettings.eEnhanceMode.Normal;
        }
    }

    private bool IsRunning => mSettings.Mode != RuneEnhanceSettings.eEnhanceMode.Normal;
    private bool IsGaugeFull => RuneUtility.CalcPlayerGauge(mRuneData) >= RuneUtility.CAN_USE_GAUGE_PERCENTAGE;

    /// <summary>In a run the switch means: whenever the gauge is of use.</summary>
    private bool GaugeHelps => !IsNormal || RuneUtility.IsCanUseGauge(mRuneData);
    private bool CanEnhance => !Rune.IsEvoNext && Rune.EnhanceCost?.IsPlayerAmountEnough() == true;

    public override void Setup(BindRuneData rune)
    {
        // Has to precede base.Setup, whose Refresh already reads the mode from
        // mRuneContinueEnhance.
        mRuneContinueEnhance.Init(rune, Refresh);
        base.Setup(rune);
        mUseGaugeButton.Changed.Add(UseGauge);
        Bind(mEnhanceButton, ConfirmEnhance);
        Bind(mContinueEnhanceStopButton, StopContinueEnhance);
        foreach (var close in CloseButtons) Bind(close, StopContinueEnhance);
    }

    protected override void Refresh()
    {
        base.Refresh();
        var next = mRuneData.CreateCopyRune().Rune!;
        // A rune that is due to evolve can't gain a level here, so no raise is previewed and the
        // cost below is left out.
        if (!next.IsEvoNext) next.enforce++;
        (mLevelNow.Text, mLevelNext.Text) = ($"+{Rune.EnhanceNum}", $"+{next.EnhanceNum}");
        mRuneDrawAfterBaseState.SetBase(next);
        mRuneDrawCost.SetDrawParam(Rune.IsEvoNext ? null : Rune.EnhanceCost);

        if (!GaugeHelps) GameUtility.SetToggle(mUseGaugeButton, false);
        mUseGaugeButton.Interactable = !IsRunning;
        mRuneDrawEnhancePercentage.SetDrawParam(mRuneData, mUseGaugeButton.IsOn);
        mRuneContinueEnhance.Refresh(IsRunning);
        mEnhanceButton.Interactable = CanEnhance;
        mEnhanceButton.GameObject.SetActive(!IsRunning);
        mContinueEnhanceStopButton.GameObject.SetActive(IsRunning);
    }

    protected override void Update()
    {
        base.Update();
        if (mRestContinueEnhanceTime is null || (mRestContinueEnhanceTime -= Clock.Delta) > 0) return;
        // Cleared before sending, so the next frames don't send again while the answer is awaited.
        mRestContinueEnhanceTime = null;
        StartEnhance();
    }

    private void UseGauge(bool isOn)
    {
        if (isOn && !GaugeHelps) UIUtility.SystemMessage(LocalizedText.Get("sys.RUNE_IS_NOT_USE_ENFORCEGAUGE"), null);
        Refresh();
    }

    /// <summary>
    /// The texts differ by gauge use and by single try or run; a run that leaves a full gauge
    /// unused gets one of its own.
    /// </summary>
    private void ConfirmEnhance() => Confirm(
        mUseGaugeButton.IsOn ? IsNormal ? "sys.RUNE_ENHANCE_GAUGE_CONFIRM" : "sys.RUNE_ENHANCE_CONTINUE_GAUGE_CONFIRM"
        : IsNormal ? "sys.RUNE_ENHANCE_NOGAUGE_CONFIRM" : IsGaugeFull ? "sys.RUNE_ENHANCE_CONTINUE_DONT_USE_GAUGE_CONFIRM1" : "sys.RUNE_ENHANCE_CONTINUE_NOGAUGE_CONFIRM",
        Rune.EnhanceCost,
        () =>
        {
            mRuneContinueEnhance.GetEnhanceSettingParam(out var mode, out int value);
            mSettings.Setup(mode, value);
            StartEnhance();
        });

    private void StartEnhance()
    {
        Request.SetTarget(mRuneData, mUseGaugeButton.IsOn);
        Request.Send(OnEnhanced, StopContinueEnhance);
    }

    private void OnEnhanced()
    {
        // Worked out before mSettings changes, since Reset would make IsRunning false. A miss with
        // a full but unused gauge ends the run.
        bool success = Request.IsResultSuccess, wastesGauge = IsRunning && !success && !mUseGaugeButton.IsOn && IsGaugeFull;
        mSettings.Decrement();
        if (!wastesGauge && CanEnhance && mSettings.IsEnableContinueEnhance(Rune)) mRestContinueEnhanceTime = CONTINUE_ENHANCE_INTERVAL;
        else mSettings.Reset();
        if (IsNormal) GameUtility.SetToggle(mUseGaugeButton, false);
        ShowOutcome(success, !success ? "sys.RUNE_OUTCOME_MISS" : Rune.IsEvoNext && Rune.IsCanEvo ? "sys.RUNE_OUTCOME_READY" : "sys.RUNE_OUTCOME_SUCCESS");
        mRuneDrawEnhancePercentage.StartGaugeAnim(Request.BackupGauge);
        if (wastesGauge) UIUtility.SystemMessage(LocalizedText.Get("sys.RUNE_CONTINUE_ENHANCE_STOP_REASON"), null);
    }

    /// <summary>
    /// Also handed to Send as its failure callback. If a try is still in flight, its OnEnhanced
    /// finds the mode Normal and plans no further one.
    /// </summary>
    private void StopContinueEnhance()
    {
        mRestContinueEnhanceTime = null;
        mSettings.Reset();
        Refresh();
    }
}
