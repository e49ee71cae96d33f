namespace VIDA;

[Wire]
public partial class JSON_AdventureData : JSON_AdventureDataBase
{
    public int end_time;
    public int[] units;
    public string[] unit_group;
}
