namespace VIDA;

/// <summary>On a window that opens by itself: whoever is just clicking on what it covers doesn't press its buttons unseen.</summary>
public class HeardOnceSeen : Component
{
    private const float Glance = 0.4f;

    private float mSeenAt;
    private bool mHoldsInput;

    protected override void OnEnable()
    {
        mSeenAt = Clock.UnscaledNow + Glance;
        VIDA_TouchInputModule.HoldInput(ref mHoldsInput, true);
    }

    protected override void Update()
    {
        if (Clock.UnscaledNow >= mSeenAt) Enabled = false;
    }

    protected override void OnDisable() => VIDA_TouchInputModule.HoldInput(ref mHoldsInput, false);
}
