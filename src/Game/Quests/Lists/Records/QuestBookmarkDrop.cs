namespace VIDA;

[Wire]
public partial class QuestBookmarkDrop
{
    public int Gold { get; }
    public List<BookmarkDropData> Items { get; }
}
