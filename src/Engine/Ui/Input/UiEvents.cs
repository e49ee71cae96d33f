namespace Engine;

/// <summary>Brings events to the components that take them.</summary>
public static class UiEvents
{
    private static readonly Dictionary<Type, Delegate> Calls = new()
    {
        [typeof(IPointerEnter)] = (IPointerEnter h, UiEvent e) => h.OnPointerEnter((PointerInfo)e),
        [typeof(IPointerExit)] = (IPointerExit h, UiEvent e) => h.OnPointerExit((PointerInfo)e),
        [typeof(IPointerDown)] = (IPointerDown h, UiEvent e) => h.OnPointerDown((PointerInfo)e),
        [typeof(IPointerUp)] = (IPointerUp h, UiEvent e) => h.OnPointerUp((PointerInfo)e),
        [typeof(IPointerClick)] = (IPointerClick h, UiEvent e) => h.OnPointerClick((PointerInfo)e),
        [typeof(IPotentialDrag)] = (IPotentialDrag h, UiEvent e) => h.OnPotentialDrag((PointerInfo)e),
        [typeof(IBeginDrag)] = (IBeginDrag h, UiEvent e) => h.OnBeginDrag((PointerInfo)e),
        [typeof(IDrag)] = (IDrag h, UiEvent e) => h.OnDrag((PointerInfo)e),
        [typeof(IEndDrag)] = (IEndDrag h, UiEvent e) => h.OnEndDrag((PointerInfo)e),
        [typeof(IDrop)] = (IDrop h, UiEvent e) => h.OnDrop((PointerInfo)e),
        [typeof(IScroll)] = (IScroll h, UiEvent e) => h.OnScroll((PointerInfo)e),
        [typeof(IUpdateSelected)] = (IUpdateSelected h, UiEvent e) => h.OnUpdateSelected(e),
        [typeof(ISelect)] = (ISelect h, UiEvent e) => h.OnSelect(e),
        [typeof(IDeselect)] = (IDeselect h, UiEvent e) => h.OnDeselect(e),
        [typeof(IMove)] = (IMove h, UiEvent e) => h.OnMove((MoveInfo)e),
        [typeof(ISubmit)] = (ISubmit h, UiEvent e) => h.OnSubmit(e),
        [typeof(ICancel)] = (ICancel h, UiEvent e) => h.OnCancel(e),
    };

    /// <summary>Calls every running handler of an object; false when there is none.</summary>
    public static bool Send<T>(GameObject? target, UiEvent e) where T : class, IUiHandler
    {
        if (!CanHandle<T>(target)) return false;
        foreach (var c in target!.Components.ToArray())
        {
            if (c is not T handler || !c.Running) continue;
            try
            {
                Call<T>.Do(handler, e);
            }
            catch (Exception ex)
            {
                EngineLog.Exception(ex, c);
            }
        }
        return true;
    }

    /// <summary>Calls the handlers of the nearest object upward that has some, and returns that object.</summary>
    public static GameObject? SendUp<T>(GameObject? from, UiEvent e) where T : class, IUiHandler
    {
        var target = Handler<T>(from);
        if (target is not null) Send<T>(target, e);
        return target;
    }

    /// <summary>The nearest object upward that takes such events.</summary>
    public static GameObject? Handler<T>(GameObject? from) where T : class, IUiHandler
    {
        for (var t = from.OrNull()?.Transform; t is not null; t = t.Parent)
            if (CanHandle<T>(t.GameObject)) return t.GameObject;
        return null;
    }

    public static bool CanHandle<T>(GameObject? o) where T : class, IUiHandler
    {
        if (!o.Exists()) return false;
        foreach (var c in o.Components)
            if (c is T && c.Running) return true;
        return false;
    }

    private static class Call<T>
    {
        public static readonly Action<T, UiEvent> Do = (Action<T, UiEvent>)Calls[typeof(T)];
    }
}
