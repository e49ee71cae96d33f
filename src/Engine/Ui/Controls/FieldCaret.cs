/*
 * Draws a blinking caret, or a tinted band over the selected characters, while its input field has
 * the focus. LateUpdate decides the blink phase and requests a new mesh only when it flips;
 * BuildMesh reads that phase and the field's places.
 */
namespace Engine;

/// <summary>Draws the caret and the selection of an input field over its text.</summary>
internal sealed class FieldCaret : Graphic
{
    private const float Width = 2, BlinkTime = 0.5f;

    [NonSerialized] public InputField? Field;
    private float since;
    private bool shown;

    /// <summary>Shows the caret at once, as after every key.</summary>
    public void Wake()
    {
        since = Clock.UnscaledNow;
        MarkDirty();
    }

    protected internal override void LateUpdate()
    {
        // Even half seconds since the last Wake show the caret: 0.3 s gives 0, shown; 0.7 s gives
        // 1, hidden.
        bool now = Field is { Focused: true } && (int)((Clock.UnscaledNow - since) / BlinkTime) % 2 == 0;
        if (now != shown) MarkDirty();
        shown = now;
    }

    public override void BuildMesh(UiMesh mesh)
    {
        if (Field is not { Focused: true } field || field.Label.OrNull() is not { } label) return;
        int from = field.InLabel(Math.Min(field.Caret, field.SelectionEnd));
        int to = field.InLabel(Math.Max(field.Caret, field.SelectionEnd));
        float height = label.Size * 1.25f;
        if (from == to)
        {
            if (shown) mesh.Quad(new Rect(label.CaretAt(from), new(Width, height)), new Rect(0, 0, 1, 1), label.Color);
            return;
        }
        var mark = label.Color with { A = 0.3f };
        for (int i = from; i < to; i++)
        {
            Vector2 left = label.CaretAt(i), right = label.CaretAt(i + 1);
            // A character whose end lies on another line gets no band, since its width would span
            // two lines.
            if (right.Y == left.Y) mesh.Quad(new Rect(left, new(right.X - left.X, height)), new Rect(0, 0, 1, 1), mark);
        }
    }
}
