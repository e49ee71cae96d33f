namespace VIDA;

public partial class GvGManager
{
    /// <summary>The group of guilds that the player's is at war with; see <see cref="GuildManager.GvGEntryStatus"/> for what is not one.</summary>
    public static int GvGGroupId { get; set; }
}
