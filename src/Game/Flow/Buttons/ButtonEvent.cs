/*
 * Looks up, for each pointer or selection callback, the entries of the events list with that
 * trigger, and sends them on to the listeners that all buttons share. The public Send overloads
 * differ only in the facts they add; all end in the private Send, which checks the widget, plays
 * the sound and delivers. Long presses run beside this: OnHold is called from Update and from a
 * click, and works on the fields that the enter, down and drag callbacks set. Awake must have
 * found the widget before isInteractable and RefreshButton can heed it.
 */
namespace VIDA;

/// <summary>
/// Turns touches of its widget into named events. The whole program hears them; usually a <see cref="FlowNode_ButtonEvent"/>
/// brings them into a graph.
/// </summary>
public partial class ButtonEvent : EventReceiver
{
    private const float HODL_TIME = 0.5f;
    /// <summary>
    /// The distance from where the drag began must exceed this. From (0, 0), a pointer at (6, 8) is
    /// exactly 10 away and has not moved yet; at (6, 9) it has.
    /// </summary>
    private const float DragStart = 10;

    /// <summary>Gets drags and the wheel as well, since this component takes them from the list around it.</summary>
    public GameObject? syncEvent;
    public Flag flag;
    public SelectableType selectableType;
    public List<Event> events = [];
    public bool flickEventEnable;
    public Event flickEvent = new();

    private Selectable? m_Selectable;
    private Vector2 m_Pos;
    private bool m_DragMove;
    private float m_BeginEnterTime;
    private bool m_Enter;
    /// <summary>
    /// True once the hold check of the present press is over; the next pointer down opens it again.
    /// </summary>
    private bool m_HoldCheck;
    /// <summary>
    /// Set when OnHold has sent something, to keep the click back; the next OnHold after a finished
    /// check clears it.
    /// </summary>
    private bool m_HoldOn;

    /// <summary>
    /// An object with neither Button nor Toggle counts as usable, so its events are sent.
    /// </summary>
    public bool isInteractable => m_Selectable.OrNull()?.Interactable ?? true;

    public bool IsFlag(Flag value) => (flag & value) != 0;

    public void SetFlag(Flag value) => flag |= value;

    public void ResetFlag(Flag value) => flag &= ~value;

    public bool HasEvent(UiEventKind kind) => Has(kind, hold: false);

    public bool HasHoldEvent(UiEventKind kind) => Has(kind, hold: true);

    public Event[] GetEvents(UiEventKind kind) => Of(kind, hold: false);

    public Event[] GetHoldEvents(UiEventKind kind) => Of(kind, hold: true);

    public Event? GetEvent(string eventName) => events.Find(e => e.eventName == eventName);

    public Event[] GetEvents(string eventName) => [.. events.Where(e => e.eventName == eventName)];

    public void PlaySe(Event ev)
    {
        if (ev.se >= 0) SystemSound.Play(ev.se);
    }

    public bool Send(UiEventKind kind, GameObject? select) => Send(GetEvents(kind), select);

    public bool Send(UiEventKind kind, Vector2 pos) => Send(GetEvents(kind), pos);

    public bool Send(UiEventKind kind, Vector2 pos, Vector2 vct) => Send(GetEvents(kind), pos, vct);

    public bool Send(Event[] evs, GameObject? select) => Send(evs, list => list.AddField("_select", select));

    public bool Send(Event[] evs, Vector2 pos) => Send(evs, list => list.AddField("_pos", pos));

    public bool Send(Event[] evs, Vector2 pos, Vector2 vct) => Send(evs, list =>
    {
        list.AddField("_pos", pos);
        list.AddField("_vct", vct);
    });

    public bool SendHold(UiEventKind kind, Vector2 pos) => Send(GetHoldEvents(kind), pos);

    /// <summary>Keeps the widget usable exactly while no button is locked; a tab that is on can't be pressed again.</summary>
    public void RefreshButton()
    {
        // Runs each frame, so under AUTOLOCK a value that other code gives to Interactable lasts
        // only until the next refresh.
        if (!IsFlag(Flag.AUTOLOCK) || m_Selectable.OrNull() is not { } widget) return;
        bool usable = !IsLock() && !(selectableType == SelectableType.TAB && widget is Toggle { IsOn: true });
        widget.Interactable = usable;
    }

    public override void OnPointerEnter(PointerInfo p)
    {
        m_Enter = true;
        // Unscaled time, so a hold also ripens while game time is slowed or stopped.
        m_BeginEnterTime = Clock.UnscaledNow;
        SendIfAny(UiEventKind.PointerEnter, p.Position);
    }

    public override void OnPointerExit(PointerInfo p)
    {
        m_Enter = false;
        SendIfAny(UiEventKind.PointerExit, p.Position);
    }

    public override void OnPointerDown(PointerInfo p)
    {
        m_HoldCheck = false;
        SendIfAny(UiEventKind.PointerDown, p.Position);
    }

    public override void OnPointerUp(PointerInfo p) => SendIfAny(UiEventKind.PointerUp, p.Position);

    public override void OnPointerClick(PointerInfo p)
    {
        if (m_HoldOn || !HasEvent(UiEventKind.PointerClick)) return;
        // A hold entry with the PointerUp trigger gets its chance here, at the release, if the
        // check is still open. The order matters: a hold sent now sets m_HoldOn, and the line
        // below then drops the click.
        OnHold(UiEventKind.PointerUp);
        if (m_HoldOn || IsFlag(Flag.DRAGMOVELOCK) && m_DragMove) return;
        Send(UiEventKind.PointerClick, p.Position);
    }

    public override void OnPotentialDrag(PointerInfo p)
    {
        SendIfAny(UiEventKind.PotentialDrag, p.Position);
        Synced<IPotentialDrag>()?.OnPotentialDrag(p);
    }

    public override void OnBeginDrag(PointerInfo p)
    {
        m_DragMove = false;
        m_Pos = p.Position;
        SendIfAny(UiEventKind.BeginDrag, p.Position);
        Synced<IBeginDrag>()?.OnBeginDrag(p);
    }

    public override void OnDrag(PointerInfo p)
    {
        SendIfAny(UiEventKind.Drag, p.Position);
        // Once set it stays so, even if the pointer comes back to its start, until the drag ends
        // or a new one begins.
        if (!m_DragMove && Vector2.Distance(m_Pos, p.Position) > DragStart) m_DragMove = true;
        Synced<IDrag>()?.OnDrag(p);
    }

    public override void OnEndDrag(PointerInfo p)
    {
        m_DragMove = false;
        SendIfAny(UiEventKind.EndDrag, p.Position);
        Synced<IEndDrag>()?.OnEndDrag(p);
    }

    public override void OnScroll(PointerInfo p)
    {
        SendIfAny(UiEventKind.Scroll, p.Position);
        Synced<IScroll>()?.OnScroll(p);
    }

    public override void OnDrop(PointerInfo p) => SendIfAny(UiEventKind.Drop, p.Position);
    /// <summary>
    /// The direction goes through the position overload, so listeners find it under "_pos".
    /// </summary>
    public override void OnMove(MoveInfo e) => SendIfAny(UiEventKind.Move, e.Direction);
    public override void OnUpdateSelected(UiEvent e) => SendIfAny(UiEventKind.UpdateSelected, e);
    public override void OnSelect(UiEvent e) => SendIfAny(UiEventKind.Select, e);
    public override void OnDeselect(UiEvent e) => SendIfAny(UiEventKind.Deselect, e);
    public override void OnSubmit(UiEvent e) => SendIfAny(UiEventKind.Submit, e);
    public override void OnCancel(UiEvent e) => SendIfAny(UiEventKind.Cancel, e);

    protected override void Awake()
    {
        // A Button wins over a Toggle on the same object.
        m_Selectable = this.Get<Button>() ?? (Selectable?)this.Get<Toggle>();
        // A type chosen beforehand is kept. TAB is never found by itself, so a tab that should
        // refuse a second press must be set as one.
        if (selectableType != SelectableType.AUTO) return;
        if (m_Selectable is Button) selectableType = SelectableType.BUTTON;
        else if (m_Selectable is Toggle) selectableType = SelectableType.TOGGLE;
    }

    /// <summary>
    /// Looks for hold entries with the PointerEnter trigger, unlike the click, which asks for
    /// PointerUp.
    /// </summary>
    protected override void Update() => OnHold(UiEventKind.PointerEnter);

    protected override void LateUpdate() => RefreshButton();

    /// <summary>Sends the hold events once the pointer has been inside long enough. One check for each press.</summary>
    private void OnHold(UiEventKind kind)
    {
        if (m_HoldCheck)
        {
            m_HoldOn = false;
            return;
        }
        if (m_Enter)
        {
            // Returns with the check still open, so that a later call tries again. Entered at
            // 10.0, the pointer still waits at 10.5 and may send at 10.6.
            if (IsFlag(Flag.DRAGMOVELOCK) && m_DragMove || Clock.UnscaledNow - m_BeginEnterTime <= HODL_TIME) return;
            if (HasHoldEvent(kind)) m_HoldOn = SendHold(kind, m_Pos);
        }
        // Closes the check also when the pointer is outside or no hold entry exists, so one press
        // can't send its hold twice.
        m_HoldCheck = true;
    }

    private void SendIfAny(UiEventKind kind, Vector2 pos)
    {
        // Asking first spares building an array for touches that have no entry, such as each step
        // of a drag.
        if (HasEvent(kind)) Send(kind, pos);
    }

    private void SendIfAny(UiEventKind kind, UiEvent e)
    {
        if (HasEvent(kind)) Send(kind, e.Selected);
    }

    /// <summary>
    /// Returns true if at least one entry was passed on. That doesn't mean that it was heard: a
    /// lock may still silence it in Invoke.
    /// </summary>
    private bool Send(Event[] evs, Action<SerializeValueList> addFacts)
    {
        bool sent = false;
        foreach (var ev in evs)
        {
            // Asked anew for each entry, since a listener of an earlier one may have disabled the
            // widget.
            if (ev is null || string.IsNullOrEmpty(ev.eventName) || !isInteractable) continue;
            PlaySe(ev);
            // Each sending gets its own list, so that "_self" and the facts of this touch don't
            // pile up in the entry.
            var values = new SerializeValueList(ev.valueList);
            values.AddField("_self", GameObject);
            addFacts(values);
            // Forced delivery passes the locks, and a FlowNode_ButtonEvent then skips its busy
            // check too.
            if (ev.ignoreLock) ForceInvoke(ev.eventName, values);
            else Invoke(ev.eventName, values);
            sent = true;
        }
        return sent;
    }

    private bool Has(UiEventKind kind, bool hold)
    {
        foreach (var ev in events)
            if (ev.trigger == (int)kind && ev.hold == hold) return true;
        return false;
    }

    /// <summary>
    /// The result is a new array, so a listener may change the events list while Send walks through
    /// it.
    /// </summary>
    private Event[] Of(UiEventKind kind, bool hold) => [.. events.Where(e => e.trigger == (int)kind && e.hold == hold)];

    private T? Synced<T>() where T : class => syncEvent.OrNull()?.Get<T>();
}
