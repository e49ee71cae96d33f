/*
 * Turns presses and drags on a track into a position from 0 to 1. The handle covers First to First
 * + Size, so Value spans only the remaining 1 - Size. Pointer calls set Value, whose setter moves
 * the handle before it raises Changed.
 */
namespace Engine;

/// <summary>Shows which part of something longer is in view, and moves it.</summary>
public class Scrollbar : AxisControl
{
    [Stored] private float value, size = 0.2f;

    private float grip;

    /// <summary>From 0 at the beginning to 1 at the end.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            Place();
            Changed.Invoke(value);
        }
    }

    /// <summary>How much of the whole is in view.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (size == value) return;
            size = value;
            Place();
        }
    }

    private float First => value * (1 - size);

    public override void OnPointerDown(PointerInfo p)
    {
        base.OnPointerDown(p);
        if (!IsInteractable() || p.Button != 0 || Part(HandleRect, p) is not { } part) return;
        p.UseThreshold = false;
        bool onHandle = part >= First && part <= First + size;
        // Off the handle, the press takes it by its middle and OnDrag brings it there at once.
        grip = onHandle ? part - First : size / 2;
        if (!onHandle) OnDrag(p);
    }

    public override void OnDrag(PointerInfo p)
    {
        // At Size 0.2 and grip 0.05, pointer 0.65 gives 0.6 / 0.8 = 0.75; Size 1 would divide by
        // zero.
        if (IsInteractable() && p.Button == 0 && size < 1 && Part(HandleRect, p) is { } part) Value = (part - grip) / (1 - size);
    }

    protected override void Place()
    {
        if (HandleRect is { } handle) Place(handle, First, First + size);
    }
}
