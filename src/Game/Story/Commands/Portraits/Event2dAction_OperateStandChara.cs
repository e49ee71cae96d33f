using Portrait = VIDA.EventStandCharaController2;

namespace VIDA;

/// <summary>Moves, scales and tints portraits, each of the three in its own time and along its own curve.</summary>
public class Event2dAction_OperateStandChara : EventAction
{
    /// <summary>The tint that each portrait was given last.</summary>
    public static readonly Dictionary<string, Color> CharaColorDic = [];

    public string[] CharaIDs = [];
    public bool Async, Flip;
    public bool MoveEnabled = true, ScaleEnabled, ColorEnabled;
    public float MoveTime, ScaleTime, ColorTime;
    public AnimationCurve MoveCurve = Straight, ScaleCurve = Straight, ColorCurve = Straight;

    /// <summary>From -1 at the left edge to 1 at the right, and upwards in shares of the height.</summary>
    public Vector2 MoveTo;

    /// <summary>The move counts from where each stands.</summary>
    public bool Relative;
    public Vector2 ScaleTo = Vector2.One;
    public Color ColorTo = Color.White;

    private readonly List<Change> running = [];

    private static AnimationCurve Straight => AnimationCurve.Linear(0, 0, 1, 1);

    public static void DiscardAll() => CharaColorDic.Clear();

    public override void Update()
    {
        running.RemoveAll(static change => !change.Step(Clock.Delta));
        if (running.Count == 0) End(Async);
    }

    protected override void OnActivate()
    {
        running.Clear();
        foreach (var portrait in CharaIDs.Select(Portrait.FindInstances).OfType<Portrait>())
        {
            if (Flip) portrait.Mirror();
            if (MoveEnabled) Move(portrait);
            if (ScaleEnabled) Scale(portrait.Transform);
            if (ColorEnabled) Tint(portrait);
        }
        foreach (string id in ColorEnabled ? CharaIDs : []) CharaColorDic[id] = ColorTo;
        Release(Async);
    }

    private static Vector2 convertPosition(Vector2 position) => new((position.X + 1) / 2, position.Y);

    private void Move(Portrait portrait)
    {
        var from = portrait.Place;
        var to = Relative ? from + MoveTo * new Vector2(0.5f, 1) : convertPosition(MoveTo);
        running.Add(new(MoveTime, MoveCurve, share => portrait.Place = from + (to - from) * share));
    }

    private void Scale(Transform portrait)
    {
        var (from, to) = (portrait.LocalScale, new Vector3(ScaleTo, 1));
        running.Add(new(ScaleTime, ScaleCurve, share => portrait.LocalScale = (from + (to - from) * share) with { Z = 1 }));
    }

    // Also those emotions that don't show now.
    private void Tint(Portrait portrait)
    {
        foreach (var image in portrait.Variants.SelectMany(static variant => variant.Images))
        {
            var from = image.Color;
            running.Add(new(ColorTime, ColorCurve, share => image.Color = Color.Lerp(from, ColorTo, Math.Clamp(share, 0, 1))));
        }
    }

    /// <param name="apply">Is given what the curve says, which may go beyond 1.</param>
    private sealed class Change(float seconds, AnimationCurve curve, Action<float> apply)
    {
        private float progress = seconds > 0 ? 0 : 1;

        /// <summary>False once it is over.</summary>
        public bool Step(float delta)
        {
            apply(curve.Evaluate(progress));
            if (progress >= 1) return false;
            progress = Math.Min(progress + delta / seconds, 1);
            return true;
        }
    }
}
