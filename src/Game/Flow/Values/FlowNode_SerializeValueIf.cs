namespace VIDA;

/// <summary>Goes one way or the other by comparing two values.</summary>
[NodeType("SerializeValue/If", DefaultNodeColor)]
[Pin(INPUT_OPERATOR, "条件分岐", PinTypes.Input, INPUT_OPERATOR)]
[Pin(OUTPUT_SUCCESS, "真", PinTypes.Output, OUTPUT_SUCCESS)]
[Pin(OUTPUT_FAILURE, "偽", PinTypes.Output, OUTPUT_FAILURE)]
public class FlowNode_SerializeValueIf : FlowNode
{
    public const int INPUT_OPERATOR = 100;
    public const int OUTPUT_SUCCESS = 110;
    public const int OUTPUT_FAILURE = 120;

    public FlowOperand m_Value1 = new();
    public FlowOperand m_Value2 = new();
    public SerializeValue.PropertyType m_PropertyType;
    public Operator m_Operator;

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_OPERATOR) return;
        bool holds = m_Value1.Get() is { } a && m_Value2.Get() is { } b && Holds(a, b);
        ActivateOutputLinks(holds ? OUTPUT_SUCCESS : OUTPUT_FAILURE);
    }

    private bool Holds(SerializeValue a, SerializeValue b) => m_Operator switch
    {
        Operator.Equal => a.Equal(m_PropertyType, b),
        Operator.NotEqual => !a.Equal(m_PropertyType, b),
        Operator.Greater => a.Greater(m_PropertyType, b),
        Operator.EqualGreater => a.EqualGreater(m_PropertyType, b),
        Operator.Less => a.Less(m_PropertyType, b),
        Operator.EqualLess => a.EqualLess(m_PropertyType, b),
        _ => false,
    };

    public enum Operator
    {
        Equal = 0,
        NotEqual = 1,
        Greater = 2,
        EqualGreater = 3,
        Less = 4,
        EqualLess = 5,
    }
}
