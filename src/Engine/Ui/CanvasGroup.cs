/*
 * Holds fade and lock settings for a subtree and reports their changes. Alpha, raycast blocking
 * and the ignoring of parents mark the top canvas stale, so that Canvases.Refresh rebuilds its
 * draw list. The control lock goes to Selectable instead, and AllowsUse works it out afresh by
 * walking up the parents.
 */
namespace Engine;

/// <summary>Fades or locks everything below it together.</summary>
public sealed class CanvasGroup : Component
{
    [Stored] private float alpha = 1;
    [Stored] private bool interactable = true, blocksRaycasts = true, ignoreParentGroups;

    public float Alpha
    {
        get => alpha;
        set
        {
            // Clamped before the comparison, so setting 1.5 on a group at 1 marks nothing stale.
            value = Math.Clamp(value, 0, 1);
            if (alpha == value) return;
            alpha = value;
            Canvases.Changed(Transform);
        }
    }

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            // AllowsUse skips a group that isn't running; OnSwitched reports its lock when it
            // comes on.
            if (Running) Selectable.GroupChanged(Transform);
        }
    }

    public bool BlocksRaycasts
    {
        get => blocksRaycasts;
        set
        {
            if (blocksRaycasts == value) return;
            blocksRaycasts = value;
            Canvases.Changed(Transform);
        }
    }

    /// <summary>Stands for itself, whatever the groups above say.</summary>
    public bool IgnoreParentGroups
    {
        get => ignoreParentGroups;
        set
        {
            ignoreParentGroups = value;
            Canvases.Changed(Transform);
        }
    }

    /// <summary>Whether all groups that count for an object let its controls work.</summary>
    public static bool AllowsUse(Transform of)
    {
        for (var t = of; t is not null; t = t.Parent)
        {
            if (t.Get<CanvasGroup>() is not { Running: true } group) continue;
            // Tested before the break below, so a group that ignores its parents can still refuse
            // by itself.
            if (!group.interactable) return false;
            if (group.ignoreParentGroups) break;
        }
        return true;
    }

    internal override void OnSwitched()
    {
        Canvases.Changed(Transform);
        if (!interactable) Selectable.GroupChanged(Transform);
    }
}
