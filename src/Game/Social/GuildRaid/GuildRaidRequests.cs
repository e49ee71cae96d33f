/*
 * Builds the requests of guild raids: their state, battles, rankings, reports, mail and log. They
 * rest on GuildRequest or, for a MessagePack answer, PackedGuildRequest, and the lists take a page
 * number. ReqGuildRaidBtlEnd does the most: a draw is sent as an empty status and other results as
 * their lower-case names, and the boss's health is what remains minus the overkill, so 0 left with
 * 250 to spare gives -250, while a null boss gives 0. InsertProgress then puts trophies and bingo
 * before btlendparam, which must therefore stay among the members under that very name.
 */
using static VIDA.Network;

namespace VIDA;

public partial class ReqGuildRaid(long gid, ResponseCallback response) : PackedGuildRequest("guildraid", response, ("gid", gid));

public partial class ReqGuildRaidInfo(long gid, int bossId, int round, ResponseCallback response)
    : PackedGuildRequest("guildraid/info", response, ("gid", gid), ("round", round), ("boss_id", bossId));

/// <summary>
/// Starts a battle against one boss in one round. The type is cast to int because the server gets
/// the number; the cast also fixes the numeric values of GuildRaidBattleType as part of the
/// request, so reordering that enum would change what is sent. The strength goes out even when it
/// is 0.
/// </summary>
public class ReqGuildRaidBtlReq(long gid, int round, int bossId, GuildRaidBattleType type, int strength, ResponseCallback response)
    : GuildRequest("guildraid/btl/req", response, ("gid", gid), ("round", round), ("boss_id", bossId), ("battle_type", (int)type), ("unit_strength_total", strength));

/// <summary>
/// Picks up a battle by its btlid, the same key that ReqGuildRaidBtlEnd sends, so boss and round
/// needn't be named again.
/// </summary>
public class ReqGuildRaidBtlResume(long gid, long btlid, ResponseCallback response) : GuildRequest("guildraid/btl/resume", response, ("gid", gid), ("btlid", btlid));

public partial class ReqGuildRaidBtlEnd : GuildRequest
{
    /// <param name="boss">What it has left goes below zero by what the last blow had to spare.</param>
    /// <param name="turn">The turns that the party has left.</param>
    public ReqGuildRaidBtlEnd(
        long gid, long btlid, BtlResultTypes result, int bossId, int turn, Unit? boss, IEnumerable<KeyValuePair<string, int>>? used, ResponseCallback response,
        BattleCore.Record? record = null, string? trophies = null, string? bingo = null)
        : base("guildraid/btl/end", response, ("btlid", btlid), ("status", result == BtlResultTypes.Draw ? "" : result.ToString().ToLowerInvariant()),
            ("boss_info", new { boss_id = bossId, current_hp = boss is null ? 0 : boss.CurrentStatus.param.hp - boss.OverKillDamage }),
            ("btlendparam", new
            {
                inputs = (used ?? []).Select(static item => new { use = item.Key, n = item.Value }),
                auto_status = record is null ? "none" : record.mIsUseAutoPlayMode ? "on" : "off",
                turn,
            }), ("gid", gid)) => InsertProgress("btlendparam", trophies, bingo);
}

public partial class ReqGuildRaidRanking(long gid, int page, bool history, ResponseCallback response)
    : PackedGuildRequest(history ? "guildraid/ranking/history" : "guildraid/ranking", response, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingPort(long gid, int page, bool history, ResponseCallback response)
    : PackedGuildRequest(history ? "guildraid/ranking/port/history" : "guildraid/ranking/port", response, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingPortBoss(long gid, int page, int bossId, ResponseCallback response)
    : PackedGuildRequest("guildraid/ranking/port/boss", response, ("gid", gid), ("page", page), ("boss_id", bossId));

public partial class ReqGuildRaidRankingDamageSummary(long gid, int page, ResponseCallback response)
    : PackedGuildRequest("guildraid/ranking/damage/summary", response, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingDamageRound(long gid, int bossId, int round, int page, ResponseCallback response)
    : PackedGuildRequest("guildraid/ranking/damage/round", response, ("gid", gid), ("boss_id", bossId), ("round", round), ("page", page));

public partial class ReqGuildRaidReportSelf(long gid, int bossId, GuildRaidBattleType type, int page, ResponseCallback response)
    : PackedGuildRequest("guildraid/report/self", response, ("gid", gid), ("boss_id", bossId), ("battle_type", (int)type), ("page", page));

/// <summary>
/// Asks for a single report by its id, so unlike the report list above it takes no page. The answer
/// comes in MessagePack, and whoever reads it has to expect that format.
/// </summary>
public class ReqGuildRaidReportDetail(long gid, int report, ResponseCallback response)
    : PackedGuildRequest("guildraid/report/detail", response, ("gid", gid), ("report_id", report));

/// <summary>
/// Names the report by the same two members as the detail request, but derives from the plain
/// GuildRequest, so the MessagePack setting isn't applied to its answer.
/// </summary>
public class ReqGuildRaidReportSelfShare(long gid, int report, ResponseCallback response)
    : GuildRequest("guildraid/report/self/share", response, ("gid", gid), ("report_id", report));

public partial class ReqGuildRaidMail(long gid, int page, ResponseCallback response) : PackedGuildRequest("guildraid/mail", response, ("page", page), ("gid", gid));

public partial class ReqGuildRaidMailRead(long gid, List<int> mails, int page, ResponseCallback response)
    : PackedGuildRequest("guildraid/mail/read", response, ("mailids", mails), ("page", page), ("gid", gid));

public partial class ReqGuildRaidBtlLog(long gid, int page, ResponseCallback response) : PackedGuildRequest("guildraid/btl/log", response, ("gid", gid), ("page", page));

public partial class ReqGuildRaidRankingReward(ResponseCallback response) : PackedGuildRequest("guildraid/reward", response);
