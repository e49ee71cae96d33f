namespace Engine;

/// <summary>A picture on the graphics card. The bottom row comes first.</summary>
public abstract class Texture : Asset
{
    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public bool Clamp { get; set; }
    public bool Smooth { get; set; } = true;
}
