namespace Engine;

/// <summary>Fades or locks everything below it together.</summary>
public sealed class CanvasGroup : Component
{
    [field: Stored] public float Alpha { get; set; } = 1;
    [field: Stored] public bool Interactable { get; set; } = true;
    [field: Stored] public bool BlocksRaycasts { get; set; } = true;

    /// <summary>Stands for itself, whatever the groups above say.</summary>
    [field: Stored] public bool IgnoreParentGroups { get; set; }
}
