namespace VIDA;

/// <summary>Brings portraits into the light or into the shade, never against the way that they are meant to go.</summary>
internal sealed class Lighting(float seconds)
{
    private static readonly Color Shade = new(0.5f, 0.5f, 0.5f);

    /// <summary>What the sky gives back to those in the shade. Without it, skin and cloth look sooty.</summary>
    private static readonly Color Sky = new(1.52f, 1.56f, 1.76f);

    private readonly List<(EventStandChara2 Variant, Color Full, bool Lit)> variants = [];
    private readonly List<(CanvasGroup Group, bool Lit)> trimmings = [];
    private float done;

    public bool IsFading => (variants.Count > 0 || trimmings.Count > 0) && done < 1;
    public bool ChangesPortraits => variants.Count > 0;

    /// <param name="full">Its colour in the light.</param>
    public void Add(EventStandCharaController2 portrait, Color full, bool lit) =>
        variants.AddRange(portrait.Variants.Where(variant => variant.Color != (lit ? full : full * Shade)).Select(variant => (variant, full, lit)));

    /// <summary>What was hung on a portrait under an id shows only in the light.</summary>
    public void AddTrimmings(EventStandCharaController2 portrait, bool lit) => trimmings.AddRange(portrait.AllInChildren<GameObjectID>()
        .Select(static id => id.GameObject.RequireComponent<CanvasGroup>()!).Where(group => group.Alpha != (lit ? 1 : 0)).Select(group => (group, lit)));

    public void Step(float delta)
    {
        done = delta >= seconds ? 1 : Math.Min(done + delta / seconds, 1);
        foreach (var (variant, full, lit) in variants)
        {
            float light = lit ? done : 1 - done;
            var target = full * Color.Lerp(Shade, Color.White, light);
            if (lit ? Brightness(variant.Color) <= Brightness(target) : Brightness(variant.Color) >= Brightness(target))
                (variant.Color, variant.Tint) = (target, Color.Lerp(Sky, Color.White, light));
        }
        foreach (var (group, lit) in trimmings) group.Alpha = lit ? Math.Max(group.Alpha, done) : Math.Min(group.Alpha, 1 - done);
    }

    public void Finish() => Step(seconds);

    private static float Brightness(Color color) => Math.Max(color.R, Math.Max(color.G, color.B));
}

/// <summary>Shakes a rectangle by its pivot, less and less.</summary>
/// <param name="amplitude">In shares of the rectangle's size.</param>
internal sealed class PivotShake(RectTransform rect, float seconds, Vector2 frequency, Vector2 amplitude)
{
    private readonly Vector2 originalPvt = rect.Pivot, seed = new(Random.Shared.NextSingle(), Random.Shared.NextSingle());
    private float elapsed;

    public bool IsShaking => elapsed < seconds;

    public void Step(float delta)
    {
        elapsed += delta;
        rect.Pivot = IsShaking ? originalPvt + (1 - elapsed / seconds) * amplitude * Vector2.Sin((new Vector2(Clock.Now) + seed) * frequency * MathF.PI) : originalPvt;
    }

    public void Finish() => Step(seconds);
}
