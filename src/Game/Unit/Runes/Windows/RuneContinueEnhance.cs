/*
 * Lets the player pick a single try, a run up to a level, or a run of so many tries. Two tabs
 * share one slider; a change goes into the number of the active tab, Refresh clamps both numbers
 * and redraws, and GetEnhanceSettingParam hands mode and value to the caller. Init supplies the
 * rune, whose level sets the lowest goal.
 */
using static VIDA.RuneEnhanceSettings;

namespace VIDA;

/// <summary>Lets the player choose between one try and a run of them, and where such a run ends.</summary>
public class RuneContinueEnhance : Component
{
    /// <summary>While neither is on, one try is all.</summary>
    public Toggle mPlusCountTab, mEnhanceCountTab;
    public Label mSelectedCountText;
    public CountSlider mCount;

    /// <summary>The most tries of a run.</summary>
    public int mEnhanceCount = 20;

    private BindRuneData mTargetRune = new();
    private Action mOnModeChanged = static () => { };

    /// <summary>
    /// Starts at the top of int, so the first Refresh clamps it down to the highest level allowed;
    /// the number of tries below likewise begins at mEnhanceCount.
    /// </summary>
    public int SelectedPlusCount { get; private set; } = int.MaxValue;
    public int SelectedEnhanceCount { get; private set; } = int.MaxValue;

    public void Init(BindRuneData rune, Action onModeChanged)
    {
        (mTargetRune, mOnModeChanged) = (rune, onModeChanged);
        Refresh();
    }

    /// <param name="value">The level to reach, or the number of tries.</param>
    public void GetEnhanceSettingParam(out eEnhanceMode mode, out int value) => (mode, value) =
        mEnhanceCountTab.IsOn ? (eEnhanceMode.Limit_EnhanceCount, SelectedEnhanceCount)
        : mPlusCountTab.IsOn ? (eEnhanceMode.Limit_PlusCount, SelectedPlusCount)
        : (eEnhanceMode.Normal, 0);

    protected override void Awake()
    {
        foreach (var tab in new[] { mPlusCountTab, mEnhanceCountTab })
        {
            tab.Changed.Add(_ =>
            {
                Refresh();
                mOnModeChanged();
            });
        }
        mCount.OnChange = value =>
        {
            // The tabs have separate numbers, so switching between them keeps the choice made in
            // the other.
            if (mEnhanceCountTab.IsOn) SelectedEnhanceCount = value;
            else SelectedPlusCount = value;
            Refresh();
        };
    }

    private void Refresh()
    {
        // If the highest level is 15, a rune at 3 can aim for 4 to 15. At 15 the Min keeps next at
        // 15; with 16 the Clamp below would throw, as its minimum would exceed its maximum.
        int highest = GameManager.Instance.MasterParam.FixParam.RuneEnhNextNum, next = Math.Min(mTargetRune.EnhanceNum + 1, highest);
        SelectedPlusCount = Math.Clamp(SelectedPlusCount, next, highest);
        SelectedEnhanceCount = Math.Clamp(SelectedEnhanceCount, 1, mEnhanceCount);
        // A single try needs no number, so the slider's parent is hidden while both tabs are off.
        mCount.Transform.Parent!.GameObject.SetActive(mPlusCountTab.IsOn || mEnhanceCountTab.IsOn);
        if (mEnhanceCountTab.IsOn) Show("sys.RUNE_CONTINUE_ENHANCE_SETTING_TEXT2", SelectedEnhanceCount, 1, mEnhanceCount);
        else Show("sys.RUNE_CONTINUE_ENHANCE_SETTING_TEXT1", SelectedPlusCount, next, highest);
    }

    private void Show(string key, int value, int least, int most)
    {
        mCount.Show(value, most, least: least);
        mSelectedCountText.Text = LocalizedText.Get(key, value);
    }
}
