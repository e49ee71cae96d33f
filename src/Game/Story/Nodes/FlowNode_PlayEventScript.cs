using System.Collections;

namespace VIDA;

/// <summary>Plays a story outside of any battle.</summary>
[NodeType("VIDA/Play Event Script")]
[Pin(1, "Start", PinTypes.Input)]
[Pin(10, "Finished", PinTypes.Output)]
public class FlowNode_PlayEventScript : FlowNode
{
    public string ScriptID = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || Enabled) return;
        Enabled = true;
        StartTask(PlayAsync());
    }

    private IEnumerator PlayAsync()
    {
        yield return EventScript.Play(ScriptID);
        EventScript.ReportTutorialStep(ScriptID);
        EventScript.ActiveButtons(false);
        Enabled = false;
        ActivateOutputLinks(10);
    }
}

/// <summary>Marks a place in a graph by the name of a script, and goes on.</summary>
[NodeType("Common/Script")]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ExecuteScript : FlowNode
{
    public string ScriptName = "";

    public override string GetCaption() => base.GetCaption() + ":" + ScriptName;

    public override void OnActivate(int pinID) => ActivateOutputLinks(1);
}

[NodeType("Event/Call")]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_EventCall : FlowNode
{
    /// <summary>None for the node's own object.</summary>
    public GameObject? Target;
    public string Key = "", Value = "";

    public override void OnActivate(int pinID)
    {
        (Target.OrNull() ?? GameObject).Get<EventCall>()?.Invoke(Key, Value);
        ActivateOutputLinks(1);
    }
}
