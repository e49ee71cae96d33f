using Server.Calls;
using Server.Http;
using Server.Players;
using Server.Rooms;
using static VIDA.Network;
using Climb = Server.Players.PlayerState.CrewClimb;

namespace Server.Features;

/// <summary>
/// Towers that several crews climb together, anew each month. Their rooms are those of <see cref="Coop"/> but for the floor, and their
/// battles those of <see cref="Battles"/> in a room.
/// </summary>
internal static class CrewTowers
{
    private static Json_QuestList World => Tables.World.Quests;

    [Answers("btl/multi/tower/status")]
    public static object Status(Call call)
    {
        var climb = ClimbOf(call, call.Text("tower_id"));
        return new ReqMultiTwStatus.Response { floors = Told(climb), appid = RoomService.Application, max_clear_floor = climb.Best };
    }

    [Answers("btl/multi/tower/room")]
    public static object List(Call call)
    {
        string tower = call.Text("iname");
        lock (call.Rooms.Gate)
        {
            var found = call.Rooms.Opened.Where(room => room.TakesStrangers && Coop.IsListed(call, room) && FloorOf(room.Quest)?.tower_id == tower);
            int own = ClimbOf(call, tower).Floor;
            return new ReqMPRoom.Response { rooms = [.. found.Select(room => Described(call, room, own))] };
        }
    }

    [Answers("btl/multi/tower/make")]
    public static object Make(Call call)
    {
        call.CheckOpen(BlockedFeatures.MULTIPLAY);
        var floor = Call.Need(FloorsOf(call.Text("iname")).FirstOrDefault(floor => floor.floor == call.Number("floor")), EErrCode.RoomFailedMakeRoom);
        var quest = Tables.World.Find<JSON_QuestParam>(QuestOf(floor))!;
        Call.Check(floor.floor <= ClimbOf(call, floor.tower_id).Floor + 1, EErrCode.OutOfDateQuest); // a new month may have begun while the player looked
        Runes.CheckRoom(call);
        var terms = new MultiPlayAPIRoom
        {
            quest = new() { iname = quest.iname }, owner = Coop.Describe(call.Player, PlayerPartyTypes.MultiTower),
        };
        Coop.Describe(call, terms);
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.Tower, quest.pnum, call.Now);
            (room.Terms, terms.roomid) = (terms, room.Id);
            return Coop.Address<ReqMPRoomJoin.Response>(room);
        }
    }

    /// <summary>The answer names the floor even to those who haven't come so far; they aren't let in.</summary>
    [Answers("btl/multi/tower/join")]
    public static object Join(Call call)
    {
        call.CheckOpen(BlockedFeatures.MULTIPLAY);
        Runes.CheckRoom(call);
        lock (call.Rooms.Gate)
        {
            var room = Call.Need(call.Rooms.Find(call.Number("roomid")), EErrCode.RoomNoRoom);
            bool knows = room.TakesStrangers || call.Number("pwd") == 1 || call.Number("inv") == 1 && room.Invited.Contains(call.Who.Player);
            Call.Check(room is { Kind: PhotonRoomData.RoomType.Tower, Members.Count: > 0 } && Coop.IsWaiting(room) && knows, EErrCode.RoomNoRoom);
            Call.Check(!Coop.IsBarred(call, room), EErrCode.RepelledBlockList);
            var floor = FloorOf(room.Quest)!;
            if (floor.floor <= ClimbOf(call, floor.tower_id).Floor + 1) room.Admitted.Add(call.Who.Player);
            return Coop.Address<ReqMPRoomJoin.Response>(room);
        }
    }

    [Answers("btl/multi/tower/update")]
    public static void Update(Call call)
    {
        lock (call.Rooms.Gate) Coop.Describe(call, Coop.Hosted(call).Terms);
    }

    /// <summary>Goes on from a floor that the player has won in an earlier month. Each floor on the way has its price, and keeps its prizes.</summary>
    [Answers("btl/multi/tower/skip")]
    public static object Skip(Call call)
    {
        int known = call.Player.CrewClimbs.Find(call.Text("tower_id"))?.Floor ?? 0;
        var climb = ClimbOf(call, call.Text("tower_id"));
        Call.Check(climb.Floor == known, EErrCode.OutOfDateQuest); // a month has ended since the player was told the price
        var floor = Call.Need(FloorsOf(climb.Tower).FirstOrDefault(floor => floor.floor == call.Number("floor")), EErrCode.NotExist_floor);
        Call.Check(floor.is_skip != 0 && climb.Floor < floor.floor && floor.floor <= climb.Best, EErrCode.MT_CanNotSkipFloor);
        call.SpendCoin(Tables.World.Master.Fix[0].mt_skip_cost * (floor.floor - climb.Floor), EErrCode.IncorrectCoin);
        climb.Floor = floor.floor;
        return new { floors = Told(climb), player = new { player = call.Player.Data.Now } };
    }

    public static JSON_MultiTowerFloorParam? FloorOf(string quest) => Array.Find(World.multitowerFloor ?? [], floor => QuestOf(floor) == quest);

    /// <summary>Ends the call if the quest is a floor that the player hasn't reached.</summary>
    public static void CheckReach(Call call, JSON_QuestParam quest)
    {
        if (FloorOf(quest.iname) is { } floor) Call.Check(floor.floor <= ClimbOf(call, floor.tower_id).Floor + 1, EErrCode.UnSelectable);
    }

    /// <summary>Counts a floor, and sends what it gives by mail. Titles need no letter.</summary>
    public static void Win(Call call, string quest)
    {
        var floor = FloorOf(quest)!;
        var climb = ClimbOf(call, floor.tower_id, isOver: true);
        if (climb.Wins.Length < floor.floor) climb.Wins = [.. climb.Wins, .. new int[floor.floor - climb.Wins.Length]];
        int round = ++climb.Wins[floor.floor - 1];
        if (floor.floor == climb.Floor + 1) climb.Floor = floor.floor;
        climb.Best = Math.Max(climb.Best, climb.Floor);
        var set = new MultiTowerRewardParam();
        set.Deserialize(World.multitowerRewards.First(set => set.iname == floor.reward_id));
        var prizes = set.GetReward(round).ToLookup(static thing => thing.type == MultiTowerRewardItem.RewardType.Award);
        foreach (var title in prizes[true]) call.Player.Titles.Add(new(title.itemname));
        call.Post("CREW_TOWER", dated: false, [.. prizes[false].Select(static thing =>
            Store.GiftOf(thing.itemname, thing.num, thing.type == MultiTowerRewardItem.RewardType.Gold, thing.type == MultiTowerRewardItem.RewardType.Coin))]);
    }

    /// <summary>A seasoned player climbed half the tower last month.</summary>
    [When(Moment.Seasoned)]
    public static void RememberClimb(Call call)
    {
        foreach (var tower in (World.multitowerFloor ?? []).GroupBy(static floor => floor.tower_id))
            call.Player.CrewClimbs.Add(new Climb { Tower = tower.Key, Best = tower.Count() / 2 });
    }

    /// <param name="isOver">A battle has just ended. It counts for the month in which it began.</param>
    private static Climb ClimbOf(Call call, string tower, bool isOver = false)
    {
        Call.Check(FloorsOf(tower).Any(), EErrCode.OutOfDateQuest);
        var climb = call.Player.CrewClimbs.Change(tower) ?? call.Player.CrewClimbs.Add(new Climb { Tower = tower });
        int month = call.Date.Year * 12 + call.Date.Month;
        bool isFighting = isOver || QuestParam.ToQuestType(call.Player.Data.Now.btltype) == QuestTypes.MultiTower;
        if (climb.Month != month && !isFighting && !IsOnTheStairs(call)) (climb.Month, climb.Floor, climb.Wins) = (month, 0, []);
        return climb;
    }

    /// <summary>Whoever is in a room when a month ends may go on from there until they leave it.</summary>
    private static bool IsOnTheStairs(Call call)
    {
        lock (call.Rooms.Gate) return call.Rooms.Opened.Any(room => room.Kind == PhotonRoomData.RoomType.Tower && room.MemberOf(call.Who.Player) is not null);
    }

    private static IEnumerable<JSON_MultiTowerFloorParam> FloorsOf(string tower) => (World.multitowerFloor ?? []).Where(floor => floor.tower_id == tower);

    private static string QuestOf(JSON_MultiTowerFloorParam floor) => $"{floor.tower_id}_{floor.floor}";

    private static ReqMultiTwStatus.FloorParam[] Told(Climb climb) =>
        [.. Enumerable.Range(0, climb.Floor).Select(i => new ReqMultiTwStatus.FloorParam { floor = i + 1, clear_count = climb.Wins.ElementAtOrDefault(i) })];

    /// <param name="own">The last floor that the asking player has won.</param>
    private static MultiPlayAPIRoom Described(Call call, Room room, int own)
    {
        (room.Terms.quest.iname, room.Terms.floor) = (room.Quest, FloorOf(room.Quest)!.floor);
        var told = RecordText.Read<MultiPlayAPIRoom>(RecordText.Write(Coop.Show(call, room)));
        told.is_clear = room.Terms.floor <= own ? 1 : 0;
        return told;
    }
}
