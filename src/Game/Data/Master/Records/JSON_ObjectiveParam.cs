namespace VIDA;

public partial class JSON_ObjectiveParam
{
    public string iname;
    public JSON_InnerObjective[] objective;
}
