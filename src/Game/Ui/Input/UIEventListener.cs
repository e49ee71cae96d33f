namespace VIDA;

/// <summary>Hands what happens to an object to calls that code has set.</summary>
public class UIEventListener : EventReceiver
{
    public Action<PointerInfo>? onPointerEnter, onPointerExit, onPointerDown, onPointerUp, onPointerClick;
    public Action<PointerInfo>? onBeginDrag, onDrag, onEndDrag, onDrop, onScroll;
    public Action<UiEvent>? onSelect, onDeselect, onUpdateSelected;
    public Action<MoveInfo>? onMove;

    /// <summary>The object's own listener, added if it has none.</summary>
    public static UIEventListener Get(GameObject o) => o.RequireComponent<UIEventListener>();

    public static UIEventListener Get(Component component) => Get(component.GameObject);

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
