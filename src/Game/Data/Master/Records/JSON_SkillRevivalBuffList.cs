namespace VIDA;

[Wire]
public partial class JSON_SkillRevivalBuffList
{
    public int atk_det;
    public string buff;
}
