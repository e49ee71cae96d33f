namespace VIDA;

[Wire]
public partial class Json_InvalidSkillApplyType
{
    public int apply_type;
    public Json_InvalidSkillData[] skills;
}
