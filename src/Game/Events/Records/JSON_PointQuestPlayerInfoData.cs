/*
 * Wire record of the player's standing, with unit and guild nested.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestPlayerInfoData
{
    public string name;
    public int lv;
    public Json_Unit unit;
    public JSON_PointQuestGuildData guild;
    public int total_point;
    public int rank;
}
