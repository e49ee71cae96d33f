namespace VIDA;

/// <summary>The question before somebody joins or leaves. It holds whom it is about, for the request that follows.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_APPLY, "ギルド加入申請", PinTypes.Input, 2)]
[Pin(PIN_ACCEPT, "ギルド加入申請を承認", PinTypes.Input, 3)]
[Pin(PIN_REJECT, "ギルド加入申請を拒否", PinTypes.Input, 4)]
[Pin(PIN_KICK, "ギルドメンバー追放", PinTypes.Input, 5)]
[Pin(PIN_LEAVE, "ギルド脱退", PinTypes.Input, 6)]
[Pin(PIN_REJECT_ALL, "ギルド加入申請一括拒否", PinTypes.Input, 7)]
[Pin(PIN_OUT_APPLY, "ギルド加入申請リクエスト", PinTypes.Output, 101)]
[Pin(PIN_OUT_ACCEPT, "ギルド加入申請を承認完了", PinTypes.Output, 102)]
[Pin(PIN_OUT_REJECT, "ギルド加入申請を拒否完了", PinTypes.Output, 103)]
[Pin(PIN_OUT_KICK, "ギルドメンバー追放完了", PinTypes.Output, 104)]
[Pin(PIN_OUT_LEAVE, "ギルド脱退完了", PinTypes.Output, 105)]
[Pin(PIN_OUT_REJECT_ALL, "ギルド加入申請一括拒否完了", PinTypes.Output, 106)]
public class GuildConfirm : GuildScreen<GuildConfirm>
{
    public const int PIN_INIT = 1, PIN_APPLY = 2, PIN_ACCEPT = 3, PIN_REJECT = 4, PIN_KICK = 5, PIN_LEAVE = 6, PIN_REJECT_ALL = 7;
    public const int PIN_OUT_APPLY = 101, PIN_OUT_ACCEPT = 102, PIN_OUT_REJECT = 103, PIN_OUT_KICK = 104, PIN_OUT_LEAVE = 105, PIN_OUT_REJECT_ALL = 106;

    public GameObject mEntryRequestRootObject, mEntryRequestObject, mEntryRequestFailedObject, mNonAutoApprovalTextObject, mAutoApprovalTextObject;
    public GameObject mEntryRequestApprovalRootObject, mEntryRequestApprovalOKObject, mEntryRequestApprovalNGObject, mEntryRequestNGAll;
    public GameObject mMemberKickObject, mLeaveObject, mLeaveConfirmObject, mDontLeaveMessageObject;

    public enum eConfirmType { NONE, ENTRY_REQUEST, ENTRY_REQUEST_APPROVAL_OK, ENTRY_REQUEST_APPROVAL_NG, MEMBER_KICK, LEAVE, ENTRY_REQUEST_NG_ALL }

    public GuildData? TargetGuild { get; private set; }
    public GuildMemberData? TargetMember { get; private set; }

    /// <summary>Those who had applied when the question was asked.</summary>
    public List<GuildMemberData> TargetEntryRequests { get; private set; } = [];

    /// <summary>The output that follows an answer's input.</summary>
    public static int OutputOf(int answer) => answer - PIN_APPLY + PIN_OUT_APPLY;

    public static void SetConfirmType(GameObject screen, eConfirmType type) => screen.Get<SerializeValueBehaviour>()?.list.SetObject(GuildSVB_Key.CONFIRM, type);

    public eConfirmType GetConfirmType() => Values.GetObject<eConfirmType>(GuildSVB_Key.CONFIRM);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INIT) Init();
        else Fire(OutputOf(pinID));
    }

    public void Init()
    {
        (TargetGuild, TargetMember) = (Values.GetObject<GuildData>(GuildSVB_Key.GUILD), Values.GetObject<GuildMemberData>(GuildSVB_Key.MEMBER));
        TargetEntryRequests = [.. GuildManager.Instance?.EntryRequests ?? []];
        DataSource.Bind(GameObject, TargetGuild);
        TargetMember?.BindTo(GameObject);
        SetupUI(GetConfirmType());
        UpdateWidgets();
    }

    private void SetupUI(eConfirmType type)
    {
        bool qualifies = TargetGuild?.IsMatchConditions(Player) == true, isOpen = TargetGuild?.EntryConditions.IsAutoApproval == true;
        mEntryRequestRootObject.SetActive(type == eConfirmType.ENTRY_REQUEST && TargetGuild is not null);
        mEntryRequestObject.SetActive(qualifies);
        mEntryRequestFailedObject.SetActive(!qualifies);
        mAutoApprovalTextObject.SetActive(isOpen);
        mNonAutoApprovalTextObject.SetActive(!isOpen);

        mEntryRequestApprovalRootObject.SetActive(type is eConfirmType.ENTRY_REQUEST_APPROVAL_OK or eConfirmType.ENTRY_REQUEST_APPROVAL_NG);
        mEntryRequestApprovalOKObject.SetActive(type == eConfirmType.ENTRY_REQUEST_APPROVAL_OK);
        mEntryRequestApprovalNGObject.SetActive(mEntryRequestApprovalRootObject.Active);
        mEntryRequestNGAll.SetActive(type == eConfirmType.ENTRY_REQUEST_NG_ALL);
        mMemberKickObject.SetActive(type == eConfirmType.MEMBER_KICK);

        bool isNeeded = Player is { PlayerGuild.IsGuildMaster: true, Guild.MemberCount: > 1 };
        mLeaveObject.SetActive(type == eConfirmType.LEAVE);
        mDontLeaveMessageObject.SetActive(isNeeded);
        mLeaveConfirmObject.SetActive(!isNeeded);
    }
}
