namespace VIDA;

/// <summary>What a card gives once it trusts fully.</summary>
public partial class ConceptCardTrustRewardParam
{
    public string iname;
    public ConceptCardTrustRewardItemParam[]? rewards; // only the first is ever given

    public bool Deserialize(JSON_ConceptCardTrustRewardParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        if (json.rewards != null)
            rewards = MasterRows.Each<ConceptCardTrustRewardItemParam, JSON_ConceptCardTrustRewardItemParam>(
                json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
