using static VIDA.Network;
using Encoding = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

public partial class ReqWorldRaid(int last_log_id, ResponseCallback response, Encoding method)
    : WebAPI("worldraid", response, method, ("last_log_id", last_log_id));

public partial class ReqWorldRaidBoss(string worldraid_iname, string boss_iname, ResponseCallback response, Encoding method)
    : WebAPI("worldraid/boss", response, method, ("worldraid_iname", worldraid_iname), ("boss_iname", boss_iname));

public partial class ReqWorldRaidRanking(string boss_iname, int page, ResponseCallback response, Encoding method)
    : WebAPI("worldraid/ranking", response, method, ("boss_iname", boss_iname), ("page", page));

public partial class ReqWorldRaidReward(ResponseCallback response, Encoding method) : WebAPI("worldraid/reward", response, method);

public class ReqWorldRaidBtlReq(string boss_iname, ResponseCallback response) : WebAPI("worldraid/btl/req", response, ("boss_iname", boss_iname));

public class ReqWorldRaidBtlResume(long btlid, ResponseCallback response) : WebAPI("worldraid/btl/resume", response, ("btlid", btlid));

/// <param name="battle">None for one that is given up without being opened.</param>
public partial class ReqWorldRaidBtlEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string trophyprog = "", string bingoprog = "")
    : WebAPI("worldraid/btl/end", response, ("btlid", btlid), ("status", StatusOf(result)), ("boss_info", Boss(battle)), Ready(trophyprog), Ready(bingoprog),
        ("btlendparam", new { inputs = Inputs(battle?.GetQuestRecord()?.used_items), auto_status = AutoStatus(battle?.GetQuestRecord()), damages = battle?.GetDamageList() ?? [] }))
{
    private static object? Boss(BattleCore? battle) => battle?.Enemys?.Find(static unit => unit.IsRaidBoss) is { } boss
        ? new { boss_iname = GlobalVars.CurrentRaidBossIname.Get() ?? "", current_hp = boss.GetCurrentHP() - boss.OverKillDamage }
        : null;
}

/// <summary>Asks for something of the running world raid.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[Pin(PIN_OUT_FAILED_OUTOFPERIOD, "Out of Period", PinTypes.Output, 201)]
public abstract class FlowNode_WorldRaidRequest<T> : RequestNode<T> where T : class, new()
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_FAILED_OUTOFPERIOD = 201;

    protected static bool IsUnasked => WorldRaidManager.Instance is { IsLookingByItself: true };

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override Action On(EErrCode code) => code == EErrCode.WorldRaid_OutOfPeriod ? Tell(PIN_OUT_FAILED_OUTOFPERIOD) : Refuse;
}

[NodeType("WorldRaid/Req/WorldRaidTop")]
[PackedAnswer<ReqWorldRaid.Response>]
public partial class FlowNode_ReqWorldRaid : FlowNode_WorldRaidRequest<ReqWorldRaid.Response>
{
    protected override WebAPI Ask() => new ReqWorldRaid(PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_LOG_ID), ResponseCallback, Encoding.TYPED_MESSAGE_PACK) { IsQuiet = IsUnasked };

    protected override void Take(ReqWorldRaid.Response body)
    {
        if (WorldRaidManager.Instance.OrNull() is not { } raid) return;
        raid.SetAllBossesData(body.bosses);
        raid.SetTotalChallengeUserCount(body.total_challenge);
        raid.SetLogs(body.logs);
        raid.SetRefreshTime(body.refresh_wait_sec, body.auto_refresh_wait_sec);
    }
}

[NodeType("WorldRaid/Req/WorldRaidBoss")]
[PackedAnswer<ReqWorldRaidBoss.Response>]
public partial class FlowNode_ReqWorldRaidBoss : FlowNode_WorldRaidRequest<ReqWorldRaidBoss.Response>
{
    protected override WebAPI Ask() =>
        new ReqWorldRaidBoss(WorldRaidManager.GetCurrentWorldRaidParam()?.Iname ?? "", WorldRaidBossManager.GetCurrentBossInfo()?.BossId ?? "", ResponseCallback, Encoding.TYPED_MESSAGE_PACK) { IsQuiet = IsUnasked };

    protected override void Take(ReqWorldRaidBoss.Response body) => WorldRaidBossManager.Instance.OrNull()?.SetBossData(body.boss);
}

[NodeType("WorldRaid/Req/WorldRaidRanking")]
[PackedAnswer<ReqWorldRaidRanking.Response>]
public partial class FlowNode_ReqWorldRaidRanking : FlowNode_WorldRaidRequest<ReqWorldRaidRanking.Response>
{
    protected override WebAPI? Ask() => WorldRaidRankingWindow.Instance is { } window
        ? new ReqWorldRaidRanking(window.GetTargetBossInfo(), window.GetNowRankingPage(), ResponseCallback, Encoding.TYPED_MESSAGE_PACK)
        : null;

    protected override void Take(ReqWorldRaidRanking.Response body) => WorldRaidRankingWindow.Instance?.SetRankingData(body);
}

/// <summary>At home, once after each raid: has the player's part in it settled, and tells so.</summary>
[NodeType("WorldRaid/Req/WorldRaidReward")]
[Pin(1, "Request", PinTypes.Input, 1), Pin(101, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqWorldRaidReward.Response>]
public partial class FlowNode_ReqWorldRaidReward : RequestNode<ReqWorldRaidReward.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    public override void OnActivate(int pinID)
    {
        var settled = (Hub.WorldRaidParamList ?? []).Select(static raid => raid.RankingPermitAt).Where(static time => time <= TimeManager.ServerTime).DefaultIfEmpty(DateTime.MinValue).Max();
        long asked = PlayerPrefsUtility.GetLong(PlayerPrefsUtility.WORLDRAID_REWARD_RECEIVE_DATE);
        if (settled == DateTime.MinValue || TimeManager.FromUnixTime(asked) >= settled) ActivateOutputLinks(101);
        else base.OnActivate(pinID);
    }

    protected override WebAPI Ask() => new ReqWorldRaidReward(ResponseCallback, Encoding.TYPED_MESSAGE_PACK);

    protected override void Take(ReqWorldRaidReward.Response body)
    {
        PlayerPrefsUtility.SetLong(PlayerPrefsUtility.WORLDRAID_REWARD_RECEIVE_DATE, TimeManager.FromDateTime(TimeManager.ServerTime));
        if (body.status == ReqWorldRaidReward.RewardStatus.Granted) UIUtility.SystemMessage(LocalizedText.Get("sys.WORLDRAID_PAID"), null);
    }
}
