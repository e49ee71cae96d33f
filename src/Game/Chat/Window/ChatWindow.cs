using System.Collections;
using Jx;

namespace VIDA;

/// <summary>Chat in four tabs. Nothing is pushed to it: it asks for the tab that shows, more often while it is open.</summary>
[Pin(PINID_IN_CHAT_ENTER, "Chat Enter", PinTypes.Input)]
[Pin(PINID_IN_CHAT_LEAVE, "Chat Leave", PinTypes.Input)]
[Pin(PINID_IN_HOME_ENTER, "Home Screen Enter", PinTypes.Input)]
[Pin(PINID_IN_MULTI_ENTER, "Multi Screen Enter", PinTypes.Input)]
[Pin(PINID_IN_CAHTWINDOW_OPEN, "チャットウィンドウを開く", PinTypes.Input)]
[Pin(PINID_OU_OPEN, "ウィンドウオープン終了", PinTypes.Output)]
[Pin(PINID_OU_CLOSE, "ウィンドウクローズ終了", PinTypes.Output)]
[Pin(PINID_IN_CAHTWINDOW_CLOSE, "チャットウィンドウを閉じる", PinTypes.Input)]
[Pin(PINID_OU_TAP_ICON, "ユーザーのアイコンをタップ", PinTypes.Output)]
[Pin(PINID_OU_REQUEST_WORLD, "ワールドチャットログ取得Request", PinTypes.Output)]
[Pin(PINID_IN_RESET, "ワールドチャットログリセット", PinTypes.Input)]
[Pin(PINID_IN_SENT, "ワールドチャットログ取得", PinTypes.Input)]
[Pin(PINID_IN_CAUTION, "前回の発言から10秒以内にメッセージ送信時", PinTypes.Input)]
[Pin(PINID_OU_REQUEST_ROOM, "ルームチャットログ取得Request", PinTypes.Output)]
[Pin(PINID_OU_REQUEST_GUILD, "ギルドチャットログ取得Request", PinTypes.Output)]
[Pin(PINID_IN_UPDATED, "チャットログリスト更新", PinTypes.Input)]
[Pin(PINID_IN_SLIDE, "ウィンドウスライド", PinTypes.Input)]
[Pin(PINID_IN_SLIDE_BACK, "ウィンドウスライドリセット", PinTypes.Input)]
[Pin(PINID_IN_OPENED, "ウィンドウ開いた", PinTypes.Input)]
[Pin(PINID_IN_CLOSED, "ウィンドウ閉じた", PinTypes.Input)]
[Pin(PINID_IN_FAILED, "チャットログ更新失敗", PinTypes.Input)]
[Pin(PINID_IN_STAMP, "スタンプ送信セット", PinTypes.Input)]
[Pin(PINID_OU_STAMP, "スタンプ送信", PinTypes.Output)]
[Pin(PINID_OU_GUILD_INFO, "申請先のギルド情報を取得", PinTypes.Output)]
[Pin(PINID_OU_GUILD_ENTRY, "ギルド勧誘から加入申請", PinTypes.Output)]
[Pin(PINID_IN_GUILD_CONFIRM, "ギルド加入申請最終確認", PinTypes.Input)]
public partial class ChatWindow : MonoSingleton<ChatWindow>, IFlowInterface
{
    public const int PINID_IN_CHAT_ENTER = 10, PINID_IN_CHAT_LEAVE = 11;
    public const int PINID_IN_HOME_ENTER = 12, PINID_IN_MULTI_ENTER = 13, PINID_IN_SLIDE = 51, PINID_IN_SLIDE_BACK = 52;
    public const int PINID_IN_CAHTWINDOW_OPEN = 20, PINID_OU_OPEN = 21, PINID_OU_CLOSE = 22, PINID_IN_CAHTWINDOW_CLOSE = 23, PINID_IN_OPENED = 60, PINID_IN_CLOSED = 61;
    public const int PINID_OU_REQUEST_WORLD = 40, PINID_OU_REQUEST_ROOM = 46, PINID_OU_REQUEST_GUILD = 47, PINID_IN_UPDATED = 50, PINID_IN_FAILED = 70;
    public const int PINID_OU_TAP_ICON = 30, PINID_IN_RESET = 42, PINID_IN_SENT = 43, PINID_IN_CAUTION = 45, PINID_IN_STAMP = 100, PINID_OU_STAMP = 101;
    public const int PINID_OU_GUILD_INFO = 110, PINID_OU_GUILD_ENTRY = 111, PINID_IN_GUILD_CONFIRM = 112;
    public const byte MAX_CHAT_LOG_ITEM = 30;
    private const int MostRetries = 3;

    public static readonly ChatUtility.RoomInfo room_info = new();
    public static readonly ChatUtility.RoomMemberManager room_member_manager = new();

    public GameObject? RootWindow, MessageRoot, MessageTemplate, ChannelPanel, OpenCloseButton;
    public float SlidePositionX;
    public Toggle? Tab_World, Tab_Room, Tab_Guild, Tab_Official;
    public GameObject? MaintenancePanel, MaintenanceText, NoUsedChatText;
    public Label? MaintenanceMsgText, noMessagesText;
    public ScrollView? ScrollView;
    public GameObject? UpdateMessageBadge, WordlChatBadge, RoomChatBadge, GuildChatBadge, OfficialChatBadge, ClosedShowMessage;
    public Label? ClosedShowMessageText;
    public InputField? InputFieldMessage;
    public Button? SendMessageButton, UsefulButton;
    public GameObject? UsefulRootObject;
    public Label? InputPlaceholderText, Caution;
    public Animator? CautionAnimator;

    private StateMachine<ChatWindow>? mState;
    private List<ChatUtility.ChatInspectionMaster> mChatInspectionMaster = [];
    private eChatType mCurrentChatType;
    private bool mOpened, mChatPermit, Maintenance;
    private string MaintenanceMsg = "";

    // Off from the moment of opening or closing until the motion has ended.
    private bool mIsEnableOpenCloseButton = true;

    public enum eChatType : byte
    {
        None = 0,
        World = 1,
        Room = 2,
        Guild = 3,
        Official = 4,
    }

    /// <summary>The look of a row.</summary>
    public enum MessageTemplateType : byte
    {
        None = 0,
        OtherUser = 1,
        User = 2,
        System = 3,
        Official = 4,
    }

    /// <summary>The window of the scene, if it has one. Asking for the instance would make an empty one.</summary>
    public static ChatWindow? Current => GetInstanceIfInitialized();

    public bool IsClose => mState is null || mState.IsInState<State_WaitClosed>() || mState.IsInState<State_Init>();
    public bool IsOpened => mOpened;
    public bool IsMaintenance => Maintenance;
    public bool IsPermit => mChatPermit;
    public bool IsInitialized { get; set; }

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>At home, in the guild's yard and in its war nobody shares a room.</summary>
    public static bool IsDispRoomChatTab() => HomeWindow.Current.OrNull()?.DesiredSceneIsHome != true && GuildManager.Instance is null && GvGManager.Instance is null;

    public void Activated(int pinID)
    {
        switch (pinID)
        {
            case PINID_IN_CHAT_ENTER:
                Permit(true);
                mIsEnableOpenCloseButton = true;
                FlowNode_Variable.Set("IS_EXTERNAL_API_PERMIT", "");
                break;
            case PINID_IN_CHAT_LEAVE:
                SetActiveOpenCloseButton(true);
                if (string.IsNullOrEmpty(FlowNode_Variable.Get("CHAT_SCENE_STATE")))
                {
                    ExitRoomSelf();
                    Permit(false);
                }
                FlowNode_Variable.Set("CHAT_SCENE_STATE", "");
                break;
            case PINID_IN_CAHTWINDOW_OPEN: Open(); break;
            case PINID_IN_CAHTWINDOW_CLOSE: Close(); break;
            case PINID_IN_RESET: ResetChatLog(mCurrentChatType); break;
            case PINID_IN_SENT:
                InputFieldMessage.OrNull()?.Text = "";
                RequestChatLog(mCurrentChatType, false);
                break;
            case PINID_IN_CAUTION: RefreshCaution(); break;
            case PINID_IN_UPDATED:
                Redraw(false);
                Maintenance = false;
                break;
            case PINID_IN_SLIDE or PINID_IN_SLIDE_BACK when RootWindow.OrNull()?.Transform is { } root:
                root.LocalPosition = new(pinID == PINID_IN_SLIDE ? SlidePositionX : 0, root.LocalPosition.Y, 0);
                break;
            case PINID_IN_OPENED or PINID_IN_CLOSED:
                if (pinID == PINID_IN_CLOSED) DeleteChatMessageObjects();
                mIsEnableOpenCloseButton = true;
                break;
            case PINID_IN_FAILED:
                RefreshChatLogView(false);
                (Maintenance, MaintenanceMsg, mRestTime_Maintenance) = (true, Network.ErrMsg ?? "", SPAN_UPDATE_MESSAGE_UICLOSE);
                Network.ResetError();
                break;
            case PINID_IN_STAMP:
                SetSendStamp();
                SetActiveUsefulWindowObject(false);
                break;
            case PINID_IN_GUILD_CONFIRM when RootWindow: OpenSendEntryRequestConfirmWindow(); break;
        }
    }

    public void Open()
    {
        UpdateWindowState(opens: true);
        CreateChatMessageObjects();
        Redraw(true);
    }

    public void Close()
    {
        UpdateWindowState(opens: false);
        Redraw(false);
    }

    public void SetActiveOpenCloseButton(bool shown) => GameUtility.SetGameObjectActive(OpenCloseButton, shown);

    public void UpdateRootWindowState(bool shown)
    {
        GameUtility.SetGameObjectActive(RootWindow, shown);
        GameUtility.SetGameObjectActive(MessageRoot, shown);
    }

    public void ChangeChatTypeTab(eChatType type)
    {
        (var before, mCurrentChatType) = (mCurrentChatType, type);
        OnSetSendMessage();
        if (before == type) return;
        foreach (var (tab, toggle) in Tabs()) GameUtility.SetToggle(toggle, tab == type);
        SetActiveUsefulWindowObject(false);
        if (mStale.Remove(type)) Reload(type);
        else Redraw(true);
    }

    protected override void Initialize()
    {
        // Lines that are taken over keep their ids, and a new line with a known id would be dropped.
        if (CacheRoomChatLog is null) system_message_local_id = 0;
        else mLogs[eChatType.Room] = CopyChatLog(CacheRoomChatLog);
        foreach (var part in new[] { MessageTemplate, MaintenancePanel, UpdateMessageBadge }) GameUtility.SetGameObjectActive(part, false);
        InputFieldMessage.OrNull()?.EditEnded.Add(_ => OnSetSendMessage());
        SendMessageButton.OrNull()?.Clicked.Add(OnSendButton);
        UsefulButton.OrNull()?.Clicked.Add(OnUsefulButton);
        this.InChildren<BackHandler>(inactive: true)?.Instead = CloseUsefulWindow;
        foreach (var (tab, toggle) in Tabs()) toggle.Changed.Add(isOn => ChangeChatTypeTab(isOn ? tab : mCurrentChatType));
        ChangeChatTypeTab(room_info.IsActive ? eChatType.Room : eChatType.World);
        room_info.Init(this);
    }

    protected override void Start() => StartTask(SetupChatInspectionMaster());

    protected override void Update()
    {
        if (RootWindow.OrNull() is not { Active: true }) return;
        bool isShut = UpdateMaintenancePanel();
        if (!mChatPermit && !ChatUtility.IsMultiQuestNow() || !GameManager.Instance.IsExternalPermit() || mState is null) return;
        if (isShut)
        {
            AskWhetherOpenAgain();
            return;
        }
        UpdateInputPlaceholderText();
        room_info.Run();
        CheckRoomMember();
        mState.Update();
    }

    private IEnumerable<(eChatType, Toggle)> Tabs()
    {
        Toggle?[] toggles = [Tab_World, Tab_Room, Tab_Guild, Tab_Official];
        for (int i = 0; i < toggles.Length; i++)
            if (toggles[i]) yield return ((eChatType)(i + 1), toggles[i]!);
    }

    private void Fire(int pin) => FlowNode_GameObject.ActivateOutputLinks(this, pin);

    private void Permit(bool permitted)
    {
        SetActiveOpenCloseButton(true);
        UpdateRootWindowState(permitted);
        mChatPermit = permitted;
    }

    private IEnumerator SetupChatInspectionMaster()
    {
        for (int retries = 0; ; retries++)
        {
            mChatInspectionMaster = ChatUtility.LoadInspectionMaster(out bool complete);
            if (complete) break;
            DebugUtility.LogError("ChatWindow Error:Failed Load InspectionMaster!");
            if (retries == MostRetries) yield break;
            yield return WaitFor.Seconds(1);
        }
        if (!ChatUtility.SetupChatChannelMaster())
        {
            DebugUtility.LogError("ChatWindow Error:Failed Load ChatChannelMaster!");
            yield break;
        }
        mInputPlaceholderDefaultText_World = InputPlaceholderText.OrNull()?.Text ?? "";
        mState = new StateMachine<ChatWindow>(this);
        mState.GotoState<State_Init>();
    }

    /// <summary>Whether chat is shut, by the player or by the server.</summary>
    private bool UpdateMaintenancePanel()
    {
        bool isOn = GameUtility.Config_ChatState.Value, isShut = !isOn || Maintenance;
        GameUtility.SetGameObjectActive(MaintenancePanel, isShut);
        GameUtility.SetGameObjectActive(NoUsedChatText, !isOn);
        GameUtility.SetGameObjectActive(MaintenanceText, isOn && Maintenance);
        if (isOn && Maintenance && MaintenanceMsg != "") MaintenanceMsgText.OrNull()?.Text = MaintenanceMsg;
        if (isShut) ResetChatOff();
        return isShut;
    }

    private void UpdateWindowState(bool opens)
    {
        if (!mIsEnableOpenCloseButton) return;
        mOpened = opens;
        if (!opens) SetActiveUsefulWindowObject(false);
        else
        {
            bool hasRoom = IsDispRoomChatTab();
            if (!hasRoom && mCurrentChatType == eChatType.Room) ChangeChatTypeTab(eChatType.World);
            GameUtility.SetGameObjectActive(Tab_Room, hasRoom);
        }
        mIsEnableOpenCloseButton = false;
        ResetCloseShowMessage();
        Fire(opens ? PINID_OU_OPEN : PINID_OU_CLOSE);
    }
}

[NodeType("Chat/ChatTabChange")]
[Pin(PIN_INPUT_CHANGE, "ChangeTab", PinTypes.Input)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output)]
public class Flownode_ChatTabChange : FlowNode
{
    public const int PIN_INPUT_CHANGE = 1, PIN_OUTPUT_END = 100;

    public ChatWindow.eChatType mChatType = ChatWindow.eChatType.World;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT_CHANGE) return;
        ChatWindow.Current?.ChangeChatTypeTab(mChatType);
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}
