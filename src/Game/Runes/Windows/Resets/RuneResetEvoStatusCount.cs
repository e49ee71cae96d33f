/*
 * Holds the choice between a run without a limit and one of a set number of rounds, and keeps it
 * on the device. Setup loads the stored choice, changes of the toggle or slider go to the
 * callback, and GetContinueCount turns the choice into a number.
 */
namespace VIDA;

/// <summary>How many rounds a run of resets may take.</summary>
public class RuneResetEvoStatusCount : Component
{
    private const string KEY_NAME = "RUNESETTING.RESETCOUNT";
    private const int MIN_COUNT = 1, MAX_COUNT = 99;

    /// <summary>One of them is on.</summary>
    public Toggle mToggleNoLimit, mToggleCount;
    public CountSlider mCountUpDownCommon;

    private Action mOnValueChanged = static () => { };

    public void Setup(Action onValueChanged)
    {
        mOnValueChanged = onValueChanged;
        LoadPrefs();
    }

    /// <returns>-1 without a limit.</returns>
    public int GetContinueCount() => mToggleCount.IsOn ? mCountUpDownCommon.Value : -1;

    public void SavePrefs() => RuneResetConfig.Save(KEY_NAME, new Config { num = mCountUpDownCommon.Value, isOnNoLimit = mToggleNoLimit.IsOn, isOnCount = mToggleCount.IsOn });

    protected override void Awake()
    {
        // The count itself stays the same here; Show has to run again so that the slider appears
        // or goes with the toggle.
        mToggleCount.Changed.Add(_ => OnValueChanged(mCountUpDownCommon.Value));
        mCountUpDownCommon.OnChange = OnValueChanged;
    }

    private void LoadPrefs()
    {
        var config = RuneResetConfig.Load<Config>(KEY_NAME) ?? new();
        // With nothing stored both flags are false, which means no limit. Two true flags mean the
        // same.
        bool isCounted = config.isOnCount && !config.isOnNoLimit;
        GameUtility.SetToggle(mToggleNoLimit, !isCounted);
        GameUtility.SetToggle(mToggleCount, isCounted);
        // Comes after the toggles, since Show reads mToggleCount. A num of 0 from a new Config
        // becomes 1.
        Show(config.num);
    }

    private void OnValueChanged(int count)
    {
        Show(count);
        mOnValueChanged();
    }

    private void Show(int count)
    {
        mCountUpDownCommon.Show(Math.Clamp(count, MIN_COUNT, MAX_COUNT), MAX_COUNT, least: MIN_COUNT);
        mCountUpDownCommon.GameObject.SetActive(mToggleCount.IsOn);
    }

    public class Config
    {
        public int num;
        public bool isOnNoLimit, isOnCount;
    }
}
