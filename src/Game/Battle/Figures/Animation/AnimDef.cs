namespace VIDA;

/// <summary>A clip with what happens while it plays.</summary>
public class AnimDef : DataAsset
{
    private static AnimDef? mDefaultEmptyAnimation;

    public AnimationClip? animation;

    // Where the root bone is over the clip's time; absent where it does not lead the figure.
    public AnimationCurve? rootTranslationX;
    public AnimationCurve? rootTranslationY;
    public AnimationCurve? rootTranslationZ;
    public bool UseRootMotion = true;
    public string rootBoneName = "";
    public bool IsParentPosZero;
    public bool IsRidingUnitCHM;
    public AnimEvent?[] events = [];
    public List<string> CurveNames = [];
    public CustomCurve[] CustomCurves = [];

    /// <summary>Stands in for a clip that could not be loaded, so that nobody waits for it.</summary>
    public static AnimDef DefaultEmptyAnimation =>
        mDefaultEmptyAnimation.OrNull() ?? (mDefaultEmptyAnimation = new() { Name = "Empty", animation = new() { Name = "Empty" } });

    public float Length => animation.OrNull()?.Length ?? 0;

    public bool IsValid => animation;

    public AnimationCurve? FindCustomCurve(string name)
    {
        foreach (var curve in CustomCurves)
            if (curve.Name == name) return curve.CurveData;
        return null;
    }

    /// <summary>The events of one kind, in order.</summary>
    public T[] GetAnimationEvents<T>() where T : AnimEvent => [.. events.Where(static e => e).OfType<T>()];

    /// <summary>A further value over the clip's time, such as which face is shown.</summary>
    [Serializable]
    public struct CustomCurve
    {
        public string Name;
        public AnimationCurve CurveData;
        public string Source;
    }
}
