namespace Engine;

/// <summary>
/// What the world layer asks of the graphics card. The window supplies one; without it everything but the drawing itself
/// still happens.
/// </summary>
internal abstract class GraphicsCard
{
    public static GraphicsCard? Present { get; set; }

    /// <summary>Sends drawing into a texture, with the depths of the same or another one, or into the window's picture.</summary>
    public abstract void Target(RenderTexture? color, RenderTexture? depth);

    /// <summary>The part of the target that is drawn to, from 0 to 1.</summary>
    public abstract void Viewport(Rect part);

    public abstract void Clear(bool color, bool depth, Color background);

    /// <summary>Says from where the following draws are seen.</summary>
    public abstract void Look(in CameraView view);

    /// <summary>Takes a mesh over now, because its owner is about to drop the data.</summary>
    public abstract void Load(Mesh mesh);

    public abstract void Draw(in DrawCall call);

    /// <summary>Fills the target with a texture, through a material.</summary>
    public abstract void Copy(Texture source, Material? material);

    /// <summary>The world is drawn; canvases follow.</summary>
    public abstract void End();

    /// <summary>Reads pixels of a texture or of the window's picture, in their own units.</summary>
    public abstract Color32[] Read(RenderTexture? from, int x, int y, int width, int height);

    /// <summary>Packs a picture; no matter of cards, but the packer lives in the same library as they do.</summary>
    public abstract byte[] MakeJpeg(Texture2D picture, int quality);
}

/// <summary>A camera's eye at one moment. Things one unit high and one away fill as much of half the picture as the zoom says.</summary>
internal readonly record struct CameraView(Matrix4x4 Matrix, Vector3 Eye, Vector3 Forward, float Zoom);

/// <summary>One part of a mesh with everything that its look depends on.</summary>
internal readonly struct DrawCall()
{
    public required Mesh Mesh { get; init; }
    public int Part { get; init; }
    public required Material Material { get; init; }
    public MaterialValues? Values { get; init; }
    public Matrix4x4 Place { get; init; }

    /// <summary>Three rows for each bone, or none for a stiff mesh. They take corners straight to the world.</summary>
    public Vector4[]? Bones { get; init; }
    public int BoneCount { get; init; }
    public int LightmapIndex { get; init; } = -1;
    public Vector4 LightmapPlace { get; init; }
}
