namespace Engine;

/// <summary>A call that data ties to one kind of event.</summary>
[Serializable]
public sealed class ReceiverEntry
{
    public UiEventKind Kind = UiEventKind.PointerClick;
    public BoundEvent<UiEvent> Called = new();
}

/// <summary>Takes every kind of event and calls the entries of that kind. What it takes, objects above it don't get.</summary>
public class EventReceiver : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IPotentialDrag,
    IBeginDrag, IDrag, IEndDrag, IDrop, IScroll, IUpdateSelected, ISelect, IDeselect, IMove, ISubmit, ICancel
{
    public List<ReceiverEntry> Entries = [];

    public virtual void OnPointerEnter(PointerInfo p) => Run(UiEventKind.PointerEnter, p);
    public virtual void OnPointerExit(PointerInfo p) => Run(UiEventKind.PointerExit, p);
    public virtual void OnPointerDown(PointerInfo p) => Run(UiEventKind.PointerDown, p);
    public virtual void OnPointerUp(PointerInfo p) => Run(UiEventKind.PointerUp, p);
    public virtual void OnPointerClick(PointerInfo p) => Run(UiEventKind.PointerClick, p);
    public virtual void OnPotentialDrag(PointerInfo p) => Run(UiEventKind.PotentialDrag, p);
    public virtual void OnBeginDrag(PointerInfo p) => Run(UiEventKind.BeginDrag, p);
    public virtual void OnDrag(PointerInfo p) => Run(UiEventKind.Drag, p);
    public virtual void OnEndDrag(PointerInfo p) => Run(UiEventKind.EndDrag, p);
    public virtual void OnDrop(PointerInfo p) => Run(UiEventKind.Drop, p);
    public virtual void OnScroll(PointerInfo p) => Run(UiEventKind.Scroll, p);
    public virtual void OnUpdateSelected(UiEvent e) => Run(UiEventKind.UpdateSelected, e);
    public virtual void OnSelect(UiEvent e) => Run(UiEventKind.Select, e);
    public virtual void OnDeselect(UiEvent e) => Run(UiEventKind.Deselect, e);
    public virtual void OnMove(MoveInfo e) => Run(UiEventKind.Move, e);
    public virtual void OnSubmit(UiEvent e) => Run(UiEventKind.Submit, e);
    public virtual void OnCancel(UiEvent e) => Run(UiEventKind.Cancel, e);

    private void Run(UiEventKind kind, UiEvent e)
    {
        for (int i = 0; i < Entries.Count; i++)
            if (Entries[i].Kind == kind) Entries[i].Called.Invoke(e);
    }
}
