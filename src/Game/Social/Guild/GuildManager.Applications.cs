namespace VIDA;

// Those who lead a guild hear of people who want to join.
public partial class GuildManager
{
    private static readonly TimeSpan BetweenChecks = TimeSpan.FromMinutes(30);
    private static DateTime checkedAt;

    /// <summary>How many applications the player was told of.</summary>
    public static int NotifyEntryRequestCount { get; set; }

    /// <summary>Whether it is time to ask for them again; a yes counts as having asked.</summary>
    public static bool IsNeedGuildInviteRequest(DateTime now)
    {
        if (GameManager.Instance.Player.PlayerGuild is not { IsJoined: true, IsLeading: true } || now - checkedAt < BetweenChecks) return false;
        checkedAt = now;
        return true;
    }
}
