namespace VIDA;

/// <summary>As large as something else, and a bit more.</summary>
public class SyncSize : Component
{
    public RectTransform? Source;
    public float ExtraW, ExtraH;

    private Vector2 mLast;

    protected override void Start() => Follow();
    protected override void LateUpdate() => Follow();

    private void Follow()
    {
        if (!Source) return;
        var size = Source!.Rect.Size + new Vector2(ExtraW, ExtraH);
        if (size == mLast) return;
        mLast = ((RectTransform)Transform).SizeDelta = size;
    }
}

/// <summary>Takes the colour that something else is drawn with.</summary>
public class SyncColor : Component
{
    public Graphic? Source;
    public ColorMasks ColorMask = ColorMasks.R | ColorMasks.G | ColorMasks.B | ColorMasks.A;
    public SyncType Type;

    private Graphic? mGraphic;
    private Color mOriginColor;

    [Flags]
    public enum ColorMasks
    {
        R = 1,
        G = 2,
        B = 4,
        A = 8,
    }

    public enum SyncType
    {
        Override = 0,
        Multi = 1,
    }

    public void ForceOriginColorChange(Color color) => mOriginColor = color;

    protected override void Start()
    {
        mGraphic = this.Get<Graphic>();
        if (mGraphic) mOriginColor = mGraphic!.Color;
        Follow();
    }

    protected override void LateUpdate() => Follow();

    private void Follow()
    {
        if (!mGraphic || !Source) return;
        var (c, own) = (Source!.Tint, Type == SyncType.Override ? mGraphic!.Color : mOriginColor);
        if (Type == SyncType.Multi) c = new(c.R * own.R, c.G * own.G, c.B * own.B, c.A * own.A);
        var mixed = new Color(Has(ColorMasks.R) ? c.R : own.R, Has(ColorMasks.G) ? c.G : own.G, Has(ColorMasks.B) ? c.B : own.B, Has(ColorMasks.A) ? c.A : own.A);
        if (mGraphic!.Color != mixed) mGraphic.Color = mixed;

        bool Has(ColorMasks part) => (ColorMask & part) != 0;
    }
}

/// <summary>Keeps another part as large as a whole number of tiles allows.</summary>
public class ClampSize : UiBehaviour
{
    public RectTransform? Source, Target;
    public bool ClampX = true, ClampY = true;
    public float XSize = 64, XMargin, XPadding, YSize = 64, YMargin, YPadding;

    protected override void OnRectChanged()
    {
        if (Target.OrNull() is not { } target) return;
        var measured = Source.OrNull() ?? (RectTransform)Transform;
        if (!target.IsChildOf(measured))
        {
            EngineLog.Error($"{target.GameObject.Name} is not child of {GameObject.Name}");
            return;
        }
        var size = measured.Rect.Size;
        if (ClampX) size.X = XMargin + XSize * MathF.Floor((size.X - XMargin - XPadding) / XSize);
        if (ClampY) size.Y = YMargin + YSize * MathF.Floor((size.Y - YMargin - YPadding) / YSize);
        target.SizeDelta = size;
    }
}

/// <summary>Keeps margins that are parts of its parent's size.</summary>
public class RectResizeByPercentage : Component
{
    public Vector2 minPadding, maxPadding;

    protected override void Update()
    {
        if (Transform is not RectTransform { Parent: RectTransform parent } own) return;
        var size = parent.Rect.Size;
        (own.OffsetMin, own.OffsetMax) = (minPadding * size, -maxPadding * size);
    }
}

/// <summary>Draws what lies deeper first.</summary>
public class UIZSort : Component
{
    private readonly List<Transform> mChildren = [];

    protected override void Start() => Sort();
    protected override void Update() => Sort();

    private void Sort()
    {
        bool sorted = true;
        for (int i = 1; i < Transform.ChildCount; i++) sorted &= Transform.Child(i - 1).Position.Z >= Transform.Child(i).Position.Z;
        if (sorted) return;
        for (int i = 0; i < Transform.ChildCount; i++) mChildren.Add(Transform.Child(i));
        int place = 0;
        foreach (var child in mChildren.OrderByDescending(static child => child.Position.Z)) child.SiblingIndex = place++;
        mChildren.Clear();
    }
}

/// <summary>Remembers whose child an actor was before a story moved it.</summary>
public class DefaultParentReference : Component
{
    public Transform? DefaultParent;
}

/// <summary>Lets all loops of a motion run in step with one clock.</summary>
public class SyncStateTime : StateHook
{
    public override void OnUpdated(Animator animator, MotionState state)
    {
        float length = state.Length, delta = animator.Unscaled ? Clock.UnscaledDelta : Clock.Delta;
        if (length <= 0 || delta < length * (state.Time % 1)) return;
        float place = (animator.Unscaled ? Clock.UnscaledNow : Clock.Now) % length / length;
        if (place > 0) animator.Play(state.Id, 0, place);
    }
}

/// <summary>Makes a layout element reach as far as an object that moves inside it.</summary>
public class LayoutElementOverwrite : Component
{
    public LayoutElement? TargetLayoutElement;
    public RectTransform? BaseObject;
    public bool minWidth, minHeight, preferredWidth, preferredHeight, flexibleWidth, flexibleHeight;

    private Vector2 prevPos;

    protected override void LateUpdate()
    {
        if (!BaseObject || (TargetLayoutElement.OrNull() ?? this.Get<LayoutElement>()) is not { } target) return;
        BaseObject!.SiblingIndex = int.MaxValue;
        var place = target.Transform.ToLocal(BaseObject.Position);
        if (new Vector2(place.X, place.Y) == prevPos) return;
        prevPos = new Vector2(place.X, place.Y);
        var (width, height) = (place.X + BaseObject.SizeDelta.X, BaseObject.SizeDelta.Y - place.Y);
        if (minWidth) target.MinWidth = width;
        if (minHeight) target.MinHeight = height;
        if (preferredWidth) target.PreferredWidth = width;
        if (preferredHeight) target.PreferredHeight = height;
        if (flexibleWidth) target.FlexibleWidth = width;
        if (flexibleHeight) target.FlexibleHeight = height;
    }
}
