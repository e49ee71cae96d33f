/*
 * Carries the player's own membership; an empty one is deserialized when the server answers
 * Guild_NotJoined.
 */
namespace VIDA;

[Wire]
public partial class JSON_PlayerGuild
{
    public int gid;
    [Words(OrTyped = true)] public string guild_name;
    public int role_id;
    public long applied_at;
    public long joined_at;
    public long leaved_at;
    public long invest_at;
}
