namespace VIDA;

/// <summary>A number whose digits drop and bounce, stay a moment and fade.</summary>
public class DamagePopup : Component
{
    private const float AtRest = 0.01f;

    public Sprite?[] DigitSprites = new Sprite?[10];
    public int Value;
    public float Spacing = 32;

    // From which heights the digits drop.
    public float PopMin = 0.1f;
    public float PopMax = 0.5f;
    public float Gravity = -10;

    /// <summary>How much of its speed a digit keeps when it bounces.</summary>
    public float Resititution = 0.3f;
    public float KeepVisible = 0.5f;
    public float FadeTime = 1;
    public Color DigitColor = Color.White;

    private Digit[] mDigits = [];
    private float mFadeTime;

    /// <summary>Less than 1 for whoever is far away.</summary>
    internal float Size { get; set; } = 1;

    public float Width => Spacing * CountDigits(Value) * Size;

    /// <summary>How many digits a number has; one below 0 shows only its last.</summary>
    internal static int CountDigits(int value)
    {
        int count = 1;
        for (; value >= 10; value /= 10) count++;
        return count;
    }

    protected override void Start()
    {
        mDigits = new Digit[CountDigits(Value)];
        for (int i = 0, rest = Value; i < mDigits.Length; i++, rest /= 10)
        {
            var o = new GameObject("Number", typeof(RectTransform), typeof(Image));
            o.Transform.SetParent(Transform, keepWorld: false);
            var (rect, image) = ((RectTransform)o.Transform, o.Get<Image>()!);
            image.RaycastTarget = false;
            image.Sprite = DigitSprites[Math.Abs(rest % 10)];
            rect.SizeDelta = ((ILayoutSize)image).Preferred; // pictures have more pixels than the canvas has units, and a shadow around
            image.Color = DigitColor;
            var place = new Vector2(Spacing * mDigits.Length * 0.5f - (i + 0.5f) * Spacing, float.Lerp(PopMin, PopMax, Random.Shared.NextSingle()));
            rect.AnchoredPosition = place;
            mDigits[i] = new() { Transform = rect, Image = image, Position = place };
        }
    }

    protected override void Update()
    {
        bool landed = true;
        foreach (ref var digit in mDigits.AsSpan()) landed &= Drop(ref digit);
        if (!landed) return;
        if (KeepVisible > 0)
        {
            KeepVisible -= Clock.Delta;
            return;
        }
        mFadeTime += Clock.Delta;
        if (mFadeTime >= FadeTime)
        {
            Objects.Destroy(GameObject);
            return;
        }
        foreach (var digit in mDigits) digit.Image.Color = DigitColor with { A = 1 - mFadeTime / FadeTime };
    }

    private bool Drop(ref Digit digit)
    {
        digit.Velocity += Gravity * Clock.Delta;
        digit.Position.Y += digit.Velocity * Clock.Delta;
        bool landed = digit.Position.Y <= 0;
        if (landed)
        {
            digit.Position.Y = 0;
            digit.Velocity *= -Resititution;
            if (Math.Abs(digit.Velocity) <= AtRest) digit.Velocity = 0;
        }
        (digit.Transform.AnchoredPosition, digit.Transform.LocalScale) = (digit.Position * Size, new(Size));
        return landed;
    }

    private struct Digit
    {
        public RectTransform Transform;
        public Image Image;
        public Vector2 Position;
        public float Velocity;
    }
}
