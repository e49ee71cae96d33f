namespace VIDA;

/// <summary>Base of the components that run a scene.</summary>
public abstract class Scene : Component
{
    public bool IsLoaded { get; set; }

    protected override void Awake()
    {
        SystemInstance.Instance.Ensure();
        GameUtility.RemoveDuplicatedMainCamera();
    }
}
