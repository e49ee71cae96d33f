/*
 * Keeps the rooms of the joined lobby and makes or enters one of them. The service's welcome leads
 * to OnConnectedToMaster, which asks for a lobby; OnJoinedLobby opens it, and OnRoomListUpdate
 * merges listings into two caches by room name. Creating and joining build a RoomFrame and end in
 * Enter, which needs the InLobby state and moves on to JoiningRoom. The tower and rank match
 * searches choose from the cached listings, whereas JoinVersusRoom leaves the choice to the
 * service through JoinAny.
 */
using static VIDA.PhotonRoomData;

namespace VIDA;

// The lobby of a mode, and the ways from it into a room.
public partial class PhotonManager
{
    /// <summary>
    /// Decoded rooms for display. A listing without properties gets no entry here, though it does
    /// in cachedRoomInfoList, which the searches use.
    /// </summary>
    private readonly OrderedDictionary<string, PhotonRoomParameter> cachedRoomList = [];
    private readonly OrderedDictionary<string, RoomListing> cachedRoomInfoList = [];

    /// <summary>Games of different versions may meet.</summary>
    public static bool IsVersionCheckOff => Network.GetEnvironment.IsEnvironmentFlag(Vrn.App.Environment.EnvironmentFlagBit.ENV_FLG_PHOTONVERSION_OFF);

    /// <summary>
    /// Raised by the first listing update and kept until ResetIsRefreshRoomList or Reset, so a
    /// caller can clear it and wait for fresh news.
    /// </summary>
    public bool IsRefreshRoomList { get; private set; }
    public bool IsGetRoomList => IsInLobby && IsRefreshRoomList;

    private static string BattleVersion => Hub.BattleVersion ?? "";

    /// <summary>
    /// Versus splits into a lobby for each kind, as in "Versus_RankMatch"; another type has one
    /// lobby under its own name, as in "Coop".
    /// </summary>
    public static string CreateTypedLobby(RoomType room, VERSUS_TYPE versus) => room == RoomType.Versus ? $"{room}_{versus}" : room.ToString();

    public void ResetIsRefreshRoomList() => IsRefreshRoomList = false;

    public bool CanResumeMultiTower() => IsInLobby;

    public List<PhotonRoomParameter> GetRoomList() => [.. cachedRoomList.Values];

    /// <summary>
    /// Needs the decoded room data, which CreateRoom lists in the lobby for VS rooms alone. The
    /// version must match here whatever IsVersionCheckOff says.
    /// </summary>
    public PhotonRoomParameter? GetVersusRoomForLobby(int roomID) => !IsInLobby ? null : GetRoomList().Find(room =>
        room.lobby == LobbyType.VS && room.name.Contains("_friend", StringComparison.Ordinal) && room.data?.roomId == roomID && room.data.btlver == BattleVersion);

    public bool CreateRoom(int maxPlayers, string token, LobbyType lobby, PhotonRoomData room, PhotonPlayerData player, string? matchKey = null, int floor = -1,
        int playerLv = -1, string? lastFoughtUID = null, string? uid = null, int audienceMax = -1, int score = 0, RankMatchClass rankClass = RankMatchClass.None)
    {
        // Without a match key the room becomes a co-op room whatever lobby was asked for. Tower
        // with a null key, for example, gets neither floor nor lock, while the logger flag below
        // still goes by the lobby asked for.
        var kind = string.IsNullOrEmpty(matchKey) ? LobbyType.Coop : lobby;
        var all = new RoomProperties
        {
            [RP_KEY_ROOM_DATA] = GameUtility.Object2Binary(room)!, [RP_KEY_TOKEN] = token, [RP_KEY_START_ROOM] = false, [RP_KEY_START_BATTLE] = false,
            [RP_KEY_START_DRAFT] = false, [RP_KEY_LOBBY_TYPE] = (int)kind, [RP_KEY_LOGGER] = lobby is not (LobbyType.RankMatch or LobbyType.VS),
        };
        // Left out when versions may mix; Waiting then takes the missing value for the reader's
        // own version.
        if (!IsVersionCheckOff) all[RP_KEY_BATTLE_VERSION] = BattleVersion;
        if (kind != LobbyType.Coop) (all[RP_KEY_MATCH_KEY], all[RP_KEY_UID]) = (matchKey!, uid ?? "");
        switch (kind)
        {
            case LobbyType.VS:
                (all[RP_KEY_AUDIENCE], all[RP_KEY_AUDIENCE_MAX], all[RP_KEY_LAST_FOUGHT_UID]) = (0, audienceMax, lastFoughtUID ?? "");
                break;
            case LobbyType.RankMatch:
                (all[RP_KEY_PLAYER_LEVEL], all[RP_KEY_RANKMATCH_SCORE], all[RP_KEY_RANKMATCH_CLASS]) = (playerLv, score, (int)rankClass);
                break;
            case LobbyType.Tower:
                (all[RP_KEY_IS_LOCK], all[RP_KEY_MT_FLOOR]) = (GlobalVars.EditMultiPlayRoomPassCode != "0", floor);
                // Joined with commas because JoinTowerRoomRandom splits it again to see whether
                // the joining player is blocked.
                all[RP_KEY_BLOCK_LIST] = string.Join(',', GlobalVars.BlockList);
                break;
        }
        return Enter(player, new(RoomVerb.Create)
        {
            Name = token, MaxPlayers = maxPlayers, Visible = kind != LobbyType.VS, Properties = all, // a match shows once somebody keeps it for watchers
            Listed = [.. all.Keys.Where(key => key != RP_KEY_ROOM_DATA || kind == LobbyType.VS)],
        });
    }

    /// <param name="isResume">Only then a room is entered that has started.</param>
    public bool JoinDirectRoom(string token, PhotonPlayerData player, bool isResume) =>
        Enter(player, isResume ? new(RoomVerb.Join) { Name = token } : new(RoomVerb.JoinAny) { Properties = new() { [RP_KEY_TOKEN] = token, [RP_KEY_START_ROOM] = false } })
        || Fail(ErrorCause.IllegalState);

    public bool JoinVersusRoom(PhotonPlayerData player, string matchKey, string? token)
    {
        var wanted = new RoomProperties { [RP_KEY_MATCH_KEY] = matchKey, [RP_KEY_START_ROOM] = false };
        // A token already picks out the room, so the version is asked for just when there is none.
        if (!string.IsNullOrEmpty(token)) wanted[RP_KEY_TOKEN] = token;
        else if (!IsVersionCheckOff) wanted[RP_KEY_BATTLE_VERSION] = BattleVersion;
        return Enter(player, new(RoomVerb.JoinAny) { Properties = wanted });
    }

    /// <summary>False without a cause when no room suits.</summary>
    public bool JoinTowerRoomRandom(PhotonPlayerData player, string matchKey, int floor, string uid) => EnterListed(player, Waiting(matchKey)
        .Where(room => room.Properties.Get(RP_KEY_MT_FLOOR, floor) == floor && !room.Properties.Get<bool>(RP_KEY_IS_LOCK))
        .Where(room => !room.Properties.Get(RP_KEY_BLOCK_LIST, "")!.Split(',').Contains(uid) && !GlobalVars.BlockList.Contains(room.Properties.Get(RP_KEY_UID, "")!))
        .Shuffle().FirstOrDefault());

    /// <summary>Takes the nearest in score, and before that the nearest of the player's own class.</summary>
    public bool JoinRankMatchRoom(PhotonPlayerData player, int playerLv, int score, RankMatchClass rankClass, int levelRange, IEnumerable<string>? avoided)
    {
        var fix = Hub.MasterParam.FixParam;
        // A levelRange below 1 turns the level check off, and a room that tells no level passes as
        // equal. The smaller of the two point ranges holds in both directions: with 300 and 200, a
        // room 250 points away is left out.
        var near = Waiting(Hub.GetVersusKey(VERSUS_TYPE.RankMatch))
            .Where(room => levelRange < 1 || Math.Abs(room.Properties.Get(RP_KEY_PLAYER_LEVEL, playerLv) - playerLv) <= levelRange)
            .Where(room => avoided?.Contains(room.Properties.Get<string>(RP_KEY_UID)) != true)
            .Where(room => Distance(room) <= Math.Min(fix.RankmatchPointRangeSub, fix.RankmatchPointRangeAdd)).DistinctBy(Distance).OrderBy(Distance).ToList();
        // A room of the player's class 80 points away wins over one of another class 10 points
        // away. The list is sorted by distance, so the first hit is the nearest.
        return EnterListed(player, near.Find(room => room.Properties.Get<int>(RP_KEY_RANKMATCH_CLASS) == (int)rankClass) ?? near.FirstOrDefault());

        // Widened to long before subtracting, so that distant scores can't overflow.
        long Distance(RoomListing room) => Math.Abs((long)score - room.Properties.Get<int>(RP_KEY_RANKMATCH_SCORE));
    }

    private IEnumerable<RoomListing> Waiting(string matchKey) => cachedRoomInfoList.Values.Where(room =>
        room.Properties.Get<string>(RP_KEY_MATCH_KEY) == matchKey && !room.Properties.Get<bool>(RP_KEY_START_ROOM) &&
        (IsVersionCheckOff || room.Properties.Get(RP_KEY_BATTLE_VERSION, BattleVersion) == BattleVersion));

    /// <summary>
    /// No room while in the lobby is an ordinary empty result and leaves LastError as it was; being
    /// outside the lobby is an error.
    /// </summary>
    private bool EnterListed(PhotonPlayerData player, RoomListing? room) =>
        room is null ? !IsInLobby && Fail(ErrorCause.IllegalState) : Enter(player, new RoomFrame(RoomVerb.Join) { Name = room.Name });

    private bool Enter(PhotonPlayerData player, RoomFrame request)
    {
        if (!IsInLobby) return Fail(ErrorCause.IllegalState);
        // Cleared before the player's data goes in, so a resume number or start flag from an
        // earlier room doesn't travel with the request.
        ClearPlayerProperties();
        SetPlayerData(player);
        if (!Send(request with { Own = ownProperties })) return Fail(ErrorCause.Unknown);
        // Ends IsInLobby, so a second request is turned down until the service has answered this
        // one.
        CurrentState = State.JoiningRoom;
        return true;
    }

    private void OnConnectedToMaster()
    {
        Events.Clear();
        // The selection in GlobalVars is read at this moment, so it has to be made before the
        // welcome is handled. The state stays Connecting until the lobby answers.
        Send(new(RoomVerb.JoinLobby) { Name = CreateTypedLobby(GlobalVars.SelectedMPRoomType, GlobalVars.SelectedMultiPlayVersusType) });
    }

    private void OnJoinedLobby()
    {
        CurrentState = State.InLobby;
        Forget();
    }

    private void OnRoomListUpdate(RoomListing[] listings)
    {
        // An update holds changes, not the whole list: rooms it doesn't mention stay in the
        // caches.
        foreach (var listing in listings)
        {
            if (listing.Removed)
            {
                cachedRoomInfoList.Remove(listing.Name);
                cachedRoomList.Remove(listing.Name);
                continue;
            }
            cachedRoomInfoList[listing.Name] = listing;
            if (listing.Properties.Count == 0) continue;
            // A known room keeps its object and is updated in place, so lists handed out earlier
            // by GetRoomList see the new values.
            cachedRoomList.TryAdd(listing.Name, new() { name = listing.Name, playerCountMax = listing.MaxPlayers });
            cachedRoomList[listing.Name].Take(listing.Properties, listing.Players, listing.Open);
        }
        // Listeners run before the flag is raised; after a reset, IsGetRoomList is still false
        // inside the first call.
        onChangeRoomList?.Invoke();
        IsRefreshRoomList = true;
    }
}
