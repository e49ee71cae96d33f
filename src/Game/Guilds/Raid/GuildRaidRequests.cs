/*
 * Describes the guild raid's calls to the server, one class for each kind of request. None has
 * logic of its own beyond its constructor, which hands WebAPI a path, the callback, in many cases
 * TYPED_MESSAGE_PACK, and the named values to send. A battle goes through btl/req, then btl/end
 * with its result, and btl/resume takes up one that already has a btlid. The ranking requests with
 * a history flag only switch the path by it, and the paged ones send the page number that they are
 * given. The names in quotes are what the server is sent, so they can't be renamed along with the
 * C# parameters.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

public partial class ReqGuildRaid(long gid, ResponseCallback response) : WebAPI("guildraid", response, TYPED_MESSAGE_PACK, ("gid", gid));

public partial class ReqGuildRaidInfo(long gid, int bossId, int round, ResponseCallback response)
    : WebAPI("guildraid/info", response, TYPED_MESSAGE_PACK, ("gid", gid), ("round", round), ("boss_id", bossId));

/// <summary>
/// Here round comes before bossId, but ReqGuildRaidInfo and ReqGuildRaidRankingDamageRound take
/// bossId first. Both are int, so a swapped pair compiles and asks about the wrong boss and lap.
/// The battle type travels as its enum number, which ties the order of that enum to the server.
/// </summary>
public class ReqGuildRaidBtlReq(long gid, int round, int bossId, GuildRaidBattleType type, int strength, ResponseCallback response)
    : WebAPI("guildraid/btl/req", response, ("gid", gid), ("round", round), ("boss_id", bossId), ("battle_type", (int)type), ("unit_strength_total", strength));

/// <summary>
/// Guild and battle ids are both long, so the compiler won't notice if they change places. The
/// battle is named by its btlid alone, with no boss or round.
/// </summary>
public class ReqGuildRaidBtlResume(long gid, long btlid, ResponseCallback response) : WebAPI("guildraid/btl/resume", response, ("gid", gid), ("btlid", btlid));

/// <param name="boss">What it has left goes below zero by what the last blow had to spare.</param>
/// <param name="turn">The turns that the party has left.</param>
public partial class ReqGuildRaidBtlEnd(
    long gid, long btlid, BtlResultTypes result, int bossId, int turn, Unit? boss, IEnumerable<KeyValuePair<string, int>>? used, ResponseCallback response,
    BattleCore.Record? record = null, string? trophies = null, string? bingo = null)
    : WebAPI("guildraid/btl/end", response, ("btlid", btlid), ("status", StatusOf(result)),
        ("boss_info", new { boss_id = bossId, current_hp = boss is null ? 0 : boss.CurrentStatus.param.hp - boss.OverKillDamage }), Ready(trophies), Ready(bingo),
        ("btlendparam", new { inputs = Inputs(used), auto_status = AutoStatus(record), turn }), ("gid", gid));

public partial class ReqGuildRaidRanking(long gid, int page, bool history, ResponseCallback response)
    : WebAPI(history ? "guildraid/ranking/history" : "guildraid/ranking", response, TYPED_MESSAGE_PACK, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingPort(long gid, int page, bool history, ResponseCallback response)
    : WebAPI(history ? "guildraid/ranking/port/history" : "guildraid/ranking/port", response, TYPED_MESSAGE_PACK, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingPortBoss(long gid, int page, int bossId, ResponseCallback response)
    : WebAPI("guildraid/ranking/port/boss", response, TYPED_MESSAGE_PACK, ("gid", gid), ("page", page), ("boss_id", bossId));

public partial class ReqGuildRaidRankingDamageSummary(long gid, int page, ResponseCallback response)
    : WebAPI("guildraid/ranking/damage/summary", response, TYPED_MESSAGE_PACK, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingDamageRound(long gid, int bossId, int round, int page, ResponseCallback response)
    : WebAPI("guildraid/ranking/damage/round", response, TYPED_MESSAGE_PACK, ("gid", gid), ("boss_id", bossId), ("round", round), ("page", page));

public partial class ReqGuildRaidReportSelf(long gid, int bossId, GuildRaidBattleType type, int page, ResponseCallback response)
    : WebAPI("guildraid/report/self", response, TYPED_MESSAGE_PACK, ("gid", gid), ("boss_id", bossId), ("battle_type", (int)type), ("page", page));

/// <summary>
/// Asks for one battle by its report id, the kind of id that GuildRaidBattleLog carries in
/// ReportId, and not by boss or page as ReqGuildRaidReportSelf does.
/// </summary>
public class ReqGuildRaidReportDetail(long gid, int report, ResponseCallback response)
    : WebAPI("guildraid/report/detail", response, TYPED_MESSAGE_PACK, ("gid", gid), ("report_id", report));

/// <summary>
/// Takes the same two ids as the request for details, but passes no TYPED_MESSAGE_PACK, so WebAPI's
/// overload without an encoding decides how it is sent.
/// </summary>
public class ReqGuildRaidReportSelfShare(long gid, int report, ResponseCallback response)
    : WebAPI("guildraid/report/self/share", response, ("gid", gid), ("report_id", report));

public partial class ReqGuildRaidMail(long gid, int page, ResponseCallback response) : WebAPI("guildraid/mail", response, TYPED_MESSAGE_PACK, ("page", page), ("gid", gid));

public partial class ReqGuildRaidMailRead(long gid, List<int> mails, int page, ResponseCallback response)
    : WebAPI("guildraid/mail/read", response, TYPED_MESSAGE_PACK, ("mailids", mails), ("page", page), ("gid", gid));

public partial class ReqGuildRaidBtlLog(long gid, int page, ResponseCallback response) : WebAPI("guildraid/btl/log", response, TYPED_MESSAGE_PACK, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingReward(ResponseCallback response) : WebAPI("guildraid/reward", response, TYPED_MESSAGE_PACK);
