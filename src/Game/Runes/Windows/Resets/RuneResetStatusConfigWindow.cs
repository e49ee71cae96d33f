namespace VIDA;

/// <summary>Lets the player plan a run of resets, and answers what is to be done next while it goes on.</summary>
public class RuneResetStatusConfigWindow : Popup
{
    public RuneStatusGaugeSelector mStatusGauseSelector;
    public RuneResetEvoStatusForecast mRuneResetEvoStatusForecast;
    public RuneResetEvoStatusPriority mRuneResetEvoStatusPriority;
    public RuneResetEvoStatusCount mRuneResetEvoStatusCount;
    public VIDA_Button mOkButton;

    private RuneData mRune = new();

    public void Setup(BindRuneData rune, Action onClickOK)
    {
        mRune = rune.Rune!;
        mStatusGauseSelector.Setup(mRune, Refresh);
        mRuneResetEvoStatusForecast.Setup(mStatusGauseSelector, mRune, Refresh);
        mRuneResetEvoStatusCount.Setup(Refresh);
        mRuneResetEvoStatusPriority.Setup(mRune, Refresh, CalcUseCount());
        Bind(mOkButton, () =>
        {
            SavePrefs();
            onClickOK();
        });
        OnClosed = SavePrefs;
        Refresh();
    }

    public void Refresh()
    {
        mRuneResetEvoStatusForecast.Refresh();
        mRuneResetEvoStatusPriority.SetUseCount(CalcUseCount());
        mOkButton.Interactable = HasWork();
    }

    public bool IsToggleOnForecast(int index) => mRuneResetEvoStatusForecast.IsToggleOnForecast(index);

    public bool IsAfterParamLower(int index) => mRuneResetEvoStatusForecast.IsAfterParamLower(index);

    public int GetEnoughCostIndex() => mRuneResetEvoStatusPriority.GetEnoughCostIndex();

    public int GetContinueCount() => mRuneResetEvoStatusCount.GetContinueCount();

    /// <summary>Whether a chosen value is still below its aim, and can be paid for.</summary>
    public bool HasWork() => GetEnoughCostIndex() >= 0 && mRuneResetEvoStatusForecast.GetToggleOnCount() > 0;

    /// <summary>The resets that the player may pay for; -1 without a limit.</summary>
    private int CalcUseCount() => GetContinueCount() is >= 0 and var rounds ? rounds * mRuneResetEvoStatusForecast.GetToggleOnCount() : -1;

    private void SavePrefs()
    {
        mStatusGauseSelector.SavePrefs();
        mRuneResetEvoStatusForecast.SavePrefs();
        mRuneResetEvoStatusCount.SavePrefs();
        mRuneResetEvoStatusPriority.SavePrefs();
    }
}
