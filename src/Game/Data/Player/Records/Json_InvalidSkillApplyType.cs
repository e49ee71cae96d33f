namespace VIDA;

public partial class Json_InvalidSkillApplyType
{
    public int apply_type;
    public Json_InvalidSkillData[] skills;
}
