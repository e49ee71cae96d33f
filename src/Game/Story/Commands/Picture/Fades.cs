/*
 * Fades portrait scenes, the whole screen, the field with its figures, or canvases found by id.
 * The first two commands hand the fade to a longer-lived object in OnActivate and then ask it in
 * Update whether it is still busy. The canvas command instead works out the opacity itself, at
 * each step of its timer. With Async the script goes on without waiting for the fade.
 */
using System.Collections;

namespace VIDA;

/// <summary>Fades a scene of portraits to or from black or white. Bubbles that open later lie over it.</summary>
public class Event2dAction_FadeScreen : EventAction
{
    public bool FadeOut, Async;

    /// <summary>White.</summary>
    public bool ChangeColor;
    public float FadeTime = 1;

    private Event2dFade? template, mEvent2dFade;

    public override bool IsPreloadAssets => true;

    public override IEnumerator PreloadAssets() => Load<Event2dFade>("Event2dAssets/Event2dFade", loaded => template = loaded);

    public override void PreStart() => mEvent2dFade = Event2dFade.Find() ?? Place(template);

    public override void Update()
    {
        // A missing fade counts as finished, so the script can't hang on it.
        if (mEvent2dFade is not { IsFading: true }) ActivateNext();
    }

    protected override void OnActivate()
    {
        mEvent2dFade.OrNull()?.Transform.SiblingIndex = int.MaxValue;
        // Only the opacity tells the directions apart: 1 covers the scene, 0 clears it.
        mEvent2dFade.OrNull()?.FadeTo((ChangeColor ? Color.White : Color.Black) with { A = FadeOut ? 1 : 0 }, FadeTime);
        if (Async) ActivateNext();
    }
}

/// <summary>Fades the whole screen, or tints the field and its figures.</summary>
public class EventAction_FadeScreen : EventAction
{
    public FadeModes Mode;
    public bool FadeOut, Async;
    public float FadeTime = 3;
    public Color FadeColor = Color.Black;
    public string[] ExcludeUnits = [], IncludeUnits = [];

    public enum FadeModes
    {
        Screen = 0,
        Scene = 1,
    }

    public override void Update()
    {
        if (!(Mode == FadeModes.Scene ? FadeController.Instance.IsSceneFading : GameUtility.IsScreenFading)) ActivateNext();
    }

    /// <summary>
    /// Repeats the same fade in no time, so a skipped scene ends with the screen it would have had.
    /// </summary>
    public override void GoToEndState() => Fade(0);

    protected override void OnActivate()
    {
        Fade(FadeTime);
        if (Async) ActivateNext();
    }

    /// <summary>
    /// No names give null rather than an empty list; names without a unit are dropped.
    /// </summary>
    private static TacticsUnitController[]? Figures(string[] names) =>
        names.Length == 0 ? null : [.. names.Select(TacticsUnitController.FindByUniqueName).OfType<TacticsUnitController>()];

    /// <summary>
    /// Scene mode ignores FadeOut and alone uses the unit lists. FadeColor has no part in clearing
    /// the screen.
    /// </summary>
    private void Fade(float time)
    {
        if (Mode == FadeModes.Scene) FadeController.Instance.BeginSceneFade(FadeColor, time, Figures(ExcludeUnits), Figures(IncludeUnits));
        else if (FadeOut) FadeController.Instance.FadeTo(FadeColor, time, 0);
        else GameUtility.FadeIn(time);
    }
}

/// <summary>Lets everything with an id follow a curve of opacity.</summary>
public class EventAction_FadeCanvas : TimedAction
{
    /// <summary>
    /// Flat tangents at both keys make the opacity start and end gently.
    /// </summary>
    public AnimationCurve Curve = new(new(0, 0, 0, 0), new(1, 1, 0, 0));
    public string CanvasID = "";
    public float Time = 1;
    public bool Async;

    private CanvasGroup[] groups = [];

    protected override float Seconds => Time;
    protected override bool IsAsync => Async;

    /// <summary>
    /// Looks the groups up again, since the command may not have begun yet, then applies the end of
    /// the curve.
    /// </summary>
    public override void GoToEndState()
    {
        if (Begin()) Step(1);
    }

    public override void SkipImmediate() => Elapsed = Time;

    protected override bool Begin() => (groups = [.. GameObjectID.FindGameObjects(CanvasID).Select(static o => o.RequireComponent<CanvasGroup>()!)]).Length > 0;

    protected override void Step(float share)
    {
        // The share is stretched to the time of the last key: if that is 2, a share of 0.5 reads
        // the curve at 1. The curve therefore needs at least one key. Clamping catches curves that
        // overshoot, and destroyed groups are passed over.
        foreach (var group in groups) group.OrNull()?.Alpha = Math.Clamp(Curve.Evaluate(share * Curve.Keys[^1].Time), 0, 1);
    }
}
