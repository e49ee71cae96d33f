/*
 * Defines the answer to ReqInvalidSkillSet, with exclusions grouped by apply type.
 */
namespace VIDA;

public partial class ReqInvalidSkillSet
{
    [Wire]
    public partial class Response
    {
        public long iid;
        public Json_InvalidSkillApplyType[] invalid_skills;
    }
}
