/*
 * Shifts the children of this transform sideways around the places where they stood at the start.
 * A changed ScrollPos leads to Layout, which reckons each shift from the position, the child's
 * depth and the screen's aspect. A position set before Start is kept and takes effect once the
 * homes are recorded.
 */
namespace VIDA;

/// <summary>Shifts the layers of a scene sideways, the deeper the further, so that it seems to have depth.</summary>
public class GiziScroll : Component
{
    public Vector2 MinAspectSize = new(3, 2), MaxAspectSize = new(19.5f, 9);
    public float MinScroll = 2, MinOffset = 1.5f, MaxScroll = 1, MaxOffset = 1.5f;

    /// <summary>The depth that moves furthest.</summary>
    public float MaxZ = 5;

    private readonly List<(Transform Child, Vector3 Home)> mChildren = [];
    private float mScrollPos;

    /// <summary>From 0 on the left to 1 on the right.</summary>
    public float ScrollPos
    {
        get => mScrollPos;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == mScrollPos) return;
            mScrollPos = value;
            Layout();
        }
    }

    protected override void Start()
    {
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            // This has to come before the home is read, so that any move it makes becomes part of
            // the home.
            Transform.Child(i).Get<AdjustTownIconPos>()?.AdjustIconPos();
            mChildren.Add((Transform.Child(i), Transform.Child(i).LocalPosition));
        }
        Layout();
    }

    private void Layout()
    {
        var screen = SetCanvasBounds.CachedScreenInfo.ViewportRect.Size;
        float narrow = MinAspectSize.X / MinAspectSize.Y, wide = MaxAspectSize.X / MaxAspectSize.Y;
        float t = Math.Clamp((screen.X / screen.Y - narrow) / (wide - narrow), 0, 1);
        float offset = float.Lerp(MinOffset, MaxOffset, t), travel = float.Lerp(MinScroll, MaxScroll, t), at = 2 * mScrollPos - 1;
        foreach (var (child, rest) in mChildren)
        {
            if (!child) continue;
            // At position 0.5 the factor is 0 and all stand at home. On a 3:2 screen at position
            // 1, depth 0 goes 2 to the left and depth 5 goes 2 + 1.5 = 3.5.
            child.LocalPosition = rest - new Vector3(at * (travel + offset * Math.Abs(child.LocalPosition.Z / MaxZ)), 0, 0);
        }
    }
}
