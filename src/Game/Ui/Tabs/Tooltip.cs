namespace VIDA;

/// <summary>A note beside something, until the finger lifts or presses again.</summary>
public class Tooltip : Component
{
    // Kept free at the sides of the screen.
    private const float Margin = 16;

    /// <summary>Where the next one appears.</summary>
    public static Vector2 TooltipPosition;

    public RectTransform? Body;

    /// <summary>The part whose size counts and whose opacity shows it.</summary>
    public RectTransform? SizeBody;
    public Label? TooltipText, TextName, TextDesc;
    public string CloseTrigger = "";
    public float DestroyDelay = 1;
    public bool CloseOnPress;

    /// <summary>A press on this doesn't close it: whoever answers the click decides.</summary>
    public RectTransform? Owner;

    private bool mDestroying;

    public Vector2 BodySize => SizeBody.OrNull()?.Rect.Size ?? default;

    public bool EnableDisp
    {
        set
        {
            if (SizeBody.OrNull()?.Get<CanvasGroup>() is { } group) group.Alpha = value ? 1 : 0;
        }
    }

    public static void SetTooltipPosition(RectTransform rect, Vector2 localPos)
    {
        var world = rect.ToWorld(new Vector3(localPos, 0));
        var scale = rect.InParents<CanvasScaler>(inactive: true)?.Transform.LocalScale ?? Vector3.One;
        TooltipPosition = new(world.X / scale.X, world.Y / scale.Y);
    }

    /// <summary>The back key counts as a press too, or the note would stay behind in the next room.</summary>
    public static void CloseOnBackKey()
    {
        foreach (var note in Objects.All<Tooltip>().Where(static note => note.CloseOnPress && !note.mDestroying)) note.Close();
    }

    public void ResetPosition()
    {
        if (!Body) return;
        Body!.AnchorMin = Body.AnchorMax = Vector2.Zero;
        float room = (Body.Parent as RectTransform)?.Rect.Width ?? 0, left = Body.Pivot.X * Body.Rect.Width + Margin, right = room - Body.Rect.Width + left - 2 * Margin;
        Body.AnchoredPosition = left < right ? TooltipPosition with { X = Math.Clamp(TooltipPosition.X, left, right) } : TooltipPosition;
    }

    public void SetTooltipText(string text) => GameUtility.SetText(TooltipText, text);

    public void Close()
    {
        mDestroying = true;
        if (CloseTrigger.Length > 0) this.Get<Animator>()?.SetTrigger(CloseTrigger);
        Objects.Destroy(GameObject, Clock.Scale == 0 ? 0 : DestroyDelay);
    }

    protected override void Start() => ResetPosition();

    protected override void Update()
    {
        if (mDestroying) return;
        if (CloseOnPress ? IsPressed() : !DeviceInput.Held(0)) Close();
    }

    private bool IsPressed() => DeviceInput.Touches.Count > 1 || DeviceInput.Down(1) || DeviceInput.Down(2)
        || DeviceInput.Down(0) && Owner.OrNull()?.Contains(DeviceInput.Position) != true;
}
