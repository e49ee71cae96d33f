/*
 * Carries one campaign's raw values: its scope, the quests or unit it names, and its rates,
 * without logic.
 */
namespace VIDA;

[Wire]
public partial class JSON_QuestCampaignChildParam
{
    public string iname;
    public int scope;
    public int quest_type;
    public int quest_mode;
    public string quest_id;
    public string unit;
    public int drop_rate;
    public int drop_num;
    public int exp_player;
    public int exp_unit;
    public int ap_rate;
    public int rental_fav_rate;
}
