/*
 * Builds the world raid's server calls and holds the flow nodes that send some of them. A node
 * starts on its request pin, and its subclass supplies the call. When the answer comes, OnSuccess
 * unpacks it and hands it to Take, which stores the body and fires success, retries, or reports
 * that the raid is over. The battle calls at the top are plain requests without a node here.
 */
using static VIDA.Network;
using Encoding = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

public partial class ReqWorldRaid(int last_log_id, ResponseCallback response, Encoding method)
    : DuelRequest("worldraid", response, method, KeyValueToString("last_log_id", last_log_id));

public partial class ReqWorldRaidBoss(string worldraid_iname, string boss_iname, ResponseCallback response, Encoding method)
    : DuelRequest("worldraid/boss", response, method, $"{KeyValueToString("worldraid_iname", worldraid_iname)},{KeyValueToString("boss_iname", boss_iname)}");

public partial class ReqWorldRaidRanking(string boss_iname, int page, ResponseCallback response, Encoding method)
    : DuelRequest("worldraid/ranking", response, method, $"{KeyValueToString("boss_iname", boss_iname)},{KeyValueToString("page", page)}");

public class ReqWorldRaidBtlReq(string boss_iname, ResponseCallback response) : ArenaRequest("worldraid/btl/req", response, KeyValueToString("boss_iname", boss_iname));

/// <summary>
/// The battle's id is written as a bare number, while KeyValueToString builds the members of the
/// other calls.
/// </summary>
public class ReqWorldRaidBtlResume(long btlid, ResponseCallback response) : ArenaRequest("worldraid/btl/resume", response, $"\"btlid\":{btlid}");

public partial class ReqWorldRaidBtlEnd : WebAPI
{
    /// <param name="battle">None for one that is given up without being opened.</param>
    public ReqWorldRaidBtlEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string trophyprog = "", string bingoprog = "")
    {
        // A battle given up unopened has no record, so it is sent with auto status "none", no boss
        // and an empty damage list.
        var record = battle?.GetQuestRecord();
        // Damage beyond the last health is taken off too, so the number may be negative: 0 health
        // with 500 overkill is sent as -500. WorldRaidBattleResult reckons the same way. Without a
        // raid boss among the enemies the member is left empty.
        string boss = battle?.Enemys?.Find(static unit => unit.IsRaidBoss) is not { } unit ? ""
            : $"\"boss_info\":{{{KeyValueToString("boss_iname", GlobalVars.CurrentRaidBossIname.Get() ?? "")},\"current_hp\":{unit.GetCurrentHP() - unit.OverKillDamage}}}";
        string auto = KeyValueToString("auto_status", record is null ? "none" : record.mIsUseAutoPlayMode ? "on" : "off");
        // Each entry is a finished piece of JSON or empty. The empty ones are dropped before
        // joining, since they would leave stray commas in the body.
        string[] members =
        [
            $"\"btlid\":{btlid}", KeyValueToString("status", result.ToString().ToLowerInvariant()), boss, trophyprog, bingoprog,
            $"\"btlendparam\":{{{auto},\"damages\":[{string.Join(',', battle?.GetDamageList() ?? [])}]}}",
        ];
        (name, body, callback) = ("worldraid/btl/end", GetRequestString(string.Join(',', members.Where(static member => !string.IsNullOrEmpty(member)))), response);
    }
}

/// <summary>Asks for something of the running world raid.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[Pin(PIN_OUT_FAILED_OUTOFPERIOD, "Out of Period", PinTypes.Output, 201)]
public abstract class FlowNode_WorldRaidRequest : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_FAILED_OUTOFPERIOD = 201;

    public override void OnActivate(int pinID)
    {
        // Enabled marks a request under way, so a second pin during that time is ignored.
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        Enabled = true;
        // The assignment also yields its value, so the node and its request use the same encoding.
        ExecRequest(Request(SerializeCompressMethod = Encoding.TYPED_MESSAGE_PACK));
    }

    protected abstract WebAPI Request(Encoding method);

    /// <summary>
    /// Sorts an answer into three ways: the raid is over, something failed, or the body is good. A
    /// missing body without an error is retried like an error.
    /// </summary>
    protected void Take<T>(T? body, Action<T> apply) where T : class
    {
        if (IsError && ErrCode == EErrCode.WorldRaid_OutOfPeriod)
        {
            // The text is taken before ResetError clears the error. The node is then free again,
            // but the pin fires only from the message's callback.
            string message = ErrorText;
            RemoveAPI();
            ResetError();
            Enabled = false;
            UIUtility.SystemMessage(message, _ => ActivateOutputLinks(PIN_OUT_FAILED_OUTOFPERIOD));
        }
        else if (IsError || body is null) OnRetry();
        else
        {
            RemoveAPI();
            // The body is stored before success fires, because what follows on that pin reads it.
            apply(body);
            Finish(PIN_OUT_SUCCESS);
        }
    }
}

[NodeType("WorldRaid/Req/WorldRaidTop")]
public partial class FlowNode_ReqWorldRaid : FlowNode_WorldRaidRequest
{
    /// <summary>
    /// The whole state is replaced at once. If the room has closed meanwhile, the body is dropped,
    /// yet success still fires.
    /// </summary>
    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_Response packed) => packed.body), static body => WorldRaidManager.Instance.OrNull()?.State = body);

    /// <summary>
    /// Every call asks from log 0; WorldRaidLogList itself passes over the blows it has already
    /// taken.
    /// </summary>
    protected override WebAPI Request(Encoding method) => new ReqWorldRaid(0, ResponseCallback, method);
}

[NodeType("WorldRaid/Req/WorldRaidBoss")]
public partial class FlowNode_ReqWorldRaidBoss : FlowNode_WorldRaidRequest
{
    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_Response packed) => packed.body), static body => WorldRaidManager.Instance.OrNull()?.Boss = body.boss);

    protected override WebAPI Request(Encoding method) =>
        new ReqWorldRaidBoss(WorldRaidManager.GetCurrentWorldRaidParam()?.Iname ?? "", WorldRaidManager.BossIname ?? "", ResponseCallback, method);
}

[NodeType("WorldRaid/Req/WorldRaidRanking")]
public partial class FlowNode_ReqWorldRaidRanking : FlowNode_WorldRaidRequest
{
    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody(www, static (MP_Response packed) => packed.body), body => this.Get<WorldRaidRankingWindow>()?.SetRankingData(body));

    protected override WebAPI Request(Encoding method) => new ReqWorldRaidRanking(WorldRaidManager.BossIname ?? "", 1, ResponseCallback, method);
}
