namespace VIDA;

public partial class JSON_SkillDuplicateResetParam
{
    public string iname;
    public JSON_SkillDuplicateResetData[] resets;
}
