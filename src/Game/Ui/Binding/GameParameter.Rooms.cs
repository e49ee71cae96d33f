/*
 * Fills the table entries that show rooms, the players in them and the turn in a multiplayer
 * battle. The table's constructor calls AddRooms once, and the lambdas given there run later, at
 * each refresh of a widget. Values of one player start from SeatedPlayer and values of a listed
 * room from the bound MultiPlayAPIRoom, while others read the current room, the battle scene or
 * GlobalVars. A type may be added only once across all features, since the table's dictionary
 * throws on a second Add.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Rooms, who is in them, and whose turn it is in their battle.
public partial class GameParameter
{
    private static PhotonManager Rooms => PhotonManager.Instance;
    private static PhotonRoomData? OwnRoom => Rooms.GetCurrentRoom()?.data;
    private static SceneBattle? Stage => SceneBattle.Instance.OrNull();
    /// <summary>
    /// Without a battle or a current unit this asks for player index 0.
    /// </summary>
    private static PhotonPlayerParameter? ActingPlayer => SceneBattle.StartedPlayer(Battle?.CurrentUnit?.OwnerPlayerIndex ?? 0);

    private static void AddRooms(ValueTable t)
    {
        // The empty string for a missing player keeps Text from putting back the author's default,
        // so the name goes blank. Level and index below do fall back to that default.
        t.Text(MULTI_PLAYER_NAME, static p => p.SeatedPlayer()?.playerName ?? "");
        Seated(MULTI_PLAYER_LEVEL, static (p, player) => p.SetTextValue(player.playerLv));
        Seated(MULTI_PLAYER_INDEX, static (p, player) => p.SetTextValue(player.seat));
        // Index picks the question: 1 compares the state with InstanceType, 2 asks whether the
        // player is still at the last result, and any other value wants a player who is ready and
        // back from it.
        Marks(MULTI_PLAYER_STATE, static (p, player) => p.Index switch
        {
            1 => (int)player.state == p.InstanceType,
            2 => IsStillAway(player),
            _ => player.IsStateReady && !IsStillAway(player),
        });
        Marks(MULTI_PLAYER_IS_ROOM_OWNER, static (_, player) => !GameManager.Instance.IsRankMatch && !player.isSupportAI && Rooms.IsHost(Rooms.FindPlayer(player.photonPlayerID)));
        Marks(MULTI_PLAYER_IS_VALID, static (_, player) => player.photonPlayerID > 0);
        Marks(MULTI_PLAYER_IS_FRIENDAI, static (_, player) => player.isSupportAI);
        Marks(MULTI_PLAYER_FRIENDAI, static (_, player) => Rooms.IsHost() && player.photonPlayerID < 1);
        Marks(MULTI_PLAYER_ENABLE_KICK, static (_, player) => Rooms.IsHost() && player.photonPlayerID > 0 && !IsMine(player));
        // A player without a positive photonPlayerID hides the object at every Index, before the
        // switch runs. Cases 2 and 5 return true for both answers: they keep the object shown and
        // put the answer into the picture or the button. Case 7 needs a second entry in units with
        // a real unit, and for one's own seat also a state past None, Edit and FloorSelect.
        Marks(MULTI_PLAYER_IS_ME, static (p, player) => player.photonPlayerID > 0 && p.Index switch
        {
            1 => !IsMine(player),
            2 => p.Chooses(IsMine(player)),
            3 => IsMine(player) && !player.IsStateReady,
            4 => !IsMine(player) || player.IsStateReady,
            5 => p.Allows(IsMine(player)),
            6 => Rooms.FindPlayer(player.photonPlayerID) is { start: true },
            7 => (!IsMine(player) || player.state is not (PhotonPlayerData.PlayerState.None or PhotonPlayerData.PlayerState.Edit or PhotonPlayerData.PlayerState.FloorSelect))
                && player.units is [_, { unit.UniqueID: > 0 }, ..],
            _ => IsMine(player),
        });
        // Uses When and not Marks, because Marks hides the object when no player is bound, and a
        // missing player must count as an empty seat here.
        t.When(MULTI_PLAYER_IS_EMPTY, static p => p.SeatedPlayer() is not { photonPlayerID: > 0 });

        Listed(MULTI_ROOM_LIST_COMMENT, static room => room.comment);
        Listed(MULTI_ROOM_LIST_OWNER_NAME, static room => room.owner is { name.Length: > 0 } owner ? owner.name : "???");
        Listed(MULTI_ROOM_LIST_OWNER_LV, static room => room.owner?.level);
        Listed(MULTI_ROOM_LIST_QUEST_NAME, static room => GameManager.Instance.FindQuest(room.quest.iname)?.name);
        Listed(MULTI_ROOM_LIST_PLAYER_NUM, static room => $"{room.num}");
        Listed(MULTI_ROOM_LIST_PLAYER_NUM_MAX, static room => $"{GameManager.Instance.FindQuest(room.quest.iname)?.playerNum}");
        // Index 0 shows the object for a locked room, any other Index for an open one. With no
        // room bound it is hidden either way.
        t.When(MULTI_ROOM_LIST_LOCKED_ICON, static p => p.Bound<MultiPlayAPIRoom>() is { } room && MultiPlayAPIRoom.IsLocked(room.pwd_hash) == (p.Index == 0));

        // A battle against the CPU is named so only while HasStandIn is false; otherwise the
        // selected versus type decides, with FREE for any type not listed.
        t.Text(VS_QUEST_CATEGORY, static _ => LocalizedText.Get("sys.MULTI_VERSUS_" + (GameManager.Instance is { IsVSCpuBattle: true, HasStandIn: false } ? "CPU" : GlobalVars.SelectedMultiPlayVersusType switch
        {
            VERSUS_TYPE.Tower => "TOWER",
            VERSUS_TYPE.Friend => "FRIEND",
            VERSUS_TYPE.RankMatch => "RANKMATCH",
            _ => "FREE",
        })));
        // A total of 0 becomes null, which puts back the author's text instead of writing a zero.
        t.Text(VERSUS_COM_TOTALSTATUS, static p => p.SeatedPlayer() is { totalStatus: > 0 } player ? Written.Number(player.totalStatus) : null);
        t.Text(VS_CPU_NAME, static p => p.Bound<VersusCpuData>()?.Name);
        Of<VersusCpuData>(t, VS_CPU_LV, static machine => machine.Lv);
        // Index 0 waits for a win and any other Index for a loss, so two widgets can stand for the
        // two sides.
        t.When(VS_AUDIENCE_WIN_PLAYER, static p => Stage is { Battle: not null } scene && (p.Index == 0 ? BattleCore.QuestResult.Win : BattleCore.QuestResult.Lose) == scene.CheckAudienceResult());
        t.When(MULTI_ROOM_TYPE_IS_RAID, static _ => GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Coop);
        t.When(MULTI_ROOM_TYPE_IS_VERSUS, static _ => GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Versus);
        t.When(QUEST_MULTI_LOCK, static _ => MultiPlayAPIRoom.IsLocked(GlobalVars.EditMultiPlayRoomPassCode));
        t.Flag(MULTI_I_AM_ROOM_OWNER, static _ => Rooms.IsHost());
        // Index 0 shows for a locked room and 1 for an open one, to everybody; 2 and 3 ask the
        // same two questions but show only to the host.
        t.When(MULTI_CURRENT_ROOM_IS_LOCKED, static p => OwnRoom is { } room && MultiPlayAPIRoom.IsLocked(room.passCode) == (p.Index is 0 or 2) && (p.Index < 2 || Rooms.IsHost()));
        t.Text(MULTI_CURRENT_ROOM_COMMENT, static _ => OwnRoom?.comment);
        // The room's number is what gets shown, padded to five digits: room 42 reads 00042. A room
        // that isn't locked gives null and so the author's text.
        t.Text(MULTI_CURRENT_ROOM_PASSCODE, static _ => OwnRoom is { passCode: MultiPlayAPIRoom.LOCKED } room ? $"{room.roomId:D5}" : null);
        t.Text(MULTI_CURRENT_ROOM_QUEST_NAME, static _ => GameManager.Instance.FindQuest(OwnRoom?.questIname)?.name);
        t.Text(MULTI_REST_REWARD, static _ => LocalizedText.Get("sys.MP_REST_REWARD", Math.Max(Player.ChallengeMultiMax - Player.ChallengeMultiNum, 0)));

        t.Text(MULTI_CURRENT_PLAYER_NAME, static _ => GameManager.Instance.IsVSCpuBattle ? GlobalVars.VersusCpu.Get()?.Name : ActingPlayer?.data.playerName);
        // An interpolated null becomes an empty string, not null, so without a unit or a scene
        // this and the similar values below go blank and don't return to the author's text.
        t.Text(MULTI_CURRENT_PLAYER_INDEX, static _ => $"{Battle?.CurrentUnit?.OwnerPlayerIndex}");
        t.Text(MULTI_MY_NEXT_TURN, static _ => $"{Stage?.GetNextMyTurn()}");
        // Reads as (Index == 0) == (GetNextMyTurn() < 0). Index 0 shows when no turn of one's own
        // is coming, any other Index when the result is 0 or more.
        t.When(MULTI_REST_MY_UNIT_IS_ZERO, static p => Stage is { } scene && p.Index == 0 == scene.GetNextMyTurn() < 0);
        t.Text(MULTI_INPUT_TIME_LIMIT, static _ => $"{Stage?.DisplayMultiPlayInputTimeLimit}");
        t.Text(MULTIPLAY_ADD_INPUTTIME, static _ => $"+{(int?)Stage?.MultiPlayAddInputTime}");
        t.Text(MULTI_NOTIFY_DISCONNECTED_PLAYER_INDEX, static _ => $"{Stage?.CurrentNotifyDisconnectedPlayer?.data.seat}");
        t.Text(MULTIPLAY_RESUME_PLAYER_INDEX, static _ => $"{Stage?.CurrentResumePlayer?.data.seat}");
        // Index holds the number of the type to match. Without a scene the left side is null,
        // which equals no Index, so the object hides.
        t.When(MULTI_NOTIFY_DISCONNECTED_PLAYER_IS_ROOM_OWNER, static p => (int?)Stage?.CurrentNotifyDisconnectedPlayerType == p.Index);
        t.When(MULTIPLAY_RESUME_BUT_NOT_PLAYER, static _ => Stage is { ResumeOnly: true });

        // Whoever is still at the last battle's result.
        static bool IsStillAway(PhotonPlayerData player) => Rooms.FindPlayer(player.photonPlayerID) is { start: true };
        // Seats are compared, not photon ids. Without a self player the right side is null and
        // nobody counts as oneself.
        static bool IsMine(PhotonPlayerData player) => player.seat == Rooms.GetSelfPlayerParameter()?.data.seat;
        void Seated(ParameterTypes type, Action<GameParameter, PhotonPlayerData> show) => t.Add(type, static p => p.SeatedPlayer(), show);
        // Hides the object when no player is bound, without calling the condition.
        void Marks(ParameterTypes type, Func<GameParameter, PhotonPlayerData, bool> holds) => t.When(type, p => p.SeatedPlayer() is { } player && holds(p, player));
        // A missing room or a null text is written as blank, so these never show the author's
        // default.
        void Listed(ParameterTypes type, Func<MultiPlayAPIRoom, string?> text) => t.Text(type, p => (p.Bound<MultiPlayAPIRoom>() is { } room ? text(room) : null) ?? "");
    }

    // Always shown; what holds is told by the picture, or by whether the button works.
    private bool Chooses(bool holds)
    {
        // Picture 0 stands for yes and picture 1 for no.
        SetImageIndex(holds ? 0 : 1);
        return true;
    }

    private bool Allows(bool holds)
    {
        // A widget without a button is passed over, and still stays shown.
        this.Get<Button>()?.Interactable = holds;
        return true;
    }

    /// <summary>
    /// Screens may bind either the data itself or the parameter that wraps it; the data wins when
    /// both are found.
    /// </summary>
    private PhotonPlayerData? SeatedPlayer() => Bound<PhotonPlayerData>() ?? Bound<PhotonPlayerParameter>()?.data;
}
