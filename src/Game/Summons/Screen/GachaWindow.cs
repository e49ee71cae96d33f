namespace VIDA;

/// <summary>The kiln room: the summons on offer as tabs, and the buttons of the chosen one.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, PIN_IN_REFRESH)]
[Pin(PIN_IN_EXEC_FAILED, "ExecFailed", PinTypes.Input, PIN_IN_EXEC_FAILED)]
[Pin(PIN_IN_DECISION_REDRAW_GACHA, "DecisionRedraw", PinTypes.Input, PIN_IN_DECISION_REDRAW_GACHA)]
[Pin(IN_GACHA_CONFIRM, "GachaConfirm", PinTypes.Input, IN_GACHA_CONFIRM)]
[Pin(PIN_IN_REFRESH_NOT_REFRESH_BG, "Refresh(背景更新しない)", PinTypes.Input, PIN_IN_REFRESH_NOT_REFRESH_BG)]
[Pin(PIN_IN_RESET_MOVE_GACHAEXEC, "ピックアップ選択後の召喚実行誘導をリセット", PinTypes.Input, PIN_IN_RESET_MOVE_GACHAEXEC)]
[Pin(PIN_OT_EXEC, "ガチャ実行", PinTypes.Output, 100)]
[Pin(PIN_IN_OPENED, "Opened", PinTypes.Input, 101)]
[Pin(PIN_OUTPUT_TICKET, "チケット召喚(単発)を選択", PinTypes.Output, PIN_OUTPUT_TICKET)]
[Pin(PIN_INPUT_TICKET_EXEC, "チケット召喚を行う", PinTypes.Input, PIN_INPUT_TICKET_EXEC)]
[Pin(PIN_INPUT_TICKET_CANCEL, "チケット召喚をキャンセル", PinTypes.Input, PIN_INPUT_TICKET_CANCEL)]
[Pin(PIN_OT_REFRESHED, "リフレッシュ完了", PinTypes.Output, PIN_OT_REFRESHED)]
[Pin(PIN_OUTPUT_SINGLE_ITEM, "アイテム召喚(単発)を選択", PinTypes.Output, PIN_OUTPUT_SINGLE_ITEM)]
[Pin(PIN_INPUT_SINGLE_ITEM_EXEC, "アイテム召喚(単発)を行う", PinTypes.Input, PIN_INPUT_SINGLE_ITEM_EXEC)]
[Pin(PIN_INPUT_SINGLE_ITEM_CANCEL, "アイテム召喚(単発)をキャンセル", PinTypes.Input, PIN_INPUT_SINGLE_ITEM_CANCEL)]
[Pin(PIN_IN_TAP_GACHA_TOP_BACKGROUND, "召喚トップ背景をタップ", PinTypes.Input, PIN_IN_TAP_GACHA_TOP_BACKGROUND)]
[Pin(PIN_IN_TAP_GACHA_DETAIL, "Tap Event Detail", PinTypes.Input, PIN_IN_TAP_GACHA_DETAIL)]
[Pin(PIN_IN_TAP_GACHA_DESCRIPTION, "Tap Event Description", PinTypes.Input, PIN_IN_TAP_GACHA_DESCRIPTION)]
[Pin(PIN_IN_VISIBLE_PREVIEWS, "3Dモデル表示部分を非表示", PinTypes.Input, PIN_IN_VISIBLE_PREVIEWS)]
[Pin(PIN_IN_ANEW, "The room is about to open anew", PinTypes.Input, PIN_IN_ANEW)]
[Pin(PIN_OT_TO_RESULT, "召喚結果へ強制遷移", PinTypes.Output, PIN_OT_TO_RESULT)]
[Pin(PIN_OT_MOVE_GACHA_PICKUP_SELECT, "ピックアップ選択へ誘導", PinTypes.Output, PIN_OT_MOVE_GACHA_PICKUP_SELECT)]
[Pin(PIN_OT_OVER, "An offer has ended", PinTypes.Output, PIN_OT_OVER)]
[Pin(PIN_OT_WEBVIEW, "WebView起動", PinTypes.Output, PIN_OT_WEBVIEW)]
public partial class GachaWindow : Screen
{
    public const int PIN_IN_REFRESH = 1, PIN_IN_EXEC_FAILED = 2, PIN_IN_DECISION_REDRAW_GACHA = 3, IN_GACHA_CONFIRM = 10;
    public const int PIN_IN_REFRESH_NOT_REFRESH_BG = 20, PIN_IN_RESET_MOVE_GACHAEXEC = 21;
    public const int PIN_OT_EXEC = 100, PIN_IN_OPENED = 101;
    public const int PIN_OUTPUT_TICKET = 110, PIN_INPUT_TICKET_EXEC = 111, PIN_INPUT_TICKET_CANCEL = 112, PIN_OT_REFRESHED = 113;
    public const int PIN_OUTPUT_SINGLE_ITEM = 114, PIN_INPUT_SINGLE_ITEM_EXEC = 115, PIN_INPUT_SINGLE_ITEM_CANCEL = 116;
    public const int PIN_IN_TAP_GACHA_TOP_BACKGROUND = 150, PIN_IN_TAP_GACHA_DETAIL = 160, PIN_IN_TAP_GACHA_DESCRIPTION = 170;
    public const int PIN_IN_VISIBLE_PREVIEWS = 180, PIN_IN_ANEW = 190, PIN_OT_TO_RESULT = 200, PIN_OT_MOVE_GACHA_PICKUP_SELECT = 210, PIN_OT_OVER = 220, PIN_OT_WEBVIEW = 999;

    public const string SummonCoinItem = "IT_US_SUMMONS_01";

    /// <summary>The flow variable that names the ticket or discount which a window is about.</summary>
    public const string TicketVariable = "USE_TICKET_INAME";

    private static GachaWindow? mInstance;

    public GameObject? DefaultPanel, ButtonPanel, TicketPanel, UnitInfoPanel, ArtifactInfoPanel, BonusPanel;

    private StateMachine<GachaWindow>? mState;

    public static GachaWindow? Instance => mInstance.OrNull();

    public bool Initialized { get; private set; }

    public GachaTabCategory LastKnownTabCategory => mSelectTab;

    public int LastKnownStepIndex { get; private set; }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_REFRESH:
                Refresh(true);
                Fire(PIN_OT_REFRESHED);
                break;
            case PIN_IN_REFRESH_NOT_REFRESH_BG:
                Refresh(false);
                PrevGachaButton.OrNull()?.OnClick();
                break;
            case PIN_IN_VISIBLE_PREVIEWS:
                SetVisiblaePreviews(true);
                mState?.GotoState<State_PauseState>();
                break;
            case PIN_IN_EXEC_FAILED or PIN_INPUT_TICKET_CANCEL or PIN_INPUT_SINGLE_ITEM_CANCEL: OnCancel(); break;
            case PIN_IN_DECISION_REDRAW_GACHA: OnDecisionRedrawGacha(); break;
            case IN_GACHA_CONFIRM: CheckPrevGachaRequest(); break;
            case PIN_IN_RESET_MOVE_GACHAEXEC: PrevGachaButton = null; break;
            case PIN_INPUT_TICKET_EXEC: OnDecideForTicketSelect(); break;
            case PIN_INPUT_SINGLE_ITEM_EXEC: OnDecideForSingleItemSelect(); break;
            case PIN_IN_TAP_GACHA_TOP_BACKGROUND: UpdateBGForce(); break;
            case PIN_IN_TAP_GACHA_DETAIL: OnClickDetail(); break;
            case PIN_IN_TAP_GACHA_DESCRIPTION: OnClickDescription(); break;
            case PIN_IN_ANEW: GlobalVars.SelectedGachaTableId = GetCurrentGacha()?.FirstOrDefault()?.group; break; // on the same tab
        }
    }

    /// <summary>Shows the summons as they are now, and stays with the tab that was open.</summary>
    public void Refresh(bool background)
    {
        if (!Initialized) return;
        string? group = GetCurrentGacha()?.FirstOrDefault()?.group;
        SetupGachaList(Hub.Gachas);
        SetupTabList();
        RefreshTabList();
        RefreshTabState(group);
        RefreshTabActive(true);
        BringIntoSight(mTabList[mCurrentTabIndex].Button);
        RefreshTabEnable(true);
        RefreshPanels(background);
        RefreshGachaState();
        Clicked = false;
    }

    public bool IsGachaPending() => FlowNode_Variable.Get(GachaResultData.PendingVariable) switch
    {
        null or "" => false,
        "1" => true,
        _ => GachaResultData.IsPending,
    };

    protected override void Awake()
    {
        mInstance = this;
        GameObject?[] later = [DefaultPanel, TicketPanel, ButtonPanel, RareTab, TicketTab, NormalTab, ArtifactTab, TabTemplate, TicketButtonTemplate, GachaButtonTemplate];
        foreach (var part in later) Show(part, false);
        DescriptionButton.OrNull()?.Clicked.Add(OnClickDescription);
        ToAdvised.OrNull()?.Clicked.Add(FollowAdvice);
        SelectDiscountGachaID = SelectDiscountGroupID = "";
    }

    protected override void OnEnable() => HomeWindow.Current?.SetVisible(true);

    protected override void Start()
    {
        SetupGachaList(Hub.Gachas);
        StartTask(LoadGachaTabSprites());
        StartTask(LoadBackGroundTextures([.. mGachaListSpecials.Select(static tab => tab.bg_image).Where(static name => name != "").Take(MAX_BGTEXTURE_CACHE)]));
        InitGachaUnitPreview(false);
        mState = new(this);
        mState.GotoState<State_Init>();
    }

    protected override void Update()
    {
        mState?.Update();
        UpdatePreviews();
        UpdateBackGround();
        LookForEnds();
    }

    protected override void OnDestroy()
    {
        if (mInstance == this) mInstance = null;
        GameUtility.DestroyGameObjects(mPreviewControllers);
        SelectDiscountGachaID = SelectDiscountGroupID = "";
    }

    private static void Show(GameObject? part, bool on) => GameUtility.SetGameObjectActive(part, on);

    private void RefreshPanels(bool background)
    {
        bool tickets = mSelectTab == GachaTabCategory.TICKET;
        Show(DefaultPanel, !tickets);
        Show(ButtonPanel, !tickets);
        Show(TicketPanel, tickets);
        if (background) RefreshGachaBackGround();
        if (!tickets)
        {
            RefreshDefaultPanel();
            return;
        }
        SetTicketButtonList();
        Show(DetailButton, false);
        Show(PickupSelectButton, false);
    }
}
