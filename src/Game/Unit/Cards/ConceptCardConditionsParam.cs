/*
 * Deserialize reads nothing and ends each call with a NotImplementedException.
 */
namespace VIDA;

public partial class ConceptCardConditionsParam
{
    public bool Deserialize(JSON_ConceptCardConditionsParam json) => throw new NotImplementedException();
}
