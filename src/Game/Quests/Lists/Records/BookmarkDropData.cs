namespace VIDA;

[Wire]
public partial class BookmarkDropData
{
    public string Iname { get; }
    public int Num { get; }
}
