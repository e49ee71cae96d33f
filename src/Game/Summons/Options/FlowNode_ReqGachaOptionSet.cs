/*
 * Sends the three toggles of GachaOptionWindow to the server, but goes straight to success when
 * they equal what GachaManager holds. OnActivate makes that comparison through IsSameOption, Ask
 * builds the request, and Take hands the server's answer back to GachaManager.
 */
namespace VIDA;

/// <summary>Saves the switches of summoning, if any was changed.</summary>
[NodeType("System/Gacha/OptionSet", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, PIN_OUT_OUT_OF_PERIOD)]
[PackedAnswer<ReqGachaOptionSet.Response>]
public partial class FlowNode_ReqGachaOptionSet : RequestNode<ReqGachaOptionSet.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_OUT_OF_PERIOD = 201;

    public GachaOption GachaOptionWindow;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>
    /// Without a manager or its OptionData the pattern fails and this is false, so the options are
    /// sent rather than taken for saved. One differing switch is enough to send all three.
    /// </summary>
    private bool IsSameOption => GachaManager.GetInstanceIfInitialized()?.OptionData is { } kept
        && kept.IsSkipAnimation == GachaOptionWindow.IsSkipToggleOn
        && kept.IsAutoDisassemblyRare2 == GachaOptionWindow.IsDisassemblyRare2ToggleOn
        && kept.IsAutoDisassemblyRare3 == GachaOptionWindow.IsDisassemblyRare3ToggleOn;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_REQUEST && IsSameOption) Finish(PIN_OUT_SUCCESS);
        else base.OnActivate(pinID);
    }

    /// <summary>
    /// The request carries ints, so each switch becomes 1 or 0.
    /// </summary>
    protected override WebAPI Ask() => new ReqGachaOptionSet(new()
    {
        is_skip_animation = GachaOptionWindow.IsSkipToggleOn ? 1 : 0,
        auto_disassembly_rare2 = GachaOptionWindow.IsDisassemblyRare2ToggleOn ? 1 : 0,
        auto_disassembly_rare3 = GachaOptionWindow.IsDisassemblyRare3ToggleOn ? 1 : 0,
    });

    protected override void Take(ReqGachaOptionSet.Response body) => GachaManager.GetInstanceIfInitialized()?.SetGachaOption(body.options);
}
