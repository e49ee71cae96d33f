namespace VIDA;

[Wire]
public partial class JSON_InitUnit
{
    public string iname;
    public int rare;
    public int exp;
    public int[] party;
}
