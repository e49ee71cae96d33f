namespace VIDA;

[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(102, "WaitingForSetup", PinTypes.Output, 102)]
[Pin(103, "Empty", PinTypes.Output, 103), Pin(104, "Not Available", PinTypes.Output, 104)]
public abstract class WareListNode : FlowNode
{
    /// <summary>Ends the node unless there is something to show.</summary>
    protected bool CanShow(bool isSetUp, int count)
    {
        int end = GlobalVars.IAPBan ? 104 : !isSetUp ? 102 : count == 0 ? 103 : 0;
        if (end != 0) ActivateOutputLinks(end);
        return end == 0;
    }
}
