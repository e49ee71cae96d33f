/*
 * Describes the arena's calls to the server, each as a path and, for the start of a battle, a set
 * of parameters. The nodes create them with a callback for the answer.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// The member's name becomes the end of the path, as in reset/colocost, so renaming one changes the
/// call.
/// </summary>
public enum ColoResetTypes
{
    cooldown = 0,

    /// <summary>The day's challenges.</summary>
    colocost = 1,
}

public class ReqBtlColo(ResponseCallback response) : WebAPI("btl/colo", response);

public class ReqBtlColoEnemies(ResponseCallback response) : WebAPI("btl/colo/enemy", response);

public class ReqBtlColoReset(ColoResetTypes type, ResponseCallback response) : WebAPI("btl/colo/reset/" + type, response);

public class ReqBtlColoHistory(ResponseCallback response) : WebAPI("btl/colo/history/", response);

public class ReqBtlColoReward(ResponseCallback response) : WebAPI("btl/colo/reward", response);

public class ReqBtlColoRanking(ReqBtlColoRanking.RankingTypes type, ResponseCallback response) : WebAPI("btl/colo/ranking/" + type, response)
{
    /// <summary>
    /// The name goes into the path, while FlowNode_ReqArenaRanking hands the number to Hub.
    /// </summary>
    public enum RankingTypes { world = 0, friend = 1 }
}

/// <summary>
/// A negative partyIndex sends null as partyid; 0 is a real index.
/// </summary>
public class ReqBtlColoReq(string fuid, ArenaPlayer rival, ResponseCallback response, int partyIndex) : WebAPI("btl/colo/req", response,
    ("partyid", partyIndex >= 0 ? partyIndex : null), ("btlparam", new { }), ("fuid", fuid), ("opp_rank", rival.ArenaRank));
