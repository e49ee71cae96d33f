/*
 * Lets the player cover the stamina that the marked quests lack. Start lays out one row per
 * stamina item held, and each row keeps its own count. A press on a row's buttons changes that
 * count and calls Refresh in the window, which works out the shortage anew and sets the buttons.
 * Activated then hands the marks window either the chosen items or a list cut down to the present
 * stamina, and fires the output pin.
 */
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

    /// <summary>What is still short after all that was chosen.</summary>
    public int MissingAp => Math.Max(0, (QuestBookmarkWindow.Instance?.Plan.Ap ?? 0) - Player.Stamina - Rows.Sum(static row => row.GetItemApTotal()));

    /// <summary>
    /// Runs anew at each use, so sums and button states come from the rows' present counts.
    /// </summary>
    private IEnumerable<BulkApData> Rows => mTemplete.Copies().Select(static row => row.Get<BulkApData>()!);

    public override void Activated(int pinID)
    {
        // Without the marks window there is no plan to act on, so no pin fires.
        if (QuestBookmarkWindow.Instance is not { } marks) return;
        if (pinID == PIN_INPUT_ITEM_NOT_USE_BULK_SKIP) marks.SqueezeQuestList(Player.Stamina);
        else marks.SetDripItems(Rows.Where(static row => row.UseNum > 0).Select(static row => new BookmarkBulkParam(row.Item.ItemID!, row.UseNum)));
        Fire(PIN_OUTPUT_BULK_SKIP_EXE);
    }

    public void Refresh()
    {
        // With a plan of 120, stamina of 50 and two items worth 30 each, 120 - 50 - 60 leaves 10
        // to show.
        GameUtility.SetText(mNeedApText, $"{MissingAp}");
        GameUtility.SetButtonIntaractable(mBtnBulkQuestSkip, MissingAp == 0);
        // Once nothing is missing the plus buttons lock, so only the last item added can
        // overshoot.
        foreach (var row in Rows) row.Show(MissingAp > 0);
    }

    protected override void Start()
    {
        mTemplete.Repeat(Player.Items.Where(static item => item is { ItemType: EItemType.ApHeal, Num: > 0 }));
        // Set just once, because it depends on the stamina alone and not on the rows.
        GameUtility.SetButtonIntaractable(mBtnItemNotUseSkip, QuestBookmarkWindow.Instance?.IsCanQuest(Player.Stamina) == true);
        Refresh();
    }
}

/// <summary>One kind of food, and how much of it is to be eaten.</summary>
public class BulkApData : Component
{
    public VIDA_Button mPlusBtn, mMinusBtn;
    public Label mUseNumTxt;

    public int UseNum { get; private set; }
    public ItemData Item => DataSource.FindDataOfClass<ItemData>(GameObject, null)!;

    public int GetItemApTotal() => UseNum * Item.Param!.value;

    public void OnAddNum() => Change(1);

    public void OnRemoveNum() => Change(-1);

    public void Show(bool needsMore) =>
        (mUseNumTxt.Text, mPlusBtn.Interactable, mMinusBtn.Interactable) = ($"{UseNum}", needsMore && UseNum < Item.Num, UseNum > 0);

    private void Change(int by)
    {
        // Keeps the count between 0 and the number held, whatever the buttons' state.
        UseNum = Math.Clamp(UseNum + by, 0, Item.Num);
        this.InParents<QuestBookmarkHealApWindow>()!.Refresh();
    }
}
