namespace VIDA;

/// <summary>Tells others of the layout what becomes of this object.</summary>
public class GameObjectCallBack : Component
{
    public BoundEvent onStart = new(), onEnable = new(), onDisable = new(), onDestroy = new();

    protected override void Start() => onStart.Invoke();
    protected override void OnEnable() => onEnable.Invoke();
    protected override void OnDisable() => onDisable.Invoke();
    protected override void OnDestroy() => onDestroy.Invoke();

    /// <summary>The end of the program is nobody's business.</summary>
    protected override void OnAppQuit() => onStart = onEnable = onDisable = onDestroy = new();
}

/// <summary>Keeps its object when the scene changes.</summary>
public class DontDestroyObject : Component
{
    protected override void Awake() => Objects.Keep(GameObject);
}

/// <summary>Something that appears once and removes itself, by itself or after a tap.</summary>
public class UISplash : Component
{
    public bool IsTapSplash;

    protected override void Update()
    {
        if (IsTapSplash && DeviceInput.Down(0) && this.Get<Animator>() is { } animator && GameUtility.CompareAnimatorStateName(animator, "loop")) animator.SetBool("close", true);
    }

    protected override void LateUpdate()
    {
        if (this.Get<Animator>() is not { } animator || !GameUtility.CompareAnimatorStateName(animator, IsTapSplash ? "close" : "open") || animator.State().Time < 1) return;
        if (IsTapSplash && this.InParents<Canvas>(inactive: true) is { } canvas)
        {
            UIUtility.PopCanvas(keepInstance: true);
            Objects.Destroy(canvas.GameObject);
            return;
        }
        GameObject.SetActive(false);
        Objects.Destroy(GameObject);
    }
}
