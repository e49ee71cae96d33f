/*
 * On and Off speak of sleep, not of the screen: pin 101 keeps the device awake and pin 100
 * restores the default. Any input then goes on to Out.
 */
namespace VIDA;

/// <summary>Asks for the screen to stay on, or withdraws that.</summary>
[NodeType("Common/SetSleep", DefaultNodeColor)]
[Pin(100, "On", PinTypes.Input, 0)]
[Pin(101, "Off", PinTypes.Input, 1)]
[Pin(1, "Out", PinTypes.Output, 2)]
public class FlowNode_SetSleep : FlowNode
{
    public static int On => 100;
    public static int Off => 101;

    public override void OnActivate(int pinID)
    {
        if (pinID == Off) GameUtility.SetNeverSleep();
        else if (pinID == On) GameUtility.SetDefaultSleepSetting();
        ActivateOutputLinks(1);
    }
}
