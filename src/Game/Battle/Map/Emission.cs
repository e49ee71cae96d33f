namespace VIDA;

/// <summary>Lets a picture glow and fade, again and again.</summary>
public class Emission : Component
{
    /// <summary>How strongly it shows, over one round.</summary>
    public AnimationCurve AnimationCurve = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));
    public float Delay;
    public float Duration;
    public Image? Image;

    private float m_Factor;
    private float m_Time;

    protected override void Update()
    {
        m_Time += Clock.Delta;
        if (Delay > m_Time)
        {
            m_Factor = 0;
            return;
        }
        m_Factor += Clock.Delta;
        float part = Duration > 0 ? m_Factor / Duration : 1;
        if (part >= 1) m_Factor = 0;
        if (!Image) return;
        Image!.Color = Image.Color with { A = AnimationCurve.Evaluate(Math.Clamp(part, 0, 1)) };
        Image.Enabled = true;
    }
}
