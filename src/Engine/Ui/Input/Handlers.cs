namespace Engine;

/// <summary>A component that takes some kind of event.</summary>
public interface IUiHandler;

public interface IPointerEnter : IUiHandler
{
    void OnPointerEnter(PointerInfo p);
}

public interface IPointerExit : IUiHandler
{
    void OnPointerExit(PointerInfo p);
}

public interface IPointerDown : IUiHandler
{
    void OnPointerDown(PointerInfo p);
}

public interface IPointerUp : IUiHandler
{
    void OnPointerUp(PointerInfo p);
}

public interface IPointerClick : IUiHandler
{
    void OnPointerClick(PointerInfo p);
}

/// <summary>A drag may be about to begin.</summary>
public interface IPotentialDrag : IUiHandler
{
    void OnPotentialDrag(PointerInfo p);
}

/// <summary>Sent at the press and again when the pointer has really moved, so it may come twice.</summary>
public interface IBeginDrag : IUiHandler
{
    void OnBeginDrag(PointerInfo p);
}

public interface IDrag : IUiHandler
{
    void OnDrag(PointerInfo p);
}

public interface IEndDrag : IUiHandler
{
    void OnEndDrag(PointerInfo p);
}

/// <summary>Something that was dragged is let go above this object.</summary>
public interface IDrop : IUiHandler
{
    void OnDrop(PointerInfo p);
}

public interface IScroll : IUiHandler
{
    void OnScroll(PointerInfo p);
}

/// <summary>Once a frame for the selected object.</summary>
public interface IUpdateSelected : IUiHandler
{
    void OnUpdateSelected(UiEvent e);
}

public interface ISelect : IUiHandler
{
    void OnSelect(UiEvent e);
}

public interface IDeselect : IUiHandler
{
    void OnDeselect(UiEvent e);
}

public interface IMove : IUiHandler
{
    void OnMove(MoveInfo e);
}

public interface ISubmit : IUiHandler
{
    void OnSubmit(UiEvent e);
}

public interface ICancel : IUiHandler
{
    void OnCancel(UiEvent e);
}
