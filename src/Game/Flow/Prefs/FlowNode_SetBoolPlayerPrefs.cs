namespace VIDA;

[NodeType("System/PlayerPrefs/SetBoolPlayerPrefs", DefaultNodeColor)]
[Pin(SET_FALSE, "SetFalse", PinTypes.Input)]
[Pin(SET_TRUE, "SetTrue", PinTypes.Input)]
[Pin(2, "Result", PinTypes.Output)]
[Pin(3, "Finish", PinTypes.Output)]
public class FlowNode_SetBoolPlayerPrefs : FlowNode
{
    public const int SET_FALSE = 0;
    public const int SET_TRUE = 1;

    public string Name = "";

    public override void OnActivate(int pinID)
    {
        if (pinID is not (SET_FALSE or SET_TRUE) || !PlayerPrefsUtility.SetInt(Name, pinID, IsSave: true))
            DebugUtility.Log("PlayerPrefsの設定に失敗しました");
        ActivateOutputLinks(3);
    }
}
