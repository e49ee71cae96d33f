/*
 * Carries one opponent's row, with units, guild and bonds nested; DuelTop.Read turns it into
 * DuelPlayerData.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelPlayerData
{
    public string fuid;
    public string name;
    public int lv;
    public Json_Unit[] units;
    public string award;
    public JSON_ViewGuild guild;
    public int rank;
    public string rank_point;
    public long btl_at;
    public JSON_AdventureDataBase[] adventure_areas;
    public Json_BondData[] bonds;
}
