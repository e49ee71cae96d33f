/*
 * Input 100 stores CurrEventName in GlobalVars as the way back and raises EventName; input 101
 * raises the stored name. That name is shared by all these nodes, so the latest one to act decides
 * where Back leads.
 */
namespace VIDA;

/// <summary>Raises an event that changes the screen, and remembers the event that leads back.</summary>
[NodeType("Event/TriggerGlobalEventExt", DefaultNodeColor)]
[Pin(101, "Back", PinTypes.Input, 0)]
public class FlowNode_TriggerGlobalEventExt : FlowNode_TriggerGlobalEvent
{
    public string CurrEventName = "";
    public bool SceneChange;

    public override void OnActivate(int pinID)
    {
        if (pinID == 100 && !string.IsNullOrEmpty(EventName))
        {
            // Stored before raising, because listeners run inside the call and may read it.
            GlobalVars.PreEventName = CurrEventName;
            Raise(EventName);
        }
        else if (pinID == 101)
        {
            // With nothing stored, Back raises this node's own EventName.
            string back = string.IsNullOrEmpty(GlobalVars.PreEventName) ? EventName : GlobalVars.PreEventName;
            if (!string.IsNullOrEmpty(back)) Raise(back);
            GlobalVars.PreEventName = CurrEventName;
        }
    }

    private void Raise(string name)
    {
        // Set before the event, so that its listeners already find it.
        GlobalVars.ForceSceneChange = SceneChange;
        GlobalEvent.Invoke(name, this);
        ActivateOutputLinks(1);
    }
}
