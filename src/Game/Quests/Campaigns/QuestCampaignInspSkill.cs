namespace VIDA;

/// <summary>What a campaign does for the chance of an inspiration.</summary>
public class QuestCampaignInspSkill
{
    public string Iname { get; private set; }
    public string InspirationSkillIname { get; private set; }
    public int Rate { get; private set; }

    public bool Deserialize(JSON_QuestCampaignInspSkill json)
    {
        (Iname, InspirationSkillIname, Rate) = (json.children_iname, json.insp, json.rate);
        return true;
    }
}
