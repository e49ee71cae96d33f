using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Quests in a room. All get the same seed and the same drops, or their battles would differ; each pays and is paid alone.
internal static partial class Battles
{
    [Answers("btl/multi/req"), Answers("btl/multi/tower/req")]
    public static object StartTogether(Call call)
    {
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Find(call.Text("token"));
            Call.Check(room is { Kind: PhotonRoomData.RoomType.Coop or PhotonRoomData.RoomType.Tower, HasStarted: true } && room.Quest == call.Text("iname"), EErrCode.MT_NoRoom);
            var (member, quest) = (Call.Need(room.MemberOf(call.Who.Player), EErrCode.MT_NoRoom), Call.Need(Tables.World.Find<JSON_QuestParam>(room.Quest), EErrCode.UnSelectable));
            CheckMayPlay(call, quest);
            CrewTowers.CheckReach(call, quest);
            // The others may leave between the last look round and this. Then the room opens again.
            Call.Check(room.Taken > 1 || Tables.World.Find<JSON_QuestCondParam>(quest.rdy_cnd) is not { not_solo: 1 }, EErrCode.MT_NoRoom);
            var crew = OwnUnits(call.Player, member.Data, quest.unum);
            int wages = member == room.Host ? PayHelpers(call, room, quest) : 0;

            // Whoever asks a second time begins the room's next battle.
            if (room.Battle is null || room.Fighters.ContainsKey(member.Player) || !room.Fighters.Keys.Any(id => room.MemberOf(id) is not null))
            {
                room.Battle = new Json_BtlInfo { drops = [.. Foes(quest).Select(foe => DrawDrop(call, foe))], seed = DrawSeed(call) };
                room.Fighters.Clear();
            }
            room.Fighters[member.Player] = (member.Number, member.Seat);
            var battle = call.Player.Battle.Change();
            battle.btlid = call.Player.NextId();
            battle.btlinfo = new Json_BtlInfo
            {
                qid = quest.iname, units = crew, drops = room.Battle.drops, seed = room.Battle.seed, roomid = room.Id,
                key = RandomNumberGenerator.GetHexString(16, true), start_at = call.Now, multi_floor = CrewTowers.FloorOf(quest.iname)?.floor ?? 0,
            };
            Open(call, battle.btlid, (QuestTypes)quest.type);
            call.Rooms.Battles[member.Player] = battle.btlid;
            var own = call.Player.Own.Change();
            (own.PaidInRoom, own.PaidToHelpers) = (0, wages);
            return battle;
        }
    }

    [Answers("btl/multi/resume"), Answers("btl/multi/tower/resume")]
    public static object ResumeTogether(Call call) => WayBack<ReqMultiPlayResume.Response>(call);

    /// <summary>Where the battle goes on that the player fell out of, as long as somebody is there.</summary>
    private static T WayBack<T>(Call call) where T : ReqMultiPlayResume.Response, new()
    {
        var info = Current(call, EErrCode.RoomNoRoom).btlinfo!;
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Find(info.roomid);
            Call.Check(room is { HasStarted: true } && room.Battle?.seed == info.seed && room.Fighters.ContainsKey(call.Who.Player), EErrCode.RoomNoRoom);
            var (number, seat) = room.Fighters[call.Who.Player];
            var answer = Coop.Address<T>(room);
            answer.btlinfo = new()
            {
                qid = info.qid, units = info.units, drops = info.drops, seed = info.seed, key = info.key, start_at = info.start_at, roomid = room.Id,
                plid = $"{number}", seat = $"{seat}", multi_floor = info.multi_floor, floor = info.multi_floor,
            };
            return answer;
        }
    }

    [Answers("btl/multi/cont"), Answers("btl/multi/tower/cont")]
    public static object ContinueTogether(Call call)
    {
        var battle = Current(call, EErrCode.CantContinue);
        var quest = Tables.World.Find<JSON_QuestParam>(battle.btlinfo!.qid);
        Call.Check(quest is { notcon: 0, type: (int)QuestTypes.Multi or (int)QuestTypes.MultiGps or (int)QuestTypes.MultiTower }, EErrCode.CantContinue);
        var rules = Tables.World.Master.Fix[0];
        int price = quest.type == (int)QuestTypes.MultiTower ? rules.continue_cost_multitower : rules.continue_cost_multi;
        call.SpendCoin(price, EErrCode.ContinueCostShort);
        call.Player.Own.Change().PaidInRoom += price;
        return new Json_BattleCont { btlid = battle.btlid, btlinfo = new Json_BtlInfo { qid = battle.btlinfo.qid, seed = DrawSeed(call) } };
    }

    /// <summary>The first victories of a day bring crew coins besides; a tower's floors pay by themselves.</summary>
    [Answers("btl/multi/end"), Answers("btl/multi/tower/end")]
    public static object EndTogether(Call call)
    {
        var battle = Current(call, EErrCode.QuestEnd);
        var info = battle.btlinfo!;
        var quest = Tables.World.Find<JSON_QuestParam>(info.qid);
        Call.Check(quest is { type: (int)QuestTypes.Multi or (int)QuestTypes.MultiGps or (int)QuestTypes.MultiTower }, EErrCode.QuestEnd);
        bool isCutShort = IsCutShort(call, battle);
        var answer = (Json_BtlComEnd)End(call);
        var partners = PartnersIn(call, info.roomid);
        var helpers = PlayersOf(call, info.roomid, static room => room.Hired); // a friend's crew can be hired, too
        answer.fuids = [.. partners.Concat(helpers).Select(other => new Json_MultiFuids { fuid = other.Data.Now.fuid, status = call.Player.Ties.Find(other.Id)?.Type ?? "none" })];
        if (call.Read<EndRequest>().btlendparam.result != "win")
        {
            if (isCutShort) PayBack(call);
            return answer;
        }
        answer.first_contact = partners.Count(other => call.Player.Social.Change().FoughtBeside.Add(other.Id));
        if (quest.type == (int)QuestTypes.MultiTower) CrewTowers.Win(call, quest.iname);
        else if (call.Player.Data.Change().cnt_multi++ < Tables.World.Master.Fix[0].multimax) call.Grant(new Json_Gift { multicoin = quest.mcoin });
        Guilds.Count(call, GuildTrophyConditionTypes.playmulti, quest);
        return answer;
    }

    /// <summary>The room has gone before the player could see an end: with the server, or when they closed the game with nobody but helpers beside them.</summary>
    private static bool IsCutShort(Call call, Json_Battle battle)
    {
        lock (call.Rooms.Gate) return IsVoid(call, battle) || call.Rooms.Find(battle.btlinfo!.roomid) is null;
    }

    private static void PayBack(Call call)
    {
        var own = call.Player.Own.Change();
        Json_Gift[] paid = [.. new[] { new Json_Gift { coin = own.PaidInRoom }, new Json_Gift { gold = own.PaidToHelpers } }.Where(static gift => gift.coin + gift.gold > 0)];
        if (paid.Length > 0) call.Post("WENT_ON", dated: false, paid);
        (own.PaidInRoom, own.PaidToHelpers) = (0, 0);
    }

    /// <summary>The others who fought there, as long as the room exists.</summary>
    private static PlayerState[] PartnersIn(Call call, long room) => PlayersOf(call, room, static open => open.Fighters.Keys);

    private static PlayerState[] PlayersOf(Call call, long id, Func<Rooms.Room, IEnumerable<long>> players)
    {
        lock (call.Rooms.Gate)
            return call.Rooms.Find(id) is { } room ? [.. players(room).Where(player => player != call.Who.Player).Select(call.FindPlayer).OfType<PlayerState>()] : [];
    }

    /// <summary>What somebody has shown the room has to be theirs, and no stronger than it is.</summary>
    private static Json_BtlUnit[] OwnUnits(PlayerState owner, PhotonPlayerData? shown, int most)
    {
        var units = Array.ConvertAll(shown?.units ?? [], static entry => entry.unitJson);
        Call.Check(units.Length > 0 && units.Length <= most && units.DistinctBy(static unit => unit?.iid).Count() == units.Length, EErrCode.IllegalParam);
        Call.Check(units.All(unit => unit is not null && owner.Units.Find(unit.iid) is { } own && own.iname == unit.iname && own.exp >= unit.exp &&
            own.rare >= unit.rare && own.plus >= unit.plus), EErrCode.IllegalParam);
        return Array.ConvertAll(units, static unit => new Json_BtlUnit { iid = (int)unit.iid });
    }

    /// <returns>What they cost.</returns>
    private static int PayHelpers(Call call, Rooms.Room room, JSON_QuestParam quest)
    {
        int sum = 0;
        foreach (var seated in room.Data?.supports ?? [])
        {
            var helper = call.FindPlayer(seated.UID);
            Call.Check(helper is not null && room.Hired.Contains(helper.Id), EErrCode.IllegalParam);
            OwnUnits(helper, seated, quest.unum);
            int cost = Coop.CostOf(helper);
            call.SpendGold(cost, EErrCode.UnSelectable);
            sum += cost;
        }
        return sum;
    }
}
