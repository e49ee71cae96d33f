namespace VIDA;

[Wire]
public partial class Json_UnitSelectable
{
    public long job;
    public Json_UnitJob[] quests;
}
