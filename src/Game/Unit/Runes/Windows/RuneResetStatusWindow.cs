/*
 * Resets or raises one value of a rune at the player's choice, or runs a whole plan of resets.
 * Refresh offers the payments that fit mSelected and the tab, and a choice leads to Reset or
 * Raise, which send the request and show the outcome. ResetStatusContinue takes steps from a
 * RuneResetPlan and feeds them through the same Reset; mIsRunning locks the controls until it
 * ends.
 */
using System.Collections;

namespace VIDA;

/// <summary>Rolls a value of a rune again, once or until it is good enough, or raises one that an evolution brought.</summary>
public class RuneResetStatusWindow : RuneWindow
{
    public const string PATH = "UI/Rune/RuneResetStatusWindow";

    public float mResetStatusWaitTime = 1.5f;
    public Toggle mButtonReset, mButtonEnhance;
    public Label Hint;
    public RuneDrawCost mRuneDrawCostTemp;
    public VIDA_Button mConfigButton, mButtonStop;
    public FlowNode_ReqRuneResetParamBase ResetBase;
    public FlowNode_ReqRuneResetStatusEvo ResetEvo;
    public FlowNode_ReqRuneParamEnhEvo EnhanceEvo;

    /// <summary>
    /// Null for no choice, RuneDrawInfo.BaseRow for the base value, otherwise the index of an
    /// evolution value.
    /// </summary>
    private int? mSelected;
    private bool mIsRunning, mStopReserved;

    public override void Setup(BindRuneData rune)
    {
        base.Setup(rune);
        mRuneDrawInfo.OnRowSelected = row =>
        {
            // During a run a click doesn't move the choice, and Refresh puts the frame back on the
            // row being reset.
            if (!mIsRunning) mSelected = row;
            Refresh();
        };
        foreach (var tab in new[] { mButtonReset, mButtonEnhance }) tab.Changed.Add(_ => Refresh());
        Bind(mConfigButton, () => Open<RuneResetStatusConfigWindow>(RuneResetStatusConfigWindow.PATH, this)?.Setup(Rune, plan => StartTask(ResetStatusContinue(plan))));
        Bind(mButtonStop, () => mStopReserved = true);
    }

    protected override void Refresh()
    {
        base.Refresh();
        bool raises = mButtonEnhance.IsOn;
        // Raising is only for evolution values, so the base row is let go on that tab.
        if (raises && mSelected == RuneDrawInfo.BaseRow) mSelected = null;
        mRuneDrawInfo.ShowFrame(mSelected);
        Hint.Text = mSelected switch
        {
            null => LocalizedText.Get(raises ? "sys.RUNE_CHOOSE_EVO" : "sys.RUNE_CHOOSE_ANY"),
            RuneDrawInfo.BaseRow => LocalizedText.Get("sys.RUNE_BASE_STATUS_RANGE", Rune.state.base_state.base_lot?.lot_min ?? 0, Rune.state.base_state.base_lot?.lot_max ?? 0),
            int row => LocalizedText.Get(!raises ? "sys.RUNE_RESET_EVO_HINT" : Rune.IsCanEnhanceEvoParam(row) ? "sys.RUNE_RAISE_HINT" : "sys.RUNE_RAISE_FULL"),
        };
        // The first case also clears the offers during a run, so no second request can be started
        // from them.
        if (mSelected is not { } index || mIsRunning) mRuneDrawCostTemp.ClearCopies();
        else if (index == RuneDrawInfo.BaseRow) mRuneDrawCostTemp.Offer(Rune.ResetParamBaseCost, true, "sys.RUNE_RESET_BASE_CONFIRM", cost => Reset(ResetBase, cost, index));
        else if (!raises) mRuneDrawCostTemp.Offer(Rune.ResetStatusEvoCost, true, "sys.RUNE_RESET_EVO_CONFIRM", cost => Reset(ResetEvo, cost, index));
        else mRuneDrawCostTemp.Offer(Rune.ParamEnhEvoCost, Rune.IsCanEnhanceEvoParam(index), "sys.RUNE_ENHANCE_STATUS_EVO_CONFIRM", cost => Raise(cost, index));
        // A null mSelected compares as false with >= 0, which hides the button too.
        mConfigButton.GameObject.SetActive(!mIsRunning && !raises && mSelected >= 0);
        mButtonStop.GameObject.SetActive(mIsRunning);
        foreach (var control in (Selectable[])[mButtonReset, mButtonEnhance, mButtonDetail, .. CloseButtons]) control.Interactable = !mIsRunning;
    }

    /// <summary>
    /// The callback gets true after the outcome is shown and false if the request fails; the run
    /// waits for one of them.
    /// </summary>
    private void Reset(RuneGrowthNode request, int cost, int index, Action<bool>? then = null)
    {
        request.SetTarget(mRuneData, cost, Math.Max(index, 0));
        request.Send(() =>
        {
            ShowOutcome(true, "sys.RUNE_OUTCOME_RESET");
            mRuneDrawInfo.Row(index).StartGaugeAnim();
            then?.Invoke(true);
        }, () => then?.Invoke(false));
    }

    private void Raise(int cost, int index)
    {
        EnhanceEvo.SetTarget(mRuneData, cost, index);
        EnhanceEvo.Send(() =>
        {
            ShowOutcome(EnhanceEvo.IsResultSuccess, EnhanceEvo.IsResultSuccess ? "sys.RUNE_OUTCOME_SUCCESS" : "sys.RUNE_OUTCOME_UNCHANGED");
            mRuneDrawInfo.Row(index).StartGaugeAnim(EnhanceEvo.BackupRune.Rune!.PowerPercentageFromEvoParam(index));
        });
    }

    private IEnumerator ResetStatusContinue(RuneResetPlan plan)
    {
        (mIsRunning, mStopReserved) = (true, false);
        foreach (var (index, cost) in plan.Steps(Rune))
        {
            mSelected = index;
            Refresh();
            bool? went = null;
            Reset(ResetEvo, cost, index, result => went = result);
            while (went is null) yield return null;
            // Checked before the pause, so a finished plan ends at once. A stop asked for during a
            // request takes effect only after the answer; during the pause it cuts the pause
            // short.
            if (went == false || !plan.HasWork(Rune)) break;
            for (float time = 0; time < mResetStatusWaitTime && !mStopReserved; time += Clock.Delta) yield return null;
            if (mStopReserved) break;
        }
        mIsRunning = false;
        Refresh();
    }
}
