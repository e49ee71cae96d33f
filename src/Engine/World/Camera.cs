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
    private static readonly List<Camera> Cameras = [];
    private static readonly List<Camera> Drawing = []; // by themselves, since hooks may add and remove cameras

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

    private readonly DrawQueue queue = new();
    [Stored] private RenderTexture? target;
    private (Surface Color, Surface Depth)? surfaces;

    /// <summary>Before any camera chooses what it sees, earlier than the hooks beside it.</summary>
    public static event Action<Camera>? Culling;

    /// <summary>The first enabled camera tagged "MainCamera".</summary>
    public static Camera? Main => Cameras.Find(static c => c.Owner.Tag == "MainCamera");

    /// <summary>The camera that draws at the moment.</summary>
    public static Camera? Current { get; private set; }

    /// <summary>What it draws into; none means the window's picture. Setting it ends <see cref="SetTargets"/>.</summary>
    public RenderTexture? Target
    {
        get => target;
        set => (target, surfaces) = (value, null);
    }

    private Vector2 TargetSize => target is { Gone: false } t ? new(t.Width, t.Height) : Viewport.Size;

    private Matrix4x4 View
    {
        get
        {
            // Only place and turn count; a scale above the camera doesn't change what it sees.
            var back = Quaternion.Conjugate(Transform.Rotation);
            return Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(back);
        }
    }

    private Matrix4x4 Projection
    {
        get
        {
            var size = TargetSize * Rect.Size;
            float aspect = size.Y > 0 ? size.X / size.Y : 1, depth = Far - Near;
            if (Orthographic)
            {
                return new(
                    1 / (OrthographicSize * aspect), 0, 0, 0,
                    0, 1 / OrthographicSize, 0, 0,
                    0, 0, 2 / depth, 0,
                    0, 0, -(Far + Near) / depth, 1);
            }
            float zoom = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            return new(
                zoom / aspect, 0, 0, 0,
                0, zoom, 0, 0,
                0, 0, (Far + Near) / depth, 1,
                0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Draws colours into one texture and tests depths against another.</summary>
    public void SetTargets(Surface color, Surface depth) => surfaces = (color, depth);

    /// <summary>Where a point of the world appears, from the lower left corner; z is its distance along the view.</summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var p = ToViewport(point);
        var at = (Rect.Min + new Vector2(p.X, p.Y) * Rect.Size) * TargetSize;
        return new(at, p.Z);
    }

    /// <summary>The same with 0 to 1 across the camera's part of the picture.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var p = Vector4.Transform(seen, Projection);
        float w = MathF.Abs(p.W) < 1e-6f ? 1e-6f : p.W;
        return new(p.X / w / 2 + 0.5f, p.Y / w / 2 + 0.5f, seen.Z);
    }

    /// <summary>The ray that appears as one point of the picture.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var p = (point / TargetSize - Rect.Min) / Rect.Size * 2 - Vector2.One;
        var projection = Projection;
        var across = new Vector3(p.X / projection.M11, p.Y / projection.M22, 0);
        var turn = Transform.Rotation;
        return Orthographic
            ? new(Transform.Position + Vector3.Transform(across, turn), Transform.Forward)
            : new(Transform.Position, Vector3.Normalize(Vector3.Transform(across + Vector3.UnitZ, turn)));
    }

    /// <summary>Takes over pose and settings.</summary>
    public void CopyFrom(Camera other)
    {
        (Transform.Position, Transform.Rotation) = (other.Transform.Position, other.Transform.Rotation);
        Depth = other.Depth;
        FieldOfView = other.FieldOfView;
        Near = other.Near;
        Far = other.Far;
        (Orthographic, OrthographicSize, CullingMask) = (other.Orthographic, other.OrthographicSize, other.CullingMask);
        (ClearMode, Background, Rect) = (other.ClearMode, other.Background, other.Rect);
        (target, surfaces) = (other.target, other.surfaces);
    }

    /// <summary>Draws now, also inside another camera's hooks.</summary>
    public void Render()
    {
        var outer = Current;
        var saved = Graphics.Save();
        try
        {
            Current = this;
            RenderFiltered();
        }
        finally
        {
            Current = outer;
            Graphics.Restore(saved);
        }
    }

    protected internal override void OnEnable() => Cameras.Add(this);

    protected internal override void OnDisable() => Cameras.Remove(this);

    /// <summary>Draws the frame.</summary>
    internal static void RenderAll()
    {
        Drawing.Clear();
        foreach (var camera in Cameras)
        {
            int at = Drawing.Count;
            while (at > 0 && Drawing[at - 1].Depth > camera.Depth) at--;
            Drawing.Insert(at, camera);
        }
        foreach (var camera in Drawing)
            if (camera.Running) Lifecycle.Guard(camera, camera, static c => c.Render());
        Graphics.EndFrame();
    }

    // A filter wants the finished picture as a texture, so everything that is meant for the target goes there first.
    private void RenderFiltered()
    {
        if (!Owner.Components.Exists(static c => c is IImageFilter && c.Running))
        {
            RenderPlain();
            return;
        }
        var last = target.OrNull();
        var size = TargetSize;
        var picture = RenderTexture.Take((int)size.X, (int)size.Y, 24);
        var outer = Graphics.Redirect(last, picture);
        try
        {
            RenderPlain();
        }
        finally
        {
            Graphics.Detour = outer;
        }
        var filters = Owner.Components.Where(static c => c is IImageFilter && c.Running).ToArray();
        for (int i = 0; i < filters.Length; i++)
        {
            var next = i < filters.Length - 1 ? RenderTexture.Take(picture.Width, picture.Height, 0) : last;
            var filter = (IImageFilter)filters[i];
            Lifecycle.Guard(filters[i], (Filter: filter, From: picture, To: next), static f => f.Filter.Filter(f.From, f.To));
            RenderTexture.Return(picture);
            if (i < filters.Length - 1) picture = next!;
        }
    }

    private void RenderPlain()
    {
        if (Culling is { } culling)
            foreach (var listener in Delegate.EnumerateInvocationList(culling)) Lifecycle.Guard(this, this, listener);
        Call(static h => h.BeforeCull());
        var projection = Projection;
        var view = View * projection;
        int mask = CullingMask;
        queue.Begin(Transform.Position, Transform.Forward);
        Renderer.GatherAll(queue, this, mask, new(view));
        Projector.GatherAll(queue, mask);
        Graphics.Gather(queue, mask);
        Call(static h => h.BeforeRender());

        var (color, depth) = surfaces ?? (new(target.OrNull()), new(target.OrNull()));
        Graphics.SetTargets(color, depth);
        if (GraphicsCard.Present is { } card)
        {
            card.Look(new(view, Transform.Position, Transform.Forward, projection.M22));
            card.Viewport(Rect);
            if (ClearMode != ClearMode.Nothing) card.Clear(ClearMode == ClearMode.Color, true, Background);
        }
        queue.Draw();
        Call(static h => h.AfterRender());
    }

    private void Call(Action<ICameraHooks> hook)
    {
        var components = Owner.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ICameraHooks hooks && components[i].Running) Lifecycle.Guard(components[i], hooks, hook);
    }
}
