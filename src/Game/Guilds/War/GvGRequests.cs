using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

/// <summary>A request about the war, which names the guild and its group.</summary>
public abstract class GvGRequest(string path, long gid, ResponseCallback response, int? node = null, params (string, object?)[] more)
    : WebAPI(path, response, TYPED_MESSAGE_PACK, [("id", node), ("gid", gid), ("gvg_group_id", GvGManager.GvGGroupId), .. more]);

public partial class ReqGvG(long gid, ResponseCallback response) : GvGRequest("gvg", gid, response);

public partial class ReqGvGRankingGroup(long gid, ResponseCallback response) : GvGRequest("gvg/ranking/group", gid, response);

public partial class ReqGvGBeatRanking(long gid, int page, ResponseCallback response) : GvGRequest("gvg/ranking/beat", gid, response, null, ("page", page));

public partial class ReqGvGDefenseRanking(long gid, int page, ResponseCallback response) : GvGRequest("gvg/ranking/defense_num", gid, response, null, ("page", page));

public partial class ReqGvGNodeDeclare(int node, long gid, ResponseCallback response) : GvGRequest("gvg/node/declare", gid, response, node);

public partial class ReqGvGNodeDetail(int node, long gid, int page, ResponseCallback response) : GvGRequest("gvg/node/detail", gid, response, node, ("page", page));

public partial class ReqGvGNodeOffenseEntry(int node, long gid, List<JSON_GvGUnitOverWriteData> party, bool isForce, ResponseCallback response)
    : GvGRequest("gvg/node/offense/entry", gid, response, node, ("party", party), ("is_force", isForce));

public partial class ReqGvGNodeDefenseEntry(int node, long gid, List<JSON_GvGUnitOverWriteData> party, bool isForce, ResponseCallback response)
    : GvGRequest("gvg/node/defense/entry", gid, response, node, ("page", 1), ("party", party), ("is_force", isForce));

public partial class ReqGvGBattle(int node, long gid, ResponseCallback response) : GvGRequest("gvg/btl", gid, response, node);

public partial class ReqGvGBattleEnemy(int node, long gid, int page, ResponseCallback response) : GvGRequest("gvg/btl/enemy", gid, response, node, ("page", page));

public partial class ReqGvGHalfTime(long gid, ResponseCallback response) : GvGRequest("gvg/btl/half_time", gid, response);

public partial class ReqGvGBattleCapture(int node, long gid, ResponseCallback response) : GvGRequest("gvg/btl/capture", gid, response, node);

public partial class ReqGvGBattleExec(int node, long gid, int group, JSON_GvGBattleEndParam outcome, ResponseCallback response)
    : WebAPI("gvg/btl/exec", response, ("id", node), ("btlendparam", outcome), ("gid", gid), ("gvg_group_id", group));

public partial class ReqGvGLeague(string league, long gid, int first, int limit, ResponseCallback response)
    : WebAPI("gvg/league", response, TYPED_MESSAGE_PACK, ("league_id", league), ("gid", gid), ("target_rank", first), ("limit", limit));

public partial class ReqGvGReward(ResponseCallback response) : WebAPI("gvg/reward", response, TYPED_MESSAGE_PACK);
