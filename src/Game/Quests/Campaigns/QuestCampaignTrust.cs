namespace VIDA;

/// <summary>What a campaign does for the trust of concept cards.</summary>
public class QuestCampaignTrust
{
    public string iname;
    public string? concept_card;
    public int card_trust_lottery_rate;
    public int card_trust_qe_bonus;

    public bool Deserialize(JSON_QuestCampaignTrust json)
    {
        (iname, concept_card) = (json.children_iname, json.concept_card);
        (card_trust_lottery_rate, card_trust_qe_bonus) = (json.card_trust_lottery_rate, json.card_trust_qe_bonus);
        return true;
    }
}
