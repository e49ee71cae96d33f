/*
 * Lets a graph take, free or clear button locks, one input pin for each action, and then fires its
 * output. Locks are counted per key, so each Lock needs its own UnLock.
 */
namespace VIDA;

[NodeType("Event/ButtonEventLock", DefaultNodeColor)]
[Pin(PIN_IN_LOCK, "Lock", PinTypes.Input)]
[Pin(PIN_IN_UNLOCK, "UnLock", PinTypes.Input)]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input)]
[Pin(PIN_IN_RESET_ALL, "AllReset", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output)]
public class FlowNode_ButtonEventLock : FlowNode
{
    public const int PIN_IN_LOCK = 1, PIN_IN_UNLOCK = 2, PIN_IN_RESET = 3, PIN_IN_RESET_ALL = 4, PIN_OUT_DONE = 10;

    public string LockKey = "";

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_LOCK: ButtonEvent.Lock(LockKey); break;
            case PIN_IN_UNLOCK: ButtonEvent.UnLock(LockKey); break;
            // Drops the key whatever its count, but does nothing for an empty key.
            case PIN_IN_RESET: ButtonEvent.ResetLock(LockKey); break;
            // Clears the listeners as well as the locks.
            case PIN_IN_RESET_ALL: ButtonEvent.Reset(); break;
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
