namespace VIDA;

/// <summary>The ways to pay for a reset. The player says which of them a run may use, and in which order.</summary>
public class RuneResetEvoStatusPriority : Component
{
    private const string KEY_NAME = "RUNESETTING.RESETCONFIG";

    public GrowthRow mPriorityChildTemplate;

    /// <summary>The chosen ways by their places, the preferred one first.</summary>
    private readonly List<int> mPriorityList = [];
    private RuneData mRune = new();
    private Action mOnValueChanged = static () => { };

    /// <summary>By rarity, since the ways to pay depend on it.</summary>
    private string Key => KEY_NAME + mRune.Rarity;

    private RuneCost?[] Costs => mRune.ResetStatusEvoCost ?? [];

    public void Setup(RuneData rune, Action onValueChanged)
    {
        (mRune, mOnValueChanged) = (rune, onValueChanged);
        LoadPrefs();
    }

    /// <param name="use_count">The resets that a run can come to; -1 if nobody knows.</param>
    public void SetUseCount(int use_count) =>
        mPriorityChildTemplate.Repeat(Costs.Index().Where(static way => way.Item != null).OrderBy(static way => way.Item!.use_coin > 0), (row, way) =>
        {
            int priority = mPriorityList.IndexOf(way.Index) + 1;
            row.GameObject.Name = $"Way {way.Index + 1}";
            string all = use_count < 0 ? LocalizedText.Get("sys.RUNE_PLAN_EACH") : LocalizedText.Get("sys.RUNE_PLAN_COST", RuneDrawCost.CreateCostText(way.Item!, Math.Max(use_count, 1)));
            row.Show(null, RuneDrawCost.CreateCostText(way.Item!), all, priority > 0 ? $"{priority}" : "");
            row.Mark!.SetActive(priority > 0);
            row.OnClick(() => OnValueChanged(way.Index));
        });

    /// <summary>The place of the first way that the player can afford, or -1.</summary>
    public int GetEnoughCostIndex() => mPriorityList.FirstOrDefault(i => Costs[i]?.IsPlayerAmountEnough() == true, -1);

    public void SavePrefs() => RuneResetConfig.Save(Key, new Config { priority = [.. Costs.Select((_, i) => mPriorityList.IndexOf(i) + 1)] });

    private void LoadPrefs()
    {
        mPriorityList.Clear();
        mPriorityList.AddRange((RuneResetConfig.Load<Config>(Key)?.priority ?? []).Take(Costs.Length).Index()
            .Where(static way => way.Item != 0).OrderBy(static way => way.Item).Select(static way => way.Index));
    }

    /// <summary>One that is chosen comes last; one that is left out closes the gap.</summary>
    private void OnValueChanged(int index)
    {
        if (!mPriorityList.Remove(index)) mPriorityList.Add(index);
        mOnValueChanged();
    }

    public class Config
    {
        /// <summary>By way to pay, from 1; 0 for one that is not used.</summary>
        public int[] priority = [];
    }
}
