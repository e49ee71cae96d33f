/*
 * Describes a world raid boss; hp is long, to match current_hp in JSON_WorldRaidBossData.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBossParam
{
    public string iname;
    [Words] public string name;
    public long hp;
    public string unit_id;
    public string quest_id;
    public string detail_url;
    [Words] public string detail_title;
}
