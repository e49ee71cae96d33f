namespace VIDA;

/// <summary>Tells the kinds of scenes apart for what may only happen while nothing covers them.</summary>
[NodeType("Scene/GetCurrentScene2", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0)]
[Pin(100, "Other", PinTypes.Output, 100)]
[Pin(101, "Single", PinTypes.Output, 101)]
[Pin(102, "Multi", PinTypes.Output, 102)]
[Pin(103, "HomeMulti", PinTypes.Output, 103)]
[Pin(104, "Home", PinTypes.Output, 104)]
[Pin(105, "Title", PinTypes.Output, 105)]
[Pin(106, "Unknown", PinTypes.Output, 106)]
[Pin(110, "Cancel", PinTypes.Output, 110)]
public class FlowNode_GetCurrentScene2 : FlowNode
{
    public string HomeString = "Home";
    public string TownString = "town";

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (StreamingMovie.IsPlaying || CanvasStack.Top?.Get<CanvasStack>() is { SystemModal: true })
        {
            ActivateOutputLinks(110);
            return;
        }
        switch (GameUtility.GetCurrentScene())
        {
            case GameUtility.EScene.BATTLE: Tell("BATTLE", 101); break;
            case GameUtility.EScene.BATTLE_MULTI: Tell("BATTLE_MULTI", 102); break;
            case GameUtility.EScene.HOME when HomeWindow.mInstance.OrNull() is { mDesiredSceneIsHome: true }: Tell("NONE", 104); break;
            case GameUtility.EScene.HOME: Tell("NOT_HOME", 100); break;
            case GameUtility.EScene.HOME_MULTI: Tell("HOME_MULTI", 103); break;
            case GameUtility.EScene.TITLE: Tell("TITLE", 105); break;
            default: Tell("UNKNOWN", 106); break;
        }
    }

    private void Tell(string scene, int pin)
    {
        DebugUtility.Log("FlowNode_GetCurrentScene2:EScene." + scene);
        ActivateOutputLinks(pin);
    }
}
