namespace VIDA;

/// <summary>A banner with a skill's name and kind; also one for whatever else is announced.</summary>
public class SkillNamePlate : Component
{
    private const string ClosedStateName = "closed";

    /// <summary>The switch that holds the plate open, and the state in which it is.</summary>
    public string EndStateTrigger = "open";
    public string HideStateTrigger = "hide";
    public string EndStateName = "close";
    public Label? SkillName;

    // One picture for each side.
    public ImageArray? SkillBgHead;
    public ImageArray? SkillBgBody;
    public ImageArray? SkillAttackType;
    public ImageArray? SkillElement;
    public ImageArray? SkillAttackDetail;

    private Animator? mAnimator;
    private float mSpeed = 1;
    private float mDispTime;
    private bool mClose = true;

    private Animator? Motion => mAnimator.OrNull() ?? (mAnimator = this.InChildren<Animator>(inactive: true));

    public void SetSkillName(string name, int side, EElement element, AttackDetailTypes detail, AttackTypes attack)
    {
        if (SkillName) SkillName!.Text = name;
        if (side >= 0)
        {
            ShowPicture(SkillBgHead, side);
            ShowPicture(SkillBgBody, side);
        }
        ShowIcon(SkillAttackType, (int)attack);
        ShowIcon(SkillElement, (int)element);
        ShowIcon(SkillAttackDetail, (int)detail);
    }

    /// <summary>Opens for some seconds, or with 0 until it is closed.</summary>
    public void Open(float speed, float dispTime)
    {
        if (Motion is not { } animator) return;
        GameObject.SetActive(true);
        animator.SetBool(EndStateTrigger, true);
        animator.SetBool(HideStateTrigger, false);
        (mSpeed, mDispTime, mClose) = (speed, dispTime, false);
    }

    public void Close() => mClose = true;

    public bool IsClosed() => mClose &&
        (!GameObject.ActiveInHierarchy || Motion?.State() is { Time: >= 1 } state && state.Is(ClosedStateName));

    protected override void Update()
    {
        if (mDispTime > 0)
        {
            mDispTime = Math.Max(mDispTime - Clock.Delta, 0);
            mClose |= mDispTime == 0;
        }
        if (Motion is not { } animator) return;
        if (mClose) animator.SetBool(EndStateTrigger, false);
        var state = animator.State();
        if (!state.Is(EndStateTrigger)) mSpeed = 1;
        animator.Speed = mSpeed;
        if (!state.Is(EndStateName) || state.Time < 1) return;
        animator.SetBool(HideStateTrigger, true);
        GameObject.SetActive(false);
    }

    private static void ShowPicture(ImageArray? images, int index)
    {
        if (images.OrNull() is { } shown && index < shown.Images.Length) shown.ImageIndex = index;
    }

    private static void ShowIcon(ImageArray? icon, int index)
    {
        if (index != 0) ShowPicture(icon, index);
        GameUtility.SetGameObjectActive(icon, index != 0);
    }
}
