/*
 * Carries one skill row, with its derivations nested and enable_passive sent as an integer.
 */
namespace VIDA;

[Wire]
public partial class JSON_InspSkillParam
{
    public string iname;
    public string ability;
    public int gen_id;
    public string[] triggers;
    public JSON_InspSkillDerivation[] derivation;
    public int ctr_min;
    public int ctr_max;
    public int enable_passive;
}
