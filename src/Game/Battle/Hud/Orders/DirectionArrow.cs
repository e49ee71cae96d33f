namespace VIDA;

/// <summary>One of the four arrows around a unit that is to turn. It removes itself when its last motion has ended.</summary>
public class DirectionArrow : Component
{
    public ArrowStates State;
    public EUnitDirection Direction;

    /// <summary>The animator's number that follows <see cref="State"/>.</summary>
    public string StateName = "state";

    private Animator? mAnimator;

    public enum ArrowStates
    {
        Normal = 0,
        Press = 1,
        Hilit = 2,
        Close = 3,
    }

    protected override void Start() => mAnimator = this.Get<Animator>();

    protected override void Update()
    {
        if (mAnimator.OrNull() is not { } animator) return;
        animator.SetInt(StateName, (int)State);
        var shown = animator.State();
        if (!shown.Loops && shown.Time >= 1) Objects.Destroy(GameObject);
    }
}
