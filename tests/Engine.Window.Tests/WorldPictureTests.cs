/*
 * Draws small scenes in a real window and compares single pixels that are read back. One test
 * opens the window and runs the checks in turn, while errors from the engine's log are gathered
 * and must be none at the end. Each check makes its own Stage, which holds a camera and the
 * objects before it; disposing the stage removes them, so that the next scene starts empty.
 */
namespace Engine.Window.Tests;

/// <summary>Runs only where there is a display; <c>./test</c> brings one.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!Display.IsThere()) Skip = "There is no display.";
    }
}

/// <summary>Small pictures, drawn for real and read back.</summary>
public sealed class WorldPictureTests
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    // One window for all: the card's programs live as long as it does.
    [WindowFact]
    public void The_card_draws_what_the_world_says()
    {
        using var window = new GameWindow("Test", 400, 225);
        var errors = new List<string>();
        void Note(string text, string stack, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception) errors.Add(text);
        }
        EngineLog.Received += Note;
        try
        {
            // Asking for the program of each shader brings out errors even in those that no scene
            // below draws with.
            foreach (var shader in Shader.All) ShaderProgram.Of(shader.Program);
            Faces();
            Bones();
            BorrowedDepths();
            Passes();
            Shadows();
        }
        finally
        {
            // The log's event is static, so the handler must go even when a check fails, or it
            // would go on listening during other tests.
            EngineLog.Received -= Note;
            GameLoop.Reset();
            Viewport.Scaling = 1;
        }
        Assert.Empty(errors);
    }

    // Fronts are seen, also of mirrored things; backs are not.
    private static void Faces()
    {
        using var stage = new Stage();
        stage.Square(new(-1, 0, 5), Red);
        stage.Square(new(0, 0, 5), Green).Transform.LocalScale = new(-1, 1, 1);
        // Half a turn shows the camera the square's back, so the cleared background is expected
        // there. The negative scale above also reverses the corners' order on screen, yet that
        // square must stay visible.
        stage.Square(new(1, 0, 5), Blue).Transform.Rotation = Angles.Euler(0, 180, 0);
        Assert.Equal((Red, Green, default), (stage.At(-1, 0, 5), stage.At(0, 0, 5), stage.At(1, 0, 5)));
    }

    // A body follows its bones and not its own object.
    private static void Bones()
    {
        using var stage = new Stage();
        var square = stage.Square(new(0, 0, 5), Red);
        var mesh = square.Get<MeshFilter>()!.Mesh!;
        // Each corner hangs with its full weight on bone 1, which is "moved". With identity bind
        // poses the square must therefore appear at (-1, 0, 5), and nothing at the origin of the
        // body or of bone 0.
        mesh.Weights = [.. mesh.Vertices.Select(_ => new BoneWeight(1, 0, 0, 0, Vector4.UnitX))];
        mesh.BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity];
        var material = square.Get<MeshRenderer>()!.SharedMaterial;
        // The plain square would itself draw red at (0, 0, 5), where the check expects nothing.
        square.Active = false;
        Transform still = stage.New("still"), moved = stage.New("moved");
        moved.Position = new(-1, 0, 5);
        var body = stage.New("body").GameObject.Add<SkinnedMeshRenderer>();
        (body.Mesh, body.Bones, body.SharedMaterial) = (mesh, [still, moved], material);
        Assert.Equal((Red, default), (stage.At(-1, 0, 5), stage.At(0, 0, 5)));
    }

    // A second camera adds to one picture and is still hidden by what stands in another.
    private static void BorrowedDepths()
    {
        using var stage = new Stage();
        stage.Square(new(0, 0, 5), Red);
        stage.Square(new(0, 0, 6), Green, layer: 1);
        stage.Square(new(1, 0, 6), Green, layer: 1);
        // Only the first texture has depths. The first camera fills it with layer 0, its colours
        // are copied to the second, and the second pass then draws into the copy while testing
        // against the depths of the first.
        RenderTexture scene = new(400, 225, 16), picture = new(400, 225, 0);
        stage.Camera.CullingMask = 1;
        stage.Camera.Target = scene;
        stage.Camera.Render();
        Graphics.Blit(scene, picture);
        stage.Camera.SetTargets(picture.Color, scene.Depth);
        (stage.Camera.CullingMask, stage.Camera.ClearMode) = (2, ClearMode.Nothing);
        stage.Camera.Render();
        // Read takes its pixels from Camera.Target, so the picture is made the target again,
        // without another drawing.
        stage.Camera.Target = picture;
        Assert.Equal((Red, Green), (stage.Read(0, 0, 5), stage.Read(1, 0, 6)));
    }

    // Copies keep what is up up, and can mirror or blur.
    private static void Passes()
    {
        using var stage = new Stage();
        // Without smoothing the four texels become four sharp quarters, and the points at 20 and
        // 80 of 100 lie well inside them.
        var corners = new Texture2D(2, 2, [Red, Green, Blue, Color.White]) { Smooth = false };
        var target = new RenderTexture(100, 100, 0);
        var copy = new Material(Shader.Find(Shader.Names.Pass + "BlitCopy")!);
        Assert.Equal([Red, Green, Blue, Color.White], Copied());
        // A scale of -1 with an offset of 1 turns u into 1 - u, so 0.2 reads from 0.8: left and
        // right change places and the rows stay.
        copy.SetVector("_scaleOffset", new(-1, 1, 1, 0));
        Assert.Equal([Green, Red, Color.White, Blue], Copied());
        copy = new(Shader.Find(Shader.Names.Pass + "RadialBlur")!);
        // With the focus in the middle, a line from any of the four points towards it stays within
        // one quarter, so mixing along it must leave the colours pure.
        copy.SetVector("_focus", new(0.5f, 0.5f, 0, 0));
        copy.SetFloat("_strength", 0.5f);
        Assert.Equal([Red, Green, Blue, Color.White], Copied());

        Color[] Copied()
        {
            Graphics.Blit(corners, target, copy);
            var read = new Texture2D(100, 100);
            read.Read(new(0, 0, 100, 100));
            return [read[20, 20], read[80, 20], read[20, 80], read[80, 80]];
        }
    }

    // What stands on the map darkens the ground behind it, away from the sun.
    private static void Shadows()
    {
        using var stage = new Stage();
        stage.Camera.Transform.Position = new(0, 10, 0);
        stage.Camera.Transform.Rotation = Angles.Euler(90, 0, 0);
        var ground = stage.Square(default, Color.White, shader: Shader.Names.Map);
        ground.Transform.Rotation = Angles.Euler(90, 0, 0);
        // The square is 0.8 wide, so the ground reaches 3.2 to each side and the point at 2.5
        // still lies on it.
        ground.Transform.LocalScale = new(8);
        // Measured before the roof exists, as the value both later readings are held against.
        float light = stage.At(0, 0, 0.7f).G;
        var roof = stage.Square(new(0, 1, 0), Color.White, shader: Shader.Names.Map);
        roof.Transform.Rotation = Angles.Euler(90, 0, 0);
        // The roof ends at z = 0.4. The line from the camera at height 10 to z = 0.7 on the ground
        // passes the roof's height at z = 0.63, so this pixel is shaded ground and not the roof
        // itself. The lower bound demands that a shadow is not black.
        Assert.InRange(stage.At(0, 0, 0.7f).G, 0.3f, light - 0.1f);
        Assert.Equal(light, stage.At(2.5f, 0, 0.7f).G, 0.02f);
    }

    /// <summary>A camera at the origin that looks along z, and things before it.</summary>
    private sealed class Stage : IDisposable
    {
        private readonly GameObject top = new("Stage");

        public Stage()
        {
            Camera = New("Camera").GameObject.Add<Camera>();
            Camera.Background = Color.Clear;
            Camera.Target = new RenderTexture(400, 225, 16);
            // Drawing is left to the explicit calls of Render, so a check decides when the target
            // changes.
            Camera.Enabled = false;
        }

        public Camera Camera { get; }

        public Transform New(string name)
        {
            var o = new GameObject(name).Transform;
            // Everything hangs below one object, which is all that Dispose has to destroy.
            o.SetParent(top.Transform, false);
            return o;
        }

        public GameObject Square(Vector3 at, Color color, int layer = 0, string? shader = null)
        {
            var mesh = new Mesh { Vertices = [new(-0.4f, -0.4f, 0), new(-0.4f, 0.4f, 0), new(0.4f, 0.4f, 0), new(0.4f, -0.4f, 0)] };
            mesh.Colors = [color, color, color, color];
            // Both triangles run clockwise with x to the right and y up, which is the front for a
            // camera looking along z.
            mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
            var square = New("Square").GameObject;
            square.Layer = layer;
            square.Transform.Position = at;
            square.Add<MeshFilter>().Mesh = mesh;
            square.Add<MeshRenderer>().SharedMaterial = new(shader is null ? Shader.Define("Test/Flat") : Shader.Find(shader)!);
            return square;
        }

        /// <summary>Draws, and gives the colour where a point of the world appears.</summary>
        public Color At(float x, float y, float z)
        {
            Camera.Render();
            return Read(x, y, z);
        }

        /// <summary>
        /// Reads what the target already holds. At draws first, which would spoil a picture made in
        /// several passes.
        /// </summary>
        public Color Read(float x, float y, float z)
        {
            var place = Camera.ToScreen(new(x, y, z));
            RenderTexture.Active = Camera.Target;
            var pixel = new Texture2D(1, 1);
            pixel.Read(new((int)place.X, (int)place.Y, 1, 1));
            return pixel[0, 0];
        }

        public void Dispose() => Objects.DestroyNow(top);
    }
}
