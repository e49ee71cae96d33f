/*
 * Mirrors the joined room: its properties, its members and the player list built from both.
 * OnJoinedRoom fills the mirror from one frame, and the other handlers then change it as the
 * service reports who comes, goes or alters something. The members hold raw properties by number;
 * Read turns them into the player objects that callers see, and RebuildPlayers puts those in order
 * and adds the supports from the room data. Who hosts is worked out from the seats, not stored.
 * Forget empties the mirror when a lobby or room is entered or left.
 */
namespace VIDA;

// The room that the player is in.
public partial class PhotonManager
{
    private readonly List<PhotonPlayerParameter> currentRoomPlayers = [];
    /// <summary>
    /// Sorted by number, so that players with equal seats come out of RebuildPlayers in the order
    /// of their numbers.
    /// </summary>
    private readonly SortedDictionary<int, RoomProperties> members = [];
    private readonly RoomProperties roomProperties = [], ownProperties = [];
    private PhotonRoomParameter? currentRoom;
    private PhotonPlayerParameter? selfPlayer;
    /// <summary>
    /// Given by the service in OnJoinedRoom and copied to selfPlayer whenever
    /// GetSelfPlayerParameter is asked.
    /// </summary>
    private int ownNumber;

    /// <summary>Who was there when the battle began.</summary>
    public List<PhotonPlayerParameter> StartedPlayers { get; } = [];

    public PhotonRoomParameter? GetCurrentRoom() => IsInRoom ? currentRoom : null;

    /// <summary>People by their seats, then those whom the machine plays.</summary>
    public List<PhotonPlayerParameter> GetCurrentRoomPlayerList() => currentRoomPlayers;

    public PhotonPlayerParameter? GetSelfPlayerParameter()
    {
        selfPlayer?.photonPlayerID = ownNumber;
        return selfPlayer;
    }

    /// <summary>The one in the room who has that number now, or had it before coming back.</summary>
    public PhotonPlayerParameter? FindPlayer(int playerID) => currentRoomPlayers.Find(player => player.photonPlayerID == playerID || player.resumeID == playerID);

    public int GetUnitSlotMax() => GetCurrentRoom()?.data?.GetUnitSlotMax() ?? 0;

    public int GetUnitLevel() => GetCurrentRoom()?.data?.unitLv ?? 0;

    /// <summary>
    /// With people on seats 2, 3 and 5, seat 2 hosts; once it leaves, seat 3 does, without a
    /// message about it. Whoever has a seat below 1 hosts just when alone in the list. False while
    /// there is no selfPlayer.
    /// </summary>
    public bool IsHost() => IsHost(GetSelfPlayerParameter());

    /// <summary>The person on the lowest seat hosts. A helper can't: nobody would decide for the room.</summary>
    public bool IsHost(PhotonPlayerParameter? player) => player?.data is { } data && (data.seat < 1
        ? currentRoomPlayers is [var only] && only.data.UID == data.UID
        : !currentRoomPlayers.Exists(other => !other.data.isSupportAI && other.data.seat > 0 && other.data.seat < data.seat));

    /// <summary>
    /// Null when no person is listed.
    /// </summary>
    public PhotonPlayerParameter? GetHost() => currentRoomPlayers.Where(static player => !player.data.isSupportAI).MinBy(static player => player.data.seat);

    public bool LeaveRoom()
    {
        if (!IsInRoom) return Fail(ErrorCause.IllegalState);
        if (!Send(new(RoomVerb.Leave))) return Fail(ErrorCause.Unknown);
        // IsInRoom turns false at once, so room operations are refused while the goodbye is on its
        // way. The mirror stays until OnLeftRoom.
        CurrentState = State.LeavingRoom;
        return true;
    }

    public bool KickPlayer(PhotonPlayerParameter? player) => player is not null && KickPlayer(player.photonPlayerID);

    /// <summary>
    /// A number that isn't among the members fails with Unknown, as a failed send does. The player
    /// stays listed until the service reports the departure.
    /// </summary>
    public bool KickPlayer(int playerID) => !IsInRoom || !IsHost()
        ? Fail(ErrorCause.IllegalState)
        : members.ContainsKey(playerID) && Send(new(RoomVerb.Kick) { Number = playerID }) || Fail(ErrorCause.Unknown);

    private void OnJoinedRoom(RoomFrame frame)
    {
        // First, because it would otherwise wipe what the lines below fill in.
        Forget();
        (CurrentState, sendRoomMessageId, ownNumber) = (State.InRoom, 0, frame.Number);
        foreach (var member in frame.Members ?? []) members[member.Number] = member.Properties;
        // Without room properties currentRoom stays null and the player list empty, although
        // IsInRoom is true. Callers must expect a null from GetCurrentRoom.
        if (roomProperties.Take(frame.Properties).Count == 0) return;
        currentRoom = new() { name = frame.Name ?? "", playerCountMax = frame.MaxPlayers };
        currentRoom.Take(roomProperties, members.Count, frame.Open == true);
        RebuildPlayers();
    }

    private void OnPlayerEntered(RoomMember member)
    {
        members[member.Number] = member.Properties;
        currentRoom?.Take([], members.Count, currentRoom.open);
        var player = Read(member.Number, new());
        // Goes to the end of the list; the order by seats returns with the next rebuild.
        currentRoomPlayers.Add(player);
        onJoinPlayer?.Invoke(player);
    }

    private void OnPlayerLeft(int number)
    {
        // Taken out before the count is passed on, so the room gets the number of those who
        // remain.
        members.Remove(number);
        currentRoom?.Take([], members.Count, currentRoom.open);
        if (currentRoomPlayers.Find(listed => listed.photonPlayerID == number) is not { } player) return;
        currentRoomPlayers.Remove(player);
        onLeavePlayer?.Invoke(player);
    }

    private void OnPlayerPropertiesUpdate(RoomMember member)
    {
        // The new set replaces the old one. Read then updates the listed object in place, and
        // whatever the set lacks keeps its former value there.
        members[member.Number] = member.Properties;
        if (currentRoomPlayers.Find(listed => listed.photonPlayerID == member.Number) is not { } player) return;
        Read(member.Number, player);
        onChangePlayerProperty?.Invoke(player);
    }

    private void OnRoomPropertiesUpdate(RoomFrame frame)
    {
        // Must happen before the frame is taken below, or the older room data would reach both
        // roomProperties and currentRoom. The other changes in the frame still count.
        if (frame.Properties?.Get<byte[]>(RP_KEY_ROOM_DATA) is { } words && IsOutdated(words)) frame.Properties.Remove(RP_KEY_ROOM_DATA);
        roomProperties.Take(frame.Properties);
        if (currentRoom is null) return;
        currentRoom.Take(frame.Properties ?? [], members.Count, frame.Open == true);
        RebuildPlayers();
        onChangeRoomProperty?.Invoke();
    }

    private void OnLeftRoom()
    {
        CurrentState = State.InLobby;
        // Before the event, so that listeners find the room already gone.
        Forget();
        onLeaveRoom?.Invoke();
    }

    private void RebuildPlayers()
    {
        // The list stays the same but its people become new objects, so a player kept from before
        // no longer follows the room.
        currentRoomPlayers.Clear();
        currentRoomPlayers.AddRange(members.Keys.Select(number => Read(number, new())).OrderBy(static player => player.data.seat));
        currentRoomPlayers.AddRange((currentRoom?.data?.supports ?? []).Select(static data => new PhotonPlayerParameter { photonPlayerID = data.photonPlayerID, data = data }));
    }

    private PhotonPlayerParameter Read(int number, PhotonPlayerParameter into)
    {
        // The number must be in members already, or this throws.
        var properties = members[number];
        into.photonPlayerID = number;
        into.data = properties.Record<PhotonPlayerData>(PP_KEY_PLAYER_DATA) ?? into.data ?? new();
        (into.resumeID, into.start) = (properties.Get(PP_KEY_RESUME_ID, into.resumeID), properties.Get(PP_KEY_START_BATTLE, into.start));
        return into;
    }

    private void Forget()
    {
        // Leaves selfPlayer, ownProperties and StartedPlayers alone, so the record of who began a
        // battle outlives the room.
        currentRoom = null;
        Events.Clear();
        unheard.Clear();
        cachedRoomList.Clear();
        cachedRoomInfoList.Clear();
        currentRoomPlayers.Clear();
        members.Clear();
        roomProperties.Clear();
    }
}
