namespace VIDA;

public static partial class VIDA_Extensions
{
    /// <summary>Where a motion stands at a part of its time.</summary>
    public static float Evaluate(this ObjectAnimator.CurveType curve, float t) => curve switch
    {
        ObjectAnimator.CurveType.EaseIn => 1 - MathF.Cos(t * MathF.PI / 2),
        ObjectAnimator.CurveType.EaseOut => MathF.Cos((1 - t) * MathF.PI / 2),
        ObjectAnimator.CurveType.EaseInOut => (1 - MathF.Cos(t * MathF.PI)) / 2,
        _ => t,
    };
}
