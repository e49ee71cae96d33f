namespace VIDA;

public partial class JSON_WeaponParam
{
    public string iname;
    public int atk;
    public int formula;
}
