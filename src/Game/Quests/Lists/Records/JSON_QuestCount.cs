namespace VIDA;

[Wire]
public partial class JSON_QuestCount
{
    public int num;
    public int reset;
}
