using static VIDA.Network;
using Encoding = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

public partial class ReqDuelTop(ResponseCallback response, Encoding method) : WebAPI("btl/duel", response, method);

public partial class ReqDuelEnemy(ResponseCallback response, Encoding method) : WebAPI("btl/duel/enemy", response, method);

public partial class ReqDuelRankingReward(ResponseCallback response, Encoding method) : WebAPI("btl/duel/reward", response, method);

public partial class ReqDuelRanking(int type, int page, ResponseCallback response, Encoding method)
    : WebAPI("btl/duel/ranking", response, method, ("type", type), ("page", Math.Max(page, 1)));

public partial class ReqBtlDuelEnd(string enemy_fuid, BtlResultTypes result, int rest_act, int seed, string? trophyprog, string? bingoprog, ResponseCallback response)
    : WebAPI("btl/duel/exec", response, ("enemy_fuid", enemy_fuid), ("is_win", result == BtlResultTypes.Win), Ready(trophyprog), Ready(bingoprog), ("turn", rest_act), ("seed", seed));
