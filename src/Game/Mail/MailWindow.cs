using System.Collections;
using System.Globalization;

namespace VIDA;

/// <summary>
/// The mailbox: four tabs, each with the pages fetched so far. It asks for pages and readings by binding a wish to
/// <see cref="flowParent"/> and firing an output, and keeps the player's current mails equal to the page that shows.
/// </summary>
[Pin(PIN_ID_INITIALIZE, "初期化", PinTypes.Input, 1)]
[Pin(PIN_ID_TAB_NOT_PERIOD, "期限なし", PinTypes.Input, 2)]
[Pin(PIN_ID_TAB_PERIOD, "期限あり", PinTypes.Input, 3)]
[Pin(PIN_ID_TAB_READ, "開封済み", PinTypes.Input, 4)]
[Pin(PIN_ID_TAB_MESSAGE, "Messages", PinTypes.Input, 5)]
[Pin(PIN_ID_CURRENT_PAGE, "現在の頁更新", PinTypes.Input, 11)]
[Pin(PIN_ID_PREV_PAGE, "前の頁", PinTypes.Input, 12)]
[Pin(PIN_ID_NEXT_PAGE, "次の頁", PinTypes.Input, 13)]
[Pin(PIN_ID_REFRESH, "再初期化", PinTypes.Input, 14)]
[Pin(PIN_ID_OUTDATED, "Outdated", PinTypes.Input, 15)]
[Pin(PIN_ID_DATED_CAME, "Something with a date has come", PinTypes.Input, 16)]
[Pin(PIN_ID_READ, "一件開封", PinTypes.Input, 30)]
[Pin(PIN_ID_READ_PAGE, "頁内開封", PinTypes.Input, 31)]
[Pin(PIN_ID_DELETE, "Delete", PinTypes.Output, 32)]
[Pin(PIN_ID_INITIALIZED, "初期化終了(未読あり)", PinTypes.Output, 50)]
[Pin(PIN_ID_INITIALIZED_EMPTY, "初期化終了(未読なし)", PinTypes.Output, 51)]
[Pin(PIN_ID_INITIALIZED_MESSAGES, "初期化終了(Messages)", PinTypes.Output, 53)]
[Pin(PIN_ID_SUCCESS, "メールリスト更新", PinTypes.Output, 52)]
[Pin(PIN_ID_REQUEST_READ, "開封", PinTypes.Output, 60)]
[Pin(PIN_ID_REQUEST_PAGE, "ページ取得", PinTypes.Output, 200)]
[Pin(PIN_ID_UNIT_SELECT, "ユニット選択アイテム", PinTypes.Output, 300)]
[Pin(PIN_ID_ITEM_SELECT, "アイテム選択アイテム", PinTypes.Output, 301)]
[Pin(PIN_ID_ARTIFACT_SELECT, "武具選択アイテム", PinTypes.Output, 302)]
[Pin(PIN_ID_CONCEPT_CARD_SELECT, "想札選択アイテム", PinTypes.Output, 303)]
[Pin(PIN_ID_ARTIFACT_OVER, "武具選択アイテムで所持上限オーバー", PinTypes.Output, 500)]
[Pin(PIN_ID_CONCEPT_CARD_OVER, "想札選択アイテムで所持上限オーバー", PinTypes.Output, 501)]
public partial class MailWindow : Screen
{
    public const int PIN_ID_INITIALIZE = 1, PIN_ID_TAB_NOT_PERIOD = 2, PIN_ID_TAB_PERIOD = 3, PIN_ID_TAB_READ = 4, PIN_ID_TAB_MESSAGE = 5;
    public const int PIN_ID_CURRENT_PAGE = 11, PIN_ID_PREV_PAGE = 12, PIN_ID_NEXT_PAGE = 13, PIN_ID_REFRESH = 14;

    /// <summary>The server has refused something, since the mails have changed elsewhere. The page is fetched anew.</summary>
    public const int PIN_ID_OUTDATED = 15, PIN_ID_DATED_CAME = 16;

    public const int PIN_ID_READ = 30, PIN_ID_READ_PAGE = 31, PIN_ID_DELETE = 32;
    public const int PIN_ID_INITIALIZED = 50, PIN_ID_INITIALIZED_EMPTY = 51, PIN_ID_SUCCESS = 52, PIN_ID_INITIALIZED_MESSAGES = 53;
    public const int PIN_ID_REQUEST_READ = 60, PIN_ID_REQUEST_PAGE = 200;
    public const int PIN_ID_UNIT_SELECT = 300, PIN_ID_ITEM_SELECT = 301, PIN_ID_ARTIFACT_SELECT = 302, PIN_ID_CONCEPT_CARD_SELECT = 303;
    public const int PIN_ID_ARTIFACT_OVER = 500, PIN_ID_CONCEPT_CARD_OVER = 501;

    public TabType startTab;
    public Label? currentPageText, maxPageText;
    public GameObject? readAllButton;
    public ScrollView? scrollRect;
    public Button? prevPageButton, nextPageButton;
    public GameObject? flowParent;

    /// <summary>By tab, for what still waits there. The last has none.</summary>
    public GameObject?[] WaitMarks = [];

    private readonly TabData[] tabs = [new(), new(), new(), new()];
    private TabType currentTab;

    private TabData currentTabData => tabs[(int)currentTab];

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_ID_INITIALIZE:
                currentTab = startTab;
                Refresh();
                StartTask(LateActivateOutputLinks(FirstTabPin()));
                break;
            case PIN_ID_DATED_CAME:
                startTab = TabType.Period;
                goto case PIN_ID_INITIALIZE;
            case PIN_ID_TAB_NOT_PERIOD: TabChange(TabType.NotPeriod); break;
            case PIN_ID_TAB_PERIOD: TabChange(TabType.Period); break;
            case PIN_ID_TAB_READ: TabChange(TabType.Read); break;
            case PIN_ID_TAB_MESSAGE when currentTab != TabType.Message || !currentTabData.currentPageIsReady:
                tabs[(int)TabType.Message].Clear(); // they are fetched anew each time
                TabChange(TabType.Message);
                break;
            case PIN_ID_CURRENT_PAGE: TakePage(); break;
            case PIN_ID_REFRESH:
                if (currentTab != TabType.Message) Refresh(); // a claim brings no page of messages
                TakePage();
                break;
            case PIN_ID_OUTDATED:
                int page = currentTabData.currentPage;
                Refresh();
                currentTabData.currentPage = page;
                Turn(0);
                break;
            case PIN_ID_PREV_PAGE when currentTabData.HasPrev: Turn(-1); break;
            case PIN_ID_NEXT_PAGE when currentTabData.HasNext: Turn(1); break;
            case PIN_ID_READ: ReadSelected(); break;
            case PIN_ID_READ_PAGE: RequestRead([.. Collectable().Select(static mail => mail.mid)]); break;
        }
    }

    private ContentHeight? Frame => scrollRect.OrNull()?.InParents<ContentHeight>(inactive: true);

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(readAllButton, false);
        Frame?.IsLoading = true; // the first page is asked for a frame later
    }

    protected override void Update()
    {
        if (currentTab == TabType.Message && currentTabData.currentPageData is { } letters) Player.UnreadMessage = letters.mails.Exists(static letter => !letter.IsReadMail());
        foreach (var (mark, waits) in WaitMarks.Zip([Player.UnreadMail, Player.UnreadMailPeriod, Player.UnreadMessage])) GameUtility.SetGameObjectActive(mark, waits);
    }

    private void Refresh()
    {
        foreach (var tab in tabs) tab.Clear();
    }

    private int FirstTabPin() => (startTab, Player) switch
    {
        (TabType.Read, _) => PIN_ID_INITIALIZED,
        (TabType.Message, { UnreadMessage: true }) => PIN_ID_INITIALIZED_MESSAGES,
        (not TabType.Period, { UnreadMail: true }) => PIN_ID_INITIALIZED,
        (_, { UnreadMailPeriod: true }) => PIN_ID_INITIALIZED_EMPTY,
        (_, { UnreadMessage: true }) => PIN_ID_INITIALIZED_MESSAGES,
        _ => PIN_ID_INITIALIZED,
    };

    private void TabChange(TabType tab)
    {
        if (tab != currentTab) Player.CurrentMails = [];
        GlobalVars.CurrentMailWindowTab = currentTab = tab;
        Turn(0);
    }

    /// <summary>Shows the page so far from the current one, or asks for it.</summary>
    private void Turn(int delta)
    {
        if (AddPage(delta))
        {
            UpdateUI();
            Fire(PIN_ID_SUCCESS);
        }
        else
        {
            SetMailRequestData(currentTabData.currentPage + delta);
            Fire(PIN_ID_REQUEST_PAGE);
        }
    }

    /// <summary>False if that page has yet to come.</summary>
    private bool AddPage(int delta)
    {
        int page = currentTabData.currentPage + delta;
        if (currentTabData.GetPageData(page) is null) return false;
        currentTabData.currentPage = page;
        return true;
    }

    private void SetMailRequestData(int page) => DataSource.Bind(flowParent!, new MailPageRequestData(page, currentTab == TabType.Read, currentTab));

    private void TakePage()
    {
        if (currentTabData.SetPage(Player.MailPage)) UpdateUI();
        Frame?.IsLoading = false;
        Fire(PIN_ID_SUCCESS);
    }

    private void ReadSelected()
    {
        if (currentTabData.currentPageData?.mails.Find(static mail => mail.mid == GlobalVars.SelectedMailUniqueID) is not { } mail) return;
        if (mail.isMessage && GlobalVars.messageAction == MessageAction.Delete)
        {
            Fire(PIN_ID_DELETE);
        }
        else if (mail.isMessage || !mail.Contains(GiftTypes.SelectSummonTickets))
        {
            RequestRead([mail.mid]);
        }
        else
        {
            GlobalVars.SelectedMailPeriod.Set(mail.period);
            GlobalVars.SelectedMailPage.Set(currentTabData.currentPage);
            Fire(ChoicePin(mail));
        }
    }

    private static int ChoicePin(MailData ticket)
    {
        var rules = GameManager.Instance.MasterParam.FixParam;
        if (ticket.Contains(GiftTypes.SelectArtifactItem)) return Player.ArtifactNum + 1 > rules.ArtifactBoxCap ? PIN_ID_ARTIFACT_OVER : PIN_ID_ARTIFACT_SELECT;
        if (ticket.Contains(GiftTypes.SelectItem)) return PIN_ID_ITEM_SELECT;
        if (ticket.Contains(GiftTypes.SelectUnitItem)) return PIN_ID_UNIT_SELECT;
        return GlobalVars.ConceptCardNum + 1 > rules.CardMax ? PIN_ID_CONCEPT_CARD_OVER : PIN_ID_CONCEPT_CARD_SELECT;
    }

    private void RequestRead(long[] ids)
    {
        if (currentTab == TabType.Read) return;
        DataSource.Bind(flowParent!, new MailReadRequestData(ids, currentTabData.currentPage, currentTab));
        Fire(PIN_ID_REQUEST_READ);
    }

    /// <summary>The mails of the page that need no choice and no welcome.</summary>
    private IEnumerable<MailData> Collectable() => (currentTabData.currentPageData?.mails ?? []).Where(static mail => !mail.Contains(GiftTypes.IgnoreReceiveAll));

    private void UpdateUI()
    {
        var tab = currentTabData;
        if (tab.currentPageData is not { } page) return;
        Player.CurrentMails = page.mails;
        GameUtility.SetText(currentPageText, page.pageMax == 0 ? 0 : page.page);
        GameUtility.SetText(maxPageText, page.pageMax);
        if (scrollRect) scrollRect!.NormalizedPosition = Vector2.One;
        if (nextPageButton) nextPageButton!.Interactable = tab.HasNext;
        if (prevPageButton) prevPageButton!.Interactable = tab.HasPrev;
        GameUtility.SetGameObjectActive(readAllButton, currentTab is TabType.NotPeriod or TabType.Period && Collectable().Any());
    }

    private IEnumerator LateActivateOutputLinks(int pinID)
    {
        yield return null;
        Fire(pinID);
    }
}
