namespace Engine;

/// <summary>Drawing that the program asks for itself.</summary>
public static class Graphics
{
    /// <summary>Copies a texture through a material, which finds it as "_MainTex". No target means the window's picture.</summary>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null)
    {
    }

    /// <summary>Sends colours and depths into the buffers of two textures.</summary>
    public static void SetTargets(Surface color, Surface depth)
    {
    }

    public static void Clear(bool color, bool depth, Color background)
    {
    }

    /// <summary>The part of the active target that is drawn to, in its pixels.</summary>
    public static void SetViewport(Rect area)
    {
    }

    /// <summary>Draws a mesh in this frame, for all cameras that see its layer.</summary>
    public static void DrawMesh(Mesh mesh, Matrix4x4 place, Material material, int layer)
    {
    }
}
