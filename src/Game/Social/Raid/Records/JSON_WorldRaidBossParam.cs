/*
 * Describes one boss as plain data, with its hp held as a long.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBossParam
{
    public string iname;
    public string name;
    public long hp;
    public string unit_id;
    public string quest_id;
    public string detail_url;
    public string detail_title;
}
