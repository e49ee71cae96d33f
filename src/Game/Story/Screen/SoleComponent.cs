namespace VIDA;

/// <summary>A part of a story's screen of which there is one; a second removes itself.</summary>
public abstract class SoleComponent<T> : Component where T : SoleComponent<T>
{
    private static T? instance;

    public static T? Instance => instance.OrNull();

    public static T? Find() => Instance;

    protected override void Awake()
    {
        if (instance) Objects.Destroy(GameObject);
        else instance = (T)this;
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}

/// <summary>A part of a story's screen that commands find among all of its kind.</summary>
public abstract class ListedComponent<T> : Component where T : ListedComponent<T>
{
    /// <summary>In the order in which they were made.</summary>
    public static readonly List<T> Instances = [];

    /// <summary>Removes the hidden ones and forgets all.</summary>
    public static void DiscardAll()
    {
        GameUtility.DestroyGameObjects(Instances.FindAll(static one => !one.GameObject.ActiveInHierarchy));
        Instances.Clear();
    }

    protected override void Awake() => Instances.Add((T)this);

    protected override void OnDestroy() => Instances.Remove((T)this);
}
