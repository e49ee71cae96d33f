namespace VIDA;

/// <summary>A stick that its owner shows where the finger went down, and pushes.</summary>
public class VirtualStick2 : Component
{
    public RectTransform? Knob;

    /// <summary>How far the knob goes.</summary>
    public float Radius = 100;

    /// <summary>The animator's switch that follows <see cref="Visible"/>.</summary>
    public string VisibleBool = "open";

    private Animator? mAnimator;
    private Vector2 mInputDelta;
    private bool mVisible;

    public bool Visible
    {
        get => mVisible;
        set
        {
            if (mVisible != value) Delta = default;
            mVisible = value;
        }
    }

    public Vector2 Delta
    {
        set
        {
            float length = value.Length();
            mInputDelta = length > Radius ? value / length * Radius : value;
            if (Knob) Knob!.AnchoredPosition = mInputDelta;
        }
    }

    /// <summary>How far the stick is pushed, 1 at most.</summary>
    public Vector2 Velocity => mInputDelta / Radius;

    public void SetPosition(Vector2 position)
    {
        if (Transform is RectTransform rect) rect.AnchoredPosition = position;
    }

    protected override void Start() => mAnimator = this.Get<Animator>();

    protected override void Update() => mAnimator.OrNull()?.SetBool(VisibleBool, mVisible);
}
