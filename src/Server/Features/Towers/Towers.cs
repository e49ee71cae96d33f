/*
 * Takes a player's crew up a tower and keeps a Climb for each tower between calls. A climb's
 * Floors is both the count of floors won and the index of the next one, and Current, Fit and
 * IsAtTop rest on that. Start checks the crew and opens a battle, Resume describes it again, and
 * End books wounds, counts and the outcome before closing it. Heal and RestoreFloor work only
 * while no tower battle is open, and BeginAnew only at the top. The handlers reach their climb
 * through ClimbOf, which also refuses locked towers.
 */
using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.FlowNode_TowerStartQuest;
using static VIDA.JSON_ReqTowerResuponse;
using static VIDA.Network;
using Climb = Server.Players.PlayerState.Climb;

namespace Server.Features;

/// <summary>Floor after floor with one crew, whose wounds last. So do those of enemies who have won.</summary>
internal static partial class Towers
{
    /// <summary>
    /// Enter announces this price and BeginAnew takes it, so both have to read the same value.
    /// </summary>
    private const short ResetCost = 100;

    private static Json_QuestList World => Tables.World.Quests;

    /// <summary>Which towers are open to the player.</summary>
    public static Json_TowerProg[] Doors(Call call) => Array.ConvertAll(World.towers, tower => new Json_TowerProg { iname = tower.iname, is_open = MayEnter(call, tower) ? 1 : 0 });

    [Answers("tower")]
    public static object Enter(Call call)
    {
        var climb = ClimbOf(call, call.Text("qid"));
        return new JSON_ReqTowerResuponse
        {
            stats = climb.Floors == 0 ? null : new() { fname = FloorsOf(climb)[climb.Floors - 1].iname, state = "win" }, pdeck = climb.Wounds, edeck = climb.Foes, lot_enemies = climb.Drawn,
            rtime = climb.FreeAt, round = climb.Round, reset_cost = ResetCost, is_reset = (byte)(IsAtTop(climb) ? 1 : 0), rank = Standing(call, climb),
        };
    }

    [Answers("tower/recover")]
    public static object Heal(Call call)
    {
        var climb = BetweenBattles(call, call.Text("qid"));
        var tower = TowerOf(climb.Tower);
        Call.Check(tower.can_unit_recover == 1 && climb.Wounds.Length > 0, EErrCode.NotRecovery_permit);
        // The price is worked out here from the waiting time left. The coins named in the request
        // are only a ceiling, and what is spent is the price.
        int price = TowerResuponse.RecoverCost(TimeSpan.FromSeconds(climb.FreeAt - call.Now), tower.unit_recover_minute, tower.unit_recover_coin);
        Call.Check(call.Number("coin") >= price, EErrCode.IncorrectCoin);
        call.SpendCoin(price, EErrCode.IncorrectCoin);
        (climb.Wounds, climb.FreeAt) = ([], 0);
        // At the top there is no floor to book this on, and Current would refuse the call, so only
        // the whole climb counts it.
        if (!IsAtTop(climb)) CountsOn(climb, Current(climb)).recovery_num++;
        return new FlowNode_ReqTowerRecover.JSON_ReqTowerRecoverResponse { pdeck = [], rtime = (int)climb.FreeAt, rcv_num = ++climb.Counts.recovery_num };
    }

    [Answers("tower/floor/reset")]
    public static object RestoreFloor(Call call)
    {
        var climb = BetweenBattles(call, call.Text("tower_iname"));
        // There must be something to undo: enemies left over from a defeat, or progress with a
        // task.
        Call.Check((climb.Foes is not null || Array.Exists(climb.TaskCounts, static count => count > 0)) && Current(climb).iname == call.Text("floor_iname"), EErrCode.NotExist_floor);
        call.SpendCoin(TowerOf(climb.Tower).floor_reset_coin, EErrCode.IncorrectCoin);
        (climb.Foes, climb.Drawn, climb.TaskCounts) = (null, null, []);
        climb.Counts.reset_num++;
        CountsOn(climb, Current(climb)).reset_num++;
        return new ReqTowerFloorReset.Json_Response { coin = call.Player.Data.Now.coin };
    }

    /// <summary>How far the player is with the tasks of a floor.</summary>
    [Answers("tower/floor/mission")]
    public static object Tasks(Call call)
    {
        var climb = ClimbOf(call, call.Text("tower_iname"));
        bool isCurrent = !IsAtTop(climb) && Current(climb).iname == call.Text("floor_iname");
        // Any floor but the one to be won gets an empty answer.
        return isCurrent ? new ReqTowerFloorMission.Json_Response { missions = Fit(climb, climb.Tasks), missions_val = Fit(climb, climb.TaskCounts) } : new();
    }

    [Answers("tower/reset")]
    public static object BeginAnew(Call call)
    {
        var climb = ClimbOf(call, call.Text("qid"));
        Call.Check(IsAtTop(climb), EErrCode.ConditionsErr);
        call.SpendCoin(ResetCost, EErrCode.IncorrectCoin);
        climb.Floors = 0;
        // Stops at 255 instead of wrapping to 0, which would pass for a first climb. A new round
        // also makes CountsOn start a floor's counts afresh.
        climb.Round = byte.CreateSaturating(climb.Round + 1);
        climb.Wounds = [];
        climb.FreeAt = 0;
        climb.Tasks = [];
        climb.TaskCounts = [];
        var counts = climb.Counts;
        // Only the running counts go back to zero. The best scores stay, since Standing ranks by
        // them and Arrive compares the next climb with them.
        counts.turn_num = counts.died_num = counts.retire_num = counts.recovery_num = counts.challenge_num = counts.lose_num = counts.reset_num = 0;
        return new FlowNode_ReqTowerReset.Json_ReqTowerReset { rtime = climb.FreeAt, round = climb.Round, rank = Standing(call, climb), coin = call.Player.Data.Now.coin };
    }

    [Answers("tower/btl/req")]
    public static object Start(Call call)
    {
        call.CheckOpen(BlockedFeatures.TOWER);
        var climb = ClimbOf(call, call.Text("qid"));
        var floor = Current(climb);
        Call.Check(floor.iname == call.Text("fid"), EErrCode.NotExist_floor);
        // The crew comes from the saved tower party, not from the request. A place without a unit
        // becomes null and is sent on as iid 0.
        var crew = Array.ConvertAll(call.Player.Parties.Find(PartyData.GetStringFromPartyType(PlayerPartyTypes.Tower))?.units ?? [], id => call.Player.Units.Find(id));
        // The first place must be filled and the others may be empty. Whoever is there has to meet
        // the floor's conditions and not have fallen earlier in this climb.
        Call.Check(crew is [not null, ..] && crew.OfType<Json_Unit>().All(unit => IsLetIn(floor, unit) && !HasFallen(climb, unit.iname)), EErrCode.ConditionsErr);
        var help = floor.can_help == 1 ? Supports.Lend(call, call.Read<StartRequest>().help) : null;
        climb.Counts.challenge_num++;
        CountsOn(climb, floor).challenge_num++;
        // Enemies once drawn stay for later attempts, so that the wounds kept in Foes still belong
        // to them. Only a win or RestoreFloor makes room for a new draw.
        climb.Drawn ??= Draw(floor);
        Open(call, call.Player.NextId(), new Json_BtlInfo
        {
            qid = floor.iname, units = Array.ConvertAll(crew, static unit => new Json_BtlUnit { iid = (int)(unit?.iid ?? 0) }),
            help = help, seed = Battles.DrawSeed(call), key = RandomNumberGenerator.GetHexString(16, true), start_at = call.Now,
        });
        return Describe(call, climb, new Json_TowerStartQuest());
    }

    [Answers("tower/btl/resume")]
    public static object Resume(Call call)
    {
        var climb = Fighting(call, EErrCode.NotExist_tower);
        return Describe(call, climb, new Json_TowerResume { pdeck = climb.Wounds, edeck = climb.Foes, round = climb.Round });
    }

    [Answers("tower/btl/end")]
    public static object End(Call call)
    {
        var climb = Fighting(call, EErrCode.AlreadyBtlend);
        // The number of fallen is noted before TakeWounds raises it, so that the difference can be
        // booked on the floor: 3 before and 5 after makes 2.
        var (told, answer, counts, fallen) = (call.Read<EndRequest>().btlendparam, new Json_TowerBtlResult(), CountsOn(climb, Current(climb)), climb.Counts.died_num);
        TakeWounds(call, climb, told.pdeck ?? []);
        // A negative number of turns counts as 0, and one above 32767 as 32767.
        int turns = Math.Clamp(told.turn, 0, short.MaxValue);
        climb.Counts.turn_num += turns;
        (counts.turn_num, counts.died_num) = (counts.turn_num + turns, counts.died_num + climb.Counts.died_num - fallen);
        if (told.missions_val is { Length: > 0 } progress) climb.TaskCounts = Fit(climb, progress);
        switch (told.status)
        {
            case "win":
                (climb.Foes, climb.Drawn) = (null, null);
                // A task once done stays done over several wins: [1, 0] kept and [0, 1] told make
                // [1, 1]. A floor without tasks gives an empty list and is passed at once.
                climb.Tasks = [.. Fit(climb, climb.Tasks).Zip(Fit(climb, told.missions ?? []), Math.Max)];
                if (Array.Exists(climb.Tasks, static done => done == 0)) break; // the floor has to be won once more
                // Paid before Floors goes up, because Current would then already be the next
                // floor, or none at all.
                Pay(call, Current(climb), climb.Round);
                (climb.Floors, climb.Tasks, climb.TaskCounts) = (climb.Floors + 1, [], []);
                // Arrive scores the climb from its running counts, which by now include this
                // battle.
                if (IsAtTop(climb)) Arrive(call, climb, answer);
                break;
            case "lose":
                climb.Counts.lose_num++;
                counts.lose_num++;
                // Keeps the enemies as the battle left them, numbered by their place and no more
                // of them than the floor's maps hold. With 4 on the maps and 5 told, places 0 to 3
                // remain.
                climb.Foes = told.edeck?.Take(Current(climb).map.Sum(static map => Tables.World.Foes(map.set).Length)).Select(static (foe, place) => new Json_TowerEnemyUnit { eid = place, hp = Math.Max(foe.hp, 0), jewel = foe.jewel }).ToArray();
                break;
            // Any status other than a win or a defeat counts as giving up. The crew's wounds are
            // already booked, while the enemies stay as they were before the battle.
            default:
                climb.Counts.retire_num++;
                counts.retire_num++;
                break;
        }
        // Closed only now, since TakeWounds still needs the crew of the open battle.
        Open(call, 0, null);
        (answer.pdeck, answer.ranking) = (climb.Wounds, Standing(call, climb));
        return answer;
    }

    private static JSON_TowerParam TowerOf(string iname) => Call.Need(Array.Find(World.towers, tower => tower.iname == iname), EErrCode.NotExist_tower);

    /// <summary>
    /// Keeps the order of the table, which therefore has to list a tower's floors from the bottom
    /// up: with Floors at 3, index 3 is the fourth floor.
    /// </summary>
    private static JSON_TowerFloorParam[] FloorsOf(Climb climb) => Array.FindAll(World.towerFloors, floor => floor.tower_id == climb.Tower);

    /// <summary>The highest floor that a player ever won in a tower for one crew; 0 for none.</summary>
    public static int HighestOf(PlayerState player) => player.Climbs.All.Select(static climb => climb.Round > 0 ? FloorsOf(climb).Length : climb.Floors).DefaultIfEmpty().Max();

    private static bool IsAtTop(Climb climb) => climb.Floors >= FloorsOf(climb).Length;

    /// <summary>
    /// Past the last floor there is no element, so callers that may be at the top ask IsAtTop first
    /// or let the call end with AlreadyClear.
    /// </summary>
    private static JSON_TowerFloorParam Current(Climb climb) => Call.Need(FloorsOf(climb).ElementAtOrDefault(climb.Floors), EErrCode.AlreadyClear);

    /// <summary>A number for each task of the floor to be won.</summary>
    private static int[] Fit(Climb climb, int[] told)
    {
        int tasks = Array.Find(World.towerObjectives ?? [], set => set.iname == Current(climb).mission)?.objective.Length ?? 0;
        // Short lists are filled up with 0, long ones cut and negative numbers raised to 0. For
        // three tasks [2, -1] becomes [2, 0, 0].
        return [.. Enumerable.Range(0, tasks).Select(i => Math.Max(told.ElementAtOrDefault(i), 0))];
    }

    /// <summary>Somebody for each place that the floor's map leaves open.</summary>
    private static RandDeckResult[] Draw(JSON_TowerFloorParam floor)
    {
        var map = floor.map[0].set;
        var (foes, lots) = (Tables.World.Foes(map), Tables.World.Lots(map));
        // set_id is the place among the map's enemies and id the index of the lot, drawn by
        // weight. Each place draws from all lots, so one lot may come up more than once.
        return [.. Enumerable.Range(0, foes.Length).Where(place => foes[place].IsRandSymbol)
            .Select(place => new RandDeckResult { set_id = place, id = Call.Draw([.. Enumerable.Range(0, lots.Length)], id => lots[id].weight) })];
    }

    private static bool IsLetIn(JSON_TowerFloorParam floor, Json_Unit unit)
    {
        // A floor without conditions lets everybody in.
        if (Tables.World.Find<JSON_QuestCondParam>(floor.rdy_cnd) is not { } limits) return true;
        int[] elements = [limits.el_none, limits.el_fire, limits.el_watr, limits.el_wind, limits.el_thdr, limits.el_lit, limits.el_drk];
        // If no element is marked, all may enter. Otherwise the unit's elem is the index into the
        // list above, whose order must match that numbering: with only el_fire marked, elem has to
        // be 1.
        return unit.lv >= limits.ulvmin && (Array.TrueForAll(elements, static element => element == 0) || elements[Tables.World.Find<JSON_UnitParam>(unit.iname)!.elem] != 0);
    }

    private static bool HasFallen(Climb climb, string unit) => Array.Exists(climb.Wounds, wound => wound.uname == unit && wound.is_died == 1);

    /// <summary>
    /// The quest that unlocks a tower is itself a floor of some tower, and it must be in the table,
    /// as First throws without a match.
    /// </summary>
    private static bool MayEnter(Call call, JSON_TowerParam tower) =>
        call.Player.Data.Now.lv >= tower.unlock_level && (string.IsNullOrEmpty(tower.unlock_quest) || HasWon(call, World.towerFloors.First(floor => floor.iname == tower.unlock_quest)));

    /// <summary>
    /// A round above 0 means the top was reached before, so all floors count as won although Floors
    /// began again at 0.
    /// </summary>
    private static bool HasWon(Call call, JSON_TowerFloorParam floor) => call.Player.Climbs.Find(floor.tower_id) is { } climb && (climb.Round > 0 || climb.Floors >= floor.floor);

    /// <summary>
    /// A first visit creates the climb, even if the player only looks. It is handed out through
    /// Change because callers write to it.
    /// </summary>
    private static Climb ClimbOf(Call call, string tower)
    {
        Call.Check(MayEnter(call, TowerOf(tower)), EErrCode.TowerLocked);
        if (call.Player.Climbs.Find(tower) is null) call.Player.Climbs.Add(new Climb { Tower = tower });
        return call.Player.Climbs.Change(tower)!;
    }

    /// <summary>
    /// Healing or restoring a floor during a battle would be mixed up with the wounds and enemies
    /// that End books afterwards.
    /// </summary>
    private static Climb BetweenBattles(Call call, string tower)
    {
        Call.Check(QuestParam.ToQuestType(call.Player.Data.Now.btltype) != QuestTypes.Tower, EErrCode.ConditionsErr);
        return ClimbOf(call, tower);
    }

    /// <summary>
    /// The request must name the open battle. Once End has closed it, the same id no longer
    /// matches; an id of 0 would match, but then there is no floor to find and the call is refused
    /// all the same.
    /// </summary>
    private static Climb Fighting(Call call, EErrCode otherwise)
    {
        var battle = call.Player.Battle.Now;
        Call.Check(battle.btlid == call.Number("btlid"), otherwise);
        return ClimbOf(call, Call.Need(Array.Find(World.towerFloors, floor => floor.iname == battle.btlinfo?.qid), otherwise).tower_id);
    }

    /// <summary>
    /// The battle's id is kept in two places that have to agree, and BetweenBattles goes by the
    /// btltype set here. An id of 0 with no info closes the battle.
    /// </summary>
    private static void Open(Call call, long id, Json_BtlInfo? info)
    {
        var (battle, player) = (call.Player.Battle.Change(), call.Player.Data.Change());
        battle.btlid = id;
        battle.btlinfo = info;
        player.btlid = id;
        player.btltype = id == 0 ? "" : QuestParam.NameOf(QuestTypes.Tower);
    }

    /// <summary>
    /// Reads the battle from the player's state, so Start has to open it first. Resume thus hands
    /// out the same seed, key and enemies again.
    /// </summary>
    private static Json_TowerStartQuest Describe(Call call, Climb climb, Json_TowerStartQuest battle)
    {
        var info = call.Player.Battle.Now.btlinfo!;
        (battle.btlid, battle.missions, battle.missions_val) = (call.Player.Battle.Now.btlid, Fit(climb, climb.Tasks), Fit(climb, climb.TaskCounts));
        battle.btlinfo = new()
        {
            tower_iname = climb.Tower, floor_iname = info.qid, units = info.units, help = info.help, seed = info.seed, key = info.key, start_at = info.start_at,
            drops = [], lot_enemies = climb.Drawn,
        };
        return battle;
    }

    // Only those who fought can be hurt, or have got better.
    private static void TakeWounds(Call call, Climb climb, Wound[] told)
    {
        var wounds = climb.Wounds.ToDictionary(static wound => wound.uname);
        // The wait starts when an unhurt crew fights and isn't prolonged by later battles. With 30
        // minutes it ends 1800 seconds from now.
        if (wounds.Count == 0) climb.FreeAt = call.Now + TowerOf(climb.Tower).unit_recover_minute * 60;
        foreach (var member in call.Player.Battle.Now.btlinfo!.units ?? [])
        {
            // Empty places and units that the request doesn't mention keep the wounds they had.
            if (call.Player.Units.Find((long)member.iid) is not { } unit || Array.Find(told, wound => wound.iid == unit.iid) is not { } wound) continue;
            // The damage told replaces the earlier one and isn't added to it.
            wounds[unit.iname] = new() { uname = unit.iname, damage = Math.Max(wound.damage, 0), is_died = wound.is_died == 1 ? 1 : 0 };
            climb.Counts.died_num += wounds[unit.iname].is_died;
        }
        // Those without damage are dropped, so an empty list means an unhurt crew. Heal and the
        // start of the wait rely on that.
        climb.Wounds = [.. wounds.Values.Where(static wound => wound.damage + wound.is_died > 0)];
    }

    private static void Pay(Call call, JSON_TowerFloorParam floor, int round)
    {
        var later = Array.Find(World.towerRoundRewards, set => set.iname == floor.reward_id)?.rewards.Where(reward => reward.round_num <= round);
        // The first climb has rewards of its own. Later ones get the set with the highest
        // round_num not above the round: with sets for 1 and 3, round 2 gets the first and round 5
        // the second. Without a match nothing is paid.
        IEnumerable<JSON_TowerRewardItem>? rewards = round == 0
            ? Array.Find(World.towerRewards, set => set.iname == floor.reward_id)?.rewards
            : later?.GroupBy(static reward => reward.round_num).MaxBy(static set => set.Key);
        foreach (var reward in rewards ?? [])
        {
            switch ((TowerRewardItem.RewardType)reward.type)
            {
                case TowerRewardItem.RewardType.Gold: call.Grant(new Json_Gift { gold = reward.num }); break;
                case TowerRewardItem.RewardType.Coin: call.Grant(new Json_Gift { coin = reward.num }); break;
                case TowerRewardItem.RewardType.ArenaCoin: call.Grant(new Json_Gift { arenacoin = reward.num }); break;
                case TowerRewardItem.RewardType.MultiCoin: call.Grant(new Json_Gift { multicoin = reward.num }); break;
                case TowerRewardItem.RewardType.KakeraCoin: call.Grant(new Json_Gift { kakeracoin = reward.num }); break;
                case TowerRewardItem.RewardType.Artifact: call.Grant(RewardType.Artifact, reward.iname, reward.num); break;
                // Every other type is granted as an item by its iname.
                default: call.GrantItem(reward.iname, reward.num); break;
            }
        }
    }

    private sealed record StartRequest(Supports.Help? help = null);

    private sealed record EndRequest(Outcome btlendparam);

    /// <summary>
    /// Only status and turn are always expected. End takes a missing pdeck or missions as empty,
    /// and without missions_val the earlier progress stays.
    /// </summary>
    private sealed record Outcome(string status, int turn, Wound[]? pdeck = null, Foe[]? edeck = null, int[]? missions = null, int[]? missions_val = null);

    private sealed record Wound(long iid, int damage, int is_died);

    private sealed record Foe(int hp, int jewel);
}
