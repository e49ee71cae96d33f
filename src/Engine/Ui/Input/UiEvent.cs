namespace Engine;

/// <summary>Kinds of events that reach the components of a touched or selected object.</summary>
public enum UiEventKind
{
    PointerEnter = 0,
    PointerExit = 1,
    PointerDown = 2,
    PointerUp = 3,
    PointerClick = 4,
    Drag = 5,
    Drop = 6,
    Scroll = 7,
    UpdateSelected = 8,
    Select = 9,
    Deselect = 10,
    Move = 11,
    PotentialDrag = 12,
    BeginDrag = 13,
    EndDrag = 14,
    Submit = 15,
    Cancel = 16,
}

/// <summary>What an event tells about itself.</summary>
public class UiEvent
{
    /// <summary>A handler dealt with it; others may look and leave it alone.</summary>
    public bool Used { get; set; }

    public GameObject? Selected => EventSystem.Current.OrNull()?.Selected;
}

/// <summary>A wish to go from the selected object to a neighbour.</summary>
public sealed class MoveInfo : UiEvent
{
    public Vector2 Direction { get; set; }
}
