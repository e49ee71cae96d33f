/*
 * Sets the aim of a run of resets from two parts: a selector that steps through the kinds of
 * value, and a slider for the least value wanted. The chosen kind supplies the slider's limits, so
 * the kind has to be set before a value is shown. Changes by the player go to the callback from
 * Setup, while loading the stored choice shows it without calling that callback directly.
 */
namespace VIDA;

/// <summary>What a run of resets aims at: a kind of value, and how high it shall be at least.</summary>
public class RuneStatusGaugeSelector : Component
{
    private const string KEY_NAME = "RUNESETTING.GAUGESELECTOR";

    public RuneEvoStatusSelector mRuneEvoStatusSelector;
    public CountSlider mSliderCommon;

    private RuneData mRune = new();
    private Action mOnValueChanged = static () => { };

    public RuneLotteryEvoState Kind => mRuneEvoStatusSelector.SelectedEvoState;
    public int Value => mSliderCommon.Value;

    public void Setup(RuneData rune, Action callback)
    {
        (mRune, mOnValueChanged) = (rune, callback);
        // A new kind has other limits, so the old value is dropped. int.MaxValue is clamped to
        // lot_max, and the aim starts at the highest.
        mRuneEvoStatusSelector.Setup(rune, _ => OnChangedParameter(int.MaxValue));
        mSliderCommon.OnChange = OnChangedParameter;
        LoadPrefs();
    }

    public void SavePrefs() =>
        RuneResetConfig.Save(KEY_NAME, new Config { slot = mRune.Slot, select_index = mRuneEvoStatusSelector.SelectedEvoStateIndex, value = Value });

    /// <summary>A choice holds for all runes of one slot.</summary>
    private void LoadPrefs()
    {
        // With nothing stored, or a choice for another slot, this gives the first kind at its
        // highest value.
        var config = RuneResetConfig.Load<Config>(KEY_NAME) is { } stored && stored.slot == mRune.Slot ? stored : new Config { value = int.MaxValue };
        mRuneEvoStatusSelector.SetSelectedEvoStateIndex(config.select_index);
        Show(config.value);
    }

    private void OnChangedParameter(int value)
    {
        Show(value);
        mOnValueChanged();
    }

    /// <summary>
    /// With limits of 3 and 8, for example, int.MaxValue becomes 8 and 0 becomes 3.
    /// </summary>
    private void Show(int value) => mSliderCommon.Show(Math.Clamp(value, Kind.lot_min, Kind.lot_max), Kind.lot_max, least: Kind.lot_min);

    public class Config
    {
        public int slot, select_index, value;
    }
}

/// <summary>Steps through the kinds of value that a rune's evolutions can draw.</summary>
public class RuneEvoStatusSelector : Component
{
    public Label mTextStatus;
    public VIDA_Button mButtonLeft, mButtonRight;

    private List<RuneLotteryEvoState> mLotteryEvoState = [];
    private Action<RuneLotteryEvoState> m_OnChangedValue = static _ => { };

    public int SelectedEvoStateIndex { get; private set; }
    /// <summary>
    /// Setup fills the list but leaves the index as it was, so SetSelectedEvoStateIndex has to
    /// follow before this is read.
    /// </summary>
    public RuneLotteryEvoState SelectedEvoState => mLotteryEvoState[SelectedEvoStateIndex];

    public void Setup(RuneData rune, Action<RuneLotteryEvoState> onChangedValueCallback) =>
        (mLotteryEvoState, m_OnChangedValue) = ([.. (rune.RuneParam?.RuneEvoStatePack?.RuneEvoStates ?? []).OfType<RuneLotteryEvoState>()], onChangedValueCallback);

    /// <param name="index">Goes round at both ends.</param>
    public void SetSelectedEvoStateIndex(int index)
    {
        // With 4 kinds, -1 becomes 3 and 4 becomes 0. Adding the count first matters because %
        // keeps the sign of a negative number.
        SelectedEvoStateIndex = (index + mLotteryEvoState.Count) % mLotteryEvoState.Count;
        mTextStatus.Text = LocalizedText.Get("sys." + SelectedEvoState.type);
    }

    protected override void Awake()
    {
        Popup.Bind(mButtonLeft, OnButtonLeft);
        Popup.Bind(mButtonRight, OnButtonRight);
    }

    private void OnButtonLeft() => OnChangedValue(SelectedEvoStateIndex - 1);

    private void OnButtonRight() => OnChangedValue(SelectedEvoStateIndex + 1);

    /// <summary>
    /// Only the buttons come through here. SetSelectedEvoStateIndex alone tells nobody, which suits
    /// loading.
    /// </summary>
    private void OnChangedValue(int index)
    {
        SetSelectedEvoStateIndex(index);
        m_OnChangedValue(SelectedEvoState);
    }
}
