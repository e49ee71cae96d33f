using Raylib_cs;
using SkiaSharp;

namespace Engine.Window;

/// <summary>Draws the world layer's calls. Between frames the card's state is as raylib and the canvases expect it.</summary>
internal sealed unsafe class RaylibCard : GraphicsCard
{
    // The library takes right-handed worlds for granted, so its front is our back.
    private const int KeepOutside = 0, KeepInside = 1;

    // A bit for each channel that a material writes: red is 8, alpha 1.
    private const string WriteMask = "_ColorWriteMask";
    private const int AllChannels = 15;

    private static readonly Vector3 MapSun = Vector3.Normalize(new(-0.10f, 1.05f, -0.74f));

    private readonly SunShadows shadows = new(MapSun);
    private readonly Mesh screen = new() { Name = "Screen", Vertices = [new(-1, -1, 0), new(-1, 3, 0), new(3, -1, 0)] };
    private CameraView view;
    private Material? plain;
    private CardTarget? color, depth;
    private Vector3 figureSun = MapSun;
    private bool busy;
    private (int Now, int Before) grounds;

    /// <summary>Whether the world looks different from the frame before: something was drawn, or the ground has another colour.</summary>
    public bool HasDrawn { get; private set; }

    /// <summary>Called before the window's picture is read, which may not have been painted in this frame.</summary>
    public Action? BeforeRead { get; set; }

    public RaylibCard() => screen.SetTriangles([0, 1, 2]);

    private Rect Area => color is null ? WindowArea : new(0, 0, color.Width, color.Height);

    private static Rect WindowArea => new(PictureArea.X, PictureArea.Y, PictureArea.Width, PictureArea.Height);

    public void BeginFrame()
    {
        HasDrawn = false;
        grounds = (0, grounds.Now);
    }

    public override void Target(RenderTexture? color, RenderTexture? depth)
    {
        Begin();
        this.color = color is null ? null : CardTarget.Of(color);
        this.depth = depth is null ? null : CardTarget.Of(depth);
        Bind();
    }

    public override void Viewport(Rect part)
    {
        var area = Area;
        var (x, y) = ((int)(area.X + part.X * area.Width), (int)(area.Y + part.Y * area.Height));
        var (width, height) = ((int)MathF.Round(part.Width * area.Width), (int)MathF.Round(part.Height * area.Height));
        Rlgl.Viewport(x, y, width, height);

        // Clearing goes by this, not by the viewport.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
    }

    public override void Clear(bool color, bool depth, Color background)
    {
        Color32 c = background;
        if (color) grounds.Now = HashCode.Combine(grounds.Now, c);
        Rlgl.ClearColor((byte)(c.R * c.A / 255), (byte)(c.G * c.A / 255), (byte)(c.B * c.A / 255), c.A);
        Rlgl.ColorMask(color, color, color, color);
        if (depth) Rlgl.EnableDepthMask();
        else Rlgl.DisableDepthMask();
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    public override void Look(in CameraView view)
    {
        this.view = view;

        // Figures are lit from the viewer's upper left, wherever the camera turns: so faces stay bright.
        var ahead = new Vector3(view.Forward.X, 0, view.Forward.Z);
        ahead = ahead.LengthSquared() > 1e-6f ? Vector3.Normalize(ahead) : Vector3.UnitZ;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        figureSun = right * MapSun.X + Vector3.UnitY * MapSun.Y + ahead * MapSun.Z;
        if (shadows.Refresh()) Bind();
    }

    public override void Load(Mesh mesh) => CardMesh.Of(mesh);

    public override void Draw(in DrawCall call)
    {
        HasDrawn = true;
        var shader = call.Material.Shader;
        var program = ShaderProgram.Of(shader.Program);
        program.Use();
        program.Apply(call.Material, call.Values);
        Place(program, call, shader);
        Prepare(shader);
        int channels = call.Material.Has(WriteMask) ? call.Material.GetInt(WriteMask) : AllChannels;
        if (channels != AllChannels) Rlgl.ColorMask((channels & 8) != 0, (channels & 4) != 0, (channels & 2) != 0, (channels & 1) != 0);
        bool mirrored = call.Place.GetDeterminant() < 0;
        Rlgl.SetCullFace(mirrored ? KeepInside : KeepOutside);
        var mesh = CardMesh.Of(call.Mesh);
        mesh.Draw(call.Part, call.Mesh.Shown);
        if (channels != AllChannels) Rlgl.ColorMask(true, true, true, true);
        if (!shader.Outlined) return;

        // Lines are measured on a picture 750 high.
        const float pixel = 2 / 750f, line = 2.2f;
        var area = Area;
        Rlgl.SetCullFace(mirrored ? KeepOutside : KeepInside);
        program.Set("uOutline", new Vector4(1, pixel * area.Height / area.Width, pixel, line * view.Zoom));
        mesh.Draw(call.Part, call.Mesh.Shown);
    }

    public override void Copy(Texture source, Material? material)
    {
        HasDrawn = true;
        material ??= plain ??= new Material(Shader.Find(Shader.Names.Pass + "BlitCopy")!);
        material.SetTexture("_MainTex", source);
        var program = ShaderProgram.Of(material.Shader.Program);
        program.Use();
        program.Apply(material, null);
        Prepare(material.Shader);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        CardMesh.Of(screen).Draw(0, -1);
    }

    public override Color32[] Read(RenderTexture? from, int x, int y, int width, int height)
    {
        if (from is null) BeforeRead?.Invoke();
        Rlgl.DrawRenderBatchActive();
        var pixels = from is null ? ReadWindow(out var area) : ReadTarget(CardTarget.Of(from), out area);
        var size = from is null ? Engine.Viewport.Size : new Vector2(from.Width, from.Height);
        return pixels.Shrink(new((new Vector2(x, y) / size * area.Size) + area.Min, new Vector2(width, height) / size * area.Size), width, height);
    }

    public override byte[] MakeJpeg(Texture2D picture, int quality)
    {
        using var bitmap = new SKBitmap(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        for (int y = 0; y < picture.Height; y++)
        {
            var row = picture.Seen.AsSpan((picture.Height - 1 - y) * picture.Width, picture.Width);
            row.CopyTo(new Span<Color32>((void*)bitmap.GetAddress(0, y), picture.Width));
        }
        using var file = bitmap.Encode(SKEncodedImageFormat.Jpeg, quality);
        return file.ToArray();
    }

    // The library turns the window's picture upside down, as files want it.
    private static PixelGrid ReadWindow(out Rect area)
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        area = WindowArea;
        byte* data = Rlgl.ReadScreenPixels(width, height);
        var grid = new PixelGrid(width, height, new ReadOnlySpan<Color32>(data, width * height).ToArray());
        Raylib.MemFree(data);
        for (int y = 0; y < height / 2; y++)
            for (int x = 0; x < width; x++)
                (grid[x, y], grid[x, height - 1 - y]) = (grid[x, height - 1 - y], grid[x, y]);
        return grid;
    }

    private static PixelGrid ReadTarget(CardTarget target, out Rect area)
    {
        area = new(0, 0, target.Width, target.Height);
        void* data = Rlgl.ReadTexturePixels(target.Id, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8);
        var grid = new PixelGrid(target.Width, target.Height, new ReadOnlySpan<Color32>(data, target.Width * target.Height).ToArray());
        Raylib.MemFree(data);
        return grid;
    }

    private void Place(ShaderProgram program, in DrawCall call, Shader shader)
    {
        program.Set("uCamera", view.Matrix);
        program.Set("uModel", call.Place);
        program.Set("uSkinned", call.Bones is null ? 0 : 1);
        if (call.Bones is not null) program.Set("uBones", call.Bones.AsSpan(0, call.BoneCount * 3));
        program.Set("uOutline", default(Vector4));
        program.Set("uLift", shader.Lift);
        program.Set("uEye", new Vector4(view.Eye, 0));
        program.Set("uMiddle", new Vector4(call.Mesh.Bounds.Center, 0));
        program.Set("uTime", Clock.Now);
        program.Set("uAdds", shader.Blend == BlendKind.Add ? 1 : 0);
        program.Set("uSun", new Vector4(shader.Program == "figure" ? figureSun : MapSun, 0));
        shadows.Apply(program);
        if (Lightmaps.All.ElementAtOrDefault(call.LightmapIndex) is { Gone: false } light) program.Light(light, call.LightmapPlace);
    }

    private static void Prepare(Shader shader)
    {
        if (shader.Blend == BlendKind.Off)
        {
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthMask();
        }
        else
        {
            Rlgl.EnableColorBlend();
            Rlgl.DisableDepthMask();
        }
        if (shader.TestsDepth) Rlgl.EnableDepthTest();
        else Rlgl.DisableDepthTest();
        if (shader.TwoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
    }

    private void Begin()
    {
        if (busy) return;
        busy = true;
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    private void Bind()
    {
        if (color is null) Rlgl.DisableFramebuffer();
        else color.Bind(depth);
        Viewport(new(0, 0, 1, 1));
    }

    // A program's first use takes long enough to be noticed, so one is used up in each of the first frames.
    private void PrepareNext()
    {
        if (!busy || Shader.All.FirstOrDefault(s => !ShaderProgram.IsLoaded(s.Program)) is not { } next) return;
        ShaderProgram.Of(next.Program).Use();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, 0, 0, 0);
        CardMesh.Of(screen).Draw(0, -1);
    }

    /// <summary>Leaves the card as the library left it.</summary>
    public override void End()
    {
        PrepareNext();
        HasDrawn |= grounds.Now != grounds.Before;
        if (!busy) return;
        busy = false;
        color = depth = null;
        Rlgl.DisableFramebuffer();
        Rlgl.DisableScissorTest();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(KeepInside);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
