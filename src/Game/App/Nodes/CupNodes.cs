/*
 * Steers graphs by the state of the cup that VersusDraft4thAnniversary holds. One node picks the
 * pin for the player's standing, the other compares the server's time with the cup's dates.
 */
namespace VIDA;

[NodeType("KestruneCup/Apply", DefaultNodeColor)]
[Pin(PIN_INPUT, "input", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_QUALIFYING, "予選", PinTypes.Output, 10)]
[Pin(PIN_OUTPUT_CAN_APPLY, "応募可能", PinTypes.Output, 11)]
[Pin(PIN_OUTPUT_DEFEAT, "敗退", PinTypes.Output, 12)]
public class FlowNode_IsApplyKestruneCup : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_OUTPUT_QUALIFYING = 10;
    public const int PIN_OUTPUT_CAN_APPLY = 11;
    public const int PIN_OUTPUT_DEFEAT = 12;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT) return;
        // Enable is asked first, so while it is set the result is the qualifying pin whatever
        // IsDefeat says.
        ActivateOutputLinks(
            VersusDraft4thAnniversary.Enable ? PIN_OUTPUT_QUALIFYING
            : VersusDraft4thAnniversary.IsDefeat ? PIN_OUTPUT_CAN_APPLY
            : PIN_OUTPUT_DEFEAT);
    }
}

/// <summary>Whether the cup runs. Without its dates nothing follows.</summary>
[NodeType("KestruneCup/Period", DefaultNodeColor)]
[Pin(PIN_INPUT, "input", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_IN_PERIOD, "in_period", PinTypes.Output, 10)]
[Pin(PIN_OUTPUT_OVER, "over", PinTypes.Output, 11)]
public class FlowNode_IsPeriodKestruneCup : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_OUTPUT_IN_PERIOD = 10;
    public const int PIN_OUTPUT_OVER = 11;

    public override void OnActivate(int pinID)
    {
        var (begin, end) = (VersusDraft4thAnniversary.BeginAt, VersusDraft4thAnniversary.EndAt);
        // Tested before parsing, as either date may be missing.
        if (pinID != PIN_INPUT || string.IsNullOrEmpty(begin) || string.IsNullOrEmpty(end)) return;
        var now = TimeManager.ServerTime;
        // Both ends belong to the period. Any time outside it, before the beginning as well as
        // after the end, leads to PIN_OUTPUT_OVER.
        ActivateOutputLinks(MasterDate.Parse(begin) <= now && now <= MasterDate.Parse(end) ? PIN_OUTPUT_IN_PERIOD : PIN_OUTPUT_OVER);
    }
}
