/*
 * Holds the invalid-skill entries of the reply in one array.
 */
namespace VIDA;

public partial class ReqInvalidSkillGet
{
    public partial class Response
    {
        public Json_InvalidSkill[] invalid_units;
    }
}
