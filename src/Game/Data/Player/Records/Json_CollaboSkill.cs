namespace VIDA;

public partial class Json_CollaboSkill
{
    public string iname;
}
