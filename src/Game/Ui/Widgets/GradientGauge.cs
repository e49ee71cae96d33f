/*
 * Draws a bar from left to right: the left end, one piece for each colour that has weight, then
 * the right end. AnimateValue only notes the start, goal and time; Update then moves Value and
 * rebuilds the mesh until the time is up. As a colour's alpha is spent on its width, how
 * transparent the bar is comes from the image's own Color alone.
 */
namespace VIDA;

/// <summary>A bar with ends of fixed width. Its filled part has colours side by side; the alpha of each says how wide it is.</summary>
public class GradientGauge : Image
{
    public Color32[] Colors = [new(255, 255, 255)];

    /// <summary>How much is filled, from 0 to 1.</summary>
    public float Value = 1;

    /// <summary>
    /// The floor for a weight above nothing: 1 left of 1000 gives 0 in whole numbers and is raised
    /// to 26, about a tenth of 255.
    /// </summary>
    private const int LeastSeen = 26;

    private float mStartValue;
    private float mEndValue;
    private float mAnimateTime;
    private float mCurrentTime;

    public bool IsAnimating => mCurrentTime < mAnimateTime;

    /// <summary>How wide the colour of what is left has to be. As long as there is something, it can be seen.</summary>
    public static byte WeightOf(long left, long whole) => left <= 0 || whole <= 0 ? (byte)0 : (byte)Math.Clamp(left * 255 / whole, LeastSeen, 255);

    /// <summary>
    /// A running animation overwrites this at its next Update.
    /// </summary>
    public void UpdateValue(float value)
    {
        Value = value;
        Rebuild();
    }

    public void UpdateColors(params Color32[] colors)
    {
        Colors = colors;
        Rebuild();
    }

    public void AnimateValue(float newValue, float time)
    {
        // Starting from the value on show lets a new run take over from an unfinished one without
        // a jump.
        mStartValue = Value;
        mEndValue = newValue;
        mCurrentTime = 0;
        mAnimateTime = time;
        // With no time IsAnimating is false at once, so Update would never bring the value to its
        // goal.
        if (time <= 0) Value = newValue;
        Rebuild();
    }

    public void AnimateRangedValue(long current, long max, float time) =>
        AnimateValue(max == 0 ? 0 : (float)Math.Clamp(current / (double)max, 0, 1), time);

    public override void BuildMesh(UiMesh mesh)
    {
        if (Sprite is not { } s || Colors.Length == 0 || Value <= 0) return;
        float unit = 100 / s.PixelsPerUnit, width = s.Texture.Width;
        var (place, uv) = (Rectangle, s.Uv);
        float leftEnd = s.Border.Left * unit, rightEnd = s.Border.Right * unit;
        // Only the room between the ends is scaled: a bar 200 wide with ends of 10 fills 90 at a
        // value of 0.5.
        float from = place.XMin + leftEnd, filled = Value * (place.Width - leftEnd - rightEnd);
        float uFrom = uv.XMin + s.Border.Left / width, uTo = uv.XMax - s.Border.Right / width;

        var color = Colors[0];
        Part(place.XMin, from, uv.XMin, uFrom);
        float all = Colors.Sum(static c => (float)c.A), before = 0;
        foreach (var next in Colors)
        {
            // Skipping weightless colours also avoids dividing zero by zero when all have none.
            // Alphas of 51 and 204 cover 0 to 0.2 and 0.2 to 1.
            if (next.A == 0) continue;
            color = next;
            float a = before / all, b = (before += next.A) / all;
            Part(from + filled * a, from + filled * b, float.Lerp(uFrom, uTo, a), float.Lerp(uFrom, uTo, b));
        }
        // By now color is the last one drawn, so the right end continues it.
        Part(from + filled, from + filled + rightEnd, uTo, uv.XMax);

        void Part(float left, float right, float uLeft, float uRight) => mesh.Quad(
            new(left, place.YMin, right - left, place.Height), new(uLeft, uv.YMin, uRight - uLeft, uv.Height), ApplyBaseColor(color));
    }

    protected override void Update()
    {
        if (!IsAnimating) return;
        mCurrentTime += Clock.Delta;
        Value = float.Lerp(mStartValue, mEndValue, Math.Clamp(mCurrentTime / mAnimateTime, 0, 1));
        Rebuild();
    }

    private Rect Rectangle => ((RectTransform)Transform).Rect;

    private Color32 ApplyBaseColor(Color32 c) =>
        new((byte)(Color.R * c.R), (byte)(Color.G * c.G), (byte)(Color.B * c.B), (byte)(Color.A * 255));
}
