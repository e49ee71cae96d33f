namespace VIDA;

/// <summary>Writes values into a screen's list, the shared globals or the list of the last button event.</summary>
[NodeType("SerializeValue/Set", DefaultNodeColor)]
[Pin(INPUT_SET, "設定", PinTypes.Input, INPUT_SET)]
[Pin(OUTPUT_SETED, "次へ", PinTypes.Output, OUTPUT_SETED)]
public class FlowNode_SerializeValueSet : FlowNode
{
    public const int INPUT_SET = 100;
    public const int OUTPUT_SETED = 110;

    public ValueType m_Type;
    public SerializeValueBehaviour? m_Object;
    public List<Value> m_Values = [];

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_SET) return;
        foreach (var value in m_Values) TargetOf(value.m_Key)?.Write(value.m_PropertyType, value.m_Value);
        ActivateOutputLinks(OUTPUT_SETED);
    }

    private SerializeValue? TargetOf(string key) => m_Type switch
    {
        ValueType.RefObject => m_Object.OrNull()?.m_List.GetField(key),
        ValueType.Global => new SerializeValue(SerializeValue.Type.Global, key, key),
        ValueType.ButtonEventArg => (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetField(key),
        _ => null,
    };

    public enum ValueType
    {
        RefObject = 0,
        Global = 1,
        ButtonEventArg = 2,
    }

    [Serializable]
    public class Value
    {
        public string m_Key = "";
        public SerializeValue.PropertyType m_PropertyType;
        public SerializeValue m_Value = new();
    }
}
