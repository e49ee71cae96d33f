/*
 * Sets the graphic's colour at each update from a share of the duration between 0 and 1; Once adds
 * up its own time and then disables the component, while the other types read the clock.
 */
namespace VIDA;

/// <summary>Blends a graphic between two colours.</summary>
public class ColorAnimation : Component
{
    public float Duration = 1;
    public Color ColorStart = Color.Black;
    public Color ColorEnd = Color.White;
    public AnimationTypes AnimationType;
    public Graphic? Graphic;

    /// <summary>Goes on while game time stands still.</summary>
    public bool Unscaled;
    private float mAnimPos;

    public void ResetTime()
    {
        mAnimPos = 0;
        Show();
    }

    protected override void Update() => Show();

    private void Show()
    {
        // Avoids dividing by zero; the colour then stays as it is.
        if (Duration <= 0) return;
        float at;
        if (AnimationType == AnimationTypes.Once)
        {
            mAnimPos += Unscaled ? Clock.UnscaledDelta : Clock.Delta;
            at = Math.Clamp(mAnimPos / Duration, 0, 1);
            if (at >= 1) Enabled = false;
        }
        else
        {
            // Both follow the clock, so that neighbours blink together.
            at = (Unscaled ? Clock.Real : Clock.Now) % Duration / Duration;
            // Duration 2 at clock 5.5 gives 1.5 / 2 = 0.75 for Loop, and 2 - 1.5 = 0.5 for
            // PingPong.
            if (AnimationType == AnimationTypes.PingPong) at = at < 0.5f ? at * 2 : 2 - at * 2;
        }
        if (Graphic) Graphic!.Color = Color.Lerp(ColorStart, ColorEnd, at);
    }

    public enum AnimationTypes
    {
        Loop = 0,
        PingPong = 1,
        Once = 2,
    }
}
