namespace VIDA;

/// <summary>Removes a canvas that was made for one window, once that window is gone.</summary>
public class TemporaryCanvas : Component
{
    public GameObject? Instance;

    protected override void Update()
    {
        if (!Instance) Objects.Destroy(GameObject);
    }

    protected override void OnAppQuit() => Instance = null;
}
