/*
 * Checks cameras and drawing order by what reaches the graphics card. The constructor makes a
 * LoggingCard the present card, and tests compare the lines it wrote, such as "draw near".
 * NewCamera and Shape fill the world, then Frame or Camera.Render draws it. Hooks, Mover and
 * Filter are components through which a test steps in while a camera draws. The tests of ToScreen,
 * ScreenRay and Camera.Main draw nothing and look at the results directly.
 */
namespace Engine.Tests;

public class CameraTests : EngineTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so the log starts empty every time.
    /// </summary>
    private readonly LoggingCard card = new();

    public CameraTests() => GraphicsCard.Present = card;

    [Fact]
    public void Hooks_run_in_order_and_may_still_change_what_is_drawn()
    {
        var camera = NewCamera();
        Shape("near", 0, new(0, 0, 5));
        Shape("hidden", 3, new(0, 0, 6));
        Shape("behind", 0, new(0, 0, -5));
        var target = new RenderTexture(64, 32, 16);
        var hooks = camera.GameObject.Add<Hooks>();
        hooks.Act = step =>
        {
            card.Log.Add(step);
            // Layer 3 leaves the mask before culling, so "hidden" gets no draw line; "behind"
            // drops out because it lies at z = -5, at the camera's back.
            if (step == "BeforeCull") camera.CullingMask &= ~(1 << 3);
            // Even when set this late the target must count: the log shows "target 64", the
            // picture's width, before "clear".
            if (step == "BeforeRender") camera.Target = target;
        };

        void Culling(Camera c) => card.Log.Add("Culling");
        Camera.Culling += Culling;
        try
        {
            camera.Render();
        }
        finally
        {
            // Culling is static, so a handler left behind by a failing Render would go on being
            // called for the cameras of later tests.
            Camera.Culling -= Culling;
        }

        Assert.Equal(
            ["Culling", "BeforeCull", "BeforeRender", "target 64", "clear", "draw near", "AfterRender", "target screen"], card.Log);
    }

    [Fact]
    public void A_camera_may_draw_inside_another_ones_hook()
    {
        Camera outer = NewCamera(), inner = NewCamera();
        inner.Enabled = false;
        Shape("thing", 0, new(0, 0, 5));
        var picture = new RenderTexture(64, 32, 16);
        outer.Target = picture;
        var hooks = outer.GameObject.Add<Hooks>();
        Camera? during = null, after = null;
        RenderTexture? active = null;
        hooks.Act = step =>
        {
            if (step != "AfterRender") return;
            // Act runs at each step of the inner camera and overwrites during, so the value from
            // the last step remains.
            inner.GameObject.Add<Hooks>().Act = _ => during = Camera.Current;
            inner.Render();
            (after, active) = (Camera.Current, RenderTexture.Active);
        };

        outer.Render();

        // The inner camera has no target of its own and so leaves the outer one's picture for a
        // while; both the current camera and the active picture must be back when it returns.
        Assert.Same(outer, after);
        Assert.Same(picture, active);
        Assert.Null(Camera.Current);
        Assert.Equal(2, card.Log.Count(l => l == "draw thing"));
        Assert.Same(inner, during);
    }

    [Fact]
    public void Transparent_things_come_last_and_far_ones_first()
    {
        NewCamera();
        Shape("glass near", 0, new(0, 0, 3), 3000);
        Shape("glass far", 0, new(0, 0, 9), 3000);
        Shape("solid far", 0, new(0, 0, 9));
        Shape("solid near", 0, new(0, 0, 3));

        Frame();

        // The shapes were made in exactly the reverse of this order, so order of creation can't
        // pass. Nor can one common sort by distance: queue 2000 goes from near to far, queue 3000
        // from far to near.
        Assert.Equal(["draw solid near", "draw solid far", "draw glass far", "draw glass near"], card.Log.Where(l => l.StartsWith("draw")));
    }

    [Fact]
    public void Things_may_move_for_the_moment_of_their_drawing()
    {
        NewCamera();
        var sky = Shape("sky", 0, new(0, 0, 5)).Add<Mover>();

        Frame();

        // The card saw x = 42 because BeforeDraw had moved the object; AfterDraw took the same 42
        // off again, which leaves 0.
        Assert.Equal(42, card.Last.Place.Translation.X);
        Assert.Equal(0, sky.Transform.Position.X);
    }

    [Fact]
    public void A_filter_gets_everything_that_was_meant_for_the_window()
    {
        var camera = NewCamera();
        var filter = camera.GameObject.Add<Filter>();
        var hooks = camera.GameObject.Add<Hooks>();
        hooks.Act = step =>
        {
            // With a filter on the camera, a null target leads to the picture that the filter will
            // read and not to the window, hence the second "target 1334" in the log.
            if (step == "AfterRender") Graphics.Blit(new Texture2D(1, 1), null);
        };

        camera.Render();

        Assert.Equal(["target 1334", "clear", "target 1334", "copy", "filter", "target screen"], card.Log.Take(6));
        // The field starts as null too, so it is the "filter" line in the log that proves the call
        // took place.
        Assert.Null(filter.Target);
    }

    [Theory]
    [InlineData(0, 0, 10, 667, 375)] // straight ahead
    [InlineData(10, 0, 10, 1042, 375)] // x grows to the right: field of view 90, so 10 aside at 10 away is half a height
    [InlineData(0, 10, 10, 667, 750)] // y grows upwards
    public void Points_appear_where_they_are_seen(float x, float y, float z, float screenX, float screenY)
    {
        var camera = NewCamera();
        camera.FieldOfView = 90;

        var seen = camera.ToScreen(new(x, y, z));

        Assert.Equal(new(screenX, screenY, z), seen, Near);
        var ray = camera.ScreenRay(new(screenX, screenY));
        // Going along the ray by the point's distance from its origin must end at the point,
        // wherever on that line the ray begins.
        Assert.Equal(new(x, y, z), ray.At((new Vector3(x, y, z) - ray.Origin).Length()), Near);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ray_goes_through_the_point_where_it_is_seen(bool orthographic)
    {
        var camera = NewCamera();
        camera.Orthographic = orthographic;
        camera.Rect = new(0.25f, 0, 0.5f, 1);
        camera.Transform.Position = new(3, 7, -2);
        camera.Transform.Rotation = Angles.Euler(40, 130, 5);
        // The point is given in the camera's own space, 12 ahead, so its depth must come out as 12
        // whatever the position and rotation.
        var point = camera.Transform.ToWorld(new(0.7f, -1.1f, 12));

        var seen = camera.ToScreen(point);
        var ray = camera.ScreenRay(new(seen.X, seen.Y));

        Assert.Equal(12, seen.Z, 3);
        // For a direction of length 1 this is the distance between the point and the ray's line,
        // so the start of the ray doesn't matter.
        Assert.True(Vector3.Cross(point - ray.Origin, ray.Direction).Length() < 0.001f);
    }

    [Fact]
    public void The_main_camera_is_the_first_enabled_one_with_the_tag()
    {
        // Made first but without the tag, so it must be passed over.
        NewCamera();
        Camera first = NewCamera(), second = NewCamera();
        first.GameObject.Tag = second.GameObject.Tag = "MainCamera";
        Assert.Same(first, Camera.Main);
        first.GameObject.Active = false;
        Assert.Same(second, Camera.Main);
    }

    [Fact]
    public void Of_marks_on_the_ground_the_nearer_lies_over_the_other()
    {
        NewCamera();
        var marks = new Material(Shader.Find("BG/Grid")!);
        // Both marks share one material and the nearer is made first, yet "way" at 3 must be drawn
        // before "reach" at 2.9 to be covered by it: the opposite of how solid shapes are sorted.
        foreach (var (name, distance) in new[] { ("reach", 2.9f), ("way", 3f) })
            Shape(name, 0, new(0, 0, distance)).Get<MeshRenderer>()!.SharedMaterial = marks;

        Frame();

        Assert.Equal(["draw way", "draw reach"], card.Log.Where(l => l.StartsWith("draw")));
    }

    private static bool Near(Vector3 a, Vector3 b) => (a - b).Length() < 0.01f;

    private static Camera NewCamera() => new GameObject("Camera").Add<Camera>();

    /// <summary>
    /// Makes an object of one triangle that can be drawn. The mesh takes the object's name because
    /// LoggingCard.Draw writes the name of the mesh.
    /// </summary>
    private static GameObject Shape(string name, int layer, Vector3 at, int queue = 2000)
    {
        var o = new GameObject(name) { Layer = layer };
        o.Transform.Position = at;
        var mesh = new Mesh { Name = name, Vertices = [new(0, 0, 0), new(0, 1, 0), new(1, 0, 0)] };
        mesh.SetTriangles([0, 1, 2]);
        o.Add<MeshFilter>().Mesh = mesh;
        o.Add<MeshRenderer>().SharedMaterial = new Material(Shader.Define("Test")) { Queue = queue };
        return o;
    }

    /// <summary>
    /// AfterDraw must undo exactly what BeforeDraw did, or the object would drift by 42 with each
    /// drawing.
    /// </summary>
    public sealed class Mover : Component, IDrawHooks
    {
        public void BeforeDraw() => Transform.Position += new Vector3(42, 0, 0);
        public void AfterDraw() => Transform.Position -= new Vector3(42, 0, 0);
    }

    /// <summary>
    /// Passes each camera hook on to Act under the hook's name; without an Act the hooks do
    /// nothing.
    /// </summary>
    public sealed class Hooks : Component, ICameraHooks
    {
        [NonSerialized] public Action<string>? Act;

        public void BeforeCull() => Act?.Invoke("BeforeCull");
        public void BeforeRender() => Act?.Invoke("BeforeRender");
        public void AfterRender() => Act?.Invoke("AfterRender");
    }

    public sealed class Filter : Component, IImageFilter
    {
        [NonSerialized] public RenderTexture? Target;

        void IImageFilter.Filter(RenderTexture source, RenderTexture? target)
        {
            Target = target;
            ((LoggingCard)GraphicsCard.Present!).Log.Add("filter");
        }
    }
}

/// <summary>Writes down what a real card would be asked for.</summary>
internal sealed class LoggingCard : GraphicsCard
{
    public List<string> Log { get; } = [];
    /// <summary>
    /// Holds the latest call alone, so a test that reads it should draw a single object.
    /// </summary>
    public DrawCall Last { get; private set; }

    /// <summary>
    /// Writes the width of the colour picture, or "screen" when that is null; the depth picture
    /// leaves no trace.
    /// </summary>
    public override void Target(RenderTexture? color, RenderTexture? depth) => Log.Add($"target {color?.Width.ToString() ?? "screen"}");

    /// <summary>
    /// Steps with an empty body stay out of the log, so the expected lists need not name them.
    /// </summary>
    public override void Viewport(Rect part)
    {
    }

    public override void Clear(bool color, bool depth, Color background) => Log.Add("clear");

    public override void Look(in CameraView view)
    {
    }

    public override void Load(Mesh mesh)
    {
    }

    public override void Draw(in DrawCall call)
    {
        Last = call;
        Log.Add($"draw {call.Mesh.Name}");
    }

    public override void Copy(Texture source, Material? material) => Log.Add("copy");

    public override void End()
    {
    }

    /// <summary>
    /// Blank pixels, but as many as were asked for, so a caller may index them by width and height.
    /// </summary>
    public override Color32[] Read(RenderTexture? from, int x, int y, int width, int height) => new Color32[width * height];

    public override byte[] MakeJpeg(Texture2D picture, int quality) => [];
}
