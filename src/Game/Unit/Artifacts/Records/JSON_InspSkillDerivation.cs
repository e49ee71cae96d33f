/*
 * Pairs a name with an integer weight, unchecked here.
 */
namespace VIDA;

public partial class JSON_InspSkillDerivation
{
    public string iname;
    public int weight;
}
