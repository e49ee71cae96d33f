/*
 * Gathers drags, wheel steps and pinches into an angle and a camera offset, which Update applies
 * to the scene once per frame. Initialize finds figure and camera by id and remembers their
 * starting pose; Reset and each update work from that pose. Move is the common way in for input
 * and raises the flag that Update checks.
 */
namespace VIDA;

/// <summary>Turns a previewed figure by dragging, and brings the camera nearer by the wheel or by spreading two fingers.</summary>
public class TouchControlArea : Component, IDrag, IScroll
{
    private const float ROTATION_PER_WIDTH = 450, NUM_OF_DIVISON_PER_WIDTH = 5, CAMERA_POS_Z_MIN = 0, CAMERA_POS_Z_MAX = 2.8f, WheelStep = 0.3f;

    public string TargetObjID = "UNITPREVIEW", CameraObjID = "UNIT_CAMERA";

    /// <summary>Tried before the other.</summary>
    public string TargetObjID2 = "UNITPREVIEW2";
    public Button? ResetButton;

    private Transform? m_CameraObj, m_TargetObj;
    private Vector3 m_DefaultCameraPosition;
    private float m_DefaultAngle, m_Angle, m_AngleBetween, m_CameraOffsetZ, m_PrevPinchDistance;
    private bool m_IsTouchDataChanged;

    public void Initialize()
    {
        // A missing second target is no error, so it is looked up without a log; Find logs when
        // the main one is missing.
        m_TargetObj = (TargetObjID2.Length > 0 ? GameObjectID.FindGameObject(TargetObjID2)?.Transform : null) ?? Find(TargetObjID);
        m_CameraObj = Find(CameraObjID);
        if (m_CameraObj) m_DefaultCameraPosition = m_CameraObj!.Position;
        // The heading around the vertical axis, in degrees: a forward of (1, 0, 0) gives 90.
        if (m_TargetObj) m_DefaultAngle = float.RadiansToDegrees(MathF.Atan2(m_TargetObj!.Forward.X, m_TargetObj.Forward.Z));
        // The angle between the z axis and the line from camera to figure, in radians. A direction
        // of (0, -1, 1) gives 45 degrees, whose tangent is 1.
        if (m_CameraObj && m_TargetObj) m_AngleBetween = MathF.Acos(Vector3.Normalize(m_TargetObj!.Position - m_CameraObj!.Position).Z);
        m_Angle = m_DefaultAngle;
    }

    public void Reset()
    {
        (m_CameraOffsetZ, m_PrevPinchDistance, m_Angle) = (0, 0, m_DefaultAngle);
        UpdateObjects();
    }

    public void UpdateObjects()
    {
        // Move adds without limits, so the offset is brought back into range here before it is
        // used.
        m_CameraOffsetZ = Math.Clamp(m_CameraOffsetZ, CAMERA_POS_Z_MIN, CAMERA_POS_Z_MAX);
        // Starts from the default position, so steps do not pile up. The tangent lowers the camera
        // as it moves along z: at 45 degrees, an offset of 2 moves it 2 down and 2 forward.
        SetCameraPos(m_DefaultCameraPosition + new Vector3(0, -MathF.Tan(m_AngleBetween), 1) * m_CameraOffsetZ);
        m_TargetObj.OrNull()?.Rotation = Angles.Euler(0, m_Angle, 0);
    }

    public void SetCameraPos(Vector3 position) => m_CameraObj.OrNull()?.Position = position;

    public void BeginChangeCheck() => m_IsTouchDataChanged = false;

    public bool EndChangeCheck() => m_IsTouchDataChanged;

    public void OnDrag(PointerInfo p)
    {
        // With two fingers down the drag is part of a pinch and must not turn the figure. A drag
        // of a tenth of the width to the right gives -45 degrees.
        if (DeviceInput.Touches.Count < 2) Move(-p.Delta.X / Viewport.Width * ROTATION_PER_WIDTH, 0);
    }

    /// <summary>
    /// Only the direction of the wheel counts, so a fast scroll still moves one step of 0.3 per
    /// event.
    /// </summary>
    public void OnScroll(PointerInfo p) => Move(0, Math.Sign(p.Scroll.Y) * WheelStep);

    protected override void Start()
    {
        ResetButton.OrNull()?.Clicked.Add(Reset);
        Initialize();
    }

    // Fingers that stay apart keep the camera moving.
    protected override void Update()
    {
        if (DeviceInput.Touches is [var first, var second, ..])
        {
            float distance = Vector2.Distance(first.Position, second.Position);
            // The distance at which the second finger lands is the reference for the whole pinch.
            if (second.Phase == TouchPhase.Began) m_PrevPinchDistance = distance;
            else if (distance != m_PrevPinchDistance) Move(0, (distance - m_PrevPinchDistance) / (Viewport.Size.Length() / NUM_OF_DIVISON_PER_WIDTH));
        }
        // Applies this frame's input, then lowers the flag so an idle frame leaves the scene
        // alone.
        if (EndChangeCheck()) UpdateObjects();
        BeginChangeCheck();
    }

    private void Move(float turn, float nearer) => (m_Angle, m_CameraOffsetZ, m_IsTouchDataChanged) = (m_Angle + turn, m_CameraOffsetZ + nearer, true);

    private static Transform? Find(string id)
    {
        if (id.Length == 0) return null;
        if (GameObjectID.FindGameObject(id) is { } found) return found.Transform;
        DebugUtility.LogError($"There is no object with the id {id}.");
        return null;
    }
}
