using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Battles of quests. A player has one at a time, and it is paid for when it is won.</summary>
internal static partial class Battles
{
    private const int DropPercent = 45, Wrapped = 3;

    [Answers("btl/com")]
    public static object Progress(Call call)
    {
        TellSchedule(call);
        call.SendsAll = true;
        return new FlowNode_ReqBtlCom.JSON_ReqBtlComResponse
        {
            advance_stars = AdvanceClaims(call), genesis_stars = GenesisClaims(call), towers = Towers.Doors(call), combat_powers = CombatPower.Opened(call),
        };
    }

    [Answers("btl/com/req")]
    public static object Start(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("iname")), EErrCode.UnSelectable);
        CheckMayPlay(call, quest);
        Call.Check(quest.multi == 0 && !HasOwnWay(quest), EErrCode.UnSelectable);
        string party = PartyData.GetStringFromPartyType((PlayerPartyTypes)call.Number("partyid"));
        var crew = call.Player.Parties.Find(party)?.units ?? [];
        crew = Array.ConvertAll(crew, id => call.Player.Units.Find(id) is null ? 0 : id);
        Call.Check(Array.Exists(crew, static id => id != 0) || quest.units is { Length: > 0 }, EErrCode.IllegalParam);
        Call.Check(AreFromThere(call, quest, crew) && IsCast(call, quest, crew), EErrCode.UnSelectable);
        var battle = Begin(call, quest, crew);
        battle.btlinfo!.quest_ranking = QuestRankings.Enter(call, quest, call.Read<StartRequest>().btlparam?.quest_ranking);
        return battle;
    }

    /// <summary>Opens a battle that the caller has been found fit for.</summary>
    public static Json_Battle Begin(Call call, JSON_QuestParam quest, long[] crew)
    {
        var battle = call.Player.Battle.Change();
        (battle.btlid, battle.forced_deck) = (call.Player.NextId(), null);
        var campaigns = Campaigns.Of(call, quest);
        battle.btlinfo = new Json_BtlInfo
        {
            qid = quest.iname,
            units = Array.ConvertAll(crew, static id => new Json_BtlUnit { iid = (int)id }),
            help = Supports.Lend(call, call.Read<StartRequest>().btlparam?.help),
            drops = DrawDrops(call, quest, campaigns),
            seed = DrawSeed(call),
            sins = Artifacts.Inspirable(call, crew),
            key = RandomNumberGenerator.GetHexString(16, true),
            start_at = call.Now,
            expansions = [.. call.Player.Expansions.All.Where(owned => call.Now < owned.expired_at).Select(static owned => owned.iname)],
            campaigns = campaigns.Names(),
            auto_repeat_check = call.Has("auto_repeat_check") ? 1 : 0,
        };
        bool isStory = quest.map is not [{ set.Length: > 0 }, ..]; // whoever is stopped amid a mere story reads it again, and needs no question about a battle
        Open(call, isStory ? 0 : battle.btlid, (QuestTypes)quest.type);
        return battle;
    }

    [Answers("btl/com/resume")]
    public static object Resume(Call call) => Current(call, EErrCode.NoBtlInfo);

    /// <summary>The same for a battle that may count no more. Then the game says that it can't go on, and gives it up.</summary>
    public static object Resume(Call call, bool counts)
    {
        var battle = Current(call, EErrCode.NoBtlInfo);
        return counts ? battle : new Json_Battle { btlid = battle.btlid, is_rehash = 1 };
    }

    /// <summary>Everybody stands up again, for coins.</summary>
    [Answers("btl/com/cont")]
    public static object Continue(Call call)
    {
        var battle = Current(call, EErrCode.CantContinue);
        Call.Check(Tables.World.Find<JSON_QuestParam>(battle.btlinfo!.qid) is { notcon: 0 }, EErrCode.CantContinue);
        call.SpendCoin(Tables.World.Master.Fix[0].continue_cost, EErrCode.ContinueCostShort);
        call.Player.Own.Change().Continued = battle.btlid;
        return new Json_Battle { btlid = battle.btlid, btlinfo = new Json_BtlInfo { qid = battle.btlinfo.qid, seed = DrawSeed(call) } };
    }

    [Answers("btl/com/end")]
    public static object EndAlone(Call call)
    {
        var quest = Tables.World.Find<JSON_QuestParam>(Current(call, EErrCode.QuestEnd).btlinfo!.qid);
        Call.Check(quest is null || !HasOwnWay(quest) || call.Read<EndRequest>().btlendparam.result != "win", EErrCode.QuestEnd);
        return End(call);
    }

    private static object End(Call call)
    {
        var info = Current(call, EErrCode.QuestEnd).btlinfo!;
        var told = call.Read<EndRequest>().btlendparam;
        var answer = new Json_BtlComEnd();
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(info.qid), EErrCode.QuestEnd);
        UseUp(call, told.inputs);
        if (told.result == "win") answer.point_quest = Score(call, quest, info, call.Read<EndRequest>().point_quest_param)!;
        if (told.result == "win") Win(call, quest, info, told, answer);
        else if (told.result != "cancel") ProgressIn(call, quest).t = Math.Max(ProgressIn(call, quest).t, (int)QuestStates.Challenged);
        if (told.result == "win")
        {
            var won = call.Player.Won.Change();
            (won.btlid, won.btlinfo) = (call.Player.Battle.Now.btlid, info);
            answer.quest_ranking = QuestRankings.Count(call, info, told.score)!;
        }
        Close(call);
        return answer;
    }

    private static void SpendEnergy(Call call, JSON_QuestParam quest, int amount, EErrCode tooLittle)
    {
        call.SpendEnergy(amount, tooLittle);
        Missions.CountEnergy(call, quest, amount);
    }

    public static void Close(Call call)
    {
        var battle = call.Player.Battle.Change();
        (battle.btlid, battle.btlinfo, battle.forced_deck) = (0, null, null);
        Open(call, 0, QuestTypes.Story);
    }

    /// <summary>What may be played so often a day may be played again.</summary>
    [When(Moment.Midnight)]
    public static void RenewTries(Call call)
    {
        foreach (var quest in call.Player.Quests.All.Where(static quest => quest.d is { num: > 0 } or { reset: > 0 }).ToArray())
            call.Player.Quests.Change(quest.i)!.d = new JSON_QuestCount();
    }

    /// <summary>Such battles are begun and paid by their own features, which ask for other things. Here they can only be given up.</summary>
    private static bool HasOwnWay(JSON_QuestParam quest) => (QuestTypes)quest.type is QuestTypes.Multi or QuestTypes.MultiGps or QuestTypes.MultiTower or QuestTypes.Ordeal
        or QuestTypes.Tower or QuestTypes.Arena or QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.RankMatch
        or QuestTypes.GenesisBoss or QuestTypes.AdvanceBoss or QuestTypes.Raid or QuestTypes.GuildRaid or QuestTypes.GvG or QuestTypes.WorldRaid;

    private static void CheckMayPlay(Call call, JSON_QuestParam quest, bool ownWay = false)
    {
        Call.Check(ownWay || !IsBoss(quest) && quest.type != (int)QuestTypes.Ordeal, EErrCode.UnSelectable);
        Call.Check((quest.cond_quests ?? []).All(before => call.Player.Quests.Find(before) is { t: (int)QuestStates.Cleared }), EErrCode.UnSelectable);
        CheckIsOpen(call, quest);
        Call.Check(call.Energy().pt >= Campaigns.Of(call, quest).Energy(quest), EErrCode.UnSelectable);
    }

    /// <summary>Some quests only let in people of one land.</summary>
    private static bool AreFromThere(Call call, JSON_QuestParam quest, long[] crew) =>
        Tables.World.Find<JSON_QuestCondParam>(quest.rdy_cnd) is not { birth: { Length: > 0 } lands } ||
        crew.Select(id => call.Player.Units.Find(id)).All(unit => unit is null || lands.Contains(Tables.World.Find<JSON_UnitParam>(unit.iname)?.birth));

    /// <summary>Some quests keep places for somebody, or closed.</summary>
    private static bool IsCast(Call call, JSON_QuestParam quest, long[] crew)
    {
        if (Tables.World.Find<JSON_QuestPartyParam>(quest.party_id) is not { } row) return true;
        var cast = new QuestPartyParam();
        cast.Deserialize(row);
        var places = cast.GetMainSubSlots().ToLookup(static place => place.Type, static place => place.Unit);
        string[] who = [.. crew.Select(id => call.Player.Units.Find(id)?.iname).OfType<string>()];
        return places[PartySlotType.Forced].All(who.Contains) && who.Length <= places[PartySlotType.Forced].Concat(places[PartySlotType.Free]).Count();
    }

    private static Json_Battle Current(Call call, EErrCode otherwise)
    {
        var battle = call.Player.Battle.Now;
        Call.Check(battle.btlinfo is not null && battle.btlid == call.Number("btlid"), otherwise);
        return battle;
    }

    /// <summary>The next sign-in asks whether to go on with the open battle.</summary>
    private static void Open(Call call, long id, QuestTypes type)
    {
        var player = call.Player.Data.Change();
        (player.btlid, player.btltype) = (id, id == 0 ? "" : QuestParam.NameOf(type));
    }

    private static IEnumerable<JSON_MapEnemyUnit> Foes(JSON_QuestParam quest) => (quest.map ?? []).SelectMany(static map => Tables.World.Foes(map.set));

    /// <summary>What each foe has on it.</summary>
    private static BattleCore.Json_BtlDrop[] DrawDrops(Call call, JSON_QuestParam quest, JSON_QuestCampaignChildParam[] campaigns) => [.. Foes(quest).Select(foe =>
    {
        var drop = DrawDrop(call, foe);
        drop.num = campaigns.Change(drop.num, static one => one.drop_num);
        return drop;
    })];

    private static BattleCore.Json_BtlDrop DrawDrop(Call call, JSON_MapEnemyUnit foe)
    {
        string[] table = Tables.World.DropsOf(foe.drop ?? "", call.Date);
        bool chest = foe.trg is { type: (int)EEventType.Treasure };
        if (table.Length == 0 || !chest && RandomNumberGenerator.GetInt32(100) >= DropPercent) return new BattleCore.Json_BtlDrop();
        string iname = Call.Draw(table, static _ => 1);

        // What is needed by the dozen comes by the handful, and what is rare comes wrapped.
        var item = Tables.World.Find<JSON_ItemParam>(iname);
        bool isPlenty = item is { type: (int)EItemType.UnitPiece or (int)EItemType.ArtifactPiece } or { type: (int)EItemType.Material, sell: > 0 };
        bool isCard = Tables.World.Find<JSON_ConceptCardParam>(iname) is not null;
        return new BattleCore.Json_BtlDrop
        {
            iname = iname, itype = isCard ? "card" : "item", num = isPlenty ? RandomNumberGenerator.GetInt32(3, 6) : 1, secret = isCard || !isPlenty && item is { rare: >= Wrapped } ? 1 : 0,
        };
    }

    public static int DrawSeed(Call call) => call.Options.BattleSeed ?? RandomNumberGenerator.GetInt32(1, int.MaxValue);

    private sealed record StartRequest(Company? btlparam);

    private sealed record Company(Supports.Help? help, Supports.Help?[]? helps, Json_BtlInfoRankingQuest? quest_ranking);

    private sealed class EndRequest
    {
        public required Outcome btlendparam { get; init; }
        public Json_BtlPointResult? point_quest_param { get; init; }
    }

    /// <summary>What the client tells of a battle: a number for each foe or mission, 1 where it was beaten or achieved.</summary>
    private sealed class Outcome
    {
        public string result { get; init; } = "";
        public int[]? beats { get; init; }
        public int[]? missions { get; init; }
        public int time_per_lap { get; init; }
        public Json_BaseEnemy[]? enemies { get; init; }
        public QuestRankings.Score? score { get; init; }
        public UsedItem[]? inputs { get; init; }
    }

    public sealed class UsedItem
    {
        public string use { get; init; } = "";
        public int n { get; init; }
    }
}
