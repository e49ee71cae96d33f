namespace VIDA;

/// <summary>Shows a frame where the picture leaves bands at the sides.</summary>
public class SwitchDemoFrame : Component
{
    public GameObject? Frame;

    protected override void Start()
    {
        if (SetCanvasBounds.GetSafeArea(false).Width < Viewport.Width || (int)SetCanvasBounds.GetAddFrame().X > 0)
            GameUtility.SetGameObjectActive(Frame, true);
    }
}
