namespace Engine;

/// <summary>Beside a camera that draws into the window: its picture is drawn finer first, so that edges aren't jagged.</summary>
public sealed class SmoothEdges : Component, ICameraHooks
{
    private const float Scale = 0.75f; // a target has more pixels than it says

    private Camera eye = null!;
    private RenderTexture? picture;

    public void BeforeRender()
    {
        picture = RenderTexture.Take((int)(Viewport.Width * Scale), (int)(Viewport.Height * Scale), 24);
        eye.SetTargets(picture.Color, picture.Depth);
    }

    public void AfterRender()
    {
        Graphics.Blit(picture, null);
        RenderTexture.Return(picture!);
        picture = null;
        eye.Target = null;
    }

    protected internal override void Awake() => eye = this.Get<Camera>()!;
}
