namespace VIDA;

public partial class JSON_MagnificationParam
{
    public string iname;
    public int[] atk;
}
