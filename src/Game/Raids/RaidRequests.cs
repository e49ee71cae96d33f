/*
 * Turns each raid action into a WebAPI request by handing the base constructor a server path and
 * the named values to send. The names in the tuples are what the server reads, so renaming a
 * parameter is harmless but renaming a tuple is not. The partial requests carry a nested Response
 * that gives the shape of their answer. The three battle requests take a ResponseCallback, while
 * the others take none. When a battle ends, the boss's HP is sent less its overkill, so 0 HP with
 * 250 to spare goes out as -250.
 */
using static VIDA.Network;

namespace VIDA;

public partial class ReqRaid() : WebAPI("raidboss");

/// <param name="uid">Whose boss it is; nobody's is the player's own.</param>
public partial class ReqRaidInfo(int area_id, int boss_id, int round, string uid)
    : WebAPI("raidboss/info", ("area_id", area_id), ("boss_id", boss_id), ("round", round), ("uid", uid));

public partial class ReqRaidSelect() : WebAPI("raidboss/select");

/// <summary>
/// Sends no values, so which area comes next is left to the server.
/// </summary>
public class ReqRaidNextArea() : WebAPI("raidboss/next_area");

public class ReqRaidRound() : WebAPI("raidboss/round");

public partial class ReqRaidResetBp() : WebAPI("raidboss/reset/bp");

/// <summary>
/// The uid tells whose boss is fought, since area, boss and round alone could fit the bosses of
/// several players.
/// </summary>
public class ReqRaidBtlReq(int area_id, int boss_id, int round, string uid, ResponseCallback response)
    : WebAPI("raidboss/btl/req", response, ("area_id", area_id), ("boss_id", boss_id), ("round", round), ("uid", uid));

/// <summary>
/// A battle is known here by btlid alone, the same key that ReqRaidBtlEnd sends, so the caller must
/// still hold it.
/// </summary>
public class ReqRaidBtlResume(long btlid, ResponseCallback response) : WebAPI("raidboss/btl/resume", response, ("btlid", btlid));

/// <param name="boss">What it has left goes below zero by what the last blow had to spare. None if nobody fought.</param>
public partial class ReqRaidBtlEnd(
    long btlid, BtlResultTypes result, int boss_id, Unit? boss, IEnumerable<KeyValuePair<string, int>>? used, ResponseCallback response,
    BattleCore.Record? record = null, string? trophies = null, string? bingo = null)
    : WebAPI("raidboss/btl/end", response, ("btlid", btlid), ("status", StatusOf(result)),
        ("boss_info", new JSON_RaidBossInfo { boss_id = boss_id, current_hp = boss is null ? 0 : boss.CurrentStatus.param.hp - boss.OverKillDamage }), Ready(trophies), Ready(bingo),
        ("btlendparam", new { inputs = Inputs(used), turn = 0, auto_status = used is null ? "" : AutoStatus(record) }));

/// <summary>
/// The answer is a single number in which zero is the "on" state, so it can't be read like the
/// flags where 1 means yes.
/// </summary>
public class ReqRaidActive() : WebAPI("raidboss/withdraw_status")
{
    public class Response
    {
        /// <summary>0 while a season is on.</summary>
        public int status;
    }
}

public partial class ReqRaidRewardBeat(int area_id, int boss_id, int round, string uid)
    : WebAPI("raidboss/reward/beat", ("area_id", area_id), ("boss_id", boss_id), ("round", round), ("uid", uid));

public partial class ReqRaidRewardAreaClear(int area_id, int round) : WebAPI("raidboss/reward/area_clear", ("area_id", area_id), ("round", round));

public partial class ReqRaidRewardRescueComplete() : WebAPI("raidboss/reward/rescue_complete");

public partial class ReqRaidRankingReward() : WebAPI("raidboss/reward/ranking");

public partial class ReqRaidRescue() : WebAPI("raidboss/rescue");

/// <summary>
/// The two flags are independent, so one call can go to the guild, to friends or to both. No uid is
/// sent.
/// </summary>
public class ReqRaidRescueSend(int area_id, int boss_id, int round, bool is_send_guild, bool is_send_friend)
    : WebAPI("raidboss/rescue/send", ("area_id", area_id), ("boss_id", boss_id), ("round", round), ("is_send_guild", is_send_guild), ("is_send_friend", is_send_friend));

/// <summary>
/// Names the boss by uid as well, which ReqRaidRescueSend does not.
/// </summary>
public class ReqRaidRescueCancel(string uid, int area_id, int boss_id, int round)
    : WebAPI("raidboss/rescue/cancel", ("uid", uid), ("area_id", area_id), ("boss_id", boss_id), ("round", round));

public partial class ReqRaidBeatList() : WebAPI("raidboss/rescue/beatlist");

public partial class ReqRaidRankingBeat() : WebAPI("raidboss/ranking/beat");

public partial class ReqRaidRankingGuild() : WebAPI("raidboss/ranking/guild");

public partial class ReqRaidGuildStats(int period_id) : WebAPI("raidboss/guild/stats", ("period_id", period_id));
