namespace VIDA;

/// <summary>Closes a control while the server has its feature switched off.</summary>
public class BlockFeatureCheck : Component
{
    public BlockedFeatures Feature;

    /// <summary>The control stays in sight but can't be used; otherwise it is gone.</summary>
    public bool ToggleInteractable = true;
    public GameObject? BlockedLock;
    public Label? BlockedText;

    public bool IsBlocked => GameManager.Instance.CheckBlockedFeature(Feature);

    public void UpdateLockState()
    {
        bool blocked = IsBlocked;
        if (!ToggleInteractable) GameObject.SetActive(!blocked);
        else if (this.Get<Selectable>() is { } control) control.Interactable = !blocked;
        else if (this.Get<CanvasGroup>() is { } group) group.Interactable = !blocked;
        if (!blocked) return;
        GameUtility.SetGameObjectActive(BlockedLock, true);
        GameUtility.SetText(BlockedText, LocalizedText.Get("sys.BLOCKED_FEATURE"));
    }

    protected override void Start() => UpdateLockState();
}
