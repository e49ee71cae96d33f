/*
 * Deserialize throws NotImplementedException on each call, so the caller's groups are not
 * assigned.
 */
namespace VIDA;

public partial class ConceptCardGroupParam
{
    public static bool Deserialize(JSON_ConceptCardGroup[] json_groups, Dictionary<string, ConceptCardParam> concept_card_params, out Dictionary<string, List<ConceptCardParam>> groups) =>
        throw new NotImplementedException();
}
