namespace VIDA;

[Wire]
public partial class JSON_ArchiveItemsParam
{
    public int type;
    public string id;
}
