/*
 * Opens a coop room or enters one by name, with the waiting, the seat and the failure pins left to
 * the base class. The quest is checked first, so a quest that isn't multi coop or has no map never
 * causes a room request.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

[Pin(PIN_IN_CREATE_COOP, "Create Coop", Input), Pin(PIN_IN_JOIN_COOP, "Join Coop", Input), Pin(PIN_IN_CREATE_OR_JOIN_LINE, "Create or Join LINE", Input)]
public class FlowNode_MP_JoinCoop : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_COOP = 1, PIN_IN_JOIN_COOP = 2, PIN_IN_CREATE_OR_JOIN_LINE = 3;

    public override void OnActivate(int pinID)
    {
        bool isLine = pinID == PIN_IN_CREATE_OR_JOIN_LINE; // whoever made the link opens the room into which it leads
        bool creates = isLine ? Hub.Player.FUID == FlowNode_OnUrlSchemeLaunch.LINEParam_decided.creatorFUID : pinID == PIN_IN_CREATE_COOP;
        if (Hub.FindQuest(SelectedQuestID) is not { IsMultiCoop: true, map.Count: > 0 } quest) Run([IllegalQuest()]);
        else Run(creates ? State_CreateCoop(quest, isLine) : State_JoinCoop());
    }

    private IEnumerable<int?> State_CreateCoop(QuestParam quest, bool isLine) =>
        Create(player => Room.CreateRoom(quest.playerNum, SelectedMultiPlayRoomName, PhotonManager.LobbyType.Coop, PhotonRoomData.Create(isLine)!, player));

    /// <summary>
    /// The join request goes out as this is called, before Run takes the steps. Without a room name
    /// none is sent, and Join ends as a failed join.
    /// </summary>
    private IEnumerable<int?> State_JoinCoop() =>
        Join(!string.IsNullOrEmpty(SelectedMultiPlayRoomName) && Room.JoinDirectRoom(SelectedMultiPlayRoomName, PhotonPlayerData.Create(), ResumeMultiplayPlayerID != 0));
}
