namespace Engine;

/// <summary>Turns the mouse into events for the objects under it. The game derives its own module from this one.</summary>
[Needs(typeof(EventSystem))]
public class PointerModule : UiBehaviour
{
    /// <summary>Clicks that follow each other within this time are counted together.</summary>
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
        var p = Pointer(PointerInfo.Left, out bool pressed, out bool released);
        if (pressed) Press(p);
        if (released) Release(p);
        if (!DeviceInput.Held(0)) return;
        Move(p);
        Drag(p);
    }

    /// <summary>Another module takes over, or the event system is switched off.</summary>
    public virtual void Deactivate() => ClearSelection();

    protected internal override void OnDisable() => DropPresses();

    /// <summary>The pointer of that number at its present place, and whether it went down or up in this frame.</summary>
    protected PointerInfo Pointer(int id, out bool pressed, out bool released)
    {
        if (!pointers.TryGetValue(id, out var p)) pointers[id] = p = new PointerInfo(id);
        p.Used = false;
        // What was pressed may have gone since, and its whole room would stay in memory until the next press.
        p.LastPressed = p.LastPressed.OrNull();
        if (!p.PressHit.IsValid) p.PressHit = default;
        p.Scroll = DeviceInput.Wheel;
        bool held;
        if (id < 0)
        {
            (p.Position, p.Delta) = (DeviceInput.Position, DeviceInput.Delta);
            (pressed, released, held) = (DeviceInput.Down(p.Button), DeviceInput.Up(p.Button), DeviceInput.AnyHeld);
        }
        else
        {
            var touch = new Touch(id, TouchPhase.Canceled, p.Position, default);
            for (int i = 0; i < DeviceInput.Touches.Count; i++)
                if (DeviceInput.Touches[i].Id == id) touch = DeviceInput.Touches[i];
            (p.Position, p.Delta) = (touch.Position, touch.Delta);
            pressed = touch.Phase == TouchPhase.Began;
            released = touch.Phase is TouchPhase.Ended or TouchPhase.Canceled;
            held = true;
        }
        // A pointer that merely hovers means nothing to the game, so nobody looks what it is over.
        p.Hit = held || pressed || released || p.Scroll != default ? Find(p) : default;
        return p;
    }

    /// <summary>Presses what lies under the pointer, takes hold of it and selects it.</summary>
    protected void Press(PointerInfo p)
    {
        var target = p.Hit.Object;
        p.CanClick = p.UseThreshold = true;
        p.Dragging = false;
        p.Delta = default;
        p.PressPosition = p.Position;
        p.PressHit = p.Hit;
        Enter(p, target);
        p.Pressed = UiEvents.SendUp<IPointerDown>(target, p) ?? UiEvents.Handler<IPointerClick>(target);
        p.RawPressed = target;
        if (p.Pressed != p.LastPressed) p.ClickCount = 0;
        p.LastPressed = p.Pressed;
        p.Dragged = UiEvents.Handler<IDrag>(target);
        UiEvents.Send<IBeginDrag>(p.Dragged, p);
        System.Select(UiEvents.Handler<ISelect>(target));
    }

    /// <summary>Lets go: a click if the pointer is still over what it pressed, else perhaps a drop.</summary>
    protected void Release(PointerInfo p)
    {
        var target = p.Hit.Object;
        UiEvents.Send<IPointerUp>(p.Pressed, p);
        if (p.CanClick && p.Pressed.Exists() && p.Pressed == UiEvents.Handler<IPointerClick>(target))
        {
            p.ClickCount = Clock.UnscaledNow - p.ClickTime < MultiClickTime ? p.ClickCount + 1 : 1;
            p.ClickTime = Clock.UnscaledNow;
            UiEvents.Send<IPointerClick>(p.Pressed, p);
            OnClicked(p);
        }
        else if (p.Dragged.Exists())
        {
            UiEvents.SendUp<IDrop>(target, p);
        }
        Forget(p);
        EndDrag(p);
        Enter(p, null);
    }

    /// <summary>Something was clicked.</summary>
    protected virtual void OnClicked(PointerInfo p)
    {
    }

    /// <summary>Tells objects that the pointer came or went.</summary>
    protected void Move(PointerInfo p) => Enter(p, p.Hit.Object);

    /// <summary>Drags what the pointer took hold of, once it has moved far enough.</summary>
    protected void Drag(PointerInfo p)
    {
        if (p.Delta == default || !p.Dragged.Exists()) return;
        if (!p.Dragging)
        {
            float threshold = p.UseThreshold ? System.DragThreshold : 0;
            if ((p.Position - p.PressPosition).LengthSquared() < threshold * threshold) return;
            UiEvents.Send<IBeginDrag>(p.Dragged, p);
            p.Dragging = true;
        }
        if (p.Pressed != p.Dragged)
        {
            // Scrolling a list by a button in one of its rows must not press the button.
            UiEvents.Send<IPointerUp>(p.Pressed, p);
            Forget(p);
        }
        UiEvents.Send<IDrag>(p.Dragged, p);
    }

    /// <summary>Makes an object the one that the pointer is in, with all above it.</summary>
    protected void Enter(PointerInfo p, GameObject? target)
    {
        p.Entered = target;
        for (int i = 0; i < p.Inside.Count; i++)
        {
            var left = p.Inside[i];
            if (target.Exists() && left.Exists() && target.Transform.IsChildOf(left.Transform)) continue;
            p.Inside.RemoveAt(i--);
            UiEvents.Send<IPointerExit>(left, p);
        }
        for (var t = target.OrNull()?.Transform; t is not null; t = t.Parent)
        {
            if (p.Inside.Contains(t.GameObject)) continue;
            p.Inside.Add(t.GameObject);
            UiEvents.Send<IPointerEnter>(t.GameObject, p);
        }
    }

    /// <summary>Ends all presses and selects nothing.</summary>
    protected void ClearSelection()
    {
        DropPresses();
        GameObject.Get<EventSystem>()?.Select(null); // it may be on its way out, and then nobody finds it
    }

    internal void Wheel()
    {
        if (DeviceInput.Wheel == default) return;
        var p = Pointer(PointerInfo.Left, out _, out _);
        UiEvents.SendUp<IScroll>(p.Hit.Object, p);
    }

    private static void Forget(PointerInfo p)
    {
        p.CanClick = false;
        p.Pressed = p.RawPressed = null;
    }

    private static void EndDrag(PointerInfo p)
    {
        UiEvents.Send<IEndDrag>(p.Dragged, p);
        p.Dragged = null;
        p.Dragging = false;
    }

    private void DropPresses()
    {
        foreach (var p in pointers.Values.ToArray())
        {
            UiEvents.Send<IPointerUp>(p.Pressed, p);
            Forget(p);
            EndDrag(p);
            Enter(p, null);
        }
        pointers.Clear();
    }

    private RayHit Find(PointerInfo p)
    {
        System.RaycastAll(p, hits);
        var front = hits.Count > 0 ? hits[0] : default;
        hits.Clear();
        return front;
    }
}
