/*
 * One player's place in the ranking, used both for the listed rows and for the player's own.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidRankingData
{
    public int rank;
    public long score;
    public string name;
    public int lv;
    public Json_UnitSkin unit;
    public JSON_ViewGuild guild;
    public string selected_award;
}
