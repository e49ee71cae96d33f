namespace VIDA;

[Wire]
public partial class JSON_ObjectiveParam
{
    public string iname;
    public JSON_InnerObjective[] objective;
}
