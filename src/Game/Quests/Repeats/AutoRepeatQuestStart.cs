namespace VIDA;

/// <summary>Asks how often the chosen quest is to repeat itself. A battle that begins while this is open is timed.</summary>
[Pin(PIN_IN_INIT, "Initialize", PinTypes.Input, 10)]
[Pin(PIN_IN_CLICK_START, "Start", PinTypes.Input, 11)]
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 12)]
[Pin(PIN_IN_START_QUEST, "Take the time", PinTypes.Input, 13)]
[Pin(PIN_OT_INIT, "Ready", PinTypes.Output, 100)]
[Pin(PIN_OT_REQUEST, "Request", PinTypes.Output, 101)]
public class AutoRepeatQuestStart : Screen
{
    public const int PIN_IN_INIT = 10, PIN_IN_CLICK_START = 11, PIN_IN_REFRESH = 12, PIN_IN_START_QUEST = 13, PIN_OT_INIT = 100, PIN_OT_REQUEST = 101;
    private const int MostLaps = 99;

    private static AutoRepeatQuestStart? mInstance;

    public Label? QuestClearTime, SelectAutoLapNum, PriceText, mBoxSizeText, mMeasureText, mDisableReasonText;
    public VIDA_Button? AutoLapNumAdd, AutoLapNumSub, mStartButton, mBoxAddButton;
    public Toggle UseAPHealItem, UseSelectBoxFull, mPushNotifyToggle;
    public GameObject? mMeasureButton, mDisableMask;

    private readonly Promise mPrice = new(static () => Hub.FindQuest(GlobalVars.SelectedQuestID)?.RequiredApWithPlayerLv(Hub.Player.Lv));
    private int m_LapNum = 1, m_MaxLapNum = MostLaps;

    public static AutoRepeatQuestStart? Instance => mInstance.OrNull();

    public int LapNum => IsSelectBoxFull ? 0 : m_LapNum;
    public bool IsSelectBoxFull => UseSelectBoxFull.IsOn;
    public bool IsUseAPHealItem => UseAPHealItem.IsOn;
    public bool IsUseNotification => mPushNotifyToggle.IsOn;

    /// <summary>Empty if the quest can repeat.</summary>
    public static string GetDisableReason(QuestParam quest)
    {
        string reasons = (quest.IsMissionCompleteALL() ? "" : LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_MISSION_NOT_COMPLETE")) +
            (quest.best_clear_time > 0 ? "" : LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_NO_BESTTIME"));
        return reasons == "" ? ""
            : LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_START") + reasons + LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_END");
    }

    public override void Activated(int pinID)
    {
        if (Hub.FindQuest(GlobalVars.SelectedQuestID) is not { } quest)
        {
            DebugUtility.LogError("QuestParamが設定されていません.");
            return;
        }
        switch (pinID)
        {
            case PIN_IN_INIT: Init(quest); break;
            case PIN_IN_CLICK_START: OnClickStart(quest); break;
            case PIN_IN_REFRESH: Refresh(); break;
            case PIN_IN_START_QUEST: StartQuest(); break;
        }
    }

    public void OnLapNumAdd()
    {
        m_LapNum = Math.Min(m_MaxLapNum, m_LapNum + 1);
        RefreshSelectLapNumUI();
    }

    public void OnLapNumSub()
    {
        m_LapNum = Math.Max(1, m_LapNum - 1);
        RefreshSelectLapNumUI();
    }

    protected override void Awake()
    {
        mInstance = this;
        UseSelectBoxFull.Changed.Add(_ => RefreshSelectLapNumUI());
        if (AutoLapNumAdd) RepeatingPress.Have(AutoLapNumAdd!, OnLapNumAdd);
        if (AutoLapNumSub) RepeatingPress.Have(AutoLapNumSub!, OnLapNumSub);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    private static void StartQuest()
    {
        if (PartyWindow2.Instance?.CurrentSupport is null) PartyWindow2.Instance?.PrepareStartQuest();
        else UIUtility.ConfirmBox(LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_SELECT_SUPPORT"), static _ => PartyWindow2.Instance?.PrepareStartQuest(), null);
    }

    private void Init(QuestParam quest)
    {
        GameUtility.SetGameObjectActive(mMeasureButton, PartyWindow2.Instance is not null);
        RefreshUI_Enable_or_Disable(quest);
        GameUtility.SetText(QuestClearTime, quest.GetClearBestTime());

        if (Hub.MasterParam.FixParam.AutoRepeatCountMax is > 0 and var most) m_MaxLapNum = Math.Clamp(QuestParam.GetRaidTicketCount_LimitMax(quest, most), 1, MostLaps);
        m_LapNum = quest.RequiredApWithPlayerLv(Hub.Player.Lv) is > 0 and var cost ? Math.Clamp(Hub.Player.Stamina / cost, 1, m_MaxLapNum) : m_MaxLapNum;
        var saved = Hub.Player.AutoRepeatQuestToggleCheck;
        (UseSelectBoxFull.IsOn, UseAPHealItem.IsOn, mPushNotifyToggle.IsOn) = (saved.IsFullBox, saved.IsDrip, saved.IsPush);
        RefreshSelectLapNumUI();
        Refresh();
        mPrice.Give();
        Fire(PIN_OT_INIT);
    }

    private void RefreshUI_Enable_or_Disable(QuestParam quest)
    {
        string reason = GetDisableReason(quest);
        GameUtility.SetGameObjectActive(mDisableMask, reason != "");
        GameUtility.SetButtonIntaractable(mStartButton, reason == "");
        GameUtility.SetText(mDisableReasonText, reason);
        GameUtility.SetText(mMeasureText, LocalizedText.Get(quest.best_clear_time > 0 ? "sys.AUTO_REPEAT_QUEST_REMEASURE_TEXT" : "sys.AUTO_REPEAT_QUEST_MEASURE_TEXT"));
    }

    private void Refresh()
    {
        GameUtility.SetText(mBoxSizeText, Hub.Player.AutoRepeatQuestBox.Size);
        GameUtility.SetGameObjectActive(mBoxAddButton, !Hub.Player.IsAutoRepeatQuestBoxSizeLimit());
    }

    private void RefreshSelectLapNumUI()
    {
        GameUtility.SetText(SelectAutoLapNum, IsSelectBoxFull ? "–" : $"{m_LapNum}");
        GameUtility.SetText(PriceText, IsSelectBoxFull ? "–" : Written.Number(m_LapNum * (Hub.FindQuest(GlobalVars.SelectedQuestID)?.RequiredApWithPlayerLv(Hub.Player.Lv) ?? 0)));
        GameUtility.SetButtonIntaractable(AutoLapNumAdd, !IsSelectBoxFull && m_LapNum < m_MaxLapNum);
        GameUtility.SetButtonIntaractable(AutoLapNumSub, !IsSelectBoxFull && m_LapNum > 1);
    }

    private void OnClickStart(QuestParam quest)
    {
        if (!mPrice.Holds(() =>
        {
            PartyWindow2.Instance?.RefreshQuest();
            RefreshSelectLapNumUI();
        })) return;
        var player = Hub.Player;
        player.ClearItemFlags(ItemData.ItemFlags.NewItem | ItemData.ItemFlags.NewSkin);
        if (player.Stamina < quest.RequiredApWithPlayerLv(player.Lv) && !(IsUseAPHealItem && player.IsHaveHealAPItems())) Hub.StartBuyStaminaSequence(true);
        else Fire(PIN_OT_REQUEST);
    }
}

/// <summary>Puts the food in the order in which a repeating quest eats it.</summary>
public class AutoRepeatQuestApItemPriority : Widget
{
    public GameObject mApItemTemplate;
    public VIDA_Button? mDecideButton;

    private List<string> mSelected = [];

    public string[] GetApItemPriority() => [.. mSelected];

    protected override void Start()
    {
        LoadPlayerApItemPriority();
        CreateApItemList();
        Refresh();
    }

    // What is eaten up has no place.
    private void LoadPlayerApItemPriority() => mSelected = Player.AutoRepeatQuestApItemPriority.FindAll(static iname => Player.GetItemAmount(iname) > 0);

    private void CreateApItemList() => mApItemTemplate.Choices(Player.Food, OnSelectToggle);

    private void OnSelectToggle(ItemData food)
    {
        if (!mSelected.Remove(food.ItemID!)) mSelected.Add(food.ItemID!);
        Refresh();
    }

    private void Refresh()
    {
        foreach (var row in mApItemTemplate.Copies())
            row.Get<AutoRepeatQuestApItemContent>()!.Refresh(mSelected.IndexOf(DataSource.FindDataOfClass<ItemData>(row, null)!.ItemID!));
        GameUtility.SetButtonIntaractable(mDecideButton, mSelected.Count > 0);
    }
}

public class AutoRepeatQuestApItemContent : Component
{
    public Label mPriorityText;

    /// <param name="priority">Counts from 0; below that, it is not eaten.</param>
    public void Refresh(int priority) => mPriorityText.Text = priority < 0 ? "" : $"{priority + 1}";
}

/// <summary>Says what a larger box costs.</summary>
public class AutoRepeatQuestBoxAddWindow : Component
{
    public Label? mMessageText;
    public VIDA_Button? mDecideButton;

    protected override void Start() => InitText();

    private void InitText()
    {
        var (master, step) = (GameManager.Instance.MasterParam, GameManager.Instance.Player.AutoRepeatQuestBox.mAddCount);
        var (now, next) = (master.GetAutoRepeatQuestBoxParam(step), master.GetAutoRepeatQuestBoxParam(step + 1));
        if (now is null) DebugUtility.LogError($"MasterParam > AutoRepeatQuestBox に指定された拡張回数のデータが見つかりませんでした [拡張回数:{step}]");
        else if (next is null) DebugUtility.LogError("現在拡張できる最大回数に達しているのに、Box枠の拡張をしようとしています");
        GameUtility.SetButtonIntaractable(mDecideButton, now is not null && next is not null);
        GameUtility.SetText(mMessageText, now is null || next is null ? "" : LocalizedText.Get(
            "sys.AUTO_REPEAT_QUEST_BOX_ADD_CONFIRM_TEXT", next.Coin, next.Size - now.Size, master.GetLastAutoRepeatQuestBoxParam()!.Size, now.Size, next.Size));
    }
}
