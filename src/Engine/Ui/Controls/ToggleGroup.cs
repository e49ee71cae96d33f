namespace Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup : UiBehaviour
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether the last one that is on may be switched off.</summary>
    [field: Stored] public bool AllowNone { get; set; }

    /// <summary>Those that are on now.</summary>
    public IEnumerable<Toggle> ActiveToggles => toggles.Where(static t => t.IsOn);

    internal void Join(Toggle toggle)
    {
        if (!toggles.Contains(toggle)) toggles.Add(toggle);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal bool IsLast(Toggle toggle) => toggles.Contains(toggle) && !toggles.Exists(t => t != toggle && t.IsOn);

    internal void TurnedOn(Toggle toggle)
    {
        if (!Running) return;
        foreach (var other in toggles.ToArray())
            if (other != toggle) other.IsOn = false;
    }
}
