/*
 * Makes, lists and fills rooms for quests played together, and lets hosts pick helpers. Make
 * reserves a room and attaches its terms, Join checks a player against those terms and admits
 * them, and both answer with the room's address. Lists show the same Terms object that Update,
 * Show and ShowLeader change in place. Rooms are shared between requests, so they are read and
 * changed under the Gate lock. Helpers, Hire and Update go through Hosted, which turns away
 * whoever isn't the room's host.
 */
using Server.Calls;
using Server.Players;
using Server.Rooms;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Rooms for quests: who may make one, who finds it and who gets in. A locked room is in no list; its number is its key. A private one is found by its host's name only.</summary>
internal static partial class Coop
{
    private const int OfferedHelpers = 8, GoldForALevel = 5;

    [Answers("btl/multi/check")]
    public static object Check(Call call) => new { device_id = call.Who.Device };

    [Answers("btl/room")]
    public static object List(Call call) => Waiting(call, call.Has("iname") ? [call.Text("iname")] : null);

    /// <summary>Rooms for quests that are open where the player is. The tables tie none to a place.</summary>
    [Answers("btl/room/areaquest")]
    public static object ListNear(Call call) => Waiting(call, call.Read<NearRequest>().iname ?? []);

    /// <summary>
    /// A null for quests means no filter, while an empty array matches no room; List passes the
    /// first when no quest is named, ListNear the second.
    /// </summary>
    private static object Waiting(Call call, string[]? quests)
    {
        long? owner = call.Has("fuid") ? call.Number("fuid") : null;
        lock (call.Rooms.Gate)
        {
            // Naming a host by fuid opens up more: their private rooms show, and their locked ones
            // too if the player was invited. Without a fuid each room is compared with its own
            // host, so that last test lets it pass.
            var found = call.Rooms.Opened.Where(room => room.Kind == PhotonRoomData.RoomType.Coop && IsListed(call, room))
                .Where(room => !MultiPlayAPIRoom.IsLocked(room.Terms.pwd_hash) || owner is not null && room.Invited.Contains(call.Who.Player))
                .Where(room => !room.IsPrivate || owner is not null)
                .Where(room => quests?.Contains(room.Terms.quest.iname) != false && (owner ?? room.Host!.Player) == room.Host!.Player).ToArray();
            return new ReqMPRoom.Response { rooms = [.. found.Select(room => Show(call, room))] };
        }
    }

    /// <summary>Whoever has just left their own room asks before the room service knows of it.</summary>
    public static bool IsListed(Call call, Room room) => IsWaiting(room) && !IsBarred(call, room) && room.Host?.Player != call.Who.Player;

    /// <summary>A room as lists have it now. Its first host may have left it to another.</summary>
    public static MultiPlayAPIRoom Show(Call call, Room room)
    {
        (room.Terms.num, room.Terms.btl_speed) = (room.Taken, room.Data?.btlSpd ?? room.Terms.btl_speed);
        // Terms still describe the first owner after the room has passed on, so the new host is
        // written in. If that player can't be found, the old description stays.
        if (room.Host is { } host && host.Player != room.Owner && call.FindPlayer(host.Player) is { } heir)
            room.Terms.owner = Describe(heir, room.Kind == PhotonRoomData.RoomType.Tower ? PlayerPartyTypes.MultiTower : PlayerPartyTypes.Multiplay);
        // The room's own object, not a copy: a change to it is a change to the room.
        return room.Terms;
    }

    public static MultiPlayAPIRoom.Owner Describe(PlayerState host, PlayerPartyTypes type) =>
        new() { name = host.Data.Now.name, level = $"{host.Data.Now.lv}", units = LeaderOf(host, type) };

    [Answers("btl/room/make"), Answers("btl/room/areaquest/make")]
    public static object Make(Call call)
    {
        call.CheckOpen(BlockedFeatures.MULTIPLAY);
        var quest = Tables.World.Find<JSON_QuestParam>(call.Text("iname"));
        // The pattern also fails on null, so a quest missing from the tables ends here.
        Call.Check(quest is { type: (int)QuestTypes.Multi or (int)QuestTypes.MultiGps }, EErrCode.RoomFailedMakeRoom);
        Battles.CheckRuns(call, quest);
        var terms = new MultiPlayAPIRoom
        {
            quest = new() { iname = quest.iname }, limit = Flag(call, "limit"), clear = Flag(call, "clear"), unitlv = (int)Math.Clamp(call.Number("unitlv"), 0, short.MaxValue),
            owner = Describe(call.Player, PlayerPartyTypes.Multiplay),
        };
        // Done before a room is reserved, so a refused comment or speed leaves no room behind.
        Describe(call, terms);
        lock (call.Rooms.Gate)
        {
            // The id is known only now. Terms, id and privacy are set under the same lock, so no
            // list meets a half-described room.
            var room = call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.Coop, quest.pnum, call.Now);
            (room.Terms, terms.roomid, room.IsPrivate) = (terms, room.Id, call.Has("private") && call.Number("private") != 0);
            return Address<ReqMPRoomJoin.Response>(room);
        }
    }

    [Answers("btl/room/join")]
    public static object Join(Call call)
    {
        call.CheckOpen(BlockedFeatures.MULTIPLAY);
        Runes.CheckRoom(call);
        lock (call.Rooms.Gate)
        {
            var room = Call.Need(call.Rooms.Find(call.Number("roomid")), EErrCode.RoomNoRoom);
            var (terms, quest) = (room.Terms, Tables.World.Find<JSON_QuestParam>(room.Terms.quest.iname));
            // A room that is reserved but has no members yet can't be joined. A locked one takes
            // only requests with pwd 1.
            Call.Check(room.Kind == PhotonRoomData.RoomType.Coop && room.Members.Count > 0 && IsWaiting(room) && (call.Number("pwd") == 1 || !MultiPlayAPIRoom.IsLocked(terms.pwd_hash)), EErrCode.RoomNoRoom);
            Call.Check(!IsBarred(call, room), EErrCode.RepelledBlockList);
            Call.Check(terms.clear == 0 || call.Player.Quests.Find(quest!.iname) is { t: (int)QuestStates.Cleared }, EErrCode.RoomNoRoom);
            // Only as many units as the quest fields are looked at: with unum 2 and unitlv 50, a
            // party of levels 60, 55 and 10 gets in.
            Call.Check(terms.limit == 0 || CrewOf(call.Player).Take(quest!.unum).All(unit => unit.lv >= terms.unitlv), EErrCode.RoomNoRoom);
            // Joining only notes the permission; Members isn't touched here.
            room.Admitted.Add(call.Who.Player);
            return Address<ReqMPRoomJoin.Response>(room);
        }
    }

    [Answers("btl/room/update")]
    public static void Update(Call call)
    {
        // Hosted runs first, so a stranger's request fails before any term is read or changed.
        lock (call.Rooms.Gate) Describe(call, Hosted(call).Terms);
    }

    /// <summary>Those nearest to the host in level offer to help, after the neighbours whom the host has called.</summary>
    [Answers("btl/multi/supportlist")]
    public static object Helpers(Call call)
    {
        // Takes the 16 nearest in level, from which 8 are drawn below, so that a new draw can
        // bring other faces.
        PlayerState[] near = [.. call.Company.Where(static other => CrewOf(other).Any()).OrderBy(other => Math.Abs(other.Data.Now.lv - call.Player.Data.Now.lv))
            .Take(2 * OfferedHelpers)];
        lock (call.Rooms.Gate)
        {
            var room = Hosted(call);
            // The draw is kept in the room, so asking again shows the same helpers until is_update
            // calls for new ones.
            if (room.Offered is [] || call.Number("is_update") != 0) room.Offered = [.. Enumerable.Shuffle(near).Take(OfferedHelpers).Select(static other => other.Id)];
            int units = Tables.World.Find<JSON_QuestParam>(room.Quest)!.unum;
            string?[] replaced = Supports.Hired(call);
            // The invited stand before the drawn, and Distinct keeps the first of a pair. Invited
            // friends who aren't neighbours are offered too if they have a crew; neighbours pass
            // even without one.
            return new ReqMultiSupportList.Response
            {
                supports = [.. room.Invited.Concat(room.Offered).Distinct().Select(call.FindPlayer).OfType<PlayerState>()
                    .Where(other => !replaced.Contains(other.Data.Now.fuid) && (Neighbours.Has(other) || CrewOf(other).Any())).Select(other => Offer(call, other, units))]
            };
        }
    }

    /// <summary>Helpers are paid when the battle begins.</summary>
    [Answers("btl/multi/support/set")]
    public static void Hire(Call call)
    {
        // Distinct works on the ids of the players found, so the count checked below is of
        // different players.
        long[] hired = [.. Call.Need(call.Read<HireRequest>().support_uids, EErrCode.IllegalParam).Select(uid => Call.Need(call.FindPlayer(uid), EErrCode.IllegalParam).Id).Distinct()];
        lock (call.Rooms.Gate)
        {
            var room = Hosted(call);
            // The host needs a seat as well: a room for 4 takes 3 helpers at most.
            Call.Check(hired.Length < room.MaxPlayers && !hired.Contains(call.Who.Player), EErrCode.IllegalParam);
            // Replaces the earlier choice as a whole; an empty list dismisses everyone.
            room.Hired = hired;
        }
    }

    /// <summary>
    /// A helper of level 40 costs 200 gold.
    /// </summary>
    public static int CostOf(PlayerState helper) => helper.Data.Now.lv * GoldForALevel;

    /// <summary>
    /// The type parameter lets a kind of room with its own join response fill the same fields.
    /// </summary>
    public static T Address<T>(Room room) where T : ReqMPRoomJoin.Response, new() =>
        new() { roomid = room.Id, app_id = RoomService.Application, token = room.Token, quest = new() { iname = room.Quest } };

    private static JSON_MultiSupport Offer(Call call, PlayerState helper, int units) => new()
    {
        uid = helper.Data.Now.fuid, fuid = helper.Data.Now.fuid, name = helper.Data.Now.name, lv = helper.Data.Now.lv, cost = CostOf(helper),
        units = [.. CrewOf(helper).Take(units)], guild = Guilds.ViewOf(call, helper)!, isFriend = Friends.Are(call, helper) ? 1 : 0,
        adventure_areas = Expeditions.LevelsOf(helper.Data.Now) is { Length: > 0 } areas ? areas : [new()], bonds = [new()], // without rows a client adds its own player's
    };

    /// <summary>
    /// A missing party gives an empty crew. Ids without a unit are skipped and later ones move up,
    /// so the leader is the first unit that exists, not strictly the first slot.
    /// </summary>
    public static IEnumerable<Json_Unit> CrewOf(PlayerState player, PlayerPartyTypes type = PlayerPartyTypes.Multiplay) =>
        (player.Parties.Find(PartyData.GetStringFromPartyType(type))?.units ?? []).Select(id => player.Units.Find(id)).OfType<Json_Unit>();

    /// <summary>Others know a room by the first unit of its host.</summary>
    public static Json_Unit[] LeaderOf(PlayerState host, PlayerPartyTypes type = PlayerPartyTypes.Multiplay) => [.. CrewOf(host, type).Take(1)];

    /// <summary>The party of a host may have changed while the room waits.</summary>
    public static void ShowLeader(Call call)
    {
        lock (call.Rooms.Gate)
        {
            // Changes the owner inside the existing terms, so the next list shows the new leader
            // without the room being made again.
            foreach (var room in call.Rooms.Opened.Where(room => room.Host?.Player == call.Who.Player))
                if (room.Terms.owner is { } owner) owner.units = LeaderOf(call.Player, room.Kind == PhotonRoomData.RoomType.Tower ? PlayerPartyTypes.MultiTower : PlayerPartyTypes.Multiplay);
        }
    }

    /// <summary>
    /// The one test for whether a room can still take someone; lists, invitations and Join rely on
    /// it. With 4 seats it fails once 4 are taken.
    /// </summary>
    public static bool IsWaiting(Room room) =>
        room is { Kind: PhotonRoomData.RoomType.Coop or PhotonRoomData.RoomType.Tower, IsOpen: true, HasStarted: false, IsInherited: false } && room.Taken < room.MaxPlayers;

    /// <summary>
    /// An unknown room, another kind of room and someone else's room give the same error. Call it
    /// with the Gate held, as the room is used afterwards.
    /// </summary>
    public static Room Hosted(Call call) =>
        call.Rooms.Find(call.Number("roomid")) is { Kind: PhotonRoomData.RoomType.Coop or PhotonRoomData.RoomType.Tower } room && room.Host?.Player == call.Who.Player
            ? room : throw new GameError(EErrCode.RoomNoRoom);

    /// <summary>Takes what every kind of room says about itself.</summary>
    public static void Describe(Call call, MultiPlayAPIRoom terms)
    {
        string comment = Sayings.In(call, "comment");
        // Checked before anything is assigned, so a refused comment leaves the old terms as they
        // were.
        Call.Check(comment.Length <= Tables.World.Master.Fix[0].multi_room_comment_max && Sayings.IsPlain(comment), EErrCode.RoomIllegalComment);
        (terms.comment, terms.pwd_hash) = (comment, $"{Flag(call, "pwd")}");
        // Auto and speed change only when sent, while comment and lock are overwritten each time.
        if (call.Has("enable_auto")) terms.enable_auto = Flag(call, "enable_auto");
        if (call.Has("btl_speed")) terms.btl_speed = SpeedOf(call);
    }

    /// <summary>Further speeds are bought for a while, by the host.</summary>
    private static int SpeedOf(Call call)
    {
        long speed = call.Number("btl_speed");
        // A speed outside the list passes only if a purchase now in effect has exactly that value.
        Call.Check(BattleSpeedController.SPEED_LIST.Contains(speed) || Store.Effective(call, ExpansionPurchaseParam.eExpansionType.TripleSpeed).Any(comfort => comfort.value == speed),
            EErrCode.IllegalParam);
        return (int)speed;
    }

    /// <summary>
    /// Any number but 0 becomes 1, so pwd_hash holds just "0" or "1", never the number that was
    /// sent.
    /// </summary>
    private static int Flag(Call call, string name) => call.Number(name) == 0 ? 0 : 1;

    /// <summary>
    /// Without iname, ListNear searches for no quests and finds no rooms.
    /// </summary>
    private sealed record NearRequest(string[]? iname);

    private sealed record HireRequest(string[] support_uids);
}
