/*
 * Carries the raw values that QuestCampaignInspSkill.Deserialize copies over unchanged.
 */
namespace VIDA;

[Wire]
public partial class JSON_QuestCampaignInspSkill
{
    public string children_iname;
    public string insp;
    public int rate;
}
