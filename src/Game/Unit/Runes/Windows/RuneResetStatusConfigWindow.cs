/*
 * Edits a RuneResetPlan and hands it to the caller's onClickOK. Setup loads the plan for the rune
 * and ties the controls to Change, which applies one edit to mPlan and redraws the window from it,
 * so mPlan is the one place where the choices live. Closing saves the plan.
 */
namespace VIDA;

/// <summary>Lets the player plan a run of resets.</summary>
public class RuneResetStatusConfigWindow : Popup
{
    public const string PATH = "UI/Rune/RuneResetStatusConfigWindow";

    public Label mTextStatus;
    public VIDA_Button mButtonLeft, mButtonRight, mOkButton;
    public CountSlider Target, Rounds;
    public Toggle mToggleCount;
    public RuneDrawEvoStateOneSetting mForecastChild;
    public GrowthRow mPriorityChildTemplate;

    private RuneData mRune = new();
    private RuneResetPlan mPlan = new();

    public void Setup(RuneData rune, Action<RuneResetPlan> onClickOK)
    {
        (mRune, mPlan) = (rune, RuneResetPlan.Load(rune));
        // Aim clamps int.MaxValue, so a newly picked kind starts at its own lot_max.
        Bind(mButtonLeft, () => Change(() => mPlan.Aim(mPlan.KindIndex - 1, int.MaxValue)));
        Bind(mButtonRight, () => Change(() => mPlan.Aim(mPlan.KindIndex + 1, int.MaxValue)));
        Target.OnChange = value => Change(() => mPlan.Aim(mPlan.KindIndex, value));
        Rounds.OnChange = value => Change(() => mPlan.Rounds = Math.Clamp(value, RuneResetPlan.MIN_COUNT, RuneResetPlan.MAX_COUNT));
        GameUtility.SetToggle(mToggleCount, mPlan.IsLimited);
        mToggleCount.Changed.Add(isOn => Change(() => mPlan.IsLimited = isOn));
        // Bound to closing and not to mOkButton, so saving doesn't depend on a run being started.
        OnClosed = () => mPlan.Save(rune);
        BindClosing(mOkButton, () => onClickOK(mPlan));
        Refresh();
    }

    /// <summary>
    /// A re-added entry goes to the end of the Costs list: flipping 0 twice turns [0, 2] into [2,
    /// 0], so the order of picking is the priority. Slots stay sorted by number.
    /// </summary>
    private static void Flip(ICollection<int> chosen, int index)
    {
        if (!chosen.Remove(index)) chosen.Add(index);
    }

    private void Change(Action change)
    {
        change();
        Refresh();
    }

    private void Refresh()
    {
        mTextStatus.Text = LocalizedText.Get("sys." + mPlan.Kind.type);
        Target.Show(mPlan.Value, mPlan.Kind.lot_max, least: mPlan.Kind.lot_min);
        Rounds.GameObject.SetActive(mPlan.IsLimited);
        Rounds.Show(mPlan.Rounds, RuneResetPlan.MAX_COUNT, least: RuneResetPlan.MIN_COUNT);
        mForecastChild.Repeat(Enumerable.Range(0, mRune.GetLengthFromEvoParam()), (row, i) =>
        {
            row.GameObject.Name = $"Roll {i + 1}";
            row.SetEvo(mRune, i);
            row.SetAim(LocalizedText.Get("sys.RUNE_PLAN_AIM", LocalizedText.Get("sys." + mPlan.Kind.type), mPlan.Value), !mPlan.IsAfterParamLower(mRune, i));
            row.SetShowFrame(mPlan.Slots.Contains(i));
            Bind(row.Button, () => Change(() => Flip(mPlan.Slots, i)));
        });
        // Index comes before Where, so way.Index still points into ResetStatusEvoCost after gaps
        // are dropped. False sorts before true, which puts the ways that use coins last.
        mPriorityChildTemplate.Repeat((mRune.ResetStatusEvoCost ?? []).Index().Where(static way => way.Item != null).OrderBy(static way => way.Item!.use_coin > 0), (row, way) =>
        {
            int priority = mPlan.Costs.IndexOf(way.Index) + 1;
            row.GameObject.Name = $"Way {way.Index + 1}";
            string all = mPlan.IsLimited ? LocalizedText.Get("sys.RUNE_PLAN_COST", RuneDrawCost.CreateCostText(way.Item!, mPlan.MostSteps)) : LocalizedText.Get("sys.RUNE_PLAN_EACH");
            row.Show(null, RuneDrawCost.CreateCostText(way.Item!), all, priority > 0 ? $"{priority}" : "");
            row.Mark!.SetActive(priority > 0);
            row.OnClick(() => Change(() => Flip(mPlan.Costs, way.Index)));
        });
        // Off while nothing can be paid or no chosen slot is below the aim.
        mOkButton.Interactable = mPlan.HasWork(mRune);
    }
}
