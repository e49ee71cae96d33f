namespace VIDA;

// The camera over the map looks at a point from a yaw and a distance. States say where it should be, the player turns and moves
// it, and each frame brings it closer.
public partial class SceneBattle
{
    private const float UPVIEW_CAMERADISTANCE_BASE = 5;

    /// <summary>From here on an easing is over.</summary>
    private const float Arrived = 0.01f;

    private CameraMode m_CameraMode;
    private float m_CameraYaw;
    private bool m_NewCamera;
    private bool m_FullRotationCamera;
    private TargetCamera? m_TargetCamera;
    private float m_CameraYawMin, m_CameraYawMax, m_DefaultCameraYawMin, m_DefaultCameraYawMax;
    private bool m_UpdateCamera;
    private bool m_BattleCamera;
    private bool m_AllowCameraRotation, m_AllowCameraTranslation;
    private float m_CameraAngle;
    private Vector3 m_CameraPosition;
    private bool m_TargetCameraDistanceInterp, m_TargetCameraPositionInterp, m_TargetCameraAngleInterp;
    private float m_TargetCameraDistance;
    private Vector3 m_TargetCameraPosition;
    private float m_TargetCameraAngle, m_TargetCameraAngleStart, m_TargetCameraAngleTime, m_TargetCameraAngleTimeMax;
    private Vector4 mTravelSpeed, mDistanceSpeed;
    private TacticsUnitController? mFocusedUnit;

    // How far from the usual distance the player likes to be.
    private float mZoom = 1;

    /// <summary>The picture is mirrored from left to right.</summary>
    public bool isScreenMirroring { get; private set; }

    public enum CameraMode
    {
        DEFAULT = 0,

        /// <summary>Straight from above.</summary>
        UPVIEW = 1,
    }

    public struct PosRot
    {
        public Vector3 Position;
        public Quaternion Rotation;
    }

    public bool isUpView => m_CameraMode == CameraMode.UPVIEW;

    /// <summary>Buttons turn the camera by an eighth of a circle, and limits are hard.</summary>
    public bool isNewCamera => m_NewCamera;
    public bool isFullRotationCamera => m_FullRotationCamera;

    /// <summary>The close-up scene leads the camera.</summary>
    public bool isBattleCamera => m_BattleCamera;
    public TargetCamera? targetCamera => m_TargetCamera.OrNull();

    /// <summary>The scene leads the camera; off while something else does.</summary>
    public bool mUpdateCameraPosition
    {
        get => m_UpdateCamera;
        set => m_UpdateCamera = value;
    }

    public Vector3 mCameraTarget
    {
        get => m_CameraPosition;
        set => m_CameraPosition = value;
    }

    public bool mAllowCameraRotation
    {
        get => m_AllowCameraRotation;
        set => m_AllowCameraRotation = value;
    }

    public bool mAllowCameraTranslation
    {
        get => m_AllowCameraTranslation;
        set => m_AllowCameraTranslation = value;
    }

    public bool mDesiredCameraTargetSet
    {
        get => m_TargetCameraPositionInterp;
        set => m_TargetCameraPositionInterp = value;
    }

    public bool IsCameraMoving =>
        IsCameraAnimating || m_UpdateCamera && (m_TargetCameraPositionInterp || m_TargetCameraDistanceInterp);

    public bool isCameraLeftMove => isFullRotationCamera || m_CameraAngle - m_CameraYawMin > Arrived;
    public bool isCameraRightMove => isFullRotationCamera || m_CameraYawMax - m_CameraAngle > Arrived;

    public float CameraYawRatio => m_CameraYawMax == m_CameraYawMin ? 0
        : Math.Clamp((m_CameraAngle - m_CameraYawMin) / (m_CameraYawMax - m_CameraYawMin), 0, 1);

    /// <summary>Something moves the camera along a path of its own.</summary>
    private static bool IsCameraAnimating => Camera.Main is { } camera && ObjectAnimator.Get(camera).isMoving;

    private static Vector3 CameraHeight => Vector3.UnitY * GameSettings.Instance.GameCamera_UnitHeightOffset;

    public float GetCameraDistance() => m_TargetCameraDistance;

    public float GetCameraAngle() => m_CameraAngle;

    /// <summary>Brings the camera closer to where it should be, or right there.</summary>
    public void UpdateCameraControl(bool immediate = false)
    {
        if (m_BattleCamera || Camera.Main is not { } camera || m_TargetCamera.OrNull() is not { } orbit) return;
        var settings = GameSettings.Instance;
        if (isUpView || mTacticsSceneRoot.OrNull() is { GameObject.ActiveInHierarchy: true })
            camera.FieldOfView = settings.GameCamera_TacticsSceneFOV;
        else if (IsInCloseUp)
            camera.FieldOfView = settings.GameCamera_BattleSceneFOV;

        bool animating = IsCameraAnimating;
        if (m_UpdateCamera && (isUpView || !animating))
        {
            bool turning = !isUpView && UpdateCameraRotationInterp(immediate);
            if (mTouchController && !animating)
            {
                if (!isUpView) UpdateCameraRotationTouchMove(!turning, immediate);
                UpdateCameraZoom();
                UpdateCameraPositionTouchMove(camera.Transform.Right, isUpView ? camera.Transform.Up : camera.Transform.Forward);
            }
            UpdateCameraPositionInterp(immediate);
            UpdateCameraDistanceInterp(orbit, immediate);
            UpdateFraming(immediate);
            PlaceCamera(orbit);
        }
        OnCameraForcus();
    }

    /// <summary>Changes between the ordinary view and the one from above.</summary>
    public void OnCameraModeChange(CameraMode nextMode)
    {
        if (m_CameraMode == nextMode) return;
        m_CameraMode = nextMode;
        if (m_TargetCameraPositionInterp) m_CameraPosition = m_TargetCameraPosition;
        if (m_TargetCameraAngleInterp) m_CameraAngle = m_TargetCameraAngle;
        m_TargetCameraPositionInterp = m_TargetCameraAngleInterp = m_TargetCameraDistanceInterp = false;
        if (isUpView) m_CameraYaw = m_CameraAngle;
        else m_CameraAngle = m_CameraYaw;
        if (m_TargetCamera.OrNull() is not { } orbit) return;
        orbit.CameraDistance = ViewDistance;
        if (!isUpView) orbit.Pitch = GameSettings.Instance.GameCamera_AngleX;
        PlaceCamera(orbit);
    }

    /// <summary>Takes over how a map wants to be seen.</summary>
    public void SetNewCamera(TacticsSceneCamera camera)
    {
        m_NewCamera = true;
        m_FullRotationCamera = camera.isAllRange;
        if (!m_FullRotationCamera && camera.moveRange is { isOverride: true } range)
        {
            float a = 360 - range.min, b = 360 - range.max;
            (m_CameraYawMin, m_CameraYawMax, m_CameraAngle) = (Math.Min(a, b), Math.Max(a, b), 360 - range.start);
        }
        else
        {
            ResetYaw();
        }
    }

    public void SetFullRotationCamera(bool value)
    {
        m_NewCamera = m_FullRotationCamera = value;
        if (!value) ResetYaw();
    }

    public void SetBattleCamera(bool value) => m_BattleCamera = value;

    /// <summary>Turns the camera by one step, or by a share of what is allowed.</summary>
    public void RotateCamera(float delta, float duration)
    {
        if (!IsControlBattleUI(eMaskBattleUI.CAMERA) || !m_UpdateCamera || m_BattleCamera || isUpView || IsCameraAnimating) return;
        float step = m_NewCamera ? delta < 0 ? -45 : 45 : (m_CameraYawMax - m_CameraYawMin) * delta;
        float start = m_CameraAngle, end = step + (m_TargetCameraAngleInterp ? m_TargetCameraAngle : m_CameraAngle);
        m_TargetCameraAngleInterp = true;
        if (m_NewCamera && step > 0) end = MathF.Floor((end + 1) / 45) * 45;
        else if (m_NewCamera) end = MathF.Ceiling((end - 1) / 45) * 45;

        float shorter = duration / 45 * Math.Abs(end - start);
        if (shorter <= duration) duration = Math.Max(shorter, 0.1f);
        if (m_NewCamera && m_FullRotationCamera)
        {
            float wrap = end >= 360 ? -360 : end < 0 ? 360 : 0;
            m_CameraAngle += wrap;
            start += wrap;
            end += wrap;
        }
        else
        {
            end = Math.Clamp(end, m_CameraYawMin, m_CameraYawMax);
        }
        (m_TargetCameraAngleStart, m_TargetCameraAngle) = (start, end);
        (m_TargetCameraAngleTime, m_TargetCameraAngleTimeMax) = (0, duration);
    }

    public void SetCameraTarget(Vector3 position)
    {
        (m_CameraPosition, m_TargetCameraPositionInterp) = (position, false);
        mIsViewMoved = mIsViewExact = false;
    }

    public void SetCameraTarget(Component? position, bool is_cal_height = false)
    {
        if (!position) return;
        var at = position!.Transform.Position;
        if (is_cal_height) at.Y = CalcHeight(at.X, at.Z);
        SetCameraTarget(at + BigUnitHeight(position));
    }

    public void SetCameraTarget(float x, float y) => m_CameraPosition = new(x, CalcHeight(x, y), y);

    public void InterpCameraTarget(Vector3 position)
    {
        if (!m_TargetCameraPositionInterp) mTravelSpeed = default;
        m_TargetCameraPosition = position;
        m_TargetCameraPositionInterp = m_UpdateCamera = true;
        mIsViewMoved = mIsViewExact = false;
    }

    public void InterpCameraTarget(Component? position)
    {
        if (position) InterpCameraTarget(position!.Transform.Position + BigUnitHeight(position));
    }

    public void InterpCameraTargetToCurrent() => InterpCameraTarget(FindUnitController(Battle?.CurrentUnit));

    /// <summary>Goes on from where the camera is now.</summary>
    public void ResetCameraTarget()
    {
        if (m_TargetCamera.OrNull() is not { } orbit) return;
        orbit.Reset();
        if (!isUpView) (m_CameraAngle, m_TargetCameraDistance, m_TargetCameraDistanceInterp) = (orbit.Yaw, orbit.CameraDistance, false);
        // What PlaceCamera adds isn't part of the target, or that would get into the air.
        SetCameraTarget(orbit.TargetPosition + orbit.Transform.Forward * (isUpView ? 0 : mStepBack) - mFraming - CameraHeight);
    }

    public void ResetMoveCamera()
    {
        InterpCameraTargetToCurrent();
        if (m_TargetCamera) m_TargetCamera!.Pitch = GameSettings.Instance.GameCamera_AngleX;
    }

    public void SetMoveCamera() => ResetMoveCamera();

    /// <summary>Whoever is pushed to where the view doesn't reach takes it along.</summary>
    internal void FollowPush(Vector3 from, Vector3 to)
    {
        if (m_BattleCamera || Camera.Main is not { } camera || IsUncovered(camera, to)) return;
        if (!m_UpdateCamera) ResetCameraTarget(); // a shot may have led it here
        InterpCameraTarget(m_CameraPosition + to - from);
    }

    /// <summary>Players who want no close-ups always get the usual distance, and that is the one they chose.</summary>
    public void InterpCameraDistance(float distance)
    {
        bool closeUps = GameUtility.Config_SkillAnimation && GameUtility.Config_ZoomEffect.Value;
        float usual = GameSettings.Instance.GameCamera_DefaultDistance;
        m_TargetCameraDistance = closeUps && distance != usual ? distance : usual * mZoom;
        if (!m_TargetCameraDistanceInterp) mDistanceSpeed = default;
        m_TargetCameraDistanceInterp = true;
    }

    public void RestoreCameraDistance() => InterpCameraDistance(GameSettings.Instance.GameCamera_DefaultDistance);

    /// <summary>Where the camera should look, and from how far, to see all of the places.</summary>
    public void GetCameraTargetView(out Vector3 center, out float distance, Vector3[] targets)
    {
        var orbit = m_TargetCamera!;
        var (oldPosition, oldDistance) = (orbit.TargetPosition, orbit.CameraDistance);
        distance = oldDistance;
        if (targets.Length == 1)
        {
            center = targets[0];
            return;
        }
        center = new(targets.Average(p => p.X), targets.Min(p => p.Y) - 0.5f, targets.Average(p => p.Z));
        var camera = orbit.Get<Camera>()!;
        while (!Sees(center, distance) && ++distance < GameSettings.Instance.GameCamera_MaxDistance)
        {
        }
        center -= CameraHeight;
        orbit.CameraDistance = oldDistance;
        orbit.TargetPosition = oldPosition;

        bool Sees(Vector3 center, float distance)
        {
            orbit.CameraDistance = distance;
            orbit.SetPositionYaw(center, m_CameraAngle);
            return Array.TrueForAll(targets, p => IsUncovered(camera, p));
        }
    }

    /// <summary>Plates and buttons lie along the edges, and above units there is room for what rises from them.</summary>
    private static bool IsUncovered(Camera camera, Vector3 place) => camera.ToViewport(place) is { X: >= 0.04f and <= 0.96f, Y: >= LowestFeet and <= HighestWaist };

    /// <summary>Mirrors the picture, where a pipeline makes it.</summary>
    public void SetScreenMirroring(bool mirror)
    {
        if (Camera.Main?.Get<RenderPipeline>() is { } pipeline) pipeline.FlipHorizontally = isScreenMirroring = mirror;
    }

    /// <summary>Where the camera stands when it shows one unit, seen from that unit.</summary>
    public PosRot GetCameraOffset_Unit()
    {
        var place = GameSettings.Instance.Quest.UnitCamera!;
        return new() { Position = place.LocalPosition, Rotation = place.LocalRotation };
    }

    private void InitCamera()
    {
        CameraHook.AddPreCullEventListener(OnCameraPreCull);
        var (camera, settings) = (Camera.Main!, GameSettings.Instance);
        RenderPipeline.Setup(camera);
        m_TargetCamera = TargetCamera.Get(camera);
        m_TargetCamera.Pitch = settings.GameCamera_AngleX;
        m_DefaultCameraYawMin = m_CameraYawMin = m_CameraAngle = settings.GameCamera_YawMin;
        m_DefaultCameraYawMax = m_CameraYawMax = settings.GameCamera_YawMax;
        m_TargetCameraDistance = settings.GameCamera_DefaultDistance;
        m_TargetCameraDistanceInterp = m_NewCamera = m_FullRotationCamera = true;
    }

    private void DestroyCamera()
    {
        CameraHook.RemovePreCullEventListener(OnCameraPreCull);
        Shader.Globals.SetVectors(Shader.Names.Openings, new Vector4[MostOpenings]);
    }

    private float ViewDistance => m_TargetCameraDistance + (isUpView ? UPVIEW_CAMERADISTANCE_BASE : 0);

    private static Vector3 BigUnitHeight(Component component) =>
        component is TacticsUnitController { Unit: { IsNormalSize: false } unit } ? Vector3.UnitY * unit.OffsZ : Vector3.Zero;

    private void ResetYaw()
    {
        (m_CameraYawMin, m_CameraYawMax) = (m_DefaultCameraYawMin, m_DefaultCameraYawMax);
        m_CameraAngle = m_DefaultCameraYawMin;
    }

    private void PlaceCamera(TargetCamera orbit)
    {
        if (isUpView)
        {
            orbit.SetPositionYawPitch(m_CameraPosition + mFraming + CameraHeight, 90, 270);
            return;
        }
        orbit.SetPositionYaw(m_CameraPosition + mFraming + CameraHeight, m_CameraAngle);
        orbit.Transform.Position -= orbit.Transform.Forward * mStepBack;
    }

    private bool UpdateCameraRotationInterp(bool immediate)
    {
        if (!m_TargetCameraAngleInterp) return false;
        float most = m_TargetCameraAngleTimeMax;
        m_TargetCameraAngleTime = immediate ? most : Math.Min(m_TargetCameraAngleTime + Clock.Delta, most);
        float t = MathF.Sin(m_TargetCameraAngleTime / most * MathF.PI / 2);
        m_CameraAngle = float.Lerp(m_TargetCameraAngleStart, m_TargetCameraAngle, t);
        if (m_TargetCameraAngleTime >= most) m_TargetCameraAngleInterp = false;
        return true;
    }

    private bool UpdateCameraRotationTouchMove(bool isEnable, bool immediate)
    {
        // A drag across the whole picture turns the camera half around.
        float turn = mTouchController!.AngularVelocity.X * 180 / Viewport.Width;
        mTouchController.AngularVelocity = default;
        if (!isEnable || !m_AllowCameraRotation || !IsControlBattleUI(eMaskBattleUI.CAMERA)) return false;
        if (m_NewCamera)
        {
            m_CameraAngle -= turn;
            if (!m_FullRotationCamera) m_CameraAngle = Math.Clamp(m_CameraAngle, m_CameraYawMin, m_CameraYawMax);
            return true;
        }

        float soft = GameSettings.Instance.GameCamera_YawSoftLimit;
        float beyond = turn > 0 ? m_CameraYawMin - m_CameraAngle : turn < 0 ? m_CameraAngle - m_CameraYawMax : 0;
        if (beyond > 0) turn *= MathF.Pow(1 - Math.Clamp(beyond / soft, 0, 1), 2);
        m_CameraAngle -= turn;
        float limit = Math.Clamp(m_CameraAngle, m_CameraYawMin, m_CameraYawMax);
        if (VIDA_TouchInputModule.IsMultiTouching || limit == m_CameraAngle) return true;
        bool there = immediate || Math.Abs(m_CameraAngle - limit) < Arrived;
        m_CameraAngle = there ? limit : float.Lerp(m_CameraAngle, limit, Math.Min(Clock.Delta * 10, 1));
        return true;
    }

    private void UpdateCameraZoom()
    {
        float wheel = mTouchController!.Wheel;
        mTouchController.Wheel = 0;
        if (wheel == 0 || !m_AllowCameraRotation || !IsControlBattleUI(eMaskBattleUI.CAMERA)) return;
        mZoom = Math.Clamp(mZoom * MathF.Pow(0.88f, wheel), 0.55f, 1.6f);
        RestoreCameraDistance();
    }

    private bool UpdateCameraPositionTouchMove(Vector3 xAxis, Vector3 yAxis)
    {
        var velocity = mTouchController!.Velocity;
        mTouchController.Velocity = default;
        if (!m_AllowCameraTranslation || velocity == default || !IsControlBattleUI(eMaskBattleUI.CAMERA)) return false;
        if (Camera.Main is not { } camera || Battle?.CurrentMap is not { } map) return false;

        var seen = m_CameraPosition + mFraming;
        var moved = GroundAxes.Drag(camera, seen, xAxis, yAxis, velocity);
        if (moved == seen) return false;
        // Whoever aims goes on from the chosen cell, which the view comes to by and by.
        var aside = mOnUnitFocus is null ? Vector3.Zero : mFraming;
        float x = Math.Clamp(moved.X - aside.X, 0.1f, map.Width - 0.1f), z = Math.Clamp(moved.Z - aside.Z, 0.1f, map.Height - 0.1f);
        m_CameraPosition = new(x, CalcHeight(x, z), z);
        // The view goes on from what the player has seen, and comes down to the ground there by and by.
        mFraming = aside with { Y = seen.Y - m_CameraPosition.Y };
        mIsViewMoved = true;
        return true;
    }

    private void UpdateCameraPositionInterp(bool immediate)
    {
        if (!m_TargetCameraPositionInterp) return;
        m_CameraPosition = immediate ? m_TargetCameraPosition : Glide(new(m_CameraPosition, 0), new(m_TargetCameraPosition, 0), ref mTravelSpeed).AsVector3();
        if (Vector3.Distance(m_CameraPosition, m_TargetCameraPosition) > Arrived) return;
        (m_CameraPosition, m_TargetCameraPositionInterp) = (m_TargetCameraPosition, false);
    }

    private void UpdateCameraDistanceInterp(TargetCamera orbit, bool immediate)
    {
        if (!m_TargetCameraDistanceInterp) return;
        float distance = immediate ? ViewDistance : Glide(new(orbit.CameraDistance), new(ViewDistance), ref mDistanceSpeed).X;
        bool there = Math.Abs(distance - ViewDistance) <= Arrived;
        orbit.CameraDistance = there ? ViewDistance : distance;
        m_TargetCameraDistanceInterp = !there;
    }

    /// <summary>Brings values nearer to their goal, slowly at first and at last. If that changes on the way, they go on from the speed that they have.</summary>
    internal static Vector4 Glide(Vector4 now, Vector4 goal, ref Vector4 speed, float haste = 12)
    {
        float left = MathF.Exp(-haste * Clock.Delta);
        var way = now - goal;
        var pull = (speed + way * haste) * Clock.Delta;
        speed = (speed - pull * haste) * left;
        return goal + (way + pull) * left;
    }

    // Tells the state which unit the camera looks at now.
    private void OnCameraForcus()
    {
        if (mOnUnitFocus is null)
        {
            mFocusedUnit = null;
            return;
        }
        if (m_TargetCameraPositionInterp) return;
        var unit = FindClosestUnitController(m_CameraPosition, 1);
        if (unit == mFocusedUnit) return;
        mFocusedUnit = unit;
        mOnUnitFocus(unit, null);
    }

    private void OnCameraPreCull(Camera cam)
    {
        if (cam.GameObject.Tag != "MainCamera" || cam.GameObject.Layer != GameUtility.LayerDefault) return;
        LayoutOpenings(cam);
        LayoutPopups(cam);
        LayoutGauges(cam);
    }
}
