namespace VIDA;

/// <summary>Gives a variable the value that belongs to the input pin.</summary>
[NodeType("Common/VariableSet", DefaultNodeColor)]
[Pin(PIN_OUTPUT, "Default", PinTypes.Output, 0)]
public class FlowNode_VariableSet : FlowNode
{
    public const int PIN_OUTPUT = 0;
    public const int PIN_INPUT_START_INDEX = 10;

    public string Name = "";

    /// <summary>Inputs from <see cref="PIN_INPUT_START_INDEX"/> on, in order.</summary>
    public PinVariables[] mPinList = [];

    public override string[] GetInfoLines() => string.IsNullOrEmpty(Name) ? base.GetInfoLines() : [Name];

    public override Pin[] GetDynamicPins() => Array.ConvertAll(mPinList, p => p.pin);

    public override void OnActivate(int pinID)
    {
        if (mPinList[pinID - PIN_INPUT_START_INDEX] is { } entry) FlowNode_Variable.Set(Name, entry.value);
        ActivateOutputLinks(PIN_OUTPUT);
    }
}
