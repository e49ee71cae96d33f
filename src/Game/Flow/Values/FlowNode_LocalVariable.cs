namespace VIDA;

[NodeType("Common/LocalVariable", 0xD8D08D)]
[Pin(PIN_IN_SET, "Set", PinTypes.Input, PIN_IN_SET)]
[Pin(PIN_IN_COMPARE, "Compare", PinTypes.Input, PIN_IN_COMPARE)]
[Pin(PIN_IN_SET_IF_NULL, "SetIfNull", PinTypes.Input, PIN_IN_SET_IF_NULL)]
[Pin(PIN_OUT_SET, "Set", PinTypes.Output, PIN_OUT_SET)]
[Pin(PIN_OUT_EQUAL, "Equal", PinTypes.Output, PIN_OUT_EQUAL)]
[Pin(PIN_OUT_NOT_EQUAL, "Not Equal", PinTypes.Output, PIN_OUT_NOT_EQUAL)]
public class FlowNode_LocalVariable : FlowNode
{
    public const int PIN_IN_SET = 1;
    public const int PIN_IN_COMPARE = 2;
    public const int PIN_IN_SET_IF_NULL = 3;
    public const int PIN_OUT_SET = 11;
    public const int PIN_OUT_EQUAL = 21;
    public const int PIN_OUT_NOT_EQUAL = 22;

    public string Key = "";
    public string Value = "";

    public override void OnActivate(int pinID)
    {
        if (string.IsNullOrEmpty(Key))
        {
            DebugUtility.LogError("Key is not set.");
            return;
        }
        var variables = this.RequireComponent<LocalVariable>();
        switch (pinID)
        {
            case PIN_IN_SET:
            case PIN_IN_SET_IF_NULL:
                if (pinID == PIN_IN_SET || !variables.Exists(Key)) variables.Set(Key, Value);
                ActivateOutputLinks(PIN_OUT_SET);
                break;
            case PIN_IN_COMPARE when !variables.Exists(Key):
                DebugUtility.LogError("Key is not exists.");
                break;
            case PIN_IN_COMPARE:
                ActivateOutputLinks(variables.Equal(Key, Value) ? PIN_OUT_EQUAL : PIN_OUT_NOT_EQUAL);
                break;
        }
    }
}
