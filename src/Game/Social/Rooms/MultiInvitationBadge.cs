namespace VIDA;

/// <summary>Whether somebody asks the player to join a room.</summary>
public partial class MultiInvitationBadge
{
    public static bool isValid { get; set; }

    /// <summary>An invitation is told of once.</summary>
    public static void Set(bool invited)
    {
        if (invited && !isValid) NotifyList.PushMultiInvitation();
        isValid = invited;
    }
}
