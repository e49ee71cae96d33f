/*
 * Lets tools draw by plain calls on a canvas whose objects persist. A caller encloses each pass in
 * Begin and End; in between, each Box, Text and Button call takes the next Piece from a pool, and
 * End switches off those that the pass didn't reach. Pieces are matched to calls by their order,
 * not by content, so a press waits in its Piece until the Button call at the same position
 * collects it in a later pass.
 */
namespace VIDA;

/// <summary>
/// Draws boxes, texts and buttons for development tools, anew in every pass: what isn't drawn again disappears. Places are
/// counted from the upper left corner of the picture.
/// </summary>
[Needs(typeof(Canvas), typeof(Raycaster))]
public sealed class DebugGui : Component
{
    private const int TopOrder = 32767;

    private readonly List<Piece> pieces = [];
    private int used;

    /// <summary>Of everything that is drawn.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Enlarges what is drawn from now on.</summary>
    public static float Scale { get; set; } = 1;

    public void Begin() => used = 0;

    public void Box(Rect place, Color color) => Next(place, "", 1, color, color);

    public void Text(Rect place, string text, int fontSize, Color back, Color front) => Next(place, text, fontSize, back, front);

    /// <summary>Whether it was pressed since the last pass.</summary>
    public bool Button(Rect place, string text, int fontSize, Color back, Color front)
    {
        var piece = Next(place, text, fontSize, back, front);
        // Must follow Next, which has just switched touches off; the same Piece may have served as
        // a box or text in the last pass.
        piece.TakesTouches = true;
        bool pressed = piece.Pressed;
        // Cleared on reading, so that one press is reported once.
        piece.Pressed = false;
        return pressed;
    }

    public void End()
    {
        for (int i = used; i < pieces.Count; i++) pieces[i].Button.GameObject.SetActive(false);
    }

    protected override void Awake() => this.Get<Canvas>()!.SortingOrder = TopOrder;

    private Piece Next(Rect place, string text, int fontSize, Color back, Color front)
    {
        // The pool grows only when a pass needs more pieces than it holds, and used never exceeds
        // its count.
        if (used == pieces.Count) pieces.Add(new Piece(Transform));
        var piece = pieces[used++];
        // An earlier End may have switched this piece off.
        piece.Button.GameObject.SetActive(true);
        piece.TakesTouches = false;
        // Scale enlarges place and font alike, while Alpha multiplies the colours' own: 0.6 at an
        // Alpha of 0.5 becomes 0.3.
        piece.Show(new Rect(place.Min * Scale, place.Size * Scale), text, (int)(fontSize * Scale),
            back with { A = back.A * Alpha }, front with { A = front.A * Alpha });
        return piece;
    }

    private sealed class Piece
    {
        private const float Indent = 5;

        private readonly Image back;
        private readonly Label label;

        public Piece(Transform parent)
        {
            var o = new GameObject("piece", typeof(Image));
            o.Transform.SetParent(parent, keepWorld: false);
            back = o.Get<Image>()!;
            Button = o.Add<Button>();
            // The click comes outside the Button call, so it is only noted here.
            Button.Clicked.Add(() => Pressed = true);
            var text = new GameObject("text", typeof(Label));
            text.Transform.SetParent(o.Transform, keepWorld: false);
            label = text.Get<Label>()!;
            label.RaycastTarget = false;
            label.Rich = false;
            // With anchors at both corners the label stretches with its parent; only its left edge
            // is moved in, by Indent.
            var inside = (RectTransform)text.Transform;
            (inside.AnchorMin, inside.AnchorMax) = (Vector2.Zero, Vector2.One);
            (inside.OffsetMin, inside.OffsetMax) = (new(Indent, 0), Vector2.Zero);
        }

        public Button Button { get; }
        public bool Pressed { get; set; }

        /// <summary>Otherwise they go to what lies below.</summary>
        public bool TakesTouches
        {
            set => Button.Enabled = back.RaycastTarget = value;
        }

        public void Show(Rect place, string text, int fontSize, Color backColor, Color frontColor)
        {
            var rect = (RectTransform)back.Transform;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);
            // Places count downwards but anchored positions count upwards, so a y of 30 becomes
            // -30.
            rect.AnchoredPosition = new(place.X, -place.Y);
            rect.SizeDelta = place.Size;
            back.Color = backColor;
            label.Text = text;
            label.Size = fontSize;
            label.Color = frontColor;
        }
    }
}
