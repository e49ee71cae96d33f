namespace VIDA;

/// <summary>
/// Keeps the camera beside it at a distance from a point, looking at it. It never moves by itself: whoever leads the camera
/// sets values, and each takes effect at once.
/// </summary>
public class TargetCamera : Component
{
    private const float Degrees = 57.29578f;

    // x is the pitch, y the yaw, z the roll, in degrees.
    private Vector3 mYawPitchRoll = new(-45, 0, 0);
    private Vector3 mTargetPosition;
    private float mCameraDistance = 10;

    public float CameraDistance
    {
        get => mCameraDistance;
        set
        {
            mCameraDistance = value;
            UpdatePosition();
        }
    }

    public Vector3 TargetPosition
    {
        get => mTargetPosition;
        set
        {
            mTargetPosition = value;
            UpdatePosition();
        }
    }

    /// <summary>Seen from above, more turns the camera anticlockwise around its point.</summary>
    public float Yaw
    {
        get => mYawPitchRoll.Y;
        set
        {
            mYawPitchRoll.Y = value;
            UpdatePosition();
        }
    }

    /// <summary>Below 0 it looks down.</summary>
    public float Pitch
    {
        get => mYawPitchRoll.X;
        set
        {
            mYawPitchRoll.X = value;
            UpdatePosition();
        }
    }

    public static TargetCamera Get(GameObject o) => o.RequireComponent<TargetCamera>();

    public static TargetCamera Get(Component component) => Get(component.GameObject);

    public static Quaternion CalcCameraRotation(Vector3 yawPitchRoll) => Angles.Euler(-yawPitchRoll.X, -yawPitchRoll.Y, yawPitchRoll.Z);

    /// <summary>Where a camera stands with these values.</summary>
    public static (Vector3 Position, Quaternion Rotation) CalcCameraPosition(Vector3 target, Vector3 yawPitchRoll, float distance)
    {
        var rotation = CalcCameraRotation(yawPitchRoll);
        return (target - Vector3.Transform(Vector3.UnitZ, rotation) * distance, rotation);
    }

    public void SetPositionYaw(Vector3 position, float yaw) => SetPositionYawPitch(position, yaw, Pitch);

    public void SetPositionYawPitch(Vector3 position, float yaw, float pitch)
    {
        (mTargetPosition, mYawPitchRoll.Y, mYawPitchRoll.X) = (position, yaw, pitch);
        UpdatePosition();
    }

    public void UpdatePosition() =>
        (Transform.Position, Transform.Rotation) = CalcCameraPosition(mTargetPosition, mYawPitchRoll, mCameraDistance);

    /// <summary>Takes its values from where the camera is now.</summary>
    public void Reset()
    {
        var forward = Transform.Forward;
        mTargetPosition = Transform.Position + forward * mCameraDistance;
        var level = forward with { Y = 0 };
        level = level.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(level);
        float pitch = MathF.Acos(Math.Clamp(Vector3.Dot(forward, level), -1, 1)) * Degrees;
        mYawPitchRoll.X = forward.Y < 0 ? -pitch : pitch;
        mYawPitchRoll.Y = MathF.Atan2(forward.X, forward.Z) * -Degrees;
    }

    protected override void Awake() => Reset();
}
