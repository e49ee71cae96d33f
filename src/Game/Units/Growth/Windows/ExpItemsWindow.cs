namespace VIDA;

/// <summary>Chooses many experience items at once, and shows the level that they would bring.</summary>
public abstract class ExpItemsWindow : Popup
{
    public UnitLevelUpListItem ListItemTemplate;
    public Label CurrentLevel, FinishedLevel, MaxLevel, NextExp, GetAllExp;

    /// <summary>For a level that stays, one that rises and the highest.</summary>
    public Color SameLevelColor = Color.White, RisenLevelColor = Color.White, CappedLevelColor = Color.White;

    /// <summary>The way to the next level that is done, and what the items add to it.</summary>
    public Slider LevelGauge, AddLevelGauge;
    public VIDA_Button DecideBtn, CancelBtn, MaxBtn;

    private List<ItemData> mItems = [];
    private List<UnitLevelUpListItem> mRows = [];
    private int[] mCounts = [];
    private int mLevel, mLevelCap;

    protected abstract string ConfirmPath { get; }

    /// <summary>The preference that names the items which may fill up.</summary>
    protected abstract string MarksKey { get; }

    /// <summary>The experience that is left until the highest level.</summary>
    protected abstract int Room { get; }

    /// <summary>Gets how many of each item the player wants to use.</summary>
    private Action<Dictionary<string, int>>? OnDecideEvent { get; set; }

    private long Chosen => mItems.Zip(mCounts, static (item, count) => (long)item.Param!.value * count).Sum();

    /// <param name="items">The largest first.</param>
    protected abstract int[] FillUp(IReadOnlyList<(int Value, int Stock)> items);

    protected abstract LevelProgress After(int gained);

    protected void Init(int level, int levelCap, List<ItemData> items, Action<Dictionary<string, int>> onDecide)
    {
        (mLevel, mLevelCap, OnDecideEvent) = (level, levelCap, onDecide);
        mItems = items.FindAll(static item => item.Num > 0);
        mCounts = new int[mItems.Count];

        // Only what the player has named may fill up, so that nothing dear goes unasked.
        string[] marked = PlayerPrefsUtility.GetString(MarksKey, "")!.Split('|');
        mRows = ListItemTemplate.Repeat(mItems.Index(), (row, entry) =>
        {
            row.Item.Show(entry.Item.Param!, entry.Item.Num);
            GameUtility.SetText(row.Item.Detail, LocalizedText.Get("sys.UE_EXP_VALUE", Written.Number(entry.Item.Param!.value)));
            row.Count.OnChange = count => RefreshExpSelectItems(entry.Index, count);
            row.CheckUseMax.GameObject.Name = $"Fill {entry.Index + 1}";
            row.CheckUseMax.IsOn = marked.Contains(entry.Item.ItemID);
            row.CheckUseMax.Changed.Add(_ => SaveSelectUseMax());
        });
        CurrentLevel.Text = LocalizedText.Get("sys.UE_LEVEL", level);
        MaxLevel.Text = $"/ {levelCap}";
        LevelGauge.Value = After(0).Share;
        Bind(MaxBtn, OnMax);
        Bind(CancelBtn, OnCancel);
        Bind(DecideBtn, OnDecideConfirm);
        RefreshFinishedStatus();
    }

    private static int Pieces(long exp, ItemData item) => (int)Math.Clamp(Math.Ceiling((double)exp / item.Param!.value), 0, item.Num);

    private int[] Marked() => LargestFirst(i => mRows[i].CheckUseMax.IsOn);

    private int[] LargestFirst(Func<int, bool> suits) => [.. Enumerable.Range(0, mItems.Count).Where(suits).OrderByDescending(i => mItems[i].Param!.value)];

    private void RefreshExpSelectItems(int index, int count)
    {
        mCounts[index] = 0;
        mCounts[index] = Math.Clamp(count, 0, Pieces(Room - Chosen, mItems[index]));
        RefreshFinishedStatus();
    }

    private void OnCancel()
    {
        Array.Clear(mCounts);
        RefreshFinishedStatus();
    }

    private void OnDecideConfirm() => Open<ItemStacksWindow>(ConfirmPath, this)?.Show(mItems.Select(static item => item.Param!).Zip(mCounts), OnDecide);

    private void OnDecide()
    {
        Close();
        OnDecideEvent?.Invoke(mItems.Select(static item => item.ItemID!).Zip(mCounts).ToDictionary());
    }

    private void OnMax() => Take(Marked(), FillUp);

    /// <summary>Chooses anew, from all items. Who presses for that sees what it takes.</summary>
    /// <param name="counts">How many to take of each; it gets the largest first.</param>
    protected void Take(Func<IReadOnlyList<(int Value, int Stock)>, int[]> counts) => Take(LargestFirst(static _ => true), counts);

    private void Take(int[] rows, Func<IReadOnlyList<(int Value, int Stock)>, int[]> counts)
    {
        Array.Clear(mCounts);
        foreach (var (index, count) in rows.Zip(counts([.. rows.Select(i => (mItems[i].Param!.value, mItems[i].Num))]))) mCounts[index] = count;
        RefreshFinishedStatus();
    }

    private void SaveSelectUseMax()
    {
        PlayerPrefsUtility.SetString(MarksKey, string.Join('|', Marked().Select(i => mItems[i].ItemID)), true);
        RefreshFinishedStatus();
    }

    private void RefreshFinishedStatus()
    {
        long chosen = Chosen;
        foreach (var (row, item, count) in mRows.Zip(mItems, mCounts)) row.Count.Show(count, Pieces(Room, item), chosen < Room);
        var (level, toNext, share) = After((int)Math.Min(chosen, Room));
        FinishedLevel.Text = Written.Number(level);
        FinishedLevel.Color = level >= mLevelCap ? CappedLevelColor : level > mLevel ? RisenLevelColor : SameLevelColor;
        AddLevelGauge.Value = chosen == 0 ? 0 : level > mLevel ? 1 : share;
        NextExp.Text = LocalizedText.Get(chosen < Room ? "sys.UE_EXP_NEXT" : "sys.UE_EXP_CAPPED", Written.Number(toNext));
        bool canFill = Marked().Length > 0;
        GetAllExp.Text = canFill || chosen > 0 ? LocalizedText.Get("sys.UE_EXP_VALUE", Written.Number(chosen)) : LocalizedText.Get("sys.TICK_TO_FILL");
        DecideBtn.Interactable = CancelBtn.Interactable = chosen > 0;
        MaxBtn.Interactable = canFill;
    }
}

/// <summary>An item of which the player chooses a number, and whether it may be used to fill up.</summary>
public class UnitLevelUpListItem : Component
{
    public GrowthRow Item;
    public CountSlider Count;
    public Toggle CheckUseMax;
}
