namespace VIDA;

/// <summary>Tells others when its object is destroyed, except at the end of the program.</summary>
public class DestroyEventListener : Component
{
    private static readonly Action<GameObject> Nobody = static _ => { };

    [NonSerialized] public Action<GameObject>? Listeners = Nobody;

    protected override void OnDestroy() => Listeners?.Invoke(GameObject);

    protected override void OnAppQuit() => Listeners = Nobody;
}
