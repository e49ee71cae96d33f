namespace VIDA;

/// <summary>Tells graphs what kind of scene shows.</summary>
[NodeType("Scene/GetCurrentScene", DefaultNodeColor)]
[Pin(0, "Test", PinTypes.Input)]
[Pin(100, "Other", PinTypes.Output)]
[Pin(101, "Single", PinTypes.Output)]
[Pin(102, "Multi", PinTypes.Output)]
[Pin(103, "HomeMulti", PinTypes.Output)]
[Pin(104, "Home", PinTypes.Output)]
[Pin(105, "Title", PinTypes.Output)]
public class FlowNode_GetCurrentScene : FlowNode
{
    public static bool IsAfterLogin() => GameUtility.GetCurrentScene()
        is GameUtility.EScene.BATTLE or GameUtility.EScene.BATTLE_MULTI or GameUtility.EScene.HOME or GameUtility.EScene.HOME_MULTI;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        ActivateOutputLinks(GameUtility.GetCurrentScene() switch
        {
            GameUtility.EScene.BATTLE => 101,
            GameUtility.EScene.BATTLE_MULTI => 102,
            GameUtility.EScene.HOME_MULTI => 103,
            GameUtility.EScene.HOME => 104,
            GameUtility.EScene.TITLE => 105,
            _ => 100,
        });
    }
}
