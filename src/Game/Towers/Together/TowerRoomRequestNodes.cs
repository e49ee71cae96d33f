/*
 * Sends the common tower's requests to the server and turns each outcome into an output pin. In
 * each node OnActivate checks the input and calls Ask or Finish, OutputOf gives known refusals a
 * pin, and Take or Answered stores a good answer. The nodes share their state through GlobalVars
 * and the hub: the status request settles the tower, the list request fills MultiPlayRoomList, and
 * joining from the list searches it. They therefore depend on the order in which the flow runs
 * them.
 */
using System.Globalization;
using static VIDA.GlobalVars;
using static VIDA.Network;
using static VIDA.Network.EErrCode;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Opens a room on the chosen floor.</summary>
[Pin(PIN_IN_MAKE, "Make Room", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_ILLEGAL_COMMENT, "Illegal Comment", Output), Pin(PIN_OUT_NOT_MADE, "Failed Make Room", Output)]
[Pin(PIN_OUT_RUNES_FULL, "Rune Storage FUll", Output), Pin(PIN_OUT_OUT_OF_DATE, "Out of Date", Output), Pin(PIN_OUT_BAD_ROOM_ID, "Fail Room ID", Output)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output), Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_TowerMakeRoom : RoomRequestNode
{
    public const int PIN_IN_MAKE = 1;
    public const int PIN_OUT_ILLEGAL_COMMENT = 301, PIN_OUT_NOT_MADE = 302, PIN_OUT_RUNES_FULL = 303, PIN_OUT_OUT_OF_DATE = 304;
    public const int PIN_OUT_BAD_ROOM_ID = 305, PIN_OUT_NO_MATCH_VERSION = 306, PIN_OUT_MAINTENANCE = 307;

    public override void OnActivate(int pinID)
    {
        PlayerPrefsUtility.ResetMultiTowerPlacement();
        string comment = FlowNode_MP_API_CoopMakeRoom.SavedComment;
        if (!MyMsgInput.isLegal(comment))
        {
            // The same pin serves the server's RoomIllegalComment, so the flow handles both
            // rejections alike. Leaving here keeps the room's globals as they were and sends
            // nothing.
            Finish(PIN_OUT_ILLEGAL_COMMENT);
            return;
        }
        (ResumeMultiplayPlayerID, ResumeMultiplaySeatID, SelectedMultiPlayRoomComment) = (0, 0, comment);
        // Parsing normalises the code, so "0042" becomes "42". Text that is no whole number, or
        // none at all, leaves the former pass code in place, and that one is sent.
        if (int.TryParse(FlowNode_Variable.Get(MultiPlayRoomCreateController.LockVariable), CultureInfo.InvariantCulture, out int code)) EditMultiPlayRoomPassCode = $"{code}";
        (SelectedMultiPlayBtlSpeed, SelectedMultiPlayHiSpeed) = (Speed, Speed > 1);
        // Invitations belong to one room, so the record of who was invited must not carry over to
        // the new one.
        MultiInvitationSendWindow.ClearInvited();
        Ask(new ReqMultiTwRoomMake(SelectedMultiTowerID, comment, EditMultiPlayRoomPassCode, SelectedMultiTowerFloor, Speed));
    }

    /// <summary>
    /// Refusals without a pin of their own give null. Both maintenance codes share one pin, as the
    /// flow need not tell them apart.
    /// </summary>
    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomIllegalComment => PIN_OUT_ILLEGAL_COMMENT,
        RoomFailedMakeRoom => PIN_OUT_NOT_MADE,
        Rune_IsRuneStorageFull => PIN_OUT_RUNES_FULL,
        OutOfDateQuest => PIN_OUT_OUT_OF_DATE,
        VS_FailRoomID => PIN_OUT_BAD_ROOM_ID,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        _ => null,
    };

    protected override bool Take(WWWResult www) => TakeAddress(www, isOwn: true);
}

/// <summary>Asks to be let into a room: one of the list, one whose number the player knows, or that of a friend who calls.</summary>
[Pin(PIN_IN_JOIN, "Join Room", Input), Pin(PIN_IN_JOIN_BY_ID, "Join Room by ID", Input), Pin(PIN_IN_JOIN_LISTED, "Join Room List", Input)]
[Pin(PIN_IN_JOIN_INVITED, "Join Room Invitation", Input), Pin(Failure, "Failure", Output)]
[Pin(PIN_OUT_NO_ROOM, "No Room", Output), Pin(PIN_OUT_CANNOT_CHALLENGE, "Cannot Challenge", Output), Pin(PIN_OUT_REPELLED, "Repelled Block List", Output)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output)]
[Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output), Pin(PIN_OUT_RUNES_FULL, "Rune Storage FUll", Output)]
public class FlowNode_MP_API_TowerJoinRoom : RoomRequestNode
{
    public const int PIN_IN_JOIN = 1, PIN_IN_JOIN_BY_ID = 2, PIN_IN_JOIN_LISTED = 3, PIN_IN_JOIN_INVITED = 4;
    public const int PIN_OUT_NO_ROOM = 301, PIN_OUT_CANNOT_CHALLENGE = 302, PIN_OUT_REPELLED = 303, PIN_OUT_NO_MATCH_VERSION = 304;
    public const int PIN_OUT_MAINTENANCE = 305, PIN_OUT_RUNES_FULL = 306;

    public override void OnActivate(int pinID)
    {
        PlayerPrefsUtility.ResetMultiTowerPlacement();
        (ResumeMultiplayPlayerID, ResumeMultiplaySeatID, SelectedQuestID) = (0, 0, "");
        // A typed number or an invitation may name a room that was never listed, so only its range
        // is checked, both ends included. The other pins require the room to be in
        // MultiPlayRoomList, so with an empty list they end in Failure and send nothing.
        bool isKnown = pinID is PIN_IN_JOIN_BY_ID or PIN_IN_JOIN_INVITED ? SelectedMultiPlayRoomID is >= PhotonRoomData.ROOMID_VALIDATE_MIN and <= PhotonRoomData.ROOMID_VALIDATE_MAX
            : MultiPlayRoomList.Exists(static room => room.roomid == SelectedMultiPlayRoomID);
        // Only a typed number asks as for a locked room; the other ways send "0" as the pass code.
        // An invitation is marked by its own flag.
        if (isKnown) Ask(new ReqMultiTwRoomJoin(SelectedMultiPlayRoomID, isLocked: pinID == PIN_IN_JOIN_BY_ID, isInvited: pinID == PIN_IN_JOIN_INVITED));
        else Finish(Failure);
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        RoomNoRoom => PIN_OUT_NO_ROOM,
        RepelledBlockList => PIN_OUT_REPELLED,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MultiMaintenance or MultiVersionMaintenance => PIN_OUT_MAINTENANCE,
        Rune_IsRuneStorageFull => PIN_OUT_RUNES_FULL,
        _ => null,
    };

    /// <summary>
    /// Overrides Answered rather than Take, because a readable answer can still end in a pin other
    /// than success. Null means that the answer gave no usable floor.
    /// </summary>
    protected override int? Answered(WWWResult www)
    {
        // TakeAddress has to run first: OnActivate emptied SelectedQuestID, so the floor can be
        // looked up only once the quest is known again.
        if (!TakeAddress(www) || Hub.GetMTFloorParam(SelectedQuestID) is not { } floor) return null;
        // With the challenge floor at 7, a room on floor 7 is accepted and one on floor 8 is
        // turned down.
        if (floor.floor > Hub.GetMTChallengeFloor())
        {
            // Forgets the quest, so that no later step starts from a floor the player may not
            // enter.
            SelectedQuestID = "";
            return PIN_OUT_CANNOT_CHALLENGE;
        }
        // The request names no floor, so the player's selected floor is brought in line with the
        // room's here.
        SelectedMultiTowerFloor = floor.floor;
        return Granted;
    }
}

/// <summary>
/// Refills the global room list for the chosen tower. Joining from the list accepts only rooms
/// found there, so this has to succeed first.
/// </summary>
[Pin(PIN_IN_REQUEST, "Get Room List", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_LEVEL_SHORT, "Player Lv Short", Output), Pin(PIN_OUT_REPELLED, "Repelled Block List", Output)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output), Pin(PIN_OUT_MAINTENANCE, "Maintenance", Output)]
public class FlowNode_MP_API_TowerGetRoomList : RoomRequestNode
{
    public const int PIN_IN_REQUEST = 1;
    public const int PIN_OUT_LEVEL_SHORT = 301, PIN_OUT_REPELLED = 302, PIN_OUT_NO_MATCH_VERSION = 303, PIN_OUT_MAINTENANCE = 304;

    public override void OnActivate(int pinID)
    {
        // Cleared before asking, since Take only appends: a repeated request would otherwise list
        // rooms twice, and a failed one would leave old rooms on show.
        MultiPlayRoomList.Clear();
        Ask(new ReqMultiTwRoom(SelectedMultiTowerID));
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
        // An answer without rooms counts as an empty list, not as a failure.
        MultiPlayRoomList.AddRange(answer.rooms ?? []);
        return true;
    }
}

/// <summary>Asks how far the player has come. Who has chosen no tower gets the first.</summary>
[Pin(PIN_IN_REQUEST, "Request", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output), Pin(PIN_OUT_OUT_OF_DATE, "Out of Date", Output)]
public class FlowNode_MP_API_TowerStatus : RoomRequestNode
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_NO_MATCH_VERSION = 301, PIN_OUT_OUT_OF_DATE = 302;

    public override void OnActivate(int pinID)
    {
        // The quest without maps is the tower itself, while its floors have maps. If there is none
        // the ID stays null, and the request sends an empty string. A tower already chosen is
        // kept.
        if (string.IsNullOrEmpty(SelectedMultiTowerID)) SelectedMultiTowerID = Hub.GetQuestTypeList(QuestTypes.MultiTower).Find(static quest => quest.map.Count == 0)?.iname;
        Ask(new ReqMultiTwStatus(SelectedMultiTowerID));
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch { MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION, OutOfDateQuest => PIN_OUT_OUT_OF_DATE, _ => null };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMultiTwStatus.Response>(www) is not { } answer) return false;
        SelectedMultiPlayPhotonAppID = answer.appid;
        // The battle version changes only when the server names one; the app ID above is replaced
        // in any case.
        if (!string.IsNullOrEmpty(answer.btl_ver)) Hub.BattleVersion = answer.btl_ver;
        Hub.Deserialize(answer);
        return true;
    }
}

/// <summary>Pays for the way to the floor that was chosen in <see cref="MultiTowerSkipFloorSel"/>.</summary>
[Pin(PIN_IN_REQUEST, "Request", Input), Pin(Failure, "Failure", Output), Pin(PIN_OUT_NO_FLOOR, "Not Exist Floor", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "No Match Version", Output)]
[Pin(PIN_OUT_CANNOT_SKIP, "Can not Skip Floor", Output), Pin(PIN_OUT_OUT_OF_DATE, "Out of Date", Output)]
public class FlowNode_MP_API_TowerSkipFloor : RoomRequestNode
{
    public const int PIN_IN_REQUEST = 1;
    public const int PIN_OUT_NO_FLOOR = 301, PIN_OUT_NO_MATCH_VERSION = 302, PIN_OUT_CANNOT_SKIP = 303, PIN_OUT_OUT_OF_DATE = 304;

    public override void OnActivate(int pinID)
    {
        // Needs the selection screen still enabled and a floor tapped on it. SelectFloor is -1
        // until then, which ends in Failure without a request.
        if (MultiTowerSkipFloorSel.Instance.OrNull() is { SelectFloor: > 0 } chosen) Ask(new ReqMultiTwSkip(SelectedMultiTowerID, chosen.SelectFloor));
        else Finish(Failure);
    }

    protected override int? OutputOf(EErrCode refusal) => refusal switch
    {
        NotExist_floor => PIN_OUT_NO_FLOOR,
        MultiVersionMismatch => PIN_OUT_NO_MATCH_VERSION,
        MT_CanNotSkipFloor => PIN_OUT_CANNOT_SKIP,
        OutOfDateQuest => PIN_OUT_OUT_OF_DATE,
        _ => null,
    };

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqMultiTwSkip.Response>(www) is not { } answer) return false;
        Hub.Deserialize(answer.floors);
        // Player data may be absent at either level. The skip still succeeds then, and the
        // player's data held by the hub is left as it was.
        if (answer.player?.player is { } purse) Hub.Deserialize(purse);
        return true;
    }
}
