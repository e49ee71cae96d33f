using Engine;
using Range = Engine.Range;

namespace Art.Effects;

/// <summary>One kind of thing that flies in an effect. Places are metres above the ground, times are seconds.</summary>
internal sealed record Spray(string Shape, uint From, uint To)
{
    /// <summary>As light on top of what is there, which bleaches bright ground; otherwise as something solid.</summary>
    public bool Light { get; init; }

    /// <summary>How much it hides, or how strongly it shines.</summary>
    public float Cover { get; init; } = 1;

    /// <summary>All at once; or, when nothing comes at once, as many each second.</summary>
    public int Burst { get; init; }
    public float Rate { get; init; }
    public float Delay { get; init; }

    /// <summary>How long it goes on; for ever if none is given.</summary>
    public float? For { get; init; } = .5f;

    public Range Life { get; init; } = new(.3f, .5f);
    public Range Size { get; init; } = new(.1f, .2f);
    public Range Speed { get; init; }
    public Range Turn { get; init; }
    public Range Spin { get; init; }
    public float Height { get; init; } = .5f;
    public float Radius { get; init; } = .1f;

    /// <summary>Upwards, opened by so many degrees; without it, in all directions.</summary>
    public float? Up { get; init; }
    public float Fall { get; init; }
    public float Drag { get; init; }
    public float Stretch { get; init; }

    /// <summary>Factors of size at birth, in the middle of life and at its end.</summary>
    public (float Birth, float Middle, float End) Grow { get; init; } = (1, 1, .2f);

    /// <summary>Upright, the lower half of a ring at somebody's feet would be in the ground.</summary>
    private bool Lies => Shape == "halo" && Height < .2f;

    /// <summary>Whether it stays behind when its source moves.</summary>
    public bool Trails { get; init; }

    public void Add(GameObject to)
    {
        var o = new GameObject(Shape);
        o.Transform.SetParent(to.Transform, false);
        o.Transform.LocalPosition = V(0, Height, 0);
        if (Up is not null) o.Transform.LocalRotation = Angles.Euler(-90, 0, 0);
        var p = o.Add<ParticleSystem>();
        p.SharedMaterial = StandIns.Make<Material>($"Effects/Shapes/{Shape}_{(Light ? "light" : "solid")}");
        (p.Looping, p.Duration, p.Delay) = (For is null, For ?? 2, Delay);
        (p.Rate, p.Bursts) = (Rate, Burst > 0 ? [new Burst(0, Burst)] : []);
        (p.Shape, p.Radius, p.Angle) = (Up is null ? EmitterShape.Sphere : EmitterShape.Cone, Radius, Up ?? 0);
        p.Lifetime = Life;
        p.StartSize = Size;
        p.StartSpeed = Speed;
        p.StartRotation = Turn;
        p.Spin = Spin;
        p.Gravity = Fall;
        p.Drag = Drag;
        p.Stretch = Stretch;
        p.Lying = Lies;
        p.InWorld = Trails;
        (p.ColorFrom, p.ColorTo) = (Color.FromRgb(From, Cover), Color.FromRgb(To, Cover));
        p.SizeOverLife = new(new CurveKey(0, Grow.Birth), new CurveKey(.35f, Grow.Middle), new CurveKey(1, Grow.End));
        p.ColorOverLife = new(new GradientKey(0, Color.White), new GradientKey(.6f, Color.White),
            new GradientKey(1, Color.White with { A = 0 }));
        p.Most = 80;
    }
}
