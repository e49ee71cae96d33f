/*
 * Carries the raw values that QuestCampaignTrust.Deserialize copies over unchanged.
 */
namespace VIDA;

[Wire]
public partial class JSON_QuestCampaignTrust
{
    public string children_iname;
    public string concept_card;
    public int card_trust_lottery_rate;
    public int card_trust_qe_bonus;
}
