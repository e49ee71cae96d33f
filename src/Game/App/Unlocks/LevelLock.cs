using System.Collections;

namespace VIDA;

/// <summary>Closes a control until the player is far enough for its feature, and says what is missing.</summary>
public partial class LevelLock : Widget, IPointerClick
{
    private static readonly List<LevelLock> mInstances = [];

    public UnlockTargets Condition;
    public Label? ConditionText;
    public GameObject? ShowLocked;
    public GameObject? ShowUnlocked;
    public bool ToggleInteractable = true;
    public GameObject? ReleaseStoryPart;
    public Animator? UnlockAnimator;
    public bool UnlockAnimationOnStart;

    private int mUnlockLevel;
    private int mUnlockVipRank;
    private bool mHoldsInput;

    public delegate void OnUnlockAnimationEnd(UnlockTargets target);

    public UnlockTargets condition { get => Condition; set => Condition = value; }

    public static void UpdateLockStates()
    {
        foreach (var gate in mInstances.ToArray()) gate.UpdateLockState();
    }

    public virtual void UpdateLockState()
    {
        bool open = Player.CheckUnlock(Condition);
        if (ToggleInteractable && this.Get<Selectable>() is { } control) control.Interactable = open && this.Get<BlockFeatureCheck>() is not { IsBlocked: true };
        GameUtility.SetGameObjectActive(ShowUnlocked, open);
        GameUtility.SetGameObjectActive(ShowLocked, !open);
        if (Player.Lv < mUnlockLevel) GameUtility.SetText(ConditionText, LocalizedText.Get("sys.UNLOCK_LV", mUnlockLevel));
        else if (Player.VipRank < mUnlockVipRank) GameUtility.SetText(ConditionText, LocalizedText.Get("sys.UNLOCK_VIP", mUnlockVipRank));
    }

    public virtual void OnPointerClick(PointerInfo p)
    {
        ShowLockMessage(Player.Lv, Player.VipRank, Condition);
        p.Used = true;
    }

    public GameTask PlayUnlockAnimation(OnUnlockAnimationEnd? callback) => StartTask(PlayUnlockAnimationAuto(callback));

    /// <summary>The feature is open, and the player has not seen it opening on this device.</summary>
    public bool GetIsUnlockAnimationPlayable() =>
        GameManager.Instance.MasterParam.FindUnlockParam(Condition) is { } unlock && Player.Lv >= unlock.PlayerLevel &&
        !PlayerPrefsUtility.GetIsUnlockLevelAnimationPlayed(Condition);

    public IEnumerator PlayUnlockAnimationAuto(OnUnlockAnimationEnd? callback)
    {
        if (GetIsUnlockAnimationPlayable())
        {
            PlayerPrefsUtility.SetUnlockLevelAnimationPlayed(Condition);
            HoldInput(true);
            yield return WaitUnlockAnimation();
            HoldInput(false);
        }
        callback?.Invoke(Condition);
    }

    public IEnumerator WaitUnlockAnimation()
    {
        if (!UnlockAnimator) yield break;
        UnlockAnimator!.GameObject.SetActive(true);
        UnlockAnimator.SetBool("open", true);
        while (UnlockAnimator && !UnlockAnimator.State().Is("opened")) yield return null;
    }

    protected override void OnEnable() => mInstances.Add(this);

    protected override void OnDisable()
    {
        mInstances.Remove(this);
        HoldInput(false); // its window may close before the lock has opened
        GameUtility.SetGameObjectActive(UnlockAnimator, false); // or it would hang there again when the window comes back
    }

    private void HoldInput(bool hold) => VIDA_TouchInputModule.HoldInput(ref mHoldsInput, hold);

    protected override void Start()
    {
        if (Array.Find(GameManager.Instance.MasterParam.Unlocks ?? [], unlock => unlock.UnlockTarget == Condition) is { } found)
            (mUnlockLevel, mUnlockVipRank) = (found.PlayerLevel, found.VipRank);
        UpdateLockState();
        if (UnlockAnimationOnStart) PlayUnlockAnimation(null);
    }
}
