namespace VIDA;

/// <summary>Notices that slide in at the edge of the screen. While no list is on screen, nothing is shown.</summary>
public partial class NotifyList
{
    public static void PushTrophy(TrophyParam trophy)
    {
    }

    public static void PushAward(TrophyParam trophy)
    {
    }
}
