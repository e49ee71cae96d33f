namespace VIDA;

[Wire]
public partial class Json_Tour
{
    public int num;
}
