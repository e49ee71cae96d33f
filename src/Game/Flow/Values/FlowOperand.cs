namespace VIDA;

/// <summary>A value that a node compares: its own, or a field of a screen's list or of the last button event.</summary>
[Serializable]
public class FlowOperand
{
    public ValueType m_Type;
    public SerializeValueBehaviour? m_Object;
    public string? m_Key;
    public SerializeValue m_Value = new();

    public SerializeValue? Get() => m_Type switch
    {
        ValueType.Direct => m_Value,
        ValueType.RefObject => m_Object.OrNull()?.m_List.GetField(m_Key),
        ValueType.ButtonEventArg => (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetField(m_Key),
        _ => null,
    };

    public void Clear()
    {
        (m_Object, m_Key) = (null, null);
        m_Value.Clear();
    }

    public enum ValueType
    {
        Direct = 0,
        RefObject = 1,
        ButtonEventArg = 2,
    }
}
