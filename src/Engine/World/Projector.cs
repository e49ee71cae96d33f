namespace Engine;

/// <summary>Throws a picture along its z axis onto the ground: draws what lies on layer "BG" in its box once more.</summary>
public sealed class Projector : Component
{
    /// <summary>The four rows by which shaders find a place in the picture, from -1 to 1.</summary>
    public const string Matrix = "_Projector";

    private static readonly List<Projector> Shining = [];
    private static readonly int Ground = LayerNames.IndexOf("BG");

    public bool Orthographic = true;
    public float OrthographicSize = 0.5f;
    public float FieldOfView = 60;
    public float Near = 0.1f;
    public float Far = 10;
    public int IgnoreLayers;
    public Material? Material;

    private readonly MaterialValues values = new();

    protected internal override void OnEnable() => Shining.Add(this);

    protected internal override void OnDisable() => Shining.Remove(this);

    internal static void GatherAll(DrawQueue queue, int mask)
    {
        if (Shining.Count == 0 || (mask >> Ground & 1) == 0) return;
        foreach (var projector in Shining)
        {
            if ((mask >> projector.Owner.Layer & 1) == 0 || (projector.IgnoreLayers >> Ground & 1) != 0) continue;
            if (projector.Material) projector.Gather(queue);
        }
    }

    private void Gather(DrawQueue queue)
    {
        if (!Matrix4x4.Invert(Transform.ToWorldMatrix, out var back)) return;
        float reach = Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360) * Far, depth = Far - Near;
        var box = Bounds.Between(new(-reach, -reach, Near), new(reach, reach, Far)).Moved(Transform.ToWorldMatrix);
        var see = Orthographic
            ? Matrix4x4.CreateScale(1 / reach, 1 / reach, 2 / depth) * Matrix4x4.CreateTranslation(0, 0, -(Far + Near) / depth)
            : new(Far / reach, 0, 0, 0, 0, Far / reach, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        var m = back * see;
        values.SetVectors(Matrix, [new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43), new(m.M14, m.M24, m.M34, m.M44)]);
        foreach (var ground in Renderer.All)
        {
            if (ground.Owner.Layer != Ground || ground is not MeshRenderer { Shape: { } mesh } || !ground.Bounds.Touches(box)) continue;
            for (int part = 0; part < mesh.SubMeshCount; part++)
                queue.Add(new() { Mesh = mesh, Part = part, Material = Material!, Values = values, Place = ground.Transform.ToWorldMatrix }, Transform.Position);
        }
    }
}
