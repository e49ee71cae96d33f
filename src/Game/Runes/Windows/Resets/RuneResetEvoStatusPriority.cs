namespace VIDA;

/// <summary>The ways to pay for a reset. The player says which of them a run may use, and in which order.</summary>
public class RuneResetEvoStatusPriority : Component
{
    private const string KEY_NAME = "RUNESETTING.RESETCONFIG";

    public RuneResetEvoStatusPriorityChild mPriorityChildTemplate;

    /// <summary>Says what the sums are for.</summary>
    public Label mUseCountText;

    /// <summary>As the rune lists them, whatever their order on the screen.</summary>
    private List<RuneResetEvoStatusPriorityChild> mPriorityChildList = [];
    private RuneData mRune = new();
    private Action mOnValueChanged = static () => { };

    /// <summary>By rarity, since the ways to pay depend on it.</summary>
    private string Key => KEY_NAME + mRune.Rarity;

    private IEnumerable<RuneResetEvoStatusPriorityChild> Chosen => mPriorityChildList.Where(static row => row.Priority > 0).OrderBy(static row => row.Priority);

    public void Setup(RuneData rune, Action onValueChanged, int use_count)
    {
        (mRune, mOnValueChanged) = (rune, onValueChanged);
        mPriorityChildList = mPriorityChildTemplate.Repeat((rune.ResetStatusEvoCost ?? []).Index(), (row, way) =>
        {
            row.GameObject.Name = $"Way {way.Index + 1}";
            row.Setup(way.Item, OnValueChanged);
        });
        foreach (var (i, cost) in (rune.ResetStatusEvoCost ?? []).Index())
            if (cost is { use_coin: > 0 }) mPriorityChildList[i].Transform.SiblingIndex = mPriorityChildList[i].Transform.Parent!.ChildCount - 1; // gems are the last resort
        SetUseCount(use_count);
        LoadPrefs();
    }

    /// <param name="use_count">The resets that a run can come to; -1 if nobody knows.</param>
    public void SetUseCount(int use_count)
    {
        mUseCountText.Text = LocalizedText.Get(use_count < 0 ? "sys.RUNE_PLAN_EACH" : "sys.RUNE_PLAN_ALL");
        foreach (var row in mPriorityChildList) row.SetUseCount(Math.Max(use_count, 1));
    }

    /// <summary>The place of the first way that the player can afford, or -1.</summary>
    public int GetEnoughCostIndex() => Chosen.FirstOrDefault(static row => row.IsEnoughCost) is { } way ? mPriorityChildList.IndexOf(way) : -1;

    public void SavePrefs() => RuneResetConfig.Save(Key, new Config { priority = [.. mPriorityChildList.Select(static row => row.Priority)] });

    private void LoadPrefs()
    {
        foreach (var (row, priority) in mPriorityChildList.Zip(RuneResetConfig.Load<Config>(Key)?.priority ?? [])) row.SetPriority(priority);
        PrioritySort();
    }

    private void OnValueChanged()
    {
        PrioritySort();
        mOnValueChanged();
    }

    /// <summary>Counts the chosen ways anew. One that was just chosen comes last; one that was left out leaves no gap.</summary>
    private void PrioritySort()
    {
        foreach (var (i, row) in Chosen.Index()) row.SetPriority(i + 1);
    }

    public class Config
    {
        /// <summary>By way to pay, from 1; 0 for one that is not used.</summary>
        public int[] priority = [];
    }
}

/// <summary>One way to pay, with its place in the player's order.</summary>
public class RuneResetEvoStatusPriorityChild : Component
{
    public Toggle mTogglePriority;
    public RuneDrawCost mRuneDrawCost;
    public Label mNumber;

    private RuneCost? mRuneCost;
    private Action mOnValueChanged = static () => { };

    /// <summary>From 1; 0 while it is not used.</summary>
    public int Priority { get; private set; }

    public bool IsEnoughCost => mRuneDrawCost.IsEnoughCost;

    public void Setup(RuneCost? cost, Action onValueChanged)
    {
        (mRuneCost, mOnValueChanged) = (cost, onValueChanged);
        SetPriority(0);
    }

    public void SetUseCount(int use_count) => mRuneDrawCost.SetDrawParam(mRuneCost, use_count);

    public void SetPriority(int priority)
    {
        Priority = priority;
        mNumber.Text = priority > 0 ? $"{priority}" : "";
        GameUtility.SetToggle(mTogglePriority, priority > 0);
    }

    protected override void Awake() => mTogglePriority.Changed.Add(OnValueChanged);

    private void OnValueChanged(bool isOn)
    {
        SetPriority(isOn ? int.MaxValue : 0);
        mOnValueChanged();
    }
}
