/*
 * Builds the web requests of the arena, called "colo" in the paths. Each class only picks a path
 * and its parameters; the ArenaRequest constructor turns them into name, body and callback, which
 * WebAPI carries to the server.
 */
using static VIDA.Network;

namespace VIDA;

public enum ColoResetTypes
{
    cooldown = 0,

    /// <summary>The day's challenges.</summary>
    colocost = 1,
}

public abstract class ArenaRequest : WebAPI
{
    /// <summary>
    /// Parameters are JSON members already written and joined by commas, without outer braces; null
    /// means that the request has none of its own.
    /// </summary>
    protected ArenaRequest(string path, ResponseCallback response, string? parameters = null) =>
        (name, body, callback) = (path, GetRequestString(parameters), response);
}

public class ReqBtlColo(ResponseCallback response) : ArenaRequest("btl/colo", response);

public class ReqBtlColoEnemies(ResponseCallback response) : ArenaRequest("btl/colo/enemy", response);

/// <summary>
/// The enum member's name becomes the end of the path, as in "btl/colo/reset/cooldown", so renaming
/// a member changes the address asked.
/// </summary>
public class ReqBtlColoReset(ColoResetTypes type, ResponseCallback response) : ArenaRequest("btl/colo/reset/" + type, response);

public class ReqBtlColoHistory(ResponseCallback response) : ArenaRequest("btl/colo/history/", response);

public class ReqBtlColoReward(ResponseCallback response) : ArenaRequest("btl/colo/reward", response);

public class ReqBtlColoRanking(ReqBtlColoRanking.RankingTypes type, ResponseCallback response) : ArenaRequest("btl/colo/ranking/" + type, response)
{
    public enum RankingTypes { world = 0, friend = 1 }
}

/// <summary>
/// A negative partyIndex leaves "partyid" out altogether, while 0 is a valid index and is sent.
/// </summary>
public class ReqBtlColoReq(string fuid, ArenaPlayer rival, ResponseCallback response, int partyIndex) : ArenaRequest("btl/colo/req", response,
    $"{(partyIndex >= 0 ? KeyValueToString("partyid", partyIndex) + "," : "")}\"btlparam\":{{}},{KeyValueToString("fuid", fuid)},{KeyValueToString("opp_rank", rival.ArenaRank)}");
