namespace VIDA;

[Wire]
public partial class JSON_QuestBookmarkDrop
{
    public int gold;
    public JSON_BookmarkDropItem[] items;
}
