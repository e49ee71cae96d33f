namespace Engine;

/// <summary>Knows the selected object and runs the module that turns devices into events. One per program.</summary>
[Early]
public sealed class EventSystem : Component
{
    private static readonly List<EventSystem> Systems = [];

    private readonly UiEvent plain = new();
    private readonly List<Graphic> touched = [];
    private PointerModule? module;
    private Selectable? hovered;
    private GameObject? selected;
    private bool selecting;

    /// <summary>The one that works now: the first that was switched on.</summary>
    public static EventSystem? Current => Systems.Count > 0 ? Systems[0] : null;

    /// <summary>The module in use. It stays when it is disabled, and then nothing is processed.</summary>
    public PointerModule? Module => module.OrNull();

    /// <summary>How far a pointer moves, in picture units, before a press becomes a drag.</summary>
    [field: Stored] public float DragThreshold { get; set; } = 10;

    public GameObject? Selected => selected.OrNull();

    /// <summary>Selects another object or none; the old one and the new one are told.</summary>
    public void Select(GameObject? o)
    {
        if (selecting || o == Selected) return;
        selecting = true;
        UiEvents.Send<IDeselect>(Selected, plain);
        selected = o;
        UiEvents.Send<ISelect>(Selected, plain);
        selecting = false;
    }

    /// <summary>Everything touchable under a pointer, the front one first.</summary>
    public void RaycastAll(PointerInfo p, List<RayHit> hits)
    {
        touched.Clear();
        Canvases.Hits(p.Position, touched);
        hits.Clear();
        foreach (var graphic in touched) hits.Add(new RayHit(graphic.GameObject, graphic));
    }

    /// <summary>What a touch at a place would reach.</summary>
    public GameObject? TopAt(Vector2 place)
    {
        touched.Clear();
        Canvases.Hits(place, touched);
        return touched.Count > 0 ? touched[0].GameObject : null;
    }

    protected internal override void OnEnable() => Systems.Add(this);

    protected internal override void OnDisable()
    {
        Systems.Remove(this);
        Module?.Deactivate();
        module = null;
    }

    protected internal override void Update()
    {
        if (Current != this) return;
        (selected, hovered) = (Selected, hovered.OrNull()); // one that has gone would keep its whole room in memory
        ChooseModule();
        if (Module is not { } m || !m.Enabled) return;
        UiEvents.Send<IUpdateSelected>(Selected, plain);
        m.Process();
        m.Wheel();
        Hover();
    }

    internal static void Forget() => Systems.Clear();

    // What lies under a mouse at rest changes seldom, so it is looked up now and then.
    private void Hover()
    {
        const int restFrames = 10;
        if (DeviceInput.Delta == default && Clock.Frame % restFrames != 0 && hovered.OrNull() is not { Running: false }) return;
        touched.Clear();
        Canvases.Hits(DeviceInput.Position, touched);
        var next = touched.Count > 0 ? touched[0].InParents<Selectable>() : null;
        if (ReferenceEquals(next, hovered)) return;
        if (hovered.Exists()) hovered.Hovered = false;
        hovered = next;
        if (hovered is not null) hovered.Hovered = true;
    }

    private void ChooseModule()
    {
        PointerModule? next = null;
        foreach (var c in GameObject.Components)
        {
            if (c is not PointerModule m || !m.Enabled) continue;
            m.UpdateModule();
            if (next is null && m.IsSupported() && (Module is null || m.ShouldActivate())) next = m;
        }
        if (next is null || next == Module) return;
        Module?.Deactivate();
        module = next;
    }
}
