/*
 * Shows the members' login presents in pages of days, lists the contents of a tapped day, and
 * fetches the table behind both. The request node hands its answer to Player.SetPremiumLoginBonus,
 * and the window's Start reads Player.PremiumLoginBonus, so the request belongs before the window.
 * Start makes an entry per day, after which ShowPage switches their visibility. A tap leaves the
 * zero-based index of the day in GlobalVars.SelectedItemID, and the detail window finds the day by
 * it.
 */
namespace VIDA;

/// <summary>The members' presents, so many days to a page.</summary>
[Pin(1, "ログインボーナス取得演出", PinTypes.Input, 1), Pin(2, "前のページボタン", PinTypes.Input, 2), Pin(3, "次のページボタン", PinTypes.Input, 3)]
[Pin(4, "次のページへ切り替え", PinTypes.Input, 4), Pin(100, "アイテムアイコンの選択", PinTypes.Output, 100)]
[Pin(101, "ログインボーナス取得演出後", PinTypes.Output, 101), Pin(102, "読み込み完了", PinTypes.Output, 102)]
[Pin(105, "ログインカウントが0か指定回数以上の場合", PinTypes.Output, 105), Pin(106, "ページ切り替えボタンを押した後", PinTypes.Output, 106)]
[Pin(107, "コンフィグ対応から来たときの出口", PinTypes.Output, 107), Pin(108, "ページ最後のログインボーナスを受け取り次のページへ", PinTypes.Output, 108)]
[Pin(109, "次のページへ切り替えが終わった後", PinTypes.Output, 109), Pin(200, "Is Premium Paying", PinTypes.Output, 200)]
[Pin(201, "New Premium Refresh", PinTypes.Output, 201)]
public class LoginBonusWindowPremium : LoginBonusDays
{
    /// <summary>
    /// A divisor in Start and ShowPage, so it must be above zero.
    /// </summary>
    public int PateItemNum = 15;
    public Label? RemainingCount, WindowMessageText, PageCountText, PageCountTextMax;
    public Button? PrevPageButton, NextPageButton;

    /// <summary>
    /// Pages count from 1, while the entries in mItems count from 0.
    /// </summary>
    private int mPageNum, mPageNumMax;

    protected override (int Item, int Card) DetailPins => (100, 100);

    /// <summary>The one picture of a day that may hold several things.</summary>
    public static GiftRecieveItemData RewardOf(Json_PremiumLoginBonus day)
    {
        string? iname = !string.IsNullOrEmpty(day.icon) ? day.icon : day.item is [var first, ..] ? first.iname : day.coin > 0 ? GiftRecieveItemData.CoinItem : null;
        // The amount is shown only where the picture stands for the whole day: one item with num 5
        // and no coins gives 5, but two items, or an item with coins, give 1. Without items it is
        // the coins, then the gold, and at least 1.
        int num = day.item is { Length: > 0 } ? day is { coin: 0, item: [var only] } ? only.num : 1 : day.coin > 0 ? day.coin : Math.Max(1, day.gold);
        var reward = iname != null ? GiftRecieveItemData.Of(iname, num) : day.gold > 0 ? GiftRecieveItemData.OfGold(day.gold) : null;
        if (reward == null) DebugUtility.LogError($"A day of the members' presents holds nothing that is known: {iname}");
        return reward ?? new();
    }

    public override void Activated(int pinID)
    {
        if (pinID is >= 2 and <= 4)
        {
            ShowPage(mPageNum + (pinID == 2 ? -1 : 1));
            Fire(pinID == 4 ? 109 : 106);
        }
        else if (pinID == 1)
        {
            // The order matters, as FlipTodaysItem runs only outside the config window. With 15
            // days to a page, a count of 15 on page 1 of 2 leaves by 108, so that the graph can
            // turn the page; a count of 14 leaves by 101.
            Fire(IsConfigWindow ? 107 : !FlipTodaysItem() ? 105 : mLoginBonusCount == mPageNum * PateItemNum && mPageNum < mPageNumMax ? 108 : 101);
        }
    }

    protected override void Start()
    {
        var days = Player.PremiumLoginBonus?.premium_bonuses ?? [];
        int count = Player.PremiumLoginBonus?.count ?? 0;
        bool member = Player.CheckEnablePremiumMember();
        mLoginBonusCount = Math.Min(count, days.Length);
        foreach (var (i, day) in days.Index())
        {
            // Nobody has a tomorrow here who is no member.
            int today = count > days.Length || i == count && !member ? -1 : count;
            // The index i starts at 0 but days start at 1, so i == count is the day after the last
            // one received. With a count of 3, stamps is false for days 1 and 2 and true from day
            // 3 on.
            AddEntry(i + 1, today, RewardOf(day), IsTaken(i + 1), stamps: i + 1 >= mLoginBonusCount);
        }
        // Rounds up: 30 days give 2 pages and 31 give 3. No days still give 1, which keeps the
        // range of the clamp in ShowPage valid.
        mPageNumMax = (days.Length - 1) / PateItemNum + 1;
        GameUtility.SetText(RemainingCount, (days.Length - mLoginBonusCount).ToString());
        GameUtility.SetText(PageCountTextMax, mPageNumMax.ToString());
        GameUtility.SetText(WindowMessageText, LocalizedText.Get(member ? "sys.STORE_MEMBER_DAY" : "sys.STORE_NO_MEMBER", mLoginBonusCount));
        // Opens the page of the latest day: a count of 15 gives page 1, 16 gives page 2, and 0
        // gives page 1.
        ShowPage((mLoginBonusCount - 1) / PateItemNum + 1);
        Fire(102);
        if (member) Fire(count == 0 ? 201 : 200);
    }

    protected override void OnItemSelect(GameObject entry)
    {
        // The position in mItems serves as the index into premium_bonuses, so the entries must
        // stay in the order of the days. An unknown entry gives -1, for which the detail window
        // finds no day.
        GlobalVars.SelectedItemID = mItems.FindIndex(day => day.GameObject == entry).ToString();
        Fire(100);
    }

    private void ShowPage(int page)
    {
        mPageNum = Math.Clamp(page, 1, mPageNumMax);
        // Integer division groups the entries: indexes 0 to 14 are page 1, and 15 begins page 2.
        foreach (var (i, entry) in mItems.Index()) entry.GameObject.SetActive(i / PateItemNum == mPageNum - 1);
        GameUtility.SetText(PageCountText, mPageNum.ToString());
        PrevPageButton.OrNull()?.Interactable = mPageNum > 1;
        NextPageButton.OrNull()?.Interactable = mPageNum < mPageNumMax;
    }
}

/// <summary>All things of the day that was tapped.</summary>
public class LoginBonusPremiumItemListDetailWindow : Component
{
    /// <summary>It shows the gift that is bound to it.</summary>
    public GameObject? ItemBase;

    protected override void Start()
    {
        Gifts.Clear(ItemBase);
        // The list is already cleared here, so an index that is no number or out of range leaves
        // it empty.
        if (!int.TryParse(GlobalVars.SelectedItemID, out int index)) return;
        if (GameManager.Instance.Player.PremiumLoginBonus?.premium_bonuses?.ElementAtOrDefault(index) is not { } day) return;
        foreach (var line in day.item ?? []) Gifts.Add(ItemBase, GiftRecieveItemData.Of(line.iname, line.num));
        if (day.coin > 0) Gifts.Add(ItemBase, GiftRecieveItemData.Of(GiftRecieveItemData.CoinItem, day.coin));
        if (day.gold > 0) Gifts.Add(ItemBase, GiftRecieveItemData.OfGold(day.gold));
    }
}

[NodeType("System/Login/ReqGetPremiumLoginBonus", DefaultNodeColor)]
[Pin(1, "プレミアムログインボーナス情報をリクエスト", PinTypes.Input, 1), Pin(101, "すでに取得している", PinTypes.Output, 101)]
[Pin(102, "リクエストを出して取得", PinTypes.Output, 102)]
public class FlowNode_ReqGetPremiumLoginBonus : RequestNode<Json_LoginBonusTable>
{
    protected override (int Input, int Output) Way => (1, 102);

    /// <summary>
    /// A table that is already held is not asked for again; the node then leaves by 101.
    /// </summary>
    protected override WebAPI? Ask() => Player.PremiumLoginBonus == null ? new ReqGetPremiumLoginBonus(ResponseCallback) : Skip(101);

    protected override void Take(Json_LoginBonusTable body) => Player.SetPremiumLoginBonus(body);
}
