namespace VIDA;

public partial class Json_Tour
{
    public int num;
}
