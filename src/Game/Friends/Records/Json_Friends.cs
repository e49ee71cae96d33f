namespace VIDA;

[Wire]
public partial class Json_Friends
{
    public int friendnum;
    public string[] follower;
}
