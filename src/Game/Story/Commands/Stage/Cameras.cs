/*
 * Moves and shakes the main camera, lets a clip drive it, and changes the sky behind it. The two
 * timed commands hand the motion to a component in Begin and then only count the seconds, while
 * the clip command polls its player until that stops. Camera.Main is looked up whenever it is
 * needed, and a missing camera is passed over.
 */
namespace VIDA;

public enum CameraInterpSpeed
{
    Immediate = -1,
    Fast = 0,
    Normal = 1,
    Slow = 2,
}

public static partial class VIDA_Extensions
{
    /// <summary>
    /// Fast gives 0.5 seconds, Normal 0.75 and Slow 1, so the enum's numbers are part of the sum.
    /// </summary>
    public static float ToSpan(this CameraInterpSpeed speed) => speed == CameraInterpSpeed.Immediate ? 0 : 0.5f + 0.25f * (int)speed;
}

/// <summary>Brings some actors into the middle of the picture, without turning.</summary>
public class EventAction_AdjustCameraPosition : TimedAction
{
    public CameraInterpSpeed InterpSpeed;
    public string[] ActorIDs = [];

    protected override float Seconds => InterpSpeed.ToSpan();
    protected override bool IsAsync => false;

    protected override bool Begin() => Move(Seconds);

    // The animator would take one frame more, and undo what the next command does in it.
    protected override void Finish() => Move(-1);

    private bool Move(float seconds)
    {
        // Ids without an actor drop out. If none is left, Begin returns false and the script goes
        // on at once.
        Vector3[] places = [.. ActorIDs.Select(FindActor).OfType<GameObject>().Select(static actor => actor.Transform.Position)];
        if (places.Length == 0 || Camera.Main?.Transform is not { } eye) return false;
        var middle = places.Aggregate(Vector3.Add) / places.Length + Vector3.UnitY * GameSettings.Instance.GameCamera_UnitHeightOffset;
        // Backing away from the middle along the line of sight centres it without a turn. Finish
        // works this out again, so the camera ends up right even for actors that have walked
        // meanwhile.
        var goal = middle - eye.Forward * GameSettings.Instance.GameCamera_EventCameraDistance;
        ObjectAnimator.Get(eye).AnimateTo(goal, eye.Rotation, seconds, ObjectAnimator.CurveType.EaseInOut);
        return true;
    }
}

public class EventAction_CameraShake : TimedAction
{
    public float Duration = 0.3f;
    public float FrequencyX = 12.51327f, FrequencyY = 20.4651f, AmplitudeX = 1, AmplitudeY = 1;
    public bool Async;

    protected override float Seconds => Duration;
    protected override bool IsAsync => false;

    protected override bool Begin()
    {
        if (Duration > 0 && Camera.Main?.GameObject.Add<CameraShakeEffect>() is { } shake)
        {
            shake.Duration = Duration;
            (shake.FrequencyX, shake.FrequencyY) = (FrequencyX, FrequencyY);
            (shake.AmplitudeX, shake.AmplitudeY) = (AmplitudeX, AmplitudeY);
        }
        // An async shake ends the command here and leaves the effect running on the camera.
        // Otherwise the script waits out the Duration, even if there was no camera to shake.
        return Duration > 0 && !Async;
    }
}

/// <summary>Lets a clip lead the camera.</summary>
public class EventAction_CameraStream : EventAction
{
    public AnimationClip? m_CameraAnime;
    public bool m_Async;
    public float Near = 0.01f, Far = 1000;

    /// <summary>The clip's scale is meant as the field of view.</summary>
    public bool ScaleToFov;

    private ClipPlayer? player;

    public override void Update()
    {
        // Comes before the test for the end, so the scale is still copied in the frame that finds
        // the clip over.
        if (ScaleToFov) Camera.Main?.FieldOfView = Camera.Main.Transform.LocalScale.X;
        // Without a clip or a camera there is no player, and the first Update ends the command.
        if (player.OrNull() is not { IsPlaying: true }) End(m_Async);
    }

    protected override void OnActivate()
    {
        if (m_CameraAnime && Camera.Main is { } camera)
        {
            player = camera.GameObject.RequireComponent<ClipPlayer>()!;
            player.Add(m_CameraAnime!, m_CameraAnime!.Name);
            player.Play(m_CameraAnime.Name);
            (camera.Near, camera.Far) = (Near, Far);
        }
        Release(m_Async);
    }
}

/// <summary>Changes the sky; no picture brings back the map's own.</summary>
public class EventAction_SetBackground : InstantAction
{
    public Texture2D? BackgroundImage;

    protected override void Act()
    {
        // A picture needs no map; only the way back to the map's own sky does.
        if (!BackgroundImage && !TacticsSceneSettings.Instance) return;
        Camera.Main?.GameObject.RequireComponent<RenderPipeline>()!.BackgroundImage = BackgroundImage.OrNull() ?? TacticsSceneSettings.Instance.OrNull()?.BackgroundImage;
    }
}
