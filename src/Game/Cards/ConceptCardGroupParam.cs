namespace VIDA;

/// <summary>Named sets of cards.</summary>
public partial class ConceptCardGroupParam
{
    /// <summary>The first record of a name that lists a known card makes the group.</summary>
    public static bool Deserialize(
        JSON_ConceptCardGroup[] json_groups,
        Dictionary<string, ConceptCardParam> concept_card_params,
        out Dictionary<string, List<ConceptCardParam>> groups)
    {
        groups = [];
        foreach (var json in json_groups)
        {
            if (json.cards == null || groups.ContainsKey(json.iname)) continue;
            var cards = json.cards.Select(card => concept_card_params.GetValueOrDefault(card)).OfType<ConceptCardParam>().ToList();
            if (cards.Count > 0) groups.Add(json.iname, cards);
        }
        return true;
    }
}
