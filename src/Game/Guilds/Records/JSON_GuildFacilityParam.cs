/*
 * Describes one kind of guild facility: how it is enhanced, the condition for its release, and its
 * effects, one entry for each level.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildFacilityParam
{
    public string iname;
    public string name;
    public string image;
    public int type;
    public int enhance;
    public int increment;
    public long day_limit;
    public int rel_cnds_type;
    public string rel_cnds_val1;
    public int rel_cnds_val2;
    public JSON_GuildFacilityEffectParam[] effects;
}
