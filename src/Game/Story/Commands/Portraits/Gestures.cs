/*
 * Moves, shakes, flips or reorders portraits that are already on stage, and changes their
 * emotions. PortraitAction finds the portrait by id in Begin and lets the subclass note its
 * starting state in Prepare; Step then works from that state, and Finish tidies up where needed.
 * Portraits of a single picture are another type, so their slide does its own lookup. The instant
 * commands do their work in Act and leave nothing running.
 */
using Portrait = VIDA.EventStandCharaController2;

namespace VIDA;

/// <summary>A command that does something with one portrait for a while.</summary>
public abstract class PortraitAction : TimedAction
{
    public string CharaID = "";
    public bool Async;

    /// <summary>
    /// Set by Begin before Prepare runs, so Prepare, Step and Finish may use it unchecked.
    /// </summary>
    protected Portrait mStandChara = null!;
    protected override bool IsAsync => Async;

    protected abstract void Prepare();

    /// <summary>
    /// Sealed so that the lookup always precedes Prepare. Without such a portrait it returns false
    /// and Prepare is not called.
    /// </summary>
    protected sealed override bool Begin()
    {
        if (Portrait.FindInstances(CharaID) is not { } found) return false;
        mStandChara = found;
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

    private Vector2 FromAnchorMin, mToAnchor;

    protected override float Seconds => MoveTime;

    protected override void Prepare()
    {
        // The emotion is stored on the portrait and shown in one go; an empty one leaves the face
        // alone.
        if (Emotion != "") mStandChara.UpdateEmotion(mStandChara.Emotion = Emotion);
        (FromAnchorMin, mToAnchor) = (mStandChara.Place, new(Portrait.GetAnchorPostionX(MoveTo), 0));
    }

    protected override void Step(float share) => mStandChara.Place = Vector2.Lerp(FromAnchorMin, mToAnchor, share);
}

public class Event2dAction_StandShake : PortraitAction
{
    public float Duration = 0.5f;
    public float FrequencyX = 12.51327f, FrequencyY = 20.4651f, AmplitudeX = 0.1f, AmplitudeY = 0.1f;

    private PivotShake? shake;

    protected override float Seconds => Duration;

    protected override void Prepare() => shake = new(mStandChara.Rect, Duration, new(FrequencyX, FrequencyY), new(AmplitudeX, AmplitudeY));

    /// <summary>
    /// Ignores the share: the shake counts its own time from frame deltas, and was given the same
    /// Duration as this command.
    /// </summary>
    protected override void Step(float share) => shake!.Step(Clock.Delta);

    protected override void Finish() => shake!.Finish();
}

/// <summary>Faces the other way, by fading into a mirrored copy.</summary>
public class Event2dAction_FlipStandChara : PortraitAction
{
    public float Time = 1;

    private Portrait? mEVCharaFlipController;

    protected override float Seconds => Time;

    /// <summary>
    /// The copy takes the emotion now shown and the portrait's place in the order, so only the
    /// direction differs. Its id gets a suffix, so a lookup by CharaID doesn't take it for the
    /// portrait. Step(0) comes last and hides the copy before the fade begins.
    /// </summary>
    protected override void Prepare()
    {
        var copy = mEVCharaFlipController = Objects.Copy(mStandChara, mStandChara.Transform.Parent);
        (copy.CharaID, copy.Emotion, copy.Transform.SiblingIndex) = (CharaID + "_Flip", mStandChara.ShownEmotion, mStandChara.Transform.SiblingIndex);
        copy.Mirror();
        copy.Open(0);
        copy.Enabled = false;
        Step(0);
    }

    /// <summary>
    /// The two opacities add up to 1: at a share of 0.25 the copy has 0.25 and the portrait 0.75.
    /// </summary>
    protected override void Step(float share) => (mEVCharaFlipController!.Get<CanvasGroup>()!.Alpha, mStandChara.Get<CanvasGroup>()!.Alpha) = (share, 1 - share);

    /// <summary>
    /// By now the portrait is faded out, so it is mirrored and made opaque again to stand in for
    /// the destroyed copy.
    /// </summary>
    protected override void Finish()
    {
        GameUtility.DestroyGameObject(mEVCharaFlipController);
        mStandChara.Mirror();
        mStandChara.Get<CanvasGroup>()!.Alpha = 1;
    }
}

/// <summary>Slides a portrait of a single picture to another place.</summary>
public class Event2dAction_MoveStandchara : TimedAction
{
    private const float MOVE_TIME = 0.5f;

    public string CharaID = "";
    public float MoveTime;
    public EventStandChara.PositionTypes MoveTo;

    private EventStandChara mStandChara = null!;
    private float FromPosition, ToPosition;

    /// <summary>
    /// Zero or less means the default of half a second.
    /// </summary>
    protected override float Seconds => MoveTime > 0 ? MoveTime : MOVE_TIME;
    protected override bool IsAsync => false;

    protected override bool Begin()
    {
        if (EventStandChara.FindInstances(CharaID) is not { } found) return false;
        (mStandChara, FromPosition, ToPosition) = (found, found.PositionX, found.GetPositionX(MoveTo));
        return true;
    }

    /// <summary>
    /// Runs between the two positions noted in Begin, so rounding doesn't build up from step to
    /// step.
    /// </summary>
    protected override void Step(float share) => mStandChara.PositionX = float.Lerp(FromPosition, ToPosition, share);
}

public class Event2dAction_ChangeEmotion : InstantAction
{
    public string CharaID = "", Emotion = "";

    protected override void Act()
    {
        if (CharaID != "" && Emotion != "" && Portrait.FindInstances(CharaID) is { } portrait) portrait.UpdateEmotion(portrait.Emotion = Emotion);
    }
}

public class Event2dAction_StandFrontMove : InstantAction
{
    public string CharaID = "";

    protected override void Act()
    {
        // A portrait that is closing is left where it is.
        if (CharaID != "" && Portrait.FindInstances(CharaID) is { IsClose: false } portrait) portrait.BringToFront();
    }
}
