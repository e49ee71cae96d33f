namespace VIDA;

/// <summary>Pulses on its image for as long as somebody asks the player to join a room.</summary>
public class MultiInvitationBadge : Component
{
    /// <summary>The picture's alpha over one pulse.</summary>
    public AnimationCurve AnimationCurve = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1));

    /// <summary>Seconds before the first pulse, and of each.</summary>
    public float Delay, Duration;

    private Image? m_Image;
    private bool m_StartAnimation;
    private float m_Factor, m_Time;

    public static bool isValid { get; set; }

    public void Play()
    {
        if (!m_StartAnimation) (m_StartAnimation, m_Factor, m_Time) = (true, 0, 0);
    }

    public void Stop()
    {
        if (!m_StartAnimation) return;
        (m_StartAnimation, m_Factor, m_Time) = (false, 0, 0);
        if (m_Image) m_Image!.Enabled = false;
    }

    protected override void Awake() => m_Image = this.Get<Image>();

    protected override void Start()
    {
        if (m_Image) m_Image!.Enabled = false;
    }

    protected override void Update()
    {
        if (!isValid)
        {
            Stop();
            return;
        }
        Play();
        m_Time += Clock.Delta;
        if (m_Time < Delay)
        {
            m_Factor = 0;
            return;
        }
        m_Factor += Clock.Delta;
        float place = Duration > 0 ? m_Factor / Duration : 1;
        if (place >= 1) m_Factor = 0;
        if (!m_Image) return;
        m_Image!.Color = m_Image.Color with { A = AnimationCurve.Evaluate(Math.Clamp(place, 0, 1)) };
        m_Image.Enabled = true;
    }
}
