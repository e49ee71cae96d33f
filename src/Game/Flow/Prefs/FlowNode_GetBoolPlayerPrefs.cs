namespace VIDA;

[NodeType("System/PlayerPrefs/GetBoolPlayerPrefs", DefaultNodeColor)]
[Pin(CHECK, "Check", PinTypes.Input)]
[Pin(GET_TRUE, "True", PinTypes.Output)]
[Pin(GET_FALSE, "False", PinTypes.Output)]
public class FlowNode_GetBoolPlayerPrefs : FlowNode
{
    public const int CHECK = 2;
    public const int GET_FALSE = 0;
    public const int GET_TRUE = 1;

    public string Name = "";

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(pinID == CHECK && PlayerPrefsUtility.GetInt(Name) == 1 ? GET_TRUE : GET_FALSE);
}
