namespace VIDA;

/// <summary>The values of a rune beside what they shall become. The player says which of them a run of resets may roll.</summary>
public class RuneResetEvoStatusForecast : Component
{
    private const string KEY_NAME = "RUNESETTING.RUNEFORECAST";

    public RuneResetEvoStatusForecastChild mForecastChild;

    private RuneData mRune = new();
    private RuneStatusGaugeSelector mSelector;
    private List<RuneResetEvoStatusForecastChild> mForecastList = [];

    public void Setup(RuneStatusGaugeSelector selector, RuneData rune, Action onValueChanged)
    {
        (mSelector, mRune) = (selector, rune);
        bool[] isOn = RuneResetConfig.Load<Config>(KEY_NAME) is { } config && config.iname == rune.iname ? config.isOn : [];
        mForecastList = mForecastChild.Repeat(Enumerable.Range(0, GameManager.Instance.MasterParam.FixParam.RuneMaxEvoNum), (row, i) =>
        {
            row.GameObject.Name = $"Roll {i + 1}";
            row.Setup(isLock: i >= rune.GetLengthFromEvoParam(), isOn.ElementAtOrDefault(i), onValueChanged);
        });
        Refresh();
    }

    public void Refresh()
    {
        string target = LocalizedText.Get("sys.RUNE_PLAN_AIM", LocalizedText.Get("sys." + mSelector.Kind.type), mSelector.Value);
        foreach (var (i, row) in mForecastList.Index()) row.Refresh(mRune, i, target, !IsAfterParamLower(i));
    }

    /// <summary>How many values are still to be rolled.</summary>
    public int GetToggleOnCount() => mForecastList.Index().Count(row => row.Item.IsToggleOn && IsAfterParamLower(row.Index));

    public bool IsToggleOnForecast(int index) => mForecastList.ElementAtOrDefault(index)?.IsToggleOn == true;

    /// <summary>Whether a value is below its aim. One of another kind counts as none.</summary>
    public bool IsAfterParamLower(int index) => mRune.state.evo_state.ElementAtOrDefault(index) is { } now
        && (now.evo_lot?.type == mSelector.Kind.type && now.evo_lot.calc == mSelector.Kind.calc ? now.val : 0) < mSelector.Value;

    /// <summary>A choice holds for all runes of one kind.</summary>
    public void SavePrefs() => RuneResetConfig.Save(KEY_NAME, new Config { iname = mRune.iname, isOn = [.. mForecastList.Select(static row => row.IsToggleOn)] });

    public class Config
    {
        public string? iname;
        public bool[] isOn = [];
    }
}

/// <summary>One value, what it shall become, and a mark once it is that. A tap chooses it. Those that the rune doesn't have yet are locked.</summary>
public class RuneResetEvoStatusForecastChild : Component
{
    public RuneDrawEvoStateOneSetting mStatusBefore;
    public Label mStatusAfter;
    public GameObject mDisableImage;

    public bool IsLock { get; private set; }
    public bool IsToggleOn { get; private set; }

    public void Setup(bool isLock, bool isOn, Action onValueChanged)
    {
        IsLock = isLock;
        mStatusAfter.Transform.Parent!.GameObject.SetActive(!isLock);
        SetToggle(isOn && !isLock);
        Popup.Bind(mStatusBefore.Button, () =>
        {
            SetToggle(!IsToggleOn);
            onValueChanged();
        });
    }

    public void Refresh(RuneData rune, int index, string target, bool isReached)
    {
        mStatusBefore.SetEvoStatus(rune, index);
        mStatusAfter.Text = target;
        mDisableImage.SetActive(isReached);
    }

    private void SetToggle(bool isOn)
    {
        IsToggleOn = isOn;
        mStatusBefore.SetShowFrame(isOn);
    }
}
