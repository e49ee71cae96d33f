/*
 * Builds the requests of tower play and gives the shape of some of their answers. The short
 * classes only hand a path, the callback and named values to the WebAPI constructor.
 * ReqTowerBtlComEnd instead puts its JSON together piece by piece from the battle, the floor and
 * the climb in GameManager's TowerResuponse, then sets name, body and callback itself. It numbers
 * enemy places as TowerResuponse.CalcEnemyDamage reads them, so both must agree on the order.
 * TowerErrorHandle sorts error answers into refusal, retry and failure.
 */
using static VIDA.JSON_ReqTowerResuponse;
using static VIDA.Network;

namespace VIDA;

public class ReqTower(string? tower, ResponseCallback response) : WebAPI("tower", response, ("qid", tower ?? ""));

public class ReqTowerRecover(string tower, int coin, int round, int floor, ResponseCallback response) : WebAPI("tower/recover", response,
    ("qid", tower), ("coin", coin), ("round", round), ("floor", floor));

public class ReqTowerReset(string? tower, ResponseCallback response) : WebAPI("tower/reset", response, ("qid", tower ?? ""));

public class ReqTowerFloorReset(string? tower, string floor, ResponseCallback response)
    : WebAPI("tower/floor/reset", response, ("tower_iname", tower ?? ""), ("floor_iname", floor))
{
    public class Json_Response
    {
        public Json_Coin? coin;
    }
}

public class ReqTowerFloorMission(string? tower, string floor, ResponseCallback response)
    : WebAPI("tower/floor/mission", response, ("tower_iname", tower ?? ""), ("floor_iname", floor))
{
    public class Json_Response
    {
        public int[]? missions, missions_val;
    }
}

public class ReqTowerRank(string? tower, ResponseCallback response) : WebAPI("tower/ranking", response, ("qid", tower ?? ""))
{
    public class JSON_TowerRankResponse
    {
        /// <summary>
        /// A null list leaves the ranking that TowerResuponse already holds, since its Deserialize
        /// skips it.
        /// </summary>
        public JSON_TowerRankParam[]? speed, technical;
        public Json_RankStatus? rank;
    }

    public class JSON_TowerRankParam
    {
        public string fuid, name, selected_award;
        public int lv, rank, score;
        public Json_Unit? unit;
        public JSON_ViewGuild? guild;
    }
}

public class ReqTowerFloorRanking(string? tower, string? floor, ResponseCallback response)
    : WebAPI("tower/floor/ranking", response, ("tower_iname", tower ?? ""), ("floor_iname", floor ?? ""))
{
    public class Json_Response
    {
        /// <summary>
        /// Unlike in the tower's ranking, a null list here empties what TowerResuponse held:
        /// OnFloorRanking replaces the lists and the score together.
        /// </summary>
        public ReqTowerRank.JSON_TowerRankParam[]? speed, technical;
        public Json_Score? score;
    }

    public class Json_Score
    {
        public int turn_num, died_num, retire_num, recovery_num, reset_num, lose_num, challenge_num;
    }
}

/// <summary>
/// Without support, fuid is still sent, but empty, and Help is given null for both arguments.
/// </summary>
public class ReqBtlTowerComReq(string qid, string fid, ResponseCallback response, SupportData? support = null) : WebAPI("tower/btl/req", response,
    ("qid", qid), ("fid", fid), ("fuid", support?.FUID ?? ""), Ready(ReqBtlComReq.Help(support?.FUID, support)));

public class ReqTowerBtlComResume(long btlid, ResponseCallback response) : WebAPI("tower/btl/resume", response, ("btlid", btlid));

/// <summary>Tells what the tower keeps: the party's wounds and, after a defeat, those of the enemies.</summary>
public class ReqTowerBtlComEnd : WebAPI
{
    /// <summary>Gives up a battle that was left open.</summary>
    public ReqTowerBtlComEnd(long btlid, ResponseCallback response) : this(btlid, null, null, BtlResultTypes.Cancel, response, "", "")
    {
    }

    /// <summary>
    /// With battle null, as when giving up, pdeck and edeck are left out, turn and round are 0 and
    /// the mission lists are empty; a null floor is sent as 0.
    /// </summary>
    public ReqTowerBtlComEnd(long btlid, BattleCore? battle, TowerFloorParam? floor, BtlResultTypes result, ResponseCallback response, string trophyprog, string bingoprog)
    {
        var (climb, record) = (GameManager.Instance.TowerResuponse, battle?.GetQuestRecord());
        List<string> told = [];
        // Only a win passes the floor on, so Wound takes the floor's CalcHelaNum off the damage
        // then and leaves it whole after other results.
        if (battle != null) told.Add(ListOf("pdeck", battle.Player.Where(IsOwn).Select(unit => Wound(unit, result == BtlResultTypes.Win ? floor : null))));
        told.Add(KeyValueToString("status", result == BtlResultTypes.Draw ? "" : ConvBtlResultTypesToStatus(result)));
        told.Add($"\"turn\":{battle?.ActionCountTotal ?? 0},\"round\":{(battle is null ? 0 : climb.round)},\"floor\":{floor?.floor ?? 0}");
        if (result == BtlResultTypes.Lose && battle?.Enemys is { } foes) told.Add(ListOf("edeck", Survivors(foes, climb.edeck)));
        if (GlobalVars.SelectedSupport.Get() is { } help && !string.IsNullOrEmpty(GlobalVars.SelectedFriendID))
            told.Add($"\"help\":{{{KeyValueToString("fuid", GlobalVars.SelectedFriendID)},\"cost\":{help.Cost}}}");
        // Each index is also the bit of its mission: with bonusCount 3 and bonusFlags 5 the list
        // reads 1,0,1. Without a record the range is empty, so the lists below never touch it.
        int[] missions = [.. Enumerable.Range(0, record?.bonusCount ?? 0)];
        told.Add(ListOf("missions", missions.Select(i => record!.bonusFlags >> i & 1)));
        told.Add(ListOf("missions_log", missions.Select(i => record!.allBonusFlags >> i & 1)));
        told.Add(ListOf("missions_val", missions.Select(i => record!.takeoverProgressList?.ElementAtOrDefault(i) ?? 0)));
        told.Add(KeyValueToString("auto_status", AutoStatus(record)));
        string members = Members(("btlid", btlid), Ready($"\"btlendparam\":{{{string.Join(',', told)}}}"), Ready(trophyprog), Ready(bingoprog));
        (name, body, callback) = ("tower/btl/end", GetRequestString(members), response);
    }

    private static string ListOf<T>(string key, IEnumerable<T> values) => $"\"{key}\":[{string.Join(',', values)}]";

    private static bool IsOwn(Unit unit) => unit.Side == EUnitSide.Player && unit.UnitData.UniqueID != 0 && !unit.IsUnitFlag(EUnitFlag.IsHelp);

    private static string Wound(Unit unit, TowerFloorParam? floor)
    {
        // Held at 0 when the floor takes off more than was suffered: damage 300 less 120 gives
        // 180, less 500 gives 0.
        int damage = Math.Max(unit.CalcTowerDamege() - (floor?.CalcHelaNum(unit.MaximumStatus.param.hp) ?? 0), 0);
        bool fell = unit.IsDeadCondition() && !unit.IsUnitFlag(EUnitFlag.UnitChanged);
        return $"{{\"iid\":{unit.UnitData.UniqueID},\"iname\":\"{unit.UnitParam.iname}\",\"damage\":{damage},\"is_died\":{(fell ? 1 : 0)}}}";
    }

    // Those who fell in an earlier try were not in this battle, and keep their places.
    private static IEnumerable<string> Survivors(List<Unit> foes, List<TowerResuponse.EnemyUnit>? before)
    {
        // Break objects that carry a CreateBreakObjId are left out, since they would take a place
        // and push the enemies behind them one entry on.
        var fought = new Queue<Unit>(foes.Where(static foe => !foe.IsBreakObj || string.IsNullOrEmpty(foe.CreateBreakObjId)));
        for (int place = 0, places = before?.Count ?? fought.Count; place < places; place++)
        {
            // The hp test comes first so that a place already at 0 takes nobody from the queue.
            // With earlier hp 40, 0, 25 and A and B fighting, A gets place 0, place 1 is written
            // as 0 and B gets place 2. With no earlier list there are as many places as fighters,
            // so the queue can't run out.
            if (before?[place].hp == 0 || !fought.TryDequeue(out var foe)) yield return Entry(place, before![place].iname, 0, 0);
            else yield return Entry(place, foe.UnitParam.iname, HealthOf(foe), foe.Gems);
        }

        static string Entry(int place, string? iname, int hp, int jewel) => $"{{\"eid\":\"{place}\",\"iname\":\"{iname}\",\"hp\":{hp},\"jewel\":{jewel}}}";

        // A gimmick that is neither disabled nor a break object counts as 1 whatever its health,
        // because CalcEnemyDamage removes gimmicks told with hp 0.
        static int HealthOf(Unit foe) => foe.IsGimmick && !foe.IsDisableGimmick() && !foe.IsBreakObj ? 1 : foe.IsDead ? 0 : foe.CurrentStatus.param.hp;
    }
}

public class Json_TowerBtlResult : Json_PlayerDataAll
{
    public Json_TowerPlayerUnit[]? pdeck;

    /// <summary>As the how-manieth player; 0 for who has been there before.</summary>
    public int arrived_num;

    /// <summary>A <see cref="TOWER_CLEAR_FLAG"/>: whether the top is reached, and whether the climb is scored.</summary>
    public int clear;
    public Json_RankStatus? ranking;
    public Json_Artifact[]? artis;
}

public static class TowerErrorHandle
{
    /// <summary>True if the answer was an error, which has then been dealt with.</summary>
    public static bool Error(FlowNode_Network node) => Error(node.Refuse, node.OnRetry, node.OnFailed);

    /// <summary>The same where no node has asked.</summary>
    /// <param name="refuse">Tells the player why, and leads on.</param>
    public static bool Error(Action refuse) => Error(refuse, FlowNode_Network.Retry, FlowNode_Network.Failed);

    private static bool Error(Action refuse, Action retry, Action fail)
    {
        if (!IsError) return false;
        // Codes not named here end in fail, so a new one that the player should have explained
        // must join the refuse group.
        Action handle = ErrCode switch
        {
            EErrCode.ConditionsErr or EErrCode.NotRecovery_permit or EErrCode.NotExist_floor or EErrCode.NoMatch_mid or EErrCode.IncorrectCoin
                or EErrCode.AlreadyClear or EErrCode.ArtifactBoxLimit => refuse,
            EErrCode.FaildRegistration => retry,
            _ => fail,
        };
        handle();
        return true;
    }
}
