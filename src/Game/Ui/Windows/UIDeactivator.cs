namespace VIDA;

/// <summary>Switches its object off once it has stayed closed for a moment.</summary>
public class UIDeactivator : Component
{
    private const float Patience = 0.5f;

    /// <summary>The animator's state that means closed.</summary>
    [Stored] private string keyname = "close";
    private float mCountDown;

    protected override void OnEnable() => mCountDown = Patience;

    protected override void OnDisable() => mCountDown = Patience;

    protected override void LateUpdate()
    {
        if (!IsClosed())
        {
            mCountDown = Patience;
            return;
        }
        mCountDown = Math.Max(mCountDown - Clock.Delta, 0);
        if (mCountDown <= 0) GameObject.SetActive(false);
    }

    private bool IsClosed() =>
        this.Get<Animator>()?.State() is { Time: >= 1 } state && state.Is(keyname) || this.Get<CanvasGroup>() is { Alpha: <= 0 };
}
