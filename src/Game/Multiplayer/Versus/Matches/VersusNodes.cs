/*
 * Provides the steps of a flow graph that prepare a versus match: choosing its kind, forgetting
 * the last one, entering a room and showing who plays. The nodes work together only through global
 * state, so their order in the graph matters. The kind must be chosen before the reset, which
 * derives MultiPlayVersusKey from it, and the reset must come before a new room is entered,
 * because creating and joining use that key.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Chooses what kind of match comes next, or asks.</summary>
[Pin(PIN_IN_SET_FREE, "Set Free", Input), Pin(PIN_IN_SET_FRIEND, "Set Friend", Input), Pin(PIN_IN_SET_CPU, "Set CPU", Input), Pin(PIN_IN_SET_RANKMATCH, "Set RankMatch", Input)]
[Pin(PIN_IN_TEST, "Test", Input), Pin(PIN_OUT_FINISH, "Finish", Output), Pin(PIN_OUT_TEST_OK, "Test OK", Output), Pin(PIN_OUT_TEST_NG, "Test NG", Output)]
public class FlowNode_MP_VersusType : RoomNode
{
    public const int PIN_IN_SET_FREE = 1, PIN_IN_SET_FRIEND = 2, PIN_IN_SET_CPU = 3, PIN_IN_SET_RANKMATCH = 4, PIN_IN_TEST = 11;
    public const int PIN_OUT_FINISH = 101, PIN_OUT_TEST_OK = 201, PIN_OUT_TEST_NG = 202;

    public VERSUS_TYPE type;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_SET_FREE: SelectedMultiPlayVersusType = VERSUS_TYPE.Free; break;
            case PIN_IN_SET_FRIEND: SelectedMultiPlayVersusType = VERSUS_TYPE.Friend; break;
            // Leaves the kind of match alone, just as the other cases leave this flag alone.
            case PIN_IN_SET_CPU: Hub.IsVSCpuBattle = true; break;
            case PIN_IN_SET_RANKMATCH: SelectedMultiPlayVersusType = VERSUS_TYPE.RankMatch; break;
        }
        // Only the test looks at type; a pin that sets something finishes whatever type says.
        ActivateOutputLinks(pinID != PIN_IN_TEST ? PIN_OUT_FINISH : type == SelectedMultiPlayVersusType ? PIN_OUT_TEST_OK : PIN_OUT_TEST_NG);
    }
}

/// <summary>
/// Brings the player into a room for two, by making one or by joining one.
/// </summary>
[Pin(PIN_IN_CREATE_VERSUS, "Create Versus", Input), Pin(PIN_IN_JOIN_VERSUS, "Join Versus", Input)]
public class FlowNode_MP_JoinVersus : FlowNode_MP_JoinRoom_base
{
    public const int PIN_IN_CREATE_VERSUS = 1, PIN_IN_JOIN_VERSUS = 101, VERSUS_PLAYER_MAX = 2;

    public override void OnActivate(int pinID)
    {
        // The quest must exist, be meant for versus play and have at least one map; otherwise the
        // result of IllegalQuest is the only step that runs. A remembered player ID leads to
        // joining even from the create pin.
        if (Hub.FindQuest(SelectedQuestID) is not { IsMultiPvP: true, map.Count: > 0 }) Run([IllegalQuest()]);
        else Run(pinID == PIN_IN_JOIN_VERSUS || ResumeMultiplayPlayerID != 0 ? State_JoinVersus() : State_CreateVersus());
    }

    /// <summary>
    /// Passed as a delegate, so the room name and key are read when Create calls it.
    /// </summary>
    private IEnumerable<int?> State_CreateVersus() => Create(player => Room.CreateRoom(VERSUS_PLAYER_MAX, SelectedMultiPlayRoomName, PhotonManager.LobbyType.VS, PhotonRoomData.Create()!,
        player, MultiPlayVersusKey, audienceMax: Hub.MasterParam.FixParam.AudienceMax));

    /// <summary>
    /// With a remembered player ID the room is entered directly by its name; otherwise the key
    /// takes part as well, as an empty string if there is none. The room call is an argument here,
    /// so it is made before Join begins.
    /// </summary>
    private IEnumerable<int?> State_JoinVersus() => Join(ResumeMultiplayPlayerID != 0
        ? Room.JoinDirectRoom(SelectedMultiPlayRoomName, PhotonPlayerData.Create(), true)
        : Room.JoinVersusRoom(PhotonPlayerData.Create(), MultiPlayVersusKey ?? "", SelectedMultiPlayRoomName));
}

/// <summary>Hands the player's own record, or the opponent's, to a part of the screen.</summary>
[Pin(PIN_IN_BIND, "Bind", Input), Pin(PIN_OUT, "Out", Output)]
public class FlowNode_MP_VersusBindPhotonPlayer : RoomNode
{
    public const int PIN_IN_BIND = 1, PIN_OUT = 11;

    public GameObject? Target;
    public bool IsSelf;

    public override void OnActivate(int pinID)
    {
        // Inside a room the machine is ignored even if the flag is still raised, so a real
        // opponent is shown.
        var machine = !IsSelf && !PhotonManager.IsInRoom && Hub.IsVSCpuBattle ? VersusCpu.Get() : null;
        // Tried in order: a watched match gives its first player for IsSelf and its second
        // otherwise, then comes the room's opponent, then the player's own record. That one is
        // built on the spot for a machine match without a room, where the record otherwise comes
        // from Self.
        var player = machine is not null ? null : Hub.AudienceMode ? Hub.AudienceManager.GetStartedParam()?.players?.ElementAtOrDefault(IsSelf ? 0 : 1)?.data
            : !IsSelf ? Others.FirstOrDefault()?.data : Hub.IsVSCpuBattle && !PhotonManager.IsInRoom ? PhotonPlayerData.Create(1, 1) : Self;
        // If neither a player nor a machine is found, an empty record is bound rather than null.
        DataSource.Bind(Target!, player ?? (machine is null ? new() : new()
        {
            photonPlayerID = PhotonPlayerData.FirstSupportID, playerName = machine.Name ?? "", playerLv = machine.Lv, awardIname = machine.AwardId ?? "",
            totalStatus = (int)machine.CombatPower,
        }));
        RoomRows.ShowUnits(Target!, machine?.Units ?? (UnitData?[])[.. (player?.units ?? []).Select(static entry => entry.unit)]);
        GameParameter.UpdateAll(Target!);
        ActivateOutputLinks(PIN_OUT);
    }
}

/// <summary>Forgets the last match.</summary>
[Pin(PIN_IN_INIT, "Init", Input), Pin(PIN_OUT_SUCCESS, "Success", Output)]
public class FlowNode_MP_VersusInitVersus : RoomNode
{
    public const int PIN_IN_INIT = 1, PIN_OUT_SUCCESS = 101;

    /// <summary>
    /// Static, so the reset can also be used without activating a node.
    /// </summary>
    public static void Forget()
    {
        SelectedMultiPlayRoomName = "";
        VersusRoomReuse = false;
        // Left nonzero, this would make FlowNode_MP_JoinVersus go back to a room instead of
        // creating one.
        ResumeMultiplayPlayerID = 0;
        ResumeMultiplaySeatID = 0;
        MultiPlayVersusKey = Hub.GetVersusKey(SelectedMultiPlayVersusType);
    }

    public override void OnActivate(int pinID)
    {
        Forget();
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/// <summary>Whether the match is one against the machine.</summary>
[Pin(PIN_IN_IS_CPU, "Is CPU", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_VersusIsCPU : RoomNode
{
    public const int PIN_IN_IS_CPU = 1, PIN_OUT_YES = 201, PIN_OUT_NO = 202;

    /// <summary>
    /// Looks at the flag alone, whereas FlowNode_MP_VersusBindPhotonPlayer also asks whether the
    /// player is in a room.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(Hub.IsVSCpuBattle ? PIN_OUT_YES : PIN_OUT_NO);
}
