/*
 * Copies a guild's row from the server's JSON into the game's own record; From passes null
 * through, and the creation time is converted from Unix time on the way.
 */
namespace VIDA;

// A guild as it is shown beside its members.
public partial class ViewGuildData
{
    public static ViewGuildData? From(JSON_ViewGuild? json) =>
        json == null ? null : MasterRows.One(json, static (ViewGuildData guild, JSON_ViewGuild row) => guild.Deserialize(row));

    public void Deserialize(JSON_ViewGuild json)
    {
        id = json.id;
        name = json.name;
        award_id = json.award_id;
        level = json.level;
        guild_master = json.guild_master;
        (count, max_count, create_at) = (json.count, json.max_count, TimeManager.FromUnixTime(json.created_at));
    }
}
