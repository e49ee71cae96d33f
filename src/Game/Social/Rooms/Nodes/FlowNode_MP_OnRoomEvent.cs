/*
 * Turns the room service's events into output pins. Start subscribes to them and queues a first
 * look at the room; the handlers go through Handle, which runs an action at once or, while
 * isIgnore is set, puts it into ignoreActions for Update to play back. ChangePlayerList and
 * ChangeRoom compare the room with the values last seen, so that comment, pass code, quest, speed
 * and head count are told of when they differ. Pin 61 stands apart: it picks a computer-led
 * opponent when nobody else is there.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Tells a room's screen what happens in it. While the screen is busy the news wait, and then come in their order.</summary>
[Pin(1, "Ignore On", Input), Pin(2, "Ignore Off", Input), Pin(11, "Ignore FullMember On", Input), Pin(12, "Ignore FullMember Off", Input), Pin(51, "Reset", Input)]
[Pin(61, "Npc Match", Input), Pin(71, "Room Exit Wait On", Input), Pin(72, "Room Exit Wait Off", Input)]
[Pin(101, "Disconnected", Output), Pin(102, "Player Change", Output), Pin(103, "All Players Ready", Output), Pin(104, "All Player not Ready", Output)]
[Pin(201, "Room Start", Output), Pin(211, "Room change Comment", Output), Pin(212, "Room change Quest", Output), Pin(213, "Room change Battle Speed", Output)]
[Pin(214, "Room change Auto Allowed", Output), Pin(215, "Room change Pass code", Output), Pin(221, "Room Out Host", Output)]
[Pin(231, "Room is Full Member", Output), Pin(232, "Room is only Self", Output), Pin(251, "Npc Matching", Output)]
public class FlowNode_MP_OnRoomEvent : FlowNodePersistent
{
    /// <summary>
    /// The actions read the room when they run, not when the event came, so two held player changes
    /// both show the latest list.
    /// </summary>
    private readonly List<Action> ignoreActions = [];
    /// <summary>
    /// While isIgnoreFullMember is on, as it is at first, a full room is noted in isFullPending and
    /// pin 231 follows in a later Update; while it is off, 231 goes out at once.
    /// </summary>
    private bool isIgnore, isIgnoreFullMember = true, isFullPending, isAutoAllowed;
    private string? roomPass, roomComment, questIname;
    private string supports = "";
    private int memberCount, battleSpeed = 1;

    private static PhotonManager Room => PhotonManager.Instance;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case 1 or 2: isIgnore = pinID == 1; break;
            case 11 or 12: isIgnoreFullMember = pinID == 11; break;
            // With two or more players the pin does nothing. If no opponent is found it leaves by
            // 101, the same pin as a lost connection.
            case 61 when Room.GetCurrentRoomPlayerList().Count < 2: ActivateOutputLinks(NpcMatch() ? 251 : 101); break;
            case 71 or 72: Room.IsRoomExitWait = pinID == 71; break;
            // Forgetting the head count makes the next look a change, so "full" or "only self" can
            // be told again. The ignore flags, the auto setting and the known helpers stay as they
            // are.
            case 51:
                (roomPass, roomComment, questIname, memberCount, battleSpeed, isFullPending) = (null, null, null, 0, 1, false);
                ignoreActions.Clear();
                break;
        }
    }

    protected override void Start()
    {
        // The quest known at the start is the one chosen, so pin 212 fires only once the room
        // departs from it.
        questIname = GlobalVars.SelectedQuestID;
        Room.onDisconnected += OnLeaveRoom;
        Room.onLeaveRoom += OnLeaveRoom;
        Room.onChangeRoomProperty += OnChangeRoomProperty;
        Room.onJoinPlayer += OnChangePlayer;
        Room.onChangePlayerProperty += OnChangePlayer;
        Room.onLeavePlayer += OnLeavePlayer;

        // The screen opens some frames after the room, which has not waited for it.
        ignoreActions.Add(PhotonManager.IsInRoom ? ChangePlayerList : Left);
    }

    protected override void OnDestroy()
    {
        // Takes the manager only if it exists. Each handler added in Start is removed here, or the
        // manager would go on calling a destroyed node.
        if (PhotonManager.GetInstanceIfInitialized() is not { } room) return;
        room.onDisconnected -= OnLeaveRoom;
        room.onLeaveRoom -= OnLeaveRoom;
        room.onChangeRoomProperty -= OnChangeRoomProperty;
        room.onJoinPlayer -= OnChangePlayer;
        room.onChangePlayerProperty -= OnChangePlayer;
        room.onLeavePlayer -= OnLeavePlayer;
    }

    protected override void Update()
    {
        // Runs even while isIgnore is set, and before the held actions; if one of those fills the
        // room, 231 waits for the next Update.
        if (isFullPending) ActivateOutputLinks(231);
        isFullPending = false;
        // isIgnore is tested each round because a held action can fire a link that turns it on
        // again; the rest then stay queued.
        while (!isIgnore && ignoreActions is [var held, ..])
        {
            // Removed before it runs, since its links may come back with pin 51 and empty the
            // list.
            ignoreActions.RemoveAt(0);
            held();
        }
    }

    /// <summary>Nobody has come to a ranked match: a crew of about the player's points steps in, and not the same one twice running.</summary>
    private static bool NpcMatch()
    {
        var (hub, score) = (GameManager.Instance, GameManager.Instance.Player.RankMatchScore);
        // A tower match takes any of the neighbours at random, without regard to points. With no
        // neighbours it goes on to the ranked parties below.
        if (GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Tower && hub.VersusCpuData is { Count: > 0 } neighbours)
        {
            GlobalVars.VersusCpu.Set(neighbours[Random.Shared.Next(neighbours.Count)]);
            return true;
        }
        int last = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.LAST_MATCHING_NPC_ID_RM);
        // Without a season there are no parties and the search fails. Parties with a unit the
        // season does not allow are dropped.
        var parties = RankMatchManager.Instance is { } season ? hub.VersusRankNPCPartyParam.FindAll(party => Array.TrueForAll(party.Units ?? [], season.IsUnitCond)) : [];
        // Both ends count: a party for 100 to 200 points still suits a score of 200.
        var near = parties.FindAll(party => party.Id != last && party.PointMin <= score && score <= party.PointMax);
        // If none fits, those with the highest upper limit stand in, still without the last one
        // met. For a score of 2500 and limits of 1000 and 2000, that is the 2000 party. On an
        // empty list the test never runs, so Max has no empty sequence to fail on.
        if (near.Count == 0) near = parties.FindAll(party => party.Id != last && party.PointMax == parties.Max(static other => other.PointMax));
        if (near.Count == 0 || near[Random.Shared.Next(near.Count)] is not { Units: { } units } found)
        {
            DebugUtility.LogError("NPCパーティが見つかりません");
            return false;
        }
        // Remembered now, so that the next search leaves this party out.
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.LAST_MATCHING_NPC_ID_RM, found.Id, true);
        GlobalVars.VersusCpu.Set(new VersusCpuData { RankMatchNpcId = found.Id, Name = found.Name, Lv = found.Lv, Units = units, Place = [0, 1, 2], Score = found.ViewPoint });
        return true;
    }

    /// <summary>
    /// With once, an action already waiting is not added again; delegates for the same method and
    /// object compare equal. Player changes come without it and are queued one for each event.
    /// </summary>
    private void Handle(Action action, bool once = false)
    {
        if (!isIgnore) action();
        else if (!once || !ignoreActions.Contains(action)) ignoreActions.Add(action);
    }

    private void OnLeaveRoom() => Handle(Left, once: true);

    private void OnChangeRoomProperty() => Handle(ChangeRoom, once: true);

    private void OnChangePlayer(PhotonPlayerParameter player) => Handle(ChangePlayerList);

    private void OnLeavePlayer(PhotonPlayerParameter player)
    {
        // In these rooms the host's leaving is told by pin 221 alone. In others it counts as an
        // ordinary change of players.
        bool isOwned = GlobalVars.SelectedMPRoomType is PhotonRoomData.RoomType.Coop or PhotonRoomData.RoomType.Tower ||
            GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Versus && GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Friend;
        // Whether the leaver is host is asked now and not at playback, when the room may have
        // another host.
        Handle(isOwned && Room.IsHost(player) ? () => ActivateOutputLinks(221) : ChangePlayerList);
    }

    private void Left()
    {
        Room.Disconnect();
        ActivateOutputLinks(101);
    }

    private void ChangePlayerList()
    {
        if (Room.GetCurrentRoom() is not { data: { } data } room) return;
        var players = Room.GetCurrentRoomPlayerList();
        // The host alone writes the list into the room's data, so the players do not overwrite
        // each other.
        if (Room.IsHost())
        {
            data.players = [.. players.Select(static one => one.data)];
            Room.SetRoomData(data);
            Room.SetRoomDataUID();
        }
        // Fires on each call, whether or not the readiness has changed.
        ActivateOutputLinks(players.TrueForAll(static one => one.data.IsStateReady) ? 103 : 104);
        if (Changes(ref memberCount, players.Count))
        {
            // A logger takes up one place: with a maximum of 5 and a logger, 4 members are full.
            // One member alone never counts as full.
            bool isFull = memberCount > 1 && memberCount == room.playerCountMax - (room.logger ? 1 : 0);
            isFullPending |= isFull && isIgnoreFullMember;
            if (memberCount == 1) ActivateOutputLinks(232);
            else if (isFull && !isIgnoreFullMember) ActivateOutputLinks(231);
        }
        ActivateOutputLinks(102);
    }

    private void ChangeRoom()
    {
        if (Room.GetCurrentRoom() is not { data: { } data } room) return;
        // Once the battle starts, the other changes are neither told nor remembered.
        if (room.start)
        {
            ActivateOutputLinks(201);
            return;
        }
        // An empty comment is not stored: "a", then empty, then "a" again fires once. The pass
        // code works alike.
        if (!string.IsNullOrEmpty(data.comment) && Changes(ref roomComment, data.comment)) ActivateOutputLinks(211);
        if (!string.IsNullOrEmpty(data.passCode) && Changes(ref roomPass, data.passCode)) ActivateOutputLinks(215);
        if (Changes(ref battleSpeed, data.btlSpd)) ActivateOutputLinks(213);
        if (Changes(ref isAutoAllowed, data.autoAllowed)) ActivateOutputLinks(214);
        GameManager.Instance.VSDraftId = data.draftDeckId;
        if (!string.IsNullOrEmpty(questIname) && Changes(ref questIname, data.questIname)) ActivateOutputLinks(212);
        // The ids are sorted first, so helpers b, a and a, b both give "a,b" and a mere change of
        // order goes unnoticed.
        if (Changes(ref supports, string.Join(',', (data.supports ?? []).Select(static one => one.UID).Order()))) ChangePlayerList();
    }

    /// <summary>
    /// Stores the new value as well as comparing it, so a second call with the same value returns
    /// false.
    /// </summary>
    private static bool Changes<T>(ref T known, T now)
    {
        bool differs = !Equals(known, now);
        known = now;
        return differs;
    }
}
