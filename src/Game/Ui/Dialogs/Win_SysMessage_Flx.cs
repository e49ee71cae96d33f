namespace VIDA;

/// <summary>A message without buttons, which may breathe and close by itself.</summary>
public class Win_SysMessage_Flx : UIDialog
{
    public Label? Text_Message;
    public Image? Bg;
    public AnimationCurve Curve = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));
    public float Delay;
    public float Duration;
    private bool m_StartAnimation;
    private float m_Factor;
    private float m_Time;
    private bool m_AutoClose;
    private float m_AutoCloseTime;
    private UIWindow? m_Window;

    public UIWindow? window => m_Window.OrNull() ?? (m_Window = this.Get<UIWindow>());

    public void Initialize(bool isBg, float alpha)
    {
        SetTextAlpha(1);
        m_StartAnimation = false;
        m_Factor = m_Time = 0;
        if (!Bg) return;
        Bg!.GameObject.SetActive(isBg);
        Bg.Color = Bg.Color with { A = alpha };
    }

    public void StartAnim()
    {
        m_StartAnimation = true;
        m_Factor = m_Time = 0;
        Enabled = true;
    }

    public void AutoClose(float time) => (m_AutoClose, m_AutoCloseTime) = (true, time);

    protected override void Start()
    {
    }

    protected override void Update()
    {
        if (m_AutoClose && (m_AutoCloseTime -= Clock.Delta) < 0)
        {
            m_AutoClose = false;
            BeginClose();
        }
        if (m_StartAnimation) Breathe();
    }

    private void Breathe()
    {
        m_Time += Clock.Delta;
        if (m_Time < Delay) return;
        m_Factor += Clock.Delta;
        float progress = Duration <= 0 ? 1 : m_Factor / Duration;
        if (progress >= 1) m_Factor = 0;
        SetTextAlpha(Curve.Evaluate(Math.Clamp(progress, 0, 1)));
    }

    private void SetTextAlpha(float alpha)
    {
        if (Text_Message) Text_Message!.Color = Text_Message.Color with { A = alpha };
    }
}
