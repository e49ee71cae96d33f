using System.Collections;

namespace VIDA;

// Kinds of quest that open later. The ordeals do so before the player's eyes, once.
public partial class ScrollClamped_TownMenu
{
    private const string OrdealShown = "ORDEAL_RELEASE_ANIMATION_PLAYED";

    private GameObject? ordealObj;
    private bool holdsInput;

    public void OnAfterStartup(bool success)
    {
        var game = GameManager.Instance;
        if (game.MasterParam.FindUnlockParam(UnlockTargets.Ordeal) is not { } unlock || PlayerPrefsUtility.HasKey(OrdealShown)) return;
        if (game.Player.Lv < unlock.PlayerLevel || !ordealObj) return;
        PlayerPrefsUtility.SetInt(OrdealShown, 1);
        StartTask(OpenOrdeals(ordealObj!, unlock.PlayerLevel));
    }

    protected override void OnDisable() => HoldInput(false);

    private void SetLock(GameObject item, LevelLock gate, MENU_ID kind)
    {
        GameUtility.SetGameObjectActive(gate.ReleaseStoryPart, kind == MENU_ID.Story && GameManager.Instance.CheckReleaseStoryPart());
        if (kind == MENU_ID.Ordeal) ordealObj = item;
        UnlockTargets? condition = kind switch
        {
            MENU_ID.Tower => UnlockTargets.TowerQuest,
            MENU_ID.Key => UnlockTargets.KeyQuest,
            MENU_ID.Ordeal => UnlockTargets.Ordeal,
            _ => null,
        };
        gate.Enabled = condition is not null;
        if (condition is null)
        {
            // The item may have stood for a locked kind a moment ago.
            GameUtility.SetGameObjectActive(gate.ShowLocked, false);
            gate.Get<Selectable>()?.Interactable = true;
            return;
        }
        gate.Condition = condition.Value;
        gate.UpdateLockState();
    }

    private IEnumerator OpenOrdeals(GameObject item, int level)
    {
        HoldInput(true);
        yield return null;
        SetCenter(item);
        var gate = item.InChildren<LevelLock>(inactive: true)!;
        gate.Enabled = false;
        GameUtility.SetText(gate.ConditionText, LocalizedText.Get("sys.UNLOCK_LV", level));
        yield return gate.WaitUnlockAnimation();
        GameUtility.SetGameObjectActive(gate.UnlockAnimator, false);
        HoldInput(false);
    }

    private void HoldInput(bool hold) => VIDA_TouchInputModule.HoldInput(ref holdsInput, hold);
}
