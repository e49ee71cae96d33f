namespace VIDA;

public static partial class GameUtility
{
    /// <summary>Takes the place of a toggle's own event while it is set unheard.</summary>
    public static readonly BoundEvent<bool> nullToggleEvent = new();

    public static void SetToggle(Toggle? toggle, bool value) => SetToggle(toggle, value, true);

    /// <summary>Sets a toggle without telling anybody; out of its group, no other toggle answers to it either.</summary>
    public static void SetToggle(Toggle? toggle, bool value, bool disableGroup)
    {
        if (!toggle.Exists()) return;
        var (group, changed) = (toggle.Group, toggle.Changed);
        if (disableGroup) toggle.Group = null;
        toggle.Changed = nullToggleEvent;
        toggle.IsOn = value;
        toggle.Changed = changed;
        if (disableGroup) toggle.Group = group;
    }
}
