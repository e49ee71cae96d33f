/*
 * Runs the window where a rune's value is rolled again or an evolution value is raised. The chosen
 * row and the mode toggle steer Refresh, which offers the matching costs; a confirmed cost goes
 * through Ask, which sets the target and fires an output pin. The outcome comes back as an input
 * pin in Activated. A run of rolls is the coroutine ResetStatusContinue, which fires the same pin
 * 110 and waits for the answer through mRuneResetContinue.
 */
using System.Collections;

namespace VIDA;

/// <summary>Rolls a value of a rune again, once or until it is good enough, or raises one that an evolution brought.</summary>
[Pin(100, "Roll the main value", PinTypes.Output)]
[Pin(101, "Main value rolled", PinTypes.Input)]
[Pin(110, "Roll", PinTypes.Output)]
[Pin(111, "Rolled", PinTypes.Input)]
[Pin(112, "Refused", PinTypes.Input)]
[Pin(117, "Raise", PinTypes.Output)]
[Pin(118, "Raised", PinTypes.Input)]
[Pin(210, "Keep rolling", PinTypes.Input)]
[Pin(211, "Stop", PinTypes.Input)]
public class RuneResetStatusWindow : RuneWindow
{
    public const string PATH = "UI/Rune/RuneResetStatusWindow";

    public float mResetStatusWaitTime = 1.5f;

    /// <summary>Rolling again, or raising.</summary>
    public Toggle mButtonReset, mButtonEnhance;
    public Label Hint;
    public RuneDrawEnhanceEffect mRuneDrawEnhanceEffect;
    public RuneDrawCost mRuneDrawCostTemp;
    public VIDA_Button mConfigButton, mButtonStop;

    private ButtonType mSelectedTarget;
    private int mSelectedEvoIndex;
    /// <summary>
    /// Executing from just before a run sends a roll until pin 111 or 112 answers; the coroutine
    /// waits on it.
    /// </summary>
    private RuneResetContinue mRuneResetContinue;
    /// <summary>
    /// mIsRun locks the controls during a run. mStopReserved asks the run to end and is cleared
    /// when the next one starts.
    /// </summary>
    private bool mIsRun, mStopReserved;

    /// <summary>Which value is chosen.</summary>
    public enum ButtonType { None, Base, Evo }

    public enum ResetType { Reset, Enhance }

    private enum RuneResetContinue { None, Executing }

    /// <summary>
    /// Read from the toggle each time, so the mode has no copy that could fall out of step.
    /// </summary>
    private ResetType mResetType => mButtonEnhance.IsOn ? ResetType.Enhance : ResetType.Reset;

    /// <param name="is_enhance_evo">Begins with raising the value at <paramref name="evo_index"/>.</param>
    public void Setup(RuneManager manager, BindRuneData rune_data, bool is_enhance_evo, int evo_index)
    {
        mRuneDrawInfo.mRuneDrawBaseState.OnSelected = OnSelectBaseStatusButton;
        mRuneDrawInfo.mRuneDrawEvoState.OnSelected = OnSelectEvoStatusButton;
        if (is_enhance_evo)
        {
            (mSelectedTarget, mSelectedEvoIndex) = (ButtonType.Evo, evo_index);
            GameUtility.SetToggle(mButtonReset, false);
            GameUtility.SetToggle(mButtonEnhance, true);
        }
        // Added after the toggles are set, so setting them can't call Refresh before the Setup
        // below has passed on the rune.
        mButtonEnhance.Changed.Add(_ => Refresh());
        Setup(manager, rune_data);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case 101:
                ShowRolled();
                mRuneDrawInfo.mRuneDrawBaseState.StartGaugeAnim();
                break;
            case 111:
                mRuneResetContinue = RuneResetContinue.None;
                ShowRolled();
                mRuneDrawInfo.mRuneDrawEvoState.StartGaugeAnim(mSelectedEvoIndex);
                break;
            // Both are needed: without None the coroutine would go on waiting, and without the
            // stop it would send the next roll after a refusal.
            case 112:
                (mStopReserved, mRuneResetContinue) = (true, RuneResetContinue.None);
                break;
            case 118:
                mRuneManager!.RefreshRuneParamEnhFinished();
                Close();
                break;
            case 210:
                OpenConfigWindow();
                break;
            // Only a request: a roll already sent is still waited for, and the run ends after its
            // answer.
            case 211:
                mStopReserved = true;
                break;
        }
    }

    protected override void Refresh()
    {
        base.Refresh();
        bool raises = mResetType == ResetType.Enhance, canRaise = Rune.IsCanEnhanceEvoParam(mSelectedEvoIndex);
        // Only evolution values can be raised, so a chosen base value is dropped when the mode
        // changes to raising.
        if (raises && mSelectedTarget == ButtonType.Base) mSelectedTarget = ButtonType.None;
        bool isEvo = mSelectedTarget == ButtonType.Evo;
        mRuneDrawInfo.mRuneDrawBaseState.ShowFrame(mSelectedTarget == ButtonType.Base);
        mRuneDrawInfo.mRuneDrawBaseState.SetButtonInteractable(!raises);
        mRuneDrawInfo.mRuneDrawEvoState.ShowFrame(isEvo, mSelectedEvoIndex);
        Hint.Text = LocalizedText.Get(mSelectedTarget switch
        {
            ButtonType.None => raises ? "sys.RUNE_CHOOSE_EVO" : "sys.RUNE_CHOOSE_ANY",
            ButtonType.Base => "sys.RUNE_RESET_BASE_HINT",
            _ => !raises ? "sys.RUNE_RESET_EVO_HINT" : canRaise ? "sys.RUNE_RAISE_HINT" : "sys.RUNE_RAISE_FULL",
        });
        // No cost buttons during a run, since a tap could send a second request beside the one
        // being waited for. Otherwise the target and mode pick the costs, the question and the
        // pin: 100 for base, 110 for evolution, 117 for raising.
        if (mIsRun || mSelectedTarget == ButtonType.None) mRuneDrawCostTemp.ClearCopies();
        else if (!isEvo) mRuneDrawCostTemp.Offer(Rune.ResetParamBaseCost, true, "sys.RUNE_RESET_BASE_CONFIRM", cost => Ask(cost, 100));
        else if (!raises) mRuneDrawCostTemp.Offer(Rune.ResetStatusEvoCost, true, "sys.RUNE_RESET_EVO_CONFIRM", cost => Ask(cost, 110));
        else mRuneDrawCostTemp.Offer(Rune.ParamEnhEvoCost, canRaise, "sys.RUNE_ENHANCE_STATUS_EVO_CONFIRM", cost => Ask(cost, 117));
        mConfigButton.GameObject.SetActive(!mIsRun && !raises && isEvo);
        mButtonStop.GameObject.SetActive(mIsRun);
        // The stop button is not in this list, so it remains usable while a run holds the rest.
        foreach (var control in (Selectable[])[mButtonReset, mButtonEnhance, mButtonDetail, .. CloseButtons]) control.Interactable = !mIsRun;
    }

    private void OnSelectBaseStatusButton() => Select(ButtonType.Base, 0);

    private void OnSelectEvoStatusButton(int index) => Select(ButtonType.Evo, index);

    private void Select(ButtonType target, int index)
    {
        // A run moves the selection itself, and a tap in between would change the target of its
        // roll.
        if (mIsRun) return;
        (mSelectedTarget, mSelectedEvoIndex) = (target, index);
        Refresh();
    }

    /// <summary>
    /// The cost is an index into the rune's cost array, not an amount. The target is set before the
    /// pin fires, so that it is in place for whatever the pin starts.
    /// </summary>
    private void Ask(int cost, int pin)
    {
        RuneGrowthNode.SetTarget(mRuneData, cost, mSelectedEvoIndex);
        Fire(pin);
    }

    private void ShowRolled()
    {
        Refresh();
        mRuneDrawEnhanceEffect.SetDrawParam(true, "sys.RUNE_OUTCOME_RESET");
        mRuneManager!.RefreshGrown(mRuneData);
    }

    private void OpenConfigWindow()
    {
        if (Open<RuneResetStatusConfigWindow>(RuneResetStatusConfigWindow.PATH, this) is { } plan) plan.Setup(mRuneData, () => StartTask(ResetStatusContinue(plan)));
    }

    /// <summary>In each round, every chosen value that is still below its aim is rolled once. The plan comes back afterwards.</summary>
    private IEnumerator ResetStatusContinue(RuneResetStatusConfigWindow plan)
    {
        // The plan is hidden, not closed, because the loop keeps asking it for aims, work and
        // payment.
        plan.Get<Canvas>()!.Enabled = false;
        (mIsRun, mStopReserved) = (true, false);
        int rounds = plan.GetContinueCount();
        // Three rounds run as 0, 1 and 2. With -1 for no limit, counting up from 0 doesn't meet
        // the end, so only a stop or a lack of work ends the run.
        for (int round = 0; round != rounds && !mStopReserved && plan.HasWork(); round++)
        {
            for (int i = 0; i < Rune.GetLengthFromEvoParam() && !mStopReserved && plan.HasWork(); i++)
            {
                // A value that is skipped sends no request and costs no waiting time.
                if (!plan.IsToggleOnForecast(i) || !plan.IsAfterParamLower(i)) continue;
                (mSelectedTarget, mSelectedEvoIndex, mRuneResetContinue) = (ButtonType.Evo, i, RuneResetContinue.Executing);
                Refresh();
                // The way to pay is asked for before each roll, since the last roll may have used
                // up what the earlier one needed.
                Ask(plan.GetEnoughCostIndex(), 110);
                while (mRuneResetContinue == RuneResetContinue.Executing) yield return null;
                // Leaves the result on view for a while, but a stop or the end of the work cuts
                // the pause short.
                for (float time = 0; time < mResetStatusWaitTime && !mStopReserved && plan.HasWork(); time += Clock.Delta) yield return null;
            }
        }
        // Must be cleared before Refresh, which otherwise would keep the controls locked and the
        // costs hidden.
        mIsRun = false;
        Refresh();
        plan.Get<Canvas>()!.Enabled = true;
        plan.Refresh();
    }
}
