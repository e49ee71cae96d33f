namespace VIDA;

[Wire]
public partial class JSON_BookmarkDropItem
{
    public string iname;
    public int num;
}
