using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// The shadows of a map, as a picture of depths seen from the sun. Map and sun stand still, so it is drawn again only when
/// other things stand on the map.
/// </summary>
internal sealed unsafe class SunShadows(Vector3 sun)
{
    private const int Size = 2048;

    private uint frame, picture;
    private long known;
    private Matrix4x4 camera;
    private float grain;

    /// <summary>Draws the picture if need be, and says whether it did: then another target is bound.</summary>
    public bool Refresh()
    {
        long now = 0;
        Bounds? all = null;
        foreach (var renderer in Renderer.All)
        {
            if (Shape(renderer) is null) continue;
            var box = renderer.Bounds;
            now += renderer.InstanceId * 7919L + box.Center.GetHashCode();
            all = all?.With(box) ?? box;
        }
        if (now == known) return false;
        known = now;
        if (all is not { } bounds) return false;
        Draw(bounds);
        return true;
    }

    public void Apply(ShaderProgram program)
    {
        program.Set("uShadowed", known != 0 ? 1 : 0);
        if (known == 0) return;
        program.Set("uSunCamera", camera);
        program.Set("uShadowGrain", grain);
        program.SetTexture("uShadows", picture);
    }

    private static Mesh? Shape(Renderer renderer) =>
        renderer is MeshRenderer { Shape: { } mesh } r && r.SharedMaterial is { Gone: false, Shader.Program: "map" } ? mesh : null;

    private void Draw(Bounds bounds)
    {
        if (frame == 0)
        {
            frame = Rlgl.LoadFramebuffer();
            picture = Rlgl.LoadTextureDepth(Size, Size, false);
            Rlgl.FramebufferAttach(frame, picture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        camera = Seen(bounds);
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.ClearScreenBuffers();
        var program = ShaderProgram.Of("depth");
        program.Use();
        program.Set("uCamera", camera);
        program.Set("uSkinned", 0);
        foreach (var renderer in Renderer.All)
        {
            if (Shape(renderer) is not { } mesh) continue;
            program.Set("uModel", renderer.Transform.ToWorldMatrix);
            var card = CardMesh.Of(mesh);
            for (int part = 0; part < mesh.SubMeshCount; part++) card.Draw(part, -1);
        }
    }

    // The box in which the sun sees everything, as its whole picture.
    private Matrix4x4 Seen(Bounds bounds)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Angles.Look(-sun)));
        var box = bounds.Moved(turn);
        var size = Vector3.Max(box.Size, new(0.1f));
        grain = Math.Max(size.X, size.Y) / Size / size.Z;
        return turn * Matrix4x4.CreateTranslation(-box.Center) * Matrix4x4.CreateScale(new Vector3(2) / size);
    }
}
