namespace VIDA;

[Wire]
public partial class JSON_MagnificationParam
{
    public string iname;
    public int[] atk;
}
