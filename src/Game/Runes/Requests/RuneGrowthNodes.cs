/*
 * Sends the requests that alter a single rune: enhancing, evolving, resetting its base value or an
 * evolution value, and raising an evolution value. A caller fills the static state through
 * SetTarget, then the graph activates the matching node, whose CreateRequest reads that state and
 * whose Apply merges the changed runes, items and player. All these nodes share the state, so
 * SetTarget must come before each request and wipes the outcome of the previous one. Only
 * enhancing and raising an evolution value get a result in their answer, so they alone set
 * IsResultSuccess there.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A request that changes one rune. All of them share what is known of it, since one window asks, and another shows what came of it.</summary>
public abstract class RuneGrowthNode : RuneRequestNode
{
    /// <summary>
    /// Starts as an empty rune and not as null, so a missing target shows in its Rune being null.
    /// </summary>
    public static BindRuneData TargetRune { get; private set; } = new();

    /// <summary>The same rune as it was before.</summary>
    public static BindRuneData BackupRune { get; private set; } = new();

    /// <summary>The awakened value at stake: its place in the rune's list, and the slot by which the server knows it.</summary>
    public static int SelectedEvoIndex { get; private set; }
    /// <summary>
    /// Worked out once in SetTarget from the index; 0 if the target has no rune data.
    /// </summary>
    public static int SelectedEvoSlot { get; private set; }
    /// <summary>
    /// False from SetTarget until an answer brings a result of 1. It stays false after an evolution
    /// or a reset, even one that went well, so it says nothing about those.
    /// </summary>
    public static bool IsResultSuccess { get; protected set; }

    /// <summary>
    /// Sent by the two resets and by the raising of an evolution value; enhancing and evolving
    /// leave it out.
    /// </summary>
    protected static int CostIndex { get; private set; }

    /// <summary>One of many that follow each other by themselves: the player can stop them at any moment.</summary>
    protected static bool IsRun { get; private set; }

    /// <summary>
    /// Sets all of the shared state in one go, so that nothing is left over from an earlier
    /// request. The copy has to be made here, before the request, because the answer replaces the
    /// old values and a comparison would then find no difference.
    /// </summary>
    public static void SetTarget(BindRuneData rune, int cost_index = 0, int evo_index = 0, bool is_run = false) =>
        (TargetRune, BackupRune, CostIndex, SelectedEvoIndex, SelectedEvoSlot, IsResultSuccess, IsRun) =
        (rune, rune.CreateCopyRune(), cost_index, evo_index, rune.Rune?.GetEvoSlot(evo_index) ?? 0, false, is_run);
}

[NodeType("Rune/Req/Enhance", DefaultNodeColor)]
[PackedAnswer<ReqRuneEnhance.Response>]
[Pin(PIN_OUT_IS_UPPER_LIMIT, "No level left", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_MATERIAL, "Too little material", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_CURRENCY, "Too little money", PinTypes.Output)]
public partial class FlowNode_ReqRuneEnhance : RuneGrowthNode
{
    public const int PIN_OUT_IS_UPPER_LIMIT = 102, PIN_OUT_NOT_ENOUGH_MATERIAL = 103, PIN_OUT_NOT_ENOUGH_CURRENCY = 104;

    /// <summary>
    /// Set only by this class's SetTarget; the overload in the base class leaves the value of the
    /// previous call.
    /// </summary>
    private static bool mIsUseEnforceGauge;

    /// <summary>
    /// The player's gauge before the attempt, kept because the answer overwrites it.
    /// </summary>
    public static int BackupGauge { get; private set; }

    protected override (EErrCode Code, int Pin)[] Refusals =>
    [
        (EErrCode.Rune_IsUpperLimitForEnforce, PIN_OUT_IS_UPPER_LIMIT), (EErrCode.Rune_NotEnoughMaterial, PIN_OUT_NOT_ENOUGH_MATERIAL),
        (EErrCode.Rune_NotEnoughCurrency, PIN_OUT_NOT_ENOUGH_CURRENCY),
    ];

    /// <summary>
    /// Asking for the gauge isn't enough: RuneUtility must also allow it for this rune, or else 0
    /// is sent.
    /// </summary>
    public static void SetTarget(BindRuneData rune, bool use_gauge, bool is_run = false)
    {
        // Leaving out use_gauge makes this call bind to the base class's overload; otherwise it
        // would call itself.
        SetTarget(rune, is_run: is_run);
        (mIsUseEnforceGauge, BackupGauge) = (use_gauge && RuneUtility.IsCanUseGauge(rune), RuneUtility.CalcPlayerGauge(rune));
    }

    /// <summary>
    /// The request is quiet only as part of a run; a single enhancement is not.
    /// </summary>
    protected override WebAPI CreateRequest() =>
        new ReqRuneEnhance(new() { rune_id = TargetRune.iid, is_enforce_failure_gauge = mIsUseEnforceGauge ? 1 : 0 }, ResponseCallback, SerializeCompressMethod) { IsQuiet = IsRun };

    /// <summary>
    /// An attempt that didn't succeed comes through here too, so items, player and gauge are merged
    /// whatever the result, and only then is the result read.
    /// </summary>
    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqRuneEnhance.Response>(www), static body =>
    {
        Merge(body.runes, body.items, body.player);
        Hub.Player.Deserialize(body.rune_enforce_gauge);
        // Any number but 1 counts as no success.
        IsResultSuccess = body.result == 1;
    });
}

[NodeType("Rune/Req/Evo", DefaultNodeColor)]
[PackedAnswer<ReqRuneEvo.Response>]
[Pin(PIN_OUT_NOT_ENOUGH_MATERIAL, "Too little material", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_CURRENCY, "Too little money", PinTypes.Output)]
[Pin(PIN_OUT_IS_UPPER_LIMIT_FOR_EVO, "Wide awake", PinTypes.Output)]
[Pin(PIN_OUT_CAN_NOT_EVO_ENFORCE_SHORT, "Not strong enough", PinTypes.Output)]
public partial class FlowNode_ReqRuneEvo : RuneGrowthNode
{
    public const int PIN_OUT_NOT_ENOUGH_MATERIAL = 110, PIN_OUT_NOT_ENOUGH_CURRENCY = 111, PIN_OUT_IS_UPPER_LIMIT_FOR_EVO = 112, PIN_OUT_CAN_NOT_EVO_ENFORCE_SHORT = 113;

    protected override (EErrCode Code, int Pin)[] Refusals =>
    [
        (EErrCode.Rune_NotEnoughMaterial, PIN_OUT_NOT_ENOUGH_MATERIAL), (EErrCode.Rune_NotEnoughCurrency, PIN_OUT_NOT_ENOUGH_CURRENCY),
        (EErrCode.Rune_IsUpperLimitForEvo, PIN_OUT_IS_UPPER_LIMIT_FOR_EVO), (EErrCode.Rune_CanNotEvoEnforceShort, PIN_OUT_CAN_NOT_EVO_ENFORCE_SHORT),
    ];

    /// <summary>
    /// The rune's id is enough here; the cost index and evolution slot in the shared state are not
    /// sent.
    /// </summary>
    protected override WebAPI CreateRequest() => new ReqRuneEvo(new() { rune_id = TargetRune.iid }, ResponseCallback, SerializeCompressMethod);

    /// <summary>Awakening always costs something, so an answer without items isn't whole.</summary>
    protected override bool Apply(WWWResult www) =>
        Take(ReadBody<ReqRuneEvo.Response>(www) is { items: not null } whole ? whole : null, static body => Merge(body.runes, body.items, body.player));
}

[NodeType("Rune/Req/ResetParamBase", DefaultNodeColor)]
[PackedAnswer<ReqRuneResetParamBase.Response>]
[Pin(PIN_OUT_NOT_ENOUGH_MATERIAL, "Too little material", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_CURRENCY, "Too little money", PinTypes.Output)]
public partial class FlowNode_ReqRuneResetParamBase : RuneGrowthNode
{
    public const int PIN_OUT_NOT_ENOUGH_MATERIAL = 110, PIN_OUT_NOT_ENOUGH_CURRENCY = 111;

    protected override (EErrCode Code, int Pin)[] Refusals =>
        [(EErrCode.Rune_NotEnoughMaterial, PIN_OUT_NOT_ENOUGH_MATERIAL), (EErrCode.Rune_NotEnoughCurrency, PIN_OUT_NOT_ENOUGH_CURRENCY)];

    /// <summary>
    /// CostIndex is 0 unless the caller of SetTarget chose another.
    /// </summary>
    protected override WebAPI CreateRequest() =>
        new ReqRuneResetParamBase(new() { rune_id = TargetRune.iid, cost_index = CostIndex }, ResponseCallback, SerializeCompressMethod);

    /// <summary>
    /// Without a body nothing is merged and Take returns false, which Read passes on to Require.
    /// </summary>
    protected override bool Apply(WWWResult www) =>
        Take(ReadBody<ReqRuneResetParamBase.Response>(www), static body => Merge(body.runes, body.items, body.player));
}

[NodeType("Rune/Req/ResetStatusEvo", DefaultNodeColor)]
[PackedAnswer<ReqRuneResetStatusEvo.Response>]
[Pin(PIN_OUT_NOT_ENOUGH_MATERIAL, "Too little material", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_CURRENCY, "Too little money", PinTypes.Output)]
[Pin(PIN_OUT_NOT_FOUND_EVO_SLOT, "No such value", PinTypes.Output)]
public partial class FlowNode_ReqRuneResetStatusEvo : RuneGrowthNode
{
    public const int PIN_OUT_NOT_ENOUGH_MATERIAL = 110, PIN_OUT_NOT_ENOUGH_CURRENCY = 111, PIN_OUT_NOT_FOUND_EVO_SLOT = 112;

    protected override (EErrCode Code, int Pin)[] Refusals =>
    [
        (EErrCode.Rune_NotEnoughMaterial, PIN_OUT_NOT_ENOUGH_MATERIAL), (EErrCode.Rune_NotEnoughCurrency, PIN_OUT_NOT_ENOUGH_CURRENCY),
        (EErrCode.Rune_NotFoundEvoSlot, PIN_OUT_NOT_FOUND_EVO_SLOT),
    ];

    /// <summary>
    /// Besides enhancing, this is the only request here that turns quiet in a run; is_run changes
    /// nothing in the others. The slot must be the one worked out in SetTarget, as the list index
    /// may differ from it.
    /// </summary>
    protected override WebAPI CreateRequest() =>
        new ReqRuneResetStatusEvo(new() { rune_id = TargetRune.iid, cost_index = CostIndex, evo_slot = SelectedEvoSlot }, ResponseCallback, SerializeCompressMethod) { IsQuiet = IsRun };

    protected override bool Apply(WWWResult www) =>
        Take(ReadBody<ReqRuneResetStatusEvo.Response>(www), static body => Merge(body.runes, body.items, body.player));
}

[NodeType("Rune/Req/RuneParamEnhEvo", DefaultNodeColor)]
[PackedAnswer<ReqRuneParamEnhEvo.Response>]
[Pin(PIN_OUT_NOT_ENOUGH_MATERIAL, "Too little material", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_CURRENCY, "Too little money", PinTypes.Output)]
[Pin(PIN_OUT_NOT_FOUND_EVO_SLOT, "No such value", PinTypes.Output)]
[Pin(PIN_OUT_NULL_REQUEST, "Nothing to raise", PinTypes.Output)]
public partial class FlowNode_ReqRuneParamEnhEvo : RuneGrowthNode
{
    /// <summary>
    /// Output numbers differ between the nodes: too little material is 102 here, 103 when
    /// enhancing, and 110 for evolving and the resets. A graph's links can't be carried from one
    /// node to another unchecked.
    /// </summary>
    public const int PIN_OUT_NOT_ENOUGH_MATERIAL = 102, PIN_OUT_NOT_ENOUGH_CURRENCY = 103, PIN_OUT_NOT_FOUND_EVO_SLOT = 104, PIN_OUT_NULL_REQUEST = 110;

    protected override (EErrCode Code, int Pin)[] Refusals =>
    [
        (EErrCode.Rune_NotEnoughMaterial, PIN_OUT_NOT_ENOUGH_MATERIAL), (EErrCode.Rune_NotEnoughCurrency, PIN_OUT_NOT_ENOUGH_CURRENCY),
        (EErrCode.Rune_NotFoundEvoSlot, PIN_OUT_NOT_FOUND_EVO_SLOT),
    ];

    /// <summary>
    /// Without this check the empty rune that TargetRune starts with would be sent to the server,
    /// with slot 0. The test comes before base.Ask, which would build the request.
    /// </summary>
    protected override WebAPI? Ask() => TargetRune.Rune is null ? Skip(PIN_OUT_NULL_REQUEST) : base.Ask();

    protected override WebAPI CreateRequest() =>
        new ReqRuneParamEnhEvo(new() { rune_id = TargetRune.iid, cost_index = CostIndex, evo_slot = SelectedEvoSlot }, ResponseCallback, SerializeCompressMethod);

    /// <summary>
    /// As with enhancing, the costs are merged even if the result isn't 1.
    /// </summary>
    protected override bool Apply(WWWResult www) => Take(ReadBody<ReqRuneParamEnhEvo.Response>(www), static body =>
    {
        Merge(body.runes, body.items, body.player);
        IsResultSuccess = body.result == 1;
    });
}
