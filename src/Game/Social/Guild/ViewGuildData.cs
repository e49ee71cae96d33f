/*
 * Turns a guild's JSON row into a ViewGuildData through MasterRows.One and Deserialize, giving
 * null for a null row and converting the creation time from Unix time.
 */
namespace VIDA;

// A guild as it is shown beside its members.
public partial class ViewGuildData
{
    public static ViewGuildData? From(JSON_ViewGuild? json) =>
        json == null ? null : MasterRows.One(json, static (ViewGuildData guild, JSON_ViewGuild row) => guild.Deserialize(row));

    public void Deserialize(JSON_ViewGuild json)
    {
        (id, name, award_id, level, guild_master) = (json.id, json.name, json.award_id, json.level, json.guild_master);
        (count, max_count, create_at) = (json.count, json.max_count, TimeManager.FromUnixTime(json.created_at));
    }
}
