namespace VIDA;

/// <summary>
/// What an open window says that something takes and brings. Days of half stamina end and shops close while the player thinks, so the click asks
/// whether all is still as the window shows it. If not, nothing is sent: the player reads so, and sees how it stands now.
/// </summary>
/// <param name="reckon">Price and goods of this moment, in a form that can be compared.</param>
public sealed class Promise(Func<object?> reckon)
{
    private object? given;

    /// <summary>For whoever has just shown it, or shows it anew.</summary>
    public void Give() => given = reckon();

    /// <param name="show">Brings the window up to date, or leads away from what is over.</param>
    public bool Holds(Action? show = null)
    {
        if (Equals(given, reckon())) return true;
        Give();
        show?.Invoke();
        TellChange();
        return false;
    }

    public static void TellChange() => UIUtility.SystemMessage(LocalizedText.Get("sys.CHANGED_MEANWHILE"), null, systemModal: true);
}
