/*
 * Drives the swap effect of the RenderPipeline on the same object: Update sets Dodge with an
 * opacity that falls evenly from Strength to 0, then destroys this component, and OnDestroy puts
 * Copy back.
 */
namespace VIDA;

/// <summary>Lets the picture of a camera flash. Without the camera's passes there is nothing to flash.</summary>
public partial class FlashEffect : Component
{
    public float Strength = 1;
    public float Duration = 0.3f;

    private RenderPipeline? mPipeline;
    private float mTime;

    protected override void Start()
    {
        mPipeline = this.Get<RenderPipeline>();
        if (!mPipeline) Objects.Destroy(this);
    }

    protected override void Update()
    {
        if (!mPipeline) return;
        // At 0.15 of 0.3 seconds this is 0.5; without a positive Duration the flash is over at
        // once.
        float done = Duration > 0 ? Math.Min(mTime / Duration, 1) : 1;
        (mPipeline!.SwapEffect, mPipeline.SwapEffectOpacity) = (RenderPipeline.SwapEffects.Dodge, (1 - done) * Strength);
        mTime += Clock.Delta;
        if (done >= 1) Objects.Destroy(this);
    }

    protected override void OnDestroy()
    {
        if (mPipeline) mPipeline!.SwapEffect = RenderPipeline.SwapEffects.Copy;
    }
}
