namespace VIDA;

/// <summary>A named text that all graphs and the program share, for as long as the program runs.</summary>
[NodeType("Common/Variable", DefaultNodeColor)]
[Pin(1, "Set", PinTypes.Input, 1)]
[Pin(2, "Compare", PinTypes.Input, 2)]
[Pin(3, "SetIfNull", PinTypes.Input, 3)]
[Pin(9, "Assigned", PinTypes.Output, 9)]
[Pin(10, "== Variable", PinTypes.Output, 10)]
[Pin(11, "!= Variable", PinTypes.Output, 11)]
[Pin(12, "< Variable", PinTypes.Output, 12)]
[Pin(13, "<= Variable", PinTypes.Output, 13)]
[Pin(14, "> Variable", PinTypes.Output, 14)]
[Pin(15, ">= Variable", PinTypes.Output, 15)]
public class FlowNode_Variable : FlowNode
{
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
            case 1:
                Set(Name, Value);
                ActivateOutputLinks(9);
                break;
            case 2:
                if (!mKeyValues.TryGetValue(Name, out string? known)) EngineLog.Warning($"No variable has this name:{Name}");
                ActivateOutputLinks(known == Value ? 10 : 11);
                break;
            case 3:
                if (Get(Name) is null) Set(Name, Value);
                ActivateOutputLinks(9);
                break;
        }
    }
}
