namespace VIDA;

[Wire]
public partial class JSON_CollaboSkillParam
{
    public string iname;
    public string uname;
    public string abid;
    public string[] lqs;
}
