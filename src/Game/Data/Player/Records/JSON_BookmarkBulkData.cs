namespace VIDA;

[Wire]
public partial class JSON_BookmarkBulkData
{
    public string iname;
    public int count;
}
