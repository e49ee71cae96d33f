namespace VIDA;

public partial class SkillMotionParam
{
    public void Deserialize(JSON_SkillMotionParam json) => throw new NotImplementedException();
}
