/*
 * Sends the requests that strengthen, evolve or reset one rune and merges the answers into the
 * player's data. A caller first uses SetTarget, which also copies the rune, and then Send from the
 * base class. CreateRequest reads the target at that moment, and Apply takes the answer in.
 * Afterwards BackupRune still holds the earlier values for a before-and-after display.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A request that changes one rune. It remembers what the rune was before.</summary>
public abstract class RuneGrowthNode : RuneRequestNode
{
    /// <summary>
    /// Both start as empty objects, so a read before SetTarget meets no null.
    /// </summary>
    public BindRuneData TargetRune { get; private set; } = new();
    public BindRuneData BackupRune { get; private set; } = new();
    /// <summary>
    /// Written only by the two nodes whose answer carries a result. SetTarget does not reset it, so
    /// it keeps the last outcome until the next answer.
    /// </summary>
    public bool IsResultSuccess { get; protected set; }

    protected int CostIndex { get; private set; }
    protected int SelectedEvoSlot { get; private set; }

    /// <summary>
    /// These codes show a message and leave by the Refused pin. Other codes lead to a retry, except
    /// Rune_NotHaveRune, which counts as a failure.
    /// </summary>
    protected override EErrCode[] Refusals =>
    [
        EErrCode.Rune_IsUpperLimitForEnforce, EErrCode.Rune_NotEnoughMaterial, EErrCode.Rune_NotEnoughCurrency, EErrCode.Rune_IsUpperLimitForEvo,
        EErrCode.Rune_CanNotEvoEnforceShort, EErrCode.Rune_NotFoundEvoSlot,
    ];

    /// <summary>
    /// The copy has to be made here, before an answer updates the player's runes. GetEvoSlot turns
    /// the index into the slot number that is sent, and a rune without data gives 0.
    /// </summary>
    public void SetTarget(BindRuneData rune, int cost_index = 0, int evo_index = 0) =>
        (TargetRune, BackupRune, CostIndex, SelectedEvoSlot) = (rune, rune.CreateCopyRune(), cost_index, rune.Rune?.GetEvoSlot(evo_index) ?? 0);
}

[NodeType("Rune/Req/Enhance", DefaultNodeColor)]
[PackedAnswer<ReqRuneEnhance.Response>]
public partial class FlowNode_ReqRuneEnhance : RuneGrowthNode
{
    private bool mIsUseEnforceGauge;

    public int BackupGauge { get; private set; }

    public void SetTarget(BindRuneData rune, bool use_gauge)
    {
        // With one argument this binds to the base method, so both indexes stay 0.
        SetTarget(rune);
        (mIsUseEnforceGauge, BackupGauge) = (use_gauge && RuneUtility.IsCanUseGauge(rune), RuneUtility.CalcPlayerGauge(rune));
    }

    /// <summary>
    /// The wish to use the gauge travels as 1 or 0, and is 1 only if RuneUtility allowed it in
    /// SetTarget. BackupGauge was read there too, because the answer overwrites the player's gauge.
    /// </summary>
    protected override WebAPI CreateRequest() =>
        new ReqRuneEnhance(new() { rune_id = TargetRune.iid, is_enforce_failure_gauge = mIsUseEnforceGauge ? 1 : 0 }, ResponseCallback, SerializeCompressMethod);

    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqRuneEnhance.Response>(www), body =>
    {
        // Merged whatever the result, so the items and player data in the answer also apply after
        // a failed attempt.
        Merge(body.runes, body.items, body.player);
        Hub.Player.Deserialize(body.rune_enforce_gauge);
        IsResultSuccess = body.result == 1;
    });
}

[NodeType("Rune/Req/Evo", DefaultNodeColor)]
[PackedAnswer<ReqRuneEvo.Response>]
public partial class FlowNode_ReqRuneEvo : RuneGrowthNode
{
    protected override WebAPI CreateRequest() => new ReqRuneEvo(new() { rune_id = TargetRune.iid }, ResponseCallback, SerializeCompressMethod);

    /// <summary>
    /// This answer has no result to read, so IsResultSuccess is left as it was.
    /// </summary>
    protected override bool Apply(WWWResult www) =>
        Take(ReadBody<ReqRuneEvo.Response>(www), static body => Merge(body.runes, body.items, body.player));
}

[NodeType("Rune/Req/ResetParamBase", DefaultNodeColor)]
[PackedAnswer<ReqRuneResetParamBase.Response>]
public partial class FlowNode_ReqRuneResetParamBase : RuneGrowthNode
{
    protected override WebAPI CreateRequest() =>
        new ReqRuneResetParamBase(new() { rune_id = TargetRune.iid, cost_index = CostIndex }, ResponseCallback, SerializeCompressMethod);

    protected override bool Apply(WWWResult www) =>
        Take(ReadBody<ReqRuneResetParamBase.Response>(www), static body => Merge(body.runes, body.items, body.player));
}

[NodeType("Rune/Req/ResetStatusEvo", DefaultNodeColor)]
[PackedAnswer<ReqRuneResetStatusEvo.Response>]
public partial class FlowNode_ReqRuneResetStatusEvo : RuneGrowthNode
{
    /// <summary>
    /// Needs the evo slot as well as the cost, so the caller must pass both indexes to SetTarget.
    /// </summary>
    protected override WebAPI CreateRequest() =>
        new ReqRuneResetStatusEvo(new() { rune_id = TargetRune.iid, cost_index = CostIndex, evo_slot = SelectedEvoSlot }, ResponseCallback, SerializeCompressMethod);

    protected override bool Apply(WWWResult www) =>
        Take(ReadBody<ReqRuneResetStatusEvo.Response>(www), static body => Merge(body.runes, body.items, body.player));
}

[NodeType("Rune/Req/RuneParamEnhEvo", DefaultNodeColor)]
[PackedAnswer<ReqRuneParamEnhEvo.Response>]
public partial class FlowNode_ReqRuneParamEnhEvo : RuneGrowthNode
{
    protected override WebAPI CreateRequest() =>
        new ReqRuneParamEnhEvo(new() { rune_id = TargetRune.iid, cost_index = CostIndex, evo_slot = SelectedEvoSlot }, ResponseCallback, SerializeCompressMethod);

    /// <summary>
    /// As with enhancing, an accepted request can still fail: the data is merged first, and only a
    /// result of 1 counts as success.
    /// </summary>
    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqRuneParamEnhEvo.Response>(www), body =>
    {
        Merge(body.runes, body.items, body.player);
        IsResultSuccess = body.result == 1;
    });
}
