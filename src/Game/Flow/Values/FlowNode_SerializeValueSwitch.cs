namespace VIDA;

/// <summary>Fires the output of the first case that equals a value.</summary>
[NodeType("SerializeValue/Switch", DefaultNodeColor)]
[Pin(INPUT_OPERATOR, "スイッチ分岐", PinTypes.Input, INPUT_OPERATOR)]
[Pin(OUTPUT_DEFAULT, "DEFAULT", PinTypes.Output, OUTPUT_DEFAULT)]
public class FlowNode_SerializeValueSwitch : FlowNode
{
    public const int INPUT_OPERATOR = 100;
    public const int OUTPUT_TOP = 200;
    public const int OUTPUT_DEFAULT = 9999;

    public FlowOperand m_Value = new();
    public List<Case> m_Case = [];
    public SerializeValue.PropertyType m_PropertyType;

    public override Pin[] GetDynamicPins() =>
        [.. m_Case.Where(c => c.isValid).Select(c => c.ToPin(m_PropertyType)).OfType<Pin>()];

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_OPERATOR) return;
        var value = m_Value.Get();
        var match = value is null ? null : m_Case.Find(c => c.isValid && c.Get() is { } other && value.Equal(m_PropertyType, other));
        ActivateOutputLinks(match?.GetPinId() ?? OUTPUT_DEFAULT);
    }

    [Serializable]
    public class Case : FlowOperand
    {
        /// <summary>Its output, counted from <see cref="OUTPUT_TOP"/>; -1 for none.</summary>
        public int m_Pin = -1;

        public bool isValid => m_Pin != -1;

        public int GetPinId() => m_Pin + OUTPUT_TOP;

        public Pin? ToPin(SerializeValue.PropertyType type) =>
            Get() is { } value ? new Pin(GetPinId(), value.GetPropertyName(type), PinTypes.Output, GetPinId()) : null;
    }
}
