namespace VIDA;

[Wire]
public partial class JSON_SkillMotionParam
{
    public string iname;
    public JSON_SkillMotionDataParam[] datas;
}
