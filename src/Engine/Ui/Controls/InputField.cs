namespace Engine;

/// <summary>A line or a block of text that the player types. It is edited while it is the selected object.</summary>
public class InputField : Selectable, IPointerClick, IDrag, IUpdateSelected
{
    /// <summary>Called with the text after every change.</summary>
    public BoundEvent<string> Changed = new();

    /// <summary>Called with the text when the player has finished.</summary>
    public BoundEvent<string> EditEnded = new();

    /// <summary>Shows the text, or the part of it that fits.</summary>
    public Label? Label;

    /// <summary>Shows while the field is empty.</summary>
    public Graphic? Placeholder;

    /// <summary>In UTF-16 units; 0 for no limit.</summary>
    public int CharacterLimit;
    public bool MultiLine, ReadOnly;

    /// <summary>The tap that begins to edit selects everything, so that typing replaces it.</summary>
    public bool SelectsAll;

    /// <summary>Rule for characters while nobody listens to <see cref="Validate"/>. The kind of content sets it.</summary>
    public FieldValidation Validation;

    /// <summary>
    /// Asked with the text, a place in it and a typed character; answers the character to insert, or '\0' for none. The last
    /// listener decides.
    /// </summary>
    [NonSerialized] public Func<string, int, char, char>? Validate;

    [Stored] private FieldContent contentType;
    [Stored] private string text = "";

    private int caret, selectionEnd, drawnStart;
    private bool keepsSelection;
    private FieldCaret? mark;

    public FieldContent ContentType
    {
        get => contentType;
        set
        {
            contentType = value;
            if (value != FieldContent.Custom) Validation = FieldRules.Of(value);
            Redraw();
        }
    }

    public virtual string Text
    {
        get => text;
        set
        {
            string next = Insert("", 0, value ?? "");
            if (next == text) return;
            SetRaw(next);
            Redraw();
            Changed.Invoke(text);
        }
    }

    /// <summary>Whether the player is typing here.</summary>
    public bool Focused { get; private set; }

    public int Caret
    {
        get => Math.Min(caret, text.Length);
        set => caret = Math.Clamp(value, 0, text.Length);
    }

    /// <summary>The other end of the selection; equal to <see cref="Caret"/> when nothing is selected.</summary>
    public int SelectionEnd
    {
        get => Math.Min(selectionEnd, text.Length);
        set => selectionEnd = Math.Clamp(value, 0, text.Length);
    }

    /// <summary>The place just after the last character that shows.</summary>
    public int DrawnEnd { get; private set; }

    /// <summary>What was typed into the field that a label belongs to, of which that may show a part only; else the label's own text.</summary>
    public static string TextOf(Label? label) => label.OrNull() is { } shown ? shown.InParents<InputField>(inactive: true)?.Text ?? shown.Text : "";

    /// <summary>Stores a text without checking it or telling anybody. <see cref="Redraw"/> shows it.</summary>
    public void SetRaw(string value) => text = value;

    /// <summary>Brings the shown text up to date at once.</summary>
    public void Redraw()
    {
        if (Placeholder.OrNull() is { } hint) hint.Enabled = text.Length == 0;
        if (Label.OrNull() is not { } label) return;
        label.Rich = false;
        label.Wrap = MultiLine;
        string all = contentType is FieldContent.Password or FieldContent.Pin ? new string('*', text.Length) : text;
        (drawnStart, DrawnEnd) = MultiLine ? FittingLines(label, all) : FittingPart(label, all);
        label.Text = all[drawnStart..DrawnEnd];
        mark.OrNull()?.Wake();
    }

    public override void OnPointerDown(PointerInfo p)
    {
        keepsSelection = SelectsAll && !Focused;
        base.OnPointerDown(p);
        if (p.Button != 0 || !IsInteractable()) return;
        p.UseThreshold = false;
        if (keepsSelection) (selectionEnd, caret) = (0, text.Length);
        else caret = selectionEnd = PlaceAt(p);
        Redraw();
    }

    public virtual void OnPointerClick(PointerInfo p)
    {
        if (p.ClickCount < 2 || !Focused) return;
        (selectionEnd, caret) = (0, text.Length);
        Redraw();
    }

    public virtual void OnDrag(PointerInfo p)
    {
        if (!Focused || keepsSelection) return;
        caret = PlaceAt(p);
        Redraw();
    }

    public override void OnSelect(UiEvent e)
    {
        base.OnSelect(e);
        if (!IsInteractable()) return;
        Focused = true;
        if (Label.OrNull() is { } label && !mark.Exists()) mark = MakeCaret(label);
        Redraw();
    }

    public override void OnDeselect(UiEvent e)
    {
        base.OnDeselect(e);
        if (!Focused) return;
        Focused = false;
        selectionEnd = caret;
        Redraw();
        EditEnded.Invoke(text);
    }

    /// <summary>Takes what was typed since the last frame.</summary>
    public virtual void OnUpdateSelected(UiEvent e)
    {
        if (!Focused) return;
        if (DeviceInput.Back)
        {
            DeviceInput.Reset(); // leaves the field, not the window around it
            Finish();
            return;
        }
        if (DeviceInput.Typed.Count == 0) return;
        (caret, selectionEnd) = (Caret, SelectionEnd); // the text may have been set meanwhile
        string before = text;
        bool done = false;
        foreach (var stroke in DeviceInput.Typed)
        {
            done = stroke.Key == EditKey.Enter && !MultiLine;
            if (done) break;
            Take(stroke);
        }
        Redraw();
        if (text != before) Changed.Invoke(text);
        if (done) Finish();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Redraw();
    }

    protected internal override void OnDisable()
    {
        if (Focused)
        {
            OnDeselect(new UiEvent()); // events no longer reach a field that is being switched off
            Finish();
        }
        base.OnDisable();
    }

    /// <summary>A place of the text as the label counts it.</summary>
    internal int InLabel(int index) => Math.Clamp(index, drawnStart, DrawnEnd) - drawnStart;

    private FieldCaret MakeCaret(Label label)
    {
        var rect = new GameObject("Caret").Add<RectTransform>();
        rect.SetParent(label.Transform, false);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.One, ((RectTransform)label.Transform).Pivot);
        rect.SizeDelta = rect.AnchoredPosition = default;
        var made = rect.GameObject.Add<FieldCaret>();
        made.Field = this;
        made.RaycastTarget = false;
        return made;
    }

    private static void Finish() => EventSystem.Current.OrNull()?.Select(null);

    private void Take(Stroke stroke)
    {
        switch (stroke.Key)
        {
            case EditKey.None:
                Write(stroke.Character.ToString());
                break;
            case EditKey.Enter:
                Write("\n");
                break;
            case EditKey.Paste:
                string pasted = Application.Clipboard.ReplaceLineEndings("\n");
                Write(MultiLine ? pasted : pasted.Replace('\n', ' '));
                break;
            case EditKey.Backspace or EditKey.Delete when !ReadOnly:
                if (caret == selectionEnd) selectionEnd = stroke.Key == EditKey.Delete ? After(caret) : Before(caret);
                Cut();
                break;
            case EditKey.Copy or EditKey.Cut when contentType is not (FieldContent.Password or FieldContent.Pin):
                if (caret != selectionEnd) Application.Clipboard = text[Math.Min(caret, selectionEnd)..Math.Max(caret, selectionEnd)];
                if (stroke.Key == EditKey.Cut && !ReadOnly) Cut();
                break;
            case EditKey.SelectAll:
                (selectionEnd, caret) = (0, text.Length);
                break;
            default:
                Go(stroke.Key, stroke.Shift);
                break;
        }
    }

    private void Go(EditKey key, bool extend)
    {
        bool selected = caret != selectionEnd && !extend;
        caret = key switch
        {
            EditKey.Left => selected ? Math.Min(caret, selectionEnd) : Before(caret),
            EditKey.Right => selected ? Math.Max(caret, selectionEnd) : After(caret),
            EditKey.Home => MultiLine && caret > 0 ? text.LastIndexOf('\n', caret - 1) + 1 : 0,
            EditKey.End => MultiLine && text.IndexOf('\n', caret) is >= 0 and var end ? end : text.Length,
            EditKey.Up => Beside(1),
            EditKey.Down => Beside(-1),
            _ => caret,
        };
        if (!extend) selectionEnd = caret;
    }

    private void Write(string added)
    {
        if (ReadOnly) return;
        Cut();
        int length = text.Length;
        text = Insert(text, caret, added);
        caret = selectionEnd = caret + text.Length - length;
    }

    private void Cut()
    {
        int from = Math.Min(caret, selectionEnd), to = Math.Max(caret, selectionEnd);
        text = text.Remove(from, to - from);
        caret = selectionEnd = from;
    }

    /// <summary>Adds characters one by one, as far as rules and limit let them in.</summary>
    private string Insert(string into, int at, string added)
    {
        foreach (char typed in added)
        {
            // Some characters take two units, which come and stay away together.
            if (char.IsLowSurrogate(typed) && (at == 0 || !char.IsHighSurrogate(into[at - 1]))) continue;
            if (CharacterLimit > 0 && into.Length + (char.IsHighSurrogate(typed) ? 2 : 1) > CharacterLimit) break;
            char c = typed;
            if (Validate is not null) c = Validate(into, at, c);
            else if (!FieldRules.Allows(Validation, into, at, c)) continue;
            if (c == '\0') continue;
            into = into.Insert(at++, c.ToString());
        }
        return into;
    }

    // Two units that make one character are never parted.
    private int Before(int index) => index >= 2 && char.IsSurrogatePair(text, index - 2) ? index - 2 : Math.Max(index - 1, 0);

    private int After(int index) =>
        index + 1 < text.Length && char.IsSurrogatePair(text, index) ? index + 2 : Math.Min(index + 1, text.Length);

    private int Beside(int lines)
    {
        if (!MultiLine || Label.OrNull() is not { } label) return lines > 0 ? 0 : text.Length;
        var at = label.CaretAt(InLabel(caret));
        return drawnStart + label.IndexAt(at + new Vector2(0, label.Size * (0.5f + 1.25f * lines)));
    }

    private int PlaceAt(PointerInfo p) =>
        Label.OrNull() is { } label && ((RectTransform)label.Transform).ToLocal(p.Position, out var local)
            ? Math.Min(drawnStart + label.IndexAt(local), text.Length)
            : text.Length;

    /// <summary>The part of a line around the caret that fits the label.</summary>
    private (int Start, int End) FittingPart(Label label, string all)
    {
        float width = ((RectTransform)label.Transform).Rect.Width;
        var layout = label.Measure(all, new(0, float.PositiveInfinity));
        if (width <= 0 || layout.Size.X <= width) return (0, all.Length);
        int start = Focused ? Math.Min(drawnStart, Caret) : 0;
        while (Focused && start < Caret && !Fits(start, Caret)) start++;
        int end = start;
        while (end < all.Length && Fits(start, end + 1)) end++;
        while (start > 0 && end == all.Length && Fits(start - 1, end)) start--;
        return (start, end);

        bool Fits(int from, int to) => layout.CaretX(to) - layout.CaretX(from) <= width;
    }

    /// <summary>The lines around the caret that fit the label.</summary>
    private (int Start, int End) FittingLines(Label label, string all)
    {
        var area = ((RectTransform)label.Transform).Rect.Size;
        var layout = label.Measure(all, area with { Y = float.PositiveInfinity });
        if (layout.Lines.Count == 0 || area.Y <= 0) return (0, all.Length);
        int rows = Math.Max(1, (int)(area.Y / (layout.Size.Y / layout.Lines.Count) + 0.01f));
        int at = Focused ? layout.LineOf(Caret) : 0, first = Math.Min(layout.LineOf(drawnStart), at);
        first = Math.Clamp(first, Math.Max(0, at - rows + 1), Math.Max(0, layout.Lines.Count - 1));
        int last = Math.Min(first + rows, layout.Lines.Count) - 1;
        return (layout.Lines[first].Start, layout.Lines[last].End);
    }
}
