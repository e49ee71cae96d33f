namespace VIDA;

/// <summary>One part of the story among those to choose from. When the player has just opened it, its lock breaks.</summary>
public class StoryPartIcon : Component
{
    private const string ANIMATION_RELEASE_NAME = "open";

    /// <summary>Shown once the part is open.</summary>
    public GameObject? MainIcon;
    public Animator? UnlockAnimator;
    public Image? LockCover;

    /// <summary>Shown where the story goes on.</summary>
    public GameObject? Here;

    /// <summary>Shown while the player has tried no quest of an open part.</summary>
    public GameObject? New;

    private Action? OnEndUnlockAnimation;
    private bool mLockFlag, mIsPlayingUnlockAnim;

    public bool IsPlayingReleaseAnim => mLockFlag && UnlockAnimator && UnlockAnimator!.State().Time < 1;

    public bool Setup(bool unlocked, bool playUnlockAnimation)
    {
        if (!MainIcon) return false;
        mLockFlag = !unlocked || playUnlockAnimation;
        Show();
        return true;
    }

    public void Mark(bool isHere, bool isNew)
    {
        GameUtility.SetGameObjectActive(Here, isHere);
        GameUtility.SetGameObjectActive(New, isNew);
    }

    public bool PlayUnlockAnim(Action callback)
    {
        if (!mLockFlag || !UnlockAnimator) return false;
        (OnEndUnlockAnimation, mIsPlayingUnlockAnim) = (callback, true);
        UnlockAnimator!.GameObject.SetActive(true);
        LockCover.OrNull()?.GameObject.SetActive(false); // the one that breaks lies in its place
        UnlockAnimator.Play(ANIMATION_RELEASE_NAME);
        return true;
    }

    public void ReleaseIcon()
    {
        mLockFlag = false;
        Show();
        UnlockAnimator.OrNull()?.GameObject.SetActive(false);
    }

    protected override void Update()
    {
        if (!mIsPlayingUnlockAnim || IsPlayingReleaseAnim) return;
        mIsPlayingUnlockAnim = false;
        OnEndUnlockAnimation?.Invoke();
        ReleaseIcon();
    }

    private void Show()
    {
        GameUtility.SetGameObjectActive(MainIcon, !mLockFlag);
        LockCover.OrNull()?.GameObject.SetActive(mLockFlag);
    }
}
