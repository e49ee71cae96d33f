using Portrait = VIDA.EventStandCharaController2;

namespace VIDA;

/// <summary>A command that does something with one portrait for a while.</summary>
public abstract class PortraitAction : TimedAction
{
    public string CharaID = "";
    public bool Async;

    protected Portrait Stand { get; private set; } = null!;
    protected override bool IsAsync => Async;

    protected abstract void Prepare();

    protected sealed override bool Begin()
    {
        if (Portrait.FindInstances(CharaID) is not { } found) return false;
        Stand = found;
        Prepare();
        return true;
    }
}

/// <summary>Slides to another place, perhaps with another emotion.</summary>
public class Event2dAction_MoveStandChara4 : PortraitAction
{
    public float MoveTime = 1;
    public Portrait.PositionTypes MoveTo;
    public string Emotion = "";

    private Vector2 from;

    protected override float Seconds => MoveTime;

    protected override void Prepare()
    {
        if (Emotion != "") Stand.UpdateEmotion(Stand.Emotion = Emotion);
        from = Stand.Place;
    }

    protected override void Step(float share) => Stand.Place = Vector2.Lerp(from, Portrait.GetAnchorPostion(MoveTo), share);
}

public class Event2dAction_StandShake : PortraitAction
{
    public float Duration = 0.5f;
    public float FrequencyX = 12.51327f, FrequencyY = 20.4651f, AmplitudeX = 0.1f, AmplitudeY = 0.1f;

    private PivotShake? shake;

    protected override float Seconds => Duration;

    protected override void Prepare() => shake = new(Stand.Rect, Duration, new(FrequencyX, FrequencyY), new(AmplitudeX, AmplitudeY));

    protected override void Step(float share) => shake!.Step(Clock.Delta);

    protected override void Finish() => shake!.Finish();
}

/// <summary>Faces the other way, by fading into a mirrored copy.</summary>
public class Event2dAction_FlipStandChara : PortraitAction
{
    public float Time = 1;

    private Portrait? copy;

    protected override float Seconds => Time;

    protected override void Prepare()
    {
        copy = Objects.Copy(Stand, Stand.Transform.Parent);
        (copy.CharaID, copy.Emotion, copy.Transform.SiblingIndex) = (CharaID + "_Flip", Stand.ShownEmotion, Stand.Transform.SiblingIndex);
        copy.Mirror();
        copy.Open(0);
        copy.Enabled = false;
        Step(0);
    }

    protected override void Step(float share) => (copy!.Get<CanvasGroup>()!.Alpha, Stand.Get<CanvasGroup>()!.Alpha) = (share, 1 - share);

    protected override void Finish()
    {
        GameUtility.DestroyGameObject(copy);
        Stand.Mirror();
        Stand.Get<CanvasGroup>()!.Alpha = 1;
    }
}

/// <summary>Moves, scales and tints portraits, each of the three in its own time and along its own curve.</summary>
public class Event2dAction_OperateStandChara : TimedAction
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
    public bool Relative;
    public Vector2 ScaleTo = Vector2.One;
    public Color ColorTo = Color.White;

    private (Portrait Stand, Vector2 Place, Vector3 Scale, Color Color)[] starts = [];

    protected override float Seconds => Math.Max(MoveEnabled ? MoveTime : 0, Math.Max(ScaleEnabled ? ScaleTime : 0, ColorEnabled ? ColorTime : 0));
    protected override bool IsAsync => Async;

    private static AnimationCurve Straight => AnimationCurve.Linear(0, 0, 1, 1);

    public static void DiscardAll() => CharaColorDic.Clear();

    protected override bool Begin()
    {
        starts = [.. CharaIDs.Select(Portrait.FindInstances).OfType<Portrait>()
            .Select(static stand => (stand, stand.Place, stand.Transform.LocalScale, stand.Variants.FirstOrDefault()?.Color ?? Color.White))];
        foreach (var start in Flip ? starts : []) start.Stand.Mirror();
        foreach (string id in ColorEnabled ? CharaIDs : []) CharaColorDic[id] = ColorTo;
        return starts.Length > 0;
    }

    protected override void Step(float share)
    {
        foreach (var (stand, place, scale, color) in starts)
        {
            var target = (Relative ? place : new(0.5f, 0)) + MoveTo * new Vector2(0.5f, 1);
            if (MoveEnabled) stand.Place = place + (target - place) * At(MoveCurve, MoveTime);
            if (ScaleEnabled) stand.Transform.LocalScale = scale + (new Vector3(ScaleTo, 1) - scale) * At(ScaleCurve, ScaleTime);
            foreach (var variant in ColorEnabled ? stand.Variants : []) variant.Color = Color.Lerp(color, ColorTo, Math.Clamp(At(ColorCurve, ColorTime), 0, 1));
        }

        float At(AnimationCurve curve, float time) => curve.Evaluate(Elapsed >= time ? 1 : Elapsed / time);
    }
}
