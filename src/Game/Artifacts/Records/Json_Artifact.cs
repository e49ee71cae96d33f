/*
 * Carries one artifact, with iname for its kind and iid for the copy.
 */
namespace VIDA;

[Wire]
public partial class Json_Artifact
{
    public string iname;
    public long iid;
    public int rare;
    public int exp;
    public int fav;
    public int inspiration_skill_slots;
    public Json_InspirationSkill[] inspiration_skills;
}
