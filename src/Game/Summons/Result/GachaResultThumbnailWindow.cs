using System.Collections;

namespace VIDA;

/// <summary>The results of a summon side by side, and the ways on: done, once more, or draw again.</summary>
[Pin(IN_REFRESH, "Refresh", PinTypes.Input, IN_REFRESH)]
[Pin(IN_BACKTO_UNITDETAIL, "BackToUnitDetail", PinTypes.Input, IN_BACKTO_UNITDETAIL)]
[Pin(IN_BACK_TOP, "Back Top", PinTypes.Input, IN_BACK_TOP)]
[Pin(OUT_BACK_TOP, "Back Top", PinTypes.Output, OUT_BACK_TOP)]
[Pin(IN_ONEMORE_GACHA, "OneMore Exec", PinTypes.Input, IN_ONEMORE_GACHA)]
[Pin(OUT_ONEMORE_GACHA, "OneMore Exec", PinTypes.Output, OUT_ONEMORE_GACHA)]
[Pin(PIN_OT_ICON_INITALIZED_UNIT, "アイコン表示初期化完了(ユニット単発の場合))", PinTypes.Output, PIN_OT_ICON_INITALIZED_UNIT)]
[Pin(PIN_OT_ICON_INITALIZED, "アイコン表示初期化完了", PinTypes.Output, PIN_OT_ICON_INITALIZED)]
[Pin(PIN_OT_CONFIRM_REDRAW, "引き直し確定確認", PinTypes.Output, PIN_OT_CONFIRM_REDRAW)]
[Pin(PIN_IN_CLOSE_REDRAW, "引き直し終了", PinTypes.Input, PIN_IN_CLOSE_REDRAW)]
[Pin(PIN_OT_CLOSE_REDRAW, "引き直し終了", PinTypes.Output, PIN_OT_CLOSE_REDRAW)]
[Pin(PIN_IN_BTN_INTERACTABLE_TRUE, "Interactable更新(True)", PinTypes.Input, PIN_IN_BTN_INTERACTABLE_TRUE)]
[Pin(PIN_IN_BTN_INTERACTABLE_FALSE, "Interactable更新(False", PinTypes.Input, PIN_IN_BTN_INTERACTABLE_FALSE)]
[Pin(PIN_OT_GACHA_CONFIRM, "Redraw Confirm", PinTypes.Output, PIN_OT_GACHA_CONFIRM)]
[Pin(PIN_OT_GACHAWINDOW_ON, "ユニット詳細から復帰(簡易演出時)", PinTypes.Output, PIN_OT_GACHAWINDOW_ON)]
[Pin(PIN_IN_EXTRA_POPUPCONFIRM, "ExtraPopupConfirm", PinTypes.Input, PIN_IN_EXTRA_POPUPCONFIRM)]
[Pin(PIN_OT_CLOSE_REDRAW_DISASSEMBLY, "引き直し終了(想札分解済)", PinTypes.Output, PIN_OT_CLOSE_REDRAW_DISASSEMBLY)]
public partial class GachaResultThumbnailWindow : Screen
{
    public const int IN_REFRESH = 0, IN_BACKTO_UNITDETAIL = 1, IN_BACK_TOP = 10, OUT_BACK_TOP = 11, IN_ONEMORE_GACHA = 20, OUT_ONEMORE_GACHA = 21;
    public const int PIN_OT_ICON_INITALIZED_UNIT = 59, PIN_OT_ICON_INITALIZED = 60;
    public const int PIN_OT_CONFIRM_REDRAW = 80, PIN_IN_CLOSE_REDRAW = 81, PIN_OT_CLOSE_REDRAW = 82, PIN_OT_CLOSE_REDRAW_DISASSEMBLY = 551;
    public const int PIN_IN_BTN_INTERACTABLE_TRUE = 90, PIN_IN_BTN_INTERACTABLE_FALSE = 91;
    public const int PIN_OT_GACHA_CONFIRM = 210, PIN_OT_GACHAWINDOW_ON = 300, PIN_IN_EXTRA_POPUPCONFIRM = 400;

    /// <summary>The page of all results, and that of one unit.</summary>
    public GameObject m_Thumbnail, m_UnitDetail;

    /// <summary>Shows when something went to the mail.</summary>
    public GameObject? CautionText;

    /// <summary>Where a result that came alone stands, and is larger.</summary>
    public Transform Single;

    /// <summary>Marks "Draw again" while that pays.</summary>
    public GameObject? RedrawPays;

    /// <summary>Says at "once more", which costs gold, how soon the next of the day's free summons comes.</summary>
    public GameObject? FreeAgainIn;

    public Label? Heading;
    public GachaResultThumbnailItem IconTemplate;
    public Button? m_OnemoreBtn, m_DefaultBtn, m_BonusBtn, m_RedrawBtn;
    public string AnimTriggerNameStart = "cut", AnimStateName_End = "end";

    /// <summary>Where the results show, and scroll if they are many.</summary>
    public RectTransform View;

    private const int ShownAtOnce = 10, HeadingHeight = 36;

    private readonly List<GameObject> m_ResultIconRootList = [];
    private GachaRequestParam? mRequest;
    private bool started;

    public bool IsInialize { get; private set; }

    /// <summary>There was no show, so the results turn over here.</summary>
    public bool IsSimple { get; private set; }

    public void SetSimpleAnimFlag(bool simple) => IsSimple = simple;

    public void SetDetailActiveStatus(bool on)
    {
        m_UnitDetail.SetActive(on);
        m_Thumbnail.SetActive(!on);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case IN_REFRESH when IsInialize: SetDetailActiveStatus(false); break;
            case IN_BACKTO_UNITDETAIL: BackFromUnit(); break;
            case IN_BACK_TOP when GachaResultData.IsRedrawGacha: Fire(PIN_OT_CONFIRM_REDRAW); break;
            case IN_BACK_TOP: Leave(OUT_BACK_TOP); break;
            case IN_ONEMORE_GACHA:
                m_Thumbnail.SetActive(false);
                Leave(OUT_ONEMORE_GACHA);
                break;
            case PIN_IN_CLOSE_REDRAW: CloseRedraw(); break;
            case PIN_IN_BTN_INTERACTABLE_TRUE or PIN_IN_BTN_INTERACTABLE_FALSE: RefreshButtonInteractable(pinID == PIN_IN_BTN_INTERACTABLE_TRUE); break;
            case PIN_IN_CLICK_ICON: OnSelectIcon(); break;
            case PIN_IN_CLICK_CARDUNIT_ICON: OnSelectCardUnitIcon(); break;
            case PIN_IN_START_BONUS: StartBonus(); break;
            case PIN_IN_CLICK_BONUS: ShowBonusAgain(); break;
            case PIN_IN_BONUS_ANIM_SKIP: BonusSkipAnim(); break;
            case PIN_IN_EXTRA_POPUPCONFIRM: FlowNode_ExtraUnitOpenPopup.OpenPopup(null); break;
        }
    }

    // A new copy wakes before it has its place in the room, where the request is bound.
    protected override void Start()
    {
        started = true;
        Initalize();
    }

    protected override void OnEnable()
    {
        if (started) Initalize();
    }

    private static GameObject? PartOf(Button? button, string key) => button.OrNull()?.Get<SerializeValueBehaviour>()?.list.GetGameObject(key);

    private void Leave(int pinID)
    {
        IsInialize = IsFinishedBonus = false;
        Fire(pinID);
    }

    private void Initalize()
    {
        var drops = GachaResultData.drops;
        if (drops.Length == 0) return;
        HomeWindow.Current?.SetVisible(true);
        if (IsInialize)
        {
            ShowAgain();
            return;
        }
        if (GachaResultData.IsRedrawGacha) GlobalEvent.Invoke("DISABLE_HOME_BUTTON", this);
        mRequest = DataSource.FindDataOfClass<GachaRequestParam>(GameObject, null);
        SetDetailActiveStatus(false);
        if (drops.Any(static drop => drop.unit is not null)) Hub.Player.UpdateUnitTrophyStates(false);
        GameUtility.SetText(Heading, LocalizedText.Get(drops.Length == 1 ? "sys.KILN_RESULT_ONE" : "sys.KILN_RESULT_MANY", drops.Length));
        GameUtility.SetGameObjectActive(CautionText, drops.Any(static drop => drop.isGift));
        this.InChildren<TwitterMessage>(true)?.SetConditionsKey(GachaResultData.receipt?.iname);
        SetupButtons();
        RefreshButtonInteractable(false);
        RefreshResult(drops);
        if (!GachaResultData.IsRedrawGacha) ReserveQuests();
        IsInialize = true;
        if (IsSimple)
        {
            StartTask(ShowIcons());
        }
        else if (drops is [{ unit: not null }])
        {
            Select(0, GachaResultType.Unit, false);
            Fire(PIN_OT_ICON_INITALIZED_UNIT);
        }
        else
        {
            ShowAgain();
        }
    }

    private void SetupButtons()
    {
        bool redraw = GachaResultData.IsRedrawGacha, pending = GachaResultData.IsPending;
        GameUtility.SetGameObjectActive(m_OnemoreBtn, GachaResultData.UseOneMore && !redraw);
        m_OnemoreBtn.OrNull()?.Get<GachaCostObject>()?.Refresh();
        GameUtility.SetGameObjectActive(FreeAgainIn, mRequest is { Category: GachaCategory.DEFAULT_NORMAL, IsSingle: true, FixCost: > 0 } && !Hub.Player.CheckFreeGachaGold() && Hub.Player.FreeGachaGoldLeft > 0);
        OtherLook.Wear(m_OnemoreBtn, mRequest is { IsItemGacha: true } && Hub.Player.GetItemAmount(mRequest.Item) < mRequest.Cost); // it only says what is missing
        GameUtility.SetText(PartOf(m_OnemoreBtn, "text"), mRequest is { IsTicketGacha: true } ? LocalizedText.Get("sys.KILN_AGAIN") : LocalizedText.Get("sys.BTN_MULTI_GACHA", mRequest?.Num));
        GameUtility.SetGameObjectActive(m_BonusBtn, GachaResultData.dropMails.Length > 0);
        GameUtility.SetGameObjectActive(m_RedrawBtn, redraw);
        GameUtility.SetGameObjectActive(PartOf(m_RedrawBtn, "option"), pending);
        GameUtility.SetGameObjectActive(RedrawPays, GachaResultData.PaysToRedraw);
        OtherLook.Wear(m_RedrawBtn, GachaResultData.PaysToRedraw);
        OtherLook.Wear(m_DefaultBtn, pending && !GachaResultData.PaysToRedraw);
        GameUtility.SetText(PartOf(m_RedrawBtn, "txt_count"), pending ? LocalizedText.Get("sys.GACHA_REDRAW_COUNT_LIMIT", GachaResultData.RedrawRest) : "");
        GameUtility.SetText(PartOf(m_DefaultBtn, "text"), LocalizedText.Get(pending ? "sys.BTN_DECIDE_CONFIRM" : "sys.BTN_GACHA_OK"));
    }

    private void RefreshButtonInteractable(bool on)
    {
        GameUtility.SetButtonIntaractable(m_RedrawBtn, on && GachaResultData.IsPending && GachaResultData.RedrawRest > 0);
        GameUtility.SetButtonIntaractable(m_OnemoreBtn, on && (mRequest is not { IsTicketGacha: true } || Hub.Player.GetItemAmount(mRequest.Ticket) > 0));
        GameUtility.SetButtonIntaractable(m_BonusBtn, on);
        GameUtility.SetButtonIntaractable(m_DefaultBtn, on);
    }

    private void RefreshResult(GachaDropData[] drops)
    {
        GameUtility.DestroyGameObjects(m_ResultIconRootList);
        m_ResultIconRootList.Clear();
        IconTemplate.GameObject.SetActive(false);
        // Rays may reach up to the heading, but what scrolls may not.
        View.OffsetMax = View.OffsetMax with { Y = drops.Length > ShownAtOnce ? -HeadingHeight : 0 };
        foreach (var (i, drop) in drops.Index())
        {
            var icon = Objects.Copy(IconTemplate, drops.Length == 1 ? Single : IconTemplate.Transform.Parent);
            icon.Get<Animator>()?.Enabled = IsSimple;
            icon.Setup(drop, i);
            m_ResultIconRootList.Add(icon.GameObject);
        }
    }

    /// <summary>Quests may wait for whoever came, also with a card.</summary>
    private static void ReserveQuests()
    {
        foreach (var drop in GachaResultData.drops.Where(static drop => drop.isNew))
            FlowNode_ExtraUnitOpenPopup.ReserveOpenExtraQuestPopup(drop.unit?.iname ?? drop.conceptcard?.first_get_unit);
    }

    private IEnumerator ShowIcons()
    {
        foreach (var icon in m_ResultIconRootList)
        {
            icon.SetActive(true);
            GameUtility.SetAnimatorTrigger(icon, AnimTriggerNameStart);
            do yield return null;
            while (icon.ActiveInHierarchy && GameUtility.IsAnimatorRunning(icon) && GameUtility.CompareAnimatorStateName(icon, AnimStateName_End));
        }
        Fire(PIN_OT_ICON_INITALIZED);
    }

    private void ShowAgain()
    {
        foreach (var icon in m_ResultIconRootList)
        {
            icon.Get<Animator>()?.Enabled = false;
            icon.SetActive(true);
        }
        if (!IsFinishedBonus) Fire(PIN_OT_ICON_INITALIZED);
    }

    private void BackFromUnit()
    {
        if (Hub.IsTutorial && Hub.GetNextTutorialStep() is not (null or "ShowGachaResult"))
        {
            IsInialize = false;
            Fire(PIN_OT_GACHA_CONFIRM);
            return;
        }
        SetDetailActiveStatus(false);
        ShowAgain();
        if (IsSimple) Fire(PIN_OT_GACHAWINDOW_ON);
    }

    private void CloseRedraw()
    {
        ReserveQuests();
        FlowNode_NotifyStatus.NotifyEnable();
        FlowNode_Variable.Set(GachaResultData.PendingVariable, "0");
        GlobalEvent.Invoke("ENABLE_HOME_BUTTON", this);
        Fire(GachaResultData.IsExistsAutoDisassemblyData ? PIN_OT_CLOSE_REDRAW_DISASSEMBLY : PIN_OT_CLOSE_REDRAW);
    }
}
