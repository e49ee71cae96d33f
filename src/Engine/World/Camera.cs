namespace Engine;

public enum ClearMode
{
    /// <summary>Colour and depth.</summary>
    Color,
    Depth,
    Nothing,
}

/// <summary>Looks at the world along its own z axis and draws what it sees, once a frame, lower depths first.</summary>
public sealed class Camera : Component
{
    public float Depth;
    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float FieldOfView = 60;
    public float Near = 0.3f;
    public float Far = 1000;
    public bool Orthographic;
    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize = 5;
    /// <summary>A bit for each layer that it sees.</summary>
    public int CullingMask = ~0;
    public ClearMode ClearMode;
    public Color Background = Color.Black;
    /// <summary>The part of the target that it fills, from 0 to 1.</summary>
    public Rect Rect = new(0, 0, 1, 1);
    /// <summary>What it draws into; none means the window's picture.</summary>
    public RenderTexture? Target;

    /// <summary>Before any camera chooses what it sees, earlier than the hooks beside it.</summary>
    public static event Action<Camera>? Culling;

    /// <summary>The first enabled camera tagged "MainCamera".</summary>
    public static Camera? Main => null;

    /// <summary>The camera that draws at the moment.</summary>
    public static Camera? Current { get; private set; }

    /// <summary>Enabled cameras in drawing order.</summary>
    public static IReadOnlyList<Camera> All => [];

    /// <summary>Draws colours into one texture and tests depths against another.</summary>
    public void SetTargets(Surface color, Surface depth)
    {
    }

    /// <summary>Where a point of the world appears, from the lower left corner; z is its distance along the view.</summary>
    public Vector3 ToScreen(Vector3 point) => default;

    /// <summary>The same with 0 to 1 across the camera's part of the picture.</summary>
    public Vector3 ToViewport(Vector3 point) => default;

    /// <summary>The ray that appears as one point of the picture.</summary>
    public Ray ScreenRay(Vector2 point) => new(Transform.Position, Transform.Forward);

    /// <summary>Takes over pose and settings.</summary>
    public void CopyFrom(Camera other)
    {
    }

    /// <summary>Draws now, also inside another camera's hooks.</summary>
    public void Render() => Culling?.Invoke(this);
}
