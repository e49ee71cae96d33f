using static VIDA.RuneEnhanceSettings;

namespace VIDA;

/// <summary>Lets the player choose between one try and a run of them, and where such a run ends.</summary>
public class RuneContinueEnhance : Component
{
    /// <summary>The levels to reach, and the numbers of tries, that are on offer.</summary>
    public int[] mPlusCount = [], mEnhanceCount = [];

    /// <summary>While neither is on, one try is all.</summary>
    public Toggle mPlusCountTab, mEnhanceCountTab;
    public Toggle mPlusCountTemplate, mEnhanceCountTemplate;
    public Label mSelectedPlusCountText, mSelectedEnhanceCountText;

    private Action mOnModeChanged = static () => { };

    public int SelectedPlusCount { get; private set; }
    public int SelectedEnhanceCount { get; private set; }

    /// <summary>Levels that the rune has reached can't be chosen; the next one is.</summary>
    public void Init(BindRuneData rune, Action onModeChanged)
    {
        mOnModeChanged = onModeChanged;
        SelectedPlusCount = mPlusCount.FirstOrDefault(level => level > rune.EnhanceNum, mPlusCount[0]);
        SelectedEnhanceCount = mEnhanceCount[0];
        CreateToggles(mPlusCountTemplate, mPlusCount, "+", SelectedPlusCount, level => level > rune.EnhanceNum, level => SelectedPlusCount = level);
        CreateToggles(mEnhanceCountTemplate, mEnhanceCount, "", SelectedEnhanceCount, static _ => true, tries => SelectedEnhanceCount = tries);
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
    }

    private void CreateToggles(Toggle template, int[] values, string sign, int selected, Func<int, bool> isOpen, Action<int> select) => template.Repeat(values, (toggle, value) =>
    {
        foreach (var label in toggle.AllInChildren<Label>(inactive: true)) label.Text = sign + value;
        toggle.Interactable = isOpen(value);
        GameUtility.SetToggle(toggle, value == selected);
        toggle.Changed.Add(isOn =>
        {
            if (!isOn) return;
            select(value);
            Refresh();
        });
    });

    private void Refresh()
    {
        mPlusCountTemplate.Transform.Parent!.GameObject.SetActive(mPlusCountTab.IsOn);
        mEnhanceCountTemplate.Transform.Parent!.GameObject.SetActive(mEnhanceCountTab.IsOn);
        mSelectedPlusCountText.Text = LocalizedText.Get("sys.RUNE_CONTINUE_ENHANCE_SETTING_TEXT1", SelectedPlusCount);
        mSelectedEnhanceCountText.Text = LocalizedText.Get("sys.RUNE_CONTINUE_ENHANCE_SETTING_TEXT2", SelectedEnhanceCount);
    }
}
