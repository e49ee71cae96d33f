namespace VIDA;

[Wire]
public partial class JSON_SkillDuplicateResetParam
{
    public string iname;
    public JSON_SkillDuplicateResetData[] resets;
}
