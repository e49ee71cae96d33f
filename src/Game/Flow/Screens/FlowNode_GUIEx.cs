namespace VIDA;

/// <summary>Opens a screen and hands it a list of values.</summary>
[NodeType("Common/GUIEX", DefaultNodeColor)]
[Pin(200, "Opened", PinTypes.Output, 200)]
[Pin(210, "Closed", PinTypes.Output, 210)]
public class FlowNode_GUIEx : FlowNode_GUI
{
    /// <summary>Adds what came with the last button event.</summary>
    public bool m_ButtonEventArg;
    public ValueType m_Type;
    public SerializeValueBehaviour? m_Object;
    public SerializeValueList m_ValueList = new();

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        var values = m_Type == ValueType.Direct ? m_ValueList : m_Object.OrNull()?.m_List;
        if (Instance is not { } screen || ListOf(screen) is not { } target || values is null) return;
        if (m_ButtonEventArg && FlowNode_ButtonEvent.currentValue is SerializeValueList sent) values.Write(sent);
        target.m_List.Write(values);
    }

    private static SerializeValueBehaviour? ListOf(GameObject screen)
    {
        if (screen.Get<SerializeValueBehaviour>() is { } own) return own;
        for (int i = 0; i < screen.Transform.ChildCount; i++)
            if (screen.Transform.Child(i).Get<SerializeValueBehaviour>() is { } found) return found;
        return screen.InChildren<SerializeValueBehaviour>();
    }

    public enum ValueType
    {
        Direct = 0,
        RefObject = 1,
    }
}
