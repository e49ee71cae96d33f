namespace VIDA;

[Wire]
public partial class Json_CollaboSkill
{
    public string iname;
}
