namespace VIDA;

/// <summary>Hands drags, and nothing else, to calls that code has set.</summary>
public class DragEventListener : Component, IBeginDrag, IDrag, IEndDrag
{
    [NonSerialized] public Action<GameObject, PointerInfo>? BeginDrag, Drag, EndDrag;

    public void OnBeginDrag(PointerInfo p) => BeginDrag?.Invoke(GameObject, p);
    public void OnDrag(PointerInfo p) => Drag?.Invoke(GameObject, p);
    public void OnEndDrag(PointerInfo p) => EndDrag?.Invoke(GameObject, p);
}

/// <summary>Lets overlays for developers draw when all else of a frame is done.</summary>
public class GUIEventListener : Component
{
    [NonSerialized] public Action<GameObject>? Listeners;

    protected override void LateUpdate() => Listeners?.Invoke(GameObject);
}
