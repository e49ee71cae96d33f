/*
 * Wire record of one ranking row, with the ranked player's unit nested.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestRankingData
{
    public string name;
    public int lv;
    public Json_Unit unit;
    public string selected_award;
    public int rank;
    public int score;
    public string target_quest;
}
