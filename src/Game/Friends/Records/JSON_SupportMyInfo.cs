namespace VIDA;

[Wire]
public partial class JSON_SupportMyInfo
{
    public int score;
    public int rank;
    public Json_Unit unit;
}
