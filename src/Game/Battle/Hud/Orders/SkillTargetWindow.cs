/*
 * Passes the player's choice to whoever has set the two callbacks, then closes its window; the
 * owner must set them before a click can do anything.
 */
namespace VIDA;

/// <summary>Asks whether a skill that takes time follows the unit or stays on the cell.</summary>
public class SkillTargetWindow : Component
{
    public TargetSelectEvent? OnTargetSelect;
    public CancelEvent? OnCancel;

    /// <summary>
    /// Found in Awake; without it, showing and hiding do nothing.
    /// </summary>
    private WindowController? mWC;

    public delegate void TargetSelectEvent(bool targetIsGrid);
    public delegate void CancelEvent();

    public void Show() => mWC.OrNull()?.Open();

    public void Hide() => mWC.OrNull()?.Close();

    public void ForceHide() => mWC.OrNull()?.ForceClose();

    public void UnitSelected() => Select(targetIsGrid: false);

    public void GridSelected() => Select(targetIsGrid: true);

    public void Cancel()
    {
        if (OnCancel is null) return;
        OnCancel();
        Hide();
    }

    protected override void Awake() => mWC = this.Get<WindowController>();

    private void Select(bool targetIsGrid)
    {
        // With nobody listening the window stays open, as the choice would be lost.
        if (OnTargetSelect is null) return;
        OnTargetSelect(targetIsGrid);
        Hide();
    }
}
