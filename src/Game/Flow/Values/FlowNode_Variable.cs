namespace VIDA;

/// <summary>A named text that all graphs and the program share, for as long as the program runs.</summary>
[NodeType("Common/Variable", DefaultNodeColor)]
[Pin(PIN_IN_SET, "Set", PinTypes.Input, 1)]
[Pin(PIN_IN_COMPARE, "Compare", PinTypes.Input, 2)]
[Pin(PIN_IN_SET_IF_NULL, "SetIfNull", PinTypes.Input, 3)]
[Pin(PIN_OUT_ASSIGNED, "Assigned", PinTypes.Output, 9)]
[Pin(PIN_OUT_EQUAL, "== Variable", PinTypes.Output, 10)]
[Pin(PIN_OUT_UNEQUAL, "!= Variable", PinTypes.Output, 11)]
[Pin(PIN_OUT_LESS, "< Variable", PinTypes.Output, 12)]
[Pin(PIN_OUT_AT_MOST, "<= Variable", PinTypes.Output, 13)]
[Pin(PIN_OUT_MORE, "> Variable", PinTypes.Output, 14)]
[Pin(PIN_OUT_AT_LEAST, ">= Variable", PinTypes.Output, 15)]
public class FlowNode_Variable : FlowNode
{
    public const int PIN_IN_SET = 1, PIN_IN_COMPARE = 2, PIN_IN_SET_IF_NULL = 3;
    public const int PIN_OUT_ASSIGNED = 9, PIN_OUT_EQUAL = 10, PIN_OUT_UNEQUAL = 11, PIN_OUT_LESS = 12, PIN_OUT_AT_MOST = 13;
    public const int PIN_OUT_MORE = 14, PIN_OUT_AT_LEAST = 15;

    private static readonly Dictionary<string, string?> mKeyValues = [];

    public string Name = "";
    public string Value = "";

    public static string? Get(string name) => mKeyValues.GetValueOrDefault(name);

    public static void Set(string name, string? value) => mKeyValues[name] = value;

    public override string[] GetInfoLines() => string.IsNullOrEmpty(Name) ? base.GetInfoLines() : [$"{Name} : {Value}"];

    public override void OnActivate(int pinID)
    {
        if (string.IsNullOrEmpty(Name)) return;
        switch (pinID)
        {
            case PIN_IN_SET:
                Set(Name, Value);
                ActivateOutputLinks(PIN_OUT_ASSIGNED);
                break;
            case PIN_IN_COMPARE:
                if (!mKeyValues.TryGetValue(Name, out string? known)) EngineLog.Warning($"No variable has this name:{Name}");
                ActivateOutputLinks(known == Value ? PIN_OUT_EQUAL : PIN_OUT_UNEQUAL);
                break;
            case PIN_IN_SET_IF_NULL:
                if (Get(Name) is null) Set(Name, Value);
                ActivateOutputLinks(PIN_OUT_ASSIGNED);
                break;
        }
    }
}
