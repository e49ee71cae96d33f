using Server.Calls;
using Server.Players;
using Server.Rooms;
using static VIDA.Network;

namespace Server.Features;

// Matches, three against three: against a stranger, against a friend who knows the room's number, or against the machine for practice.
internal static partial class Battles
{
    private const string VersusGrounds = "QE_VS_", Free = "free", Friendly = "friend", Practice = "com", Tower = "tower";
    private const int SparringPartners = 4, HostsAway = 1800;

    [Answers("vs/start")]
    public static object VersusGround(Call call)
    {
        ShunBlocked(call);
        string ground = Rivals.GroundOf(call, VersusGrounds).Quest;
        Exhibitions.Prepare(call, ground);
        return new ReqVersusStart.Response { app_id = RoomService.Application, maps = new() { free = ground, friend = ground } };
    }

    /// <summary>Matches are always open; only their ground changes.</summary>
    [Answers("vs/freematch/status")]
    public static object FreeMatchHours(Call call)
    {
        long until = Rivals.GroundOf(call, VersusGrounds).Until;
        return new { enabletime = new ReqVersusStatus.EnableTimeSchedule { expired = until, next = until } };
    }

    /// <summary>Strangers are put together by the room service, which has to know whom the player doesn't want to meet.</summary>
    public static void ShunBlocked(Call call)
    {
        lock (call.Rooms.Gate) call.Rooms.Shun(call.Who.Player, call.Player.Social.Now.Blocked.Keys);
    }

    [Answers("vs/com")]
    public static object Sparring(Call call)
    {
        var points = RankMatches.PointsOfLocals(call);
        return new Json_VersusCpu
        {
            comenemies = [.. SparringPartnersOf(call).Reverse().Select(other => new Json_VersusCpuData
            {
                name = other.Data.Now.name, lv = other.Data.Now.lv, units = Trio(other), place = [0, 1, 2], score = points.GetValueOrDefault(other.Id),
            })],
        };
    }

    [Answers("vs/com/req")]
    public static object StartPractice(Call call)
    {
        if (call.Has("draft_id") && call.Number("draft_id") is > 0 and var draft)
        {
            Call.Check(draft == call.Player.Draft.Now.Id, EErrCode.IllegalParam);
            return OpenMatch(call, MatchGround(call), DrawSeed(call), Drafts.CrewOf(call.Player), Practice);
        }
        return OpenAgainstNeighbour(call, Practice);
    }

    /// <summary>Where nobody else has come, a neighbour steps in. That counts like any match of its kind.</summary>
    private static object StartAgainstAnybody(Call call, string kind) => call.Has("deck_id") ? OpenAgainstNeighbour(call, kind) : StartMatch(call);

    private static Json_Battle OpenAgainstNeighbour(Call call, string kind)
    {
        Call.Check(call.Number("deck_id") is >= 1 and <= SparringPartners && Trio(call.Player).Length > 0, EErrCode.IllegalParam);
        return OpenMatch(call, MatchGround(call), DrawSeed(call), [.. Trio(call.Player).Select(static unit => new Json_BtlUnit { iid = (int)unit.iid })], kind);
    }

    [Answers("vs/freematch/make")]
    public static object MakeFreeRoom(Call call) => MakeMatchRoom(call, Free);

    [Answers("vs/friendmatch/make")]
    public static object MakeFriendRoom(Call call)
    {
        call.CheckOpen(call.Has("is_draft") && call.Number("is_draft") == 1 ? BlockedFeatures.DRAFT_MATCH : BlockedFeatures.VS_FRIEND);
        return MakeMatchRoom(call, Friendly);
    }

    [Answers("vs/towermatch/make")]
    public static object MakeTowerRoom(Call call) => MakeMatchRoom(call, Tower);

    [Answers("vs/freematch/req")]
    public static object StartWithStranger(Call call) => StartAgainstAnybody(call, Free);

    [Answers("vs/towermatch/req")]
    public static object StartInTower(Call call) => StartAgainstAnybody(call, Tower);

    [Answers("vs/friendmatch/join")]
    public static object JoinFriendRoom(Call call)
    {
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Find(call.Number("roomid"));
            Call.Check(room is { Kind: PhotonRoomData.RoomType.Versus, IsPublic: false, HasStarted: false, Members.Count: 1 } && !Coop.IsBarred(call, room), EErrCode.VS_NoRoom);
            call.CheckOpen(room.Data?.isDraft == true ? BlockedFeatures.DRAFT_MATCH : BlockedFeatures.VS_FRIEND);
            room.Admitted.Add(call.Who.Player);
            return Coop.Address<ReqMPRoomJoin.Response>(room);
        }
    }

    /// <summary>Until the friend has come, the host may choose another ground.</summary>
    [Answers("vs/friendmatch/update")]
    public static void ChangeFriendRoom(Call call)
    {
        string ground = Tables.World.Find<JSON_QuestParam>(call.Text("quest")) is { type: (int)QuestTypes.VersusFree } quest ? quest.iname : throw new GameError(EErrCode.VS_NotQuestData);
        lock (call.Rooms.Gate) Awaiting(call, call.Rooms.Find(call.Number("roomid")), EErrCode.VS_NoRoom).Terms.quest.iname = ground;
    }

    /// <summary>The host has sent the invitation. Should their connection break, the room waits for them.</summary>
    [Answers("vs/friendmatch/line/recruitment")]
    public static void KeepFriendRoom(Call call)
    {
        lock (call.Rooms.Gate) Awaiting(call, call.Rooms.Find(call.Text("token")), EErrCode.VS_NoRoom).KeptUntil = call.Now + HostsAway;
    }

    [Answers("vs/friendmatch/line/make")]
    public static void ReopenFriendRoom(Call call)
    {
        lock (call.Rooms.Gate) Awaiting(call, call.Rooms.Find(call.Text("token")), EErrCode.RoomFailedMakeRoom);
    }

    /// <summary>The player's own room, to which the friend hasn't come yet.</summary>
    private static Room Awaiting(Call call, Room? room, EErrCode otherwise) =>
        room is { Kind: PhotonRoomData.RoomType.Versus, IsPublic: false, HasStarted: false } && room.Owner == call.Who.Player && room.Members.TrueForAll(member => member.Player == room.Owner)
            ? room : throw new GameError(otherwise);

    [Answers("vs/friendmatch/req")]
    public static object StartMatch(Call call) => StartMatchIn(call, PhotonRoomData.RoomType.Versus, PlayerPartyTypes.Versus, static room => room.Token[(room.Token.IndexOf('_') + 1)..]);

    [Answers("vs/resume")]
    public static object ResumeMatch(Call call)
    {
        Call.Check(!IsVoid(call, Current(call, EErrCode.RoomNoRoom)), EErrCode.QuestEnd);
        var answer = WayBack<ReqVersusResume.Response>(call);
        answer.type = answer.btlinfo!.key;
        return answer;
    }

    /// <summary>A win brings crew coins, within the day's limit. Friends could take turns, so their matches bring nothing.</summary>
    [Answers("vs/com/end"), Answers("vs/freematch/end"), Answers("vs/friendmatch/end"), Answers("vs/towermatch/end")]
    public static object EndMatch(Call call)
    {
        var battle = Current(call, EErrCode.QuestEnd);
        var info = battle.btlinfo!;
        var quest = Tables.World.Find<JSON_QuestParam>(info.qid);
        Call.Check(quest is { type: (int)QuestTypes.VersusFree }, EErrCode.QuestEnd);
        string result = call.Read<EndRequest>().btlendparam.result, kind = info.key;
        if (result == "cancel" && IsVoid(call, battle))
        {
            Close(call);
            return new Json_BtlComEnd();
        }
        if (result == "win" && kind != Friendly && call.Player.Data.Change().cnt_multi++ < Tables.World.Master.Fix[0].multimax)
            call.Grant(new Json_Gift { multicoin = MatchBonuses.CoinRate(call) * (kind == Practice ? quest.mcoin / 2 : quest.mcoin) });
        var answer = new Json_BtlComEnd();
        if (kind == Free) MatchBonuses.Count(call, result);
        if (kind == Tower) Belfry.End(call, result, answer);
        if (kind != Friendly && info.units?.Any(unit => call.Player.Draft.Now.Party.Contains(unit.iid)) == true) DraftCup.Count(call, result);
        if (kind != Practice && result != "draw") CountMatch(call.Player.Matches.Change(), kind, won: result == "win");

        if (kind != Tower) answer.wincnt = call.Player.Matches.Now.counts?.FirstOrDefault(known => known.type == kind)?.win ?? 0;
        if (result == "cancel") TellOfRetreat(call, info.roomid);
        if (PartnersIn(call, info.roomid) is [var opponent, ..]) answer.fu_status = call.Player.Ties.Find(opponent.Id)?.Type ?? "none";
        Close(call);
        return answer;
    }

    /// <summary>Both players of a room get the same battle.</summary>
    private static Json_Battle StartMatchIn(Call call, PhotonRoomData.RoomType kind, PlayerPartyTypes party, Func<Room, string> keyOf)
    {
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Find(call.Text("token"));
            Call.Check(room is { HasStarted: true } && room.Kind == kind && room.Entrants.Exists(other => other != call.Who.Player), EErrCode.VS_NotPlayer);
            var member = Call.Need(room.MemberOf(call.Who.Player), EErrCode.VS_NotPlayer);
            var crew = room.Deal is null ? OwnUnits(call.Player, member.Data, new PartyData(party).MAX_UNIT) : Drafts.CrewOf(call.Player, member.Data);
            string key = keyOf(room);
            Call.Check(room.Fighters.TryAdd(member.Player, (member.Number, member.Seat)), EErrCode.VS_BattleNotEnd);
            room.Battle ??= new() { seed = DrawSeed(call) };
            return OpenMatch(call, room.Terms.quest.iname, room.Battle.seed, crew, key, room.Id);
        }
    }

    /// <summary>A battle ends for all when the server does, since their room went with it. Nobody has lost it.</summary>
    private static bool IsVoid(Call call, Json_Battle battle)
    {
        lock (call.Rooms.Gate) return battle.btlinfo!.roomid > 0 && call.Rooms.Battles.GetValueOrDefault(call.Who.Player) != battle.btlid;
    }

    /// <summary>Who gives a match up at the title is in its room no more, where the opponent would wait for them. So the server says it in their name.</summary>
    private static void TellOfRetreat(Call call, long id)
    {
        lock (call.Rooms.Gate)
        {
            if (call.Rooms.Find(id) is not { } room || !room.Fighters.TryGetValue(call.Who.Player, out var gone)) return;
            var message = new SceneBattle.MultiPlayRecvData { h = (int)SceneBattle.EMultiPlayRecvDataHeader.VS_RETIRE_COMFIRM, pid = gone.Number, pidx = gone.Seat };
            room.Tell(PhotonManager.Pack(GameUtility.Object2Binary(message), PhotonManager.SendEventCode.Normal, 0) with { Number = gone.Number }, except: room.MemberOf(call.Who.Player));
        }
    }

    private static void CountMatch(Json_Versus matches, string kind, bool won)
    {
        if (matches.counts?.FirstOrDefault(known => known.type == kind) is not { } count) matches.counts = [.. matches.counts ?? [], count = new() { type = kind }];
        if (won) count.win++;
        else count.lose++;
    }

    private static ReqMPRoomJoin.Response MakeMatchRoom(Call call, string kind)
    {
        string ground = MatchGround(call);
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.Versus, FlowNode_MP_JoinVersus.VERSUS_PLAYER_MAX, call.Now, "_" + kind);
            (room.IsPublic, room.Terms.quest.iname) = (kind != Friendly, ground);
            return Coop.Address<ReqMPRoomJoin.Response>(room);
        }
    }

    private static string MatchGround(Call call) =>
        Tables.World.Find<JSON_QuestParam>(call.Text("iname")) is { type: (int)QuestTypes.VersusFree } quest ? quest.iname : throw new GameError(EErrCode.VS_NotQuestData);

    /// <param name="kind">Stays with the battle as its key, since the room may be gone before the match ends.</param>
    private static Json_Battle OpenMatch(Call call, string ground, int seed, Json_BtlUnit[] crew, string kind, int room = -1)
    {
        var battle = call.Player.Battle.Change();
        (battle.btlid, battle.btlinfo) = (call.Player.NextId(), new() { qid = ground, units = crew, drops = [], seed = seed, key = kind, start_at = call.Now, roomid = room });
        Open(call, battle.btlid, (QuestTypes)Tables.World.Find<JSON_QuestParam>(ground)!.type);
        if (room > 0) call.Rooms.Battles[call.Who.Player] = battle.btlid;
        return battle;
    }

    private static Json_Unit[] Trio(PlayerState player) => [.. Rivals.PartyOf(player, PlayerPartyTypes.Versus).Take(VersusRuleParam.THREE_ON_THREE)];

    /// <summary>The neighbours nearest in strength, the weakest first.</summary>
    private static IEnumerable<PlayerState> SparringPartnersOf(Call call)
    {
        return call.Locals.OrderBy(other => Math.Abs(Strength(other) - Strength(call.Player))).Take(SparringPartners).OrderBy(Strength);

        static int Strength(PlayerState player) => Trio(player).Sum(static unit => unit.lv);
    }
}
