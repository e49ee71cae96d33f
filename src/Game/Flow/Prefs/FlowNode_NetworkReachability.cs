namespace VIDA;

[NodeType("Network/NetworkReachability", DefaultNodeColor)]
[Pin(PIN_ID_IN, "In", PinTypes.Input)]
[Pin(PIN_ID_WIFI, "Wifi", PinTypes.Output)]
[Pin(PIN_ID_CARRIER, "Carrier", PinTypes.Output)]
[Pin(PIN_ID_NOT_CONNECTED, "Not Connected", PinTypes.Output)]
public class FlowNode_NetworkReachability : FlowNode
{
    public const int PIN_ID_IN = 1;
    public const int PIN_ID_WIFI = 2;
    public const int PIN_ID_CARRIER = 3;
    public const int PIN_ID_NOT_CONNECTED = 4;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_ID_IN) return;
        ActivateOutputLinks(Application.Reachability switch
        {
            Reachability.Local => PIN_ID_WIFI,
            Reachability.Carrier => PIN_ID_CARRIER,
            _ => PIN_ID_NOT_CONNECTED,
        });
    }
}
