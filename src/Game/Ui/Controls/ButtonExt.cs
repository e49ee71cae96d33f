namespace VIDA;

/// <summary>Passes a button's clicks on together with the clicked object.</summary>
public class ButtonExt : Component
{
    private Action<GameObject> mOnClick = static _ => { };

    public void AddListener(Action<GameObject> listener) => mOnClick += listener;

    public void RemoveListener(Action<GameObject> listener) => mOnClick = (mOnClick - listener) ?? (static _ => { });

    protected override void Start() => this.Get<Button>()?.Clicked.Add(() => mOnClick(GameObject));
}
