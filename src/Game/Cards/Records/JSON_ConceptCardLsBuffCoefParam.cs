/*
 * Pairs one rare value with two separate arrays of integer coefficients.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardLsBuffCoefParam
{
    public int rare;
    public int[] coefs;
    public int[] friend_coefs;
}
