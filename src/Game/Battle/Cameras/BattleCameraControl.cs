/*
 * Turns clicks on two buttons into turns of the battle's camera. SetDisp only sets the animator's
 * "open" flag. Update reads that flag back and switches drawing and touch to suit, and asks the
 * scene which way the camera may still turn.
 */
namespace VIDA;

/// <summary>Two buttons that turn the battle's camera.</summary>
public class BattleCameraControl : Component
{
    public Button? RotateLeft;
    public Button? RotateRight;
    public Slider? RotationSlider;
    public float RotateAmount = 0.25f;
    public float RotateTime = 0.2f;

    private Animator? m_Animator;
    private Canvas? m_Canvas;
    private Raycaster? m_GraphicRaycatser;

    /// <summary>Opens or closes the buttons. From above there is nothing to turn.</summary>
    public void SetDisp(bool show)
    {
        // With show false the && stops before the scene is read, so Awake can call this when there
        // is no battle. With show true and an animator, a SceneBattle must exist.
        if (m_Animator) m_Animator!.SetBool("open", show && !SceneBattle.Instance!.isUpView);
    }

    public void OnRotateLeft() => SceneBattle.Instance.OrNull()?.RotateCamera(-RotateAmount, RotateTime);

    public void OnRotateRight() => SceneBattle.Instance.OrNull()?.RotateCamera(RotateAmount, RotateTime);

    /// <summary>For graphs.</summary>
    public void OnEventCall(string? key, string value)
    {
        if (key == "DISP") SetDisp(value == "on");
        else if (key == "FULLROTATION") SceneBattle.Instance.OrNull()?.SetFullRotationCamera(value == "on");
    }

    protected override void Awake()
    {
        RotateLeft.OrNull()?.Clicked.Add(OnRotateLeft);
        RotateRight.OrNull()?.Clicked.Add(OnRotateRight);
        (m_Animator, m_Canvas, m_GraphicRaycatser) = (this.Get<Animator>(), this.Get<Canvas>(), this.Get<Raycaster>());
        // Must follow the fetching of the animator, since SetDisp does nothing without one.
        SetDisp(false);
    }

    protected override void Update()
    {
        if (SceneBattle.Instance.OrNull() is not { } scene) return;
        GameUtility.SetButtonIntaractable(RotateLeft, scene.isCameraLeftMove);
        GameUtility.SetButtonIntaractable(RotateRight, scene.isCameraRightMove);
        if (!m_Animator) return;

        // Buttons on their way in or out are seen but can't be pressed.
        bool open = m_Animator!.GetBool("open"), rests = m_Animator.State().Time >= 1;
        // While closing, the canvas stays on until the animation's time reaches 1, so the way out
        // is seen.
        if (m_Canvas && (open || rests)) m_Canvas!.Enabled = open;
        // Touch goes off as soon as closing begins, and comes on only when opening has ended.
        if (m_GraphicRaycatser && (!open || rests)) m_GraphicRaycatser!.Enabled = open;
    }
}
