namespace VIDA;

/// <summary>Fires the output that belongs to a variable's value.</summary>
[NodeType("Common/VariableSwitch", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_DEFAULT, "Default", PinTypes.Output, 10)]
public class FlowNode_VariableSwitch : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_OUTPUT_DEFAULT = 10;

    public string Name = "";

    /// <summary>Outputs from the one after <see cref="PIN_OUTPUT_DEFAULT"/> on, in order.</summary>
    public PinVariables[] mPinList = [];

    public override string[] GetInfoLines() => string.IsNullOrEmpty(Name) ? base.GetInfoLines() : [Name];

    public override Pin[] GetDynamicPins() => Array.ConvertAll(mPinList, p => p.pin);

    public override void OnActivate(int pinID)
    {
        string? value = FlowNode_Variable.Get(Name);
        int index = Array.FindIndex(mPinList, p => p.value == value);
        ActivateOutputLinks(PIN_OUTPUT_DEFAULT + 1 + index);
    }
}
