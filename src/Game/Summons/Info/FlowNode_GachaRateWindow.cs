/*
 * Places a GachaInfoRateWindow in the flow graph, handing its parameters to the host and taking
 * the pin numbers from the window's own class so that both agree.
 */
namespace VIDA;

/// <summary>Hosts the list of chances.</summary>
[NodeType("UI/Gacha/RateWindow", DefaultNodeColor)]
[Pin(GachaInfoRateWindow.PIN_IN_SHOW, "Show", PinTypes.Input, GachaInfoRateWindow.PIN_IN_SHOW)]
[Pin(GachaInfoRateWindow.PIN_OUT_SHOWN, "Shown", PinTypes.Output, GachaInfoRateWindow.PIN_OUT_SHOWN)]
public class FlowNode_GachaRateWindow : FlowWindowHost
{
    public GachaInfoRateWindow.SerializeParam Window = new();

    protected override FlowWindowBase.SerializeParamBase[] Windows => [Window];
}
