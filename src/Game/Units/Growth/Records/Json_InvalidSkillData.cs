/*
 * Carries one excluded skill, which InvalidSkillData converts to and from InvalidSkill.
 */
namespace VIDA;

[Wire]
public partial class Json_InvalidSkillData
{
    public long job_iid;
    public int item_type;
    public string skill_iname;
}
