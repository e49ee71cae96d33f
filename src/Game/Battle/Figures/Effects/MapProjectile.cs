/*
 * Moves a projectile from where it starts to GoalPosition and reports the hit. Start notes the
 * starting place, the camera's offset and, for arrows, the arc; it then takes the first step, and
 * Update takes the others. Step calls FlyArc or FlyStraight until Arrive restarts mElapsedTime,
 * which from then on counts up to HitDelay and so to Hit. Goal, speed and camera are to be set
 * before Start. MapPickup is separate and just holds the callback, shadow and offset of a thing to
 * pick up.
 */
namespace VIDA;

/// <summary>Flies across the map, straight or in an arc, takes a camera along, and tells when it hits.</summary>
public class MapProjectile : Component
{
    private const float StandsStill = 0.00001f;

    [NonSerialized] public Action<TacticsUnitController.ProjectileData>? OnHit;
    [NonSerialized] public TacticsUnitController.ProjectileData mProjectileData;
    [NonSerialized] public Action<GameObject, float>? OnDistanceUpdate;
    [NonSerialized] public Transform? CameraTransform;
    public Vector3 StartCameraTargetPosition;
    public Vector3 EndCameraTargetPosition;
    public Vector3 GoalPosition;

    /// <summary>Units a second; 0 hits where it is.</summary>
    public float Speed;

    /// <summary>Seconds after which it jumps to its goal; 0 for never.</summary>
    public float TeleportTime;
    public float HitDelay;
    public bool IsArrow;
    public float G = 9.80665f;
    public float TimeScale = 1;
    public float TopHeight;

    private Vector3 mStartPosition;
    private Vector3 mCameraInterpStart;
    private Vector3 mCameraOffset;
    private Vector3 mPositionHistory;
    private float mElapsedTime;
    private float mMoveTime;
    private float mStartSpeed;
    private bool mReachedGoal;

    /// <summary>How far along the flight a place lies.</summary>
    public float CalcDepth(Vector3 position)
    {
        // Height is left out: from (0, 0, 0) to (3, 5, 4) the direction is (0.6, 0, 0.8), so (3,
        // 9, 4) lies at depth 5. A flight straight up or down gives 0.
        var way = (GoalPosition - mStartPosition) with { Y = 0 };
        return way == default ? 0 : Vector3.Dot(Vector3.Normalize(way), position - mStartPosition);
    }

    protected override void Start()
    {
        mStartPosition = mCameraInterpStart = mPositionHistory = Transform.Position;
        if (CameraTransform) mCameraOffset = CameraTransform!.Position - StartCameraTargetPosition;
        if (IsArrow) AimArc();
        Step(starting: true);
    }

    protected override void Update() => Step(starting: false);

    private void Step(bool starting)
    {
        mElapsedTime += Clock.Delta * (IsArrow ? TimeScale : 1);
        if (!mReachedGoal && Speed > 0)
        {
            if (IsArrow) FlyArc();
            else FlyStraight();
            // A flight that ends in a later frame waits for the next Update before it can hit; one
            // that ends in Start goes on to the hit check at once.
            if (!starting || !mReachedGoal) return;
        }
        mReachedGoal = true;
        if (mElapsedTime >= HitDelay) Hit();
        else if (Speed <= 0) MoveCamera(mCameraInterpStart, Math.Clamp(MathF.Sin(mElapsedTime / HitDelay * MathF.PI / 2), 0, 1));
    }

    private void AimArc()
    {
        TopHeight = Math.Max(TopHeight, Math.Max(mStartPosition.Y, GoalPosition.Y) + 0.1f);
        // The speeds at which it leaves and lands, from the height of the top above each end;
        // Speed plays no part. With G 10, both ends at 0 and a top of 5, both are 10 and the
        // flight lasts 2 seconds.
        float up = MathF.Sqrt(Math.Max(2 * G * (TopHeight - mStartPosition.Y), 0));
        float down = MathF.Sqrt(Math.Max(2 * G * (TopHeight - GoalPosition.Y), 0));
        (mMoveTime, mStartSpeed) = ((up + down) / G, up);
    }

    private void FlyArc()
    {
        bool arrives = mElapsedTime >= mMoveTime;
        float t = Math.Min(mElapsedTime, mMoveTime), part = t / mMoveTime;
        var before = Transform.Position;
        // Lerp gives the track over the ground; its height is replaced by that of the throw.
        var place = Vector3.Lerp(mStartPosition, GoalPosition, part) with { Y = mStartPosition.Y + t * mStartSpeed - 0.5f * G * t * t };
        Transform.Position = place;
        if (place != before) Transform.Rotation = Angles.Look(place - before);
        MoveCamera(StartCameraTargetPosition, part);
        if (arrives) Arrive();
    }

    private void FlyStraight()
    {
        var way = GoalPosition - Transform.Position;
        float left = way.Length(), step = Speed * Clock.Delta;
        // When the time runs out, the step becomes all that is left, so this frame arrives.
        if (TeleportTime > 0 && (TeleportTime -= Clock.Delta) <= 0) (TeleportTime, step) = (0, left);
        if (left > GameUtility.SmallNumber)
        {
            Transform.Rotation = Angles.Look(way);
            Transform.Position += way / left * step;
        }
        if (step >= left)
        {
            Transform.Position = GoalPosition;
            Arrive();
        }
        if (OnDistanceUpdate is not null && Vector3.Distance(Transform.Position, mPositionHistory) > StandsStill)
        {
            OnDistanceUpdate(GameObject, CalcDepth(Transform.Position));
            mPositionHistory = Transform.Position;
        }
        var whole = GoalPosition - mStartPosition;
        // The squared length: 4 units along a way of 10 give 40 / 100, so the camera is 0.4 of the
        // way.
        float length = whole.LengthSquared();
        MoveCamera(StartCameraTargetPosition, length > 0 ? Math.Clamp(Vector3.Dot(Transform.Position - mStartPosition, whole) / length, 0, 1) : 1);
    }

    private void Arrive()
    {
        mReachedGoal = true;
        mCameraInterpStart = Transform.Position;
        mElapsedTime = 0;
    }

    private void Hit()
    {
        MoveCamera(EndCameraTargetPosition, 1);
        OnHit?.Invoke(mProjectileData);
        // This component goes but its object stays, so that particles already in the air can play
        // on.
        GameObject.RequireComponent<OneShotParticle>();
        GameUtility.StopEmitters(GameObject);
        Enabled = false;
        Objects.Destroy(this);
    }

    private void MoveCamera(Vector3 from, float part)
    {
        if (CameraTransform) CameraTransform!.Position = Vector3.Lerp(from, EndCameraTargetPosition, part) + mCameraOffset;
    }
}

/// <summary>Lies on the map to be picked up.</summary>
public class MapPickup : Component
{
    [NonSerialized] public Action? OnPickup;
    public Transform? Shadow;

    /// <summary>Where its treasure pops out.</summary>
    public Vector3 DropEffectOffset;
}
