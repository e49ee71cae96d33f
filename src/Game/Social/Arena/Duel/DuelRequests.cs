/*
 * Builds the duel's web requests on top of ArenaRequest. Those derived from DuelRequest also carry
 * the serialize method chosen by their node; ReqBtlDuelEnd derives from ArenaRequest directly and
 * sets none. The ranking page is raised to at least 1, so 0 asks for page 1. ReqBtlDuelEnd drops
 * null or empty progress texts before joining, as they would leave stray commas in the body.
 */
using static VIDA.Network;
using Encoding = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

public abstract class DuelRequest : ArenaRequest
{
    /// <summary>
    /// The base constructor writes path, body and callback first; only the serialize method is
    /// added here.
    /// </summary>
    protected DuelRequest(string path, ResponseCallback response, Encoding method, string? parameters = null) : base(path, response, parameters) =>
        serializeCompressMethod = method;
}

public partial class ReqDuelTop(ResponseCallback response, Encoding method) : DuelRequest("btl/duel", response, method);

public partial class ReqDuelEnemy(ResponseCallback response, Encoding method) : DuelRequest("btl/duel/enemy", response, method);

public partial class ReqDuelRankingReward(ResponseCallback response, Encoding method) : DuelRequest("btl/duel/reward", response, method);

public partial class ReqDuelRanking(int type, int page, ResponseCallback response, Encoding method)
    : DuelRequest("btl/duel/ranking", response, method, $"{KeyValueToString("type", type)},{KeyValueToString("page", Math.Max(page, 1))}");

public partial class ReqBtlDuelEnd(string enemy_fuid, BtlResultTypes result, int rest_act, int seed, string? trophyprog, string? bingoprog, ResponseCallback response)
    : ArenaRequest("btl/duel/exec", response, string.Join(',', new[]
    {
        KeyValueToString("enemy_fuid", enemy_fuid), KeyValueToString("is_win", result == BtlResultTypes.Win ? 1 : 0), trophyprog, bingoprog,
        KeyValueToString("turn", rest_act), KeyValueToString("seed", seed),
    }.Where(static member => !string.IsNullOrEmpty(member))));
