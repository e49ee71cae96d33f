/*
 * Runs each command as a list of steps. Start copies the guild into TempGuild, picks the steps for
 * the command found in Values and runs the first one. PIN_NEXT and PIN_BACK move mCommandProgress
 * through mCommands; going on from the last step leads to CommandEnd, going back from the first
 * closes the screen. CommandEnd finishes according to the command, for edits of the guild by
 * writing the input into TempGuild and firing PIN_EDITED, so that the request is left to whatever
 * listens to that pin. SetCommand has to come before Start, which reads the command only once.
 */
using static VIDA.GuildMemberData;

namespace VIDA;

/// <summary>
/// One screen with a panel for each thing that can be changed about a guild. The command that it was opened for says which steps follow
/// each other. It works on a copy, so that nothing reaches the guild before the server has agreed.
/// </summary>
[Pin(PIN_NEXT, "次に進む", PinTypes.Input, 10)]
[Pin(PIN_BACK, "前に戻る", PinTypes.Input, 20)]
[Pin(PIN_RECOMMEND, "", PinTypes.Input, 30)]
[Pin(PIN_CHANNEL, "チャンネル更新", PinTypes.Input, 40)]
[Pin(PIN_LIST_AGAIN, "おすすめギルド一覧更新", PinTypes.Input, 50)]
[Pin(PIN_SEARCH, "おすすめギルド検索条件の設定", PinTypes.Input, 60)]
[Pin(PIN_EDITED, "ギルド編集Reqest", PinTypes.Output, 101)]
[Pin(PIN_APPLY, "ギルド加入申請Reqest", PinTypes.Output, 110)]
[Pin(PIN_MEMBER, "ギルドメンバー詳細を展開", PinTypes.Output, 120)]
[Pin(PIN_ROLE, "ギルドメンバー役職変更", PinTypes.Output, 130)]
[Pin(PIN_INVITED, "勧誘メッセージ投稿完了", PinTypes.Output, 140)]
[Pin(PIN_DETAIL, "ギルド詳細ウィンドウを展開", PinTypes.Output, 150)]
[Pin(PIN_BOARD_CANCEL, "ギルド掲示板編集キャンセル", PinTypes.Output, 160)]
[Pin(PIN_BOARD_DECIDE, "ギルド掲示板編集決定", PinTypes.Output, 161)]
[Pin(PIN_BAD_WORD, "NGワードエラー", PinTypes.Output, 1001)]
public partial class GuildCommand : GuildScreen<GuildCommand>
{
    public const int PIN_NEXT = 10, PIN_BACK = 20, PIN_RECOMMEND = 30, PIN_CHANNEL = 40, PIN_LIST_AGAIN = 50, PIN_SEARCH = 60, PIN_MEMBER = 120;
    public const int PIN_EDITED = 101, PIN_APPLY = 110, PIN_ROLE = 130, PIN_INVITED = 140, PIN_DETAIL = 150, PIN_BOARD_CANCEL = 160, PIN_BOARD_DECIDE = 161, PIN_BAD_WORD = 1001;
    public const string SELECT_BADGE_KEY = "SelectBadge";

    public GameObject mGuildEditName, mGuildSelectEmblem, mGuildEditBoard, mGuildEditEntryConditions, mGuildEntryInvite, mGuildEditInviteMessage, mGuildChangeRole;
    public Label mGuildRenameCostText, mGuildEmblemCostText, mTargetChannelText;
    public InputField mInputGuildName, mInputGuildBoard, mInputEntryInviteMessage, mInputInviteMessage;
    public Button mSubmit_EditGuildNameButton, mSubmit_EditGuildEmblemButton, mSubmit_EditGuildBoardButton, mSubmit_EntryInviteButton, mSubmit_EditInviteMessageButton;
    public GameObject mEmblemSelectTemplate, mEmblemSelectButtonsNormal, mEmblemSelectButtonsNoRequest;
    public Toggle mAutoApprovalOn, mChangeRoleToggle_Mastar, mChangeRoleToggle_SubMastar, mChangeRoleToggle_Member;
    public Pulldown mEntryLevelPulldown, mEntryPolicyPulldown;
    public int mEntryLevelMin = 50, mEntryPlayerLevelDistance = 20, mEntryGuildLevelDistance = 10;

    /// <summary>
    /// The steps of the present command, with mCommandProgress as the index of the one being shown.
    /// StepBoard replaces both together.
    /// </summary>
    private Action[] mCommands = [];
    private int mCommandProgress;
    /// <summary>
    /// The text that Next examines for forbidden words; null when the panel shown has none to
    /// examine.
    /// </summary>
    private InputField? mCheckedInput;
    /// <summary>
    /// The level behind each choice of the pull-down, in the same order. TakeInput needs it to turn
    /// the selection back into a level.
    /// </summary>
    private List<int> mEntryLevelList = [];
    private eCommand mCurrentCommand;
    private GameObject? mConfirmBox;
    /// <summary>
    /// The board text as it stood in the field when editing began, against which changes are
    /// measured.
    /// </summary>
    private string mBeforeBoardText = "";

    public enum eCommand { NONE, EDIT_GUILD_NAME, SELECT_EMBLEM, EDIT_BOARD, EDIT_ENTRY_CONDITIONS, ENTRY_INVITE, RECOMMEND_LIST, EDIT_INVITE_MESSAGE, SELECT_EMBLEM_NOREQUEST, CHANGE_ROLE }

    public GuildData TempGuild { get; private set; }
    public GuildMemberData? TargetMember { get; private set; }
    public eRole TargetRole { get; private set; }
    public GuildEmblemParam? SelectedEmblem { get; private set; }

    /// <summary>
    /// Worked out anew at each call. An emblem with a ConditionsType below 1 is open to every
    /// guild; the others need their iname among the guild's awards.
    /// </summary>
    public GuildEmblemParam[] HaveEmblemParams =>
        Array.FindAll(Hub.MasterParam.GetGuildEmblemes(), emblem => emblem.ConditionsType < 1 || TempGuild.HaveAwards.Contains(emblem.Iname));

    private GameObject[] Panels =>
        [mGuildEditName, mGuildSelectEmblem, mGuildEditBoard, mGuildEditEntryConditions, mGuildEntryInvite, mGuildEditInviteMessage, mGuildChangeRole, mGuildRecommendList, mGuildRecommendListSearch];

    /// <summary>
    /// Does nothing if the object has no SerializeValueBehaviour; GetCommand reads the value back
    /// under the same key.
    /// </summary>
    public static void SetCommand(GameObject screen, eCommand command) => screen.Get<SerializeValueBehaviour>()?.list.SetObject(GuildSVB_Key.COMMNAD, command);

    public static bool IsExistNGWord(string text) => ChatUtility.ContainsIllegalWord(text);

    public static string ReplaceNGWord(string text) => ChatUtility.ReplaceNGWord(text, ChatUtility.LoadInspectionMaster(out _), "*");

    public eCommand GetCommand() => Values.GetObject<eCommand>(GuildSVB_Key.COMMNAD);

    /// <summary>
    /// The guild that was handed in, not the copy that is being edited.
    /// </summary>
    public GuildData? GetGuildData() => Values.GetObject<GuildData>(GuildSVB_Key.GUILD);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_NEXT: Next(); break;
            case PIN_BACK: Back(); break;
            case PIN_RECOMMEND: RefreshRecommendList(null); break;
            case PIN_CHANNEL: RefreshSendTargetChannel(); break;
            // Repeats the last search, or asks for recommendations if there has been none.
            case PIN_LIST_AGAIN: RefreshRecommendList(SearchConditions, isQuiet: true); break;
            case PIN_SEARCH: OpenSearch(); break;
        }
    }

    public void Next()
    {
        // A forbidden word keeps the player at the same step, since the progress isn't touched.
        // The check also runs when a question about the price is answered with yes.
        if (mCheckedInput && IsExistNGWord(mCheckedInput!.Text)) Fire(PIN_BAD_WORD);
        else if (mCommandProgress >= mCommands.Length - 1) CommandEnd();
        else mCommands[++mCommandProgress]();
    }

    public void Back()
    {
        // The earlier step is run again, which brings its panel back; its input fields keep what
        // was written.
        if (mCommandProgress < 1) Close();
        else mCommands[--mCommandProgress]();
    }

    /// <summary>To where the player wrote what was refused.</summary>
    public void StepBack()
    {
        // Unlike Back, this never closes the screen from the first step, so the text that was
        // refused can still be corrected.
        if (mCommandProgress > 0) Back();
    }

    /// <summary>
    /// Throws away what TakeInput wrote into the copy. The input fields keep their texts, as only
    /// Start fills them from it.
    /// </summary>
    public void ResetTempGuild() => TempGuild = GuildData.Clone(GetGuildData());

    public void Close() => Objects.Destroy(GameObject);

    public void OnSelectGuildEmblem(GameObject item)
    {
        SelectedEmblem = BoundAt<GuildEmblemParam>(item);
        ShowEmblems();
    }

    protected override void Awake()
    {
        // Registers the screen as Instance, so it has to stay. The panels are hidden here because
        // the list of guilds appears without going through Show for panels, which would hide the
        // others.
        base.Awake();
        foreach (var panel in Panels) panel.SetActive(false);
    }

    protected override void Start()
    {
        // Comes first, because the texts, the emblem and the steps below all read TempGuild.
        ResetTempGuild();
        (mInputGuildName.Text, mInputGuildBoard.Text, mInputInviteMessage.Text) = (TempGuild.Name, ReplaceNGWord(TempGuild.Board), TempGuild.EntryConditions.Comment);
        // The guild stores the image of its emblem and not the iname, so the match goes by image.
        // If none fits, the first emblem on offer is selected, or none if there are none.
        SelectedEmblem = Array.Find(HaveEmblemParams, emblem => emblem.Image == TempGuild.Emblem) ?? HaveEmblemParams.FirstOrDefault();
        mGuildRenameCostText.Show(Rules.GuildRenameCost);
        mGuildEmblemCostText.Show(Rules.GuildEmblemCost);
        RefreshSendTargetChannel();
        // The command is stored before a step runs, because StepEmblem and CommandEnd decide by
        // it. Where there is something to pay, a second step asks about the price; an emblem that
        // costs nothing needs only the first.
        mCommands = (mCurrentCommand = GetCommand()) switch
        {
            eCommand.EDIT_GUILD_NAME => [() => Show(mGuildEditName, mInputGuildName), () => AskToPay("sys.GUILD_RENAME_CAUTION", Rules.GuildRenameCost)],
            eCommand.SELECT_EMBLEM when Rules.GuildEmblemCost > 0 => [StepEmblem, () => AskToPay("sys.GUILD_EDIT_EMBLEM_CAUTION", Rules.GuildEmblemCost)],
            eCommand.SELECT_EMBLEM or eCommand.SELECT_EMBLEM_NOREQUEST => [StepEmblem],
            eCommand.EDIT_BOARD => [StepBoard],
            eCommand.EDIT_ENTRY_CONDITIONS => [StepEntryConditions],
            eCommand.ENTRY_INVITE => [() => Show(mGuildEntryInvite, mInputEntryInviteMessage)],
            eCommand.EDIT_INVITE_MESSAGE => [() => Show(mGuildEditInviteMessage, mInputInviteMessage)],
            eCommand.RECOMMEND_LIST => [() => RefreshRecommendList(null)],
            eCommand.CHANGE_ROLE => [StepRole],
            _ => [],
        };
        mCommands.FirstOrDefault()?.Invoke();
    }

    protected override void Update()
    {
        // The buttons follow the input in each frame. A name or an emblem has to differ from the
        // guild's present one.
        mSubmit_EditGuildNameButton.Interactable = !string.IsNullOrWhiteSpace(mInputGuildName.Text) && mInputGuildName.Text != TempGuild.Name;
        mSubmit_EditGuildEmblemButton.Interactable = SelectedEmblem?.Image != TempGuild.Emblem;
        // Compared with the text that the field started with and not with TempGuild.Board, since
        // forbidden words were masked in the field; otherwise the masking alone would count as a
        // change.
        mSubmit_EditGuildBoardButton.Interactable = !string.IsNullOrWhiteSpace(mInputGuildBoard.Text) && mInputGuildBoard.Text != mBeforeBoardText;
        mSubmit_EntryInviteButton.Interactable = mInputEntryInviteMessage.Text != "";
        mSubmit_EditInviteMessageButton.Interactable = mInputInviteMessage.Text != "";
    }

    protected override void OnDestroy()
    {
        // Makes up for StopAutoUpdate in StepBoard, whichever way the screen is closed.
        if (mCurrentCommand == eCommand.EDIT_BOARD) GuildLobby.Instance?.ForceAutoUpdate();
    }

    private void RefreshSendTargetChannel() => mTargetChannelText.Show(GlobalVars.CurrentChatChannel);

    /// <param name="input">A text that has to pass the list of forbidden words before the next step.</param>
    private void Show(GameObject panel, InputField? input = null)
    {
        foreach (var other in Panels) other.SetActive(other == panel);
        // Set at each change of panel, so a panel without such a text also clears the check left
        // by the one before.
        mCheckedInput = input;
        // The widgets read the guild from the panel's data source, so binding has to come before
        // the update.
        DataSource.Bind(panel, TempGuild);
        GameParameter.UpdateAll(panel);
    }

    private void AskToPay(string key, int price)
    {
        // A second press while the question is open must not open another. Yes runs Next, which
        // ends the command as this is its last step; no runs Back, which shows the first step
        // again.
        if (!mConfirmBox) mConfirmBox = Ask(LocalizedText.Get(key, price), Next, Back);
    }

    private void StepEmblem()
    {
        // Without a request or without a price there is nothing to pay, so the other set of
        // buttons is shown.
        bool isFree = mCurrentCommand == eCommand.SELECT_EMBLEM_NOREQUEST || Rules.GuildEmblemCost <= 0;
        mEmblemSelectButtonsNoRequest.SetActive(isFree);
        mEmblemSelectButtonsNormal.SetActive(!isFree);
        Show(mGuildSelectEmblem);
        ShowEmblems();
    }

    /// <summary>
    /// Runs again after each choice, so that the badge moves to the emblem just selected.
    /// </summary>
    private void ShowEmblems() => mEmblemSelectTemplate.Repeat(HaveEmblemParams, (item, emblem) =>
    {
        DataSource.Bind(item, emblem);
        item.Get<SerializeValueBehaviour>()!.list.SetActive(SELECT_BADGE_KEY, emblem.Iname == SelectedEmblem?.Iname);
    });

    /// <summary>Writing lies between two questions, which are only asked when the text has changed.</summary>
    private void StepBoard()
    {
        Show(mGuildEditBoard);
        // Keeps the lobby from updating by itself while the player writes; OnDestroy starts it
        // again.
        GuildLobby.Instance?.StopAutoUpdate();
        // Writing is step 1 of three, with a question on each side. An unchanged text passes
        // straight through: Back from 1 runs step 0, which calls Back again and closes. A changed
        // text fires a pin and waits at 0 or 2. From there the same direction again closes or ends
        // the command, while the opposite one lands on the empty step 1, where the player goes on
        // writing.
        mBeforeBoardText = mInputGuildBoard.Text;
        (mCommands, mCommandProgress) = ([() => IfChanged(PIN_BOARD_CANCEL, Back), static () => { }, () => IfChanged(PIN_BOARD_DECIDE, Next)], 1);

        void IfChanged(int pin, Action otherwise)
        {
            if (mInputGuildBoard.Text != mBeforeBoardText) Fire(pin);
            else otherwise();
        }
    }

    private void StepEntryConditions()
    {
        Show(mGuildEditEntryConditions);
        mAutoApprovalOn.IsOn = TempGuild.EntryConditions.IsAutoApproval;
        // Keeps the levels in the order of the choices. A level that isn't on offer selects the
        // next higher one.
        mEntryLevelList = mEntryLevelPulldown.OfferLevels(mEntryLevelMin, mEntryPlayerLevelDistance, TempGuild.EntryConditions.LowerLevel);
        mEntryPolicyPulldown.OfferFilter(eGuildSearchFilterTypes.Policy, TempGuild.EntryConditions.Policy);
    }

    private void StepRole()
    {
        TargetMember = Values.GetObject<GuildMemberData>(GuildSVB_Key.MEMBER);
        // Bound before Show, because that updates the widgets of the panel from what is bound to
        // it.
        TargetMember?.BindTo(mGuildChangeRole);
        Show(mGuildChangeRole);
        // A submaster doesn't get the choice of making somebody master.
        mChangeRoleToggle_Mastar.GameObject.SetActive(Player.PlayerGuild is not { IsSubGuildMaster: true });
        // A missing member, or one with any other role, starts with the toggle for plain members.
        var present = TargetMember?.RoleId switch
        {
            eRole.MASTAER => mChangeRoleToggle_Mastar,
            eRole.SUB_MASTAER => mChangeRoleToggle_SubMastar,
            _ => mChangeRoleToggle_Member,
        };
        present.IsOn = true;
    }

    private void CommandEnd()
    {
        switch (mCurrentCommand)
        {
            // The list of guilds has nothing to finish, as its rows fire pins of their own.
            case eCommand.NONE or eCommand.RECOMMEND_LIST: break;
            case eCommand.ENTRY_INVITE: Invite(); break;
            case eCommand.CHANGE_ROLE: DecideRole(); break;
            case eCommand.SELECT_EMBLEM_NOREQUEST:
                TakeInput();
                // This command sends nothing: the copy goes straight back into the guild that was
                // handed in, where the screen that opened this one can read it.
                GetGuildData()?.CopyParam(TempGuild);
                Close();
                break;
            default:
                TakeInput();
                // TempGuild now holds the wish, and the screen stays open so that a refusal can
                // lead back through StepBack.
                Fire(PIN_EDITED);
                break;
        }
    }

    /// <summary>Only what the command was about: the other panels were never shown, and say nothing of the player's wishes.</summary>
    private void TakeInput()
    {
        var conditions = TempGuild.EntryConditions;
        switch (mCurrentCommand)
        {
            case eCommand.EDIT_GUILD_NAME: TempGuild.Name = mInputGuildName.Text; break;
            // Without a selection the emblem stays as it was.
            case eCommand.SELECT_EMBLEM or eCommand.SELECT_EMBLEM_NOREQUEST: TempGuild.Emblem = SelectedEmblem?.Image ?? TempGuild.Emblem; break;
            case eCommand.EDIT_BOARD: TempGuild.Board = mInputGuildBoard.Text; break;
            case eCommand.EDIT_INVITE_MESSAGE: conditions.Comment = mInputInviteMessage.Text; break;
            case eCommand.EDIT_ENTRY_CONDITIONS:
                (conditions.IsAutoApproval, conditions.Policy) = (mAutoApprovalOn.IsOn, mEntryPolicyPulldown.Selection);
                // The selection is an index, so the level comes from the list that
                // StepEntryConditions kept.
                conditions.LowerLevel = mEntryLevelList[mEntryLevelPulldown.Selection];
                break;
        }
    }

    private void DecideRole()
    {
        TargetRole = mChangeRoleToggle_Mastar.IsOn ? eRole.MASTAER : mChangeRoleToggle_SubMastar.IsOn ? eRole.SUB_MASTAER : mChangeRoleToggle_Member.IsOn ? eRole.MEMBER : eRole.NONE;
        // Nothing is fired when there is nobody to change or the role would stay the same; the
        // panel stays open for another choice.
        if (TargetMember is null || TargetRole == eRole.NONE || TargetRole == TargetMember.RoleId) return;
        // Handing over the mastership is asked about first. Saying no only closes the question and
        // leaves the panel as it is; the other roles go ahead at once.
        if (TargetRole != eRole.MASTAER) RequestChangeRole();
        else if (!mConfirmBox) mConfirmBox = Ask(LocalizedText.Get("sys.GUILD_CHANGE_ROLE_MASTER_CAUTION"), RequestChangeRole);
    }

    /// <summary>
    /// Whoever listens to the pin finds the wish in TargetMember and TargetRole, which are set
    /// before it fires.
    /// </summary>
    private void RequestChangeRole() => Fire(PIN_ROLE);

    private void Invite()
    {
        // Without an open chat window there is no way to send, so nothing happens and the panel
        // stays.
        if (ChatWindow.Current is not { } chat || mInputEntryInviteMessage.Text == "") return;
        chat.ChangeChatTypeTab(ChatWindow.eChatType.World);
        // PIN_INVITED waits for the callback of the chat, so it doesn't fire merely because the
        // button was pressed.
        chat.SetMessageDataToFlowNode(mInputEntryInviteMessage.Text, is_force_send: true, is_guild_invite: true, () => Fire(PIN_INVITED));
    }
}
