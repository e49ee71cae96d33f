namespace Engine;

/// <summary>Turns the mouse into events for the objects under it. The game derives its own module from this one.</summary>
[Needs(typeof(EventSystem))]
public class PointerModule : UiBehaviour
{
    /// <summary>Two clicks within this time count as a double click.</summary>
    protected const float MultiClickTime = 0.3f;

    private readonly Dictionary<int, PointerInfo> pointers = [];
    private readonly List<RayHit> hits = [];

    protected EventSystem System => GameObject.Get<EventSystem>()!;

    /// <summary>All pointers that are known now.</summary>
    protected IReadOnlyCollection<PointerInfo> Pointers => pointers.Values;

    public virtual bool IsSupported() => true;

    /// <summary>Whether it wants to take over from another module.</summary>
    public virtual bool ShouldActivate() => Running;

    /// <summary>Once a frame, also while another module is in use.</summary>
    public virtual void UpdateModule()
    {
    }

    /// <summary>Handles this frame's input.</summary>
    public virtual void Process()
    {
    }

    /// <summary>Drops everything in progress.</summary>
    public virtual void Deactivate() => ClearSelection();

    /// <summary>The pointer of that number at its present place, and whether it went down or up in this frame.</summary>
    protected PointerInfo Pointer(int id, out bool pressed, out bool released)
    {
        pressed = released = false;
        return new PointerInfo(id);
    }

    protected void Remove(PointerInfo p) => pointers.Remove(p.Id);

    /// <summary>Tells objects that the pointer came or went.</summary>
    protected void Move(PointerInfo p) => Enter(p, p.Hit.Object);

    /// <summary>Drags what the pointer took hold of, once it has moved far enough.</summary>
    protected void Drag(PointerInfo p)
    {
    }

    protected void Enter(PointerInfo p, GameObject? target)
    {
    }

    /// <summary>Ends all presses and selects nothing.</summary>
    protected void ClearSelection()
    {
    }

    internal void Wheel()
    {
    }
}
