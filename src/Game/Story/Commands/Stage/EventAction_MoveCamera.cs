/*
 * Blends the orbit camera between two poses, each made of a point, a yaw and a distance scale.
 * Begin fixes both, and Seconds may derive the length from them, so it counts only after Begin has
 * set them. TimedAction then calls Step each frame, which sets the fade and the pose; the last
 * call has a share of 1, so no Finish is needed.
 */
namespace VIDA;

/// <summary>Glides the camera to look at a point or an actor, from a side and a distance.</summary>
public class EventAction_MoveCamera : TimedAction
{
    private const float Pitch = -45;

    public CameraMoveModes MoveMode;
    public string ActorID = "";
    public Vector3 StartTargetPosition, TargetPosition;

    /// <summary>The side, in degrees. Below 0 the way to an actor keeps it.</summary>
    public float StartRotation, TargetRotation;

    /// <summary>In usual distances.</summary>
    public float StartCameraDistanceScale = 1, CameraDistanceScale = 1;

    /// <summary>Counts unless there is a time.</summary>
    public CameraMoveSpeeds Speed;
    public float MoveTime = -1;
    public bool Async, SnapToGround;
    public CameraFadeModes FadeMode;
    public float FadeTime;

    private (Vector3 Point, float Yaw, float Scale) from, to;

    public enum CameraMoveModes
    {
        InterpolateToPoint = 0,
        StartEnd = 1,
        SpecificActor = 2,
    }

    public enum CameraMoveSpeeds
    {
        Immediate = 0,
        Normal = 1,
        Fast = 2,
        Slow = 3,
    }

    [Flags]
    public enum CameraFadeModes
    {
        KeepAsIs = 0,
        FadeIn = 1,
        FadeOut = 2,
        FadeInOut = 3,
    }

    protected override bool IsAsync => Async;

    /// <summary>
    /// Six units of way take 3 seconds at Normal, 0.75 at Fast and 12 at Slow. A change of distance
    /// alone counts as one unit, and a turn alone as none, so without a MoveTime it is a jump.
    /// </summary>
    protected override float Seconds => MoveTime > 0 ? MoveTime : Speed == CameraMoveSpeeds.Immediate ? 0 :
        (from.Point != to.Point ? Vector3.Distance(from.Point, to.Point) : from.Scale != to.Scale ? 1 : 0) /
        Speed switch { CameraMoveSpeeds.Fast => 8, CameraMoveSpeeds.Slow => 0.5f, _ => 2 };

    public override void GoToEndState()
    {
        // When Begin returns false, either there is nothing to move or it has already set the last
        // pose.
        if (Begin()) Pose(1);
    }

    protected override bool Begin()
    {
        var point = MoveMode == CameraMoveModes.SpecificActor ? FindActor(ActorID)?.Transform.Position : TargetPosition;
        if (point is null || Camera.Main is not { } camera) return false;
        var orbit = TargetCamera.Get(camera);
        orbit.Reset();
        from = MoveMode == CameraMoveModes.StartEnd
            ? (Raised(StartTargetPosition), StartRotation, StartCameraDistanceScale)
            : (orbit.TargetPosition, orbit.Yaw, orbit.CameraDistance / GameSettings.Instance.GameCamera_DefaultDistance);
        // Only on the way to an actor does a negative rotation mean "keep"; in the other modes it
        // is an angle like the rest.
        to = (Raised(point.Value), MoveMode == CameraMoveModes.SpecificActor && TargetRotation < 0 ? from.Yaw : TargetRotation, CameraDistanceScale);
        if (Seconds <= 0) Pose(1);
        return Seconds > 0;
    }

    protected override void Step(float share)
    {
        if (FadeTime > 0 && FadeMode != CameraFadeModes.KeepAsIs)
        {
            // The seconds to the nearer dark end. With FadeInOut, 3 seconds in all and a FadeTime
            // of 1, black is at 0.75 after 0.25 seconds, at 0 halfway and at 1 at the end.
            float clear = Math.Min(FadeMode.HasFlag(CameraFadeModes.FadeIn) ? Elapsed : FadeTime, FadeMode.HasFlag(CameraFadeModes.FadeOut) ? Seconds - Elapsed : FadeTime);
            FadeController.Instance.FadeTo(Color.Black with { A = 1 - Math.Clamp(clear / FadeTime, 0, 1) }, 0, 0);
        }
        Pose(share);
    }

    private Vector3 Raised(Vector3 point) =>
        (SnapToGround ? GameUtility.RaycastGround(point) : point) + Vector3.UnitY * GameSettings.Instance.GameCamera_UnitHeightOffset;

    private void Pose(float share)
    {
        if (Camera.Main is not { } camera) return;
        var orbit = TargetCamera.Get(camera);
        orbit.CameraDistance = GameSettings.Instance.GameCamera_DefaultDistance * float.Lerp(from.Scale, to.Scale, share);
        // Yaw is blended as a plain number: from 350 to 10 it sweeps back through 180, while 370
        // as the goal turns it by 20.
        orbit.SetPositionYawPitch(Vector3.Lerp(from.Point, to.Point, share), float.Lerp(from.Yaw, to.Yaw, share), Pitch);
        camera.FieldOfView = GameSettings.Instance.GameCamera_TacticsSceneFOV;
    }
}
