namespace VIDA;

/// <summary>The members' presents, so many days to a page.</summary>
[Pin(PIN_TAKE_BONUS, "ログインボーナス取得演出", PinTypes.Input, PIN_TAKE_BONUS)]
[Pin(PIN_PREV_BUTTON, "前のページボタン", PinTypes.Input, PIN_PREV_BUTTON)]
[Pin(PIN_NEXT_BUTTON, "次のページボタン", PinTypes.Input, PIN_NEXT_BUTTON)]
[Pin(PIN_AUTO_NEXT_PAGE, "次のページへ切り替え", PinTypes.Input, PIN_AUTO_NEXT_PAGE)]
[Pin(PIN_SELECT_ITEM_ICON, "アイテムアイコンの選択", PinTypes.Output, PIN_SELECT_ITEM_ICON)]
[Pin(PIN_TAKED_BONUS, "ログインボーナス取得演出後", PinTypes.Output, PIN_TAKED_BONUS)]
[Pin(PIN_READ_COMPLETE, "読み込み完了", PinTypes.Output, PIN_READ_COMPLETE)]
[Pin(PIN_NOT_TAKED_BONUS, "ログインカウントが0か指定回数以上の場合", PinTypes.Output, PIN_NOT_TAKED_BONUS)]
[Pin(PIN_PUSH_PAGE_BUTTON, "ページ切り替えボタンを押した後", PinTypes.Output, PIN_PUSH_PAGE_BUTTON)]
[Pin(PIN_CONFIG_BUTTON, "コンフィグ対応から来たときの出口", PinTypes.Output, PIN_CONFIG_BUTTON)]
[Pin(PIN_TAKED_BONUS_NEXTPAGE, "ページ最後のログインボーナスを受け取り次のページへ", PinTypes.Output, PIN_TAKED_BONUS_NEXTPAGE)]
[Pin(PIN_AFTER_NEXT_PAGE, "次のページへ切り替えが終わった後", PinTypes.Output, PIN_AFTER_NEXT_PAGE)]
[Pin(PIN_IS_PREMIUM_PAYING, "Is Premium Paying", PinTypes.Output, PIN_IS_PREMIUM_PAYING)]
[Pin(PIN_IS_NEW_PREMIUM, "New Premium Refresh", PinTypes.Output, PIN_IS_NEW_PREMIUM)]
public class LoginBonusWindowPremium : LoginBonusDays
{
    public const int PIN_TAKE_BONUS = 1, PIN_PREV_BUTTON = 2, PIN_NEXT_BUTTON = 3, PIN_AUTO_NEXT_PAGE = 4;
    public const int PIN_SELECT_ITEM_ICON = 100, PIN_TAKED_BONUS = 101, PIN_READ_COMPLETE = 102, PIN_NOT_TAKED_BONUS = 105, PIN_PUSH_PAGE_BUTTON = 106;
    public const int PIN_CONFIG_BUTTON = 107, PIN_TAKED_BONUS_NEXTPAGE = 108, PIN_AFTER_NEXT_PAGE = 109, PIN_IS_PREMIUM_PAYING = 200, PIN_IS_NEW_PREMIUM = 201;

    public int PateItemNum = 15;
    public Label? RemainingCount, WindowMessageText, PageCountText, PageCountTextMax;
    public Button? PrevPageButton, NextPageButton;

    private int mPageNum, mPageNumMax;

    protected override (int Item, int Card) DetailPins => (PIN_SELECT_ITEM_ICON, PIN_SELECT_ITEM_ICON);

    /// <summary>The one picture of a day that may hold several things.</summary>
    public static GiftRecieveItemData RewardOf(Json_PremiumLoginBonus day)
    {
        string? iname = !string.IsNullOrEmpty(day.icon) ? day.icon : day.item is [var first, ..] ? first.iname : day.coin > 0 ? GiftRecieveItemData.CoinItem : null;
        int num = day.item is { Length: > 0 } ? day is { coin: 0, item: [var only] } ? only.num : 1 : day.coin > 0 ? day.coin : Math.Max(1, day.gold);
        var reward = iname != null ? GiftRecieveItemData.Of(iname, num) : day.gold > 0 ? GiftRecieveItemData.OfGold(day.gold) : null;
        if (reward == null) DebugUtility.LogError($"A day of the members' presents holds nothing that is known: {iname}");
        return reward ?? new();
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_TAKE_BONUS: Fire(Stamp()); break;
            case PIN_PREV_BUTTON:
                PushPrevButton();
                Fire(PIN_PUSH_PAGE_BUTTON);
                break;
            case PIN_NEXT_BUTTON:
                PushNextButton();
                Fire(PIN_PUSH_PAGE_BUTTON);
                break;
            case PIN_AUTO_NEXT_PAGE:
                PushNextButton();
                Fire(PIN_AFTER_NEXT_PAGE);
                break;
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
            AddEntry(i + 1, today, RewardOf(day), IsTaken(i + 1), stamps: i + 1 >= mLoginBonusCount);
        }
        mPageNumMax = (days.Length - 1) / PateItemNum + 1;
        GameUtility.SetText(RemainingCount, days.Length - mLoginBonusCount);
        GameUtility.SetText(PageCountTextMax, mPageNumMax);
        GameUtility.SetText(WindowMessageText, LocalizedText.Get(member ? "sys.STORE_MEMBER_DAY" : "sys.STORE_NO_MEMBER", mLoginBonusCount));
        ShowPage((mLoginBonusCount - 1) / PateItemNum + 1);
        Fire(PIN_READ_COMPLETE);
        if (member) Fire(count == 0 ? PIN_IS_NEW_PREMIUM : PIN_IS_PREMIUM_PAYING);
    }

    protected override void OnItemSelect(GameObject entry)
    {
        GlobalVars.SelectedItemID = mItems.FindIndex(day => day.GameObject == entry).ToString();
        Fire(PIN_SELECT_ITEM_ICON);
    }

    /// <summary>Stamps today, and says by which pin to go on.</summary>
    private int Stamp()
    {
        if (IsConfigWindow) return PIN_CONFIG_BUTTON;
        if (!FlipTodaysItem()) return PIN_NOT_TAKED_BONUS;
        if (mLoginBonusCount != mPageNum * PateItemNum || mPageNum == mPageNumMax) return PIN_TAKED_BONUS;
        PrevPageButton.OrNull()?.Interactable = false; // the page is about to turn by itself
        NextPageButton.OrNull()?.Interactable = false;
        return PIN_TAKED_BONUS_NEXTPAGE;
    }

    private void PushPrevButton() => ShowPage(mPageNum - 1);

    private void PushNextButton() => ShowPage(mPageNum + 1);

    private void ShowPage(int page)
    {
        mPageNum = Math.Clamp(page, 1, mPageNumMax);
        foreach (var (i, entry) in mItems.Index()) entry.GameObject.SetActive(i / PateItemNum == mPageNum - 1);
        GameUtility.SetText(PageCountText, mPageNum);
        PrevPageButton.OrNull()?.Interactable = mPageNum > 1;
        NextPageButton.OrNull()?.Interactable = mPageNum < mPageNumMax;
    }
}

/// <summary>All things of the day that was tapped.</summary>
public class LoginBonusPremiumItemListDetailWindow : Component
{
    /// <summary>It shows the gift that is bound to it, and says what that is.</summary>
    public GameObject? ItemBase;

    protected override void Start()
    {
        Gifts.Clear(ItemBase);
        if (!int.TryParse(GlobalVars.SelectedItemID, out int index)) return;
        if (GameManager.Instance.Player.PremiumLoginBonus?.premium_bonuses?.ElementAtOrDefault(index) is not { } day) return;
        foreach (var line in day.item ?? []) Add(GiftRecieveItemData.Of(line.iname, line.num));
        if (day.coin > 0) Add(GiftRecieveItemData.Of(GiftRecieveItemData.CoinItem, day.coin), GiftTypes.Coin);
        if (day.gold > 0) Add(GiftRecieveItemData.OfGold(day.gold));
    }

    private void Add(GiftRecieveItemData? gift, GiftTypes? kind = null)
    {
        if (gift != null) Gifts.Add(ItemBase, gift)?.Get<SetItemObject>()?.SetItemDesc(kind ?? gift.type, gift.name, gift.num);
    }
}

[NodeType("System/Login/ReqGetPremiumLoginBonus", DefaultNodeColor)]
[Pin(INPUT_GET_PREMIUM_LOGINBONUS, "プレミアムログインボーナス情報をリクエスト", PinTypes.Input, 1)]
[Pin(OUTPUT_AlREADY_GET_LOGINBONUS, "すでに取得している", PinTypes.Output, 101)]
[Pin(OUTPUT_REQUEST_GET_LOGINBONUS, "リクエストを出して取得", PinTypes.Output, 102)]
public class FlowNode_ReqGetPremiumLoginBonus : RequestNode<Json_LoginBonusTable>
{
    public const int INPUT_GET_PREMIUM_LOGINBONUS = 1, OUTPUT_AlREADY_GET_LOGINBONUS = 101, OUTPUT_REQUEST_GET_LOGINBONUS = 102;

    protected override (int Input, int Output) Way => (INPUT_GET_PREMIUM_LOGINBONUS, OUTPUT_REQUEST_GET_LOGINBONUS);

    protected override WebAPI? Ask() => Player.PremiumLoginBonus == null ? new ReqGetPremiumLoginBonus(ResponseCallback) : Skip(OUTPUT_AlREADY_GET_LOGINBONUS);

    protected override void Take(Json_LoginBonusTable body) => Player.SetPremiumLoginBonus(body);
}
