/*
 * Keeps a row of copied stars in step with two numbers. The setters only store a changed number
 * and enable the component; LateUpdate then rebuilds the whole row and disables it again.
 */
namespace VIDA;

/// <summary>A row of stars, some of them lit.</summary>
public class StarGauge : Component
{
    public GameObject? StarTemplate, SlotTemplate;

    private readonly List<GameObject> mStars = [];
    private int mValue, mValueMax;

    public int Value
    {
        get => mValue;
        // Capped by the present Max, so Max has to be set first: 3 stars with Max at 0 become 0.
        set => Set(ref mValue, Math.Min(value, mValueMax));
    }

    public int Max
    {
        get => mValueMax;
        set => Set(ref mValueMax, Math.Max(value, 0));
    }

    protected override void LateUpdate()
    {
        GameUtility.DestroyGameObjects(mStars);
        mStars.Clear();
        // Lowering Max leaves mValue alone, so 5 with a new Max of 3 is cut here.
        int lit = Math.Clamp(mValue, 0, mValueMax);
        for (int i = 0; i < mValueMax; i++)
        {
            if ((i < lit ? StarTemplate : SlotTemplate).OrNull() is not { } template) continue;
            var star = Objects.Copy(template, Transform);
            star.SetActive(true);
            mStars.Add(star);
        }
        Enabled = false;
    }

    // The row is made once, however much changes in a frame.
    private void Set(ref int field, int value)
    {
        if (field == value) return;
        field = value;
        Enabled = true;
    }
}
