/*
 * Turns the callbacks of PhotonManager into output pins. Each callback passes through Handle,
 * which runs its action at once or, while isIgnore is set, appends it to ignoreActions for Update
 * to play back. ChangeRoom and ChangePlayerList compare the room with values remembered in the
 * fields, so that news of the comment, speed, quest or head count go out on a change and not on
 * each callback. Start subscribes, and OnDestroy must undo the same six subscriptions. The node
 * can also supply a computer opponent when nobody has joined.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Tells a room's screen what happens in it. While the screen is busy the news wait, and then come in their order.</summary>
[Pin(PIN_IN_IGNORE_ON, "Ignore On", Input), Pin(PIN_IN_IGNORE_OFF, "Ignore Off", Input), Pin(PIN_IN_IGNORE_ON_FULL_MEMBER, "Ignore FullMember On", Input)]
[Pin(PIN_IN_IGNORE_OFF_FULL_MEMBER, "Ignore FullMember Off", Input), Pin(PIN_IN_RESET, "Reset", Input), Pin(PIN_IN_NPC_MATCH, "Npc Match", Input)]
[Pin(PIN_IN_ROOM_EXIT_WAIT_ON, "Room Exit Wait On", Input), Pin(PIN_IN_ROOM_EXIT_WAIT_OFF, "Room Exit Wait Off", Input), Pin(PIN_OUT_ON_DISCONNECTED, "Disconnected", Output)]
[Pin(PIN_OUT_ON_PLAYER_CHANGE, "Player Change", Output), Pin(PIN_OUT_ON_ALL_PLAYERS_READY, "All Players Ready", Output), Pin(PIN_OUT_ON_ALL_PLAYERS_NOT_READY, "All Player not Ready", Output)]
[Pin(PIN_OUT_ON_ROOM_START, "Room Start", Output), Pin(PIN_OUT_ON_ROOM_CHANGE_COMMENT, "Room change Comment", Output), Pin(PIN_OUT_ON_ROOM_CHANGE_QUEST, "Room change Quest", Output)]
[Pin(PIN_OUT_ON_ROOM_CHANGE_BTL_SPEED, "Room change Battle Speed", Output), Pin(PIN_OUT_ON_ROOM_CHANGE_AUTO_ALLOWED, "Room change Auto Allowed", Output)]
[Pin(PIN_OUT_ON_ROOM_CHANGE_PASS_CODE, "Room change Pass code", Output), Pin(PIN_OUT_ON_ROOM_OUT_HOST, "Room Out Host", Output), Pin(PIN_OUT_ON_ROOM_FULL_MEMBER, "Room is Full Member", Output)]
[Pin(PIN_OUT_ON_ROOM_ONLY_SELF, "Room is only Self", Output), Pin(PIN_OUT_ON_NPC_MATCHING, "Npc Matching", Output)]
public class FlowNode_MP_OnRoomEvent : FlowNodePersistent
{
    public const int PIN_IN_IGNORE_ON = 1, PIN_IN_IGNORE_OFF = 2, PIN_IN_IGNORE_ON_FULL_MEMBER = 11, PIN_IN_IGNORE_OFF_FULL_MEMBER = 12, PIN_IN_RESET = 51, PIN_IN_NPC_MATCH = 61;
    public const int PIN_IN_ROOM_EXIT_WAIT_ON = 71, PIN_IN_ROOM_EXIT_WAIT_OFF = 72;
    public const int PIN_OUT_ON_DISCONNECTED = 101, PIN_OUT_ON_PLAYER_CHANGE = 102, PIN_OUT_ON_ALL_PLAYERS_READY = 103, PIN_OUT_ON_ALL_PLAYERS_NOT_READY = 104, PIN_OUT_ON_ROOM_START = 201;
    public const int PIN_OUT_ON_ROOM_CHANGE_COMMENT = 211, PIN_OUT_ON_ROOM_CHANGE_QUEST = 212, PIN_OUT_ON_ROOM_CHANGE_BTL_SPEED = 213, PIN_OUT_ON_ROOM_CHANGE_AUTO_ALLOWED = 214;
    public const int PIN_OUT_ON_ROOM_CHANGE_PASS_CODE = 215, PIN_OUT_ON_ROOM_OUT_HOST = 221, PIN_OUT_ON_ROOM_FULL_MEMBER = 231, PIN_OUT_ON_ROOM_ONLY_SELF = 232, PIN_OUT_ON_NPC_MATCHING = 251;

    private readonly List<Action> ignoreActions = [];
    /// <summary>
    /// isIgnoreFullMember doesn't silence the news of a full room: while set, as it is from the
    /// beginning, they wait in isFullPending for the next Update; otherwise they go out at once.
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
            case PIN_IN_IGNORE_ON or PIN_IN_IGNORE_OFF: isIgnore = pinID == PIN_IN_IGNORE_ON; break;
            case PIN_IN_IGNORE_ON_FULL_MEMBER or PIN_IN_IGNORE_OFF_FULL_MEMBER: isIgnoreFullMember = pinID == PIN_IN_IGNORE_ON_FULL_MEMBER; break;
            // With two or more players in the room the input does nothing, and no pin answers.
            case PIN_IN_NPC_MATCH when Room.GetCurrentRoomPlayerList().Count < 2: ActivateOutputLinks(NpcMatch() ? PIN_OUT_ON_NPC_MATCHING : PIN_OUT_ON_DISCONNECTED); break;
            case PIN_IN_ROOM_EXIT_WAIT_ON or PIN_IN_ROOM_EXIT_WAIT_OFF: Room.IsRoomExitWait = pinID == PIN_IN_ROOM_EXIT_WAIT_ON; break;
            case PIN_IN_RESET: Reset(); break;
        }
    }

    protected override void Start()
    {
        // The quest the screen opened with is the baseline, so just a different one is news.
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
        // A full room is announced ahead of held news, and even while isIgnore is set.
        if (isFullPending) ActivateOutputLinks(PIN_OUT_ON_ROOM_FULL_MEMBER);
        isFullPending = false;
        // isIgnore is read again before each entry, because an output may make the screen busy;
        // the rest then stays for a later frame.
        while (!isIgnore && ignoreActions is [var held, ..])
        {
            // Taken out before it runs, since the action may reach Reset, which empties the list.
            ignoreActions.RemoveAt(0);
            held();
        }
    }

    /// <summary>Nobody has come: a neighbour steps in, or in a ranked match a crew of about the player's points, and not the same one twice running.</summary>
    private static bool NpcMatch()
    {
        var (hub, score) = (GameManager.Instance, GameManager.Instance.Player.RankMatchScore);
        if (GlobalVars.SelectedMultiPlayVersusType != VERSUS_TYPE.RankMatch)
        {
            if (hub.VersusCpuData is not { Count: > 0 } neighbours) return false;
            GlobalVars.VersusCpu.Set(neighbours[Random.Shared.Next(neighbours.Count)]);
            return hub.HasStandIn = true;
        }
        int last = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.LAST_MATCHING_NPC_ID_RM);
        // Parties whose units the season allows; without a season the list is empty and the search
        // fails. A party with null Units passes here and is turned down below.
        var parties = RankMatchManager.Instance is { } season ? hub.VersusRankNPCPartyParam.FindAll(party => Array.TrueForAll(party.Units ?? [], season.IsUnitCond)) : [];
        // Both ends count: a score of 1000 fits parties of 500 to 1000 and of 1000 to 1500.
        var near = parties.FindAll(party => party.Id != last && party.PointMin <= score && score <= party.PointMax);
        // With no fit, the choice falls on those with the highest PointMax: of 1500, 2000 and
        // 2000, the last two. Max is evaluated per party, so an empty list doesn't throw.
        if (near.Count == 0) near = parties.FindAll(party => party.Id != last && party.PointMax == parties.Max(static other => other.PointMax));
        if (near.Count == 0 || near[Random.Shared.Next(near.Count)] is not { Units: { } units } found)
        {
            DebugUtility.LogError("NPCパーティが見つかりません");
            return false;
        }
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.LAST_MATCHING_NPC_ID_RM, found.Id, true);
        GlobalVars.VersusCpu.Set(new VersusCpuData { RankMatchNpcId = found.Id, Name = found.Name, Lv = found.Lv, Units = units, Place = [0, 1, 2], Score = found.ViewPoint, AwardId = found.AwardId });
        return true;
    }

    /// <summary>
    /// Forgets what was seen and drops held news. The two ignore switches, isAutoAllowed and
    /// supports keep their values. With memberCount at 0, the next player list counts as changed;
    /// with questIname null, ChangeRoom reports no quest change.
    /// </summary>
    private void Reset()
    {
        roomPass = null;
        roomComment = null;
        questIname = null;
        memberCount = 0;
        battleSpeed = 1;
        isFullPending = false;
        ignoreActions.Clear();
    }

    /// <summary>
    /// With once, an action that already waits isn't added again: three property changes during a
    /// busy spell give one ChangeRoom, which reads the room as it is when it runs. This works
    /// because delegates to the same method of the same object are equal; a newly captured lambda
    /// wouldn't be.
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
        // && binds tighter than ||, so Versus counts just for friend matches. In the other rooms a
        // leaving host is an ordinary change of players.
        bool isOwned = GlobalVars.SelectedMPRoomType is PhotonRoomData.RoomType.Coop or PhotonRoomData.RoomType.Tower ||
            GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Versus && GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Friend;
        // Whether the leaver was host is settled now, not when the action is played back, as the
        // host may have changed by then.
        Handle(isOwned && Room.IsHost(player) ? () => ActivateOutputLinks(PIN_OUT_ON_ROOM_OUT_HOST) : ChangePlayerList);
    }

    private void Left()
    {
        Room.Disconnect();
        ActivateOutputLinks(PIN_OUT_ON_DISCONNECTED);
    }

    private void ChangePlayerList()
    {
        if (Room.GetCurrentRoom() is not { data: { } data } room) return;
        var players = Room.GetCurrentRoomPlayerList();
        if (Room.IsHost())
        {
            data.players = [.. players.Select(static one => one.data)];
            Room.SetRoomData(data);
            Room.SetRoomDataUID();
        }
        ActivateOutputLinks(players.TrueForAll(static one => one.data.IsStateReady) ? PIN_OUT_ON_ALL_PLAYERS_READY : PIN_OUT_ON_ALL_PLAYERS_NOT_READY);
        if (Changes(ref memberCount, players.Count))
        {
            // A logger takes up one place: with four places and a logger, three members are full.
            // A lone member never counts as full.
            bool isFull = memberCount > 1 && memberCount == room.playerCountMax - (room.logger ? 1 : 0);
            isFullPending |= isFull && isIgnoreFullMember;
            if (memberCount == 1) ActivateOutputLinks(PIN_OUT_ON_ROOM_ONLY_SELF);
            else if (isFull && !isIgnoreFullMember) ActivateOutputLinks(PIN_OUT_ON_ROOM_FULL_MEMBER);
        }
        ActivateOutputLinks(PIN_OUT_ON_PLAYER_CHANGE);
    }

    private void ChangeRoom()
    {
        if (Room.GetCurrentRoom() is not { data: { } data } room) return;
        // A started room reports just its start; the comparisons below are skipped and the
        // remembered values stay as they were.
        if (room.start)
        {
            ActivateOutputLinks(PIN_OUT_ON_ROOM_START);
            return;
        }
        // An empty comment is neither news nor remembered, as && stops before Changes.
        if (!string.IsNullOrEmpty(data.comment) && Changes(ref roomComment, data.comment)) ActivateOutputLinks(PIN_OUT_ON_ROOM_CHANGE_COMMENT);
        if (!string.IsNullOrEmpty(data.passCode) && Changes(ref roomPass, data.passCode)) ActivateOutputLinks(PIN_OUT_ON_ROOM_CHANGE_PASS_CODE);
        if (Changes(ref battleSpeed, data.btlSpd)) ActivateOutputLinks(PIN_OUT_ON_ROOM_CHANGE_BTL_SPEED);
        if (Changes(ref isAutoAllowed, data.autoAllowed)) ActivateOutputLinks(PIN_OUT_ON_ROOM_CHANGE_AUTO_ALLOWED);
        GameManager.Instance.VSDraftId = data.draftDeckId;
        if (!string.IsNullOrEmpty(questIname) && Changes(ref questIname, data.questIname)) ActivateOutputLinks(PIN_OUT_ON_ROOM_CHANGE_QUEST);
        // Sorted, so the same supports in another order are no change.
        if (Changes(ref supports, string.Join(',', (data.supports ?? []).Select(static one => one.UID).Order()))) ChangePlayerList();
    }

    /// <summary>
    /// Stores the new value before the caller activates a pin, so whatever that sets off is
    /// compared with the new one.
    /// </summary>
    private static bool Changes<T>(ref T known, T now)
    {
        bool differs = !Equals(known, now);
        known = now;
        return differs;
    }
}
