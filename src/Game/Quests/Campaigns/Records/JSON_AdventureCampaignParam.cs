/*
 * Carries the raw period, rates and areas of an adventure campaign.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureCampaignParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public int adv_cost_rate;
    public int adv_time_rate;
    public string[] adv_areas;
}
