/*
 * Carries a versus match from the choice of its kind to the room and the screen, with globals as
 * the link between the nodes: the kind, the CPU flag, the room name, the resume id and the versus
 * key. The key is worked out from the kind, so the kind must be chosen before the last match is
 * forgotten, and both must come before a room is created or joined with that key.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Chooses what kind of match comes next, or asks.</summary>
[Pin(1, "Set Free", Input), Pin(2, "Set Friend", Input), Pin(3, "Set CPU", Input), Pin(4, "Set RankMatch", Input), Pin(11, "Test", Input)]
[Pin(101, "Finish", Output), Pin(201, "Test OK", Output), Pin(202, "Test NG", Output)]
public class FlowNode_MP_VersusType : RoomNode
{
    public VERSUS_TYPE type;

    public override void OnActivate(int pinID)
    {
        // Pins 3 and 11 fall to the last arm and leave the kind as it was.
        SelectedMultiPlayVersusType = pinID switch { 1 => VERSUS_TYPE.Free, 2 => VERSUS_TYPE.Friend, 4 => VERSUS_TYPE.RankMatch, _ => SelectedMultiPlayVersusType };
        // Raises the flag for pin 3 and never lowers it here; the ranked status and start requests
        // set it back to false.
        Hub.IsVSCpuBattle |= pinID == 3;
        ActivateOutputLinks(pinID != 11 ? 101 : type == SelectedMultiPlayVersusType ? 201 : 202);
    }
}

[Pin(PIN_IN_CREATE_VERSUS, "Create Versus", Input), Pin(PIN_IN_JOIN_VERSUS, "Join Versus", Input)]
public class FlowNode_MP_JoinVersus : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_VERSUS = 1, PIN_IN_JOIN_VERSUS = 101, VERSUS_PLAYER_MAX = 2;

    public override void OnActivate(int pinID)
    {
        // The quest is checked before anything else, so even a resumed match needs a PvP quest
        // with a map. After that a nonzero resume id outweighs the pin.
        if (Hub.FindQuest(SelectedQuestID) is not { IsMultiPvP: true, map.Count: > 0 }) Run([Fail(PIN_OUT_ILLEGAL_QUEST)]);
        else if (ResumeMultiplayPlayerID != 0) Run(Await(Room.JoinDirectRoom(SelectedMultiPlayRoomName, PhotonPlayerData.Create(), true), false));
        else if (pinID == PIN_IN_JOIN_VERSUS) Run(Await(Room.JoinVersusRoom(PhotonPlayerData.Create(), MultiPlayVersusKey ?? "", SelectedMultiPlayRoomName), false));
        else
        {
            Run(Await(Room.CreateRoom(VERSUS_PLAYER_MAX, SelectedMultiPlayRoomName, PhotonManager.LobbyType.VS, PhotonRoomData.Create()!, PhotonPlayerData.Create(),
                MultiPlayVersusKey), true));
        }
    }
}

/// <summary>Hands the player's own record, or the opponent's, to a part of the screen.</summary>
[Pin(1, "Bind", Input), Pin(11, "Out", Output)]
public class FlowNode_MP_VersusBindPhotonPlayer : RoomNode
{
    public GameObject? Target;
    public bool IsSelf;

    public override void OnActivate(int pinID)
    {
        // The machine stands in only for the opponent, and only outside a room.
        var machine = !IsSelf && !PhotonManager.IsInRoom && Hub.IsVSCpuBattle ? VersusCpu.Get() : null;
        // A watched match takes seat 0 for self and seat 1 for the opponent. Otherwise the
        // opponent is the first of the others, and the player's own record is made on the spot for
        // a CPU battle outside a room.
        var player = machine is not null ? null : Hub.AudienceMode ? Hub.AudienceManager.GetStartedParam()?.players?.ElementAtOrDefault(IsSelf ? 0 : 1)?.data
            : !IsSelf ? Others.FirstOrDefault()?.data : Hub.IsVSCpuBattle && !PhotonManager.IsInRoom ? PhotonPlayerData.Create(1, 1) : Self;
        // With no player found, the machine's name and level fill a new record, or an empty record
        // is bound.
        DataSource.Bind(Target!, player ?? (machine is null ? new() : new() { photonPlayerID = PhotonPlayerData.FirstSupportID, playerName = machine.Name ?? "", playerLv = machine.Lv }));
        RoomRows.ShowUnits(Target!, machine?.Units ?? (UnitData?[])[.. (player?.units ?? []).Select(static entry => entry.unit)]);
        GameParameter.UpdateAll(Target!);
        ActivateOutputLinks(11);
    }
}

/// <summary>Forgets the last match.</summary>
[Pin(1, "Init", Input), Pin(101, "Success", Output)]
public class FlowNode_MP_VersusInitVersus : RoomNode
{
    public static void Forget()
    {
        (SelectedMultiPlayRoomName, VersusRoomReuse, ResumeMultiplayPlayerID, ResumeMultiplaySeatID) = ("", false, 0, 0);
        MultiPlayVersusKey = Hub.GetVersusKey(SelectedMultiPlayVersusType);
    }

    public override void OnActivate(int pinID)
    {
        Forget();
        ActivateOutputLinks(101);
    }
}

/// <summary>Whether the match is one against the machine.</summary>
[Pin(1, "Is CPU", Input), Pin(201, "Yes", Output), Pin(202, "No", Output)]
public class FlowNode_MP_VersusIsCPU : RoomNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(Hub.IsVSCpuBattle ? 201 : 202);
}
