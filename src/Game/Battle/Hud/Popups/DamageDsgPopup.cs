using System.Collections;

namespace VIDA;

/// <summary>A huge number, whose digits begin their motions one after another. Its last piece may say what it counts in.</summary>
public class DamageDsgPopup : Component
{
    public Sprite?[] DigitSprites = new Sprite?[10];
    public Sprite? BillionSprite;
    public Sprite? TrillionSprite;
    public GameObject? GoDispDigit;
    public float Spacing = 48;
    public float SpacingUnit = 90;
    public float DispTime = 1;
    public float FadeTime = 0.3f;
    public float DelayTime = 0.03f;

    private readonly List<Image> mDigitLists = [];
    private Color mDigitColor = Color.White;
    private float mPassedTime;
    private float mPassedFadeTime;
    private bool mIsInitialized;

    public void Setup(int value, Color color, eDamageDispType type)
    {
        if (!GoDispDigit) return;
        GoDispDigit!.SetActive(false);
        mDigitColor = color;
        mDigitLists.Clear();
        int count = DamagePopup.CountDigits(value);
        float right = Spacing * count * 0.5f;
        for (int i = 0, rest = value; i < count; i++, rest /= 10)
            mDigitLists.Insert(0, AddPiece(DigitSprites[Math.Abs(rest % 10)], color, right - SpacingUnit * 0.5f - (i + 0.5f) * Spacing));
        var unit = type switch { eDamageDispType.Trillion => TrillionSprite, eDamageDispType.Billion => BillionSprite, _ => null };
        if (unit) mDigitLists.Add(AddPiece(unit, Color.White, right));
        (mPassedTime, mPassedFadeTime, mIsInitialized) = (0, 0, true);
        foreach (var piece in mDigitLists)
            if (piece.Get<Animator>() is { } animator) animator.Enabled = false;
        StartTask(startDelayAnm());
    }

    protected override void Update()
    {
        if (!mIsInitialized) return;
        mPassedTime += Clock.Delta;
        if (mPassedTime < DispTime) return;
        mPassedFadeTime += Clock.Delta;
        if (mPassedFadeTime >= FadeTime)
        {
            Objects.Destroy(GameObject);
            return;
        }
        foreach (var piece in mDigitLists) piece.Color = mDigitColor with { A = 1 - mPassedFadeTime / FadeTime };
    }

    private Image AddPiece(Sprite? sprite, Color color, float x)
    {
        var piece = Objects.Copy(GoDispDigit!, Transform);
        var (rect, image) = ((RectTransform)piece.Transform, piece.Get<Image>()!);
        (image.Sprite, image.Color) = (sprite, color);
        rect.SizeDelta = ((ILayoutSize)image).Preferred;
        rect.AnchoredPosition = new(x, 0);
        piece.SetActive(true);
        return image;
    }

    private IEnumerator startDelayAnm()
    {
        foreach (var piece in mDigitLists)
        {
            if (piece.Get<Animator>() is not { } animator) continue;
            animator.Enabled = true;
            yield return WaitFor.Seconds(DelayTime);
        }
    }
}
