namespace Engine;

/// <summary>For components beside a camera, around its work.</summary>
public interface ICameraHooks
{
    /// <summary>Before the camera chooses what it sees. Pose and mask may still change.</summary>
    void BeforeCull()
    {
    }

    /// <summary>Before it clears and draws. Targets and clearing may still change.</summary>
    void BeforeRender()
    {
    }

    void AfterRender()
    {
    }
}

/// <summary>For components beside a camera that change its finished picture.</summary>
public interface IImageFilter
{
    /// <summary>Copies the picture on, changed or not. No target means the window's picture.</summary>
    void Filter(RenderTexture source, RenderTexture? target);
}

/// <summary>For components beside a renderer, each time a camera draws it.</summary>
public interface IDrawHooks
{
    void BeforeDraw();

    void AfterDraw()
    {
    }
}
