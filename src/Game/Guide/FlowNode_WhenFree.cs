namespace VIDA;

/// <summary>Goes on once the player looks at the town, with no window over it, none on its way and no door opening.</summary>
[Pin(0, "Wait", PinTypes.Input)]
[Pin(1, "Free", PinTypes.Output)]
public class FlowNode_WhenFree : FlowNode
{
    public override void OnActivate(int pinID) => Enabled = true;

    protected override void Update()
    {
        if (HomeWindow.Current is not { IsPlayerBusy: false, DesiredSceneIsHome: true } || FlowNode_ScreenBase.IsOneComing) return;
        Enabled = false;
        ActivateOutputLinks(1);
    }
}
