namespace Engine;

/// <summary>What one camera is about to draw, in order.</summary>
internal sealed class DrawQueue
{
    /// <summary>From this place on things are transparent.</summary>
    private const int Transparent = 2500;

    private readonly List<Item> items = [];
    private readonly List<DrawCall> calls = [];
    private Vector3 eye, forward;

    public void Begin(Vector3 from, Vector3 along)
    {
        items.Clear();
        calls.Clear();
        (eye, forward) = (from, along);
    }

    /// <summary>Adds a part of a renderer's mesh. It is placed at the moment of drawing, since hooks may still move it.</summary>
    public void Add(Renderer renderer, Mesh mesh, int part, Material material, Vector3 center) =>
        Add(new Item(renderer, mesh, part, material, material.Queue, 0, items.Count), center);

    /// <summary>Adds something without a renderer of its own.</summary>
    public void Add(in DrawCall call, Vector3 center)
    {
        calls.Add(call);
        Add(new Item(null, call.Mesh, calls.Count - 1, call.Material, call.Material.Queue, 0, items.Count), center);
    }

    public void Draw()
    {
        items.Sort(static (a, b) => a.Queue != b.Queue ? a.Queue.CompareTo(b.Queue) :
            a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Order.CompareTo(b.Order));
        foreach (var item in items)
        {
            if (item.Renderer is { } renderer) renderer.Draw(item.Mesh, item.Part, item.Material);
            else GraphicsCard.Present?.Draw(calls[item.Part]);
        }
    }

    // Near things first where they hide others, far things first where they show through.
    private void Add(Item item, Vector3 center)
    {
        float distance = Vector3.Dot(center - eye, forward);
        bool showsThrough = item.Queue >= Transparent || item.Material.Shader.Blend != BlendKind.Off;
        items.Add(item with { Distance = showsThrough ? -distance : distance });
    }

    private readonly record struct Item(
        Renderer? Renderer, Mesh Mesh, int Part, Material Material, int Queue, float Distance, int Order);
}
