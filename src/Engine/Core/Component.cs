using System.Collections;

namespace Engine;

/// <summary>
/// A part of a <see cref="GameObject"/>. The loop calls the hooks; a class overrides those it wants. There are few members
/// on purpose: a thousand classes of the game derive from this one and name theirs freely.
/// </summary>
public abstract class Component : EngineObject
{
    [Stored] private bool enabled = true;

    internal GameObject Owner = null!;
    internal HookKinds Hooks;
    internal bool Woken, WakePending, Running, Started, StartPending;
    internal int UpdateSlot = -1, LateSlot = -1;
    internal List<GameTask>? Tasks;

    protected Component() => Hooks = HookTable.Of(GetType());

    public GameObject GameObject => Owner;

    public Transform Transform => Owner.Transform;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Lifecycle.Settle(this);
        }
    }

    /// <summary>Starts a task that goes on once a frame. Its first step runs at once.</summary>
    public GameTask StartTask(IEnumerator steps) => TaskRunner.Start(this, steps);

    /// <summary>The component began or ceased to run. For the engine's own kinds: hooks are the game's to override.</summary>
    internal virtual void OnSwitched()
    {
    }

    /// <summary>Once, when the object is first active, whatever <see cref="Enabled"/> says.</summary>
    protected internal virtual void Awake()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    /// <summary>Once, while enabled, before the first update and the first picture.</summary>
    protected internal virtual void Start()
    {
    }

    protected internal virtual void Update()
    {
    }

    protected internal virtual void LateUpdate()
    {
    }

    /// <summary>Once, if <see cref="Awake"/> ever ran.</summary>
    protected internal virtual void OnDestroy()
    {
    }

    protected internal virtual void OnAppPause(bool paused)
    {
    }

    protected internal virtual void OnAppFocus(bool focused)
    {
    }

    protected internal virtual void OnAppQuit()
    {
    }

    public override string ToString() => $"{Owner?.Name} ({GetType().Name})";

    // Stored fields want now a component, now its object.
    public static implicit operator GameObject?(Component? component) => component?.Owner;
}
