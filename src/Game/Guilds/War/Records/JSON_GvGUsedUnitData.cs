namespace VIDA;

[Wire]
public partial class JSON_GvGUsedUnitData
{
    public int uiid;
    public string limit;
    public string used;
}
