using static VIDA.RuneEnhanceSettings;

namespace VIDA;

/// <summary>Lets the player choose between one try and a run of them, and where such a run ends.</summary>
public class RuneContinueEnhance : Component
{
    /// <summary>By mode.</summary>
    public Toggle[] ModeTabs = [];

    public Label LimitText;
    public CountSlider Limit;
    public int MostTries = 20;

    private BindRuneData mTargetRune = new();
    private int mLimit = int.MaxValue;

    private eEnhanceMode Mode => (eEnhanceMode)Math.Max(Array.FindIndex(ModeTabs, static tab => tab.IsOn), 0);

    public void Init(BindRuneData rune, Action onChange)
    {
        mTargetRune = rune;
        foreach (var tab in ModeTabs) tab.Changed.Add(_ => onChange());
        Limit.OnChange = value =>
        {
            mLimit = value;
            onChange();
        };
    }

    /// <param name="value">The level to reach, or the number of tries.</param>
    public void GetEnhanceSettingParam(out eEnhanceMode mode, out int value) => (mode, value) = (Mode, Limit.Value);

    public void Refresh(bool isRunning)
    {
        Limit.Transform.Parent!.GameObject.SetActive(Mode != eEnhanceMode.Normal);
        bool byLevel = Mode == eEnhanceMode.Limit_PlusCount;
        int most = byLevel ? GameManager.Instance.MasterParam.FixParam.RuneEnhNextNum : MostTries, least = byLevel ? Math.Min(mTargetRune.EnhanceNum + 1, most) : 1;
        Limit.Show(Math.Clamp(mLimit, least, most), most, least: least);
        LimitText.Text = LocalizedText.Get(byLevel ? "sys.RUNE_CONTINUE_ENHANCE_SETTING_TEXT1" : "sys.RUNE_CONTINUE_ENHANCE_SETTING_TEXT2", Limit.Value);
        foreach (var tab in ModeTabs) tab.Interactable = !isRunning;
    }
}
