namespace VIDA;

/// <summary>The arena's row in a list of shops, locked as long as the arena is.</summary>
public class EventShopListItemArena : Component
{
    public GameObject? mLockObject;
    public Label? mLockText;

    protected override void Start()
    {
        if (this.Get<Button>() is not { } button || !mLockObject || !mLockText) return;
        var hub = GameManager.Instance;
        button.Interactable = hub.Player.CheckUnlock(UnlockTargets.Arena);
        mLockObject!.SetActive(!button.Interactable);
        int level = hub.MasterParam.Unlocks?.FirstOrDefault(static unlock => unlock.UnlockTarget == UnlockTargets.Arena)?.PlayerLevel ?? 0;
        if (!button.Interactable) mLockText!.Text = LocalizedText.Get("sys.COINLIST_ARENA_LOCK", level);
    }
}
