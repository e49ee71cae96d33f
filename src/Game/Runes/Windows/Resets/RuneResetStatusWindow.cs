/*
 * Lets the player choose a value of a rune, offers the ways to pay that suit the choice, and sends
 * the request through a pin. The answer comes back through Activated, which redraws the window and
 * starts the gauge, or closes the window after raising. A run of resets is a coroutine that uses
 * the same request and the same selection fields: it chooses a value, fires the pin, and waits
 * until Activated sets mRuneResetContinue back to None. The plan window stays alive during the
 * run, because the loop asks it before each roll what is left to do and how to pay.
 */
using System.Collections;

namespace VIDA;

/// <summary>Rolls a value of a rune again, once or until it is good enough, or raises one that an evolution brought.</summary>
[Pin(OUTPUT_RESET_BASE_START, "基本ステータス変更通信開始", PinTypes.Output)]
[Pin(INPUT_RESET_BASE_FINISH, "基本ステータス変更通信完了", PinTypes.Input)]
[Pin(OUTPUT_RESET_EVO_START, "覚醒ステータス変更通信開始", PinTypes.Output)]
[Pin(INPUT_RESET_EVO_FINISH, "覚醒ステータス変更通信完了", PinTypes.Input)]
[Pin(INPUT_RESET_EVO_REFUSED, "Refused", PinTypes.Input)]
[Pin(OUTPUT_ENHANCE_EVO_START, "覚醒ステータス強化通信開始", PinTypes.Output)]
[Pin(INPUT_ENHANCE_EVO_FINISH, "覚醒ステータス強化通信完了", PinTypes.Input)]
[Pin(INPUT_RESET_CONTINUE, "連続効果変更", PinTypes.Input)]
[Pin(INPUT_STOP_CONTINUE, "連続効果変更ストップ", PinTypes.Input)]
public class RuneResetStatusWindow : RuneWindow
{
    public const string PREFAB_PATH_RUNE_RESET_STATUS_CONFIG_WINDOW = "UI/Rune/RuneResetStatusConfigWindow";
    public const int OUTPUT_RESET_BASE_START = 100, INPUT_RESET_BASE_FINISH = 101;
    public const int OUTPUT_RESET_EVO_START = 110, INPUT_RESET_EVO_FINISH = 111, INPUT_RESET_EVO_REFUSED = 112;
    public const int OUTPUT_ENHANCE_EVO_START = 117, INPUT_ENHANCE_EVO_FINISH = 118, INPUT_RESET_CONTINUE = 210, INPUT_STOP_CONTINUE = 211;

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
    /// Executing while a run waits for the answer to its roll. ResetStatusContinue sets it, and
    /// Activated clears it.
    /// </summary>
    private RuneResetContinue mRuneResetContinue;
    /// <summary>
    /// mIsRun locks the window for the whole run. mStopReserved only asks for an end, which the
    /// loop heeds between rolls.
    /// </summary>
    private bool mIsRun, mStopReserved;

    /// <summary>Which value is chosen.</summary>
    public enum ButtonType { None, Base, Evo }

    public enum ResetType { Reset, Enhance }

    private enum RuneResetContinue { None, Executing }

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
        // Added after the toggles are set, so that setting them can't call Refresh before the
        // inherited Setup has received the rune.
        mButtonEnhance.Changed.Add(_ => Refresh());
        Setup(manager, rune_data);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_RESET_BASE_FINISH:
                ShowRolled();
                mRuneDrawInfo.mRuneDrawBaseState.StartGaugeAnim();
                break;
            case INPUT_RESET_EVO_FINISH:
                // Releases the waiting coroutine, which goes on only in a later frame, when the
                // result is already drawn.
                mRuneResetContinue = RuneResetContinue.None;
                ShowRolled();
                // Comes after the redraw, because setting a row's values puts its gauge straight
                // at the end. From here it fills from 0 to the rolled percentage.
                mRuneDrawInfo.mRuneDrawEvoState.StartGaugeAnim(mSelectedEvoIndex);
                break;
            // Ends the wait as well as the run: without None the coroutine would wait on, and
            // without the stop it would send the next request.
            case INPUT_RESET_EVO_REFUSED:
                (mStopReserved, mRuneResetContinue) = (true, RuneResetContinue.None);
                break;
            case INPUT_ENHANCE_EVO_FINISH:
                mRuneManager!.RefreshRuneParamEnhFinished();
                Close();
                break;
            case INPUT_RESET_CONTINUE:
                OpenConfigWindow();
                break;
            // A request under way is not called back. Its answer is still awaited and shown, then
            // the loops end.
            case INPUT_STOP_CONTINUE:
                mStopReserved = true;
                break;
        }
    }

    protected override void Refresh()
    {
        base.Refresh();
        bool raises = mResetType == ResetType.Enhance, canRaise = Rune.IsCanEnhanceEvoParam(mSelectedEvoIndex);
        // The base value can only be rolled again, so a switch to raising drops it and the hint
        // asks for another choice.
        if (raises && mSelectedTarget == ButtonType.Base) mSelectedTarget = ButtonType.None;
        bool isEvo = mSelectedTarget == ButtonType.Evo;
        mRuneDrawInfo.mRuneDrawBaseState.ShowFrame(mSelectedTarget == ButtonType.Base);
        mRuneDrawInfo.mRuneDrawBaseState.SetButtonInteractable(!raises);
        mRuneDrawInfo.mRuneDrawEvoState.ShowFrame(isEvo, mSelectedEvoIndex);
        Hint.Text = LocalizedText.Get(mSelectedTarget switch
        {
            ButtonType.None => !raises ? "sys.RUNE_CHOOSE_ANY" : Rune.GetLengthFromEvoParam() > 0 ? "sys.RUNE_CHOOSE_EVO" : "sys.RUNE_RAISE_NONE",
            ButtonType.Base => "sys.RUNE_RESET_BASE_HINT",
            _ => !raises ? "sys.RUNE_RESET_EVO_HINT" : canRaise ? "sys.RUNE_RAISE_HINT" : "sys.RUNE_RAISE_FULL",
        });
        // During a run the loop pays by the plan, so no way to pay is offered here.
        if (mIsRun || mSelectedTarget == ButtonType.None) mRuneDrawCostTemp.ClearCopies();
        else if (!isEvo) mRuneDrawCostTemp.Offer(Rune.ResetParamBaseCost, true, "sys.RUNE_RESET_BASE_CONFIRM", cost => Ask(cost, OUTPUT_RESET_BASE_START));
        else if (!raises) mRuneDrawCostTemp.Offer(Rune.ResetStatusEvoCost, true, "sys.RUNE_RESET_EVO_CONFIRM", cost => Ask(cost, OUTPUT_RESET_EVO_START));
        else mRuneDrawCostTemp.Offer(Rune.ParamEnhEvoCost, canRaise, "sys.RUNE_ENHANCE_STATUS_EVO_CONFIRM", cost => Ask(cost, OUTPUT_ENHANCE_EVO_START));
        mConfigButton.GameObject.SetActive(!mIsRun && !raises && isEvo);
        mButtonStop.GameObject.SetActive(mIsRun);
        // Locked during a run so that the player can't change the mode or close the window while
        // the coroutine works on it.
        foreach (var control in (Selectable[])[mButtonReset, mButtonEnhance, mButtonDetail, .. CloseButtons]) control.Interactable = !mIsRun;
    }

    private void OnSelectBaseStatusButton() => Select(ButtonType.Base, 0);

    private void OnSelectEvoStatusButton(int index) => Select(ButtonType.Evo, index);

    private void Select(ButtonType target, int index)
    {
        // The run keeps its current value in these same fields, and the answer uses
        // mSelectedEvoIndex to find the gauge. A tap in between would animate the wrong row.
        if (mIsRun) return;
        (mSelectedTarget, mSelectedEvoIndex) = (target, index);
        Refresh();
    }

    private void Ask(int cost, int pin)
    {
        // The target has to be set before the pin fires, as the pin carries nothing but its
        // number. In a run, cost is the place of a way to pay, not a sum.
        RuneGrowthNode.SetTarget(mRuneData, cost, mSelectedEvoIndex, mIsRun);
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
        // The run starts only on OK, after the plan has saved its choices.
        if (Open<RuneResetStatusConfigWindow>(PREFAB_PATH_RUNE_RESET_STATUS_CONFIG_WINDOW, this) is { } plan) plan.Setup(mRuneData, () => StartTask(ResetStatusContinue(plan)));
    }

    /// <summary>In each round, every chosen value that is still below its aim is rolled once. The plan comes back afterwards.</summary>
    private IEnumerator ResetStatusContinue(RuneResetStatusConfigWindow plan)
    {
        // Hidden rather than closed, since the loop goes on asking the plan.
        CanvasStack.Switch(plan.Get<Canvas>()!, false);
        (mIsRun, mStopReserved) = (true, false);
        int rounds = plan.GetContinueCount();
        // With 3 rounds this runs for 0, 1 and 2. Without a limit rounds is -1, which round
        // doesn't reach by counting up, so a stop or a lack of work ends the run.
        for (int round = 0; round != rounds && !mStopReserved && plan.HasWork(); round++)
        {
            for (int i = 0; i < Rune.GetLengthFromEvoParam() && !mStopReserved && plan.HasWork(); i++)
            {
                if (!plan.IsToggleOnForecast(i) || !plan.IsAfterParamLower(i)) continue;
                (mSelectedTarget, mSelectedEvoIndex, mRuneResetContinue) = (ButtonType.Evo, i, RuneResetContinue.Executing);
                Refresh();
                // HasWork has just made sure that a way can be paid for. Asking anew for each roll
                // lets the next chosen way take over when the first runs out. Executing is set
                // beforehand, so that an answer arriving at once is not overwritten.
                Ask(plan.GetEnoughCostIndex(), OUTPUT_RESET_EVO_START);
                while (mRuneResetContinue == RuneResetContinue.Executing) yield return null;
                // Leaves time to see the result, but is cut short by a stop or when nothing is
                // left to do.
                for (float time = 0; time < mResetStatusWaitTime && !mStopReserved && plan.HasWork(); time += Clock.Delta) yield return null;
            }
        }
        // Has to come before Refresh, which unlocks the controls and offers the ways to pay only
        // when no run is on.
        mIsRun = false;
        Refresh();
        CanvasStack.Switch(plan.Get<Canvas>()!, true);
        plan.Refresh();
    }
}
