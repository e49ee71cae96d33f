/*
 * Defines the answer to ReqInvalidSkillGet, one array of invalid skill records.
 */
namespace VIDA;

public partial class ReqInvalidSkillGet
{
    [Wire]
    public partial class Response
    {
        public Json_InvalidSkill[] invalid_units;
    }
}
