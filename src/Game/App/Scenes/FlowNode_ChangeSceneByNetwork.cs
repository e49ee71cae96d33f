/*
 * Turns the result of the last network request into one of three output pins. It only picks the
 * pin; the graph linked to it has to do the move.
 */
namespace VIDA;

/// <summary>Goes where the server's last answer sends the player.</summary>
[NodeType("Scene/ChangeSceneByNetwork", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "Input", PinTypes.Input, PIN_IN_INPUT)]
[Pin(PIN_OUT_DO_NOTHING, "なにもしない", PinTypes.Output, PIN_OUT_DO_NOTHING)]
[Pin(PIN_OUT_GO_TO_HOME, "強制的にホームに遷移", PinTypes.Output, PIN_OUT_GO_TO_HOME)]
[Pin(PIN_OUT_RELOAD_SCENE, "強制的にシーンを再読み込み", PinTypes.Output, PIN_OUT_RELOAD_SCENE)]
public class FlowNode_ChangeSceneByNetwork : FlowNode
{
    public const int PIN_IN_INPUT = 0, PIN_OUT_DO_NOTHING = 10, PIN_OUT_GO_TO_HOME = 11, PIN_OUT_RELOAD_SCENE = 12;

    /// <summary>
    /// An input other than 0 gives pin 10 without looking at the result, and so does a result that
    /// isn't listed, so one output fires per activation.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(pinID != PIN_IN_INPUT ? PIN_OUT_DO_NOTHING : Network.RequestResult switch
    {
        Network.RequestResults.ServerNotifyAndGoToHome => PIN_OUT_GO_TO_HOME,
        Network.RequestResults.ServerNotifyAndReloadScene => PIN_OUT_RELOAD_SCENE,
        _ => PIN_OUT_DO_NOTHING,
    });
}
