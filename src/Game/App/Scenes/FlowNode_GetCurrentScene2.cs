/*
 * Branches a graph on the kind of scene, but first checks whether a movie or a system modal window
 * is in the way, and then fires only Cancel. Otherwise the switch picks a pin, and Tell logs the
 * choice and fires it.
 */
namespace VIDA;

/// <summary>Tells the kinds of scenes apart for what may only happen while nothing covers them.</summary>
[NodeType("Scene/GetCurrentScene2", DefaultNodeColor)]
[Pin(PIN_IN_TEST, "Input", PinTypes.Input, 0)]
[Pin(PIN_OUT_OTHER, "Other", PinTypes.Output, 100)]
[Pin(PIN_OUT_SINGLE, "Single", PinTypes.Output, 101)]
[Pin(PIN_OUT_MULTI, "Multi", PinTypes.Output, 102)]
[Pin(PIN_OUT_HOME_MULTI, "HomeMulti", PinTypes.Output, 103)]
[Pin(PIN_OUT_HOME, "Home", PinTypes.Output, 104)]
[Pin(PIN_OUT_TITLE, "Title", PinTypes.Output, 105)]
[Pin(PIN_OUT_UNKNOWN, "Unknown", PinTypes.Output, 106)]
[Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, 110)]
public class FlowNode_GetCurrentScene2 : FlowNode
{
    public const int PIN_IN_TEST = 0;
    public const int PIN_OUT_OTHER = 100, PIN_OUT_SINGLE = 101, PIN_OUT_MULTI = 102, PIN_OUT_HOME_MULTI = 103, PIN_OUT_HOME = 104;
    public const int PIN_OUT_TITLE = 105, PIN_OUT_UNKNOWN = 106, PIN_OUT_CANCEL = 110;

    public string HomeString = "Home";
    public string TownString = "town";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_TEST) return;
        // Asked before the scene, so the kind doesn't matter while something covers it. An empty
        // stack fails the pattern and counts as uncovered.
        if (StreamingMovie.IsPlaying || CanvasStack.Top?.Get<CanvasStack>() is { SystemModal: true })
        {
            ActivateOutputLinks(PIN_OUT_CANCEL);
            return;
        }
        switch (GameUtility.GetCurrentScene())
        {
            case GameUtility.EScene.BATTLE: Tell("BATTLE", PIN_OUT_SINGLE); break;
            case GameUtility.EScene.BATTLE_MULTI: Tell("BATTLE_MULTI", PIN_OUT_MULTI); break;
            // This guarded case must stand before the plain HOME one. Without a HomeWindow, or
            // while it doesn't want the home scene, HOME goes on to the next case and pin 100. The
            // log says NONE here, not HOME.
            case GameUtility.EScene.HOME when HomeWindow.mInstance.OrNull() is { mDesiredSceneIsHome: true }: Tell("NONE", PIN_OUT_HOME); break;
            case GameUtility.EScene.HOME: Tell("NOT_HOME", PIN_OUT_OTHER); break;
            case GameUtility.EScene.HOME_MULTI: Tell("HOME_MULTI", PIN_OUT_HOME_MULTI); break;
            case GameUtility.EScene.TITLE: Tell("TITLE", PIN_OUT_TITLE); break;
            // Kinds not listed go to 106, which leaves 100 for HOME alone.
            default: Tell("UNKNOWN", PIN_OUT_UNKNOWN); break;
        }
    }

    private void Tell(string scene, int pin)
    {
        DebugUtility.Log("FlowNode_GetCurrentScene2:EScene." + scene);
        ActivateOutputLinks(pin);
    }
}
