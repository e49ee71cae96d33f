/*
 * Lets the player limit the rounds of a run with a toggle and a slider. Setup restores both from
 * the saved config and SavePrefs stores them; a change by the player redraws the slider and then
 * calls the callback from Setup.
 */
namespace VIDA;

/// <summary>How many rounds a run of resets may take.</summary>
public class RuneResetEvoStatusCount : Component
{
    private const string KEY_NAME = "RUNESETTING.RESETCOUNT";
    private const int MIN_COUNT = 1, MAX_COUNT = 99;

    /// <summary>While it is off, there is no limit.</summary>
    public Toggle mToggleCount;
    public CountSlider mCountUpDownCommon;

    private Action mOnValueChanged = static () => { };

    public void Setup(Action onValueChanged)
    {
        mOnValueChanged = onValueChanged;
        var config = RuneResetConfig.Load<Config>(KEY_NAME) ?? new();
        // The limit is on only if isOnCount is set and isOnNoLimit is not. With nothing saved both
        // are false, so a first use has no limit.
        GameUtility.SetToggle(mToggleCount, config.isOnCount && !config.isOnNoLimit);
        Show(config.num);
    }

    /// <returns>-1 without a limit.</returns>
    public int GetContinueCount() => mToggleCount.IsOn ? mCountUpDownCommon.Value : -1;

    public void SavePrefs() => RuneResetConfig.Save(KEY_NAME, new Config { num = mCountUpDownCommon.Value, isOnNoLimit = !mToggleCount.IsOn, isOnCount = mToggleCount.IsOn });

    protected override void Awake()
    {
        mToggleCount.Changed.Add(_ => OnValueChanged(mCountUpDownCommon.Value));
        mCountUpDownCommon.OnChange = OnValueChanged;
    }

    private void OnValueChanged(int count)
    {
        Show(count);
        mOnValueChanged();
    }

    private void Show(int count)
    {
        // Clamping also repairs loaded values: the 0 of a new Config becomes 1, and 150 becomes
        // 99.
        mCountUpDownCommon.Show(Math.Clamp(count, MIN_COUNT, MAX_COUNT), MAX_COUNT, least: MIN_COUNT);
        mCountUpDownCommon.GameObject.SetActive(mToggleCount.IsOn);
    }

    public class Config
    {
        public int num;
        public bool isOnNoLimit, isOnCount;
    }
}
