namespace VIDA;

/// <summary>A node that fades the screen and fires when that is done.</summary>
[Pin(1, "Finished", PinTypes.Output)]
public abstract class FlowNode_FadeBase : FlowNode
{
    protected void Fade(Color color, float time, bool fromOpposite)
    {
        if (fromOpposite) FadeController.Instance.FadeTo(color with { A = 1 - color.A }, 0, 0);
        FadeController.Instance.FadeTo(color, time, 0);
        Enabled = true;
    }

    protected override void Update()
    {
        if (FadeController.Instance.IsFading(0)) return;
        Enabled = false;
        ActivateOutputLinks(1);
    }
}
