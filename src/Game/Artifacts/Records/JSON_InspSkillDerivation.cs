/*
 * Pairs a name with an integer weight, for JSON_InspSkillParam.derivation.
 */
namespace VIDA;

[Wire]
public partial class JSON_InspSkillDerivation
{
    public string iname;
    public int weight;
}
