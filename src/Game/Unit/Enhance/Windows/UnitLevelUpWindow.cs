/*
 * Lets the player pick experience items for a unit and previews the resulting level. mItems, mRows
 * and mCounts run in parallel: the same index means the same item in all three. Init fills them;
 * the sliders, the fill-up button and the cancel button then change mCounts and end in
 * RefreshFinishedStatus, which works out the display anew. Deciding opens a confirmation first,
 * and the caller gets the counts only after that.
 */
namespace VIDA;

/// <summary>Chooses many experience items at once, and shows the level that they would bring.</summary>
public class UnitLevelUpWindow : UnitPopup
{
    public const string CONFIRM_PATH = "UI/UnitLevelUpConfirmWindow";

    public UnitLevelUpListItem ListItemTemplate;
    public Label CurrentLevel, FinishedLevel, MaxLevel, NextExp, GetAllExp;
    public Slider LevelGauge;
    public VIDA_Button DecideBtn, CancelBtn, MaxBtn;

    private UnitData mOriginUnit;
    private List<ItemData> mItems = [];
    private List<UnitLevelUpListItem> mRows = [];
    private int[] mCounts = [];

    private int Room => mOriginUnit.GetGainExpCap() - mOriginUnit.Exp;
    /// <summary>
    /// Each product is widened to long before the sum, so that large stocks don't overflow an int.
    /// </summary>
    private long Chosen => mItems.Zip(mCounts, static (item, count) => (long)item.Param!.value * count).Sum();

    /// <summary>How many to take of each item to gain some experience, wasting as little as is easily seen.</summary>
    /// <param name="items">The largest first.</param>
    public static int[] CalcCanUnitLevelUpMax(int wanted, IReadOnlyList<(int Value, int Stock)> items)
    {
        // Goes from large to small, taking as many of each as fit whole. Values must be positive,
        // as each is a divisor.
        int[] counts = new int[items.Count];
        foreach (var (i, (value, stock)) in items.Index())
        {
            if (wanted < value) continue;
            int taken = Math.Min(stock, wanted / value), left = wanted - taken * value;
            // If one more of the next larger item misses the goal by less than this item's
            // remainder, that one is taken instead and this item stays at zero. For 190 with 100
            // (3 held) and 30 (2 held), one 100 leaves 90 and two 30s would leave 30, but a second
            // 100 is only 10 over, so the result is 2 and 0.
            if (i > 0 && left > Math.Abs(wanted - items[i - 1].Value) && counts[i - 1] < items[i - 1].Stock)
            {
                counts[i - 1]++;
                return counts;
            }
            (counts[i], wanted) = (taken, left);
        }
        // A rest smaller than the last item is covered by one more of it: 130 with one 100 and two
        // 50s gives 1 and 1, which is 20 over.
        if (wanted > 0 && items.Count > 0 && counts[^1] < items[^1].Stock) counts[^1]++;
        return counts;
    }

    public void Init(UnitData unit, List<ItemData> items, Action<Dictionary<string, int>> onDecide)
    {
        (mOriginUnit, mItems) = (unit, items.FindAll(static item => item.Num > 0));
        mCounts = new int[mItems.Count];

        // Until the player has said otherwise, every item may fill up.
        string[]? marked = PlayerPrefsUtility.GetString(PlayerPrefsUtility.UNIT_LEVELUP_EXPITEM_CHECKS, null)?.Split('|');
        mRows = ListItemTemplate.Repeat(mItems.Index(), (row, entry) =>
        {
            row.Item.Show(entry.Item.Param!, entry.Item.Num);
            GameUtility.SetText(row.Item.Detail, LocalizedText.Get("sys.UE_EXP_VALUE", GrowthRow.Number(entry.Item.Param!.value)));
            row.Count.OnChange = count => Choose(entry.Index, count);
            // The tick is set before its handler is added, because SaveSelectUseMax reads mRows,
            // which stays empty until Repeat returns.
            row.CheckUseMax.IsOn = marked?.Contains(entry.Item.ItemID) ?? true;
            row.CheckUseMax.Changed.Add(_ => SaveSelectUseMax());
        });
        CurrentLevel.Text = LocalizedText.Get("sys.UE_LEVEL", unit.Lv);
        MaxLevel.Text = $"/ {unit.GetLevelCap()}";
        Bind(MaxBtn, OnMax);
        Bind(CancelBtn, () =>
        {
            Array.Clear(mCounts);
            RefreshFinishedStatus();
        });
        Bind(DecideBtn, () => Open<ItemStacksWindow>(CONFIRM_PATH, this)?.Show(mItems.Select(static item => item.Param!).Zip(mCounts), () =>
        {
            Close();
            // Items left at zero are handed over too. ToDictionary throws on a repeated key, so an
            // ItemID may occur only once in the list.
            onDecide(mItems.Select(static item => item.ItemID!).Zip(mCounts).ToDictionary());
        }));
        RefreshFinishedStatus();
    }

    /// <summary>
    /// Rounds up, so the last piece may go past the goal: 250 experience with items of 100 gives 3,
    /// or 2 if only 2 are held. A negative rest gives 0.
    /// </summary>
    private static int Pieces(long exp, ItemData item) => (int)Math.Clamp(Math.Ceiling((double)exp / item.Param!.value), 0, item.Num);

    /// <summary>
    /// Gives indices into mItems, largest value first, because CalcCanUnitLevelUpMax relies on that
    /// order.
    /// </summary>
    private int[] Marked() => [.. Enumerable.Range(0, mItems.Count).Where(i => mRows[i].CheckUseMax.IsOn).OrderByDescending(i => mItems[i].Param!.value)];

    private void Choose(int index, int count)
    {
        // Its own count is cleared first so that Chosen holds just the other items. With room for
        // 250 and 100 chosen elsewhere, an item worth 100 can go up to 2.
        mCounts[index] = 0;
        mCounts[index] = Math.Clamp(count, 0, Pieces(Room - Chosen, mItems[index]));
        RefreshFinishedStatus();
    }

    private void OnMax()
    {
        int[] marked = Marked();
        Array.Clear(mCounts);
        // The counts come back in the order of marked, so each pair leads back to its place in
        // mCounts. Unticked items stay at zero.
        foreach (var (index, count) in marked.Zip(CalcCanUnitLevelUpMax(Room, [.. marked.Select(i => (mItems[i].Param!.value, mItems[i].Num))]))) mCounts[index] = count;
        RefreshFinishedStatus();
    }

    private void SaveSelectUseMax()
    {
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.UNIT_LEVELUP_EXPITEM_CHECKS, string.Join('|', Marked().Select(i => mItems[i].ItemID)), true);
        RefreshFinishedStatus();
    }

    private void RefreshFinishedStatus()
    {
        long chosen = Chosen;
        // The upper end is what the item could fill alone; Choose is what cuts a count down by the
        // share of the others.
        foreach (var (row, item, count) in mRows.Zip(mItems, mCounts)) row.Count.Show(count, Pieces(Room, item), chosen < Room);
        // Only what fits below the cap counts for the level, while GetAllExp shows the full sum:
        // with room for 250 and 300 chosen, 250 is added. Taking the smaller before the cast also
        // keeps the number within int.
        var (level, toNext, share) = LevelProgress.Of(mOriginUnit, mOriginUnit.Exp + (int)Math.Min(chosen, Room));
        FinishedLevel.Text = $"{level}";
        LevelGauge.Value = share;
        NextExp.Text = LocalizedText.Get(chosen < Room ? "sys.UE_EXP_NEXT" : "sys.UE_EXP_CAPPED", GrowthRow.Number(toNext));
        GetAllExp.Text = LocalizedText.Get("sys.UE_EXP_VALUE", GrowthRow.Number(chosen));
        DecideBtn.Interactable = CancelBtn.Interactable = chosen > 0;
        MaxBtn.Interactable = Marked().Length > 0;
    }
}

/// <summary>An item of which the player chooses a number, and whether it may be used to fill up.</summary>
public class UnitLevelUpListItem : Component
{
    public GrowthRow Item;
    public CountSlider Count;
    public Toggle CheckUseMax;
}
