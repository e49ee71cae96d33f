/*
 * Moves and turns the camera over the placement ground. The point looked at is m_CameraPos plus
 * m_Framing: the first glides towards m_CameraNextPos, the second shifts the view towards the
 * middle of the map. LookAt and Drag set these, Rotate starts a turn, and UpdateCamera carries on
 * one of turn, drag or glide in each frame. UpdateCameraPosition passes the result to the
 * TargetCamera that InitCamera has made.
 */
namespace VIDA;

// The camera glides to whoever is chosen, and the player moves and turns it.
public partial class MultiPlayVersusReady
{
    /// <summary>
    /// Edge keeps a dragged view that many cells inside the map; Arrived is the distance at which a
    /// glide counts as finished.
    /// </summary>
    private const float CAM_ROTATE_TIME = 0.5f, CAM_ROTATE_VAL = 45, Edge = 0.1f, Arrived = 0.01f;

    /// <summary>How far from the middle of the picture somebody may stand, in cells.</summary>
    private const float Aside = 2.8f;

    private TargetCamera? m_Camera;
    private Vector3 m_CameraPos, m_CameraNextPos;

    // The ground is what players want to see while they choose places, so the view stays as near to its middle as whoever is chosen allows.
    private Vector3 m_Framing;
    private float m_CamAngle, m_CamAngleStart, m_CamAngleGoal, m_CamRotateTime;
    private bool m_CamMove;

    private void InitCamera()
    {
        var settings = GameSettings.Instance;
        var eye = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        (eye.FieldOfView, eye.Near, eye.Far) = (settings.GameCamera_TacticsSceneFOV, 1, 120);
        RenderPipeline.Setup(eye);
        m_Camera = TargetCamera.Get(eye);
        (m_Camera.CameraDistance, m_Camera.Pitch, m_CamAngle) = (settings.GameCamera_DefaultDistance, settings.GameCamera_AngleX, settings.GameCamera_YawMin);
        if (CurrentMap is { } map) m_CameraPos = m_CameraNextPos = new(map.Width * 0.5f, 0, map.Height * 0.5f);
        CameraRotateL.OrNull()?.AddListener(OnCameraRotateL);
        CameraRotateR.OrNull()?.AddListener(OnCameraRotateR);
    }

    private void LookAt(Vector3 place, bool lerp)
    {
        m_CameraNextPos = m_CameraNextPos with { X = place.X, Z = place.Z };
        // The point in view is taken before m_Framing changes. Subtracting the new framing below
        // leaves the picture where it is, and the glide starts without a jump.
        var seen = m_CameraPos + m_Framing;
        if (CurrentMap is { } map)
        {
            var inward = new Vector3(map.Width * 0.5f - place.X, 0, map.Height * 0.5f - place.Z);
            // Within 2.8 cells of the middle the factor is 1 and the view rests on the middle
            // itself. On a 10 by 10 map, a place at (1.5, 5) lies 3.5 away: the factor is 0.8, the
            // shift 2.8, and the view rests at (4.3, 5). The inner maximum also prevents a
            // division by zero at the middle.
            m_Framing = inward * Math.Min(1, Aside / Math.Max(inward.Length(), Aside));
        }
        m_CameraPos = lerp ? seen - m_Framing : m_CameraNextPos;
        UpdateCameraPosition();
    }

    private void OnCameraRotateL(VIDA_Button button) => Rotate(-CAM_ROTATE_VAL);

    private void OnCameraRotateR(VIDA_Button button) => Rotate(CAM_ROTATE_VAL);

    private void Rotate(float by)
    {
        // A turn has to end before the next begins, so the angle moves on by whole steps of 45.
        if (m_SyncLoad || m_CamMove) return;
        m_CamAngleStart = m_CamAngle;
        m_CamAngleGoal = m_CamAngle + by;
        m_CamRotateTime = 0;
        m_CamMove = true;
    }

    private void UpdateCamera()
    {
        if (!m_Camera || !m_SceneRoot) return;
        if (m_CamMove)
        {
            m_CamRotateTime = Math.Min(m_CamRotateTime + Clock.Delta, CAM_ROTATE_TIME);
            m_CamMove = m_CamRotateTime < CAM_ROTATE_TIME;
            // The sine starts fast and slows down: halfway through the time, about 71 percent of
            // the turn is done. As the time is capped above, the last frame lands exactly on the
            // goal.
            m_CamAngle = float.Lerp(m_CamAngleStart, m_CamAngleGoal, MathF.Sin(m_CamRotateTime / CAM_ROTATE_TIME * MathF.PI / 2));
            UpdateCameraPosition();
        }
        else if (TouchController.OrNull() is { Velocity: var push } touch && push != default)
        {
            // Taken once and cleared, so that the same push does not move the view again in the
            // next frame.
            touch.Velocity = default;
            Drag(push);
        }
        else if (Vector3.Distance(m_CameraPos, m_CameraNextPos) > Arrived)
        {
            // A tenth of the remaining way per frame: from one cell off, it arrives after 44
            // frames.
            m_CameraPos = Vector3.Lerp(m_CameraPos, m_CameraNextPos, 0.1f);
            UpdateCameraPosition();
        }
    }

    private void Drag(Vector2 push)
    {
        if (Camera.Main is not { } eye || CurrentMap is not { } map) return;
        var moved = GroundAxes.Drag(eye, m_CameraPos + m_Framing, eye.Transform.Right, eye.Transform.Forward, push);
        // The drag began at the framed point, so the shift is already part of the result and must
        // not be added again. Setting position and goal alike also ends a running glide.
        m_Framing = default;
        m_CameraPos = m_CameraNextPos = m_CameraPos with { X = Math.Clamp(moved.X, Edge, map.Width - Edge), Z = Math.Clamp(moved.Z, Edge, map.Height - Edge) };
        UpdateCameraPosition();
    }

    private void UpdateCameraPosition()
    {
        if (!m_Camera) return;
        var at = m_CameraPos + m_Framing;
        at.Y = GameUtility.CalcHeight(at.X, at.Z) + GameSettings.Instance.GameCamera_UnitHeightOffset;
        m_Camera!.SetPositionYaw(at, m_CamAngle);
    }
}
