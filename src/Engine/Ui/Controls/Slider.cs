/*
 * Maps a number between Min and Max to a place along a track and back. Pointer calls go through
 * Follow to Normalized, which sets Value; its setter limits and rounds the number, places handle
 * and fill, then raises Changed. Changes of the range or of WholeSteps pass the stored number
 * through the same setter, so they can raise Changed too.
 */
namespace Engine;

/// <summary>A control that picks a number by the place of its handle.</summary>
public class Slider : AxisControl
{
    [Stored] private float min, max = 1, value;
    [Stored] private bool wholeSteps;
    [Stored] private RectTransform? fill;

    private Vector2 grip;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
            // Value returns early when the number still fits, yet its place in the new range has
            // moved.
            Place();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
            Place();
        }
    }

    public bool WholeSteps
    {
        get => wholeSteps;
        set
        {
            wholeSteps = value;
            Value = this.value;
        }
    }

    public virtual float Value
    {
        get => wholeSteps ? MathF.Round(value) : value;
        set
        {
            // The bounds are often set one after the other and may cross meanwhile.
            float next = value < min ? min : value > max ? max : value;
            if (wholeSteps) next = MathF.Round(next);
            if (next == this.value) return;
            this.value = next;
            Place();
            Changed.Invoke(next);
        }
    }

    /// <summary>The value as a part of the range, from 0 to 1.</summary>
    public float Normalized
    {
        // An empty range counts as 0 instead of dividing by zero.
        get => max == min ? 0 : Math.Clamp((Value - min) / (max - min), 0, 1);
        // With Min 0, Max 4 and whole steps, 0.6 gives 2.4, stored as 2, and the handle rests at
        // 0.5.
        set => Value = min + (max - min) * value;
    }

    /// <summary>Grows with the value. Its parent is the full range.</summary>
    public RectTransform? FillRect
    {
        get => fill.OrNull();
        set
        {
            fill = value;
            Place();
        }
    }

    public override void OnPointerDown(PointerInfo p)
    {
        base.OnPointerDown(p);
        if (!IsInteractable() || p.Button != 0) return;
        p.UseThreshold = false;
        grip = default;
        // On the handle, the offset from its centre is kept so that it doesn't jump; elsewhere it
        // comes to the pointer at once.
        if (HandleRect is { } h && h.Contains(p.Position) && h.ToLocal(p.Position, out var local)) grip = local - h.Rect.Center;
        else Follow(p);
    }

    public override void OnDrag(PointerInfo p)
    {
        if (IsInteractable() && p.Button == 0) Follow(p);
    }

    protected override void Place()
    {
        float part = Normalized;
        if (FillRect is { } bar)
        {
            if (bar.Get<Image>() is { Kind: ImageKind.Filled } image) image.FillAmount = part;
            else Place(bar, 0, part);
        }
        if (HandleRect is { } handle) Place(handle, part, part);
    }

    private void Follow(PointerInfo p)
    {
        if (Part(HandleRect ?? FillRect, p, grip) is { } part) Normalized = part;
    }
}
