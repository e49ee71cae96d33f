namespace VIDA;

/// <summary>Marks the button that the back key presses. Of several, the one that appeared last and can be reached counts.</summary>
public class BackHandler : Component
{
    private static readonly List<BackHandler> mHdls = [];

    /// <summary>Presses the topmost way back, if there is one.</summary>
    public static void Invoke()
    {
        if (SceneBattle.Instance.OrNull() is { } battle && !battle.IsControlBattleUI(eMaskBattleUI.BACK_KEY)) return;
        for (int i = mHdls.Count - 1; i >= 0; i--)
            if (mHdls[i].Press()) return;
    }

    protected override void OnEnable() => mHdls.Add(this);

    protected override void OnDisable() => mHdls.Remove(this);

    private bool Press()
    {
        IPointerClick? target = this.Get<ButtonEvent>();
        if (target is not null && this.Get<Graphic>() is not { Enabled: true, RaycastTarget: true }) return false;
        target ??= this.Get<Button>();
        if (target is null || !CanBeTouched()) return false;
        target.OnPointerClick(new PointerInfo(PointerInfo.Left)
        {
            Position = new(Transform.Position.X, Transform.Position.Y),
            ClickCount = 1,
        });
        return true;
    }

    private bool CanBeTouched()
    {
        if (this.InParents<Raycaster>() is not { Enabled: true }) return false;
        foreach (var group in this.AllInParents<CanvasGroup>())
        {
            if (!group.BlocksRaycasts) return false;
            if (group.IgnoreParentGroups) break;
        }
        return true;
    }
}
