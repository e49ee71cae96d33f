namespace VIDA;

/// <summary>Raises the event that belongs to the input pin.</summary>
[NodeType("Common/TriggerGlobalEventMultiInput", DefaultNodeColor)]
[Pin(PIN_OUTPUT, "Output", PinTypes.Output, PIN_OUTPUT)]
public class FlowNode_TriggerGlobalEventMultiInput : FlowNode
{
    public const int PIN_INPUT_DEFAULT = 0;
    public const int PIN_OUTPUT = 1000;

    /// <summary>Inputs from 0 on, in order, each with the name of its event.</summary>
    public PinVariables[] mPinList = [];
    public bool mForceSceneChange;

    public override Pin[] GetDynamicPins() => Array.ConvertAll(mPinList, p => p.pin);

    public override void OnActivate(int pinID)
    {
        if (pinID < 0 || pinID >= mPinList.Length) return;
        string name = mPinList[pinID].value;
        if (!string.IsNullOrEmpty(name))
        {
            GlobalVars.ForceSceneChange = mForceSceneChange;
            GlobalEvent.Invoke(name, this);
        }
        ActivateOutputLinks(PIN_OUTPUT);
    }
}
