namespace Engine;

/// <summary>Drawing that the program asks for itself.</summary>
public static class Graphics
{
    private static readonly List<(Mesh Mesh, Matrix4x4 Place, Material Material, int Layer)> Extra = [];
    private static RenderTexture? depths;

    /// <summary>While filters wait for a camera's picture, drawing that is meant for one target goes to another.</summary>
    internal static (RenderTexture? From, RenderTexture? To) Detour { get; set; }

    internal static RenderTexture? ActiveColor { get; private set; }

    /// <summary>Copies a texture through a material, which finds it as "_MainTex". No target means the window's picture.</summary>
    public static void Blit(Texture? source, RenderTexture? target, Material? material = null)
    {
        SetTargets(new(target), new(target));
        if (source) GraphicsCard.Present?.Copy(source!, material);
    }

    /// <summary>Sends colours and depths into the buffers of two textures.</summary>
    public static void SetTargets(Surface color, Surface depth)
    {
        ActiveColor = color.Texture.OrNull();
        depths = depth.Texture.OrNull();
        GraphicsCard.Present?.Target(Turned(ActiveColor), Turned(depths));
    }

    /// <summary>Clears the active target.</summary>
    public static void Clear(bool color, bool depth, Color background) => GraphicsCard.Present?.Clear(color, depth, background);

    /// <summary>Draws a mesh in this frame, for all cameras that see its layer.</summary>
    public static void DrawMesh(Mesh mesh, Matrix4x4 place, Material material, int layer) => Extra.Add((mesh, place, material, layer));

    /// <summary>Everything that is drawn without a component of its own.</summary>
    internal static void Gather(DrawQueue queue, int mask)
    {
        foreach (var (mesh, place, material, layer) in Extra)
        {
            if ((mask >> layer & 1) == 0 || !mesh || !material) continue;
            for (int part = 0; part < mesh.SubMeshCount; part++)
                queue.Add(new() { Mesh = mesh, Part = part, Material = material, Place = place }, Vector3.Transform(mesh.Bounds.Center, place));
        }
    }

    /// <summary>The frame is drawn; meshes must be asked for anew.</summary>
    internal static void EndFrame()
    {
        Extra.Clear();
        (ActiveColor, depths) = (null, null);
        GraphicsCard.Present?.End();
    }

    internal static (RenderTexture? From, RenderTexture? To) Redirect(RenderTexture? from, RenderTexture to)
    {
        var outer = Detour;
        Detour = (from, to);
        return outer;
    }

    internal static (RenderTexture? Color, RenderTexture? Depth) Save() => (ActiveColor, depths);

    internal static void Restore((RenderTexture? Color, RenderTexture? Depth) saved) =>
        SetTargets(new(saved.Color), new(saved.Depth));

    private static RenderTexture? Turned(RenderTexture? target) =>
        Detour.To is { } to && ReferenceEquals(target, Detour.From) ? to : target;
}
