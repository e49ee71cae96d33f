namespace VIDA;

/// <summary>Marks the button that the back key presses. Of several, the one that appeared last and can be reached counts.</summary>
public class BackHandler : Component
{
    /// <summary>May have a better use for the key than the button, and answers whether it had.</summary>
    [NonSerialized] public Func<bool>? Instead;

    private static readonly List<BackHandler> mHdls = [];

    /// <summary>Where a finger might touch a button: a window may lie over the middle of a wide one.</summary>
    private static readonly (float X, float Y)[] Probes = [(0.5f, 0.5f), (0.1f, 0.1f), (0.9f, 0.1f), (0.1f, 0.9f), (0.9f, 0.9f)];

    /// <summary>Presses the topmost way back, if there is one.</summary>
    public static void Invoke()
    {
        if (SceneBattle.Instance.OrNull() is { } battle && !battle.IsControlBattleUI(eMaskBattleUI.BACK_KEY)) return;
        Tooltip.CloseOnBackKey();
        if (PulldownControl.CloseLast()) return;
        for (int i = mHdls.Count - 1; i >= 0; i--)
            if (Press(mHdls[i])) return;
    }

    /// <summary>Elsewhere Escape says no and leaves all as it is. A question whose no can't be taken back stays open instead.</summary>
    internal static void StayOpen(GameObject? question)
    {
        foreach (var back in question.OrNull()?.AllInChildren<BackHandler>(inactive: true) ?? []) back.Instead = static () => true;
    }

    protected override void OnEnable() => mHdls.Add(this);

    protected override void OnDisable() => mHdls.Remove(this);

    /// <summary>Clicks the button beside a component, if the player could do so too.</summary>
    internal static bool Press(Component beside)
    {
        var sender = beside.Get<ButtonEvent>();
        if (sender is null && beside.Get<Button>() is null) return false;
        if (sender is not null && beside.Get<Graphic>() is not { Enabled: true, RaycastTarget: true }) return false;
        if (!CanBeTouched(beside) || IsCovered(beside)) return false;

        if (beside is BackHandler { Instead: { } instead } && instead()) return true;

        // As with a finger, all that waits for a click there hears it: a button may do one thing by itself and another by its event.
        UiEvents.Send<IPointerClick>(beside.GameObject, new PointerInfo(PointerInfo.Left)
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

    /// <summary>Something lies over all of it, such as the picture of what is being loaded: a key must not reach below that either.</summary>
    internal static bool IsCovered(Component button)
    {
        if (EventSystem.Current.OrNull() is not { } system || button.Transform is not RectTransform area) return false;
        foreach (var (x, y) in Probes)
        {
            var place = area.ToWorld(new Vector3(area.Rect.Min + area.Rect.Size * new Vector2(x, y), 0));
            if (system.TopAt(new(place.X, place.Y)) is not { } top || top.Transform.IsChildOf(button.Transform)) return false;
        }
        return true;
    }
}
