namespace VIDA;

/// <summary>Writes a value into all fields of a group.</summary>
[NodeType("SerializeValue/GroupSet", DefaultNodeColor)]
[Pin(INPUT_SET, "設定", PinTypes.Input, INPUT_SET)]
[Pin(OUTPUT_SETED, "次へ", PinTypes.Output, OUTPUT_SETED)]
public class FlowNode_SerializeValueGroupSet : FlowNode
{
    public const int INPUT_SET = 100;
    public const int OUTPUT_SETED = 110;

    public ValueType m_Type;
    public SerializeValueBehaviour? m_Object;
    public List<Value> m_Values = [];

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_SET) return;
        var target = m_Type == ValueType.RefObject ? m_Object.OrNull()?.m_List : FlowNode_ButtonEvent.currentValue as SerializeValueList;
        foreach (var value in m_Values)
            foreach (var field in target?.GetFields(value.m_Group) ?? []) field.Write(value.m_PropertyType, value.m_Value);
        ActivateOutputLinks(OUTPUT_SETED);
    }

    public enum ValueType
    {
        RefObject = 0,
        ButtonEventArg = 1,
    }

    [Serializable]
    public class Value
    {
        public int m_Group;
        public SerializeValue.PropertyType m_PropertyType;
        public SerializeValue m_Value = new();
    }
}
