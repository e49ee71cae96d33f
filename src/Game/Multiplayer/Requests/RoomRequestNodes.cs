using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;
using static VIDA.PlayerPrefsUtility;

namespace VIDA;

/// <summary>Asks the game server about rooms. Each node knows which refusals have an output of their own.</summary>
[Pin(Granted, "Success", Output)]
public abstract class RoomRequestNode : RequestNode<object>
{
    protected const int Granted = 101, Failure = 201;

    /// <summary>The speed that the player wants rooms to have, as far as they may.</summary>
    protected static int Speed => (int)GetFloat(MULTI_BATTLE_SPEED, 1) is var wanted && wanted > BattleSpeedController.MAX_SPEED &&
        !Hub.Player.IsEnableExpansionPurchaseForValue(wanted, ExpansionPurchaseParam.eExpansionType.TripleSpeed) ? (int)BattleSpeedController.MAX_SPEED : wanted;

    protected void Ask(WebAPI request) => Send(() => request, Granted);

    protected sealed override void Read(WWWResult www)
    {
        int? pin = Answered(www);
        Require(pin is not null);
        Outcome = pin!.Value;
    }

    protected sealed override Action On(EErrCode code)
    {
        if (code is IllegalComment or RoomIllegalComment) SetString(ROOM_COMMENT_KEY, "");
        return OutputOf(code) is { } pin ? Leave(pin) : code == DiffBattleVersion ? Tell(Failure) : OnFailed;
    }

    protected virtual int? OutputOf(EErrCode refusal) => null;

    protected virtual bool Take(WWWResult www) => true;

    /// <summary>Where a good answer leads; nowhere if it can't be read.</summary>
    protected virtual int? Answered(WWWResult www) => Take(www) ? Granted : null;

    /// <summary>Whoever makes a room knows its quest, and whoever joins one its number: answers needn't repeat that.</summary>
    /// <param name="isOwn">The player has just made the room.</param>
    protected static bool TakeAddress(WWWResult www, bool isOwn = false)
    {
        if (ReadBody<ReqMPRoomJoin.Response>(www) is not { } room) return false;
        if (room.quest is { iname.Length: > 0 } quest) SelectedQuestID = quest.iname;
        else if (!isOwn) return false;
        if (isOwn || room.roomid > 0) SelectedMultiPlayRoomID = room.roomid;
        if (!string.IsNullOrEmpty(room.app_id)) SelectedMultiPlayPhotonAppID = room.app_id;
        SelectedMultiPlayRoomName = room.token;
        (ResumeMultiplayPlayerID, ResumeMultiplaySeatID) = (0, 0);
        if (!string.IsNullOrEmpty(room.btl_ver)) Hub.BattleVersion = room.btl_ver;
        return true;
    }
}

[Pin(PIN_IN_CHECK, "Check Version", Input), Pin(PIN_OUT_MISMATCH, "Version Mismatch", Output), Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_CheckVersion : RoomRequestNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_MISMATCH = 201, PIN_OUT_MAINTENANCE = 202;

    public override void OnActivate(int pinID) => Ask(new ReqMPVersion());

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => PIN_OUT_MAINTENANCE,
        MultiVersionMismatch => PIN_OUT_MISMATCH,
        _ => null,
    };
}

[Pin(PIN_IN_ALL, "Get All Rooms", Input), Pin(PIN_IN_OF_QUEST, "Get Room List", Input), Pin(PIN_IN_OF_LINK, "Get Room Line", Input)]
[Pin(PIN_IN_OF_INVITATION, "Get Room Invitation", Input), Pin(PIN_IN_NEAR_BY, "Get GPS Room List", Input), Pin(Failure, "Failure", Output)]
[Pin(PIN_OUT_LEVEL_SHORT, "Player Lv Short", Output), Pin(PIN_OUT_REPELLED, "Repelled Block List", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output)]
[Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_CoopGetRoomList : RoomRequestNode
{
    public const int PIN_IN_ALL = 0, PIN_IN_OF_QUEST = 1, PIN_IN_OF_LINK = 2, PIN_IN_OF_INVITATION = 3, PIN_IN_NEAR_BY = 4;
    public const int PIN_OUT_LEVEL_SHORT = 301, PIN_OUT_REPELLED = 302, PIN_OUT_NO_MATCH_VERSION = 303, PIN_OUT_MAINTENANCE = 304;

    public override void OnActivate(int pinID)
    {
        MultiPlayRoomList.Clear();
        string[]? near = pinID == PIN_IN_NEAR_BY ? [.. Hub.Quests.Where(static quest => quest.IsMultiAreaQuest).Select(static quest => quest.iname)]
            : pinID == PIN_IN_OF_QUEST && Hub.FindQuest(SelectedQuestID) is { IsMultiAreaQuest: true } only ? [only.iname] : null;
        if (near is not null)
        {
            Ask(new ReqMultiAreaRoom(near));
            return;
        }
        string? owner = pinID switch { PIN_IN_OF_LINK => FlowNode_OnUrlSchemeLaunch.LINEParam_decided.creatorFUID, PIN_IN_OF_INVITATION => MultiInvitationRoomOwner, _ => null };
        Ask(new ReqMPRoom(owner, pinID == PIN_IN_OF_QUEST ? SelectedQuestID : null));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomPlayerLvShort => PIN_OUT_LEVEL_SHORT,
        RepelledBlockList => PIN_OUT_REPELLED,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMPRoom.Response>(www) is not { } answer) return false;
        MultiPlayRoomList.AddRange(answer.rooms ?? []);
        return true;
    }
}

[Pin(PIN_IN_MAKE, "Make Room", Input), Pin(PIN_IN_MAKE_FOR_LINK, "Make Room Line", Input), Pin(Failure, "Failure", Output)]
[Pin(PIN_OUT_ILLEGAL_COMMENT, "Illegal Comment", Output), Pin(PIN_OUT_NOT_MADE, "Failed Make Room", Output), Pin(PIN_OUT_OUT_OF_DATE, "Out of Date", Output)]
[Pin(PIN_OUT_NOT_AREA_QUEST, "Not Area Quest", Output), Pin(PIN_OUT_ARCHIVE_CLOSED, "Archive not Opened", Output)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output), Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_CoopMakeRoom : RoomRequestNode
{
    public const int PIN_IN_MAKE = 1, PIN_IN_MAKE_FOR_LINK = 2;
    public const int PIN_OUT_ILLEGAL_COMMENT = 301, PIN_OUT_NOT_MADE = 302, PIN_OUT_OUT_OF_DATE = 303, PIN_OUT_NOT_AREA_QUEST = 304;
    public const int PIN_OUT_ARCHIVE_CLOSED = 305, PIN_OUT_NO_MATCH_VERSION = 306, PIN_OUT_MAINTENANCE = 307;

    /// <summary>The words for the player's next door. Those that the game proposes aren't kept, so they follow the language.</summary>
    public static string SavedComment
    {
        get => GetString(ROOM_COMMENT_KEY) is { Length: > 0 } saved ? saved[..Math.Min(saved.Length, Hub.MasterParam.FixParam.MultiRoomCommentMax)] : Proposed;
        set => SetString(ROOM_COMMENT_KEY, value == Proposed ? "" : value);
    }

    private static string Proposed => LocalizedText.Get("sys.DEFAULT_ROOM_COMMENT");

    public override void OnActivate(int pinID)
    {
        bool isLinked = pinID == PIN_IN_MAKE_FOR_LINK; // the player's own link opens a room for whoever follows it, too
        if (isLinked) (SelectedQuestID, SelectedMPRoomType) = (FlowNode_OnUrlSchemeLaunch.LINEParam_decided.iname, FlowNode_OnUrlSchemeLaunch.LINEParam_decided.roomType);
        string comment = SavedComment;
        if (Hub.FindQuest(SelectedQuestID) is null || !MyMsgInput.isLegal(comment))
        {
            Finish(MyMsgInput.isLegal(comment) ? Failure : PIN_OUT_ILLEGAL_COMMENT);
            return;
        }
        EditMultiPlayRoomPassCode = !isLinked && FlowNode_Variable.Get(MultiPlayRoomCreateController.LockVariable) == MultiPlayAPIRoom.LOCKED ? MultiPlayAPIRoom.LOCKED : "0";
        (SelectedMultiPlayRoomComment, SelectedMultiPlayBtlSpeed, SelectedMultiPlayHiSpeed) = (comment, Speed, Speed > 1);
        SelectedMultiPlayAutoAllowed = GetInt(MULTI_AUTO_ALLOWED) != 0;
        bool limit = !isLinked && SelectedMultiPlayLimit && EditMultiPlayRoomPassCode == "0";
        var terms = new MultiPlayAPIRoom
        {
            quest = new() { iname = SelectedQuestID! }, comment = comment, pwd_hash = EditMultiPlayRoomPassCode, btl_speed = Speed, limit = limit ? 1 : 0,
            unitlv = limit ? MultiPlayJoinUnitLv : 0, clear = limit && MultiPlayClearOnly ? 1 : 0, enable_auto = SelectedMultiPlayAutoAllowed ? 1 : 0,
        };
        Ask(Hub.FindQuest(SelectedQuestID)!.IsMultiAreaQuest ? new ReqMultiAreaRoomMake(terms, isLinked) : new ReqMPRoomMake(terms, isLinked));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomIllegalComment => PIN_OUT_ILLEGAL_COMMENT,
        RoomFailedMakeRoom => PIN_OUT_NOT_MADE,
        OutOfDateQuest => PIN_OUT_OUT_OF_DATE,
        NotGpsQuest => PIN_OUT_NOT_AREA_QUEST,
        QuestArchive_ArchiveNotOpened => PIN_OUT_ARCHIVE_CLOSED,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        MultiInvitationSendWindow.ClearInvited();
        return TakeAddress(www, isOwn: true);
    }
}

[Pin(PIN_IN_JOIN, "Join Room", Input), Pin(PIN_IN_JOIN_BY_ID, "Join Room by ID", Input), Pin(PIN_IN_JOIN_BY_LINK, "Join Room Line", Input)]
[Pin(PIN_IN_JOIN_INVITED, "Join Room Invitation", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_NO_ROOM, "No Room", Output)]
[Pin(PIN_OUT_RUNES_FULL, "Rune Storage FUll", Output), Pin(PIN_OUT_REPELLED, "Repelled Block List", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output)]
[Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_CoopJoinRoom : RoomRequestNode
{
    public const int PIN_IN_JOIN = 1, PIN_IN_JOIN_BY_ID = 2, PIN_IN_JOIN_BY_LINK = 3, PIN_IN_JOIN_INVITED = 4;
    public const int PIN_OUT_NO_ROOM = 301, PIN_OUT_RUNES_FULL = 302, PIN_OUT_REPELLED = 303, PIN_OUT_NO_MATCH_VERSION = 304;
    public const int PIN_OUT_MAINTENANCE = 305;

    public override void OnActivate(int pinID)
    {
        // A host who follows their own link opens another room, into which it leads from then on.
        if (pinID == PIN_IN_JOIN_BY_LINK) SelectedMultiPlayRoomID = MultiPlayRoomList is [var reopened] ? reopened.roomid : FlowNode_OnUrlSchemeLaunch.LINEParam_decided.roomid;
        if (pinID == PIN_IN_JOIN_INVITED) SelectedMultiPlayRoomID = MultiPlayRoomList is [var only] ? only.roomid : -1;
        bool isKnown = pinID is PIN_IN_JOIN_BY_ID or PIN_IN_JOIN_BY_LINK ? SelectedMultiPlayRoomID is >= PhotonRoomData.ROOMID_VALIDATE_MIN and <= PhotonRoomData.ROOMID_VALIDATE_MAX
            : MultiPlayRoomList.Exists(static room => room.roomid == SelectedMultiPlayRoomID);
        if (isKnown) Ask(new ReqMPRoomJoin(SelectedMultiPlayRoomID, pinID is PIN_IN_JOIN_BY_ID or PIN_IN_JOIN_BY_LINK || pinID == PIN_IN_JOIN_INVITED && MultiInvitationRoomLocked));
        else Finish(Failure);
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomNoRoom => PIN_OUT_NO_ROOM,
        Rune_IsRuneStorageFull => PIN_OUT_RUNES_FULL,
        RepelledBlockList => PIN_OUT_REPELLED,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

[Pin(PIN_IN_LOCK, "Pass Lock", Input), Pin(PIN_IN_UNLOCK, "Pass Release", Input), Pin(PIN_IN_COMMENT, "Update Comment", Input), Pin(Failure, "Failure", Output)]
[Pin(PIN_OUT_ILLEGAL_COMMENT, "Illegal Comment", Output)]
[Pin(PIN_OUT_NO_ROOM, "No Room", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output), Pin(PIN_OUT_MAINTENANCE, "MultiMaintenance", Output)]
public class FlowNode_MP_API_UpdateRoom : RoomRequestNode
{
    public const int PIN_IN_LOCK = 1, PIN_IN_UNLOCK = 2, PIN_IN_COMMENT = 3;
    public const int PIN_OUT_ILLEGAL_COMMENT = 301, PIN_OUT_NO_ROOM = 302, PIN_OUT_NO_MATCH_VERSION = 303, PIN_OUT_MAINTENANCE = 304;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_COMMENT || string.IsNullOrEmpty(EditMultiPlayRoomComment)) EditMultiPlayRoomComment = SelectedMultiPlayRoomComment;
        bool isLocked = pinID == PIN_IN_COMMENT ? MultiPlayAPIRoom.IsLocked(PhotonManager.Instance.GetCurrentRoom()?.data?.passCode) : pinID == PIN_IN_LOCK;
        EditMultiPlayRoomPassCode = isLocked ? MultiPlayAPIRoom.LOCKED : "0";
        if (!MyMsgInput.isLegal(EditMultiPlayRoomComment)) Finish(PIN_OUT_ILLEGAL_COMMENT);
        else if (SelectedMPRoomType == PhotonRoomData.RoomType.Tower)
            Ask(new ReqMultiTwRoomUpdate(SelectedMultiPlayRoomID, EditMultiPlayRoomComment, EditMultiPlayRoomPassCode, SelectedMultiTowerID, SelectedMultiTowerFloor));
        else if (SelectedMPRoomType != PhotonRoomData.RoomType.Coop) Finish(Failure);
        else Ask(new ReqMPRoomUpdate(SelectedMultiPlayRoomID, EditMultiPlayRoomComment, EditMultiPlayRoomPassCode, Speed, GetInt(MULTI_AUTO_ALLOWED)));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        IllegalComment or RoomIllegalComment => PIN_OUT_ILLEGAL_COMMENT,
        RoomNoRoom => PIN_OUT_NO_ROOM,
        MultiVersionMismatch or VS_Version => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };
}
