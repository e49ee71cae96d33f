using Vrn.Purchase.Platform;

namespace VIDA;

public class IAPBoardCategoryButton : Component
{
    public Button? button;
    public Image? image;
    public GameObject? selectionFrame;

    /// <summary>Shows while something free, or for a short time only, lies behind it.</summary>
    public GameObject? mark;

    /// <summary>They show the tab's name, which is a text key.</summary>
    public Label[] captions = [];
}

/// <summary>The gem shop's tabs, as the server has ordered them.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 0), Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Output, 10)]
[Pin(PIN_CREATE_DETAIL, "Create Detail", PinTypes.Output, 20), Pin(PIN_NEW_DAY, "New day", PinTypes.Output, 30)]
public class IAPBoard : DayScreen
{
    public const int PIN_REFRESH = 0, PIN_CLOSE_BOARD = 10, PIN_CREATE_DETAIL = 20, PIN_NEW_DAY = 30;

    private const string SPRITES_PATH = "IAPBoard/IAPBoard_SideTabs";

    public Transform? tabContainer, detailRoot;
    public GameObject? tabTemplate, refreshTimeObj;
    public Label? refreshTime;

    private readonly List<(IAPBoardParam Tab, IAPBoardCategoryButton Button)> mTabs = [];
    private IAPBoardParam? mCurrent;

    /// <summary>The buttons are made once the tabs are known, which may be after the board has appeared.</summary>
    public override void Activated(int pinID)
    {
        if (pinID != PIN_REFRESH || Player.GetIAPBoardParam() == null) return;
        if (mTabs.Count == 0) RefreshTabs();
        RefreshMarks();
        if (mTabs.Count == 0) Fire(PIN_CLOSE_BOARD);
        else if (mCurrent == null) Refresh(mTabs.FirstOrDefault(static entry => entry.Tab.Type == GlobalVars.SelectedIAPType, mTabs[0]).Tab);
        else SetRefreshTime(mCurrent);
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(tabTemplate, false);

    /// <summary>Sales begin and end at midnight, and passes have a day less.</summary>
    protected override void BeginDay() => Fire(PIN_NEW_DAY);

    private void RefreshTabs()
    {
        tabTemplate.Repeat(Player.GetIAPBoardParam()!.Params.Where(static tab => tab is { Enabled: true, Type: not IAPBoardType.Tapjoy }), (row, tab) =>
        {
            var view = row.Get<IAPBoardCategoryButton>()!;
            view.button!.Clicked.Add(() => Refresh(tab));
            if (view.image && !string.IsNullOrEmpty(tab.TabBanner)) view.image!.Sprite = AssetManager.Load<SpriteSheet>(SPRITES_PATH)?.GetSprite(tab.TabBanner);
            foreach (var caption in view.captions) GameUtility.SetText(caption, LocalizedText.Get(tab.Name ?? ""));
            mTabs.Add((tab, view));
        }, tabContainer);
    }

    private void RefreshMarks()
    {
        var now = TimeManager.ServerTime;
        bool present = Player.GetFreeBundleParam().Count > 0;
        bool lapses = PlayMoneyPurse.DaysToSpend(PlayMoneyStore.Balance, now) > 0;
        foreach (var (tab, view) in mTabs) GameUtility.SetGameObjectActive(view.mark, present && tab.Type == IAPBoardType.Bundles && tab != mCurrent);
        (Player.AtHome.buttons_lapse, Player.AtHome.gemshop_waits) = (lapses ? 1 : 0, present ? 1 : 0);
    }

    private void Refresh(IAPBoardParam tab)
    {
        if (tab == mCurrent) return;
        (GlobalVars.SelectedIAPBoardParam, GlobalVars.SelectedIAPType) = (mCurrent = tab, tab.Type);
        RefreshMarks();
        foreach (var entry in mTabs) GameUtility.SetGameObjectActive(entry.Button.selectionFrame, entry.Tab == tab);
        if (detailRoot && detailRoot!.ChildCount > 0) Objects.DestroyNow(detailRoot.Child(0).GameObject);
        Fire(PIN_CREATE_DETAIL);
        SetRefreshTime(tab);
    }

    /// <summary>How long the gems are on sale.</summary>
    private void SetRefreshTime(IAPBoardParam tab)
    {
        long end = tab.Type == IAPBoardType.Gems ? PaymentManager.Instance.GetEndDateInProduct(tab) : 0;
        GameUtility.SetGameObjectActive(refreshTimeObj, end > 0);
        if (end > 0) WareClock.Show(refreshTime, end);
    }
}
