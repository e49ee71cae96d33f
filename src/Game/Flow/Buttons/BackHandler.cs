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
            if (Press(mHdls[i])) return;
    }

    protected override void OnEnable() => mHdls.Add(this);

    protected override void OnDisable() => mHdls.Remove(this);

    /// <summary>Clicks the button beside a component, if the player could do so too.</summary>
    internal static bool Press(Component beside)
    {
        IPointerClick? target = beside.Get<ButtonEvent>();
        if (target is not null && beside.Get<Graphic>() is not { Enabled: true, RaycastTarget: true }) return false;
        target ??= beside.Get<Button>();
        if (target is null || !CanBeTouched(beside)) return false;
        target.OnPointerClick(new PointerInfo(PointerInfo.Left)
        {
            Position = new(beside.Transform.Position.X, beside.Transform.Position.Y),
            ClickCount = 1,
        });
        return true;
    }

    internal static bool CanBeTouched(Component button)
    {
        if (button.InParents<Raycaster>() is not { Enabled: true }) return false;
        foreach (var group in button.AllInParents<CanvasGroup>())
        {
            if (!group.BlocksRaycasts) return false;
            if (group.IgnoreParentGroups) break;
        }
        return true;
    }
}
