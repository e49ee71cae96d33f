/*
 * Maps the kind of the current scene to one output pin, so that a graph can branch on it.
 * IsAfterLogin answers a coarser yes or no from the same source. Both ask GameUtility at the
 * moment of the call and keep nothing.
 */
namespace VIDA;

/// <summary>Tells graphs what kind of scene shows.</summary>
[NodeType("Scene/GetCurrentScene", DefaultNodeColor)]
[Pin(PIN_IN_TEST, "Test", PinTypes.Input)]
[Pin(PIN_OUT_OTHER, "Other", PinTypes.Output)]
[Pin(PIN_OUT_SINGLE, "Single", PinTypes.Output)]
[Pin(PIN_OUT_MULTI, "Multi", PinTypes.Output)]
[Pin(PIN_OUT_HOME_MULTI, "HomeMulti", PinTypes.Output)]
[Pin(PIN_OUT_HOME, "Home", PinTypes.Output)]
[Pin(PIN_OUT_TITLE, "Title", PinTypes.Output)]
public class FlowNode_GetCurrentScene : FlowNode
{
    public const int PIN_IN_TEST = 0;
    public const int PIN_OUT_OTHER = 100, PIN_OUT_SINGLE = 101, PIN_OUT_MULTI = 102, PIN_OUT_HOME_MULTI = 103, PIN_OUT_HOME = 104;
    public const int PIN_OUT_TITLE = 105;

    /// <summary>
    /// True for battle and home, alone or in multiplayer; the title and other kinds give false.
    /// </summary>
    public static bool IsAfterLogin() => GameUtility.GetCurrentScene()
        is GameUtility.EScene.BATTLE or GameUtility.EScene.BATTLE_MULTI or GameUtility.EScene.HOME or GameUtility.EScene.HOME_MULTI;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_TEST) return;
        // A kind without its own case ends on pin 100, so a test always fires one pin.
        ActivateOutputLinks(GameUtility.GetCurrentScene() switch
        {
            GameUtility.EScene.BATTLE => PIN_OUT_SINGLE,
            GameUtility.EScene.BATTLE_MULTI => PIN_OUT_MULTI,
            GameUtility.EScene.HOME_MULTI => PIN_OUT_HOME_MULTI,
            GameUtility.EScene.HOME => PIN_OUT_HOME,
            GameUtility.EScene.TITLE => PIN_OUT_TITLE,
            _ => PIN_OUT_OTHER,
        });
    }
}
