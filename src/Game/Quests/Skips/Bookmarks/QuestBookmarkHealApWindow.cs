namespace VIDA;

/// <summary>Chooses the food that makes up for stamina before all marked quests are skipped.</summary>
[Pin(PIN_INPUT_BULK_SKIP, "Eat and skip", PinTypes.Input, 2)]
[Pin(PIN_INPUT_ITEM_NOT_USE_BULK_SKIP, "Skip fewer", PinTypes.Input, 3)]
[Pin(PIN_OUTPUT_BULK_SKIP_EXE, "Skip", PinTypes.Output, 101)]
public class QuestBookmarkHealApWindow : Screen
{
    public const int PIN_INPUT_BULK_SKIP = 2, PIN_INPUT_ITEM_NOT_USE_BULK_SKIP = 3, PIN_OUTPUT_BULK_SKIP_EXE = 101;

    public Label? mNeedApText;
    public GameObject mTemplete;
    public VIDA_Button? mBtnBulkQuestSkip, mBtnItemNotUseSkip;

    private int mNeedApNum => QuestBookmarkWindow.Instance?.Plan.Ap ?? 0;
    private IEnumerable<BulkApData> mBulkApDataList => mTemplete.Copies().Select(static row => row.Get<BulkApData>()!);

    public override void Activated(int pinID)
    {
        if (QuestBookmarkWindow.Instance is not { } marks) return;
        if (pinID == PIN_INPUT_ITEM_NOT_USE_BULK_SKIP) marks.SqueezeQuestList(Player.Stamina);
        else marks.SetDripItems(mBulkApDataList.Where(static row => row.mUseNum > 0).Select(static row => new BookmarkBulkParam(row.mItem.ItemID!, row.mUseNum)));
        Fire(PIN_OUTPUT_BULK_SKIP_EXE);
    }

    protected override void Start()
    {
        mTemplete.Repeat(Player.Food);
        foreach (var row in mBulkApDataList) row.mSlider.OnChange = wanted => OnSelectUseNumChanged(row, wanted);
        GameUtility.SetButtonIntaractable(mBtnItemNotUseSkip, QuestBookmarkWindow.Instance?.IsCanQuest(Player.Stamina) == true);
        Refresh();
    }

    /// <summary>Takes no more of a food than what the others leave short.</summary>
    private void OnSelectUseNumChanged(BulkApData row, int wanted)
    {
        row.mUseNum = Math.Clamp(wanted, 0, row.MostFor(mNeedApNum - GetApTotal(row)));
        Refresh();
    }

    /// <summary>The player's stamina after all that was chosen.</summary>
    private int GetApTotal(BulkApData? exclusion = null) => Player.Stamina + mBulkApDataList.Where(row => row != exclusion).Sum(static row => row.GetItemApTotal());

    private void Refresh()
    {
        int missing = Math.Max(0, mNeedApNum - GetApTotal());
        GameUtility.SetText(mNeedApText, missing);
        GameUtility.SetButtonIntaractable(mBtnBulkQuestSkip, missing == 0);
        foreach (var row in mBulkApDataList) row.mSlider.Show(row.mUseNum, row.MostFor(mNeedApNum - Player.Stamina), missing > 0);
    }
}

/// <summary>One kind of food, and how much of it is to be eaten.</summary>
public class BulkApData : Component
{
    public CountSlider mSlider;

    public int mUseNum { get; set; }
    public ItemData mItem => DataSource.FindDataOfClass<ItemData>(GameObject, null)!;

    public int GetItemApTotal() => mUseNum * mItem.Param!.value;

    /// <summary>How much of it makes up for that, as far as there is any.</summary>
    public int MostFor(int missing) => Math.Clamp((missing + mItem.Param!.value - 1) / mItem.Param.value, 0, mItem.Num);
}
