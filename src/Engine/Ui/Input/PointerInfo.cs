namespace Engine;

/// <summary>An object under a pointer.</summary>
public readonly record struct RayHit(GameObject? Object, Graphic? Graphic = null)
{
    public bool IsValid => Object != null;
}

/// <summary>One finger or the mouse: where it is, what it pressed and what it drags.</summary>
public sealed class PointerInfo(int id) : UiEvent
{
    public const int Left = -1, Right = -2, Middle = -3;

    /// <summary>The finger's number, or −1, −2, −3 for the mouse buttons.</summary>
    public int Id { get; } = id;

    /// <summary>0 for the main button and for fingers.</summary>
    public int Button { get; set; } = id < 0 ? -1 - id : 0;
    public Vector2 Position { get; set; }

    /// <summary>Movement since the last frame.</summary>
    public Vector2 Delta { get; set; }
    public Vector2 PressPosition { get; set; }
    public Vector2 Scroll { get; set; }
    public int ClickCount { get; set; }

    /// <summary>When it last clicked, in unscaled seconds.</summary>
    public float ClickTime { get; set; }

    /// <summary>Releasing it over the pressed object is a click.</summary>
    public bool CanClick { get; set; }
    public bool Dragging { get; set; }

    /// <summary>Whether a drag waits until the pointer has moved a little. A handler may switch it off when pressed.</summary>
    public bool UseThreshold { get; set; } = true;

    public GameObject? Entered { get; set; }
    public GameObject? Pressed { get; set; }

    /// <summary>What was under the pointer at the press, whoever took it.</summary>
    public GameObject? RawPressed { get; set; }
    public GameObject? Dragged { get; set; }

    /// <summary>What lies under the pointer now.</summary>
    public RayHit Hit { get; set; }
    public RayHit PressHit { get; set; }

    /// <summary>What the last press took: clicks are counted on one object.</summary>
    internal GameObject? LastPressed { get; set; }

    /// <summary>Everything that was told of the pointer's entering, nearest first.</summary>
    internal List<GameObject> Inside { get; } = [];
}
