/*
 * Interpolates a value over time with cubic Hermite pieces between neighbouring keys. Evaluate
 * searches the keys from the front and doesn't sort them, so they must be in order of time.
 */
namespace Engine;

/// <summary>A point of a curve, with its slope on both sides.</summary>
[Serializable]
public struct CurveKey(float time, float value, float inSlope = 0, float outSlope = 0)
{
    public float Time = time;
    public float Value = value;
    public float InSlope = inSlope;
    public float OutSlope = outSlope;
}

/// <summary>A smooth curve through its keys; flat outside them.</summary>
[Serializable]
public sealed class AnimationCurve
{
    public CurveKey[] Keys;

    public AnimationCurve() : this([])
    {
    }

    public AnimationCurve(params CurveKey[] keys) => Keys = keys;

    public static AnimationCurve Linear(float fromTime, float fromValue, float toTime, float toValue)
    {
        float slope = (toValue - fromValue) / (toTime - fromTime);
        return new(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    public float Evaluate(float time)
    {
        // An empty curve gives 0. The two checks after it also keep the search inside the array
        // and the span above zero.
        if (Keys.Length == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;
        if (time >= Keys[^1].Time) return Keys[^1].Value;
        int i = 1;
        while (Keys[i].Time < time) i++;
        CurveKey a = Keys[i - 1], b = Keys[i];
        float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        // Slopes are per unit of time, hence the span. From value 0 to 10 with flat slopes, t =
        // 0.25 gives 0.15625 * 10 = 1.5625.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutSlope +
               (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.InSlope;
    }
}
