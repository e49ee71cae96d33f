using Engine;
using Server.Calls;
using Server.Players;
using Server.Rooms;
using static VIDA.PhotonManager;

namespace Server.Features;

/// <summary>
/// Matches of neighbours against each other, so that there is always something to watch. The machine plays both sides, so whoever watches
/// works all of it out from the seed; the server only says with whom it began, and how many turns ago.
/// </summary>
internal static class Exhibitions
{
    private const int Matches = 3, Lasts = 600, FirstTurn = 4, TurnsApart = 6;

    public static void Prepare(Call call, string ground)
    {
        long round = call.Now / Lasts;
        lock (call.Rooms.Gate)
        {
            var shown = call.Rooms.Exhibitions;
            if (shown.ContainsKey(NameOf(round, 0))) return;
            foreach (var old in shown.Values) old.Log.IsOver = true;
            shown.Clear();
            PlayerState[] all = [.. call.Locals.OrderBy(static other => Rivals.StrengthOf(other, PlayerPartyTypes.Versus))];
            for (int i = 0; i < Matches; i++)
            {
                int first = (int)((round * 7 + i * (all.Length / Matches)) % (all.Length - 1));
                shown[NameOf(round, i)] = Match(call, NameOf(round, i), ground, all[first], all[first + 1], FirstTurn + i * TurnsApart);
            }
        }
    }

    private static string NameOf(long round, int number) => $"neighbours_{round}_{number}_free";

    private static RoomService.Exhibition Match(Call call, string name, string ground, PlayerState one, PlayerState other, int turns)
    {
        PhotonPlayerData[] players = [Describe(one, 1), Describe(other, 2)];
        var room = GameUtility.Object2Binary(new PhotonRoomData
        {
            ownerName = players[0].playerName, ownerLv = players[0].playerLv, ownerFUID = players[0].FUID, questIname = ground, btlSpd = 2, started = true, audienceAllowed = true,
            type = PhotonRoomData.RoomType.Versus, players = players,
        })!;
        var info = new Json_BtlInfo { qid = ground, units = [], drops = [], seed = Battles.DrawSeed(call), key = "free", start_at = call.Now };
        var log = new MatchLog();
        log.Add(RP_KEY_ROOM_DATA, room);
        log.Add(RP_KEY_STARTING_PLAYER, GameUtility.Object2Binary(new PhotonPlayerStarted
        {
            players = [.. players.Select(static player => new PhotonPlayerParameter { photonPlayerID = player.photonPlayerID, data = player, start = true })],
            btlinfo = RecordJson.Write(info),
        }));
        log.Add(ECK_MESSAGE_BINARY, MyEncrypt.Encrypt(GameUtility.Object2Binary(new SceneBattle.MultiPlayRecvData { h = (int)SceneBattle.EMultiPlayRecvDataHeader.CHECK, b = turns })));
        return new(name, CreateTypedLobby(PhotonRoomData.RoomType.Versus, VERSUS_TYPE.Free), new()
        {
            [RP_KEY_ROOM_DATA] = room, [RP_KEY_START_ROOM] = true, [RP_KEY_START_BATTLE] = true, [RP_KEY_LOBBY_TYPE] = (int)LobbyType.VS, [RP_KEY_AUDIENCE_MAX] = MatchLog.MostWatchers,
        }, log);
    }

    private static PhotonPlayerData Describe(PlayerState player, int seat) => new()
    {
        photonPlayerID = seat, seat = seat, playerName = player.Data.Now.name, playerLv = player.Data.Now.lv, FUID = player.Data.Now.fuid, UID = player.Data.Now.fuid,
        state = PhotonPlayerData.PlayerState.StartConfirm, isSupportAI = true,
        units = [.. Rivals.OpponentsOf(player, PlayerPartyTypes.Versus).Take(VersusRuleParam.THREE_ON_THREE).Select(static (unit, i) =>
            new PhotonPlayerData.UnitDataElem { slot = i, place = i, unitJson = unit })],
    };
}
