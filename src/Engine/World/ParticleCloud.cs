/*
 * Moves the particles of one system and turns them into a single mesh of squares. Move ages and
 * shifts them, Emit adds new ones, and Build sorts them and writes four corners for each into a
 * mesh that is kept from frame to frame. Particles lie in the object's space, or in the world's if
 * the system is InWorld; the matrix given to Bounds and Build leads from there to the world, while
 * Emit needs the object's own.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The particles of one system: how they come, fly and look.</summary>
internal sealed class ParticleCloud
{
    /// <summary>
    /// One source for all clouds, with a fixed seed: what a cloud draws depends on which others
    /// drew before it.
    /// </summary>
    private static readonly Random Random = new(1);

    private readonly List<Particle> flying = [];
    /// <summary>
    /// The part of a particle left over between calls. At 10 a second and 50 frames a second each
    /// call adds 0.2, so one particle comes about every fifth frame.
    /// </summary>
    private float owed;
    private Mesh? mesh;

    public int Count => flying.Count;

    public void Clear()
    {
        flying.Clear();
        owed = 0;
    }

    public void Move(ParticleSystem system, float seconds)
    {
        var all = CollectionsMarshal.AsSpan(flying);
        var fall = Physics.Gravity * (system.Gravity * seconds);
        // Held at 0, or a strong drag in a long step would turn particles around: 3 over half a
        // second gives -0.5.
        float keep = MathF.Max(0, 1 - system.Drag * seconds);
        int left = 0;
        foreach (ref var p in all)
        {
            p.Age += seconds;
            if (p.Age >= p.Lifetime) continue;
            p.Velocity = (p.Velocity + fall) * keep;
            p.Position += p.Velocity * seconds;
            p.Rotation += p.Spin * seconds;
            // The living close the gaps of the dead and keep their order. The write position never
            // passes the one being read, so nothing unread is lost; SetCount then cuts off the
            // tail.
            all[left++] = p;
        }
        CollectionsMarshal.SetCount(flying, left);
    }

    public void Emit(ParticleSystem system, float more, in Matrix4x4 place)
    {
        owed += more;
        int count = (int)owed;
        owed -= count;
        // Particles beyond Most are dropped, not put off, as they have already been taken from
        // what is owed.
        for (count = Math.Min(count, system.Most - Count); count > 0; count--) flying.Add(New(system, place));
    }

    public Bounds Bounds(in Matrix4x4 place)
    {
        // Without particles the extremes below would stay inside out, so the box is a point.
        if (Count == 0) return new(place.Translation, default);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var p in flying)
        {
            min = Vector3.Min(min, p.Position - new Vector3(p.Size));
            max = Vector3.Max(max, p.Position + new Vector3(p.Size));
        }
        return Engine.Bounds.Between(min, max).Moved(place);
    }

    /// <summary>A square for each particle, mostly turned to the camera, far ones first.</summary>
    public Mesh Build(ParticleSystem system, in Matrix4x4 place, Camera camera)
    {
        Grow();
        var forward = camera.Transform.Forward;
        var (right, up) = system.Lying ? (Vector3.UnitX, Vector3.UnitZ) : (camera.Transform.Right, camera.Transform.Up);
        // The mean scale of the matrix, as squares have one size for both sides: scales of 1, 1
        // and 8 give 2. A mirrored object has a negative determinant, hence Abs.
        float scale = MathF.Cbrt(MathF.Abs(place.GetDeterminant()));
        var all = CollectionsMarshal.AsSpan(flying);
        Span<float> depths = all.Length <= 256 ? stackalloc float[all.Length] : new float[all.Length];
        Span<int> order = all.Length <= 256 ? stackalloc int[all.Length] : new int[all.Length];
        // Depths are negated so that rising order puts far ones first: 2 and 5 become -2 and -5,
        // and 5 is drawn first. The sort carries the indices along, and the particles stay where
        // they are.
        for (int i = 0; i < all.Length; i++) (depths[i], order[i]) = (-Vector3.Dot(Vector3.Transform(all[i].Position, place), forward), i);
        depths.Sort(order);

        for (int k = 0; k < all.Length; k++)
        {
            ref var p = ref all[order[k]];
            // Half the side, since x and y reach from the middle to the edges.
            float life = p.Age / p.Lifetime, size = p.Size * scale * (system.SizeOverLife is { Keys.Length: > 0 } s ? s.Evaluate(life) : 1) / 2;
            var middle = Vector3.Transform(p.Position, place);
            var (sin, cos) = MathF.SinCos(p.Rotation * MathF.PI / 180);
            Vector3 x = (right * cos + up * sin) * size, y = (up * cos - right * sin) * size;
            if (system.Stretch > 0 && p.Velocity.LengthSquared() > 1e-6f)
            {
                // Half the way flown in Stretch seconds to each side, plus half a size at each
                // end. At speed 4, a stretch of 0.5 and size 1, the picture is 3 long.
                y = Vector3.TransformNormal(p.Velocity, place) * (system.Stretch / 2);
                var across = Vector3.Cross(y, forward);
                // Flight straight towards or away from the camera leaves no direction across, so
                // the camera's right stands in.
                x = across.LengthSquared() > 1e-9f ? Vector3.Normalize(across) * size : right * size;
                y += Vector3.Normalize(y) * size;
            }
            Color32 color = system.ColorOverLife is { Keys.Length: > 0 } c ? p.Color * c.Evaluate(life) : p.Color;
            Put(k * 4, middle, x, y, Tile(system, p, life), color);
        }
        // Six triangle corners a square. Squares beyond these still hold older particles and must
        // not be drawn.
        mesh!.Shown = all.Length * 6;
        mesh.Upload();
        return mesh;
    }

    private static Rect Tile(ParticleSystem system, in Particle p, float life)
    {
        int columns = Math.Max(1, system.TilesX), rows = Math.Max(1, system.TilesY), count = columns * rows;
        // With 4 pictures, 2 cycles and a life of 0.6, this is 4.8, cut to 4, and so picture 0 of
        // the second round.
        int i = system.Cycles > 0 ? (int)(life * system.Cycles * count) % count : p.Picture % count;
        // Pictures count from the top left, but v rises from the bottom: in two by two, picture 1
        // begins at (0.5, 0.5).
        return new(i % columns / (float)columns, 1 - (i / columns + 1f) / rows, 1f / columns, 1f / rows);
    }

    private static Particle New(ParticleSystem system, in Matrix4x4 place)
    {
        Vector3 at, along;
        switch (system.Shape)
        {
            case EmitterShape.Sphere:
                along = Direction();
                // An even draw of the distance, not of the volume, so particles are denser near
                // the middle.
                at = along * (system.Radius * Random.NextSingle());
                break;
            case EmitterShape.Box:
                along = Vector3.UnitZ;
                at = (new Vector3(Random.NextSingle(), Random.NextSingle(), Random.NextSingle()) - new Vector3(0.5f)) * system.Box;
                break;
            default:
                var (sin, cos) = MathF.SinCos(Random.NextSingle() * MathF.Tau);
                // The root spreads them evenly over the disc: a quarter fall within half the
                // radius, which is a quarter of its area.
                var side = new Vector3(cos, sin, 0) * MathF.Sqrt(Random.NextSingle());
                var (out_, ahead) = MathF.SinCos(system.Angle * MathF.PI / 180);
                // The further from the axis a particle starts, the more it leans outwards, up to
                // Angle at the rim. The least share of z keeps the vector from becoming zero.
                along = Vector3.Normalize(side * out_ + Vector3.UnitZ * MathF.Max(ahead, 0.001f));
                at = side * system.Radius;
                break;
        }
        // The direction is not made one long again, so the object's scale also changes the speed.
        if (system.InWorld) (at, along) = (Vector3.Transform(at, place), Vector3.TransformNormal(along, place));
        float blend = Random.NextSingle();
        return new()
        {
            Position = at,
            Velocity = along * system.StartSpeed.Pick(Random),
            Lifetime = MathF.Max(0.01f, system.Lifetime.Pick(Random)),
            Size = system.StartSize.Pick(Random),
            Rotation = system.StartRotation.Pick(Random),
            Spin = system.Spin.Pick(Random),
            Color = Color.Lerp(system.ColorFrom, system.ColorTo, blend),
            Picture = Random.Next(1 << 16),
        };

        static Vector3 Direction()
        {
            // Even steps in z cut a sphere into bands of equal area, so no direction is favoured.
            float z = Random.NextSingle() * 2 - 1, flat = MathF.Sqrt(1 - z * z);
            var (sin, cos) = MathF.SinCos(Random.NextSingle() * MathF.Tau);
            return new(flat * cos, flat * sin, z);
        }
    }

    /// <summary>
    /// Corners go round from the top left; the uv order here and the triangles in Grow rely on
    /// that.
    /// </summary>
    private void Put(int at, Vector3 middle, Vector3 x, Vector3 y, Rect uv, Color32 color)
    {
        var m = mesh!;
        m.Vertices[at] = middle - x + y;
        m.Vertices[at + 1] = middle + x + y;
        m.Vertices[at + 2] = middle + x - y;
        m.Vertices[at + 3] = middle - x - y;
        m.Uv[at] = new(uv.XMin, uv.YMax);
        m.Uv[at + 1] = new(uv.XMax, uv.YMax);
        m.Uv[at + 2] = new(uv.XMax, uv.YMin);
        m.Uv[at + 3] = new(uv.XMin, uv.YMin);
        m.Colors.AsSpan(at, 4).Fill(color);
    }

    private void Grow()
    {
        mesh ??= new Mesh { Name = "Particles" };
        if (mesh.Vertices.Length >= Count * 4) return;
        // Room doubles from 16, so 40 particles get 64 squares. Nothing is copied over, as Build
        // writes every shown corner anew, while the triangles stay the same until the next growth.
        int room = 16;
        while (room < Count) room *= 2;
        (mesh.Vertices, mesh.Uv, mesh.Colors) = (new Vector3[room * 4], new Vector2[room * 4], new Color32[room * 4]);
        var corners = new int[room * 6];
        for (int i = 0; i < room; i++)
        {
            int from = i * 4;
            ReadOnlySpan<int> square = [from, from + 1, from + 2, from + 2, from + 3, from];
            square.CopyTo(corners.AsSpan(i * 6));
        }
        mesh.SetTriangles(corners);
    }

    private struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Lifetime, Size, Rotation, Spin;
        public Color Color;
        /// <summary>
        /// Drawn once and cut to the number of tiles in Tile, so a particle keeps its picture for
        /// life.
        /// </summary>
        public int Picture;
    }
}
