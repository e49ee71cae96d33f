namespace VIDA;

public partial class JSON_BookmarkBulkData
{
    public string iname;
    public int count;
}
