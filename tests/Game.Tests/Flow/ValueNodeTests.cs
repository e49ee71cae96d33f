/*
 * Covers nodes that set, compare and switch on values from four places: shared variables,
 * variables of one object, value lists on a component, and static members of GlobalVars. The nodes
 * are activated by pin and the outputs they choose are read from Recorder.Seen, whose order
 * therefore tells the results of the comparisons.
 */
using Kind = VIDA.SerializeValue.PropertyType;

namespace VIDA.Tests;

public sealed class ValueNodeTests : GameTest
{
    public ValueNodeTests() => Recorder.Seen.Clear();

    [Fact]
    public void Shared_variables_are_set_once_compared_as_text_and_switched_on()
    {
        // Shared variables are static, so the instance number keeps the name apart from those of
        // other tests.
        var node = Graphs.Node<FlowNode_Variable>(9, 10, 11);
        (node.Name, node.Value) = ("door" + node.InstanceId, "1");
        node.Activate(2);
        node.Activate(3);
        FlowNode_Variable.Set(node.Name, "01");
        // Pin 3 writes just where nothing is set yet: "01" stays and does not become "1" again.
        node.Activate(3);
        node.Activate(2);
        Assert.Equal("01", FlowNode_Variable.Get(node.Name));
        // Pin 2 compares and leaves by 11 both times, first because nothing is set, then because
        // "01" and "1" differ as text.
        Assert.Equal(["11:1", "9:1", "9:1", "11:1"], Recorder.Seen);

        Recorder.Seen.Clear();
        var set = Graphs.Node<FlowNode_VariableSet>(0);
        var choose = Graphs.Node<FlowNode_VariableSwitch>(10, 11, 12);
        set.Name = choose.Name = node.Name;
        set.mPinList = choose.mPinList =
        [
            new() { pin = new(10, "a", PinTypes.Input), value = "a" },
            new() { pin = new(11, "b", PinTypes.Input), value = "b" },
        ];
        choose.Activate(0);
        set.Activate(11);
        choose.Activate(0);
        // "01" fits no case and leaves by 10; after pin 11 has stored "b", the second case leaves
        // by 12.
        Assert.Equal(["10:1", "0:1", "12:1"], Recorder.Seen);
        Assert.Throws<IndexOutOfRangeException>(() => set.Activate(9));
    }

    [Fact]
    public void Local_variables_belong_to_one_object()
    {
        var node = Graphs.Node<FlowNode_LocalVariable>(11, 21, 22);
        (node.Key, node.Value) = ("k", "1");
        // Comparing before the key exists logs an error and fires no output.
        node.Activate(2);
        Assert.Equal(["Error: [Error]Key is not exists."], Errors);
        node.Activate(1);
        // A second node on the same object sees the same variable. It borrows the links too, so
        // both write to the same recorders.
        var twin = node.GameObject.Add<FlowNode_LocalVariable>();
        (twin.Key, twin.Value, twin.OutputLinks) = ("k", "2", node.OutputLinks);
        twin.Activate(3);
        twin.Activate(2);
        node.Activate(2);
        // Pin 3 of the twin does not overwrite the "1" already there, so its "2" leaves by 22 as
        // different and the first node by 21 as equal.
        Assert.Equal(["11:1", "11:1", "22:1", "21:1"], Recorder.Seen);
    }

    [Fact]
    public void Values_are_written_compared_and_switched_on()
    {
        var values = new GameObject("values").Add<SerializeValueBehaviour>();
        values.m_List.SetField("level", 1);
        var set = Graphs.Node<FlowNode_SerializeValueSet>(110);
        set.m_Object = values;
        // The key "none" is not in the list; it must not keep the node from writing "level" and
        // going on.
        set.m_Values = [new() { m_Key = "level", m_PropertyType = Kind.Int, m_Value = new("", 7) }, new() { m_Key = "none" }];
        set.Activate(100);
        Assert.Equal(7, values.m_List.GetInt("level"));

        set.m_Type = FlowNode_SerializeValueSet.ValueType.Global;
        set.m_Values = [new() { m_Key = "BeforeCoin", m_PropertyType = Kind.Int, m_Value = new("", 9) }];
        set.Activate(100);
        Assert.Equal(9, GlobalVars.BeforeCoin);

        var test = Graphs.Node<FlowNode_SerializeValueIf>(110, 120);
        test.m_Value1 = new() { m_Type = FlowOperand.ValueType.RefObject, m_Object = values, m_Key = "level" };
        test.m_Value2 = new() { m_Value = new("", 6) };
        test.m_Operator = FlowNode_SerializeValueIf.Operator.Greater;
        test.m_PropertyType = Kind.Int;
        test.Activate(100);
        // The same operands by another type: Greater holds for the numbers 7 and 6, but as String
        // the node leaves by 120.
        test.m_PropertyType = Kind.String;
        test.Activate(100);

        var choose = Graphs.Node<FlowNode_SerializeValueSwitch>(200, 203, 9999);
        choose.m_Value = test.m_Value1;
        choose.m_PropertyType = Kind.Int;
        choose.m_Case = [new() { m_Pin = 0, m_Value = new("", 5) }, new() { m_Pin = 3, m_Value = new("", 7) }];
        choose.Activate(100);
        Assert.Equal(["5", "7"], choose.GetDynamicPins().Select(p => p.Name));
        // The value 7 matches the case with m_Pin 3, which leaves by 200 + 3.
        Assert.Equal(["110:1", "110:1", "110:1", "120:1", "203:1"], Recorder.Seen);
    }
}
