namespace VIDA;

[Wire]
public partial class JSON_CombatPowerQuestParam
{
    public string iname;
    public int quest_iname_type;
    public string quest_iname;
    public int type;
    public int num;
    public string unit_group_id;
    public string unit_id;
}
