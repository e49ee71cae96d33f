namespace VIDA;

[NodeType("Event/ButtonEventLock", DefaultNodeColor)]
[Pin(1, "Lock", PinTypes.Input)]
[Pin(2, "UnLock", PinTypes.Input)]
[Pin(3, "Reset", PinTypes.Input)]
[Pin(4, "AllReset", PinTypes.Input)]
[Pin(10, "Out", PinTypes.Output)]
public class FlowNode_ButtonEventLock : FlowNode
{
    public string LockKey = "";

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case 1: ButtonEvent.Lock(LockKey); break;
            case 2: ButtonEvent.UnLock(LockKey); break;
            case 3: ButtonEvent.ResetLock(LockKey); break;
            case 4: ButtonEvent.Reset(); break;
        }
        ActivateOutputLinks(10);
    }
}
