namespace VIDA;

/// <summary>Hands the events of an object to code.</summary>
public class UIEventListener : EventReceiver
{
    [NonSerialized] public Action<PointerInfo>? onPointerEnter, onPointerExit, onPointerDown, onPointerUp, onPointerClick, onBeginDrag, onDrag, onEndDrag, onDrop, onScroll;
    [NonSerialized] public Action<UiEvent>? onSelect, onDeselect, onUpdateSelected;
    [NonSerialized] public Action<MoveInfo>? onMove;

    public static UIEventListener Get(GameObject o) => o.RequireComponent<UIEventListener>();
    public static UIEventListener Get(Component c) => Get(c.GameObject);

    public override void OnPointerEnter(PointerInfo p) => onPointerEnter?.Invoke(p);
    public override void OnPointerExit(PointerInfo p) => onPointerExit?.Invoke(p);
    public override void OnPointerDown(PointerInfo p) => onPointerDown?.Invoke(p);
    public override void OnPointerUp(PointerInfo p) => onPointerUp?.Invoke(p);
    public override void OnPointerClick(PointerInfo p) => onPointerClick?.Invoke(p);
    public override void OnBeginDrag(PointerInfo p) => onBeginDrag?.Invoke(p);
    public override void OnDrag(PointerInfo p) => onDrag?.Invoke(p);
    public override void OnEndDrag(PointerInfo p) => onEndDrag?.Invoke(p);
    public override void OnDrop(PointerInfo p) => onDrop?.Invoke(p);
    public override void OnScroll(PointerInfo p) => onScroll?.Invoke(p);
    public override void OnSelect(UiEvent e) => onSelect?.Invoke(e);
    public override void OnDeselect(UiEvent e) => onDeselect?.Invoke(e);
    public override void OnUpdateSelected(UiEvent e) => onUpdateSelected?.Invoke(e);
    public override void OnMove(MoveInfo e) => onMove?.Invoke(e);
}
