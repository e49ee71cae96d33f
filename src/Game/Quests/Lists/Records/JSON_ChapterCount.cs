namespace VIDA;

[Wire]
public partial class JSON_ChapterCount
{
    public string i;
    public int num;
}
