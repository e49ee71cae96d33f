namespace VIDA;

/// <summary>Lets a group take touches only while its motion rests in one of some states.</summary>
public class AnimateBlockRaycasts : Component
{
    public string[] BlockStates = [];

    private Animator? mAnimator;
    private CanvasGroup? mCanvasGroup;
    private int mBlockCount;

    protected override void Start()
    {
        (mAnimator, mCanvasGroup) = (this.Get<Animator>(), this.Get<CanvasGroup>());
        if (!mAnimator || !mCanvasGroup) Objects.Destroy(GameObject);
    }

    protected override void LateUpdate()
    {
        if (!mAnimator || !mCanvasGroup) return;
        bool rests = Array.Exists(BlockStates, mAnimator!.State().Is);
        mCanvasGroup!.BlocksRaycasts = rests && mBlockCount > 0;
        mBlockCount = rests ? mBlockCount + 1 : 0;
    }
}
