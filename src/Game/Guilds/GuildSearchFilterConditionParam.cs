/*
 * Holds one choice of a guild search pull-down; policy is matched by sval, the other filters by
 * sval_min and sval_max.
 */
namespace VIDA;

public partial class GuildSearchFilterConditionParam
{
    public string name;
    public int sval;
    public int sval_min;
    public int sval_max;

    public void Deserialize(JSON_GuildSearchFilterConditionParam? json)
    {
        if (json == null) return;
        name = json.name;
        sval = json.sval;
        sval_min = json.sval_min;
        sval_max = json.sval_max;
    }
}
