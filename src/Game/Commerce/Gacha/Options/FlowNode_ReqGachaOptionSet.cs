/*
 * Compares the toggles of the option window with the options that GachaManager keeps, and sends
 * them only if they differ. The options in the answer then go back to GachaManager, so the server
 * has the last word on what is kept.
 */
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Saves the switches of summoning, if any was changed.</summary>
[NodeType("System/Gacha/OptionSet", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, PIN_OUT_OUT_OF_PERIOD)]
[PackedAnswer<ReqGachaOptionSet.Response>]
public partial class FlowNode_ReqGachaOptionSet : FlowNode_GachaRequest
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_OUT_OF_PERIOD = 201;

    public GachaOption GachaOptionWindow;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        // The same method goes into the request below, so that question and answer are packed
        // alike.
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (IsSameOption()) Finish(PIN_OUT_SUCCESS);
        else Send(new ReqGachaOptionSet(CreateRequest(), ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www)
    {
        // Read ahead of the error check, but used only once IsRefused has found no error.
        var body = ReadBody<ReqGachaOptionSet.Response>(www);
        if (IsRefused()) return;
        if (body is null)
        {
            OnFailed();
            return;
        }
        GachaManager.GetInstanceIfInitialized()?.SetGachaOption(body.options);
        Network.RemoveAPI();
        Finish(PIN_OUT_SUCCESS);
    }

    /// <summary>
    /// Without a manager or kept options this is false, so the toggles are sent. One difference is
    /// enough, such as a kept skip of true with its toggle off.
    /// </summary>
    private bool IsSameOption() => GachaManager.GetInstanceIfInitialized()?.OptionData is { } kept
        && kept.IsSkipAnimation == GachaOptionWindow.IsSkipToggleOn
        && kept.IsAutoDisassemblyRare2 == GachaOptionWindow.IsDisassemblyRare2ToggleOn
        && kept.IsAutoDisassemblyRare3 == GachaOptionWindow.IsDisassemblyRare3ToggleOn;

    /// <summary>
    /// Sends all three switches, changed or not, as 1 for on and 0 for off.
    /// </summary>
    private ReqGachaOptionSet.RequestParam CreateRequest() => new()
    {
        options = new Json_GachaOption
        {
            is_skip_animation = GachaOptionWindow.IsSkipToggleOn ? 1 : 0,
            auto_disassembly_rare2 = GachaOptionWindow.IsDisassemblyRare2ToggleOn ? 1 : 0,
            auto_disassembly_rare3 = GachaOptionWindow.IsDisassemblyRare3ToggleOn ? 1 : 0,
        },
    };
}
