/*
 * Deserialize throws NotImplementedException and leaves the list passed by reference untouched.
 */
namespace VIDA;

public partial class ConceptCardLsBuffCoefParam
{
    public static void Deserialize(ref List<ConceptCardLsBuffCoefParam>? ref_params, JSON_ConceptCardLsBuffCoefParam[]? json) => throw new NotImplementedException();
}
