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

[Pin(1, "Check Version", Input), Pin(201, "Version Mismatch", Output), Pin(202, "Maintenance", Output)]
public class FlowNode_MP_API_CheckVersion : RoomRequestNode
{
    public override void OnActivate(int pinID) => Ask(new ReqMPVersion());

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => 202,
        MultiVersionMismatch => 201,
        _ => null,
    };
}

[Pin(0, "Get All Rooms", Input), Pin(1, "Get Room List", Input), Pin(2, "Get Room Line", Input), Pin(3, "Get Room Invitation", Input), Pin(4, "Get GPS Room List", Input), Pin(Failure, "Failure", Output)]
[Pin(301, "Player Lv Short", Output), Pin(302, "Repelled Block List", Output), Pin(303, "No Match Version", Output), Pin(304, "Maintenance", Output)]
public class FlowNode_MP_API_CoopGetRoomList : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        MultiPlayRoomList.Clear();
        string[]? near = pinID == 4 ? [.. Hub.Quests.Where(static quest => quest.IsMultiAreaQuest).Select(static quest => quest.iname)]
            : pinID == 1 && Hub.FindQuest(SelectedQuestID) is { IsMultiAreaQuest: true } only ? [only.iname] : null;
        if (near is not null)
        {
            Ask(new ReqMultiAreaRoom(near));
            return;
        }
        string? owner = pinID switch { 2 => FlowNode_OnUrlSchemeLaunch.LINEParam_decided.creatorFUID, 3 => MultiInvitationRoomOwner, _ => null };
        Ask(new ReqMPRoom(owner, pinID == 1 ? SelectedQuestID : null));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomPlayerLvShort => 301, RepelledBlockList => 302, MultiVersionMismatch => 303, MultiMaintenance or MultiVersionMaintenance => 304, _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMPRoom.Response>(www) is not { } answer) return false;
        MultiPlayRoomList.AddRange(answer.rooms ?? []);
        return true;
    }
}

[Pin(1, "Make Room", Input), Pin(2, "Make Room Line", Input), Pin(Failure, "Failure", Output), Pin(301, "Illegal Comment", Output), Pin(302, "Failed Make Room", Output), Pin(303, "Out of Date", Output)]
[Pin(304, "Not Area Quest", Output), Pin(305, "Archive not Opened", Output), Pin(306, "No Match Version", Output), Pin(307, "Maintenance", Output)]
public class FlowNode_MP_API_CoopMakeRoom : RoomRequestNode
{
    /// <summary>The words for the player's next door. Those that the game proposes aren't kept, so they follow the language.</summary>
    public static string SavedComment
    {
        get => GetString(ROOM_COMMENT_KEY) is { Length: > 0 } saved ? saved[..Math.Min(saved.Length, Hub.MasterParam.FixParam.MultiRoomCommentMax)] : Proposed;
        set => SetString(ROOM_COMMENT_KEY, value == Proposed ? "" : value);
    }

    private static string Proposed => LocalizedText.Get("sys.DEFAULT_ROOM_COMMENT");

    public override void OnActivate(int pinID)
    {
        bool isLinked = pinID == 2; // the player's own link opens a room for whoever follows it, too
        if (isLinked) (SelectedQuestID, SelectedMPRoomType) = (FlowNode_OnUrlSchemeLaunch.LINEParam_decided.iname, FlowNode_OnUrlSchemeLaunch.LINEParam_decided.roomType);
        string comment = SavedComment;
        if (Hub.FindQuest(SelectedQuestID) is null || !MyMsgInput.isLegal(comment))
        {
            Finish(MyMsgInput.isLegal(comment) ? Failure : 301);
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
        RoomIllegalComment => 301, RoomFailedMakeRoom => 302, OutOfDateQuest => 303, NotGpsQuest => 304, QuestArchive_ArchiveNotOpened => 305,
        MultiVersionMismatch => 306, MultiMaintenance or MultiVersionMaintenance => 307, _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        MultiInvitationSendWindow.ClearInvited();
        return TakeAddress(www, isOwn: true);
    }
}

[Pin(1, "Join Room", Input), Pin(2, "Join Room by ID", Input), Pin(3, "Join Room Line", Input), Pin(4, "Join Room Invitation", Input), Pin(Failure, "Failure", Output), Pin(301, "No Room", Output)]
[Pin(302, "Rune Storage FUll", Output), Pin(303, "Repelled Block List", Output), Pin(304, "No Match Version", Output), Pin(305, "Maintenance", Output)]
public class FlowNode_MP_API_CoopJoinRoom : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        // A host who follows their own link opens another room, into which it leads from then on.
        if (pinID == 3) SelectedMultiPlayRoomID = MultiPlayRoomList is [var reopened] ? reopened.roomid : FlowNode_OnUrlSchemeLaunch.LINEParam_decided.roomid;
        if (pinID == 4) SelectedMultiPlayRoomID = MultiPlayRoomList is [var only] ? only.roomid : -1;
        bool isKnown = pinID is 2 or 3 ? SelectedMultiPlayRoomID is >= PhotonRoomData.ROOMID_VALIDATE_MIN and <= PhotonRoomData.ROOMID_VALIDATE_MAX
            : MultiPlayRoomList.Exists(static room => room.roomid == SelectedMultiPlayRoomID);
        if (isKnown) Ask(new ReqMPRoomJoin(SelectedMultiPlayRoomID, pinID is 2 or 3 || pinID == 4 && MultiInvitationRoomLocked));
        else Finish(Failure);
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomNoRoom => 301, Rune_IsRuneStorageFull => 302, RepelledBlockList => 303, MultiVersionMismatch => 304, MultiMaintenance or MultiVersionMaintenance => 305, _ => null,
    };

    protected override bool Take(WWWResult www) => TakeAddress(www);
}

[Pin(1, "Pass Lock", Input), Pin(2, "Pass Release", Input), Pin(3, "Update Comment", Input), Pin(Failure, "Failure", Output), Pin(301, "Illegal Comment", Output)]
[Pin(302, "No Room", Output), Pin(303, "No Match Version", Output), Pin(304, "MultiMaintenance", Output)]
public class FlowNode_MP_API_UpdateRoom : RoomRequestNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 3 || string.IsNullOrEmpty(EditMultiPlayRoomComment)) EditMultiPlayRoomComment = SelectedMultiPlayRoomComment;
        bool isLocked = pinID == 3 ? MultiPlayAPIRoom.IsLocked(PhotonManager.Instance.GetCurrentRoom()?.data?.passCode) : pinID == 1;
        EditMultiPlayRoomPassCode = isLocked ? MultiPlayAPIRoom.LOCKED : "0";
        if (!MyMsgInput.isLegal(EditMultiPlayRoomComment)) Finish(301);
        else if (SelectedMPRoomType == PhotonRoomData.RoomType.Tower)
            Ask(new ReqMultiTwRoomUpdate(SelectedMultiPlayRoomID, EditMultiPlayRoomComment, EditMultiPlayRoomPassCode, SelectedMultiTowerID, SelectedMultiTowerFloor));
        else if (SelectedMPRoomType != PhotonRoomData.RoomType.Coop) Finish(Failure);
        else Ask(new ReqMPRoomUpdate(SelectedMultiPlayRoomID, EditMultiPlayRoomComment, EditMultiPlayRoomPassCode, Speed, GetInt(MULTI_AUTO_ALLOWED)));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        IllegalComment or RoomIllegalComment => 301, RoomNoRoom => 302, MultiVersionMismatch or VS_Version => 303,
        MultiMaintenance or VsMaintenance or MultiVersionMaintenance or MultiTowerMaintenance => 304, _ => null,
    };
}
