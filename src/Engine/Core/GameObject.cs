namespace Engine;

/// <summary>A named node of a scene or template: a place in the tree and a list of components.</summary>
public sealed class GameObject : EngineObject
{
    private readonly List<Component> components = [];
    private bool active = true;

    public GameObject() : this("GameObject")
    {
    }

    /// <summary>Makes an object in the active scene, with the given components. The content tool makes templates.</summary>
    public GameObject(string name, params Type[] components) : this(name, Application.IsPlaying ? Hierarchy.Active : null)
    {
        foreach (var type in components) Add(type);
    }

    /// <summary>Makes an object in a given scene, or in none: then it is a template.</summary>
    internal GameObject(string name, SceneTree? scene)
    {
        Name = name;
        Scene = scene;
        ActiveInHierarchy = true;
        Transform = new Transform();
        Attach(Transform);
        scene?.Roots.Add(this);
        Runs = Live;
        if (Runs) Lifecycle.Wake(Transform);
    }

    /// <summary>Makes the bare frame of a copy: same components, empty fields, in no scene. It wakes when it is placed.</summary>
    internal GameObject(GameObject source, GameObject? parent)
    {
        Name = source.Name;
        Tag = source.Tag;
        Layer = source.Layer;
        active = source.active;
        ActiveInHierarchy = active && parent is not { ActiveInHierarchy: false };
        foreach (var c in source.components)
        {
            if (c.IsLeaving) continue;
            var twin = TypeModel.Of(c.GetType()).New<Component>();
            c.Twin = twin;
            Attach(twin);
        }
        Transform = (Transform)components[0];
        if (parent is not null) Transform.Link(parent.Transform);
    }

    /// <summary>Makes an object from a file: with the given components, their fields still to be filled, the transform first.</summary>
    internal GameObject(string name, List<Component> made, bool active, GameObject? parent)
    {
        Name = name;
        this.active = active;
        ActiveInHierarchy = active && parent is not { ActiveInHierarchy: false };
        foreach (var component in made) Attach(component);
        Transform = (Transform)components[0];
        if (parent is not null) Transform.Link(parent.Transform);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "Untagged";
    public int Layer { get; set; }
    public Transform Transform { get; private set; }

    /// <summary>The object's own switch; setting it is <see cref="SetActive"/>.</summary>
    public bool Active
    {
        get => active;
        set => SetActive(value);
    }

    /// <summary>Whether this object and all above it are switched on.</summary>
    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>Active in a running scene, as the hooks know it.</summary>
    internal bool Runs;

    internal SceneTree? Scene { get; set; }

    /// <summary>In a scene of the running program, so that its hooks run.</summary>
    internal bool Live => Scene != null && Application.IsPlaying && !Gone;

    internal List<Component> Components => components;

    public void SetActive(bool on)
    {
        if (Gone || active == on) return;
        active = on;
        Lifecycle.ActivityChanged(this);
        if (Live && Transform.Parent is RectTransform parent) UiLayout.MarkDirty(parent);
    }

    /// <summary>Attaches a component and wakes it if this object is active.</summary>
    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        if (Gone) throw new InvalidOperationException($"Can't add {type.Name} to a destroyed object.");
        foreach (var other in NeedsAttribute.Of(type))
            if (this.Get(other) is null) Add(other);
        if (typeof(Transform).IsAssignableFrom(type)) return ReplaceTransform(type);
        var component = TypeModel.Of(type).New<Component>();
        if (!Application.IsPlaying) TypeModel.Of(type).FillDefaults(component); // authors fill lists; loaded ones are never null
        Attach(component);
        if (Live && ActiveInHierarchy) Lifecycle.Wake(component);
        return component;
    }

    /// <summary>Calls a method of this object's components by name, as stored calls do.</summary>
    public void Call(string method, object? argument = null)
    {
        foreach (var component in components.ToArray())
        {
            var type = component.GetType();
            if (MethodBinding.Find(type, method, argument) is { } taking) taking.Invoke(component, [argument]);
            else MethodBinding.Find(type, method)?.Invoke(component, null);
        }
    }

    public override string ToString() => $"{Name} ({nameof(GameObject)})";

    internal void Attach(Component component)
    {
        component.Owner = this;
        components.Add(component);
    }

    /// <summary>Gives the object another kind of transform that stands at the same place with the same children.</summary>
    internal Transform ReplaceTransform(Type type)
    {
        if (type.IsInstanceOfType(Transform)) return Transform;
        var old = Transform;
        var fresh = TypeModel.Of(type).New<Transform>();
        fresh.Owner = this;
        fresh.TakeOver(old);
        components[0] = Transform = fresh;
        old.Gone = true;
        if (Runs) Lifecycle.Wake(fresh);
        return fresh;
    }
}
