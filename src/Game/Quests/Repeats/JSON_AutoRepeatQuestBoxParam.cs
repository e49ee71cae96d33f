namespace VIDA;

[Wire]
public partial class JSON_AutoRepeatQuestBoxParam
{
    public int size;
    public int coin;
}
