namespace VIDA;

/// <summary>Closes the way into the bound tower until the player is far enough, and says what is missing.</summary>
public class TowerLevelLock : Widget, IPointerClick
{
    public Label? ConditionText;
    public GameObject? ShowLocked, ShowUnlocked;
    public bool ToggleInteractable = true;

    private TowerParam? Param;

    private bool IsTooLow => Param is { unlock_level: > 0 } && Player.Lv < Param.unlock_level;

    public bool GetIsUnlock() => Param is { is_unlock: true };

    public void UpdateLockState()
    {
        if (Param is null) return; // the same card shows chapters too
        if (ToggleInteractable && this.Get<Selectable>() is { } control) control.Interactable = GetIsUnlock();
        GameUtility.SetGameObjectActive(ShowUnlocked, GetIsUnlock());
        GameUtility.SetGameObjectActive(ShowLocked, !GetIsUnlock());
        GameUtility.SetText(ConditionText, IsTooLow ? LocalizedText.Get("sys.UNLOCK_LV", Param.unlock_level) : "");
    }

    public void OnPointerClick(PointerInfo p)
    {
        if (Param is null || GetIsUnlock()) return;
        string level = IsTooLow ? LocalizedText.Get("sys.UNLOCK_COND_REQLV", Param.unlock_level) : "";
        UIUtility.SystemMessage($"{level}\n{ShowProgLockMessage()}".Trim(), null);
        p.Used = true;
    }

    protected override void Start()
    {
        Param = DataSource.FindDataOfClass<TowerParam>(GameObject, null);
        UpdateLockState();
    }

    private string ShowProgLockMessage() => Hub.FindTowerFloor(Param!.unlock_quest) is { } floor && Hub.FindTower(floor.tower_id) is { } tower
        ? LocalizedText.Get("sys.UNLOCK_COND_TOWER_PROG", tower.name, floor.name)
        : "";
}
