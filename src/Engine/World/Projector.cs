namespace Engine;

/// <summary>Throws a picture along its z axis onto the ground: draws the triangles of layer "BG" in its box once more.</summary>
public sealed class Projector : Component
{
    public bool Orthographic;
    public float OrthographicSize = 10;
    public float FieldOfView = 60;
    public float Near = 0.1f;
    public float Far = 100;
    public int IgnoreLayers;
    public Material? Material;
}
