/*
 * Turns a filter row of the master data into the choices of a pull-down. Their order matters,
 * because GuildWidgets and GuildCommand find the chosen one by its index.
 */
namespace VIDA;

/// <summary>A pull-down of the guild search.</summary>
public partial class GuildSearchFilterParam
{
    public int id;
    public eGuildSearchFilterTypes filter_type;
    public GuildSearchFilterConditionParam[] condtions;

    public void Deserialize(JSON_GuildSearchFilterParam? json)
    {
        if (json == null) return;
        id = json.id;
        filter_type = (eGuildSearchFilterTypes)json.filter_type;
        condtions = MasterRows.Each<GuildSearchFilterConditionParam, JSON_GuildSearchFilterConditionParam>(
            json.cnds, (condition, row) => condition.Deserialize(row));
    }

    public static void Deserialize(ref GuildSearchFilterParam[]? ref_params, JSON_GuildSearchFilterParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));

    /// <summary>
    /// Gives the first choice with this sval, or null if there is none. Deserialize must have
    /// filled condtions before.
    /// </summary>
    public GuildSearchFilterConditionParam? GetConditionsParam(int sval) => Array.Find(condtions, condition => condition.sval == sval);
}
