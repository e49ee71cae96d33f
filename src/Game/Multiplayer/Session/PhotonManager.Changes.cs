/*
 * Writes the player's and the room's properties: a setter changes the local copy where one is kept
 * and sends the changed keys to the service. Player changes go through ChangeSelf, single room
 * values through UpdateRoomParam, and the flags that start, open or close a room through Switch.
 * The roomProperties mirror isn't touched here; it follows in OnRoomPropertiesUpdate. SetRoomData
 * shows new room data at once, so the unheard queue and IsOutdated keep late echoes from undoing
 * it.
 */
using static VIDA.PhotonRoomData;

namespace VIDA;

// What the player says about the room and about themselves. The mirror follows when the service has told everybody.
public partial class PhotonManager
{
    // What the host has said of the room and not heard back yet, the oldest first.
    private readonly Queue<byte[]> unheard = [];

    public void ClearPlayerProperties() => ownProperties.Clear();

    public void SetPlayerData(PhotonPlayerData data)
    {
        (selfPlayer ??= new() { resumeID = 0 }).data = data;
        ChangeSelf(new() { [PP_KEY_PLAYER_DATA] = GameUtility.Object2Binary(data)! });
    }

    public void SetPlayerStartBattle()
    {
        if (selfPlayer is null) return;
        selfPlayer.start = true;
        ChangeSelf(new() { [PP_KEY_START_BATTLE] = true });
    }

    /// <summary>
    /// The seat changes in the local record alone, while the service is told the resume number.
    /// Before the first SetPlayerData there is no selfPlayer, and nothing happens.
    /// </summary>
    public void SetPlayerResume(int resumeID, int seat)
    {
        if (selfPlayer is null) return;
        (selfPlayer.resumeID, selfPlayer.data.seat) = (resumeID, seat);
        ChangeSelf(new() { [PP_KEY_RESUME_ID] = resumeID });
    }

    public void SetPlayerRejoin()
    {
        if (selfPlayer is null) return;
        (selfPlayer.resumeID, selfPlayer.start) = (-1, false);
        ChangeSelf(new() { [PP_KEY_RESUME_ID] = -1, [PP_KEY_START_BATTLE] = false });
    }

    public void SetRoomData(PhotonRoomData data)
    {
        if (GetCurrentRoom() is not { } room) return;
        room.data = data;
        room.Take([], members.Count, room.open);
        byte[] words = GameUtility.Object2Binary(data)!;
        // Queued before sending, so that the echo finds its words here. Somebody who isn't the
        // host queues nothing, and what comes back is taken as news.
        if (IsHost()) unheard.Enqueue(words);
        UpdateRoomParam(RP_KEY_ROOM_DATA, words);
    }

    public void SetRoomDataUID()
    {
        // A room without this property, such as a co-op room, stays without it, and one that
        // already names this player causes no traffic.
        if (roomProperties.Get<string>(RP_KEY_UID) is { } told && told != PhotonPlayerData.OwnUID) UpdateRoomParam(RP_KEY_UID, PhotonPlayerData.OwnUID);
    }

    public void SetHostUid(string uid)
    {
        // The argument is just compared; what goes out is the host's own UID.
        if (IsHost() && uid != selfPlayer!.data.UID) UpdateRoomParam(RP_KEY_UID, selfPlayer.data.UID);
    }

    /// <summary>
    /// Outside a room this does nothing and leaves LastError alone, unlike Switch.
    /// </summary>
    public void UpdateRoomParam(string key, object value)
    {
        if (IsInRoom) Send(new(RoomVerb.ChangeRoom) { Properties = new() { [key] = value } });
    }

    public void UpdateRoomFloor(int floor) => UpdateRoomParam(RP_KEY_MT_FLOOR, floor);

    public void UpdateRoomLock(bool isLocked) => UpdateRoomParam(RP_KEY_IS_LOCK, isLocked);

    public bool StartBattle() => Switch(true, new() { [RP_KEY_START_BATTLE] = true, [RP_KEY_START_DRAFT] = true });

    public bool CloseRoom() => Switch(IsHost(), new() { [RP_KEY_START_ROOM] = true, [RP_KEY_START_BATTLE] = true, [RP_KEY_START_DRAFT] = false, [RP_KEY_CONTINUES] = 0 },
        visible: GlobalVars.SelectedMPRoomType switch { RoomType.Coop => false, RoomType.Versus => true, _ => null });

    public bool CloseRoomForResult() => Switch(true, new() { [RP_KEY_START_ROOM] = false, [RP_KEY_START_BATTLE] = false, [RP_KEY_START_DRAFT] = false }, open: false);

    public bool OpenRoom(bool isVisible = true, bool isStarted = false) =>
        Switch(IsHost(), new() { [RP_KEY_START_ROOM] = isStarted, [RP_KEY_START_BATTLE] = isStarted }, open: true, isVisible);

    public void SaveStartingPlayers()
    {
        StartedPlayers.Clear();
        // Clones, so that later updates of the live players leave the record of the start as it
        // was.
        StartedPlayers.AddRange(currentRoomPlayers.Select(static player => player.Clone()));
        // A record already in the room is reused, which keeps its btlinfo.
        var started = LoadStartingPlayers() ?? new();
        started.players = StartedPlayers;
        Publish(started);
    }

    public PhotonPlayerStarted? LoadStartingPlayers() => IsInRoom ? roomProperties.Record<PhotonPlayerStarted>(RP_KEY_STARTING_PLAYER) : null;

    public void AddBattleInfoJsonForAudience(string btlinfo)
    {
        // The record is read from the mirror, so nothing is sent until a published one has come
        // back.
        if (LoadStartingPlayers() is not { } started) return;
        started.btlinfo = btlinfo;
        Publish(started);
    }

    /// <summary>Whether these are the host's own words, who has said something newer since. Taken for news, they would undo that.</summary>
    private bool IsOutdated(byte[] words)
    {
        if (!unheard.Any(words.SequenceEqual)) return false;
        // With A, B and C waiting, hearing B drops A and B; C is left, so B is outdated for the
        // host. Hearing C then empties the queue, and C passes. The check above guarantees a match
        // before the queue runs dry.
        while (!unheard.Dequeue().SequenceEqual(words)) { }
        return unheard.Count > 0 && IsHost();
    }

    private void Publish(PhotonPlayerStarted started)
    {
        if (IsHost()) UpdateRoomParam(RP_KEY_STARTING_PLAYER, GameUtility.Object2Binary(started)!);
    }

    private bool Switch(bool may, RoomProperties changes, bool? open = null, bool? visible = null) =>
        may && IsInRoom ? Send(new(RoomVerb.ChangeRoom) { Properties = changes, Open = open, Visible = visible }) : Fail(ErrorCause.IllegalState);

    private void ChangeSelf(RoomProperties changes)
    {
        // Kept outside a room too: that is how SetPlayerData, called by Enter, gets the player's
        // data into the request to join.
        ownProperties.Take(changes);
        if (IsInRoom) Send(new(RoomVerb.ChangeMember) { Own = changes });
    }
}
